/*
 * Plays short scenes in the running world and reads what the player would see: hints over things,
 * rising texts, bars, the toolbar, the list of errands and the arrow that leads to a goal. A test
 * places objects near the keeper, moves him or presses keys, lets frames or seconds pass with
 * Headless and then compares texts, places or alpha. Where quests, the day or parameters are set
 * directly, the list of errands is usually told to Redraw before the arrow's goal is read. World
 * and interface are reached through shared objects such as MainGame.me and GUIElements.me.
 */
using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere.Tests;

/// <summary>What the player sees around the running game while he works.</summary>
public sealed class HudTests : KeeperFixture
{
    /// <summary>
    /// An empty string stands for a missing bubble as well as for one faded to an alpha of 0, so
    /// tests can ask for "nothing to read" without caring which it is. Several labels are joined
    /// with a bar.
    /// </summary>
    private static string Says(WorldGameObject wgo) =>
        InteractionBubbleGUI.GetBubble(wgo.unique_id) is not { widget.FinalAlpha: > 0 } bubble ? "" : string.Join("|", bubble.Node.GetAllBelow<Label>().Select(label => label.Text));

    private static List<string> Rising() =>
        [.. GUIElements.me.effect_bubbles.Node.GetAllBelow<EffectBubbleGUI>().Select(bubble => bubble.label.Text)];

    [Fact]
    public void A_tree_names_the_key_of_the_device_in_hand_until_he_turns_away_or_a_window_opens()
    {
        Wear("axe_1");
        var tree = Place("tree_1_1", -1.2f, 0);
        // A short step to the left turns him to the tree, which stands on that side; the hint
        // appears only for what he faces.
        Hold(Key.A, 0.25f);
        Assert.Equal("[F] (axe)", Says(tree));
        GUIElements.me.ingame_menu.Open();
        Headless.Frames(2);
        Assert.Equal("", Says(tree));
        Assert.False(GUIElements.me.hud.Node.Active);
        GUIElements.me.ingame_menu.Hide();
        Headless.Frames(2);
        Assert.Equal("[F] (axe)", Says(tree));
        Assert.True(GUIElements.me.hud.Node.Active);

        // A push of the stick makes the gamepad the device in hand, and the hint changes from [F]
        // to (Y). The stick is let go again so that he stays at the tree.
        Input.Push(new Vector2(-1, 0));
        Headless.Frames(3);
        Input.Push(Vector2.Zero);
        Headless.Frames(10);
        Assert.Equal("(Y) (axe)", Says(tree));
        Hold(Key.D, 1);
        Assert.Equal("", Says(tree));
        Assert.Empty(Errors);
    }

    [Fact]
    public void What_a_stone_adds_to_the_churchyard_is_shown_at_once()
    {
        var grave = WorldZone.GetZoneByID(Churchyard.ZONE)!.GetZoneWGOs().Find(static wgo => wgo.obj_id == Churchyard.GRAVE)!;
        Keeper.Node.Position = grave.pos;
        Headless.Seconds(1);
        var before = GUIElements.me.hud.zone_descr.Text;
        // The inventory is replaced directly and the hud isn't told, so the new text must come
        // from the game's own updates within 0.6 seconds.
        grave.data.inventory = [MainGame.me.save.GenerateBody(1, 1)!, new("gravestone_marble", 1)];
        Headless.Seconds(0.6f);
        Assert.NotEqual(before, GUIElements.me.hud.zone_descr.Text);
    }

    [Fact]
    public void Whoever_has_learnt_everything_and_gathers_points_by_the_thousand_reads_them_to_the_last_digit()
    {
        var bar = GUIElements.me.hud.tech_points_bar;
        foreach (var kind in (string[])["r", "g", "b"]) Keeper.SetParam(kind, 98765);
        bar.RedrawPoints();
        // The text of the counter is the message on failure, so one sees which number was broken
        // apart.
        Assert.All(bar.counters, static counter => Assert.False(counter.HasTornWord, counter.Text));
    }

    [Fact]
    public void The_key_for_something_at_his_feet_stands_over_his_hat()
    {
        var pebbles = Place("pebbles", 0, -0.5f);
        Hold(Key.S, 0.1f);
        Headless.Frames(2);
        Assert.StartsWith("[F]", Says(pebbles));
        var hint = InteractionBubbleGUI.GetBubble(pebbles.unique_id)!;
        // Y grows upwards on the screen: the lower edge of the hint may not lie below the point
        // where his bubbles hang.
        Assert.True(hint.Bounds.Y >= MainGame.me.world_cam!.ToScreen(Keeper.bubble_pos_tf.Position).Y);

        Keeper.hp /= 2;
        Headless.Frames(3);
        var health = GUIElements.me.overhead!.place;
        Assert.True(hint.Bounds.Y >= health.Top);                // his health hangs there while he is hurt
    }

    [Fact]
    public void His_health_stays_over_his_hat_however_long_the_frames_are()
    {
        Keeper.hp /= 2;
        Input.Hold(Key.D);
        Headless.Seconds(1);
        for (var i = 0; i < 30; i++)
        {
            // Every third frame lasts 1/15 of a second, the others 1/45, so he covers a different
            // distance from frame to frame. A bar placed by where he was one frame earlier would
            // swing to and fro; no more than 2 is allowed between its centre and his place on the
            // screen.
            Headless.Frames(1, i % 3 == 0 ? 1 / 15f : 1 / 45f);
            Assert.Equal(MainGame.me.world_cam!.ToScreen(Keeper.Node.Position).X, GUIElements.me.overhead!.place.Center.X, 2f);
        }
    }

    [Fact]
    public void An_empty_cart_keeps_nobody_from_talking_with_the_carter()
    {
        // The cart stands on the side he turns to, the carter almost at his feet. Though he faces
        // the cart, the carter must be the nearest thing to act on.
        Place("cart_coffin", 1.3f, 0);
        var carter = Place("npc_carter", 0.1f, -0.35f);
        Hold(Key.D, 0.05f);
        Headless.Frames(5);
        Assert.Same(carter, Keeper.components.interaction.nearest);
    }

    [Fact]
    public void Whoever_carries_a_log_past_a_grave_is_told_that_he_can_put_it_down()
    {
        Keeper.components.character.SetOverheadItem(new Item("wood"));
        var grave = Place("grave_ground", -1, 0);               // has nothing to say to full hands
        Hold(Key.A, 0.25f);
        Headless.Seconds(0.5f);
        // The grave is still the nearest thing, yet the hint is read from the keeper's own bubble:
        // what he can do with full hands doesn't depend on the grave.
        Assert.Same(grave, Keeper.components.interaction.nearest);
        Assert.Equal("[E] Put down", Says(Keeper));
        Tap(Key.E);
        Assert.Equal((false, ""), (Keeper.components.character.has_overhead, Says(Keeper)));
    }

    [Fact]
    public void What_lies_over_a_hint_fades()
    {
        Wear("axe_1");
        Place("tree_1_1", -1.2f, 0);
        Hold(Key.A, 0.25f);
        Headless.Seconds(0.5f);
        // The panel goes on the middle of the hint. FindHint gives null when no hint is shown, and
        // the test then stops here.
        var box = PutPanelAt(InteractionBubbleGUI.FindHint()!.Value.Center);
        Assert.InRange(box.Alpha, 0, 0.5f);
        // Walking away takes the hint from under the panel, and it must become fully opaque again.
        Hold(Key.D, 0.6f);
        Headless.Seconds(1);
        Assert.Equal(1, box.Alpha);
    }

    [Fact]
    public void What_lies_behind_something_said_fades()
    {
        Keeper.Say("priest_1");
        Headless.Seconds(0.5f);
        var line = SpeechBubbleGUI.all[Keeper.unique_id].Bounds;
        // This is the upper left corner of the speech bubble, so covering just its edge must be
        // enough to fade the box.
        var box = PutPanelAt(new(line.X, line.Top));
        Assert.InRange(box.Alpha, 0, 0.5f);
        // Nobody closes the bubble; the box comes back by itself once the words are gone.
        Assert.True(Headless.Until(() => box.Alpha == 1, 20));
    }

    /// <summary>
    /// Hangs a small box into the hud at a place given in screen coordinates, which FromScreen
    /// turns into those of the interface. SeeThrough does the fading, and the second that passes
    /// before the return lets the alpha settle, so callers can check it at once.
    /// </summary>
    private static Widget PutPanelAt(Vector2 place)
    {
        var panel = Node.Create("panel", GUIElements.me.hud.Node);
        panel.Position = panel.GetAbove<InterfaceRoot>()!.FromScreen(place);
        var box = panel.Add<Widget>();
        panel.Add<SeeThrough>();
        (box.Width, box.Height) = (4, 4);
        Headless.Seconds(1);
        return box;
    }

    [Fact]
    public void Only_what_is_worth_something_says_so()
    {
        Keeper.Node.Position = new Vector2(30, 10) * SnorvConsts.GRID_SIZE;
        // The camera is moved along with him, because he is set down far off instead of walking
        // there.
        CameraTools.MoveToPos(Keeper.Node.Position);
        Headless.Seconds(1);
        var grave = WorldMap.GetWorldGameObjectsByObjId("grave_ground").MinBy(wgo => Vector2.Distance(wgo.pos, Keeper.pos))!;
        // Both halves are needed: the hint is switched on and the worth is 0. Only then does the
        // missing skull show that worthless things keep silent, and not merely that the hint was
        // off.
        Assert.Equal((true, 0), (grave.show_quality_hint, grave.quality));
        Assert.DoesNotContain("skull", Says(grave));
        var shrine = WorldMap.SpawnWGO(MainGame.me.world_root, "shrine_willow", new Vector3(Keeper.pos + new Vector2(96, -96), 0));
        Headless.Frames(3);
        shrine.SetQualityHint(true);
        Headless.Frames(2);
        Assert.Contains("(skull)2", Says(shrine));
    }

    [Fact]
    public void What_something_is_worth_never_shows_through_the_errands()
    {
        HasOnly("q_rockfall", "q_west_gate", "q_planks", "q_hens");
        GUIElements.me.quest_list.Redraw();
        Keeper.Node.Position = new Vector2(30, 10) * SnorvConsts.GRID_SIZE;
        CameraTools.MoveToPos(Keeper.Node.Position);
        Headless.Seconds(1);
        var shrine = WorldMap.SpawnWGO(MainGame.me.world_root, "shrine_willow", new Vector3(Keeper.pos + new Vector2(96, -96), 0));
        Headless.Frames(3);
        shrine.SetQualityHint(true);
        Headless.Frames(3);
        Assert.Contains("(skull)2", Says(shrine));
        var errands = GUIElements.me.quest_list.table.Get<Widget>()!;
        // The centre of the list goes from its own coordinates through the interface to the
        // screen, and from there into the world. The result is the spot in the world that lies
        // behind the list.
        var behind = MainGame.me.world_cam!.ToWorld(errands.Node.GetAbove<InterfaceRoot>()!.ToScreen(errands.Area.Transform(errands.Node.World).Center));
        // The shrine is shifted by the distance between that spot and its bubble's anchor, so that
        // the bubble ends up behind the list and not the foot of the shrine.
        shrine.Node.Position += behind - shrine.bubble_pos_tf.Position;
        Headless.Frames(3);
        Assert.Equal("", Says(shrine));
        // With the list hidden and emptied, the shrine's text must return at the same spot, which
        // shows that the list alone had kept it away.
        errands.Node.SetActive(false);
        MainGame.me.save.quests.GetCurrentQuests().Clear();
        GUIElements.me.quest_list.Redraw();
        Headless.Frames(3);
        Assert.Contains("(skull)2", Says(shrine));
    }

    [Fact]
    public void The_bars_of_those_who_stand_on_one_spot_can_all_be_read()
    {
        for (var i = 0; i < 3; i++)
        {
            var tree = Place("tree_1_1", 2, 0);
            // The three trees lose 1, 2 and 3 hp, so each is hurt and gets a bar.
            tree.hp -= 1 + i;
            EnemiesHPBarsManager.AddIfNeeded(tree);
        }
        Headless.Seconds(1);
        // Bars with a linked_obj_id of 0 belong to no such object and are left out.
        var heights = Scenes.FindAll<OverheadGUI>().Where(static bar => bar.linked_obj_id != 0 && bar.Node.Active).Select(static bar => bar.Node.LocalPosition.Y).Order().ToList();
        Assert.Equal(3, heights.Count);
        // Each height is paired with the next higher one, which makes two gaps for three bars.
        // Heights of 20, 27 and 34 would pass with gaps of 7 and 7; two bars on one height would
        // fail with 0.
        Assert.All(heights.Zip(heights.Skip(1)), static pair => Assert.InRange(pair.Second - pair.First, 6, 9));
    }

    [Fact]
    public void A_body_without_skulls_has_no_plate_for_them()
    {
        var grave = WorldMap.GetWorldGameObjectsByObjId("grave_ground").MinBy(wgo => Vector2.Distance(wgo.pos, Keeper.pos))!;
        GUIElements.me.grave.Open(grave);
        var skulls = GUIElements.me.grave.body_panel.skull_bar!;
        Assert.Equal((0, 0, false), (skulls.negative, skulls.positive, skulls.back_spr!.Node.Active));
        // Setting a count by hand and drawing again brings the plate back, so it was missing
        // because both counts were 0.
        skulls.positive = 2;
        skulls.Redraw();
        Assert.True(skulls.back_spr.Node.Active);
    }

    [Fact]
    public void What_there_is_to_do_is_said_in_the_language_just_chosen()
    {
        var errand = GUIElements.me.quest_list.table;
        Assert.Contains("shovel", errand.Node.GetBelow<Label>()!.Text);
        GameSettings.me.language = "de";
        // The list isn't redrawn by the test: the change of language itself must reach the labels
        // within two frames.
        GameSettings.me.ApplyLanguageChange();
        Headless.Frames(2);
        Assert.Contains("Schaufel", errand.Node.GetBelow<Label>()!.Text);
    }

    [Fact]
    public void Work_fills_the_bar_over_the_tree_and_costs_strength()
    {
        Wear("axe_1");
        var tree = Place("tree_1_1", -1.2f, 0);
        Hold(Key.A, 0.25f);
        Input.Hold(Key.F);
        // The key stays held until 3 hp or fewer are left, the point where the bar must stand at
        // half.
        Assert.True(Headless.Until(() => tree.hp <= 3, 20));
        Headless.Frames(2);
        var bar = InteractionBubbleGUI.GetBubble(tree.unique_id)!.GetWidget<BubbleWidgetProgress>()!;
        Assert.Equal(0.5f, bar.progress_bar.Value, 0.01f);
        // The value alone could be right while the drawing is not, so the width of the filling is
        // compared with half the width of its background too.
        Assert.Equal(bar.back.Width / 2f, bar.progress_bar.Filling!.Width, 4f);
        Assert.Equal(Keeper.energy / MainGame.me.save.max_energy, GUIElements.me.hud.bar_energy.Value, 0.001f);
        Input.Release(Key.F);
        Assert.Empty(Errors);
    }

    [Fact]
    public void Standing_before_a_tree_makes_no_garbage()
    {
        Wear("axe_1");
        Keeper.data.hp = 50;                        // with his own bar, too
        Place("tree_1_1", -1.2f, 0);
        Hold(Key.A, 0.25f);
        Headless.Seconds(2);
        // Code that runs for the first time may allocate for reasons of its own, so the same
        // frames run beforehand without being counted.
        Garbage.LetCodeSettle(static () => Headless.Frames(20));
        // The least of five runs counts. Garbage made by standing there would turn up in all five,
        // while a stray allocation from elsewhere spoils only some of them.
        Assert.Equal(0, Enumerable.Range(0, 5).Min(static _ => Garbage.Of(static () => Headless.Frames(20))));
    }

    [Fact]
    public void Bread_is_eaten_from_the_toolbar_by_key_and_by_click()
    {
        var save = MainGame.me.save;
        Keeper.AddToInventory("bread", 2);
        Keeper.energy = 50;
        // Slots count from 0 and keys from 1: slot 1 belongs to the key 2.
        save.equipped_items[1] = "bread";
        Headless.Frames(2);
        var slot = GUIElements.me.hud.toolbar.keyboard.cells[1];
        Assert.Equal("2", slot.counter.Text);
        Tap(Key.Alpha2);
        // One loaf gives 15: energy goes from 50 to 65, one of two loaves is left, and the
        // cooldown starts out full.
        Assert.Equal((65, 1, "1"), (Keeper.energy, Count("bread"), slot.counter.Text));
        Assert.Equal(1, slot.cooldown.FillAmount, 0.05f);
        Tap(Key.Alpha2);        // too early: nothing is eaten, nothing is lost, and he says why
        Assert.Equal((65, 1), (Keeper.energy, Count("bread")));
        Assert.Equal(NQL.L("too_soon_bubble"), SpeechBubbleGUI.all[Keeper.unique_id].label.Text);
        // The cooldown is set to its end instead of being waited for, so the click is free to eat
        // the second loaf.
        Keeper.SetParam(GameBalance.me.GetData<ItemDefinition>("bread")!.cooldown_left, 0);
        slot.OnClick();
        Headless.Frames(2);
        // 65 and another 15 make 80. The slot keeps its bread with a count of 0, and the icon
        // turns half transparent instead of vanishing.
        Assert.Equal((80, 0, "0"), (Keeper.energy, Count("bread"), slot.counter.Text));
        Assert.Equal(0.5f, slot.icon.Alpha);
        Assert.Empty(Errors);
    }

    [Fact]
    public void What_comes_in_quick_succession_rises_as_one_text()
    {
        // Texts left over from the start of the game would be counted by Rising, too.
        EffectBubblesManager.RemoveAllBubbles();
        // All ten come before the next frame, so they must be summed up into one text that says
        // 10.
        for (var i = 0; i < 10; i++) EffectBubblesManager.ShowStackedEnergy(Keeper, -1);
        Headless.Frames(1);
        Assert.Contains("-(en)10", Assert.Single(Rising()));
        // These three come too late for the text already on its way. They are held back at first,
        // so there is still only one after 0.3 seconds, and then rise as a text of their own that
        // says 3, not 13.
        for (var i = 0; i < 3; i++) EffectBubblesManager.ShowStackedEnergy(Keeper, -1);
        Headless.Seconds(0.3f);
        Assert.Single(Rising());
        Headless.Seconds(0.4f);
        Assert.Contains(Rising(), text => text.Contains("-(en)3"));
        Headless.Seconds(2);
        Assert.Empty(Rising());
    }

    [Fact]
    public void The_arrow_leads_to_a_quests_goal_once()
    {
        var goal = Place("mf_timber_1", 3, 0);
        var arrow = GUIElements.me.tutorial_arrow;
        TutorialArrowGUI.AttachToWGO(goal, "quest");
        Headless.Frames(2);
        Assert.True(arrow.Node.Active);
        // Coming this close to the goal counts as having arrived, and the arrow goes out.
        Keeper.Node.Position = goal.Node.Position + new Vector2(0, -60);
        Headless.Frames(2);
        // What was reached is remembered by the name given with the goal: "quest" stays quiet for
        // the same object and for another one, while "next quest" shows the arrow even to the
        // place already reached.
        TutorialArrowGUI.AttachToWGO(goal, "quest");
        Assert.False(arrow.Node.Active);
        TutorialArrowGUI.AttachToWGO(Place("mf_timber_1", -3, 0), "quest");        // another one is nearer now
        Assert.False(arrow.Node.Active);
        TutorialArrowGUI.AttachToWGO(goal, "next quest");
        Assert.True(arrow.Node.Active);
        TutorialArrowGUI.AttachToWGO(null, null);
        Assert.False(arrow.Node.Active);
    }

    [Fact]
    public void The_arrow_leads_to_what_can_be_done_today()
    {
        var save = MainGame.me.save;
        HasOnly("q_reeve_list", "q_what_is_in_them");
        Assert.Equal(("npc_reeve", null), (GoalOn(12), GoalOn(13)));         // the cart is empty yet
        Keeper.DropItem(new Item("body", 1));
        // The dropped body is laid where the cart is, which makes the second errand possible. On
        // day 13, when the reeve is no goal, the arrow now has somewhere to lead.
        Scenes.FindAll<DropResGameObject>()[0].Node.Position = WorldMap.GetWorldGameObjectByObjId("cart_coffin")!.Node.Position;
        Assert.Equal("npc_reeve", GoalOn(12));
        // A dropped thing is no world object, so goal is null although the arrow does lead
        // somewhere; the next check therefore reads target.
        Assert.Null(GoalOn(13));
        Assert.NotNull(GUIElements.me.tutorial_arrow.target?.Get<DropResGameObject>());             // the guest himself, wherever he lies

        // The order matters: the day is set first, then the quests are judged by it, and only then
        // does Redraw choose the goal from them.
        string? GoalOn(int day)
        {
            save.day = day;
            save.quests.CheckQuestsState();
            GUIElements.me.quest_list.Redraw();
            return GUIElements.me.tutorial_arrow.goal?.obj_id;
        }
    }

    [Fact]
    public void What_he_passed_by_is_led_to_again_on_another_day()
    {
        var arrow = GUIElements.me.tutorial_arrow;
        MainGame.me.save.day = 12;
        Keeper.AddToInventory("wooden_plank", 20);
        HasOnly("q_reeve_list", "q_halt_roof");
        GUIElements.me.quest_list.Redraw();
        var reeve = arrow.goal!;
        // He first comes near enough to have met the reeve, then goes far away without finishing
        // the errand. Both steps need time to pass, as the arrow notices them only while the game
        // runs.
        Keeper.Node.Position = reeve.pos + new Vector2(0, -60);
        Headless.Seconds(0.5f);
        Keeper.Node.Position = reeve.pos + new Vector2(0, -1500);
        Headless.Seconds(0.5f);
        Assert.NotSame(reeve, arrow.goal);
        // The reeve is a goal on day 12 but not on every day, so another day on which he can be
        // met is chosen.
        MainGame.me.save.day = 18;
        GUIElements.me.quest_list.Redraw();
        Assert.Same(reeve, arrow.goal);
    }

    [Fact]
    public void Whoever_has_gone_down_the_road_came_for_what_is_there()
    {
        MainGame.me.save.day = 12;
        Keeper.AddToInventory("wooden_plank", 20);
        HasOnly("q_halt_roof", "q_reeve_list");
        GUIElements.me.quest_list.Redraw();
        Assert.Equal("npc_reeve", GUIElements.me.tutorial_arrow.goal?.obj_id);
        // He is set down near the site but not on it. Being close to one goal now counts for more
        // than the reeve, and the arrow changes without a Redraw from the test.
        Keeper.Node.Position = WorldMap.GetWorldGameObjectByCustomTag("halt_site", true)!.pos + new Vector2(-500, -100);
        Headless.Seconds(0.5f);
        Assert.Equal("halt_site", GUIElements.me.tutorial_arrow.goal?.custom_tag);
    }

    [Fact]
    public void Who_carries_a_household_is_led_to_its_row()
    {
        var save = MainGame.me.save;
        save.day = 12;
        HasOnly("q_reeve_list", "q_house_lark", "q_guest_waits");
        GUIElements.me.quest_list.Redraw();
        Assert.Equal("npc_reeve", GUIElements.me.tutorial_arrow.goal?.obj_id);
        // The kind of the load decides: with these bones overhead the errand of that household
        // goes before the one that led to the reeve.
        MainGame.me.player_char!.SetOverheadItem(new Item("bones_lark", 1));
        GUIElements.me.quest_list.Redraw();
        Assert.Equal("row_lark", GUIElements.me.tutorial_arrow.goal?.custom_tag);
        MainGame.me.player_char.SetOverheadItem(null);
    }

    [Fact]
    public void Whoever_carries_Tobit_is_led_to_his_grave_and_not_to_the_errand_of_the_day()
    {
        var save = MainGame.me.save;
        HasOnly("q_tobit", "q_reeve_list");
        var grave = Place("grave_place", 3, 0);
        grave.custom_tag = "row_tobit";
        // Grave and keeper stand on the same spot, so the goal can't be chosen or dropped for its
        // distance in a way that differs between the three checks.
        grave.Node.Position = Keeper.Node.Position = new Vector2(30, 8) * SnorvConsts.GRID_SIZE;
        Headless.Frames(3);
        save.day = 12;
        Assert.Equal("npc_reeve", Goal());
        MainGame.me.player_char!.SetOverheadItem(new Item("body_tobit", 1));
        Assert.Equal("grave_place", Goal());
        // Carrying something is not enough by itself: with a log in place of the body the arrow
        // goes back to the reeve.
        MainGame.me.player_char!.SetOverheadItem(new Item("wood", 1));
        Assert.Equal("npc_reeve", Goal());

        static string? Goal()
        {
            GUIElements.me.quest_list.Redraw();
            return GUIElements.me.tutorial_arrow.goal?.obj_id;
        }
    }

    [Fact]
    public void Whoever_searches_a_floor_has_not_turned_his_back_on_the_search()
    {
        HasOnly("q_seek_lark", "q_reeve_form");
        var hatch = Place("under_hatch", 0, 0.5f);
        GUIElements.me.quest_list.Redraw();
        Headless.Frames(3);
        var (below, at_the_hatch) = (MainGame.me.dungeon_root!, Keeper.Node.Position);
        // With the flag set, the leap of 40 tiles counts as being in the dungeon and not as
        // walking away from the hatch. Flag and position are set back together before the next
        // frame, so no frame sees him far off without the dungeon.
        below.dungeon_is_loaded_now = true;
        Keeper.Node.Position += new Vector2(40 * SnorvConsts.GRID_SIZE, 0);
        Headless.Frames(3);
        (below.dungeon_is_loaded_now, Keeper.Node.Position) = (false, at_the_hatch);
        Headless.Frames(3);
        Assert.Same(hatch, GUIElements.me.tutorial_arrow.goal);
    }

    [Fact]
    public void What_he_can_do_is_told_over_his_wounds_and_over_his_remarks()
    {
        Place("mf_box_stuff", -0.9f, 0);
        Keeper.hp = 50;
        Hold(Key.A, 0.25f);
        Headless.Frames(3);
        var health = GUIElements.me.overhead!.bar.Get<Widget>()!;
        Assert.True(health.Node.Active);
        // Hint and health are both compared as areas on the screen. The health bar is checked to
        // be active first, since a hidden one would prove nothing.
        Assert.False(InteractionBubbleGUI.FindHint()!.Value.Overlaps(health.PlaceOnScreen()));
        Keeper.Say("priest_1");
        Headless.Frames(3);
        Assert.False(InteractionBubbleGUI.FindHint()!.Value.Overlaps(SpeechBubbleGUI.all[Keeper.unique_id].Bounds));
    }

    /// <summary>
    /// The zoom changes how far apart things of the world appear on the screen, so a gap that is
    /// enough at 1 might not be enough at 1.33.
    /// </summary>
    [Theory]
    [InlineData(1)]
    [InlineData(1.33f)]
    public void Who_lies_before_him_is_named_over_his_wounds_from_near_and_far(float farther)
    {
        CameraTools.nearness!.Zoom(farther);
        Keeper.hp = 50;
        Keeper.DropItem(new Item("body", 1));
        Headless.Seconds(2);
        Assert.False(DropResHint.before_player!.Value.Overlaps(GUIElements.me.overhead!.place));
    }

    [Fact]
    public void What_rises_from_him_starts_over_the_hint()
    {
        Place("mf_box_stuff", -0.9f, 0);
        Hold(Key.A, 0.25f);
        Headless.Frames(3);
        EffectBubblesManager.ShowImmediately(Keeper.bubble_pos, "Not enough");
        Headless.Frames(2);
        // Other texts may rise at the same time, so the bubble is picked by its words; Single
        // fails if it is missing or there twice.
        var rising = GUIElements.me.effect_bubbles.Node.GetAllBelow<EffectBubbleGUI>().Single(bubble => bubble.label.Text == "Not enough");
        Assert.False(InteractionBubbleGUI.FindHint()!.Value.Overlaps(rising.label.PlaceOnScreen()));
    }

    [Fact]
    public void Whoever_lays_the_first_guest_down_and_walks_off_is_led_back_to_him()
    {
        // One grave counts as dug and an empty one is there, so the errand is at the point where
        // only the body has to be brought.
        Keeper.SetParam("graves_dug", 1);
        Place("grave_empty", 0, 3);
        HasOnly("q_first_burial");
        MainGame.me.player_char!.SetOverheadItem(new Item("body", 1));
        Headless.Frames(2);
        MainGame.me.player_char.DropOverheadItem(true);
        Headless.Seconds(1);
        var arrow = GUIElements.me.tutorial_arrow;
        // Beside the body he needs no arrow. It returns only after he has gone 10 tiles away, and
        // it leads to the body lying on the ground, not to the grave.
        Assert.False(arrow.Node.Active);
        Keeper.Node.Position += new Vector2(10 * SnorvConsts.GRID_SIZE, 0);
        Headless.Frames(3);
        Assert.True(arrow.Node.Active);
        Assert.NotNull(arrow.target?.Get<DropResGameObject>());
    }

    [Fact]
    public void Whoever_carries_a_guest_from_the_table_is_led_to_a_grave_or_to_where_one_is_made()
    {
        HasOnly("q_bury_lighter");
        MainGame.me.player_char!.SetOverheadItem(new Item("body", 1));
        // The goal follows what is at hand: the desk while there is no grave, then the marked
        // place, then the empty grave. A tagged grave doesn't count, so the last check ends at the
        // desk again.
        Assert.Equal("dizezoviv_builddesk", Goal());
        var place = Place("grave_place", 3, 0);
        Assert.Equal("grave_place", Goal());
        // The object stays the same one and only changes its kind, so the tag set below still
        // reaches the grave.
        place.ReplaceWithObject("grave_empty");
        Assert.Equal("grave_empty", Goal());
        place.custom_tag = "row_osier";             // that one is kept for others
        Assert.Equal("dizezoviv_builddesk", Goal());

        static string? Goal()
        {
            MainGame.me.save.quests.CheckQuestsState();
            GUIElements.me.quest_list.Redraw();
            return GUIElements.me.tutorial_arrow.goal?.obj_id;
        }
    }

    [Fact]
    public void The_story_goes_before_other_errands_and_the_seventh_day_has_no_others()
    {
        var save = MainGame.me.save;
        save.day = 12;
        HasOnly("q_planks", "q_seventh_day");
        Keeper.SetParam("table_ready", 1);
        GUIElements.me.quest_list.Redraw();
        // q_planks was started first, yet the goal belongs to the other errand: the order in which
        // they were started doesn't decide.
        Assert.Equal("bed", GUIElements.me.tutorial_arrow.goal?.obj_id);
        // While this parameter is set and credits_seen is not, there is no goal and only one of
        // the two errands is listed. After credits_seen both lines are back, so the hidden errand
        // was never lost.
        Keeper.SetParam("seventh_day_runs", 1);
        GUIElements.me.quest_list.Redraw();
        Assert.Null(GUIElements.me.tutorial_arrow.goal);
        Assert.Single(GUIElements.me.quest_list.table.Node.GetAllBelow<QuestListItemGUI>());
        Keeper.SetParam("credits_seen", 1);
        GUIElements.me.quest_list.Redraw();
        Assert.Equal(2, GUIElements.me.quest_list.table.Node.GetAllBelow<QuestListItemGUI>().Count());
    }

    [Fact]
    public void A_long_list_keeps_the_story_and_the_newest_errand_in_sight()
    {
        var quests = MainGame.me.save.quests;
        quests.GetCurrentQuests().Clear();
        // Six errands are started for a list of five lines, so something has to give way. The
        // first two and the last one started must not.
        foreach (var id in (string[])["q_rockfall", "q_west_gate", "q_planks", "q_hens", "q_coals", "q_sparks"]) quests.StartQuest(GameBalance.me.GetData<QuestDefinition>(id)!);
        GUIElements.me.quest_list.Redraw();
        var lines = GUIElements.me.quest_list.table.Node.GetAllBelow<QuestListItemGUI>().Where(static line => line.Node.Active).Select(static line => line.txt.Text).ToList();
        foreach (var id in (string[])["q_rockfall", "q_west_gate", "q_sparks"]) Assert.Contains(lines, line => line.StartsWith(NQL.L("qt_" + id), StringComparison.Ordinal));
        Assert.Equal(5, lines.Count);
    }

    [Fact]
    public void A_list_that_was_read_folds_until_something_changes_or_the_keeper_stops_to_think()
    {
        Keeper.AddToInventory("wooden_plank", 12);
        HasOnly("q_rockfall", "q_west_gate", "q_planks", "q_hens");
        GUIElements.me.quest_list.Redraw();
        Assert.Equal(4, Lines());
        // He walks the whole time, since standing still would unfold the list: 4 lines become 3. A
        // new errand then opens it to 5, walking folds it to 3 again, and 5 seconds of rest bring
        // back all 5.
        Hold(Key.D, 11);
        Assert.Equal(3, Lines());                   // what can be done now, and how many more there are
        MainGame.me.save.quests.StartQuest(GameBalance.me.GetData<QuestDefinition>("q_coals")!);
        GUIElements.me.quest_list.Redraw();
        Assert.Equal(5, Lines());
        Hold(Key.A, 11);
        Assert.Equal(3, Lines());
        Headless.Seconds(5);
        Assert.Equal(5, Lines());

        static int Lines() => GUIElements.me.quest_list.table.Node.GetAllBelow<QuestListItemGUI>().Count;
    }

    [Fact]
    public void Of_two_who_lie_on_one_heap_only_one_is_named()
    {
        for (var i = 0; i < 2; i++) Keeper.DropItem(new Item("body", 1));
        Headless.Seconds(2);
        var hints = GUIElements.me.drop_res_hint!.Node.Parent!.GetAllBelow<DropResHint>();
        Assert.Equal(2, hints.Count);
        // Both bodies are moved to exactly the same spot, as they may have come to rest apart from
        // each other.
        foreach (var body in Scenes.FindAll<DropResGameObject>()) body.Node.Position = Keeper.Node.Position + new Vector2(400, 0);
        Headless.Frames(3);
        // Both hints still exist, but only one may have an alpha above 0.
        Assert.Single(hints, static hint => hint.label!.Alpha > 0);
    }

    /// <summary>The cold room has stairs to the cellar below the church, nearer to most things in it than its own door.</summary>
    [Fact]
    public void The_arrow_begins_with_a_door_that_the_keeper_can_reach()
    {
        // Two pairs of doors: one joins the steps above the keeper with the room, the other joins
        // the stairs in that room with the cellar. The goal at (87, -86) is 1 tile from the stairs
        // but about 8 from the room's door at (80, -90). Going by distance alone would choose the
        // stairs, whose other end lies in the cellar and not near the keeper.
        Door("steps", "room", Keeper.pos / SnorvConsts.GRID_SIZE + new Vector2(0, 1));
        Door("room", "steps", new(80, -90));
        Door("stairs", "cellar", new(88, -86));
        Door("cellar", "stairs", new(140, -90));
        // The graph learns of the new doors only by this scan, so it comes after the last of them.
        GDPointGraph.me.Scan();
        var hatch = Place("mf_timber_1", 0, 0);
        hatch.Node.Position = new Vector2(87, -86) * SnorvConsts.GRID_SIZE;
        TutorialArrowGUI.AttachToWGO(hatch, "quest");
        Headless.Frames(2);
        Assert.Equal(0, GUIElements.me.tutorial_arrow.Node.LocalRotation);        // over the steps, not at the edge of the screen
        TutorialArrowGUI.AttachToWGO(null, null);
    }

    [Fact]
    public void Inside_the_arrow_takes_the_stairs_to_what_is_in_the_cellar_and_the_way_out_to_all_else()
    {
        Door("steps", "taproom", new(0, 0));
        Door("taproom", "steps", new(204, -94));
        Door("hatch", "cellar", new(212, -93));
        Door("cellar", "hatch", new(176, -97));
        Door("passage", "crypt", new(170, -97));
        Door("crypt", "passage", new(114, -103));
        GDPointGraph.me.Scan();
        Keeper.Node.Position = new Vector2(203, -91) * SnorvConsts.GRID_SIZE;
        // From the taproom the goal lies to the left, at 171 against his 203, but the way goes
        // right to the hatch at 212. For a goal outside, the arrow points down to the door at
        // (204, -94).
        Assert.True(LeadsTo(new(171, -92)).X > 0);
        Assert.True(LeadsTo(new(5, 0)).Y < 0);
        Keeper.Node.Position = new Vector2(171, -94) * SnorvConsts.GRID_SIZE;
        Assert.True(LeadsTo(new(202, -90)).X > 0);
        // In the cellar he stands about 3 tiles from the passage at 170 and about 6 from the door
        // at 176. The arrow must still point right to the farther one, because only that way leads
        // outside.
        Assert.True(LeadsTo(new(5, 0)).X > 0);              // not by the passage, which is nearer and ends in another cellar

        // The camera is moved to the keeper first, so the sign of the arrow's local position tells
        // the direction as seen from him. The arrow is detached before the return, so that the
        // next call starts afresh under the same name.
        static Vector2 LeadsTo(Vector2 tile)
        {
            var goal = Place("mf_timber_1", 0, 0);
            goal.Node.Position = tile * SnorvConsts.GRID_SIZE;
            CameraTools.MoveToPos(Keeper.pos);
            TutorialArrowGUI.AttachToWGO(goal, "quest");
            Headless.Frames(2);
            var arrow = GUIElements.me.tutorial_arrow.Node.LocalPosition;
            TutorialArrowGUI.AttachToWGO(null, null);
            return arrow;
        }
    }

    /// <summary>
    /// Makes one end of a passage, which leads to the point tagged with the other name. A way there
    /// and back therefore takes two calls with the names exchanged, and GDPointGraph has to be
    /// scanned afterwards.
    /// </summary>
    private static void Door(string tag, string other, Vector2 tile)
    {
        var node = Node.Create(tag, MainGame.me.world_root!);
        node.Position = tile * SnorvConsts.GRID_SIZE;
        var point = node.Add<GDPoint>();
        (point.gd_tag, point.next_tags) = (tag, [other]);
        node.Add<Doorway>();
    }

    [Fact]
    public void The_errands_never_cover_the_arrow()
    {
        MainGame.me.save.quests.InitQuestSystem();
        MainGame.me.save.quests.CheckKeyQuests("item_shovel_1");
        var (errands, arrow) = (GUIElements.me.quest_list.table, GUIElements.me.tutorial_arrow);
        Assert.True(errands.Node.Active);
        // The goal lies far to the left and above, which draws the arrow towards the side where
        // the list is.
        TutorialArrowGUI.AttachToWGO(Place("mf_timber_1", -40, 14), "quest");
        Headless.Frames(2);
        Assert.True(arrow.Node.Active);
        // Measured from the list itself, the arrow must stand farther right than the list is wide.
        Assert.True(errands.Node.ToLocal(arrow.Node.Position).X > errands.Size.X);
        TutorialArrowGUI.AttachToWGO(null, null);
    }

    [Fact]
    public void A_question_holds_the_page_that_asked()
    {
        var window = GUIElements.me.game_gui!;
        window.OpenAtTab(GameGUI.TabType.Techs);
        Headless.Seconds(0.5f);
        GUIElements.me.tech_dialog.OpenAsItemsList("", [new Item("wood", 1)]);
        Headless.Seconds(0.5f);
        // The same key is tapped twice: with the dialog open the page has to stay, and once the
        // dialog is gone it has to close. The second tap shows that the key does work on this
        // page.
        Tap(Key.E);
        Assert.True(GUIElements.me.tech_tree!.is_shown);
        GUIElements.me.tech_dialog.Hide();
        Headless.Seconds(0.5f);
        Tap(Key.E);
        Assert.False(GUIElements.me.tech_tree!.is_shown);
        window.Hide();
    }

    [Fact]
    public void A_new_errand_flies_to_its_place_in_the_list()
    {
        var priest = Place("npc_priest", 3, 0);
        MainGame.me.save.SetTaskState("npc_priest", "smith_hinge", KnownNPC.TaskState.State.Visible, null);
        var list = GUIElements.me.relation_additional.npc_tasks;
        var row = list.GetMarkerPointOfTask("npc_priest", "smith_hinge")!.Parent!.Get<Box>()!;
        // The row has its place in the list at once but stays invisible while the errand is still
        // flying there.
        Assert.Equal(0, row.Alpha);
        Headless.Seconds(2.5f);
        Assert.Equal(1, row.Alpha);
        // A leftover is wrapped into an array so that a failure shows which object still flies.
        Assert.Empty(Scenes.Find<FlyingObject>() is { } left ? [left] : Array.Empty<FlyingObject>());
        Headless.Seconds(3);
        Assert.False(GUIElements.me.relation_additional.Node.Active);
        priest.DestroyMe();
    }

    /// <summary>
    /// Clears the current quests and starts the given ones in their order. The list on the screen
    /// isn't drawn anew here, so callers follow up with Redraw, often after setting the day or a
    /// parameter.
    /// </summary>
    private static void HasOnly(params string[] errands)
    {
        var quests = MainGame.me.save.quests;
        quests.GetCurrentQuests().Clear();
        foreach (var id in errands) quests.StartQuest(GameBalance.me.GetData<QuestDefinition>(id)!);
    }
}
