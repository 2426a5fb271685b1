using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// What there is to do, on the screen: a line for each visible quest that runs. The tutorial's arrow points at the goal of
/// the first one that has any, and at the next one's when the player has been there and left: what it wants isn't at hand.
/// </summary>
public sealed partial class QuestListGUI : Behaviour, IGUIElement
{
    /// <summary>Many an errand waits for its hour, and that may be over in a minute.</summary>
    private const float REFRESH_TIME = 10;

    /// <summary>Seconds until the list minds new belongings: what he gathers comes in one by one.</summary>
    private const float SETTLING_TIME = 0.25f;

    /// <summary>So many lines at once. The keeper's own page has them all.</summary>
    private const int MOST_QUESTS = 4;

    public Table table = null!;

    /// <summary>Flares up beside a quest that is new.</summary>
    public Node? new_quest_fx_prefab;

    private readonly List<QuestListItemGUI> _quests = [];
    private readonly List<string> _shown_quests = [];
    private QuestListItemGUI _item_prefab = null!;
    private int _most_quests = MOST_QUESTS;
    private float _refresh_time;
    private bool _is_below;

    /// <summary>With something over his head the arrow may have another goal.</summary>
    private bool _carries;

    /// <summary>What he has in his pockets and on his belt may be what an errand waits for.</summary>
    private int _belongings;

    public void Init()
    {
        _item_prefab = Node.GetBelow<QuestListItemGUI>(true)!;
        _item_prefab.Node.SetActive(false);
        new_quest_fx_prefab?.SetActive(false);
    }

    /// <summary>A small screen has narrower lines, and fewer.</summary>
    public void FitInto(int line_width, int lines)
    {
        (_item_prefab.txt.OverflowWidth, _most_quests) = (line_width, Math.Clamp(lines, SHORT, MOST_QUESTS));
        if (_quests.Count > 0) Redraw();
    }

    public void ResetAtGameStart()
    {
        _shown_quests.Clear();
        _left.Clear();
        _leads.Clear();
        _under_way = null;
        _told = 0;
        QuestListItemGUI.ForgetEffects();
    }

    public void Redraw()
    {
        _quests.RemoveAndClear();
        if (_others.Alive() is { } count) count.Node.Remove();
        _others = null;
        var news = new HashCode();
        BeginTheDay();
        if (MainGame.me.player.Alive() is { } player) _here = Doorway.PlaceOutside(player.pos);
        _leads.Clear();
        var is_seventh_day = SeventhDay.is_on;
        foreach (var quest in MainGame.me.save.quests.GetCurrentQuests())
        {
            if (!quest.definition.quest_visible || (is_seventh_day && !quest.definition.is_story)) continue;
            var goal = QuestGoals.Find(quest);
            Draw(quest);
            if (quest.definition.is_news) news.Add(quest.news);
            if (goal is null) continue;
            var is_shut_away = Doorway.IsShutAway(goal.Position);
            _quests[^1].can_be_done = !is_shut_away && QuestGoals.CanBeDoneNow(quest);
            _leads.Add(new(goal, quest, _quests[^1], is_shut_away ? QuestGoals.NOT_NOW : QuestGoals.FindUrgency(quest, goal), IsOfThisPlace(goal)));
        }
        var lead = ChooseLead();
        if (lead is null && _left.Count > 0)
        {
            LeadBack();
            return;
        }
        lead?.Line.ShowFollowed();
        NoticeNews(news.ToHashCode());
        ShowOrHide();
        LeaveRoom(lead?.Line);
        Follow(lead);
    }

    protected override void OnUpdate()
    {
        if (!MainGame.game_started) return;
        ShowOrHide();
        FoldWhenRead();
        var carries = MainGame.me.player_char is { has_overhead: true };
        if (MainGame.me.player.Alive() is { } keeper && keeper.data.Fingerprint() is var belongings && belongings != _belongings)
            (_belongings, _refresh_time) = (belongings, Math.Min(_refresh_time, SETTLING_TIME));
        var moves_on = _tracked is not null && !_is_below && GUIElements.me.tutorial_arrow.was_left;
        if ((_refresh_time -= Time.Delta) >= 0 && carries == _carries && !moves_on && QuestGoals.KindOf(_goal) == _goal_kind && !HasTravelled() && !HasGoneToBed()) return;
        if (carries != _carries) _left.Clear();     // with a guest in his arms he has to go back to where he dug
        else if (moves_on) _left.Add(_tracked!);
        (_refresh_time, _carries) = (REFRESH_TIME, carries);
        MainGame.me.save.quests.CheckQuestsState();         // what is dug or laid down by now may have been the next step
        Redraw();
    }

    /// <summary>Whoever fights below has to see who comes from the left: only what begins there is told.</summary>
    private void ShowOrHide()
    {
        var is_below = MainGame.me.dungeon_root.Alive() is { dungeon_is_loaded_now: true };
        if (is_below != _is_below)
        {
            _is_below = is_below;
            if (is_below) QuestListItemGUI.ForgetEffects();         // what was new above
            ShowLines();
        }
        table.Node.SetActive(is_below ? _quests.Exists(static line => line.is_new) : _quests.Count > 0);
    }

    /// <summary>
    /// What can't be done now waits, then what may, and then the oldest lines; but neither the story, nor the newest one, nor
    /// those that a folded list keeps. The last line tells how many.
    /// </summary>
    private void LeaveRoom(QuestListItemGUI? followed)
    {
        ChooseKept(followed);
        var waiting = Math.Max(0, _quests.Count - _most_quests);
        foreach (var old in _quests.SkipLast(1).Where(line => !IsKept(line)).OrderBy(static line => line.is_story).ThenBy(static line => line.can_be_done).ThenByDescending(static line => line.can_wait).Take(waiting)) old.has_no_room = true;
        if (_quests.Count > SHORT) _others = _item_prefab.Node.Copy(table.Node, active: true).Get<QuestListItemGUI>()!;
        ShowLines();
    }

    private void Draw(QuestState quest)
    {
        var is_new = Node.Active && !_shown_quests.Contains(quest.news);
        if (is_new) _shown_quests.Add(quest.news);
        var line = _item_prefab.Node.Copy(table.Node, active: true).Get<QuestListItemGUI>()!;
        _quests.Add(line);
        line.Draw(quest, is_new ? new_quest_fx_prefab : null);
    }
}
