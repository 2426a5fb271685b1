using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// The quests of one game: those that run, and how the others ended. Every notable event passes <see cref="CheckKeyQuests"/>
/// as a short text. How quests start stands in QuestSystem.Starting.cs, how they end in QuestSystem.Ending.cs.
/// </summary>
public partial class QuestSystem
{
    [Content] internal List<string> _failed_quests = [];
    [Content] internal List<string> _succed_quests = [];
    [Content] internal List<QuestState> _currnet_quests = [];

    /// <summary>Every quest that was ever started, once each; what comes again stands where it was last asked for.</summary>
    [Content] internal List<string> _executed_quests = [];

    /// <summary>The day on which the list of errands last grew.</summary>
    [Content] internal int _last_news;

    // A start within an end, or an end within a start, runs at once; only when both are under way does the next one wait.
    public bool ending_quests_in_progress;
    public bool starting_quests_in_progress;

    /// <summary>Takes up the quests where the save left them.</summary>
    public void InitQuestSystem()
    {
        // A save can have been written, or a script can have failed, in the middle of a start or an end.
        starting_quests_in_progress = ending_quests_in_progress = false;
        foreach (var quest in _currnet_quests)
        {
            if (GameBalance.me.GetDataOrNull<QuestDefinition>(quest.definition.id) is { } today) quest.definition.LeadLike(today);
            else quest.definition.quest_visible = false;            // of another release: there are no words for it here
            quest.is_set_aside = !quest.definition.CanBeJudged();
        }
        ListStartKeys();
    }

    /// <summary>True when a quest starts by it.</summary>
    public bool CheckKeyQuests(string key)
    {
        if (CustomNetworkManager.is_guest) return false;
        MainGame.me.save.achievements.CheckKeyQuests(key);
        var any = QueueQuestsOf(key);
        if (any) StartNextQuest();
        CheckQuestsState();
        return any;
    }

    public bool IsQuestCurrent(string quest_id) => _currnet_quests.Exists(quest => quest.definition.id == quest_id);
    public bool IsQuestFaild(string quest_id) => _failed_quests.Contains(quest_id);
    public bool IsQuestSucced(string quest_id) => _succed_quests.Contains(quest_id);
    public bool CheckIfQuestWasExecuted(string quest_id) => _executed_quests.Contains(quest_id);

    /// <summary>What stands on the list of errands, and what is about to.</summary>
    public int CountErrands() => _currnet_quests.Count(static quest => quest.definition.is_news) + _quest_ready_to_start.Count(static quest => quest.is_news);

    /// <summary>How many errands on the list can wait.</summary>
    public int CountWants() => _currnet_quests.Count(static quest => quest.definition is { quest_visible: true, can_wait: true });

    /// <summary>How long nobody has wanted anything new; what is about to begin counts.</summary>
    public int CountQuietDays() => _quest_ready_to_start.Any(static quest => quest.is_news) ? 0 : MainGame.me.save.day - _last_news;

    public List<QuestState> GetCurrentQuests() => _currnet_quests;
    public bool QuestScriptInProgress() => starting_quests_in_progress && ending_quests_in_progress;

    /// <summary>It runs, or it is over for good.</summary>
    public bool IsQuestInUse(QuestDefinition quest) => IsOverForGood(quest) || IsQuestCurrent(quest.id);

    private bool IsOverForGood(QuestDefinition quest) => quest.one_time_quest && (IsQuestFaild(quest.id) || IsQuestSucced(quest.id));
}
