/*
 * Guards the numbers that dungeon levels are rebuilt from: the sequence of SeededRandom, the level
 * seeds SavedDungeonsList derives from its global seed, and the level records it makes when first
 * asked.
 */
namespace Hollowmere.Tests;

public class SavedDungeonsListTests
{
    /// <summary>Levels of existing saves are rebuilt from these numbers: draws 998 to 1,000 of three seeds.</summary>
    [Theory]
    [InlineData(0, 41855, 39847, 60405)]
    [InlineData(12345, 55072, 19885, 95456)]
    [InlineData(int.MinValue, 40800, 41773, 60341)]
    public void The_seeded_sequence_never_changes(int seed, params int[] golden)
    {
        var random = new SeededRandom(seed);
        // Every draw moves the generator on, so 997 results are thrown away to arrive at draw 998.
        for (var i = 0; i < 997; i++) random.Next(0, 100000);
        Assert.Equal(golden, golden.Select(_ => random.Next(0, 100000)));
    }

    [Fact]
    public void A_levels_seed_depends_on_the_global_seed_and_the_level_alone()
    {
        var dungeons = new SavedDungeonsList();
        dungeons.SetGlobalSeed(12345);
        // The second global seed replaces the first, so the values below belong to -5 alone.
        dungeons.SetGlobalSeed(-5);
        int[] seeds = [.. Enumerable.Range(0, 4).Select(dungeons.GetDungeonSeed)];

        Assert.Equal([-1, 6674, 7015, 77476], seeds);
        // The loaded list is asked for level 3 first, which shows that levels 0 to 2 need not be
        // drawn before it.
        var loaded = SmartSerializer.Deserialize<SavedDungeonsList>(SmartSerializer.Serialize(dungeons))!;
        Assert.Equal(seeds[3], loaded.GetDungeonSeed(3));
    }

    [Fact]
    public void Levels_are_created_on_demand()
    {
        var dungeons = new SavedDungeonsList();
        var third = dungeons.GetSavedDungeon(3);
        var first = dungeons.GetSavedDungeon(1);
        Assert.NotSame(first, third);
        Assert.Same(third, dungeons.GetSavedDungeon(3));
        Assert.True(first.is_empty);
    }
}
