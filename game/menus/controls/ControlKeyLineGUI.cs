using System.Text.RegularExpressions;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>An action and its key. Choosing the line lets the player press another key for it; Escape leaves it as it is.</summary>
public sealed partial class ControlKeyLineGUI : Behaviour
{
    private const float BLINK_TIME = 0.4f;

    public Label key_value = null!;
    public Label key_description = null!;
    public GameKey key;

    /// <summary>Has another key than when the page was opened.</summary>
    [Runtime] public bool changed;

    private bool _is_rebinding;
    private bool _blink_vis;
    private float _t;
    private int _since_frame;

    public bool is_rebinding => _is_rebinding;

    protected override void OnEnable()
    {
        _is_rebinding = false;
        Get<GamepadNavigationItem>()?.SetCallbacks(null, null, OnRebind);
    }

    /// <summary>For who has no key at hand.</summary>
    public void Cancel()
    {
        _is_rebinding = false;
        Redraw();
    }

    public void Redraw()
    {
        key_value.Text = BetweenWords().Replace(GameKeyTip.GetIcon(key).Replace("[", "").Replace("]", "").Trim(), " ");
        SetKeyAlpha(1);
        RedrawDescription();
    }

    public void SetKeyAlpha(float a) => key_value.Alpha = a;

    public void RedrawDescription() => key_description.Text = key switch
    {
        GameKey.Toolbar1 or GameKey.Toolbar2 or GameKey.Toolbar3 or GameKey.Toolbar4 => $"{InLowerCase("control_qslot")} {key - GameKey.Toolbar1 + 1}",
        _ => InLowerCase(TextId()),
    };

    /// <summary>Only one line waits at a time.</summary>
    public void OnRebind()
    {
        _page?.CancelRebinding();
        _is_rebinding = true;
        _blink_vis = true;
        _t = BLINK_TIME;
        _since_frame = Time.Frame;
        key_value.Text = NQL.L("press_a_key");
    }

    protected override void OnUpdate()
    {
        if (!_is_rebinding) return;
        Blink();
        // The key that chose the line is still going down in that frame.
        if (Time.Frame == _since_frame || FindPressedKey() is not { } pressed) return;
        _is_rebinding = false;
        SnorvInput.ClearAllKeysDown();
        if (pressed != Key.Escape)
        {
            KeyBindings.RedefineKey(key, pressed);
            changed = true;
        }
        if (_page is { } page) page.Redraw();           // another action may have changed its key for this one
        else Redraw();
    }

    private ControlsGUI? _page => Node.GetAbove<ControlsGUI>();

    private void Blink()
    {
        _t -= Time.UnscaledDelta;
        if (_t > 0) return;
        _t = BLINK_TIME;
        _blink_vis = !_blink_vis;
        SetKeyAlpha(_blink_vis ? 1 : 0.4f);
    }

    private static Key? FindPressedKey()
    {
        for (var candidate = Key.Backspace; candidate < Key.MouseLeft; candidate++)
        {
            if (Input.WasPressed(candidate)) return candidate;
        }
        return null;
    }

    /// <summary>"LeftShift" is two words.</summary>
    [GeneratedRegex("(?<=[a-z])(?=[A-Z])")]
    private static partial Regex BetweenWords();

    /// <summary>German nouns keep their capitals.</summary>
    private static string InLowerCase(string text_id) => GameSettings.me.language == "de" ? NQL.L(text_id) : NQL.L(text_id).ToLowerInvariant();

    private string TextId() => key switch
    {
        GameKey.Attack => "control_atk",
        GameKey.GameGUI => "control_gmenu",
        GameKey.IngameMenu => "control_pause",
        GameKey.Left => "key_left",
        GameKey.Right => "key_right",
        GameKey.Up => "key_up",
        GameKey.Down => "key_down",
        GameKey.Map => "map",
        GameKey.Inventory => "tab_Inventory",
        GameKey.Techs => "tab_Techs",
        GameKey.KnownNPCs => "tab_NPCs",
        GameKey.Interaction => "control_interact",
        _ => $"control_{key.ToString().ToLowerInvariant()}",
    };
}
