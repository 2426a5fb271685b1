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
}
