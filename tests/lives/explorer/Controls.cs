/*
 * Gives each thing that can be pressed on the screen a name, so that a deed can be written down as
 * text and found again when it is replayed. Names lists the words, and Named turns one of them
 * back into its item. Both read the window anew each time, or the offered answers when no window
 * is active, so a name holds only while the same things stand there in the same order.
 */
using Hollowmere.Engine;

namespace Hollowmere.Tests.Exploration;

/// <summary>What the window before him lets him press, by its names: what a cell holds, or how a button is called.</summary>
internal static class Controls
{
    public static IEnumerable<string> Names => All.Select(static entry => entry.Name);

    private static List<(string Name, GamepadNavigationItem Item)> All
    {
        get
        {
            var found = new List<(string, GamepadNavigationItem)>();
            var counts = new Dictionary<string, int>();
            foreach (var item in BaseGUI.active_gui?.Node.GetAllBelow<GamepadNavigationItem>() ?? [.. MultiAnswerGUI.offered.Select(static reply => reply.Get<GamepadNavigationItem>()!)])
            {
                // What can't be pressed is passed over before the names are numbered, so it uses
                // up no number.
                if (!item.available || item.Get<Button>() is { Usable: false }) continue;
                var name = NameOf(item);
                // The first of a name keeps it plain and the later ones count from 2: three cells
                // of nails are nails, nails#2 and nails#3.
                var place = counts[name] = counts.GetValueOrDefault(name) + 1;
                found.Add((place == 1 ? name : $"{name}#{place}", item));
            }
            return found;
        }
    }

    /// <summary>
    /// When nothing matches, Find gives an empty pair whose Item is null, and that null becomes the
    /// Cannot.
    /// </summary>
    public static GamepadNavigationItem Named(string name) => All.Find(entry => entry.Name == name).Item ?? throw new Cannot($"nothing here is called {name}");

    /// <summary>With the arrow keys.</summary>
    public static void Focus(GamepadNavigationItem item) => Fingers.Choose(item, Key.None);

    /// <summary>The shortest press.</summary>
    public static void Nudge(Key key)
    {
        Input.Hold(key);
        Headless.Frames(1);
        Input.Release(key);
        Headless.Frames(1);
    }

    private static string NameOf(GamepadNavigationItem item)
    {
        var cell = item.Get<BaseItemCellGUI>() ?? item.Node.GetAbove<BaseItemCellGUI>();
        // Deeds are split at their spaces, so a name may hold none.
        return (cell is { item_id: { Length: > 0 } id } ? id : item.Get<MultiAnswerOptionGUI>()?.id ?? item.Node.Name).Replace(' ', '_');
    }
}
