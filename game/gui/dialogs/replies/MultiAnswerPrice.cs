using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>One thing that a reply asks for or gives: an icon and how many, or a short text.</summary>
public sealed class MultiAnswerPrice : Behaviour
{
    private const int GAP = 2;

    public Picture price_icon = null!;
    public Picture price_quality_icon = null!;
    public Label price_label_n = null!;

    /// <summary>Stand before what is only shown, not paid.</summary>
    public Picture price_lock_locked = null!;
    public Picture price_lock_available = null!;

    /// <summary>False when there is nothing to show.</summary>
    public bool Draw(string icon, string quality_icon, string text, Color color)
    {
        Node.SetActive(icon != "");
        if (icon == "") return false;
        var is_text = icon[0] == ':';
        Show(price_icon, is_text ? "" : icon);
        Show(price_quality_icon, is_text ? "" : quality_icon);
        price_label_n.Text = is_text ? icon[1..] : text;
        price_label_n.Color = color;
        price_lock_locked.Node.SetActive(false);
        price_lock_available.Node.SetActive(false);
        return true;
    }

    public void MarkAsLock(bool can_be_picked) => (can_be_picked ? price_lock_available : price_lock_locked).Node.SetActive(true);

    /// <summary>Puts its parts side by side and takes their width.</summary>
    public void Arrange()
    {
        Widget[] parts = [price_lock_locked, price_lock_available, price_icon, price_label_n];
        var shown = Array.FindAll(parts, static part => part.Node.ActiveSelf && part.Width > 0);
        var own = Get<Widget>()!;
        own.Width = shown.Sum(static part => part.Width + GAP) - GAP;
        var x = own.Area.X;
        foreach (var part in shown)
        {
            part.Node.LocalPosition = new(x - part.Area.X, part.Node.LocalPosition.Y);
            x += part.Width + GAP;
        }
        price_quality_icon.Node.LocalPosition = price_icon.Node.LocalPosition + new System.Numerics.Vector2(-5, -5);
    }

    private static void Show(Picture picture, string sprite)
    {
        picture.Node.SetActive(sprite != "");
        if (sprite != "") picture.Sprite = Resources.Load<Sprite>(sprite);
    }
}
