using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>The saved dungeon levels, and the seed from which each level's own seed follows.</summary>
public class SavedDungeonsList
{
    private const int NO_SEED = -1;
    private const int SEEDS = 100000;
    private const int RANDOM_SEEDS = 10000;

    /// <summary>Level 1 comes first; grown on demand.</summary>
    [Content] private List<SavedDungeon> _saved_dungeons = [];

    [Content] private int _global_seed = NO_SEED;

    /// <summary>The same for the same global seed; without one, a new random seed each time.</summary>
    public int GetDungeonSeed(int dungeon_level)
    {
        if (dungeon_level <= 0) return NO_SEED;
        if (_global_seed == NO_SEED) return Chance.Range(0, RANDOM_SEEDS);
        var random = new SeededRandom(_global_seed);
        for (var level = 1; level < dungeon_level; level++) random.Next(0, SEEDS);
        return random.Next(0, SEEDS);
    }

    /// <summary>Levels are numbered from 1.</summary>
    public SavedDungeon GetSavedDungeon(int dungeon_level)
    {
        ArgumentOutOfRangeException.ThrowIfLessThan(dungeon_level, 1);
        while (_saved_dungeons.Count < dungeon_level) _saved_dungeons.Add(new SavedDungeon());
        return _saved_dungeons[dungeon_level - 1];
    }

    public void SetGlobalSeed(int new_global_seed)
    {
        if (new_global_seed < 0) return;
        Log.Info($"Dungeon Generation: Changed global seed [{_global_seed} => {new_global_seed}]");
        _global_seed = new_global_seed;
    }
}
