using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>The quests of one game: those that run, and how the others ended.</summary>
public partial class QuestSystem
{
    [Content] internal List<string> _failed_quests = [];
    [Content] internal List<string> _succed_quests = [];
    [Content] internal List<QuestState> _currnet_quests = [];

    /// <summary>Every quest that was ever started, once each.</summary>
    [Content] internal List<string> _executed_quests = [];

    public bool ending_quests_in_progress;
    public bool starting_quests_in_progress;

    /// <summary>Every notable event of the game passes here. True when a quest starts by it; none does until quests are told.</summary>
    public bool CheckKeyQuests(string key) => false;
}
