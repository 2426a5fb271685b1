/*
 * Moves the player into, down through and out of the dungeon, and answers questions about its
 * state. The work goes through MainGame.me, whose dungeon_root holds the loaded floor, its preset
 * and its saved record. Going down and leaving run in steps: a short timer, a fade, the change of
 * place in the dark, and then bubbles again if the player is enabled. The exits of those two nodes
 * fire when the move is set off, not when it is over.
 */
using Hollowmere;
using Hollowmere.Engine;

namespace Flowloom.Nodes;

// The floors under the churchyard, as stories enter, change and leave them.

public sealed class Flow_LoadDungeon : MyFlowNode
{
    protected override void RegisterPorts()
    {
        var level = In<int>("Dunge level");
        Do(() => MainGame.me.TeleportToDungeonLevel(level));
    }
}

public sealed class Flow_OpenDungeonWindow : MyFlowNode
{
    protected override void RegisterPorts() => Do(static () => GUIElements.me.dungeon_window.Open());
}

/// <summary>One floor further down, once this one is done.</summary>
public sealed class Flow_TryLoadNextDungeonLevel : FlowNode
{
    private const float DELAY = 0.01f;
    private const float FADE = 0.5f;

    protected override void RegisterPorts()
    {
        var (yes, no) = (Exit("Yes"), Exit("No"));
        Enter(() =>
        {
            var root = MainGame.me.dungeon_root.Alive();
            // The pattern also fails on null, so a missing root and an unloaded floor end the same
            // way.
            if (root is not { dungeon_is_loaded_now: true })
            {
                Log.Error("Calling \"Flow_TryLoadNextDungeonLevel\" not from dungeon!");
                no.Fire();
                return;
            }
            // Must come before the test below, which would otherwise judge by an older state.
            root.UpdateDungeonState();
            if (root.cur_saved_dungeon is not { is_completed: true })
            {
                Log.Info("Can not load next dungeon level: current is not completed.");
                no.Fire();
                return;
            }
            // Worked out before the timer: from floor 3 this is 4, whatever the root holds later.
            var next = root.cur_dungeon_preset!.dungeon_level + 1;
            MainGame.me.player.dont_update = true;          // as in a door: no key reaches him until it is light again
            MainGame.me.player_char.StopImmediate();
            NQTimer.AddTimer(DELAY, () => GoDown(next));
            // Says that the way is open; the player is still on the old floor here.
            yes.Fire();
        });
    }

    private static void GoDown(int level)
    {
        GUIElements.ChangeBubblesVisibility(false);
        CameraTools.Fade(() =>
        {
            MainGame.me.TeleportToDungeonLevel(level);
            CameraTools.UnFade(Arrive, FADE);
        }, FADE);
    }

    private static void Arrive()
    {
        // Undoes the stop set before the timer. Without it the player would stay frozen on the new
        // floor.
        MainGame.me.player.Alive()?.dont_update = false;
        GUIElements.ChangeBubblesVisibility(GS.IsPlayerEnable());
    }
}

/// <summary>A line with the number of those who are still in the way.</summary>
public sealed class StillInTheWay : MyPureFunctionNode<string>
{
    /// <summary>
    /// With no dungeon the number is 0.
    /// </summary>
    protected override string Invoke() => NQL.L("climb_down_no", MainGame.me.dungeon_root.Alive()?.CountUntilDone() ?? 0);
}

/// <summary>Up into the daylight. A floor that can't be saved is kept as it stands.</summary>
public sealed class Flow_SaveAndExitDungeon : MyFlowNode
{
    private const float DELAY = 0.01f;

    protected override void RegisterPorts()
    {
        var destination = In<WorldGameObject>("Destination WGO");
        var next = Exit();
        Enter(() =>
        {
            // Without a goal nobody is moved, but next fires so that the story goes on.
            if (destination.Value.Alive() is not { } goal)
            {
                Log.Error("Destination WGO is null!!!");
                next.Fire();
                return;
            }
            GUIElements.ChangeBubblesVisibility(false);
            NQTimer.AddTimer(DELAY, () => MainGame.me.player_char.TeleportWithFade(goal, LeaveLevel, static () =>
            {
                GUIElements.ChangeBubblesVisibility(GS.IsPlayerEnable());
                MainGame.me.save.quests.CheckKeyQuests("dungeon_exit");
            }));
            next.Fire();
        });
    }

    private static void LeaveLevel()
    {
        var root = MainGame.me.dungeon_root!;
        // The tiles go only once the save has succeeded, since destroying them first would lose a
        // floor that wasn't stored. OnExitDungeon runs either way.
        if (root.TrySaveDungeon())
        {
            Log.Info("Successfully saved dungeon.");
            root.DestroyTiles();
        }
        else Log.Error("The floor could not be saved and stays as it is.");
        MainGame.me.OnExitDungeon();
    }
}

public sealed class Flow_TryGetCurrentDungeonLevelNum : FlowNode
{
    protected override void RegisterPorts()
    {
        var dungeon_level = 0;
        var (is_loaded, is_not) = (Exit("Dungeon is loaded"), Exit("Dungeon is NOT loaded"));
        Out("dungeon level num", () => dungeon_level);
        Enter(() =>
        {
            var preset = MainGame.me.dungeon_root.Alive() is { dungeon_is_loaded_now: true } root ? root.cur_dungeon_preset : null;
            // Set before the exit fires, so that what follows can read it. 0 stands for no loaded
            // floor or no preset.
            dungeon_level = preset?.dungeon_level ?? 0;
            (preset is null ? is_not : is_loaded).Fire();
        });
    }
}
