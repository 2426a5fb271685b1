/*
 * Decides which running quests are over and deals with their ends one after another.
 * CheckQuestsState moves each decided quest from the running list to _ending_quests; EndNextQuest
 * takes one from there, and EndQuest records it, rewards it and starts its script.
 * OnEndScriptFinished then clears the flag and calls EndNextQuest again, until the list is empty.
 * ForceQuestEnd skips that list and ends a running quest at once.
 */
using Hollowmere.Engine;

namespace Hollowmere;

public partial class QuestSystem
{
    private const string FINISHED_KEY = "quest_finished";

    /// <summary>Their outcome is decided, but not yet dealt with. The last one comes first.</summary>
    private readonly List<QuestState> _ending_quests = [];

    public void OnEndScriptFinished()
    {
        ending_quests_in_progress = false;
        EndNextQuest();
    }

    /// <summary>Looks how the running quests stand. A quest that is both failed and won has failed.</summary>
    public void CheckQuestsState()
    {
        var went_on = false;
        // The index moves only past a quest that keeps its place. With A, B, C running and A gone
        // on a step, the list becomes B, C, A: index 0 is now B, and A is judged once more at the
        // end, where GoOn is false unless its step has changed again.
        for (var i = 0; i < _currnet_quests.Count;)
        {
            var quest = _currnet_quests[i];
            if (quest.is_set_aside)
            {
                i++;
                continue;
            }
            quest.state = GetProgress(quest);
            if (i >= _currnet_quests.Count || !ReferenceEquals(_currnet_quests[i], quest)) continue;     // the triggers themselves ended one
            if (quest.state == QuestState.State.InProgress)
            {
                went_on |= quest.SeeIfReady();
                if (quest.GoOn())
                {
                    _currnet_quests.RemoveAt(i);             // it has news, and those stand last
                    _currnet_quests.Add(quest);
                    went_on = true;
                }
                else i++;
                continue;
            }
            _ending_quests.Add(quest);
            _currnet_quests.RemoveAt(i);
        }
        if (went_on) list_changed?.Invoke();
        EndNextQuest();
    }

    public void ForceQuestEnd(string quest_id, bool succesfull_finish)
    {
        Log.Info($"Force Quest end id = {quest_id}, succesfull_finish = {succesfull_finish}");
        var quest = _currnet_quests.Find(quest => quest.definition.id == quest_id);
        if (quest == null)
        {
            Log.Info("Couldn't find quest to finish");
            return;
        }
        _currnet_quests.Remove(quest);
        quest.state = succesfull_finish ? QuestState.State.Succeeded : QuestState.State.InProgress;
        EndQuest(quest);
    }

    public static void GiveReward(bool succeed, QuestDefinition quest) =>
        MainGame.me.player.Alive()?.AddToParams(succeed ? quest.rew_on_success_params : quest.rew_on_fail_params);

    /// <summary>
    /// The lapse is asked last, so a quest won late still succeeds. Begun on day 3 with lasts 2,
    /// its last day is 3 + 2 - 1 = 4, and it fails from day 5 on, though not during a conversation.
    /// </summary>
    private static QuestState.State GetProgress(QuestState quest) =>
        quest.definition.IsFailed() ? QuestState.State.Failed
        : quest.definition.IsSucceed() ? QuestState.State.Succeeded
        : quest.HasLapsed() && !Conversation.is_under_way ? QuestState.State.Failed          // he may be bringing it just now
        : QuestState.State.InProgress;

    private void EndNextQuest()
    {
        if (_ending_quests.Count == 0 || QuestScriptInProgress()) return;
        ending_quests_in_progress = true;
        var quest = _ending_quests[^1];
        // Taken off before EndQuest, which comes back here for the next one.
        _ending_quests.RemoveAt(_ending_quests.Count - 1);
        EndQuest(quest);
    }

    private void EndQuest(QuestState quest)
    {
        Log.Info($"EndQuest #{quest.definition.id}, success = {quest.state}");
        try
        {
            if (quest.state == QuestState.State.Succeeded) OnQuestSucceed(quest.definition);
            else OnQuestFailed(quest.definition);
        }
        finally
        {
            // Runs even when a reward or script throws, so the flag is cleared. Ends still waiting
            // are dealt with inside this call, before the key below is raised for this quest.
            OnEndScriptFinished();
        }
        MainGame.me.save.quests.CheckKeyQuests(FINISHED_KEY);
        list_changed?.Invoke();
    }

    /// <summary>Once, however often it comes again: a long life would fill the save with them.</summary>
    private static void NoteEnd(List<string> ended, QuestDefinition quest)
    {
        if (!ended.Contains(quest.id)) ended.Add(quest.id);
    }

    private void OnQuestSucceed(QuestDefinition quest)
    {
        Log.Info($"OnQuestSucceed {quest.id}");
        // Noted first, so expressions and script already find the quest among the succeeded ones.
        NoteEnd(_succed_quests, quest);
        if (quest.quest_visible) Sounds.PlaySound("quest_done");
        GiveReward(true, quest);
        quest.ExpressionsSuccess();
        quest.StartSucceedScript();
    }

    private void OnQuestFailed(QuestDefinition quest)
    {
        Log.Info($"OnQuestFailed {quest.id}");
        NoteEnd(_failed_quests, quest);
        GiveReward(false, quest);
        quest.ExpressionsFail();
        quest.StartFailedScript();
    }
}
