using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Writes a text of the current language on the label beside it.</summary>
public sealed class LocalizedLabel : Behaviour
{
    public enum TextColor { Default, Tutorial, SpeechBubble, Task }

    /// <summary>Text id; when empty, the label's own text is the id.</summary>
    public string token = "";

    /// <summary>For what stands between "&lt;" and "&gt;".</summary>
    public TextColor text_color;
    public string prefix = "";
    public GamePadButton gamepad_button_prefix;

    /// <summary>Their glyphs replace "%1", "%2" ...</summary>
    public List<GameKey> replace_params_with_keys = [];
    public bool modify_line_spacing_for_gamepad;
    public int gamepad_line_spacing = -2;

    private Label? _label;
    private string _lng_token = "";
    private string _written = "";
    private int _remembered_line_spacing;

    public Label? label => _label ??= Get<Label>();

    /// <summary>Colours the words between "&lt;" and "&gt;".</summary>
    public static string ColorizeTags(string s, TextColor color)
    {
        if (!s.Contains('<') || !s.Contains('>')) return s;
        var code = color switch
        {
            TextColor.Tutorial or TextColor.Task => "FFBD00",
            TextColor.SpeechBubble => "bb5c1c",
            _ => "FFFFFF",
        };
        return s.Replace("<", $"[c][{code}]").Replace(">", "[-][/c]");
    }

    public void Localize()
    {
        if (label == null) return;
        // A window may write on its own title later, for each workstation another one.
        if (_lng_token == "" || (token == "" && label.Text != _written))
        {
            _lng_token = token != "" ? token : label.Text;
            _remembered_line_spacing = label.SpacingY;
        }
        if (_lng_token == "")
        {
            Log.Error($"{Node.Path}: LocalizedLabel token is empty");
            return;
        }
        var text = prefix + GameKeyTip.GetSymbol(gamepad_button_prefix, " ") + ColorizeTags(NQL.L(_lng_token), text_color);
        for (var i = 0; i < replace_params_with_keys.Count; i++) text = text.Replace($"%{i + 1}", GameKeyTip.GetIcon(replace_params_with_keys[i]).TrimEnd());
        label.Text = _written = text;
        if (modify_line_spacing_for_gamepad) label.SpacingY = SnorvInput.gamepad_active ? gamepad_line_spacing : _remembered_line_spacing;
        NQL.EnsureLabelHasCorrectFont(label, true);
    }
}
