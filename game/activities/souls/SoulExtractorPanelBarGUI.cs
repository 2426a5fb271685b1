/*
 * Draws a soul's durability as a bar, with optional bars for the least and the greatest loss.
 * SetData only stores the values and Redraw shows them, so they are called in that order. Redraw
 * also lowers the stored losses to the durability, as no more can be lost than is there.
 */
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>How much of a soul is left, and how much of it something may cost.</summary>
public sealed class SoulExtractorPanelBarGUI : Behaviour
{
    public ProgressBar progressBar = null!;
    public ProgressBar? min_corruption_widget, range_corruption_widget;
    public Node? range_corruption_widget_thumb;
    public Label? corruption_chance_label;
    public Node? hints_container;

    [Runtime] public float durability, min_corruption_chance, max_corruption_chance, corruption_chance;

    public void SetData(float durability, float min_corruption_chance, float max_corruption_chance, float corruption_chance) =>
        (this.durability, this.min_corruption_chance, this.max_corruption_chance, this.corruption_chance) = (durability, min_corruption_chance, max_corruption_chance, corruption_chance);

    public void Redraw()
    {
        min_corruption_chance = Math.Min(min_corruption_chance, durability);
        // With durability 0.3, a greatest loss of 0.5 is cut to 0.3 and the thumb is hidden; a
        // loss of 0.2 keeps it.
        var reaches_end = max_corruption_chance >= durability;
        max_corruption_chance = Math.Min(max_corruption_chance, durability);
        Show(min_corruption_widget, min_corruption_chance);
        Show(range_corruption_widget, max_corruption_chance);
        range_corruption_widget_thumb?.SetActive(!reaches_end);
        // Rounds up, so 0.121 shows as 13%. With a greatest loss of 0 the label keeps its former
        // text.
        if (corruption_chance_label != null && !max_corruption_chance.EqualsTo(0)) corruption_chance_label.Text = $"{MathF.Ceiling(corruption_chance * 100)}%";
        hints_container?.SetActive(false);
        progressBar.Value = durability;
    }

    private static void Show(ProgressBar? bar, float value)
    {
        if (bar == null) return;
        bar.Node.SetActive(!value.EqualsTo(0));
        bar.Value = value;
    }
}
