using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>One thing that a reply asks for or gives: an icon and how many, or a short text.</summary>
public sealed class MultiAnswerPrice : Behaviour
{
    public Picture price_icon = null!;
    public Picture price_quality_icon = null!;
    public Label price_label_n = null!;

    /// <summary>Marks what is only shown, not paid.</summary>
    public Node? price_lock_locked;
    public Node? price_lock_available;

    /// <summary>False when there is nothing to show.</summary>
    public bool Draw(string icon, string quality_icon, string text, Color color)
    {
        Node.SetActive(icon != "");
        if (icon == "") return false;
        var is_text = icon[0] == ':';
        price_icon.Node.SetActive(!is_text);
        if (!is_text) price_icon.Sprite = Resources.Load<Sprite>(icon);
        price_quality_icon.Node.SetActive(!is_text && quality_icon != "");
        if (quality_icon != "") price_quality_icon.Sprite = Resources.Load<Sprite>(quality_icon);
        price_label_n.Text = is_text ? icon[1..] : text;
        price_label_n.Color = color;
        price_lock_locked.Alive()?.SetActive(false);
        price_lock_available.Alive()?.SetActive(false);
        return true;
    }

    public void MarkAsLock(bool can_be_picked)
    {
        price_lock_locked.Alive()?.SetActive(!can_be_picked);
        price_lock_available.Alive()?.SetActive(can_be_picked);
    }
}
