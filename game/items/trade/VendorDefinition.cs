namespace Hollowmere;

/// <summary>What a vendor deals in; the id is that of the vendor's world object.</summary>
public sealed partial class VendorDefinition : BalanceBaseObject
{
    [Names(Target.ProductType)] public List<string> product_types = [];
    public int start_tire;
    public float start_money;
    public float daily_money_income;

    /// <summary>The extra wealth it takes to leave the first and the second tier.</summary>
    public float[] levelup_costs = new float[2];

    public List<CountModificator> count_modificators = [];
    public List<ItemModificator> not_buying = [];
    public List<ItemModificator> not_selling = [];
    public List<ExpressionRes> additional_types = [];
}

/// <summary>A vendor's own stock of an item, from a tier on.</summary>
public struct CountModificator
{
    [Names(Target.Item)] public string item_name;
    public int tier;
    public int base_count;
}

/// <summary>An item that a vendor leaves alone: at one tier, or at every tier when it is 0; always, or while a formula holds.</summary>
public struct ItemModificator
{
    [Names(Target.Item)] public string item_name;
    public int tier;
    public SmartExpression? when;
}
