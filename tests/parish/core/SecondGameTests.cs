/*
 * Checks that nothing of a game that was left, or that could not be started, reaches into the
 * title screen or the next game. The tests bring about some state in a running game, leave it by
 * ReturnToMainMenu or by the fixture's SaveLeaveAndReturn, and look at what is left on the title
 * or after WaitForGame. OnSelectSlotPressed with null begins a new game, and with save_slot it
 * takes up the kept one. Much of what is checked hangs on static objects that live longer than one
 * game, so the state must be seen to be there before its absence means anything.
 */
using System.Numerics;
using System.Runtime.CompilerServices;
using Hollowmere.Engine;

namespace Hollowmere.Tests;

/// <summary>Whoever leaves a game in the middle of anything finds nothing of it in the next one.</summary>
public sealed class SecondGameTests : KeeperFixture
{
    /// <summary>
    /// Looked up at each use, so that after a new game it reads the state the engine has then and
    /// not one kept from before.
    /// </summary>
    private static SmartWeatherState rain => EnvironmentEngine.me!.FindStateByType(SmartWeatherState.WeatherType.Rain)!;

    /// <summary>
    /// Gives an empty text when there is no bubble or it is fully transparent, so a missing hint
    /// fails the caller's comparison instead of throwing.
    /// </summary>
    private static string HintAtATree()
    {
        Keeper.Node.Position = Spot * SnorvConsts.GRID_SIZE;
        CameraTools.MoveToPos(Keeper.Node.Position);
        Wear("axe_1");
        var tree = Place("tree_1_1", -1.2f, 0);
        Hold(Key.A, 0.25f);
        return InteractionBubbleGUI.GetBubble(tree.unique_id) is { widget.FinalAlpha: > 0 } bubble ? bubble.Node.GetBelow<Label>()!.Text : "";
    }

    [Fact]
    public void A_game_that_cannot_be_built_leads_back_to_the_menu()
    {
        GUIElements.me.ingame_menu.ReturnToMainMenu();
        Headless.Seconds(2);
        (var list, GUIElements.me.quest_list) = (GUIElements.me.quest_list, null!);
        // With quest_list set to null the start has to fail, and the failure must end in a dialog
        // with the loading screen gone.
        GUIElements.me.saves.OnSelectSlotPressed(MainGame.me.save_slot);
        Assert.True(Headless.Until(() => GUIElements.me.dialog.is_shown_and_top, 5));
        Assert.False(LoadingGUI.is_shown);
        Headless.Seconds(1);
        Tap(Key.Return);
        Headless.Seconds(1);
        Assert.True(GUIElements.me.main_menu.is_shown_and_top);

        // The list goes back before the second try, which shows that the failed start did not
        // spoil the slot.
        GUIElements.me.quest_list = list;
        GUIElements.me.saves.OnSelectSlotPressed(MainGame.me.save_slot);
        WaitForGame();
    }

    [Fact]
    public void The_last_world_does_not_stay_in_memory()
    {
        // The references are gathered in a method of their own, so that no local or temporary of
        // this one keeps an object alive through the collection.
        var last = LookAtAll();
        GUIElements.me.ingame_menu.ReturnToMainMenu();
        Headless.Seconds(2);
        GUIElements.me.saves.OnSelectSlotPressed(null);
        WaitForGame();
        GC.Collect();
        Assert.Equal(0, last.Count(static wgo => wgo.IsAlive));

        // Inlined, its temporaries could live on in the caller's frame and count as survivors.
        [MethodImpl(MethodImplOptions.NoInlining)]
        static List<WeakReference> LookAtAll()
        {
            // A condition that held on to the grave it was asked about would keep it past its
            // game.
            GameBalance.me.GetData<CraftDefinition>("bury")!.condition.EvaluateBoolean(Place("grave_empty", 0, 2));         // nobody asks it again
            return [.. WorldMap.objs.Select(static wgo => new WeakReference(wgo))];
        }
    }

    [Fact]
    public void A_wounded_keepers_bar_does_not_hang_on_the_title()
    {
        Keeper.hp -= 10;
        EnemiesHPBarsManager.AddIfNeeded(Keeper);
        Headless.Seconds(1);
        // A bar has to be seen here first, or the check on the title would pass without one ever
        // having been shown.
        Assert.Contains(Scenes.FindAll<OverheadGUI>(), static bar => bar.Node.Active);
        GUIElements.me.ingame_menu.ReturnToMainMenu();
        Headless.Seconds(2);
        Assert.DoesNotContain(Scenes.FindAll<OverheadGUI>(), static bar => bar.Node.Active);
    }

    [Fact]
    public void A_scene_and_its_rain_end_with_their_game()
    {
        foreach (var entry in SwitchableWeatherState.GetStatesFromPreset(MainGame.game_time - 1, WeatherPreset.GetPreset("drizzle")!)) EnvironmentEngine.me!.AddLocalWeatherState(entry);
        CameraTools.CameraFlyTo(WorldMap.objs.First(static wgo => wgo.obj_def!.IsNPC()).Node);
        GS.SetPlayerEnable(false, affect_cinematic: true);
        CameraTools.Fade();
        Headless.Seconds(5);
        // Rain, letterbox and veil must all be on by now, otherwise the zeros in the next game
        // would prove nothing.
        Assert.True(rain.shown > 0.1f && CameraTools.letterbox!.amount > 0 && MainGame.me.world_cam!.Veil.A == 1);

        MainGame.me.EnterScriptBuilding();
        GUIElements.me.ingame_menu.ReturnToMainMenu();
        Headless.Seconds(2);
        GUIElements.me.saves.OnSelectSlotPressed(null);
        WaitForGame();
        Assert.Equal((0, 0, 0), (rain.shown, CameraTools.letterbox!.amount, MainGame.me.world_cam!.Veil.A));
        Assert.Equal((MainGame.GameMode.Normal, false), (MainGame.me.game_mode, MainGame.me.build_mode_logics.IsNowActive()));
        // The hint comes only if the new keeper can be moved and notices what is near him, so it
        // also tells that the disabled player and the build mode are over.
        Assert.Equal("[F] (axe)", HintAtATree());
        // A target left from the flight to the villager would make this two, or another node.
        Assert.Same(Keeper.Node, Assert.Single(CameraTools.cam_ctrl!.targets).transform);
        Assert.Empty(Errors);
    }

    [Fact]
    public void Who_was_on_his_way_when_the_game_was_left_still_comes_there()
    {
        MainGame.me.save.day = 14;
        TimeOfDay.SetTimeK(0.68f);
        Headless.Seconds(1);
        var smith = WorldMap.GetWorldGameObjectByObjId("npc_smith")!;
        Keeper.Node.Position = AStarTools.NearestFree(smith.pos + new Vector2(0, -3 * SnorvConsts.GRID_SIZE), true)!.Value;
        CameraTools.MoveToPos(Keeper.pos);
        EnvironmentEngine.me!.EnableTime(true);
        Assert.True(Headless.Until(() => smith.IsMoving(), 60), $"she stays at {smith.cur_gd_point}");
        SaveLeaveAndReturn();
        // The smith is looked up by her id on each check, because the object from before the load
        // need not be the one that walks now.
        Assert.True(Headless.Until(static () => WorldMap.GetWorldGameObjectByObjId("npc_smith")!.cur_gd_point == "bell_seat_4", 40));
    }
}
