/*
 * Moves goods between the four places of the shop: pockets, shelves and the two offers. MoveItem
 * takes the selected cell, GetMaxMoveCount limits the number, and Move carries it out and redraws.
 * Ways is the one place that decides where goods of a side come from and go to, so the limit and
 * the move use the same pair. Price gives the number picker a running total before anything moves.
 */
using Hollowmere.Engine;

namespace Hollowmere;

public sealed partial class VendorGUI
{
    private enum Side
    {
        Pockets,
        PlayerOffer,
        Shelves,
        VendorOffer,
    }

    /// <summary>
    /// The cell last hovered or chosen. It may have been destroyed or emptied since, so it is read
    /// through Alive, and Selection checks it again before a move.
    /// </summary>
    private (BaseItemCellGUI Cell, Side Side)? _selected;

    /// <summary>A count of 0 means as many as the player likes.</summary>
    public void MoveItem(int count)
    {
        if (Selection() is not { } chosen) return;
        var movable = GetMaxMoveCount(chosen.Item, chosen.Side);
        // With room for 3, a count of 5 moves 3 and a count of 0 asks for a number up to 3. With
        // no room, only the message changes, and it stays until the balance is next drawn.
        if (movable == 0) Tell(chosen.Side is Side.PlayerOffer ? "pockets_are_full" : "offer_is_full");
        else if (count > 0) Move(chosen.Item, Math.Min(count, movable), chosen.Side);
        else ItemMoves.Choose(this, chosen.Item, movable, (wanted, _) => Move(chosen.Item, wanted, chosen.Side), _selected!.Value.Cell, wanted => Price(chosen.Item, wanted, chosen.Side));
    }

    private void OnItemSelect(BaseItemCellGUI? cell, Side side)
    {
        HideTradeButtons();
        _selected = cell is null ? null : (cell, side);
        MoveItem(0);
    }

    /// <summary>What can be moved: the player's pockets and bags, but nothing that only lies near.</summary>
    private (Item Item, Side Side)? Selection()
    {
        if (trading is null || _selected is not { } selected || selected.Cell.Alive() is not { id_empty: false, is_inactive_state: false } cell) return null;
        // Goods in the player's panel must also be at hand; the other three sides have no such
        // condition.
        return selected.Side == Side.Pockets && !player_panel.selection_is_at_hand ? null : (cell.item!, selected.Side);
    }

    private int GetMaxMoveCount(Item item, Side side)
    {
        var (source, target) = Ways(side);
        // The smaller of what the source holds and what the target can take: 10 held and room for
        // 4 gives 4.
        return Math.Min(source.GetTotalCount(item.id), target.CanAddCount(item.id, count_bags: side == Side.PlayerOffer));
    }

    private void Move(Item item, int count, Side side)
    {
        var (source, target) = Ways(side);
        // A move that fails ends here, without sound or redraw.
        if (!source.MoveItemTo(target, item, count, allow_bag: side == Side.PlayerOffer)) return;
        Sounds.PlaySound("item_put");
        // The shelves are refreshed before either kind of redraw, so that the vendor's panel shows
        // the goods as they are after the move.
        trading!.trader!.RefreshShelves();
        if (item.is_bag)
        {
            Reopen();
            return;
        }
        Redraw();
        if (!GUIElements.me.item_count.is_shown) TooltipsManager.Redraw();
    }

    private (MultiInventory Source, MultiInventory Target) Ways(Side side)
    {
        var deal = trading!;
        // Only the player's first inventory counts as pockets. Goods taken back from his offer go
        // there, while goods from a selected bag are drawn from that bag.
        var pockets = new MultiInventory(deal.player_inventory.all[0]);
        var (given, taken) = (new MultiInventory(new Inventory(deal.player_offer)), new MultiInventory(new Inventory(deal.trader!.cur_offer)));
        return side switch
        {
            Side.Pockets => (player_panel.selected_bag is { } bag ? new MultiInventory(new Inventory(bag)) : pockets, given),
            Side.PlayerOffer => (given, pockets),
            Side.Shelves => (deal.trader.inventory, taken),
            _ => (taken, deal.trader.inventory),
        };
    }

    /// <summary>Each unit that changes sides changes the price of the next.</summary>
    private float Price(Item item, int count, Side side)
    {
        // Adds up the price unit by unit. Three units from the pockets are priced at steps 1, 2
        // and 3, three taken back from the player's offer at 0, -1 and -2. The sum is rounded
        // once, at the end; a count of 0 costs 0.
        var sum = 0f;
        for (var i = 0; i < count; i++)
            sum += side switch
            {
                Side.Pockets => trading!.GetSingleItemCostInPlayerInventory(item, i + 1),
                Side.PlayerOffer => trading!.GetSingleItemCostInPlayerInventory(item, -i),
                Side.Shelves => trading!.GetSingleItemCostInTraderInventory(item, -i),
                _ => trading!.GetSingleItemCostInTraderInventory(item, i + 1),
            };
        return Trading.ToHundredths(sum);
    }
}
