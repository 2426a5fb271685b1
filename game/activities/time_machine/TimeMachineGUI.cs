/*
 * Lists the scenes of GameBalance.me.cutscenes_data and opens as many, from the top, as the
 * player's counter allows. Open builds the rows through InitData the first time and renews their
 * state each time. A pressed row calls back into OnCutscenePicked, which hides the window, holds
 * the player, starts the clock's animation and runs the scene after a delay. The scene's finish
 * callback then undoes the hold.
 */
using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>The clock with seven doors: behind each it shows once more what it saw. Doors open as the story goes on.</summary>
public sealed class TimeMachineGUI : BaseGUI, IAtHand
{
    private const string CUTSCENE_NUM_KEY = "cutscene_dlc_num";
    private const string SCENE = "dlc_cutscene_";
    private const string TIME_MACHINE_CUSTOM_TAG = "tavern_time_machine";
    private const string TIME_MACHINE_ACT_ANIM = "activate_long";
    private const string TIME_MACHINE_DEACT_ANIM = "deactivate_long";
    private const float WINDING_UP = 2.5f;

    [Content] private TimeMachineItemGUI _time_machine_item = null!;
    [Content] private UITableOrGrid _list = null!;

    private readonly List<TimeMachineItemGUI> _items = [];

    public IReadOnlyList<TimeMachineItemGUI> items => _items;

    public override void Open()
    {
        base.Open();
        InitData();
        var last = GameBalance.me.cutscenes_data.FindIndex(static scene => scene.id == SCENE + Seen());
        // The row matching the player's number is the last open one: if "dlc_cutscene_3" is the
        // third entry and the number is 3, last is 2 and three rows open. A number of 0 opens
        // none, and one without a matching entry opens them all.
        var open = Seen() == 0 ? 0 : last < 0 ? _items.Count : last + 1;
        for (var i = 0; i < _items.Count; i++) _items[i].CheckEnabled(i < open);
        _list.Reposition();
        _list.Node.GetAbove<ScrollView>()!.ResetPosition();
        FocusWhenDrawn();
        PrintTips(open > 0);
    }

    public void InitData()
    {
        // Open comes here every time; without this check the rows would be added again.
        if (_items.Count > 0) return;
        foreach (var scene in GameBalance.me.cutscenes_data)
        {
            // The template itself serves as the first row and is copied for the rest, so no blank
            // row is left over.
            var item = _items.Count == 0 ? _time_machine_item : _time_machine_item.Copy(_list.Node, activate: true)!;
            item.Initialize(scene.id, scene.GetIconName(), scene.flow_script, OnCutscenePicked, PrintTips);
            _items.Add(item);
        }
        // Joins the two ends of the list for the gamepad. Indexing needs at least one scene.
        var (first, last) = (_items[0].gamepad_navigation_item, _items[^1].gamepad_navigation_item);
        first.SetCustomDirectionItem(last, Direction.Up);
        last.SetCustomDirectionItem(first, Direction.Down);
    }

    /// <summary>When the scene is over, however it ends, he stands before the clock again and may go.</summary>
    public void OnCutscenePicked(string flowscript)
    {
        Log.Warning($"OnCutscenePicked: {flowscript}");
        Hide(true);
        if (WorldMap.GetWorldGameObjectByCustomTag(TIME_MACHINE_CUSTOM_TAG) is not { } clock)
        {
            // With no clock in the world there is nothing to animate, so the scene starts at once
            // and the player is not held.
            CutsceneManager.ExecuteCutscene(flowscript, null);
            return;
        }
        GS.SetPlayerEnable(false, false);
        // Kept because the scene may move him; the callback compares against it.
        var before_the_clock = MainGame.me.player.pos;
        Move(clock, TIME_MACHINE_ACT_ANIM);
        Sounds.PlaySound("hand_bell");
        var chunk = clock.Get<ChunkedGameObject>();
        if (chunk != null) chunk.always_active = true;
        NQTimer.AddTimer(WINDING_UP, () => CutsceneManager.ExecuteCutscene(flowscript, _ =>
        {
            if (!MainGame.game_started) return;         // he left in the middle of it
            if (chunk != null) chunk.always_active = false;
            Move(clock, TIME_MACHINE_DEACT_ANIM);
            GS.SetPlayerEnable(true, false);
            // Positions are in world units and the teleport is given cells, hence the division. A
            // shift of one cell or less is left alone.
            if (Vector2.Distance(MainGame.me.player.pos, before_the_clock) > SnorvConsts.GRID_SIZE) MainGame.me.player_char.TeleportWithFade(before_the_clock / SnorvConsts.GRID_SIZE);
        }));
    }

    private static void Move(WorldGameObject clock, string anim)
    {
        // Tested on each call, since the second comes only after the scene, when the clock may be
        // gone.
        if (clock != null && clock.Node.GetBelow<SmartAnimationController>() != null) clock.TriggerSmartAnimation(anim);
    }

    private static int Seen() => MainGame.me.player.GetParamInt(CUTSCENE_NUM_KEY);
}
