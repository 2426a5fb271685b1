/*
 * Plays both sides of a fight with a slug, once with the keeper striking and once with him
 * standing still, and checks the hp lost and the deaths.
 */
using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere.Tests;

/// <summary>The keeper's sword and what bites back.</summary>
public sealed class FightTests : KeeperFixture
{
    [Fact]
    public void A_slug_dies_by_four_strokes_and_leaves_its_things()
    {
        Wear("sword_1");
        var slug = Place("mob_barrow_slug", 0.7f, 0);
        Keeper.components.character.LookAt(Direction.Right);
        for (var stroke = 1; stroke <= 4; stroke++)
        {
            Assert.False(slug.is_dead);
            slug.Node.Position = Keeper.pos + new Vector2(60, 0);
            Tap(Key.Space);
            Headless.Seconds(0.5f);
            // From 18 hp the strokes leave 13, 8, 3 and then 0, not -2.
            Assert.Equal(Math.Max(0, 18 - 5 * stroke), slug.hp, 0.01f);
        }
        Assert.True(slug.is_dead);
        Headless.Seconds(4);
        // The variable was never cleared; the comparison turns true because the object has been
        // destroyed.
        Assert.True(slug == null);
        Assert.Empty(Errors);
    }

    [Fact]
    public void Whoever_stands_still_is_bitten_until_he_lies_there()
    {
        Place("mob_barrow_slug", 2, 0);
        var bites = 0;
        var hp = Keeper.hp;
        Assert.Equal(100, hp);
        Assert.True(Headless.Until(() =>
        {
            // Counts polls in which hp fell, so 20 bites take 5 each on average.
            if (Keeper.hp < hp) bites++;
            hp = Keeper.hp;
            return Keeper.is_dead;
        }, 120));
        Assert.Equal(20, bites);
        Assert.Empty(Errors);
    }
}
