/*
 * Copies the look of a template label onto another label, finding the template by the style's
 * number in the one living instance.
 */
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>The named styles of texts that are made on the fly; each is a label to copy from.</summary>
public sealed class UITextStyles : Behaviour
{
    public enum TextStyle { None = -1, Usual, InteractionHint, DialogText, HintTitle, TinyDescription, QualityHint }

    private static UITextStyles? _instance;

    public Label[] style_labels = [];

    public static UITextStyles? me => _instance.Alive() ?? (_instance = Scenes.Find<UITextStyles>(true));

    public static void Set(Label label, TextStyle style)
    {
        // The style is the index, so style_labels needs six entries, 0 to 5. None, no instance or
        // an empty slot leave the label untouched.
        if (style == TextStyle.None || me?.style_labels[(int)style] is not { } template) return;
        label.Font = template.Font;
        label.FontSize = template.FontSize;
        label.Color = template.Color;
        (label.Effect, label.EffectColor, label.EffectDistance) = (template.Effect, template.EffectColor, template.EffectDistance);
        label.SpacingY = template.SpacingY;
        // From a template that resizes freely no width is taken; the label keeps its own.
        if (template.Overflow != Overflow.ResizeFreely) label.Width = template.Width;
    }
}
