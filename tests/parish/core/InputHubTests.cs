/*
 * Drives the input layer with simulated keys, sticks, pointer and touches, and reads the result
 * through SnorvInput, KeyBindings and the key tips. A test changes the simulated device and then
 * runs a frame, because input is evaluated once per frame. The constructor subscribes to the
 * static change event and Dispose takes that back, together with bindings and input source, so
 * that nothing reaches the next test. The field counts changes of the active device.
 */
using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere.Tests;

public class InputHubTests : IDisposable
{
    private int changes;

    public InputHubTests()
    {
        FreshGame.Begin();
        // Without a language, texts come back as their ids, so tips can be compared with plain
        // words such as "back".
        NQL.cur_lng = null;
        _ = SnorvInput.me;
        SnorvInput.on_input_changed += CountChange;
        // Two frames let the input settle; changes reported during them are then wiped from the
        // count.
        Headless.Frames(2);
        changes = 0;
    }

    public void Dispose()
    {
        // The event is static and would otherwise keep calling this finished instance.
        SnorvInput.on_input_changed -= CountChange;
        KeyBindings.Reset();
        Input.Source = null;
    }

    private void CountChange() => changes++;

    private static void Frame(float seconds = 0.01f) => Headless.Frames(1, seconds);

    [Fact]
    public void A_press_is_reported_once_and_a_held_navigation_key_repeats()
    {
        Input.Hold(Key.D);
        var presses = new List<int>();
        for (int frame = 1; frame <= 40; frame++)
        {
            Frame(1 / 64f);
            if (SnorvInput.GetKeyDown(GameKey.Right)) presses.Add(frame);
        }
        // The first repeat comes 19 frames after the press, about 0.3 s, and the others follow
        // every 8 frames, 0.125 s. A frame of 1/64 s is exact in binary, so the sums do not drift.
        Assert.Equal([1, 20, 28, 36], presses);
        Assert.True(SnorvInput.GetKey(GameKey.Right));
        Assert.Equal(new Vector2(1, 0), SnorvInput.GetDirection());
    }

    [Fact]
    public void A_key_that_waits_for_its_release_is_dead_until_then()
    {
        Input.Hold(Key.E);
        Frame();
        Assert.True(SnorvInput.GetKeyDown(GameKey.Interaction));
        SnorvInput.WaitForRelease(GameKey.Interaction);
        // The key goes dead at once, within the same frame, and not only from the next one.
        Assert.False(SnorvInput.GetKeyDown(GameKey.Interaction));
        Frame();
        Assert.False(SnorvInput.GetKey(GameKey.Interaction));
        Input.Release(Key.E);
        // The release needs a frame of its own to be seen before the key is pressed again.
        Frame();
        Input.Hold(Key.E);
        Frame();
        Assert.True(SnorvInput.GetKeyDown(GameKey.Interaction));
    }

    [Fact]
    public void Beside_a_pad_whose_sticks_are_worn_the_keyboard_works_and_nobody_walks_by_himself()
    {
        Input.Source = new WornPad();
        Frame();
        // The drift of the sticks is small enough to count as rest, so it neither moves anyone nor
        // makes the pad the active device.
        Assert.Equal(Vector2.Zero, SnorvInput.GetDirection());
        Input.Hold(Key.A);
        Frame();
        Assert.Equal((false, new Vector2(-1, 0)), (SnorvInput.gamepad_active, SnorvInput.GetDirection()));
    }

    [Fact]
    public void The_device_in_hand_changes_at_the_first_touch()
    {
        Input.Hold(Key.PadB);
        Frame();
        Assert.True(SnorvInput.gamepad_active && SnorvInput.GetKeyDown(GameKey.Back));
        Assert.Equal("(B) back", GameKeyTip.Back().ToString());
        Assert.Equal("(DPD) any", GameKeyTip.Get(GameKey.AnyQuickslot, "any"));
        Input.Clear();
        Frame();
        // Letting go of the pad does not change the device; only touching another one does.
        Assert.True(SnorvInput.gamepad_active);
        Input.Hold(Key.W);
        Frame();
        Assert.False(SnorvInput.gamepad_active);
        // Back() shows a tip for the pad only, while Get names the key on the keyboard too.
        Assert.Equal(("", "[Escape] back", "[1] "), (GameKeyTip.Back().ToString(), GameKeyTip.Get(GameKey.Back, "back"), GameKeyTip.GetIcon(GameKey.Toolbar1)));
        Input.PutTouch(new(0, TouchPhase.Began, default));
        Frame();
        // The three changes are to the pad, to the keyboard and to touch.
        Assert.Equal(3, changes);
    }

    [Fact]
    public void Two_quick_clicks_are_a_double_click_and_a_third_begins_anew()
    {
        var clicks = "";
        foreach (float pause in new[] { 0.1f, 0.3f, 0.2f, 0.9f, 0.9f })
        {
            Input.Hold(Key.MouseLeft);
            Frame();
            // The double click is asked for first, so that it wins if the plain click is reported
            // in the same frame.
            clicks += SnorvInput.GetKeyDown(GameKey.DoubleClick) ? "d" : SnorvInput.GetKeyDown(GameKey.LeftClick) ? "c" : "-";
            Input.Release(Key.MouseLeft);
            Headless.Frames(10, pause / 10);
        }
        // The second click comes 0.1 s after the first and completes a pair. The third starts a
        // new one, which the fourth completes after 0.2 s, and 0.9 s is too long for the fifth.
        Assert.Equal("cdcdc", clicks);
    }

    /// <summary>
    /// One pixel of movement is ignored, two make the mouse the active device.
    /// </summary>
    [Theory]
    [InlineData(1, 0)]
    [InlineData(2, 1)]
    public void A_mouse_at_rest_does_not_take_over(float pixels, int expected)
    {
        Input.Hold(Key.PadA);
        Frame();
        Input.Clear();
        Frame();
        changes = 0;
        Input.MovePointer(new(pixels, 0));
        Frame();
        Assert.Equal(expected, changes);
    }

    [Fact]
    public void A_stick_that_swings_back_is_no_step_the_other_way()
    {
        Input.Push(new(0.9f, 0));
        Frame();
        Assert.Equal(0.9f, SnorvInput.GetDirection().X);
        Input.Push(new(-0.3f, 0));
        Frame();
        // Straight after 0.9 a push of -0.3 counts as the spring's recoil, while -0.8 below is
        // strong enough to be meant.
        Assert.Equal(0, SnorvInput.GetDirection().X);
        Input.Push(new(0.9f, 0));
        Frame();
        Input.Push(new(-0.8f, 0));
        Frame();
        Assert.Equal(-0.8f, SnorvInput.GetDirection().X);
    }

    [Fact]
    public void The_four_shoulder_buttons_together_are_seen_for_one_frame()
    {
        foreach (var key in new[] { Key.PadLB, Key.PadLT, Key.PadRB }) Input.Hold(key);
        Frame();
        Assert.False(GamePadController.cheat_combination_pressed);
        Input.Hold(Key.PadRT);
        Frame();
        Assert.True(GamePadController.cheat_combination_pressed);
        // All four are still held, yet the combination is not reported again.
        Frame();
        Assert.False(GamePadController.cheat_combination_pressed);
    }

    [Fact]
    public void Bindings_survive_their_text_and_go_back_to_the_defaults()
    {
        string defaults = KeyBindings.ToJSON();
        Assert.StartsWith("""{"keys":[4,5,6,7""", defaults);
        Assert.Contains("""{"keys":[97,276]}""", defaults);
        KeyBindings.RedefineKey(GameKey.Left, Key.J);
        KeyBindings.RedefineKey(GameKey.Interaction, Key.R);
        string changed = KeyBindings.ToJSON();
        KeyBindings.Reset();
        Assert.Equal(defaults, KeyBindings.ToJSON());
        // None of these four texts may change a binding or throw: no JSON, a key without a value,
        // null or unknown entries, and a null inside a list of keys.
        KeyBindings.FromJSON("not json");
        KeyBindings.FromJSON("""{ "keys": [4], "values": [] }""");
        KeyBindings.FromJSON("""{ "keys": [4, 5, 6], "values": [null, { "keys": [9999, -1] }, { "keys": null }] }""");
        KeyBindings.FromJSON("""{ "keys": [4], "values": [{ "keys": [null] }] }""");
        Assert.Equal(defaults, KeyBindings.ToJSON());
        KeyBindings.FromJSON(changed);
        Assert.Equal("[R] ", GameKeyTip.GetIcon(GameKey.Interaction));
        // Redefining Left also changes the slider action that shares its keys; only the first key
        // is replaced and the arrow stays.
        Assert.Equal([Key.J, Key.LeftArrow], KeyBindings.keyboard_bindings[GameKey.SliderDec]);
        Assert.Equal([Key.J, Key.LeftArrow], KeyBindings.keyboard_bindings[GameKey.Left]);
        // The tip for moving is put together from the four directions, so J appears in the place
        // of A.
        Assert.Equal("[WJSD] ", GameKeyTip.GetIcon(GameKey.Move));
    }

    /// <summary>
    /// Once a key is chosen for Interaction, the other action in the row must no longer answer to
    /// it.
    /// </summary>
    [Theory]
    [InlineData(Key.RightShift, GameKey.Dash2)]
    [InlineData(Key.R, GameKey.RotateRight)]
    public void A_chosen_key_does_only_what_it_was_chosen_for(Key key, GameKey other)
    {
        KeyBindings.RedefineKey(GameKey.Interaction, key);
        Input.Hold(key);
        Frame();
        Assert.Equal((true, false), (SnorvInput.GetKeyDown(GameKey.Interaction), SnorvInput.GetKeyDown(other)));
    }

    /// <summary>It lies there, and its sticks no longer come back to the middle.</summary>
    private sealed class WornPad : IInputSource
    {
        public Vector2 LeftStick => new(0.18f, -0.09f);
        public Vector2 RightStick => new(-0.1f, 0.12f);
        public Vector2 Pointer => default;
        public Vector2 Scroll => default;
        public string Typed => "";
        public void ReadKeys(bool[] held) { }
        public void ReadTouches(List<Touch> touches) { }
        public string? PrintedOn(Key key) => null;
        public void Vibrate(float strength, float seconds) { }
    }
}
