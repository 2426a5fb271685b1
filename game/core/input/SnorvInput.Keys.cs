using Hollowmere.Engine;

namespace Hollowmere;

public sealed partial class SnorvInput
{
    private const float HOLD_PRESS_DELAY = 0.3f;
    private const float DIRECTIONS_DELAY = 0.11f;
    private const float TABS_DELAY = 0.35f;
    private const float SLIDER_DELAY = 0.07f;

    /// <summary>A frame that took long, as when a page is drawn for the first time, doesn't make a press a long one.</summary>
    private const float LONGEST_FRAME = 0.1f;

    public static readonly GameKey[] toolbar_keys = [GameKey.Toolbar1, GameKey.Toolbar2, GameKey.Toolbar3, GameKey.Toolbar4];

    private readonly List<GameKey> _pressed_keys = [];
    private readonly List<GameKey> _holded_keys = [];
    private readonly List<GameKey> _wait_for_release = [];

    // Keys that repeat while held, each with the time until its next press.
    private readonly List<GameKey> _holded_for_press = [];
    private readonly List<float> _holded_for_press_delays = [];

    public static bool GetKey(GameKey key) => me._holded_keys.Contains(key) && !me._wait_for_release.Contains(key);
    public static bool GetKeyDown(GameKey key) => me._pressed_keys.Contains(key) && !me._wait_for_release.Contains(key);
    public static bool AnyKeyDown() => me._pressed_keys.Count > 0;
    public static bool AnyClick() => GetKeyDown(GameKey.LeftClick) || GetKeyDown(GameKey.RightClick);

    /// <summary>By mouse or finger, wherever that was.</summary>
    public static bool WasClicked => Input.WasPressed(Key.MouseLeft) || (phone is not null && GetKeyDown(GameKey.LeftClick));

    public static bool IsNavigationKey(GameKey key) => key is GameKey.Up or GameKey.Down;

    /// <summary>For buttons on the screen that stand for a key.</summary>
    public static void Press(GameKey key) => me.AddPressed(key);

    /// <summary>Whoever acts on a press takes it, so that nobody else acts on it in this frame.</summary>
    public static void ClearKeyDown(GameKey key) => me._pressed_keys.Remove(key);

    public static void ClearAllKeysDown() => me._pressed_keys.Clear();

    public static void ClearKey(GameKey key) => me._holded_keys.Remove(key);

    /// <summary>The key is dead until it was let go, so a window that opens does not take a held key for a new press.</summary>
    public static void WaitForRelease(GameKey key)
    {
        if (key != GameKey.None && !me._wait_for_release.Contains(key)) me._wait_for_release.Add(key);
    }

    public static void WaitForReleaseNavigationKeys()
    {
        WaitForRelease(GameKey.Left);
        WaitForRelease(GameKey.Right);
        WaitForRelease(GameKey.Up);
        WaitForRelease(GameKey.Down);
    }

    public static void WaitForReleaseMouseKeys()
    {
        WaitForRelease(GameKey.LeftClick);
        WaitForRelease(GameKey.RightClick);
        foreach (var key in KeyBindings.mouse_bindings[GameKey.LeftClick]) WaitForRelease(key);
        foreach (var key in KeyBindings.mouse_bindings[GameKey.RightClick]) WaitForRelease(key);
    }

    private static float RepeatDelay(GameKey key) => key switch
    {
        GameKey.Left or GameKey.Right or GameKey.Up or GameKey.Down => DIRECTIONS_DELAY,
        GameKey.PrevTab or GameKey.NextTab or GameKey.PrevSubTab or GameKey.NextSubTub => TABS_DELAY,
        GameKey.SliderDec or GameKey.SliderInc => SLIDER_DELAY,
        _ => 0,
    };

    private void AddPressed(GameKey key)
    {
        if (key == GameKey.None || _pressed_keys.Contains(key) || _wait_for_release.Contains(key)) return;
        _pressed_keys.Add(key);
    }

    private void AddHolded(GameKey key)
    {
        if (key == GameKey.None || _holded_keys.Contains(key)) return;
        _holded_keys.Add(key);
        if (RepeatDelay(key) == 0 || _holded_for_press.Contains(key) || _wait_for_release.Contains(key)) return;
        _holded_for_press.Add(key);
        _holded_for_press_delays.Add(HOLD_PRESS_DELAY);
    }

    private void UpdateHeldKeys(float delta_time)
    {
        for (var i = _wait_for_release.Count - 1; i >= 0; i--)
        {
            if (!_holded_keys.Remove(_wait_for_release[i])) _wait_for_release.RemoveAt(i);
        }
        for (var i = _holded_for_press.Count - 1; i >= 0; i--) Repeat(i, delta_time);
    }

    private void Repeat(int i, float delta_time)
    {
        var key = _holded_for_press[i];
        if (!_holded_keys.Contains(key))
        {
            _holded_for_press.RemoveAt(i);
            _holded_for_press_delays.RemoveAt(i);
            return;
        }
        _holded_for_press_delays[i] -= MathF.Min(delta_time, LONGEST_FRAME);
        if (_holded_for_press_delays[i] > 0) return;
        AddPressed(key);
        _holded_for_press_delays[i] = RepeatDelay(key);
    }
}
