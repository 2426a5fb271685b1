/*
 * Plays the game with simulated fingers and checks the on-screen buttons, the joystick, the pinch
 * zoom, the consumables wheel, fishing, and how speech bubbles and hints get along with the
 * controls. Put and Lift feed touches to the input and run one frame each, with _fingers as the
 * record of what is down. The constructor plugs its own controls into static hooks of the input
 * and the pointer, and Dispose takes them out again. Positions come from the layout and the safe
 * area, so the tests follow the buttons wherever they are laid.
 */
using System.Numerics;
using Hollowmere.Engine;
using Kestrune.Port;
using Control = Kestrune.Port.AndroidControlLayout.Control;
using Layout = Kestrune.Port.AndroidControlLayout;

namespace Hollowmere.Tests;

public sealed class TouchTests : KeeperFixture
{
    private readonly AndroidGameplayControls _controls = new();
    /// <summary>
    /// Place of each finger that is down, by its id. Put and Lift report all of them in every frame
    /// they run, not just the one that changes.
    /// </summary>
    private readonly Dictionary<int, Vector2> _fingers = [];
    /// <summary>
    /// The pointer's touch sources are static, so they are kept here for Dispose to put back. They
    /// must be read before the constructor replaces them, which a field initializer ensures.
    /// </summary>
    private readonly (Func<int>, Func<int, Touch>) _usual = (Pointer.TouchCount, Pointer.GetTouch);

    public TouchTests()
    {
        HostProfile.IsPhone = true;
        SnorvInput.phone = _controls;
        (Pointer.TouchCount, Pointer.GetTouch) = (_controls.GetGameTouchCount, _controls.GetGameTouch);
        AndroidCameraZoom.Forget();
        AndroidCameraZoom.NotifyNativeSize(MainGame.me.world_cam!, MainGame.me.world_cam!.HalfHeight);
        // One touch and its end come before each test, so that fingers were the last input used.
        // The test about the keyboard starts from this state.
        Put(9, new(1000, 500));
        Lift(9);
    }

    public override void Dispose()
    {
        SnorvInput.phone = null;
        AndroidConsumablesWheel.SetEnabled(false);
        (Pointer.TouchCount, Pointer.GetTouch) = _usual;
        HostProfile.IsPhone = false;
        base.Dispose();
    }

    /// <summary>What went down in this frame, and what is down.</summary>
    private string Keys => $"{string.Join(' ', _controls.Pressed)}|{string.Join(' ', _controls.Held)}";

    private static Rect safe => Screen.SafeArea;
    private static Vector2 At(Control control) => Layout.Resolve(control, safe);

    /// <summary>The finger lies there for a frame, like all others that are down.</summary>
    private void Put(int id, Vector2 at)
    {
        // An id that is not yet recorded begins a touch, and a known one moves. To press twice
        // with the same id, a test has to lift it in between.
        var is_new = !_fingers.ContainsKey(id);
        _fingers[id] = at;
        foreach (var (finger, place) in _fingers) Input.PutTouch(new(finger, finger == id && is_new ? TouchPhase.Began : TouchPhase.Moved, place));
        Headless.Frames(1);
    }

    /// <summary>
    /// The finger is reported as ended at its last place and forgotten before the frame runs, so
    /// the next Put with this id begins a new touch. The id must be down, or no end is reported.
    /// </summary>
    private void Lift(int id)
    {
        foreach (var (finger, place) in _fingers) Input.PutTouch(new(finger, finger == id ? TouchPhase.Ended : TouchPhase.Stationary, place));
        _fingers.Remove(id);
        Headless.Frames(1);
    }

    /// <summary>A goal in the east, and the bag at the screen's right edge.</summary>
    [Fact]
    public void The_arrow_of_an_errand_doesnt_point_at_a_button()
    {
        var goal = Place("mf_timber_1", 0, 0);
        // Twelve grid cells to the east of the keeper, on whom the camera is centred next.
        goal.Node.Position = Keeper.pos + new Vector2(12 * SnorvConsts.GRID_SIZE, 0);
        CameraTools.MoveToPos(Keeper.pos);
        TutorialArrowGUI.AttachToWGO(goal, "quest");
        Headless.Frames(3);
        var arrow = GUIElements.me.tutorial_arrow.Node;
        // The arrow's position is in interface units from the middle of the screen. It is scaled
        // to pixels and moved by half the screen, to be compared with a button's place.
        var tip = (arrow.LocalPosition * InterfaceRoot.UnitPixels) + (new Vector2(Screen.Width, Screen.Height) / 2);
        TutorialArrowGUI.AttachToWGO(null, null);
        Assert.Equal(90, arrow.LocalRotation);
        Assert.True(At(Control.Inventory).X - tip.X > Layout.HandleSize(safe), $"{tip}");
    }

    /// <summary>A player may lay his buttons anywhere, also where the arrow to the south has its place.</summary>
    [Fact]
    public void Buttons_side_by_side_in_the_middle_leave_the_arrow_alone()
    {
        Layout.Set(Control.Inventory, new(0.48f, 0.06f));
        Layout.Set(Control.Pause, new(0.52f, 0.06f));
        var goal = Place("mf_timber_1", 0, 0);
        goal.Node.Position = Keeper.pos - new Vector2(0, 12 * SnorvConsts.GRID_SIZE);
        CameraTools.MoveToPos(Keeper.pos);
        TutorialArrowGUI.AttachToWGO(goal, "quest");
        Headless.Frames(3);
        var arrow = GUIElements.me.tutorial_arrow.Node;
        TutorialArrowGUI.AttachToWGO(null, null);
        // Rotation 0 points south, as 90 pointed east in the test before.
        Assert.Equal(0, arrow.LocalRotation);
        Assert.Empty(Errors);
    }

    [Fact]
    public void A_resting_thumb_stands_still_and_a_pushed_one_goes_at_full_speed()
    {
        var start = new Vector2(300, 250);
        // Distance in pixels from where the thumb went down at which full speed is reached.
        var reach = Layout.JoystickRect(safe, start).Width * Layout.JoystickReach;
        Put(1, start);
        // Just under 0.15 of the reach still counts as resting. Half the reach gives exactly 0.5,
        // so the dead zone is not subtracted from the rest of the way, and three times the reach
        // is capped at 1.
        Put(1, start + new Vector2(reach * 0.149f, 0));
        Assert.Equal(Vector2.Zero, SnorvInput.GetDirection());
        Put(1, start + new Vector2(reach * 0.5f, 0));
        Assert.Equal(0.5f, SnorvInput.GetDirection().X, 0.001f);
        Put(1, start + new Vector2(reach * 3, 0));
        Assert.Equal(Vector2.UnitX, SnorvInput.GetDirection());

        // Losing the focus stops the keeper although the finger was never lifted.
        Host.Follow(focus: false, paused: false);
        Assert.Equal(Vector2.Zero, SnorvInput.GetDirection());
        Host.Follow(focus: true, paused: false);
        Lift(1);
        Assert.Equal(Vector2.Zero, SnorvInput.GetDirection());
    }

    [Fact]
    public void Steering_leaves_no_more_garbage_than_keys_do()
    {
        var start = new Vector2(300, 250);
        Put(1, start);
        // Both walks take fifteen steps to the left and fifteen to the right, so the garbage of
        // walking itself is in both figures and only the difference is due to the thumb. The thumb
        // has nothing to let go, as it merely slides across.
        var by_thumb = LeastGarbage(() => Walk(static _ => { }, left => Put(1, start + new Vector2(left ? -90 : 90, 0))));
        Lift(1);
        var by_keys = LeastGarbage(static () => Walk(Input.Release, static left => { Input.Hold(left ? Key.A : Key.D); Headless.Frames(1); }));
        Assert.InRange(by_thumb, 0, by_keys + 100);            // the test's own
    }

    private static long LeastGarbage(Action walk)
    {
        // The walk is run beforehand, so that first-time costs are not measured. The least of
        // eight runs then leaves out garbage that only some of them make.
        Garbage.LetCodeSettle(walk);
        return Enumerable.Range(0, 8).Min(_ => Garbage.Of(walk));
    }

    private static void Walk(Action<Key> let_go, Action<bool> step)
    {
        for (var i = 0; i < 30; i++)
        {
            // The left key is let go before the right one is held, so the two are not down
            // together. The right one is released after the last step.
            if (i == 15) let_go(Key.A);
            step(i < 15);
        }
        let_go(Key.D);
    }

    [Theory]
    [InlineData(Control.Pause)]
    [InlineData(Control.Inventory)]
    public void What_is_said_lies_beside_a_button(Control control)
    {
        var button = Rect.Around(At(control), new(Layout.HandleSize(safe)));
        var speaker = Place("mf_box_stuff", 0, 0);
        // The speaker stands 30 pixels below the button's centre, so a line placed right above him
        // would meet the button.
        speaker.Node.Position = MainGame.me.world_cam!.ToWorld(button.Center - new Vector2(0, 30));
        Headless.Frames(2);
        SpeechBubbleGUI.ShowMessage(speaker.unique_id, "Somebody lives here who never says little about anything.", speaker.Node, speaker: speaker.Node);
        Headless.Frames(2);
        var line = SpeechBubbleGUI.all[speaker.unique_id].Bounds;
        // The line must be wider than the button, so that a tiny or empty bubble cannot pass.
        Assert.True(line.Width > button.Width && !line.Overlaps(button), $"{line} lies under {button}");
        Assert.Equal(line, line.Intersect(safe));
    }

    [Theory]
    [InlineData(0, 2)]
    [InlineData(-200, 3)]
    public void The_wheel_uses_a_thing_unless_the_finger_slides_off(float slid, int left)
    {
        AndroidConsumablesWheel.SetEnabled(true);
        Keeper.energy = 10;
        Keeper.AddToInventory("bread", 3);
        MainGame.me.save.SetToolbarEquipped("bread", 0);
        GUIElements.me.hud.Redraw();
        Headless.Seconds(0.5f);
        // The first tap opens the wheel, and the second touch picks from it.
        Put(1, At(Control.Consumables));
        Lift(1);
        var side = Layout.Side(Control.Consumables, safe);
        // The wheel's centre is kept 1.8 button sides away from the edges of the safe area, and
        // the topmost thing lies 1.15 sides above that centre. This repeats the wheel's own
        // geometry and has to change with it.
        var top = Vector2.Clamp(At(Control.Consumables), safe.Min + new Vector2(side * 1.8f), safe.Max - new Vector2(side * 1.8f)) + new Vector2(0, side * 1.15f);
        Put(1, top);
        // With a slide of 0 the finger is lifted on the bread, and 2 of 3 are left. At -200 it has
        // left the wheel's thing, and all 3 remain.
        Put(1, top + new Vector2(slid, 0));
        Lift(1);
        Headless.Seconds(0.5f);
        Assert.Equal(left, Count("bread"));
    }

    [Fact]
    public void A_button_gives_one_press_to_one_finger_until_it_vanishes()
    {
        Wear("sword_1");
        Headless.Frames(1);
        Put(1, At(Control.Attack));
        // In the first frame the button is both pressed and held, and from the second on it is
        // only held.
        Assert.Equal("Attack|Attack", Keys);
        Put(1, At(Control.Attack));
        Assert.Equal("|Attack", Keys);
        // A second finger on a held button gives no new press.
        Put(2, At(Control.Attack));
        Assert.Equal("|Attack", Keys);

        // The button vanishes with the keeper's control, and the hold ends although the finger
        // still lies there.
        Keeper.components.character.control_enabled = false;
        Put(1, At(Control.Attack));
        Assert.Empty(_controls.Held);
        Keeper.components.character.control_enabled = true;
        Put(1, At(Control.Attack));
        Assert.Empty(_controls.Held);              // it has to be lifted first

        _fingers.Clear();                          // lost by the phone, without a word
        Put(3, At(Control.Attack));
        Assert.Equal([GameKey.Attack], _controls.Pressed);
    }

    [Fact]
    public void Who_misses_a_button_by_a_hair_while_he_walks_strikes_and_does_not_pinch()
    {
        Wear("sword_1");
        Put(1, new(300, 250));
        Put(1, new(400, 250));
        // Half the button's size plus 6 pixels puts the finger just outside its left edge. Taken
        // as a free finger, it could form a pinch with the walking thumb, and the direction would
        // be lost.
        Put(2, At(Control.Attack) - new Vector2((Layout.HandleSize(safe) / 2) + 6, 0));
        Assert.Equal(("Attack|Attack", true), (Keys, _controls.Direction.X > 0.5f));
    }

    [Fact]
    public void Who_misses_what_he_has_at_hand_by_a_hair_while_he_walks_uses_it_and_does_not_pinch()
    {
        // The reach is a static hook. It is set back to 0 before the assertion, so that a failure
        // does not carry it into other tests.
        Pointer.FingerReach = Fingertip.Reach;
        Keeper.AddToInventory("apple", 1);
        Keeper.EquipItem(Keeper.GetItemById("apple"), 3);
        GUIElements.me.hud.Redraw();
        var slot = GUIElements.me.hud.toolbar.keyboard.cells[3].Get<Widget>()!.PlaceOnScreen();
        Put(1, new(300, 250));
        Put(1, new(400, 250));
        Put(2, new(slot.Right + 6, slot.Center.Y));
        Lift(2);
        // The thumb is reported once more, so the direction is read from a frame after the other
        // finger has gone.
        Put(1, new(400, 250));
        Pointer.FingerReach = static () => 0;
        Assert.Equal((0, true), (Keeper.data.GetTotalCount("apple"), _controls.Direction.X > 0.5f));
    }

    [Fact]
    public void Who_misses_the_button_that_builds_by_a_hair_builds_where_the_thing_floats()
    {
        var buttons = Node.Create("buttons").Add<AndroidWorldControls>();
        GUIElements.me.build_mode_gui.Open();
        buttons.SetBuildAvailability(allowed: true, rotation: false);
        Headless.Frames(2);
        Assert.True(AndroidWorldControls.IsBuildActive);
        // Remembers where the thing floats before the near miss. The touch beside the button must
        // confirm and leave this place as it is, while a later touch on open ground moves it.
        var there = buttons.UpdateBuildCursor(safe.Center);
        Put(1, At(Control.BuildOk) - new Vector2((Layout.HandleSize(safe) / 2) + 4, 0));
        Assert.Equal((there, true), (buttons.UpdateBuildCursor(safe.Center), buttons.ConsumeConfirm()));
        Lift(1);
        Put(2, safe.Center + new Vector2(200, 0));
        Assert.NotEqual(there, buttons.UpdateBuildCursor(safe.Center));
        Lift(2);
        GUIElements.me.build_mode_gui.Hide();
        buttons.Node.Destroy();
    }

    [Fact]
    public void Who_presses_a_moment_before_there_is_something_to_do_still_walks()
    {
        Put(1, new(300, 250));
        Put(1, new(400, 250));
        // There is nothing to work on, so no button takes this finger. It must neither press a key
        // nor stop the thumb's walk.
        Put(2, At(Control.Work));
        Lift(2);
        Assert.Equal(("|", true), (Keys, _controls.Direction.X > 0.5f));
    }

    /// <summary>Neither a key that sticks, nor a tap that nobody has made.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Fingers_are_forgotten_when_the_phone_is_turned_or_put_aside(bool turned)
    {
        Wear("sword_1");
        Headless.Frames(1);
        var sky = new Vector2(700, 650);                       // nothing of the interface lies there
        Put(1, At(Control.Attack));
        Put(2, new(300, 250));
        Put(2, new(400, 250));
        Put(3, sky);
        // Three fingers with three roles: one holds the button, one steers, and the one in the sky
        // is the only touch passed on to the game.
        Assert.Equal(("|Attack", true, 1), (Keys[Keys.IndexOf('|')..], _controls.Direction.X > 0.5f, _controls.GetGameTouchCount()));
        if (turned) Screen.Resize(1024, 768);
        else _controls.Reset();
        // The fingers are still down and reported again, but none gets its old role back. Each has
        // to be lifted before a new touch counts.
        Put(3, sky);
        Put(2, new(400, 250));
        Assert.Equal(("|", Vector2.Zero, 0), (Keys, _controls.Direction, _controls.GetGameTouchCount()));
        foreach (var finger in (int[])[1, 2, 3]) Lift(finger);
        Put(4, At(Control.Attack));
        Assert.Equal("Attack|Attack", Keys);
        Screen.Resize(1280, 720);
    }

    [Fact]
    public void A_thumb_lands_a_fish()
    {
        var (window, spot) = (GUIElements.me.fishing, Place("pond_mill", 1, 0));
        Wear("fishing_rod_1");
        Keeper.energy = 100;
        // Stops at the first catch and fails after four attempts without one.
        for (var attempt = 0; attempt < 4 && !window.is_success_fishing; attempt++)          // some get away
        {
            window.Open(spot);
            Headless.Seconds(0.3f);
            Fish(window);
            Assert.True(Headless.Until(() => !window.is_shown, 6));
            Headless.Seconds(0.5f);
        }
        Assert.True(window.is_success_fishing);
    }

    private void Fish(FishingGUI window)
    {
        var thumb = safe.Min + new Vector2(safe.Width - (safe.Height * 0.13f), safe.Height * 0.19f);
        // Holding for twelve frames and letting go casts the line. A second, short tap hooks the
        // fish once it has bitten.
        for (var frame = 0; frame < 12; frame++) Put(1, thumb);
        Lift(1);
        Assert.True(Headless.Until(() => window.state == FishingGUI.FishingState.WaitingForPulling, 30));
        Headless.Frames(15);
        Put(1, thumb);
        Lift(1);
        // Holds while the fish is higher than half the rod's height above the rod's position, and
        // lets go otherwise. Each branch runs exactly one frame; without it the state could not
        // change and the loop would not end.
        while (window.state == FishingGUI.FishingState.Pulling)
        {
            if (window.fish_tf.LocalPosition.Y > window.fishing_rod.Node.LocalPosition.Y + (window.fishing_rod.Height / 2f)) Put(1, thumb);
            else if (_fingers.ContainsKey(1)) Lift(1);
            else Headless.Frames(1);
        }
    }

    [Fact]
    public void Two_fingers_bring_the_world_closer_and_it_stays_so()
    {
        var usual = MainGame.me.world_cam!.HalfHeight;
        var middle = safe.Center;
        Put(1, middle - new Vector2(50, 0));
        Put(2, middle + new Vector2(50, 0));
        // The distance grows from 100 to 200 pixels, which makes 200 percent. The camera follows
        // over the next frames, and at twice the zoom it sees half the height.
        Put(2, middle + new Vector2(150, 0));
        Assert.Equal(200, AndroidCameraZoom.Percent);
        for (var frame = 0; frame < 30; frame++)
        {
            AndroidCameraZoom.Tick(Headless.FrameTime);
            Put(2, middle + new Vector2(150, 0));
        }
        Assert.Equal(usual / 2, MainGame.me.world_cam!.HalfHeight, 0.5f);
        Lift(2);
        Put(1, At(Control.Inventory));
        Assert.Empty(_controls.Pressed);           // the other one is still part of the pinch
        Lift(1);
        Headless.Frames(1);

        // Forgetting drops only what is in memory, so the 200 that is read afterwards was saved.
        // After a reset, the same step gives 100.
        AndroidCameraZoom.Forget();
        Assert.Equal(200, AndroidCameraZoom.Percent);
        AndroidCameraZoom.Reset();
        AndroidCameraZoom.Forget();
        Assert.Equal(100, AndroidCameraZoom.Percent);
    }

    [Fact]
    public void A_scene_shows_the_same_at_every_zoom()
    {
        var camera = MainGame.me.world_cam!;
        var usual = camera.HalfHeight;
        // Holds the camera's half heights in a scene, far and close. The set compares them
        // exactly, so a single entry at the end means that all three zooms gave the same picture.
        var seen = new HashSet<(float Wide, float Close)>();
        foreach (var percent in (int[])[100, 200, 75])
        {
            AndroidCameraZoom.Set(percent);
            After(static () => { });
            // The order matters: the player is disabled first and the wide view measured, and only
            // then does the camera fly close.
            seen.Add((After(static () => GS.SetPlayerEnable(false, true)), After(static () => CameraTools.CameraFlyTo(Keeper.Node, close: true))));
            CameraTools.CameraFlyBack();
            // Back in the player's hands, his zoom counts again: 200 percent gives half the usual
            // height, and 75 percent four thirds of it.
            Assert.Equal(usual * 100 / percent, After(static () => GS.SetPlayerEnable(true, true)), 0.5f);
        }
        Assert.True(Assert.Single(seen).Close < usual);

        // Makes the change, lets zoom and camera settle for 120 frames, and returns the half
        // height they end at.
        float After(Action change)
        {
            change();
            for (var frame = 0; frame < 120; frame++)
            {
                AndroidCameraZoom.Tick(Headless.FrameTime);
                Headless.Frames(1);
            }
            return camera.HalfHeight;
        }
    }

    [Theory]
    [InlineData(300, 0, true)]
    [InlineData(800, 0, true)]
    [InlineData(300, 80, false)]
    public void A_tap_in_either_half_hurries_a_line_and_a_step_does_not(float x, float steered, bool hurries)
    {
        SpeechBubbleGUI.ShowMessage(1, "Somebody lives here who never says little about anything at all.", Keeper.Node);
        Headless.Frames(3);
        Put(1, new(x, 250));
        // The finger comes back to where it began before it is lifted, so with 80 pixels in
        // between it is the way that makes it a step, not the end point.
        Put(1, new(x + steered, 250));
        Put(1, new(x, 250));
        Lift(1);
        Headless.Frames(1);
        Assert.Equal(hurries, SpeechBubbleGUI.all[1].label.Revealed == int.MaxValue);
    }

    [Fact]
    public void The_fishing_lesson_names_the_buttons_of_those_who_fish()
    {
        GUIElements.me.tutorial.Open("tut_fish");
        Assert.Matches(@"hold \[Cast\].*press \[Hook fish\]", GUIElements.me.tutorial.Node.Find("tut_fish/text")!.Get<Label>()!.Text);
    }

    [Fact]
    public void Hints_name_the_buttons_on_the_screen()
    {
        NQL.cur_lng = new() { id = "de" };
        Assert.Equal("[Arbeiten] Holz", GameKeyTip.Get(GameKey.Work, "Holz", translate: false));
        // A text equal to the button's own name is not said twice. The dash yields no hint at all.
        Assert.Equal("[Arbeiten]", GameKeyTip.Get(GameKey.Work, "Arbeiten", translate: false));
        Assert.Equal("", GameKeyTip.Get(GameKey.Dash, "Hops", translate: false));
    }

    [Fact]
    public void What_is_said_leaves_the_day_free()
    {
        var (camera, there) = (MainGame.me.world_cam!, Node.Create("up there"));
        // Up and to the right of the camera's centre, near the day's place, so that the line has
        // to make room.
        there.Position = camera.Node.Position + new Vector2(camera.Sight.Width * 0.3f, camera.Sight.Height * 0.35f);
        SpeechBubbleGUI.ShowMessage(1, "Somebody has hammered all night, and nobody has sent a bill.", there, speaker: Keeper.Node);
        Headless.Frames(10);
        var (said, day) = (SpeechBubbleGUI.all[1].Bounds, GUIElements.me.hud.day.Get<Widget>()!.PlaceOnScreen());
        // The line must reach above the day's lower edge, or it would pass by simply lying below.
        Assert.True(said.Top > day.Y && !said.Overlaps(day), $"{said} lies on {day}");
    }

    /// <summary>A phone's own way back is no keyboard.</summary>
    [Theory]
    [InlineData(Key.Escape, true)]
    [InlineData(Key.W, false)]
    public void Only_a_keyboard_takes_the_place_of_fingers(Key key, bool by_finger)
    {
        Tap(key);
        Assert.Equal(by_finger, SnorvInput.touch_controls_active);
    }

    [Fact]
    public void The_controls_leave_no_garbage()
    {
        Wear("sword_1");
        Put(1, new(300, 250));
        Put(2, At(Control.Attack));
        Headless.Frames(1);
        var bytes = 0L;
        for (var i = 0; i < 100; i++)
        {
            foreach (var (finger, place) in _fingers) Input.PutTouch(new(finger, TouchPhase.Stationary, place));
            Headless.Frames(1);
            _controls.Reset();
            // Only reading the fingers and finding the context are measured. The frame and the
            // reset stay outside, and the sum over 100 rounds shows even a rare allocation.
            bytes += Garbage.Of(() =>
            {
                _controls.ReadFingers(Input.Touches);
                _controls.FindContext(true);
            });
        }
        Assert.Equal(0, bytes);
    }
}
