/*
 * Builds the text of key hints for the device in use. ToString asks GetIcon for the key, which
 * tries gamepad, then touch, then keyboard, and joins the icon with the caption. An empty icon
 * makes the whole hint empty, so a key the device lacks leaves no trace. The bindings, the active
 * device and the platform prefix are read at the time of drawing, so the same hint can read
 * differently later.
 */
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// A hint such as "[Escape] back": the key as the device in hand has it, and a text. Hints are made anew whenever they
/// are drawn.
/// </summary>
public sealed class GameKeyTip(GameKey key, string text, bool active = true, bool gamepad_only = true, bool translate = true, bool prev_newline = false)
{
    /// <summary>
    /// Opens the dimmed stretch of an inactive hint; ToString closes it with [-].
    /// </summary>
    private const string DIMMED = "[ffffff55]";

    /// <summary>
    /// Shared by all hints and put before the names of gamepad buttons and of bound keyboard keys;
    /// a change shows the next time a hint is drawn.
    /// </summary>
    private static string _prefix = "";

    /// <summary>Whether the hint begins a line; for whoever lays hints out.</summary>
    public readonly bool prev_newline = prev_newline;

    public GameKey for_key => key;

    /// <summary>What the key does.</summary>
    public string caption => translate ? NQL.L(text) : text;

    /// <summary>Somebody without a gamepad may use it now.</summary>
    public bool is_for_all => active && !gamepad_only;

    /// <summary>
    /// Here gamepad_only is false by default, unlike in the constructor and the short forms below,
    /// so the hint also shows without a gamepad.
    /// </summary>
    public static string Get(GameKey key, string text, bool active = true, bool gamepad_only = false, bool translate = true, bool prev_newline = false) =>
        new GameKeyTip(key, text, active, gamepad_only, translate, prev_newline).ToString();

    public static void SetPlatformPrefix(string prefix) => _prefix = prefix;
    public static string GetPlatformPrefix() => _prefix;

    /// <summary>The picture of a gamepad's button inside a text.</summary>
    public static string GetSymbol(GamePadButton button, string suffix = "")
    {
        if (button == GamePadButton.None) return "";
        // With the prefix "p_", button A and no suffix this gives "(p_A)". Other buttons are
        // warned about and give an empty text.
        if (button is GamePadButton.A or GamePadButton.B or GamePadButton.X or GamePadButton.Y) return $"({_prefix}{button}){suffix}";
        Log.Warning($"No symbol for a gamepad button = {button}");
        return "";
    }

    public static GameKeyTip Back(string text = "back", bool active = true, bool gamepad_only = true, bool translate = true) => new(GameKey.Back, text, active, gamepad_only, translate);
    /// <summary>
    /// Lets a caller give the state alone: Back(false) comes here, while Back() takes the overload
    /// with a text.
    /// </summary>
    public static GameKeyTip Back(bool active, bool gamepad_only = true, bool translate = true) => Back("back", active, gamepad_only, translate);
    public static GameKeyTip Close(bool active = true, bool gamepad_only = true, bool translate = true) => Back("close", active, gamepad_only, translate);
    public static GameKeyTip Select(string text = "select", bool active = true, bool gamepad_only = true, bool translate = true) => new(GameKey.Select, text, active, gamepad_only, translate);
    public static GameKeyTip Select(bool active, bool gamepad_only = true, bool translate = true) => Select("select", active, gamepad_only, translate);
    public static GameKeyTip Option1(string text, bool active = true, bool gamepad_only = true, bool translate = true) => new(GameKey.Option1, text, active, gamepad_only, translate);
    public static GameKeyTip Option2(string text, bool active = true, bool gamepad_only = true, bool translate = true) => new(GameKey.Option2, text, active, gamepad_only, translate);
    public static GameKeyTip LeftStick(bool active = true, bool gamepad_only = true, bool translate = true) => new(GameKey.Move, "move_tip", active, gamepad_only, translate);
    public static GameKeyTip RightStick(bool active = true, bool gamepad_only = true, bool translate = true, string text = "cursor_tip") => new(GameKey.MapCursor, text, active, gamepad_only, translate);

    /// <summary>The key as the device in hand has it; empty when it has none.</summary>
    public static string GetIcon(GameKey key) => SnorvInput.gamepad_active ? GetGamepadIcon(key) : SnorvInput.touch_controls_active ? GetTouchIcon(key) : GetKeyboardIcon(key);

    public override string ToString()
    {
        if (gamepad_only && !SnorvInput.gamepad_active) return "";
        var icon = GetIcon(key);
        if (icon == "") return "";
        var tip = icon == $"[{caption}] " ? icon.TrimEnd() : $"{icon.TrimEnd()} {caption}";        // a phone's button may say it already
        return active ? tip : $"{DIMMED}{tip}[-]";
    }

    private static string GetGamepadIcon(GameKey key) => key switch
    {
        GameKey.MapCursor => "(RS) ",
        GameKey.AnyQuickslot => $"({_prefix}DPD)",
        GameKey.Move => "(LS) ",
        _ => KeyBindings.gamepad_bindings.TryGetValue(key, out var button) ? $"({_prefix}{button}) " : "",
    };

    /// <summary>
    /// Without a phone layout, or with no name for the key, the result is empty and the hint
    /// disappears.
    /// </summary>
    private static string GetTouchIcon(GameKey key) => SnorvInput.phone?.NameOf(key) is { Length: > 0 } name ? $"[{name}] " : "";

    /// <summary>
    /// The order decides: the special keys come before any binding, and a mouse binding wins over a
    /// keyboard one. Of several bound keys only the first is shown.
    /// </summary>
    private static string GetKeyboardIcon(GameKey key)
    {
        if (key == GameKey.AnyQuickslot) return "1-4";
        if (key == GameKey.Move) return WalkingKeys();
        if (key == GameKey.Select) return $"[{NameOf(Key.Return)}] ";
        if (key == GameKey.MoveAllStack) return $"[{NQL.L("shift_key")}][{NQL.L("LeftClick")}] ";
        if (KeyBindings.mouse_bindings.ContainsKey(key)) return $"[{NQL.L(key.ToString())}] ";
        if (!KeyBindings.keyboard_bindings.TryGetValue(key, out var keys) || keys.Length == 0) return "";
        return $"[{_prefix}{NameOf(keys[0])}] ";
    }

    private static string WalkingKeys()
    {
        string up = First(GameKey.Up), left = First(GameKey.Left), down = First(GameKey.Down), right = First(GameKey.Right);
        // Four single letters run together, as in "[WASD] "; longer names get brackets of their
        // own, as in "[Up][Left][Down][Right] ".
        return up.Length + left.Length + down.Length + right.Length == 4 ? $"[{up}{left}{down}{right}] " : $"[{up}][{left}][{down}][{right}] ";
    }

    /// <summary>
    /// Each walking key needs at least one bound key, since the lookup and the index throw
    /// otherwise.
    /// </summary>
    private static string First(GameKey key) => NameOf(KeyBindings.keyboard_bindings[key][0]);

    /// <summary>As it stands on the player's keyboard.</summary>
    public static string NameOf(Key key)
    {
        var id = $"keyboard_{key}";
        // A translation equal to its own id counts as missing, and the name printed on the key is
        // used instead.
        if (NQL.L(id) is var name && name != id) return name;
        var printed = Input.PrintedOn(key);
        // With nothing printed, the enum name serves without "Alpha", so Alpha1 reads "1". For a
        // bracket or a minus the character's code is cast to Key, 91 for "[", and that value's
        // name is shown.
        return printed switch
        {
            null => key.ToString().Replace("Alpha", ""),
            "[" or "]" or "-" => $"{(Key)printed[0]}",          // between brackets these would mean something else
            _ => printed,
        };
    }
}
