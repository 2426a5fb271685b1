using Hollowmere.Engine;

namespace Hollowmere;

// The live world goes into the records.
public partial class SerializableGameMap
{
    /// <summary>At the start of the program the world is still as its places have it. Without a world the records stay.</summary>
    public void SaveSceneToMe(bool at_game_start = false)
    {
        if (MainGame.me?.world_root.Alive() is not { } root) return;
        SaveObjects(root, at_game_start);
        _spawners = root.GetAllBelow<MobSpawner>(inactiveToo: true).ConvertAll(spawner => spawner.ToSerializable());
        _tech_drops = [.. TechPointDrop.all.Select(SerializedTechPointDrop.FromTechPointDrop), .. TechPointsSpawner.GetWaiting(), .. TechPointsDrop.GetFlying()];
    }

    private void SaveObjects(Node root, bool at_game_start)
    {
        var all = root.GetAllBelow<WorldGameObject>(inactiveToo: true);
        Log.Info($"SaveSceneToMe, count = {all.Count}");
        var saved = new List<SerializableWGO>(all.Count);
        foreach (var wgo in all)
        {
            if (wgo.is_player || wgo.is_removed || wgo.Node.Name == "Player" || wgo.obj_id == "0") continue;
            if (at_game_start) wgo.data.SetParam("hp_inited", 0);
            SaveObject(wgo, saved);
        }
        foreach (var simplified in root.GetAllBelow<SimplifiedWGO>(inactiveToo: true)) saved.Add(simplified.swgo);
        saved.AddRange(_set_aside);
        _wgos = saved;
    }

    /// <summary>One that cannot be described must not cost the whole game: it stays as it was saved last.</summary>
    private void SaveObject(WorldGameObject wgo, List<SerializableWGO> saved)
    {
        try
        {
            saved.Add(SerializableWGO.FromWGO(wgo));
        }
        catch (Exception error)
        {
            Log.Exception(error, $"saving {wgo.obj_id}");
            var last = _wgos.FindIndex(known => known.unique_id == wgo.unique_id);
            if (last >= 0) saved.Add(_wgos[last]);
        }
    }
}
