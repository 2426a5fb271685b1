using Hollowmere.Engine;

namespace Hollowmere;

// The way into a file and back.
public partial class GameSave : ISmartCustomSerialize
{
    /// <summary>Gathers what lives outside the save. A game that has no player yet keeps what it began with.</summary>
    public void PrepareForSave()
    {
        WorldGameObject.StartCraftsToCome();
        // Also for the first save of a new game, or the next session would number its objects from 1 again.
        unique_id_iterator = UniqueID.GetUniqueID();
        var player = MainGame.me.player;
        if (player == null) return;

        _inventory = player.data;
        _overhead = MainGame.me.player_char?.GetOverheadItem();
        game_version = SnorvConsts.VERSION;
        max_version = Math.Max(max_version, game_version);
        player_position = player.Node.LocalPosition3;
        _environment_engine_data = EnvironmentEngine.me?.PrepareForSave();
        _serialized_time_of_day = TimeOfDay.ToSerialized();
        WorldMap.ToGameSave(this);
        StoreGDPoints();
    }

    public byte[] ToBinary()
    {
        Log.Info("GameSave.ToBinary");
        map.SaveSceneToMe();
        var bytes = SmartSerializer.Serialize(this, room: SaveSeal.SIZE);
        SaveSeal.Put(bytes);
        return bytes;
    }

    /// <summary>A damaged file raises an error, which the caller shows.</summary>
    public static GameSave? FromBinary(byte[] bytes)
    {
        SaveSeal.Check(bytes);
        return SmartSerializer.Deserialize<GameSave>(bytes);
    }

    void ISmartCustomSerialize.OnSmartPostDeserialize()
    {
        if (equipped_items is not { Length: TOOLBAR_SLOTS }) throw new InvalidDataException("The save has lost a part of the toolbar");
        for (var i = 0; i < TOOLBAR_SLOTS; i++) if (equipped_items[i] is { } id) equipped_items[i] = RenamedIds.FindItem(id);
    }

    public void PrepareAfterLoad()
    {
        Log.Info("Save.PrepareAfterLoad");
        EnvironmentEngine.me?.DeserializeData(_environment_engine_data);
        RestoreTime();
        RestoreGDPoints();
        GameSettings.me.ApplyVolume();
        RepairBaits();
        RepairKnownFishes();
    }

    public Item GetSavedPlayerInventory()
    {
        Log.Info("GetSavedPlayerInventory");
        return _inventory;
    }

    /// <summary>Once the player stands in the world again. What the content doesn't have can't be carried, and waits where he stood.</summary>
    public void RestoreCarried()
    {
        if (_overhead is null || _overhead.IsEmpty()) return;
        if (_overhead.definition is null) DropsList.me.set_aside.Add(new() { res = _overhead, pos = player_position });
        else MainGame.me.player_char.SetOverheadItem(_overhead);
    }

    /// <summary>Points without a tag cannot be told apart and stay as the scene has them.</summary>
    private void StoreGDPoints()
    {
        foreach (var point in WorldMap.gd_points)
        {
            if (point.gd_tag == "") continue;
            var saved = gd_points.Find(known => known.gd_tag == point.gd_tag);
            if (saved is null) gd_points.Add(saved = new SavedGDPoint { gd_tag = point.gd_tag });
            saved.enabled = point.Node.ActiveSelf;
        }
    }

    private void RestoreGDPoints()
    {
        gd_points.RemoveAll(static saved => RenamedIds.IsGone(saved.gd_tag));
        foreach (var saved in gd_points)
        {
            if (WorldMap.gd_points.Find(point => point.gd_tag == saved.gd_tag) is { } found) found.Node.SetActive(saved.enabled);
            else Log.Error($"Couldn't de-serialize GDPoint with gd_tag = {saved.gd_tag}");
        }
    }

    /// <summary>A new game begins at midday.</summary>
    private void RestoreTime()
    {
        if (_serialized_time_of_day is null)
        {
            TimeOfDay.SetTimeK(0.5f);
            return;
        }
        TimeOfDay.FromSerialized(_serialized_time_of_day);
        Log.Info(FormattableString.Invariant($"Restoring time: {_serialized_time_of_day.time_of_day}"));
        EnvironmentEngine.SetTime(_serialized_time_of_day.time_of_day);
    }

    private void RepairBaits()
    {
        if (last_bait_baits.Count == last_bait_reservoirs.Count) return;
        last_bait_baits = [];
        last_bait_reservoirs = [];
    }

    /// <summary>Older saves know the fishes only together with where they were caught.</summary>
    private void RepairKnownFishes()
    {
        if (known_fishes_clear.Count > 0 || known_fishes.Count == 0) return;
        Log.Info("OLD_SAVE_FIX: Recreating known fishes list");
        foreach (var known_fish in known_fishes)
        {
            // The fish's own id may hold colons.
            var parts = known_fish.Split(':', StringSplitOptions.RemoveEmptyEntries);
            var fish = string.Join(':', parts.Skip(2));
            if (fish == "") Log.Error($"Wrong known fish: \"{known_fish}\"");
            else if (!known_fishes_clear.Contains(fish)) known_fishes_clear.Add(fish);
        }
    }
}
