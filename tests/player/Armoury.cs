using Hollowmere.Engine;

namespace Hollowmere.Tests;

/// <summary>What he takes along below: the best that he can pay, on his body, and something against wounds.</summary>
internal static class Armoury
{
    private const float LEFT_OVER = 4;
    private const int DRAUGHTS = 3;

    private static readonly string[] gear = ["cap", "armour"];

    public static void Prepare()
    {
        if (Memory.Own.LastArmed != Senses.Day)
        {
            Memory.Own.LastArmed = Senses.Day;
            foreach (var id in gear) if (Senses.Has(id) == 0) TryBuy(id, 1);
            TryBuy("sword_2", 1);
            if (Senses.Has("sword_2") == 0) TryBuy("sword_1", 2);
            TryBuy("potion_health", DRAUGHTS);
        }
        if (Senses.Keeper.GetEquippedWeapon() is null) Supplies.HaveAnother("sword_1");
        foreach (var id in gear) if (Senses.Has(id) > 0) PutOn(id);
    }

    /// <summary>A better tool takes the place of the one in his belt.</summary>
    public static void Wield(string id)
    {
        if (Senses.Has(id) > 0) throw new Cannot("");
        Supplies.Have(id);
        PutOn(id);
    }

    private static void PutOn(string id)
    {
        if (Senses.Keeper.GetEquippedTool(GameBalance.me.GetData<ItemDefinition>(id)!.type)?.id != id) Pantry.Use(id);
    }

    /// <summary>The next one, when a sword has given up.</summary>
    public static void Draw()
    {
        if (Senses.Keeper.data.inventory.Find(static item => item.definition is { type: ItemDefinition.ItemType.Sword } && item.durability > 0.01f) is not { } spare) throw new Cannot("his sword has given up");
        Pantry.DiscardBroken();
        Pantry.Use(spare.id);
    }

    private static void TryBuy(string id, int count)
    {
        if (GameBalance.me.GetData<ItemDefinition>(id)!.base_price * (count - Senses.Has(id)) * 1.3f + LEFT_OVER > Senses.Keeper.data.money) return;
        try { Shop.Buy(id, count, Senses.Has); }
        catch (Cannot why) { Log.Info(why.Message); }
    }
}
