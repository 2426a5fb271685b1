using Hollowmere.Engine;

namespace Hollowmere;

public partial class QuestSystem
{
    /// <summary>An errand came, went on or ended.</summary>
    public static event Action? list_changed;

    private readonly Dictionary<string, List<QuestDefinition>> _quests_by_staring_key = [];
    private readonly Queue<QuestDefinition> _quest_ready_to_start = new();

    public void OnStartScriptFinished()
    {
        starting_quests_in_progress = false;
        StartNextQuest();
    }

    /// <summary>Starts the quest whatever its keys, its chance or its past say.</summary>
    public void StartQuest(QuestDefinition quest)
    {
        Log.Info($"Start Quest id = {quest.id}");
        var state = new QuestState { definition = quest, start_time = MainGame.me.save.day };
        state.SeeIfReady();
        state.GoOn();
        _currnet_quests.Add(state);
        Remember(quest);
        if (quest.is_news && !quest.IsSucceed()) _last_news = MainGame.me.save.day;        // what he has done already is no news
        if (quest.quest_visible && !MainGame.game_starting) Sounds.PlaySound("quest_new");
        quest.StartStartingScripts();
        OnStartScriptFinished();
        list_changed?.Invoke();
    }

    /// <summary>An errand that comes again lets all others go first next time.</summary>
    private void Remember(QuestDefinition quest)
    {
        var comes_again = ComesAgain(quest);
        if (comes_again) _executed_quests.Remove(quest.id);
        if (!_executed_quests.Contains(quest.id)) _executed_quests.Add(quest.id);
        if (comes_again) ListStartKeys();
    }

    private static bool ComesAgain(QuestDefinition quest) => quest is { quest_visible: true, one_time_quest: false };

    /// <summary>Quests that run now stand in the list too: they may come again.</summary>
    private void ListStartKeys()
    {
        _quests_by_staring_key.Clear();
        foreach (var quest in GameBalance.me.quests_data.OrderBy(quest => ComesAgain(quest) ? _executed_quests.IndexOf(quest.id) : -1))
        {
            if (IsOverForGood(quest)) continue;
            foreach (var key in quest.start_key)
            {
                if (!_quests_by_staring_key.TryGetValue(key, out var quests)) _quests_by_staring_key[key] = quests = [];
                quests.Add(quest);
            }
        }
    }

    private bool QueueQuestsOf(string key)
    {
        if (!_quests_by_staring_key.TryGetValue(key, out var quests)) return false;
        var any = false;
        foreach (var quest in quests)
        {
            if (IsQuestInUse(quest) || !quest.IsReadyToStart(this)) continue;
            Log.Info($"quest added to starting list id = {quest.id}");
            _quest_ready_to_start.Enqueue(quest);
            any = true;
        }
        return any;
    }

    private void StartNextQuest()
    {
        if (QuestScriptInProgress() || !_quest_ready_to_start.TryDequeue(out var quest)) return;
        starting_quests_in_progress = true;
        try
        {
            // One key may have queued it while another one's start was still under way.
            if (quest.one_time_quest && CheckIfQuestWasExecuted(quest.id)) OnStartScriptFinished();
            else StartQuest(quest);
        }
        finally
        {
            starting_quests_in_progress = false;
        }
    }
}
