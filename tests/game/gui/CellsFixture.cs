using Hollowmere.Engine;

namespace Hollowmere.Tests;

/// <summary>Windows full of things, with a hand to press them and a ledger of all that the keeper and others have.</summary>
public abstract class CellsFixture : KeeperFixture
{
    protected static GUIElements Gui => GUIElements.me;

    protected static Node CellOf(InventoryPanelGUI panel, string id) => panel.widgets[0].items.Find(cell => cell.item_id == id)!.container.container!;

    protected static void Point(Node node)
    {
        Input.MovePointer(node.GetAbove<InterfaceRoot>()!.ToScreen(node.Position));
        Headless.Frames(2);
    }

    protected static void Click(Node node)
    {
        Point(node);
        Choose(Key.MouseLeft);
    }

    /// <summary>A choice waits, as a hand does, until a new window listens.</summary>
    protected static void Choose(Key key = Key.Return)
    {
        Headless.Until(static () => BaseGUI.accepts_choices, 2);
        Tap(key);
    }

    protected static void AnswerHowMany(Random random)
    {
        Gui.item_count.SetCount(random.Next(1, 100));
        if (random.Next(5) == 0) Gui.item_count.OnPressedBack();
        else Gui.item_count.OnConfirm();
    }

    /// <summary>What the keeper has, what lies about and what is in the other places, with all that is inside of it.</summary>
    protected static string CountThings(params IEnumerable<List<Item>> elsewhere)
    {
        var all = new SortedDictionary<string, int>();
        Add(Keeper.data.inventory);
        Add(Keeper.data.secondary_inventory);
        Add(Drops.Select(static drop => drop.res));
        foreach (var place in elsewhere) Add(place);
        return string.Join(", ", all.Select(static entry => $"{entry.Value} {entry.Key}"));

        void Add(IEnumerable<Item> items)
        {
            foreach (var item in items)
            {
                if (item.IsEmpty()) continue;
                all[item.id] = all.GetValueOrDefault(item.id) + item.value;
                Add(item.inventory);
            }
        }
    }
}
