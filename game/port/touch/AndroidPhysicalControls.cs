using Hollowmere;
using Hollowmere.Engine;

namespace Kestrune.Port;

/// <summary>
/// Other keys and buttons for those who play on a phone with a gamepad, a keyboard or a mouse. What they choose for pad and
/// mouse is kept apart from the desktop's bindings; see AndroidPhysicalControls.Prompt.cs for how they are asked.
/// </summary>
public static partial class AndroidPhysicalControls
{
    private const string Prefix = "kestrune.input.";
    private const int LeftDefault = 4, RightDefault = 1, MiddleDefault = 0;

    private const GamePadButton Accepted = GamePadButton.A | GamePadButton.B | GamePadButton.X | GamePadButton.Y | GamePadButton.LB | GamePadButton.RB
        | GamePadButton.LT | GamePadButton.RT | GamePadButton.Back | GamePadButton.Start;

    public static readonly GameKey[] GamepadActions = [GameKey.Interaction, GameKey.Work, GameKey.Attack, GameKey.Dash, GameKey.GameGUI, GameKey.IngameMenu];

    /// <summary>What a mouse button can do; with None it only points.</summary>
    public static readonly GameKey[] MouseActions = [GameKey.None, GameKey.Interaction, GameKey.Work, GameKey.Attack, GameKey.MiniGameAction];

    private static readonly Dictionary<GameKey, GamePadButton> OriginalPad = new(KeyBindings.gamepad_bindings);

    /// <summary>Brings back what was chosen in earlier runs.</summary>
    public static void Load()
    {
        foreach (var action in GamepadActions)
        {
            var button = (GamePadButton)Settings.Get(PadKey(action), (int)OriginalPad[action]);
            if (IsPadButton(button)) Bind(action, button, store: false);
        }
        RestoreMouse(GameKey.LeftClick, LeftDefault);
        RestoreMouse(GameKey.RightClick, RightDefault);
        RestoreMouse(GameKey.None, MiddleDefault);
    }

    public static bool IsPadButton(GamePadButton button) => button != GamePadButton.None && (button & Accepted) == button && (button & (button - 1)) == 0;

    /// <summary>The action that had the button gets the old one for it.</summary>
    public static void SetGamepadAction(GameKey action, GamePadButton button)
    {
        var old = KeyBindings.gamepad_bindings[action];
        if (old == button) return;
        foreach (var other in GamepadActions)
        {
            if (other == action || KeyBindings.gamepad_bindings[other] != button) continue;
            Bind(other, old, store: true);
            break;
        }
        Bind(action, button, store: true);
        Settings.Flush();
    }

    public static void ResetGamepad()
    {
        foreach (var action in GamepadActions)
        {
            Settings.Delete(PadKey(action));
            Bind(action, OriginalPad[action], store: false);
        }
        Settings.Flush();
    }

    /// <summary>False when the key does something else already. Only among what can be changed: the same key may well steer windows.</summary>
    public static bool TrySetKeyboardAction(GameKey action, Key key)
    {
        foreach (var other in KeyBindings.redefinable) if (other != action && KeyBindings.keyboard_bindings[other].Contains(key)) return false;
        KeyBindings.RedefineKey(action, key);
        GameSettings.Save();
        return true;
    }

    public static int MouseIndex(GameKey click) =>
        KeyBindings.mouse_bindings.TryGetValue(click, out var bound) && bound is [var action, ..] ? Math.Max(0, Array.IndexOf(MouseActions, action)) : 0;

    public static void SetMouseAction(GameKey click, int index)
    {
        Settings.Set(MouseKey(click), index);
        RestoreMouse(click, index);
        Settings.Flush();
    }

    public static void ResetMouse()
    {
        SetMouseAction(GameKey.LeftClick, LeftDefault);
        SetMouseAction(GameKey.RightClick, RightDefault);
        SetMouseAction(GameKey.None, MiddleDefault);
    }

    private static void RestoreMouse(GameKey click, int otherwise)
    {
        int index = Math.Clamp(Settings.Get(MouseKey(click), otherwise), 0, MouseActions.Length - 1);
        KeyBindings.mouse_bindings[click] = index == 0 ? [] : [MouseActions[index]];
    }

    private static void Bind(GameKey action, GamePadButton button, bool store)
    {
        KeyBindings.gamepad_bindings[action] = button;
        if (action == GameKey.Attack) KeyBindings.gamepad_bindings[GameKey.Action] = button;
        if (action == GameKey.Interaction) KeyBindings.gamepad_bindings[GameKey.MiniGameAction] = button;
        if (store) Settings.Set(PadKey(action), (int)button);
    }

    private static string PadKey(GameKey action) => $"{Prefix}pad.{action}";
    private static string MouseKey(GameKey click) => $"{Prefix}mouse.{click}";
}
