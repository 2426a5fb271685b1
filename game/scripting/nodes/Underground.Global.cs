/*
 * Two dungeon nodes: one takes the player to a floor after a short delay, the other looks up
 * whether a floor is completed and leaves by Yes or No.
 */
using Flowloom.Nodes;
using Hollowmere;
using Hollowmere.Engine;

// Stories know these two without a namespace.

public sealed class Flow_CustomTeleportToDungeonLvl : MyFlowNode
{
    private const float DELAY = 0.01f;

    protected override void RegisterPorts()
    {
        var level = In<int>("lvl_number");
        var next = Exit();
        Enter(() =>
        {
            // Kept before the timer starts, so a change of the input during the delay has no
            // effect.
            var floor = level.Value;
            NQTimer.AddTimer(DELAY, () =>
            {
                MainGame.me.TeleportToDungeonLevelCustom(floor, is_without_sound: true);
                next.Fire();
            });
        });
    }
}

public sealed class Flow_IsDungeonLvlCompleted : MyFlowNode
{
    protected override void RegisterPorts()
    {
        var is_completed = false;
        var level = In<int>("lvl_number");
        var (yes, no) = (Exit("Yes"), Exit("No"));
        Out("is_completed", () => is_completed);
        Enter(() =>
        {
            // Floors count from 1: for 0 or less no record is asked for and the answer is No.
            if (level < 1)
            {
                Log.Error($"No found saved dungeon for number {level.Value}");
                no.Fire();
                return;
            }
            var record = MainGame.me.save.dungeons.GetSavedDungeon(level);
            // Comes before is_completed is read, so that the answer follows the update.
            MainGame.me.dungeon_root.Alive()?.UpdateDungeonState();
            is_completed = record.is_completed;
            (is_completed ? yes : no).Fire();
        });
    }
}
