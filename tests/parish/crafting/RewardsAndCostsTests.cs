/*
 * Runs trade, technology, perk and buff rules against the loaded parish, comparing the state
 * before an action with the state after it. The tests pick a vendor, recipe or buff from the live
 * data by the traits they need, except for three technologies named by id. Two of them change
 * shared definitions in place, so they keep the old values and put them back.
 */
namespace Hollowmere.Tests;

/// <summary>Who trades, learns or drinks gets exactly what the rules promise, and pays for it.</summary>
public sealed class RewardsAndCostsTests : KeeperFixture
{
    private static GameSave Save => MainGame.me.save;

    [Fact]
    public void A_trader_pays_for_what_he_stocks_at_night()
    {
        var vendor = WorldMap.objs.First(static wgo => wgo.vendor is { vendor_data.inventory.Count: > 3 }).vendor!;
        // Loops over a copy, because RemoveItem changes the list being walked.
        foreach (var item in vendor.vendor_data.inventory.ToArray()) vendor.vendor_data.RemoveItem(item);
        vendor.cur_money = 0;
        var income = vendor.definition!.daily_money_income;
        // Without daily income, purchases alone can move cur_money, which keeps the final sum
        // exact.
        vendor.definition.daily_money_income = 0;
        vendor.TradeWithBank();
        Assert.Empty(vendor.vendor_data.inventory);                       // nothing comes from nothing
        vendor.cur_money = 50;
        vendor.TradeWithBank();
        var worth = vendor.vendor_data.inventory.Sum(static item => item.value * item.definition!.base_price);
        // Put back before the last two asserts, so a failure there can't leave the shared
        // definition without income.
        vendor.definition.daily_money_income = income;
        Assert.True(worth > 0);
        Assert.Equal(50 - worth, vendor.cur_money, 0.01f);
    }

    [Fact]
    public void A_technology_with_two_parents_asks_for_both()
    {
        TechDefinition.LinkTechs();
        var (child, one, other) = (GameBalance.me.GetData<TechDefinition>("tech_balm")!, GameBalance.me.GetData<TechDefinition>("tech_forge")!, GameBalance.me.GetData<TechDefinition>("tech_pyre")!);
        // Has to be a copy: the list itself is cleared on the next line.
        TechDefinition[] before = [.. child.parents];
        child.parents.Clear();
        child.parents.AddRange([one, other]);
        // With plenty of every point, the missing parent is what makes the first BuyTech fail.
        foreach (var point in TechDefinition.TECH_POINTS) Keeper.SetParam(point, 1000);
        Save.unlocked_techs.Add(one.id);
        Assert.False(Save.BuyTech(child.id));
        Save.unlocked_techs.Add(other.id);
        Assert.True(Save.BuyTech(child.id));
        child.parents.Clear();
        child.parents.AddRange(before);
    }

    [Fact]
    public void A_perk_makes_the_product_better()
    {
        var craft = GameBalance.me.craft_data.First(static craft => craft.IsMultiqualityOutput() && craft.linked_perks.Exists(static id => GameBalance.me.GetData<PerkDefinition>(id)!.stars > 0));
        var perk = craft.linked_perks.Find(static id => GameBalance.me.GetData<PerkDefinition>(id)!.stars > 0)!;
        Save.unlocked_perks.Remove(perk);
        var before = craft.GetMultiqualityResult()!.value_result;
        Save.UnlockPerk(perk);
        // Stars add directly to the value: 1.4 with a one-star perk becomes 2.4.
        Assert.Equal(before + GameBalance.me.GetData<PerkDefinition>(perk)!.stars, craft.GetMultiqualityResult()!.value_result, 0.001f);
    }

    [Fact]
    public void The_second_beer_lengthens_the_first()
    {
        var buff = GameBalance.me.buffs_data.First(static buff => buff.overlay_type == BuffDefinition.BuffOverlayType.Add);
        BuffsLogics.AddBuff(buff.id, 2);
        var end = BuffsLogics.FindBuffByID(buff.id)!.end_time;
        BuffsLogics.AddBuff(buff.id, 2);
        // Times are in days, so the two minutes are converted. A buff that merely restarted would
        // still end at about the old time.
        Assert.Equal(end + PlayerBuff.MinutesToDays(2), BuffsLogics.FindBuffByID(buff.id)!.end_time, 0.0001f);
    }
}
