/*
 * Shows one dungeon floor as a button and takes the player there. SetDungeonLevel works out the
 * state from the saved dungeons, and SetState turns it into looks and usability. A press in the
 * Active state closes the window, fades out, teleports and fades in again, with the player
 * disabled from the first step to the last.
 */
using System.Globalization;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>The button of one floor.</summary>
public sealed class DungeonLevelGUIItem : Behaviour
{
    private const float FADE = 0.5f;
    private const float SHUT = 0.5f;

    public Label label = null!;
    public Widget bg_sprite = null!;
    public Widget frame = null!;
    public Widget here = null!;
    public Widget done = null!;
    public Button button = null!;
    public GamepadNavigationItem gamepad_navigation = null!;

    [Runtime] public int dungeon_level;
    [Runtime] public ButtonState state = ButtonState.Inactive;

    public enum ButtonState
    {
        Active = 0,
        Selected = 1,
        Inactive = 2,
    }

    public void SetDungeonLevel(int level)
    {
        if (level <= 0)
        {
            Log.Error("Wrong dungeon level!");
            return;
        }
        // Set before FindState, which reads it.
        dungeon_level = level;
        label.Text = level.ToString(CultureInfo.InvariantCulture);
        SetState(FindState());
        done.Node.SetActive(MainGame.me.save.dungeons.GetSavedDungeon(level).is_completed);
        gamepad_navigation.SetCallbacks(OnFocused, () => frame.Node.SetActive(false), OnPressed);
        frame.Node.SetActive(false);
    }

    public void SetState(ButtonState new_state)
    {
        state = new_state;
        // Only Inactive is dimmed. Selected, the floor the player is on, looks full but can't be
        // pressed either.
        bg_sprite.Alpha = label.Alpha = state == ButtonState.Inactive ? SHUT : 1;
        here.Node.SetActive(state == ButtonState.Selected);
        button.Usable = state == ButtonState.Active;
    }

    public void OnMouseOvered() => gamepad_navigation.OnMouseOvered();

    public void OnPressed()
    {
        // The gamepad calls this directly, past the button's Usable, so the state is checked here
        // too.
        if (state == ButtonState.Active) OnEnterToDungeon();
    }

    public void OnEnterToDungeon()
    {
        Log.Info($"Enter to dungeon #{dungeon_level}");
        var level = dungeon_level;              // the button goes with its window
        GUIElements.ChangeBubblesVisibility(false);
        GS.SetPlayerEnable(false, affect_cinematic: true);
        GUIElements.me.dungeon_window.OnClosePressed();
        // The teleport waits for the end of the fade, so the change of place isn't seen.
        CameraTools.Fade(() =>
        {
            MainGame.me.TeleportToDungeonLevel(level);
            CameraTools.UnFade(static () =>
            {
                GS.SetPlayerEnable(true, affect_cinematic: true);
                // Asks again instead of passing true: if the player is still not enabled, the
                // bubbles stay hidden.
                GUIElements.ChangeBubblesVisibility(GS.IsPlayerEnable());
                if (MainGame.me.player.GetEquippedWeapon() is null) MainGame.me.player_char.MissWeapon();
            }, FADE);
        }, FADE);
    }

    private void OnFocused()
    {
        frame.Node.SetActive(true);
        GUIElements.me.dungeon_window.PrintTips(state == ButtonState.Active);
    }

    /// <summary>
    /// The loaded floor comes first, then floor 1 and completed floors, which skip the other
    /// checks. Any other needs the floor above completed, and a listed one also its unlock
    /// parameter. With floor 10 done, floor 11 stays Inactive while dungeon_unlocked_11 is 0.
    /// </summary>
    private ButtonState FindState()
    {
        var dungeons = MainGame.me.save.dungeons;
        var record = dungeons.GetSavedDungeon(dungeon_level);
        // Compares the record itself, so GetSavedDungeon has to return the very object that the
        // loaded dungeon holds.
        if (MainGame.me.dungeon_root.Alive() is { dungeon_is_loaded_now: true } root && ReferenceEquals(root.cur_saved_dungeon, record)) return ButtonState.Selected;
        if (dungeon_level == 1 || record.is_completed) return ButtonState.Active;
        if (!dungeons.GetSavedDungeon(dungeon_level - 1).is_completed) return ButtonState.Inactive;
        var is_locked = DungeonWindowGUI.NEED_TO_BE_UNLOCKED.Contains(dungeon_level)
            && MainGame.me.player.GetParamInt(DungeonWindowGUI.DUNGEON_UNLOCKED + dungeon_level) == 0;
        return is_locked ? ButtonState.Inactive : ButtonState.Active;
    }
}
