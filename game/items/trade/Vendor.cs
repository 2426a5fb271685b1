using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// Somebody who buys and sells. All that has to be kept lies in the world object's own data: money, tier and stock.
/// Vendor.Rules.cs says what he deals in and for how much, Vendor.Shelves.cs what lies in his shop, Vendor.Bank.cs what
/// he does at night, and Vendor.Tiers.cs how he prospers.
/// </summary>
public partial class Vendor
{
    [Names(Target.Item)] public const string MONEY = "money";
    public const string VENDOR_TIER = "vendor_tier";
    public const string LEVELUP_BAR = "levelup_bar_";
    public const string VENDOR_INITED = "vendor_inited";

    public readonly string id;

    /// <summary>The real stock.</summary>
    public readonly MultiInventory inventory;
    public readonly Item vendor_data;

    /// <summary>What a customer has taken off the shelves and not yet paid for.</summary>
    public readonly Item cur_offer = new();

    private VendorDefinition? _definition;
    private bool _definition_set;

    public Vendor(MultiInventory inventory, VendorDefinition definition, Item vendor_data)
    {
        (id, this.inventory, this.vendor_data) = (definition.id, inventory, vendor_data);
        if (vendor_data.GetParam(VENDOR_INITED).EqualsTo(1, 0.01f)) return;
        cur_tier = definition.start_tire;
        cur_money = definition.start_money;
        FillVendorInventory();
        vendor_data.SetParam(VENDOR_INITED, 1);
    }

    public VendorDefinition? definition
    {
        get
        {
            if (_definition_set) return _definition;
            _definition_set = true;
            return _definition = id is null or "" or "empty" ? null : GameBalance.me.GetDataOrNull<VendorDefinition>(id);
        }
    }

    /// <summary>In silver, kept to the hundredth.</summary>
    public float cur_money
    {
        get => vendor_data.GetParam(MONEY);
        set => vendor_data.SetParam(MONEY, Trading.ToHundredths(value));
    }

    /// <summary>From 1 to 3. Each opens finer goods.</summary>
    public int cur_tier
    {
        get => (int)vendor_data.GetParam(VENDOR_TIER);
        private set => vendor_data.SetParam(VENDOR_TIER, value);
    }

    public void OnEndOfDay()
    {
        if (definition is null or { id: "" })
        {
            Log.Warning(id is null or "" ? "Found vendor with null id"
                : id == "empty" ? "Found vendor with id=\"empty\""
                : definition is not null ? "Found vendor with null definiton.id"
                : $"Not found definition for vendor with id=\"{id}\"");
            return;
        }
        TradeWithBank();
        if (cur_tier >= MAX_TIER) Log.Info($"Vendor \"{id}\" already max tier.");
        else if (TryLevelUpVendor()) Log.Info($"Vendor \"{id}\" level up. Cur tier = {cur_tier}");
    }
}
