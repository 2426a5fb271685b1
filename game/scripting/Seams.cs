namespace Hollowmere;

/// <summary>Seam: a designer's script.</summary>
public partial class FlowGraph;

/// <summary>Seam: runs all scripts.</summary>
public static partial class FlowScriptEngine
{
    public static void SetEnabled(bool enabled)
    {
    }

    public static void StartAllBehaviours()
    {
    }

    public static void StopAllBehaviours()
    {
    }

    public static void Init()
    {
    }
}

/// <summary>Seam: what scripts can do to the whole game.</summary>
public static partial class GS
{
    public static void RunFlowScript(string name)
    {
    }

    public static void SetPlayerEnable(bool player_enabled, bool affect_cinematic)
    {
    }
}

/// <summary>Seam: the quests on the screen.</summary>
public static partial class QuestListGUI
{
    public static void ResetAtGameStart()
    {
    }

    public static void Redraw()
    {
    }
}

public partial class KnownNPCList
{
    // Seam: the character's entry, made when there is none.
    public KnownNPC GetOrCreateNPC(string npc_id)
    {
        var known = npcs.Find(npc => npc.npc_id == npc_id);
        if (known == null) npcs.Add(known = new() { npc_id = npc_id });
        return known;
    }
}

public partial class QuestSystem
{
    // Seam: takes up the quests where the save left them.
    public void InitQuestSystem()
    {
    }
}

public partial class QuestSystem
{
    // Seam: something changed that quests may wait for.
    public void CheckQuestsState()
    {
    }
}
