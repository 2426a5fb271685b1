using Hollowmere.Engine;

namespace Hollowmere;

public partial class GameSave
{
    private const int INVENTORY_CELLS = 20;
    private const int DUNGEON_SEEDS = 100000;
    private const float SIN_AT_START = 250;

    /// <summary>The first evening begins before the church; whoever has been there wakes beside the bed.</summary>
    private const int GATE = 1;

    /// <summary>Makes the save of a new game the current one. The callback runs when it is ready.</summary>
    public static void CreateNewSave(NQTimer.VoidDelegate? on_complete)
    {
        Log.Info("CreateNewSave");
        var save = new GameSave
        {
            player_position = World.player_default_pos,
            dungeon_seed = Chance.Range(0, DUNGEON_SEEDS),
        };
        MainGame.me.save = save;
        IWindows.me?.ShowProgress(0.2f);
        NQTimer.AddTimer(0, () =>
        {
            GDPoint.RestoreGDPointsState();
            save.map.RestoreSceneToInitialState();
            save.InitPlayersInventory();
            save.quests.InitQuestSystem();
            IWindows.me?.ShowProgress(0.3f);
            NQTimer.AddTimer(0, () => on_complete?.Invoke());
        });
    }

    public void InitPlayersInventory()
    {
        Log.Info("InitPlayersInventory");
        _inventory = new Item("inventory", 1) { inventory_size = INVENTORY_CELLS, hp = max_hp };
        _inventory.SetParam("sanity", max_sanity);
        _inventory.SetParam("energy", max_energy);
        _inventory.SetParam("sleep_bed_number", GATE);
        // Greed is the one sin that the player has to earn.
        foreach (var sin in Sins.SIN_NAMES.Skip(1)) _inventory.SetParam(sin, SIN_AT_START);
    }
}
