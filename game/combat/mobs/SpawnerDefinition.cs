/*
 * Holds the weighted mobs of one spawner and draws one entry from them; MobSpawner then makes
 * mobs_count mobs of the drawn kind.
 */
using Hollowmere.Engine;

namespace Hollowmere;

public sealed class SpawnerDefinition : BalanceBaseObject
{
    public sealed class MobDefinition
    {
        [Names(Target.Object)] public string mob_name = "";
        public int weight;
        public int mobs_count;
        [Names(Target.Craft)] public string craft_name = "";
    }

    public string spawner_id = "";
    public int dungeon_level;
    public List<MobDefinition> mobs = [];

    /// <summary>By weight; a draw on the border goes to the earlier one.</summary>
    public MobDefinition? GetMobToSpawn()
    {
        if (mobs.Count == 0) return null;
        var total = 0;
        foreach (var mob in mobs) total += mob.weight;
        var r = Chance.Range(0f, total);
        var sum = 0;
        foreach (var mob in mobs)
        {
            sum += mob.weight;
            // With weights 1 and 3 the total is 4: r = 1 still takes the first, r = 1.5 passes it
            // and takes the second at sum 4.
            if (r <= sum) return mob;
        }
        Log.Error($"No mob was drawn for spawner {id}");
        return null;
    }
}
