/*
 * Lets a story graph start and end quests, set tasks and forget known NPCs, all in the running
 * save. RegisterPorts only declares the ports; the action given to Do or Enter reads them when it
 * runs. The errand and task nodes first go through Favours, which may drop a story at the script's
 * own object, and then change the save.
 */
using Hollowmere;
using Hollowmere.Engine;

namespace Flowloom.Nodes;

public sealed class Flow_StartQuest : MyFlowNode
{
    protected override void RegisterPorts()
    {
        var id = In<string>("Quest ID").Naming(Target.Quest);
        Do(() =>
        {
            // An id without a quest definition starts nothing and only leaves a line in the log.
            if (GameBalance.me.GetData<QuestDefinition>(id) is { } quest) MainGame.me.save.quests.StartQuest(quest);
            else Log.Error($"Couldn't add quest id = {id.Value}");
        });
    }
}

public sealed class Flow_FinishQuest : MyFlowNode
{
    protected override void RegisterPorts()
    {
        var id = In<string>("Quest ID").Naming(Target.Quest);
        var success = In<bool>("T-Success\nF-Fail");
        Do(() => MainGame.me.save.quests.ForceQuestEnd(id, success));
    }
}

/// <summary>An errand that somebody asked for is done. A journalist gets a story out of it, as out of a task.</summary>
public sealed class Flow_FinishErrand : MyFlowNode
{
    protected override void RegisterPorts()
    {
        var id = In<string>("Quest ID").Naming(Target.Quest);
        var (bronze, silver, gold) = (In<float>("Story brnz"), In<float>("Story silv"), In<float>("Story gold"));
        Do(() =>
        {
            // Without an object of its own the script gets no story, but the quest is still ended
            // as a success.
            Favours.TellFrom(wgo, bronze, silver, gold);
            MainGame.me.save.quests.ForceQuestEnd(id, true);
        });
    }
}

public sealed class Flow_CheckKeyQuest : MyFlowNode
{
    protected override void RegisterPorts()
    {
        var key = In<string>("Quest Key").Naming(Target.Key);
        // An unset key is checked as empty text, so null is not passed on.
        Do(() => MainGame.me.save.quests.CheckKeyQuests(key.Value ?? ""));
    }
}

/// <summary>Gives a task, or ends it. A journalist gets a story out of it.</summary>
public sealed class Flow_SetTaskState : MyFlowNode
{
    protected override void RegisterPorts()
    {
        var npc_id = In<string>("NPC id (\"\" if self)", "NPC id").Naming(Target.Object);
        var task = In<string>("Task").Naming(Target.Errand);
        var state = In<KnownNPC.TaskState.State>("State");
        var (bronze, silver, gold) = (In<float>("Story brnz"), In<float>("Story silv"), In<float>("Story gold"));
        var (next, finished) = (Exit("Immediate", "Out"), Exit("On Finished"));
        Enter(() =>
        {
            Favours.TellFrom(wgo, bronze, silver, gold);
            // An empty id means the script's own object. If there is none either, giver is null
            // and the error below is logged.
            var giver = string.IsNullOrEmpty(npc_id) ? wgo?.obj_id : npc_id.Value;
            if (giver == null || string.IsNullOrEmpty(task)) Log.Error($"Nobody gives the task {task.Value}");
            else MainGame.me.save.SetTaskState(giver, task, state, finished.Fire);
            // Fires after an error too, while "On Finished" is left to SetTaskState, which gets it
            // as a callback.
            next.Fire();
        });
    }
}

/// <summary>Whoever has learnt to write well is told a story for each favour.</summary>
internal static class Favours
{
    public static void TellFrom(WorldGameObject? somebody, float bronze, float silver, float gold)
    {
        if (somebody != null && MainGame.me.player.GetParam("p_journalist") > 0) somebody.DropStory(bronze, silver, gold);
    }
}

public sealed class FLow_RemoveNPCFromKnownNPCList : MyFlowNode
{
    protected override void RegisterPorts()
    {
        var id = In<string>("NPC ID").Naming(Target.Object);
        Do(() => MainGame.me.save.known_npcs.RemoveNPC(id));
    }
}
