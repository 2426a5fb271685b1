/*
 * Pins down the arithmetic, comparison and printing of GameRes, a bag of named amounts. Names such
 * as hp, durability and money are set like the others but read from members of their own and are
 * missing from Types. Many cases hold the places where similar operations differ, above all in
 * whether hp keeps its fraction. The printing and parsing tests also set MainGame.me, as they need
 * a player.
 */
namespace Hollowmere.Tests;

public class GameResTests
{
    /// <summary>
    /// Fills the bag in the order given, which matters where Types is compared. A value of 0 still
    /// makes an entry.
    /// </summary>
    private static GameRes Bag(params (string Name, float Value)[] values)
    {
        var bag = new GameRes();
        foreach (var (name, value) in values) bag.Set(name, value);
        return bag;
    }

    [Fact]
    public void Starts_worn_out_and_clears_to_new()
    {
        var bag = new GameRes("x", 3);
        // A bag built with a value starts at durability 0, while Clear sets it to 1.
        Assert.Equal(0, bag.durability);
        Assert.True(bag.Has("durability"));
        bag.Clear();
        Assert.Equal(1, bag.durability);
        Assert.Empty(bag.Types);
    }

    [Fact]
    public void Loses_its_negligible_entries_when_asked()
    {
        var bag = new GameRes();
        bag.Add("x", 0);
        Assert.True(bag.Has("x"));
        // The order of these asserts matters: IsEmpty itself removes negligible entries, so the
        // same Has gives true before it and false after.
        Assert.True(bag.IsEmpty());
        Assert.False(bag.Has("x"));
    }

    [Fact]
    public void Copies_differ_in_order_and_in_hp()
    {
        var bag = Bag(("a", 1), ("b", 2), ("nothing", 0), ("hp", 2.7f), ("durability", 0.5f));
        // Clone reverses the order of entries and keeps the zero one and the exact hp. The copy
        // constructor cuts hp from 2.7 to 2.
        Assert.Equal(["nothing", "b", "a"], bag.Clone().Types);
        Assert.Equal(2.7f, bag.Clone().hp);

        var copy = new GameRes(bag);
        Assert.Equal(2, copy.hp);
        Assert.Equal(0.5f, copy.durability);
        Assert.Equal(2.7f, bag.hp);
    }

    [Fact]
    public void Sums_count_whole_hp_and_differences_exact_hp()
    {
        var wounded = Bag(("hp", 10), ("x", 1));
        var hit = Bag(("hp", 2.7f), ("x", 1), ("y", 4));
        // The exact sum would be 12.7; adding drops the fraction, subtracting below keeps it.
        Assert.Equal(12, (wounded + hit).hp);
        Assert.Equal(7.3f, (wounded - hit).hp, 0.0001f);
        // x comes to 1 - 1 = 0 and disappears; y is missing on the left, counts as 0 there and
        // becomes -4.
        Assert.Equal(["y"], (wounded - hit).Types);
        Assert.Equal(-4, (wounded - hit).Get("y"));
    }

    [Fact]
    public void Products_keep_the_exact_hp()
    {
        var doubled = Bag(("hp", 2.7f), ("durability", 1), ("x", 3)) * 2;
        Assert.Equal((5.4f, 2f, 6f), (doubled.hp, doubled.durability, doubled.Get("x")));
    }

    /// <summary>
    /// 4.5 goes to 4 and 7.5 to 8, the even neighbour each time. A negligible value is left as it
    /// was and not rounded to 0.
    /// </summary>
    [Theory]
    [InlineData(3, 1.5f, 4)]
    [InlineData(5, 1.5f, 8)]
    [InlineData(0.00005f, 100, 0.00005f)]
    public void Multiply_rounds_halves_to_even(float value, float factor, float expected)
    {
        var bag = new GameRes("x", value);
        bag.Multiply("x", factor);
        Assert.Equal(expected, bag.Get("x"));
    }

    [Fact]
    public void Compares_by_what_is_there()
    {
        Assert.True(Bag(("a", 1), ("b", 2)) == Bag(("b", 2), ("a", 1)));
        Assert.True(Bag(("hp", 1)) == Bag(("hp", 1.0005f)));
        Assert.True(Bag(("a", 1)) != Bag(("a", 1.5f)));
        // The cast picks the operator of GameRes. Null and an empty bag are different.
        Assert.True((GameRes?)null != new GameRes());
        // Whole hp are compared, so 2.1 is enough for 2.5: both count as 2.
        Assert.True(Bag(("hp", 2.1f)).IsEnough(Bag(("hp", 2.5f))));
        Assert.False(Bag(("wood", 2)).IsEnough(Bag(("wood", 3))));
        Assert.True(Bag(("wood", 2)) < Bag(("wood", 3)));
    }

    [Fact]
    public void Remove_all_but_keeps_the_exceptions()
    {
        var bag = Bag(("a", 1), ("b", 2), ("hp", 5), ("money", 7));
        bag.RemoveAllBut(["b", "money"]);
        Assert.Equal(["b"], bag.Types);
        // Members outside Types follow the same rule: hp isn't named and falls to 0, money is
        // named and stays.
        Assert.Equal((0f, 7f), (bag.hp, bag.money));
        Assert.Equal("[GameRes: b=2]", bag.ToString());
    }

    [Fact]
    public void Prints_prices_by_what_the_player_has()
    {
        // Colours depend on what the player has, so there must be one. He has 5 of r, which covers
        // the price, and no g, so that gets the second colour.
        MainGame.me = new MainGame { player = new WorldGameObject() };
        MainGame.me.player.SetParam("r", 5);
        var price = Bag(("r", 5), ("nothing", 0), ("g", 2), ("faith", 1.5f));
        // Zero amounts are left out, and 1.5 prints as 1 unless float_format is set.
        Assert.Equal("(r)5 (g)2 faith1", price.ToPrintableString());
        Assert.Equal("(r)[FFFFFFFF]5[-] (g)[000000FF]2[-]",
            price.ToPrintableString(true, Engine.Color.White, Engine.Color.Black, skip: ["faith"]));
        Assert.Equal("(faith)1.5", price.ToPrintableString(force_parentheses: true, float_format: true, skip: ["r", "g"]));
    }

    [Fact]
    public void Prints_effects()
    {
        var effect = Bag(("hp", -3), ("energy", 5));
        Assert.Equal("-(hp)3 +(en)5", effect.ToFormattedString(false));
        Assert.Equal("[c][F4203F]-(hp)3[-][/c] [c][3897FF]+(en)5[-][/c]", effect.ToFormattedString());
        // Together these are 1.8, yet nothing is printed: each fraction is dropped before the two
        // are added.
        Assert.Equal("", Bag(("hp", 0.9f)).ToFormattedString(true, Bag(("hp", 0.9f))));
        Assert.Equal("+(en)7 +(sn)1", Bag(("energy", 5)).ToFormattedString(false, Bag(("energy", 2), ("sanity", 1))));
        // A list prints the lowest and highest value of each effect. Null and empty bags count as
        // 0, hence the range from 0 to 5.
        Assert.Equal("+(en)0 .. +(en)5", GameRes.ToFormattedString([Bag(("energy", 5)), null, new GameRes()], false));
        Assert.Equal("", GameRes.ToFormattedString(null));
    }

    [Fact]
    public void Reads_what_using_an_item_gives_without_using_it()
    {
        var player = new WorldGameObject();
        MainGame.me = new MainGame { player = player };
        var use = SmartExpression.ParseExpression("AddPpar(\"energy\", 2 * (1 + 1)) + AddPpar(\"hp\", 3) + AddPpar(\"x\", 1)");
        var effects = GameRes.ParseSmartExpression(use);
        // The amounts are calculated, not copied from the text: 2 * (1 + 1) gives 4.
        Assert.Equal((4f, 3f), (effects.Get("energy"), effects.hp));
        // The player's values still equal those of a new item, which shows that reading the
        // expression didn't carry it out.
        Assert.True(player.data.GetParams() == new Item().GetParams());
        Assert.True(GameRes.ParseSmartExpression(null).IsEmpty());
    }
}
