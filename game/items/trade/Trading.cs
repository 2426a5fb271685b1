using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// One visit to a vendor. Both sides put things into their offers; what lies there is in nobody's inventory until the deal
/// is done or called off. Trading.Prices.cs counts in hundredths of a silver coin.
/// </summary>
public partial class Trading
{
    public readonly Vendor? trader;
    public readonly WorldGameObject player = null!;
    public readonly Item player_offer = new();

    public Trading(WorldGameObject vendor_obj)
    {
        trader = vendor_obj.vendor;
        if (trader is null) return;
        trader.FillDrawingMultiInventory();
        player = MainGame.me.player;
        CollectPlayerInventories();
    }

    /// <summary>Pockets and bags, and what lies near only to be seen.</summary>
    public MultiInventory player_inventory { get; private set; } = new();

    public float player_money
    {
        get => player.data.money;
        set => player.data.money = ToHundredths(value);
    }

    /// <summary>A bag that changes sides changes them.</summary>
    public void CollectPlayerInventories() =>
        player_inventory = player.GetMultiInventory(player_mi: MultiInventory.PlayerMultiInventory.DontChange, sort_wgos: true, include_bags: true);

    public bool CanAcceptOffer() => FindObstacle() == "";

    /// <summary>The text that says why there can be no deal; empty when there can.</summary>
    public string FindObstacle()
    {
        var balance = GetTotalBalance();
        if (!player_inventory.CanAddItems(trader!.cur_offer.inventory, include_bags: true)) return "pockets_are_full";
        if (!trader.inventory.CanAddItems(player_offer.inventory)) return "shop_is_full";
        if (ToHundredths(player_money + balance) < 0) return "you_lack_money";
        return ToHundredths(trader.cur_money - balance) < 0 ? "vendor_lacks_money" : "";
    }

    /// <summary>Nothing has changed hands when the vendor cannot take all.</summary>
    public void DoAcceptOffer(bool need_check)
    {
        if (need_check && !CanAcceptOffer()) return;
        var amount = GetTotalBalance();
        if (!trader!.inventory.AddItems(player_offer.inventory, allow_bags: false))
        {
            Log.Error("Can not add player's offer to vendor's inventory");
            return;
        }
        Pay(amount);
        List<Item> sold = [.. player_offer.inventory], bought = [.. trader.cur_offer.inventory];
        player_offer.inventory.Clear();
        trader.cur_offer.inventory.Clear();
        foreach (var item in bought) HandOver(item);
        foreach (var item in sold.Concat(bought)) for (var i = 0; i < item.value; i++) item.OnTraded();
        Log.Info("Accepted offer!");
        trader.FillDrawingMultiInventory();
        MainGame.me.save.quests.CheckKeyQuests("traded");
    }

    /// <summary>Everybody gets back what is his; what the pockets no longer hold lies at the player's feet.</summary>
    public void Withdraw()
    {
        foreach (var item in player_offer.inventory) if (!player.data.AddItem(item)) player.DropItem(item);
        player_offer.inventory.Clear();
        if (trader is null) return;
        foreach (var item in trader.cur_offer.inventory) if (!trader.inventory.AddItemNoCheck(item, allow_bag: false)) trader.inventory.all[0].data.inventory.Add(item);
        trader.cur_offer.inventory.Clear();
    }

    public bool IsUsableItem(Item? item) => item is null || item.IsEmpty() || (item.definition is { } kind && trader!.CanTradeItemType(kind.product_types));

    public bool FilterItem(Item? item) => !IsUsableItem(item);

    private void Pay(float amount)
    {
        player_money += amount;
        trader!.cur_money -= amount;
        if (amount > 0) Stats.PlayerAddMoney(amount, trader.id);
        else if (amount < 0) Stats.PlayerDecMoney(-amount, trader.id);
    }

    private void HandOver(Item item)
    {
        if (!player.AddToInventory(item))
        {
            Log.Error($"Can not add vendor's offer's item \"{item.id}\" to players's inventory");
            player.DropItem(item);
        }
        else if (item.definition is { equipment_type: not ItemDefinition.EquipmentType.None }) player.TryEquipPickupedDrop(item, false);
    }
}
