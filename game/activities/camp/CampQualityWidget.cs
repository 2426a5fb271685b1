/*
 * Shows the camp's happiness as text and as two bars of three colours. Redraw splits happiness
 * into whole points and a fraction, limits the forecast for one day to what can really happen, and
 * passes both to Describe and DrawBars. The labels and the grid may be missing, but both bar
 * widgets must be set.
 */
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>A bar of three colours: what is there, what will come, and what will go.</summary>
public sealed class CampHappinessProgressWidget : Behaviour
{
    public Picture? green_filler;
    public Picture? red_filler;
    public Picture? yellow_filler;

    public void Draw(float yellow, float green, float red, bool yellow_inverted = false, bool green_inverted = false, bool red_inverted = false)
    {
        Fill(yellow_filler, yellow, yellow_inverted);
        Fill(green_filler, green, green_inverted);
        Fill(red_filler, red, red_inverted);
    }

    private static void Fill(Picture? filler, float amount, bool inverted)
    {
        if (filler == null) return;
        filler.FillInverted = inverted;
        // DrawBars relies on this clamp: a loss of more than a whole point gives it a yellow below
        // 0 and a red above 1.
        filler.FillAmount = Math.Clamp(amount, 0, 1);
    }
}

/// <summary>How happy the camp is, how happy it could be, and what the next meal will change.</summary>
public sealed class CampQualityWidget : CustomInventoryWidget
{
    private const string YELLOW_COLOR = "7c4a10";
    private const string RED_COLOR = "a8283a";
    private const string GREEN_COLOR = "2f6b35";
    private const float A_DAY = 1;

    public Label? header_bottom_label;
    public Label? full_slots_count;
    public Label? empty_slots_count;
    public CampHappinessProgressWidget progress_widget = null!;
    public CampHappinessProgressWidget progress_widget_right = null!;
    public Grid? progress_widgets_grid;

    public override void Redraw()
    {
        base.Redraw();
        var (fraction, whole) = (RefugeesCampEngine.GetCampHappinessProgress(), RefugeesCampEngine.GetTotalHappiness());
        var quality = (int)MathF.Floor(WorldZone.GetZoneByID("refugees_camp")?.GetTotalQuality() ?? 0);
        var forecast = RefugeesCampEngine.PredictRefugeeHappinessChange(A_DAY);
        // With no whole point left, only the fraction can be lost: 0.3 with a forecast of -0.5
        // gives -0.3.
        if (fraction + forecast < 0 && whole <= 0) forecast = -fraction;
        // Quality 5 with 4.8 reached leaves room for 0.2, so a forecast of 0.5 becomes 0.2. The
        // inner Max keeps a camp already above its quality from being shown a loss; real losses
        // pass unchanged.
        forecast = Math.Min(forecast, Math.Max(0, quality - whole - fraction));          // nobody gets happier than the field allows
        if (header_label != null) header_label.Text = $"{inventory?.name} {whole}/{quality}";
        if (header_bottom_label != null) header_bottom_label.Text = Describe(fraction, forecast);
        if (full_slots_count != null) full_slots_count.Text = whole.ToString();
        if (empty_slots_count != null) empty_slots_count.Text = (quality - whole).ToString();
        DrawBars(fraction, forecast);
    }

    public override GamepadNavigationItem? GetFirstNavigationItem(Direction dir) => Get<GamepadNavigationItem>();

    /// <summary>In hundredths of a point of happiness, green or red.</summary>
    public static string DescribeChange(float change)
    {
        var (color, arrow) = change >= 0 ? (GREEN_COLOR, "(up)") : (RED_COLOR, "(down)");
        return $"[c][{color}]{arrow} {Percent(change)}%[-][/c]";
    }

    private static string Describe(float fraction, float forecast)
    {
        var text = NQL.L("camp_next_point", $"[c][{YELLOW_COLOR}]{Percent(fraction)}%[-][/c]");
        return forecast.EqualsTo(0) ? text : NQL.List([text, NQL.L("camp_at_dawn", DescribeChange(forecast))]);
    }

    private static int Percent(float share) => (int)MathF.Round(share * 100);

    /// <summary>The right bar is the neighbouring point: the next one when it is reached, or the one that is being lost.</summary>
    private void DrawBars(float fraction, float forecast)
    {
        var then = fraction + forecast;
        // Exactly 0 or 1 still fits the left bar, so the right one stays hidden.
        progress_widget_right.Node.SetActive(then is < 0 or > 1);
        if (then < 0)
        {
            // From 0.2 with -0.5, then is -0.3: the left bar gets yellow 0.7 and red 0.3, the
            // right one red 0.2, and the reds add up to the loss.
            progress_widget.Draw(1 + then, 0, -then, yellow_inverted: true);
            progress_widget_right.Draw(0, 0, fraction, red_inverted: true);
        }
        else
        {
            // Green is measured from the same end as yellow, so its length includes it: 0.7 with
            // 0.5 draws yellow 0.7 and green 1, and the right bar takes the other 0.2.
            if (forecast > 0) progress_widget.Draw(fraction, Math.Min(then, 1), 0, yellow_inverted: true, green_inverted: true);
            else progress_widget.Draw(then, 0, fraction, yellow_inverted: true, red_inverted: true);
            if (then > 1) progress_widget_right.Draw(0, Math.Min(then - 1, 1), 0, green_inverted: true);
        }
        progress_widgets_grid?.Reposition();
    }
}
