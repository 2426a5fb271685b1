/*
 * Draws items into cells copied from the game's template and checks what the player would read:
 * the counter, the wear bar, the icon colour and the reaction to a press. The constructor loads
 * the template and sets up a small balance of its own, which the tests then name by id. MakeCell
 * gives each test fresh copies under Root, so nothing drawn in one test is left for the next.
 * Counters reads the texts of several cells in order.
 */
using Hollowmere.Engine;

namespace Hollowmere.Tests;

/// <summary>Item cells from the game's own template, with a few items.</summary>
public sealed class ItemCellTests : GuiFixture
{
    private readonly Node template;
    private readonly Balance balance;

    public ItemCellTests()
    {
        template = Resources.Load<Node>("windows/items/cell")!;
        balance = new("""
            items_data:
              nails: { stack_count: 60 }
              axe: { type: Axe, stack_count: 1, has_durability: true }
              "jam:1": { stack_count: 10, quality: 1, quality_type: Stars }
              "jam:2": { stack_count: 10, quality: 2, quality_type: Stars }
            """);
    }

    /// <summary>
    /// The balance made here goes first, while the fixture it was built on still stands.
    /// </summary>
    public override void Dispose()
    {
        balance.Dispose();
        base.Dispose();
    }

    /// <summary>
    /// A single thing shows no number, two show "2", and an endless one shows its sign even at a
    /// count of 1. The last id has no entry in the balance above, and its 7 is not shown.
    /// </summary>
    [Theory]
    [InlineData("nails", 1, false, "")]
    [InlineData("nails", 2, false, "2")]
    [InlineData("nails", 1, true, "∞")]
    [InlineData("r", 7, false, "")]
    public void A_cell_counts_what_it_shows(string id, int count, bool infinite, string text)
    {
        var cell = MakeCell();
        cell.DrawItem(id, count, infinity_counter: infinite);
        Assert.Equal(text, cell.container.counter!.Text);
    }

    [Fact]
    public void A_cell_that_is_drawn_again_notices_what_is_no_longer_endless()
    {
        var cell = MakeCell();
        // Id and count stay the same through the three draws and only the endless flag changes. A
        // redraw that compared just id and count would skip the last one and leave the sign
        // standing.
        foreach (var infinite in (bool[])[false, true, false]) cell.DrawItem("nails", 1, try_optimize_redraw: true, infinity_counter: infinite);
        Assert.Equal("", cell.container.counter!.Text);
    }

    [Fact]
    public void Ingredients_share_what_is_there()
    {
        var cells = new[] { MakeCell(), MakeCell(), MakeCell() };
        var stock = new Item("chest") { inventory_size = 9 };
        stock.AddItem("nails", 4);
        stock.AddItem("jam:1", 1);
        stock.AddItem("jam:2", 2);
        var store = new MultiInventory(new Inventory(stock));

        // Both needs draw on the same 4 nails. The first takes 3 and shows "4/3", which leaves 1
        // for the second, hence "1/2". The third cell has no ingredient and is switched off.
        BaseItemCellGUI.DrawIngredients(cells, [new("nails", 3), new("nails", 2)], store);
        Assert.Equal(["4/3", "1/2"], Counters(cells[..2]));
        Assert.False(cells[2].Node.ActiveSelf);

        // The amount multiplies each need: 3 becomes 6 and uses up all 4 nails, so the second need
        // of 4 finds 0.
        BaseItemCellGUI.DrawIngredients(cells, [new("nails", 3), new("nails", 2)], store, amount: 2);
        Assert.Equal(["4/6", "0/4"], Counters(cells[..2]));

        // Without a choice the qualities are added up, 1 + 2 = 3. An empty string in the list of
        // chosen items counts as no choice, while "jam:1" narrows the count to that one jar.
        BaseItemCellGUI.DrawIngredients(cells, [new("jam", 2) { multiquality_items = ["jam:1", "jam:2"] }], store);
        Assert.Equal("3/2", cells[0].container.counter!.Text);
        BaseItemCellGUI.DrawIngredients(cells, [new("jam", 2) { multiquality_items = ["jam:1", "jam:2"] }], store, [""]);
        Assert.Equal("3/2", cells[0].container.counter!.Text);
        BaseItemCellGUI.DrawIngredients(cells, [new("jam", 2) { multiquality_items = ["jam:1", "jam:2"] }], store, ["jam:1"]);
        Assert.Equal("1/2", cells[0].container.counter!.Text);
    }

    [Fact]
    public void Wear_is_seen_and_a_broken_thing_stays_pale()
    {
        var cell = MakeCell();
        var axe = new Item("axe");
        cell.DrawItem(axe);
        Assert.False(cell.progress!.Node.ActiveSelf);
        axe.durability = 0.5f;
        // It is the same Item object with only its durability changed, so the optimised redraw has
        // to notice the wear and not just the item.
        cell.DrawItem(axe, try_optimize_redraw: true);
        Assert.Equal(0.5f, cell.progress.FillAmount, 3);
        axe.durability = 0;
        cell.RedrawItem();
        // The end of hovering also touches the cell's look, and must not give a broken thing its
        // ordinary colour back.
        cell.OnOver(false);
        Assert.Equal(cell.colors.broken, cell.container.icon!.Color);
    }

    [Fact]
    public void A_press_acts_at_once_unless_the_cell_is_greyed()
    {
        var cell = MakeCell();
        cell.SetCallbacks(() => Heard.Add("over"), null, () => Heard.Add("plain"));
        // The second call passes null for what the first one set, yet "over" and "plain" are still
        // heard below: null leaves a callback in place, and both kinds of press callback are
        // called.
        cell.SetCallbacks(null, null, _ => Heard.Add("with cell"));
        cell.DrawItem("nails", 5);
        Input.MovePointer(Root.Get<InterfaceRoot>()!.ToScreen(cell.Node.Position));
        Headless.Frames(2);
        // The button is held and not yet released when the list is checked, which proves that the
        // press itself acts.
        Input.Hold(Key.MouseLeft);
        Headless.Frames(1);
        Assert.Equal(["over", "plain", "with cell"], Heard);
        Input.Release(Key.MouseLeft);
        Headless.Frames(1);
        cell.SetInactiveState(true);
        Tap(Key.MouseLeft);
        Assert.Equal(3, Heard.Count);
    }

    private static IEnumerable<string> Counters(BaseItemCellGUI[] cells) => cells.Select(cell => cell.container.counter!.Text);

    private BaseItemCellGUI MakeCell() => template.Copy(Root).Get<BaseItemCellGUI>()!;
}
