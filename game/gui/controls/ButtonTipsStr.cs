using System.Text;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>The line of a window that says what the keys do just now.</summary>
public sealed class ButtonTipsStr : Behaviour
{
    public delegate void ButtonsForKeys(ButtonTipsStr line, ReadOnlySpan<GameKeyTip> tips);

    private const string SEPARATOR = "   ";

    private const int MARGIN = 12;

    private string _separator = SEPARATOR;
    private GameKeyTip[] _printed = [];

    public Label? label;

    /// <summary>Lies under the line where there is a window behind.</summary>
    public Widget? plate;

    /// <summary>Shows buttons to a finger, which has no keys.</summary>
    public static ButtonsForKeys? show_buttons { get; set; }

    public void Clear()
    {
        _printed = [];
        Show("");
        show_buttons?.Invoke(this, []);
    }

    /// <summary>Says why it can't be done, until the keys are told anew. A phone has no room below its windows: there the line lies on them.</summary>
    public void Refuse(string reason)
    {
        _printed = [];
        Show($"[f08a72]{NQL.L(reason)}[-]");
        if (HostProfile.IsPhone) LayPlate(always: true);
    }

    /// <summary>The keys of a covered window do nothing, and the line would lie below another one.</summary>
    public void SetVisible(bool visible)
    {
        label ??= Get<Label>();
        if (label != null) label.Alpha = visible ? 1 : 0;
        LayPlate();
    }

    public void Print(params ReadOnlySpan<GameKeyTip> tips) => Print(SEPARATOR, tips);

    public void Print(List<GameKeyTip> tips, string separator) => Print(separator, [.. tips]);

    /// <summary>The player took up another device, and that has other keys.</summary>
    public void PrintAnew()
    {
        if (_printed.Length > 0) Print(_separator, _printed);
    }

    public void Print(string separator, params ReadOnlySpan<GameKeyTip> tips)
    {
        (_separator, _printed) = (separator, [.. tips]);
        if (show_buttons is not null && SnorvInput.touch_controls_active)
        {
            Show("");
            show_buttons(this, tips);
            return;
        }
        var text = new StringBuilder();
        for (var i = 0; i < tips.Length; i++)
        {
            var tip = tips[i].ToString();
            text.Append(tip);
            if (tip != "" && i < tips.Length - 1) text.Append(separator);
        }
        Show(text.ToString());
    }

    /// <summary>These leave the line as it is.</summary>
    public void PrintClose(bool gamepad_only)
    {
    }

    /// <inheritdoc cref="PrintClose"/>
    public void PrintBack(bool gamepad_only)
    {
    }

    private void LayPlate(bool always = false)
    {
        if (plate == null || label == null) return;
        plate.Node.SetActive(always || BaseGUI.opened_windows.Count(static window => window is not GameGUI) > 1 && label.Text != "" && label.Alpha > 0);
        plate.Width = (int)label.PrintedSize.X + MARGIN;
    }

    private void Show(string text)
    {
        label ??= Get<Label>();
        if (label != null) label.Text = text;
        LayPlate();
    }
}
