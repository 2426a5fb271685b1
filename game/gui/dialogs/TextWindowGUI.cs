using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>A page to read. It tells once when it is closed, however that happens.</summary>
public class TextWindowGUI : PageGUI
{
    public Label text = null!;

    private Action? _on_closed;

    public virtual void Open(string txt_id, Action? on_closed) => TakeTurn(() =>
    {
        Log.Info($"Open text window {txt_id}");
        text.Text = LocalizedLabel.ColorizeTags(NQL.L(txt_id), LocalizedLabel.TextColor.Tutorial);
        _on_closed = on_closed;
        Open();
        Sounds.PlaySound("page_turn");
        NQL.EnsureLabelHasCorrectFont(text, true);
        UpdateAllAnchors();
        button_tips?.Print(GameKeyTip.Select("ok"));
    });

    public override void OnClosePressed()
    {
        base.OnClosePressed();
        var waiting = _on_closed;
        _on_closed = null;
        waiting?.Invoke();
    }
}

/// <summary>The same on a black picture.</summary>
public sealed class CinematicTextGUI : TextWindowGUI;
