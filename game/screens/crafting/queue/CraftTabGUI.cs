/*
 * Shows one recipe tab and reports clicks on it with its id. Draw sets id, picture and text, Name
 * can replace the text afterwards, and SetSelectedState switches the look without remembering the
 * choice.
 */
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>A tab of the recipes.</summary>
public sealed class CraftTabGUI : Behaviour
{
    private const string OTHER = "tab_other";

    public string tab_id = "";
    public Button button = null!;
    public Picture spr_icon = null!;
    public Label? label;
    public Label? label_selected;
    public Node? _back_active;
    public Color clr_normal = Color.White;
    public Color clr_selected = Color.White;

    /// <summary>Room beside the text of a tab that is as wide as its name; 0 leaves it as it is.</summary>
    public int margin;

    private Action<string>? _on_clicked;

    public void Draw(string id, Action<string> on_clicked)
    {
        (tab_id, _on_clicked) = (id, on_clicked);
        Node.Name = id == "" ? "other" : id;
        // The empty id must be tested first, because id[0] would throw on it. A custom id loses
        // its marker character: the marker followed by x gives tab_custom_x.
        var sprite = id == "" ? OTHER : id[0] == CraftGUI.CUSTOM_TAB ? $"tab_custom_{id[1..]}" : $"tab_{id}";
        // The text's key is the sprite's name without "tab_", but the tab for the rest keeps its
        // whole name.
        var text = NQL.L(sprite == OTHER ? OTHER : sprite["tab_".Length..]);
        Write(text);
        spr_icon.Sprite = EasySpritesCollection.GetSprite(sprite, true, OTHER);
    }

    /// <summary>For tabs that aren't named after what they list.</summary>
    public void Name(string token) => Write(NQL.L(token));

    private void Write(string text)
    {
        if (label_selected != null) label_selected.Text = text;
        if (label != null) label.Text = text;
        if (margin == 0 || label == null) return;
        // The wider label counts, so selecting the tab doesn't change its width: labels of 40 and
        // 44 with a margin of 10 give 54.
        foreach (var plank in (Node?[])[Node, _back_active]) if (plank.Alive()?.Get<Widget>() is { } widget) widget.Width = Math.Max(label.Width, label_selected?.Width ?? 0) + margin;
    }

    public void SetSelectedState(bool is_selected)
    {
        spr_icon.Color = is_selected ? clr_selected : clr_normal;
        _back_active.Alive()?.SetActive(is_selected);
        label.Alive()?.Node.SetActive(!is_selected);
    }

    public void OnTabClicked()
    {
        if (!BaseGUI.IsLastClickRightButton()) _on_clicked?.Invoke(tab_id);
    }
}
