using Hollowmere.Engine;

namespace Hollowmere;

// A body in a row of a list.
public sealed partial class GraveGUI
{
    /// <summary>Without a label of its own, the worth stands behind the name.</summary>
    public static void FillBodyDescription(Item? body, Picture icon, Label header, Label description, Label? value)
    {
        var worth = body?.GetItemQualityString() ?? "";
        icon.Sprite = body?.definition is { } kind ? EasySpritesCollection.GetSprite(kind.GetIcon()) : null;
        IconFit.within(icon, Math.Max(icon.Width, icon.Height));
        header.Text = body is null ? NQL.L("none") : value == null ? $"{NQL.L(body.id)} {worth}" : NQL.L(body.id);
        description.Text = body is null ? "" : $"({body.GetItemConditionString()})";
        if (value != null) value.Text = worth;
    }
}
