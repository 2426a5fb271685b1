using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>A page to read. It tells once when it is closed, however that happens.</summary>
public class TextWindowGUI : BaseGUI
{
    /// <summary>Whoever hurries through a talk must not close the page behind it unread.</summary>
    private const float UNREAD_TIME = 0.4f;

    public Label text = null!;

    private Action? _on_closed;
    private double _opened_at;

    public virtual void Open(string txt_id, Action? on_closed)
    {
        Log.Info($"Open text window {txt_id}");
        text.Text = LocalizedLabel.ColorizeTags(NQL.L(txt_id), LocalizedLabel.TextColor.Tutorial);
        _on_closed = on_closed;
        _opened_at = Time.UnscaledNow;
        Open();
        NQL.EnsureLabelHasCorrectFont(text, true);
        UpdateAllAnchors();
        button_tips?.Print(GameKeyTip.Select("ok"));
    }

    public override void OnClosePressed()
    {
        base.OnClosePressed();
        var waiting = _on_closed;
        _on_closed = null;
        waiting?.Invoke();
    }

    public override bool OnPressedSelect() => Close();
    public override bool OnPressedBack() => Close();

    private bool Close()
    {
        if (Time.UnscaledNow > _opened_at + UNREAD_TIME) OnClosePressed();
        return true;
    }
}

/// <summary>The same on a black picture.</summary>
public sealed class CinematicTextGUI : TextWindowGUI;
