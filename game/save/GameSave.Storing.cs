using Hollowmere.Engine;

namespace Hollowmere;

// The way into a file and back.
public partial class GameSave
{
    /// <summary>Gathers what lives outside the save. A game that has no player yet keeps what it began with.</summary>
    public void PrepareForSave()
    {
        // Also for the first save of a new game, or the next session would number its objects from 1 again.
        unique_id_iterator = UniqueID.GetUniqueID();
        var player = MainGame.me.player;
        if (player == null) return;

        _inventory = player.data;
        game_version = SnorvConsts.VERSION;
        max_version = Math.Max(max_version, game_version);
        player_position = player.Node.LocalPosition3;
    }

    public byte[] ToBinary()
    {
        Log.Info("GameSave.ToBinary");
        return SmartSerializer.Serialize(this);
    }

    /// <summary>A damaged file raises an error, which the caller shows.</summary>
    public static GameSave? FromBinary(byte[] bytes) => SmartSerializer.Deserialize<GameSave>(bytes);

    public void PrepareAfterLoad()
    {
        Log.Info("Save.PrepareAfterLoad");
        RepairBaits();
        RepairKnownFishes();
    }

    public Item GetSavedPlayerInventory()
    {
        Log.Info("GetSavedPlayerInventory");
        return _inventory;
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
