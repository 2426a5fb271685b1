/*
 * Fills the labels from a NewsItemData, showing either the upcoming block or the released one, and
 * lays out the rows once their texts are set.
 */
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>One version in the news.</summary>
public sealed class NewsItemGUI : Behaviour
{
    public Label version = null!;
    public Label version_upcoming = null!;
    public Label eta = null!;
    public Label items = null!;
    public Label release_date = null!;
    public Picture upcoming_progress = null!;
    public Node upcoming_go = null!;
    public Node version_go = null!;

    public void Draw(NewsItemData data)
    {
        upcoming_go.SetActive(data.is_upcoming);
        version_go.SetActive(!data.is_upcoming);
        if (data.is_upcoming)
        {
            version_upcoming.Text = data.version;
            upcoming_progress.FillAmount = data.progress / 100f;
            // Whole days with the fraction cut off, but at least 1: 2.9 days left reads 2, and a
            // date already past reads 1.
            eta.Text = $"ETA: {Math.Max(1, (int)(data.date - DateTime.UtcNow).TotalDays)} d";
        }
        else
        {
            version.Text = data.version;
            release_date.Text = NQL.Date(data.date);
        }
        items.Text = data.items;
        Get<SimpleUITable>()?.Reposition();
    }
}
