using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Everything that lies on the ground: it moves, highlights, saves and clears all drops from one place.</summary>
public sealed class DropsList : Behaviour
{
    private static DropsList? _instance;

    [Runtime] public readonly List<DropResGameObject> drops = [];

    /// <summary>Things that the content doesn't have. Nobody sees them; they wait in the save for a game that knows them.</summary>
    [Runtime] public readonly List<GameSave.SavedDropItem> set_aside = [];

    public static DropsList me => _instance.Alive() ?? (_instance = Scenes.Find<DropsList>() ?? Node.Create("~DropsList").Add<DropsList>());

    public bool Add(DropResGameObject drop)
    {
        if (drops.Contains(drop)) return false;
        drops.Add(drop);
        return true;
    }

    /// <summary>Lets a collector call what lies near it.</summary>
    public void CheckDrops(WorldGameObject target_obj)
    {
        var position = target_obj.Node.Position;
        foreach (var drop in drops)
        {
            if (!drop.has_target) drop.ProcessDropCollectorRangeCheck(target_obj, position);
        }
    }

    public void SetHighlighted(DropResGameObject? drop)
    {
        var lit = DropResGameObject.currently_higlighted_obj;
        if (ReferenceEquals(lit, drop)) return;
        lit?.SetInteractionHilight(false);
        drop?.SetInteractionHilight(true);
    }

    public static void RemoveAllDropsFromTheScene()
    {
        foreach (var drop in me.drops) drop.Alive()?.Node.Destroy();
        me.drops.Clear();
        me.set_aside.Clear();
    }

    /// <summary>What was just collected is in somebody's pocket already and must not be there twice.</summary>
    public void ToGameSave(GameSave save)
    {
        save.drops = [.. set_aside];
        foreach (var drop in drops)
        {
            if (drop != null && !drop.is_collected) save.drops.Add(new() { res = drop.res, pos = drop.pos, zone_id = drop.zone_id });
        }
    }

    public void FromGameSave(GameSave? save)
    {
        foreach (var saved in save?.drops ?? [])
        {
            if (saved.res is { definition: null } thing && thing.IsNotEmpty()) set_aside.Add(saved);
            else if (saved.res is null || saved.res.IsEmpty() || DropResGameObject.Restore(saved.res, saved.pos, saved.zone_id).Count == 0)
                Log.Error($"Couldn't drop: {saved.res}");
        }
    }

    protected override void OnUpdate()
    {
        if (MainGame.paused) return;
        for (var i = 0; i < drops.Count; i++)
        {
            var drop = drops[i];
            if (drop != null) drop.UpdateMe();
            if (drop != null && !drop.is_collected) continue;
            drop.Alive()?.Node.Destroy();
            drops.RemoveAt(i--);
        }
    }

    protected override void OnFixedUpdate()
    {
        if (MainGame.paused) return;
        foreach (var drop in drops)
        {
            if (drop != null) drop.FixedUpdateMe(Time.Delta);
        }
    }
}
