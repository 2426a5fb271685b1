/*
 * Checks how keys, mouse buttons and pads are bound to actions, stored, asked for and read.
 * Bindings live in static tables and in Settings, so the constructor and Dispose both call
 * ResetGamepad, and a test that stores a bad value has to delete it itself. SetGamepadAction and
 * TrySetKeyboardAction change the tables, and Load fills them again from what is stored.
 */
using Hollowmere.Engine;
using Kestrune.Port;
using Physical = Kestrune.Port.AndroidPhysicalControls;

namespace Hollowmere.Tests;

public sealed class PhysicalControlsTests : NewGameFixture
{
    private static DialogGUI dialog => GUIElements.me.dialog;

    public PhysicalControlsTests()
    {
        Physical.ResetGamepad();
        SnorvInput.phone = new AndroidGameplayControls();
    }

    public override void Dispose()
    {
        SnorvInput.phone = null;
        Physical.ResetGamepad();
        base.Dispose();
    }

    [Fact]
    public void Buttons_change_places_and_stay_so()
    {
        Physical.SetGamepadAction(GameKey.Interaction, GamePadButton.Y);
        // Work gets A in exchange for Y, so no button is lost, and the mini game's action follows
        // Interaction.
        Assert.Equal((GamePadButton.Y, GamePadButton.Y, GamePadButton.A), (Bound(GameKey.Interaction), Bound(GameKey.MiniGameAction), Bound(GameKey.Work)));

        // Emptying the table in memory shows that Load brings Y back from the settings. A stored
        // button that Attack does not accept leaves it on X, and mouse button 99 gives way to 4.
        KeyBindings.gamepad_bindings[GameKey.Interaction] = GamePadButton.None;
        Settings.Set("kestrune.input.pad.Attack", (int)GamePadButton.DUp);        // nobody attacks with that
        Settings.Set("kestrune.input.mouse.RightClick", 99);
        Physical.Load();
        Assert.Equal((GamePadButton.Y, GamePadButton.X, 4), (Bound(GameKey.Interaction), Bound(GameKey.Attack), Physical.MouseIndex(GameKey.RightClick)));
        Settings.Delete("kestrune.input.mouse.RightClick");
        Physical.Load();
    }

    [Fact]
    public void Who_gives_a_key_away_can_have_it_back()
    {
        Assert.False(Physical.TrySetKeyboardAction(GameKey.Interaction, Key.F));
        Assert.True(Physical.TrySetKeyboardAction(GameKey.Interaction, Key.K));
        Assert.True(Physical.TrySetKeyboardAction(GameKey.Interaction, Key.E));   // it also turns pages
        Assert.Equal([Key.E], KeyBindings.keyboard_bindings[GameKey.MiniGameAction]);
    }

    [Fact]
    public void The_question_for_a_key_takes_one_answer_and_ends_by_itself()
    {
        var got = Key.None;
        Input.Hold(Key.Return);                     // what has opened it
        Physical.PromptForKey(dialog, "press_a_key", "cancel", key => got = key);
        // Return is still down from opening the question and must not count as the answer.
        Headless.Frames(3);
        Assert.True(dialog.is_shown);
        Input.Release(Key.Return);
        Headless.Frames(1);
        Fingers.Tap(Key.K);
        Assert.Equal((Key.K, false), (got, dialog.is_shown));

        got = Key.None;
        Physical.PromptForKey(dialog, "press_a_key", "cancel", key => got = key);
        // The question is still open after 14 seconds and closed after 16, so its time runs out in
        // between.
        Headless.Seconds(14);
        Assert.True(dialog.is_shown);
        Headless.Seconds(2);
        Assert.False(dialog.is_shown);

        Physical.PromptForKey(dialog, "press_a_key", "cancel", key => got = key);
        Headless.Frames(3);
        Fingers.Tap(Key.Escape);
        // The variable has not been reset since the question that ran out, so this shows that
        // neither the timeout nor Escape delivers a key.
        Assert.Equal((Key.None, false), (got, dialog.is_shown));
    }

    [Fact]
    public void A_press_within_a_frame_counts_and_a_pulled_pad_holds_nothing()
    {
        var pad = new AndroidGamepadInput();
        pad.onGamepadState((int)GamePadButton.A, 1, 1, 0, 0, true);
        // The second state replaces the first before a frame begins: A went down and up in
        // between, so it counts as pressed but not as held.
        pad.onGamepadState((int)GamePadButton.B, 1, 1, 0, 0, true);
        pad.BeginFrame();
        Assert.Equal((true, false, true), (pad.Pressed(GamePadButton.A), pad.Held(GamePadButton.A), pad.Held(GamePadButton.B)));
        // Both axes at 1 would give a length of 1.41; the stick is limited to 1.
        Assert.Equal(1, pad.Left.Length(), 0.001f);
        // Losing the pad releases B, and Disconnected is true for one frame only.
        pad.onGamepadState((int)GamePadButton.B, 0, 0, 0, 0, false);
        pad.BeginFrame();
        Assert.Equal((true, false), (pad.Disconnected, pad.Held(GamePadButton.B)));
        pad.BeginFrame();
        Assert.False(pad.Disconnected);
    }

    private static GamePadButton Bound(GameKey key) => KeyBindings.gamepad_bindings[key];
}
