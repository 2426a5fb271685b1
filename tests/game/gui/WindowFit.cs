/*
 * Everywhere sets each language and size and runs the caller's tour, which opens windows and
 * passes each to a callback that calls FindFaults. Areas are all measured relative to gui.Node, so
 * they can be compared with each other. Faults are gathered instead of failing at once, so one run
 * reports up to 40 different ones from all sizes and languages.
 */
using Hollowmere.Engine;

namespace Hollowmere.Tests;

/// <summary>Finds what a player could not read in an open window: texts that are cut off, squeezed, covered or off the screen.</summary>
internal static class WindowFit
{
    private static readonly (int Width, int Height)[] Sizes = [Window.Smallest, (1024, 768), (1280, 720), (1280, 1024), (960, 1010), (1920, 1080), (2560, 1080), (2560, 1440), (3840, 2160)];

    /// <summary>Takes the tour at every size in every language. It opens windows and has each looked at.</summary>
    public static void Everywhere(GUIElements gui, string[] languages, Action<Action<BaseGUI>> tour)
    {
        var faults = new List<string>();
        foreach (var language in languages)
        {
            NQL.LoadLanguageResource(language);
            foreach (var (width, height) in Sizes)
            {
                Screen.Resize(width, height);
                gui.RecalcScreenResolution(width, height);
                Headless.Frames(1);
                tour(window =>
                {
                    // The tour has only just opened the window or changed its tab, so its layout
                    // gets two frames before it is measured.
                    Headless.Frames(2);
                    faults.AddRange(FindFaults(gui, window).Select(fault => $"{language} {width}x{height} {fault}"));
                });
            }
        }
        Assert.True(faults.Count == 0, string.Join('\n', faults.Distinct().Take(40)));
    }

    public static List<string> FindFaults(GUIElements gui, BaseGUI window)
    {
        var faults = new List<string>();
        var screen = gui.screen_size_widget!.AreaIn(gui.Node).Grow(1.5f);
        var labels = window.Node.GetAllBelow<Label>().Where(l => l.Text != "").ToList();
        foreach (var label in labels)
        {
            var area = Printed(gui, label);
            var name = $"{window.window_type_name} \"{label.Text}\"";
            if (label.HasTornWord) faults.Add($"{name} is torn");
            if (label.IsSqueezed) faults.Add($"{name} is squeezed");
            if (label.PrintedSize.X > label.Width + 1 || label.PrintedSize.Y > label.Height + 3) faults.Add($"{name} is cut off");
            // Text in a scroll view may lie outside the screen, as it can be scrolled into sight.
            if (label.Node.GetAbove<ScrollView>() == null && !Holds(screen, area)) faults.Add($"{name} leaves the screen");
            // Only labels of the same scroll view, or of none, are compared. A pair that overlaps
            // is reported twice, once under each label's name.
            foreach (var other in labels)
                if (other != label && other.Node.GetAbove<ScrollView>() == label.Node.GetAbove<ScrollView>() && Printed(gui, other).Overlaps(area)) faults.Add($"{name} lies over \"{other.Text}\"");
        }
        foreach (var frame in window.Node.GetAllBelow<HitArea>().Where(h => h.Node.Name is "frame" or "back"))
            if (!Holds(screen, frame.Get<Widget>()!.AreaIn(gui.Node))) faults.Add($"{window.window_type_name}'s frame leaves the screen");
        return faults;
    }

    private static bool Holds(Rect outer, Rect inner) => inner.X >= outer.X && inner.Y >= outer.Y && inner.Right <= outer.Right && inner.Top <= outer.Top;

    private static Rect Printed(GUIElements gui, Label label)
    {
        var area = label.AreaIn(gui.Node);
        var size = label.PrintedSize;
        var (free_x, free_y) = (area.Width - size.X, area.Height - size.Y);
        // Counts halves of the free room: 0 is left, 1 the middle, 2 right. With 100 wide and 60
        // printed, 40 are free and centered text begins at 20. Row does the same for the height.
        var column = label.Alignment switch { TextAlignment.Left => 0, TextAlignment.Center => 1, TextAlignment.Right => 2, _ => label.Column };
        // Made smaller by 1, so that texts which merely touch do not count as overlapping.
        return new Rect(area.X + (free_x * column / 2), area.Y + (free_y * label.Row / 2), size.X, size.Y).Grow(-1);
    }
}
