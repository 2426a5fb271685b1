using System.Text.Json;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// Which keys and buttons make which game keys. Everybody reads these same tables, so a change holds everywhere at once.
/// A binding's array is never changed, only replaced.
/// </summary>
public static class KeyBindings
{
    /// <summary>The stored form of the keyboard table.</summary>
    private sealed class SerializableBindings
    {
        public List<GameKey> keys = [];
        public List<KeysList?> values = [];
    }

    private sealed class KeysList
    {
        public List<Key> keys = [];
    }

    public static readonly Dictionary<GameKey, GamePadButton> gamepad_bindings = new()
    {
        [GameKey.Attack] = GamePadButton.X,
        [GameKey.Dash] = GamePadButton.LB,
        [GameKey.Dash2] = GamePadButton.RB,
        [GameKey.Interaction] = GamePadButton.A,
        [GameKey.Work] = GamePadButton.Y,
        [GameKey.Action] = GamePadButton.X,
        [GameKey.GameGUI] = GamePadButton.Back,
        [GameKey.IngameMenu] = GamePadButton.Start,
        [GameKey.Toolbar1] = GamePadButton.DUp,
        [GameKey.Toolbar2] = GamePadButton.DRight,
        [GameKey.Toolbar3] = GamePadButton.DDown,
        [GameKey.Toolbar4] = GamePadButton.DLeft,
        [GameKey.Left] = GamePadButton.DLeft,
        [GameKey.Right] = GamePadButton.DRight,
        [GameKey.Up] = GamePadButton.DUp,
        [GameKey.Down] = GamePadButton.DDown,
        [GameKey.Select] = GamePadButton.A,
        [GameKey.Back] = GamePadButton.B,
        [GameKey.Option1] = GamePadButton.X,
        [GameKey.Option2] = GamePadButton.Y,
        [GameKey.SliderDec] = GamePadButton.DLeft,
        [GameKey.SliderInc] = GamePadButton.DRight,
        [GameKey.PrevTab] = GamePadButton.LB,
        [GameKey.NextTab] = GamePadButton.RB,
        [GameKey.PrevSubTab] = GamePadButton.LT,
        [GameKey.NextSubTub] = GamePadButton.RT,
        [GameKey.RotateLeft] = GamePadButton.LB,
        [GameKey.RotateRight] = GamePadButton.RB,
        [GameKey.ShowWGOQualities] = GamePadButton.LT,
        [GameKey.MiniGameAction] = GamePadButton.A,
    };

    public static readonly Dictionary<GameKey, Key[]> keyboard_bindings = new()
    {
        [GameKey.Attack] = [Key.Space],
        [GameKey.Dash] = [Key.LeftShift],
        [GameKey.Dash2] = [Key.RightShift],
        [GameKey.Interaction] = [Key.E],
        [GameKey.Work] = [Key.F],
        [GameKey.Action] = [Key.X],
        [GameKey.GameGUI] = [Key.Tab],
        [GameKey.IngameMenu] = [Key.Escape],
        [GameKey.Toolbar1] = [Key.Alpha1],
        [GameKey.Toolbar2] = [Key.Alpha2],
        [GameKey.Toolbar3] = [Key.Alpha3],
        [GameKey.Toolbar4] = [Key.Alpha4],
        [GameKey.Left] = [Key.A, Key.LeftArrow],
        [GameKey.Right] = [Key.D, Key.RightArrow],
        [GameKey.Up] = [Key.W, Key.UpArrow],
        [GameKey.Down] = [Key.S, Key.DownArrow],
        [GameKey.Back] = [Key.Escape],
        [GameKey.Option1] = [Key.X],
        [GameKey.Option2] = [Key.C],
        [GameKey.PrevTab] = [Key.Q],
        [GameKey.NextTab] = [Key.E],
        [GameKey.PrevSubTab] = [Key.Z],
        [GameKey.NextSubTub] = [Key.V],
        [GameKey.SliderDec] = [Key.A, Key.LeftArrow],
        [GameKey.SliderInc] = [Key.D, Key.RightArrow],
        [GameKey.RotateRight] = [Key.R],
        [GameKey.ShowWGOQualities] = [Key.LeftControl],
        [GameKey.MiniGameAction] = [Key.E],
        [GameKey.Inventory] = [Key.I],
        [GameKey.Techs] = [Key.T],
        [GameKey.Map] = [Key.M],
        [GameKey.KnownNPCs] = [Key.N],
    };

    /// <summary>What a mouse button means besides the click. The middle button stands under <see cref="GameKey.None"/>.</summary>
    public static readonly Dictionary<GameKey, GameKey[]> mouse_bindings = new()
    {
        [GameKey.LeftClick] = [GameKey.MiniGameAction],
        [GameKey.RightClick] = [GameKey.Interaction],
    };

    public static readonly Dictionary<GameKey, Key[]> default_bindings = new(keyboard_bindings);

    /// <summary>What still works while a window is open.</summary>
    private static readonly GameKey[] _heard_in_windows =
    [
        GameKey.Up, GameKey.Down, GameKey.Left, GameKey.Right, GameKey.GameGUI, GameKey.Inventory, GameKey.Techs, GameKey.KnownNPCs, GameKey.Map,
        GameKey.Toolbar1, GameKey.Toolbar2, GameKey.Toolbar3, GameKey.Toolbar4,
    ];

    /// <summary>What only windows hear. The player can't choose these keys, so they give way to those that he chose.</summary>
    private static readonly GameKey[] _giving_way = [GameKey.PrevTab, GameKey.NextTab, GameKey.PrevSubTab, GameKey.NextSubTub, GameKey.Option1, GameKey.Option2];

    public static bool IsHeardInWindows(GameKey action) => _heard_in_windows.Contains(action);

    public static void Reset()
    {
        Log.Info("Reset key bindings");
        foreach (var (game_key, keys) in default_bindings) keyboard_bindings[game_key] = keys;
    }

    /// <summary>What the player can give other keys. No two of them share one.</summary>
    public static readonly GameKey[] redefinable =
    [
        GameKey.Up, GameKey.Down, GameKey.Left, GameKey.Right, GameKey.Interaction, GameKey.Work, GameKey.Attack, GameKey.Dash, GameKey.IngameMenu, GameKey.GameGUI,
        GameKey.Inventory, GameKey.Techs, GameKey.KnownNPCs, GameKey.Map, GameKey.Toolbar1, GameKey.Toolbar2, GameKey.Toolbar3, GameKey.Toolbar4,
    ];

    /// <summary>
    /// The game key has this key from now on, and who had it gets the old one for it. Walking keeps its arrow beside the
    /// key.
    /// </summary>
    public static void RedefineKey(GameKey gk, Key key)
    {
        if (!keyboard_bindings.ContainsKey(gk))
        {
            Log.Error($"Couldn't find a GameKey to redefine: {gk}");
            return;
        }
        var old = keyboard_bindings[gk];
        foreach (var other in redefinable)
        {
            if (other != gk && keyboard_bindings[other].Contains(key)) GiveUp(other, key, old[0]);
        }
        keyboard_bindings[gk] = [key, .. old.Skip(1).Where(arrow => arrow != key)];
        FollowChosenKeys();
    }

    private static void GiveUp(GameKey owner, Key key, Key replacement)
    {
        var keys = keyboard_bindings[owner];
        keyboard_bindings[owner] = keys[0] == key ? [replacement, .. keys.Skip(1)] : [.. keys.Where(k => k != key)];
    }

    /// <summary>Mini games are played with the interaction's key, sliders with left and right, and no key does two things at once.</summary>
    private static void FollowChosenKeys()
    {
        keyboard_bindings[GameKey.MiniGameAction] = keyboard_bindings[GameKey.Interaction];
        keyboard_bindings[GameKey.SliderDec] = keyboard_bindings[GameKey.Left];
        keyboard_bindings[GameKey.SliderInc] = keyboard_bindings[GameKey.Right];

        GiveWay(_giving_way, _heard_in_windows);
        GiveWay([GameKey.RotateRight], [.. _heard_in_windows, GameKey.Interaction]);        // which puts up what is being turned
        var second_dash = default_bindings[GameKey.Dash2];                                  // no hint tells of it, so nobody misses it
        keyboard_bindings[GameKey.Dash2] = redefinable.Any(action => keyboard_bindings[action].Contains(second_dash[0])) ? [] : second_dash;
    }

    /// <summary>An action whose usual key now belongs to one of the others gets a key that those have given up.</summary>
    private static void GiveWay(GameKey[] actions, GameKey[] others)
    {
        var chosen = others.SelectMany(static action => keyboard_bindings[action]).ToList();
        var left_over = new Queue<Key>(others.Select(static action => default_bindings[action][0]).Except(chosen));
        foreach (var action in actions)
            keyboard_bindings[action] = chosen.Contains(default_bindings[action][0]) && left_over.TryDequeue(out var key) ? [key] : default_bindings[action];
    }

    public static string ToJSON()
    {
        var stored = new SerializableBindings();
        foreach (var (game_key, keys) in keyboard_bindings)
        {
            stored.keys.Add(game_key);
            stored.values.Add(new() { keys = [.. keys] });
        }
        return PlainJson.Write(stored);
    }

    public static void FromJSON(string json)
    {
        SerializableBindings? stored;
        try
        {
            stored = PlainJson.Read<SerializableBindings>(json);
        }
        catch (JsonException error)
        {
            Log.Error($"Error reading key binding: {error}");
            return;
        }
        if (stored == null) return;
        var count = Math.Min(stored.keys.Count, stored.values.Count);
        for (var i = 0; i < count; i++) Take(stored.keys[i], stored.values[i]);
        FollowChosenKeys();
        Log.Info($"Deserialize keyboard binding: {count}");
    }

    /// <summary>Keys that do not exist are left out; with none left, the old ones stay.</summary>
    private static void Take(GameKey game_key, KeysList? stored)
    {
        if (stored?.keys.FindAll(Enum.IsDefined) is { Count: > 0 } keys && Enum.IsDefined(game_key)) keyboard_bindings[game_key] = [.. keys];
    }
}
