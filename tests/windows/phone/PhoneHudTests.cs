/*
 * Measures, in screen pixels, where the errands, buffs, hints, arrow, replies and touch buttons
 * lie, and whether they get in each other's way. OnEachPhone takes one running game through the
 * entries of Phones and calls a check on each, so whatever a check leaves open or moves is still
 * there on the next phone. The constructor puts touch controls into the static SnorvInput.phone,
 * and Dispose clears it before the base class ends the game. Y grows upwards, so a rectangle's Top
 * is its greater edge.
 */
using System.Numerics;
using Hollowmere.Engine;
using Kestrune.Port;
using Control = Kestrune.Port.AndroidControlLayout.Control;
using Layout = Kestrune.Port.AndroidControlLayout;

namespace Hollowmere.Tests;

/// <summary>What lies over the world on four phones: nothing hides what the player has to read, or to reach.</summary>
public sealed class PhoneHudTests : PhoneFixture
{
    private static readonly Control[] AlwaysThere = [Control.Pause, Control.ZoomIn, Control.ZoomOut, Control.ZoomReset];

    public PhoneHudTests()
    {
        SnorvInput.phone = new AndroidGameplayControls();
        Touch(new(5, 5));
    }

    public override void Dispose()
    {
        SnorvInput.phone = null;
        base.Dispose();
    }

    [Fact]
    public void The_open_errands_are_read_and_the_buffs_seen()
    {
        // Up to six errands make the list tall enough to be worth testing. They are started once,
        // before the loop over the phones.
        foreach (var quest in GameBalance.me.quests_data.Where(static quest => quest.quest_visible && quest.can_wait).Take(6)) MainGame.me.save.quests.StartQuest(quest);
        BuffsLogics.AddBuff("buff_fed");
        OnEachPhone(static phone =>
        {
            Headless.Seconds(5);
            var errands = Gui.quest_list.table.Get<Widget>()!;
            var (list, buff) = (errands.PlaceOnScreen(), Gui.buffs.Node.GetBelow<BuffIcon>()!.Get<Widget>()!.PlaceOnScreen());
            Assert.True(errands is { Node.Active: true, FinalAlpha: 1 }, phone);
            foreach (var other in (Rect[])[Keeper.FigureOnScreen(), buff, Gui.hud.zone.Get<Widget>()!.PlaceOnScreen()]) Assert.False(list.Overlaps(other), $"{phone}: {list} lies on {other}");
            // The pattern "is var button" matches whatever ButtonRect returns; it only gives the
            // rectangle a name, so that it is computed once for both overlap checks.
            foreach (var control in AlwaysThere)
                Assert.False(Layout.ButtonRect(control, Screen.SafeArea) is var button && (button.Overlaps(list) || button.Overlaps(buff)), $"{phone}: {control}");
        });
    }

    /// <summary>
    /// The opposite case to the test above: here the list does lie over the keeper, which the first
    /// assertion demands, since otherwise the test would prove nothing. The hint must still span
    /// his middle from left to right.
    /// </summary>
    [Fact]
    public void Whom_the_errands_have_made_way_for_reads_over_his_head_what_he_can_do()
    {
        foreach (var quest in GameBalance.me.quests_data.Where(static quest => quest.quest_visible && quest.can_wait).Take(6)) MainGame.me.save.quests.StartQuest(quest);
        TakePhone(1280, 720, 0);
        Keeper.Node.Position = new Vector2(26.5f, -66.4f) * SnorvConsts.GRID_SIZE;          // at the left wall of his cottage
        CameraTools.MoveToPos(Keeper.Node.Position);
        WorldMap.SpawnWGO(MainGame.me.world_root, "mf_box_stuff", Keeper.Node.Position3 + new Vector3(0, 50, 0));
        Headless.Seconds(5);
        // A short press towards the box, which was put 50 world units above him, before the hint
        // is looked for.
        Hold(Key.W, 0.1f);
        Headless.Seconds(0.5f);
        var (him, hint) = (Keeper.FigureOnScreen(), InteractionBubbleGUI.FindHint()!.Value);
        Assert.True(Gui.quest_list.table.Get<Widget>()!.PlaceOnScreen().Contains(him.Center));
        Assert.InRange(him.Center.X, hint.X, hint.Right);
    }

    /// <summary>
    /// The goal is 17 cells to the left and 2 up, so the arrow points left, while the box 0.9 cells
    /// to his left gives him a hint on the same side. Both want the same place on the screen.
    /// </summary>
    [Fact]
    public void The_arrow_to_the_left_does_not_lie_on_what_he_can_do_there()
    {
        MainGame.me.save.quests.StartQuest(GameBalance.me.GetData<QuestDefinition>("q_first_night")!);
        Place("mf_box_stuff", -0.9f, 0);
        var (goal, arrow) = (Place("mf_timber_1", 0, 3), Gui.tutorial_arrow);
        goal.Node.Position = Keeper.pos + (new Vector2(-17, 2) * SnorvConsts.GRID_SIZE);
        OnEachPhone(phone =>
        {
            Hold(Key.A, 0.1f);
            CameraTools.MoveToPos(Keeper.pos);
            TutorialArrowGUI.AttachToWGO(goal, "quest");
            Headless.Seconds(0.5f);
            var unit = InterfaceRoot.UnitPixels;
            // The arrow's position counts interface units from the middle of the screen.
            // Multiplying by the pixels of a unit and adding half the screen gives pixels from the
            // corner, as the hint has them.
            var tip = (arrow.Node.LocalPosition * unit) + (new Vector2(Screen.Width, Screen.Height) / 2);
            // The tip is the left end of the arrow, so the square that stands for the drawing is
            // centred 12 units to the right of it.
            var (drawn, hint) = (Rect.Around(tip + new Vector2(12 * unit, 0), new Vector2(20 * unit)), InteractionBubbleGUI.FindHint()!.Value);
            Assert.True(arrow.Node.Active && !drawn.Overlaps(hint), $"{phone}: {drawn} lies on {hint}");
        });
    }

    [Fact]
    public void The_arrow_is_never_behind_the_errands_or_the_day()
    {
        MainGame.me.save.quests.StartQuest(GameBalance.me.GetData<QuestDefinition>("q_first_night")!);
        var (goal, arrow) = (Place("mf_timber_1", 0, 3), Gui.tutorial_arrow);
        TutorialArrowGUI.AttachToWGO(goal, "quest");
        OnEachPhone(phone =>
        {
            CameraTools.MoveToPos(Keeper.pos);
            // Nineteen directions, from right (0) over straight up (90) to left (180), each with
            // the goal 20 cells away: at 90 it stands at (0, 20) cells from the keeper. Only the
            // tip is tested against the panels, not the whole drawing.
            for (var angle = 0; angle <= 180; angle += 10)
            {
                goal.Node.Position = Keeper.pos + (20 * SnorvConsts.GRID_SIZE * new Vector2(MathF.Cos(angle * MathF.PI / 180), MathF.Sin(angle * MathF.PI / 180)));
                Headless.Frames(2);
                var tip = (arrow.Node.LocalPosition * InterfaceRoot.UnitPixels) + (new Vector2(Screen.Width, Screen.Height) / 2);
                foreach (var panel in (Widget[])[Gui.quest_list.table.Get<Widget>()!, Gui.hud.day.Node.Find("back")!.Get<Widget>()!])
                    Assert.False(panel.PlaceOnScreen().Contains(tip), $"{phone}, {angle}: {tip} is behind {panel.Node.Name}");
            }
        });
    }

    [Fact]
    public void Who_stands_before_the_way_out_of_a_room_sees_it_above_the_buttons() => OnEachPhone(static phone =>
    {
        var ways_out = Scenes.FindAll<Doorway>().FindAll(static door => door.has_mat);
        // Without a single door that has a mat the loop below would check nothing and the test
        // would pass.
        Assert.NotEmpty(ways_out);
        foreach (var mat in ways_out.ConvertAll(static door => door.Node.Position))
        {
            Keeper.Node.Position = mat + new Vector2(0, SnorvConsts.GRID_SIZE);
            CameraTools.MoveToPos(Keeper.pos);
            Headless.Frames(10);
            var (camera, half) = (MainGame.me.world_cam!, new Vector2(0.4f, 0.2f) * SnorvConsts.GRID_SIZE);
            // The mat is taken as 0.8 by 0.4 cells around the door's position. Its two opposite
            // corners go through the world's camera, so the keeper, one cell above it, and the
            // camera must be in place first.
            var seen = Rect.Between(camera.ToScreen(mat - half), camera.ToScreen(mat + half));
            foreach (var control in AlwaysThere) Assert.False(Layout.ButtonRect(control, Screen.SafeArea).Overlaps(seen), $"{phone}, {mat / SnorvConsts.GRID_SIZE}: {control} lies on {seen}");
        }
    });

    /// <summary>
    /// Checks the place of the red border and not its colour: its left and right edges may be at
    /// most 3 pixels from those of the screen.
    /// </summary>
    [Fact]
    public void Low_health_reddens_the_edges_of_the_picture() => OnEachPhone(static _ =>
    {
        var border = Gui.hud.Node.GetBelow<LowHealthGUI>()!.Get<Widget>()!.PlaceOnScreen();
        Assert.Equal(0, border.X, 3f);
        Assert.Equal(Screen.Width, border.Right, 3f);
    });

    [Theory]
    [InlineData(1)]
    [InlineData(4)]
    public void Replies_leave_the_speakers_panel_free(int bubble_size)
    {
        AndroidBubbleSettings.Set(bubble_size);
        var priest = Place("npc_priest", 0, 1);
        OnEachPhone(phone =>
        {
            Gui.relation.Open(priest);
            MultiAnswerGUI.ShowAnswers([.. Enumerable.Repeat("gate_meeting_1", 3).Select(static id => new AnswerVisualData { id = id })], Keeper.Node, static _ => { }, talker: priest);
            Headless.Seconds(1);
            var (replies, panel) = (Gui.Node.GetBelow<MultiAnswerGUI>()!.Bounds, Gui.relation.Get<Widget>()!.PlaceOnScreen());
            // A panel without width would overlap nothing, so its width is checked first. The
            // intersection equals the replies only if they lie wholly inside the safe area.
            Assert.True(panel.Width > 0 && !replies.Overlaps(panel) && replies.Intersect(Screen.SafeArea) == replies, $"{phone}: {replies} and {panel}");
            MultiAnswerGUI.HideAnyctive();
        });
    }

    /// <summary>
    /// The attack button is dragged onto Done and then dragged from there back home. The second
    /// drag starts where both lie, so it succeeds only if the control gets the touch before the
    /// button does. Once it is home again, the same touch on Done ends the editing.
    /// </summary>
    [Fact]
    public void A_control_that_was_dropped_on_a_button_of_the_editor_is_taken_up_again()
    {
        Node.Create("editor").Add<AndroidControlLayoutEditor>();
        Gui.options.Open();
        Layout.BeginEditing(Gui.options);
        Headless.Frames(3);
        var (home, done) = (At(), Middle(Scenes.FindNode("Done")!));
        Touch(home, scrolled: done - home);
        Assert.Equal(0, Vector2.Distance(done, At()), 1f);
        Touch(done, scrolled: home - done);
        Assert.Equal(0, Vector2.Distance(home, At()), 1f);
        Touch(done);
        Assert.False(Layout.Editing);

        static Vector2 At() => Layout.Resolve(Control.Attack, Screen.SafeArea);
    }

    private static void OnEachPhone(Action<string> look)
    {
        foreach (var (width, height, notch) in Phones)
        {
            TakePhone(width, height, notch);
            // The world is told of the new size separately from the interface, which TakePhone has
            // already done, and two frames pass before anything is measured.
            MainGame.me.OnScreenSizeChanged(width, height);
            Headless.Frames(2);
            look($"{width} x {height}");
        }
    }
}
