namespace Hollowmere;

// What is drunk in a day, and what people say of the place afterwards.
public partial class PlayersTavernEngine
{
    [Names(Target.Zone)] private const string INN = "players_tavern";
    [Names(Target.Zone)] private const string CELLAR = "player_tavern_cellar";
    private const float GOOD_INN = 30, FINE_INN = 55;
    private const float MONEY_TO_REPUTATION = 0.01f;

    /// <summary>What a day in the inn has brought; the money holds the bonus already.</summary>
    public readonly record struct Takings(float Money, float Reputation, Dictionary<string, int> Sold);

    /// <summary>A pleasant inn sells more, until it is full of people who only come to be seen.</summary>
    public static float CalculateCorrecterCoeff(float quality, float average_item_price)
    {
        var worth = ((quality * (-3f / 38)) + (281f / 38)) * quality * average_item_price;
        return worth < 0.01f ? 1 : 100 / worth;
    }

    public static float CalculateAlcoholSellingBonus(float money_earned) => money_earned * BonusRate();

    /// <summary>The part of takings that only the inn's good name has brought.</summary>
    public static float GetContainedBonus(float takings) => takings - (takings / (1 + BonusRate()));

    /// <summary>Takes as many drinks out of the cellar as the inn's quality lets people ask for.</summary>
    public Takings Sell(float period)
    {
        var (money, sold) = (0f, new Dictionary<string, int>());
        if (WorldZone.GetZoneByID(INN) is not { } inn) return new(0, 0, sold);
        var quality = inn.GetTotalQuality();
        var capacity = Math.Max(0, (int)MathF.Round(quality * period));
        var left = capacity;
        foreach (var store in FindStores())
        {
            foreach (var drink in store.data.inventory.ToArray())
            {
                if (left == 0) break;
                if (!IsForGuests(drink)) continue;
                var count = Math.Min(left, drink.value);
                sold[drink.id] = sold.GetValueOrDefault(drink.id) + count;
                money += (drink.definition?.base_price ?? 0) * count;
                drink.value -= count;
                if (drink.value == 0) store.data.inventory.Remove(drink);
                left -= count;
            }
        }
        if (money <= 0.01f) return new(0, 0, sold);
        var factor = CalculateCorrecterCoeff(quality, money / (capacity - left));
        money += CalculateAlcoholSellingBonus(money);
        return new(money, money * MONEY_TO_REPUTATION * factor, sold);
    }

    /// <summary>In any rack or vat of the cellar.</summary>
    public bool HasDrinks() => FindStores().Exists(store => HasDrinks(store.data));

    public bool HasDrinks(Item store)
    {
        foreach (var item in store.inventory) if (IsForGuests(item)) return true;
        return false;
    }

    /// <summary>The keeper could put one there.</summary>
    public bool CarriesDrinks() => MainGame.me.player.data.Unpack().Any(IsForGuests);

    private static List<Inventory> FindStores() => WorldZone.GetZoneByID(CELLAR)?.GetMultiInventory(player_mi: MultiInventory.PlayerMultiInventory.ExcludePlayer) ?? [];

    private bool IsForGuests(Item item) => !item.IsEmpty() && ITEMS_SELLING_IN_TAVERN.Contains(item.id);

    private static float BonusRate() => (WorldZone.GetZoneByID(INN)?.GetTotalQuality() ?? 0) switch
    {
        > FINE_INN => 0.2f,
        > GOOD_INN => 0.1f,
        _ => 0,
    };
}
