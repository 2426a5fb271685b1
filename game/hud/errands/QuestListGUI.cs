using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// What there is to do, on the screen: a line for each visible quest that runs. The tutorial's arrow points at the goal of
/// the first one that has any, and at the next one's when the player has been there and left: what it wants isn't at hand.
/// </summary>
public sealed partial class QuestListGUI : Behaviour, IGUIElement
{
    private const float REFRESH_TIME = 60;
    private const float JOURNEY = 65 * SnorvConsts.GRID_SIZE;
    private const float NEIGHBOURHOOD = 15 * SnorvConsts.GRID_SIZE;

    /// <summary>So many lines at once. The keeper's own page has them all.</summary>
    private const int MOST_QUESTS = 4;

    /// <summary>What he carries comes before everything else.</summary>
    private const int BURDEN = 4;

    public Table table = null!;

    /// <summary>Flares up beside a quest that is new.</summary>
    public Node? new_quest_fx_prefab;

    private readonly List<QuestListItemGUI> _quests = [];
    private readonly List<string> _shown_quests = [];
    private QuestListItemGUI _item_prefab = null!;
    private float _refresh_time;
    private bool _is_below;

    /// <summary>With something over his head the arrow may have another goal.</summary>
    private bool _carries;

    /// <summary>Quests whose goals the arrow has shown. When it has been everywhere, it begins anew.</summary>
    private readonly List<string> _left = [];

    private string? _tracked;
    private WorldGameObject? _goal;

    /// <summary>What is dug, built or taken away becomes something else, and no goal any more.</summary>
    private string? _goal_kind;

    /// <summary>Where he is under the sky, or would be if he left the house.</summary>
    private Vector2 _here;

    public void Init()
    {
        _item_prefab = Node.GetBelow<QuestListItemGUI>(true)!;
        _item_prefab.Node.SetActive(false);
        new_quest_fx_prefab?.SetActive(false);
    }

    public void ResetAtGameStart()
    {
        _shown_quests.Clear();
        _left.Clear();
        _told = 0;
        QuestListItemGUI.ForgetEffects();
    }

    public void Redraw()
    {
        _quests.RemoveAndClear();
        if (_others.Alive() is { } count) count.Node.Remove();
        _others = null;
        var news = new HashCode();
        if (MainGame.me.player.Alive() is { } player) _here = TutorialArrowGUI.PlaceOutside(player);
        WorldGameObject? target = null;
        _tracked = null;
        QuestListItemGUI? followed = null;
        var urgency = -1;
        var is_seventh_day = SeventhDay.is_on;
        foreach (var quest in MainGame.me.save.quests.GetCurrentQuests())
        {
            if (!quest.definition.quest_visible || (is_seventh_day && !quest.definition.is_story)) continue;
            Draw(quest);
            news.Add(quest.news);
            if (_left.Contains(quest.news) || FindGoal(quest) is not { } goal || WorldMap.IsInStock(goal)) continue;
            var its_urgency = FindUrgency(quest.definition);
            if (its_urgency <= urgency && its_urgency != BURDEN && !(urgency != BURDEN && IsForToday(quest.definition) && CameFor(goal, target!))) continue;
            (target, _tracked, followed, urgency) = (goal, quest.news, _quests[^1], its_urgency);
        }
        if (target is null && _left.Count > 1)
        {
            _left.RemoveRange(0, _left.Count - 1);
            Redraw();
            return;
        }
        followed?.ShowFollowed();
        NoticeNews(news.ToHashCode());
        ShowOrHide();
        LeaveRoom(followed);
        (_goal, _goal_kind) = (target, target?.obj_id);
        TutorialArrowGUI.AttachToWGO(target, _tracked);
    }

    protected override void OnUpdate()
    {
        if (!MainGame.game_started) return;
        ShowOrHide();
        FoldWhenRead();
        var carries = MainGame.me.player_char is { has_overhead: true };
        var moves_on = _tracked is not null && GUIElements.me.tutorial_arrow.was_left;
        if ((_refresh_time -= Time.Delta) >= 0 && carries == _carries && !moves_on && _goal.Alive()?.obj_id == _goal_kind && !HasTravelled() && !HasGoneToBed()) return;
        if (carries != _carries) _left.Clear();     // with a guest in his arms he has to go back to where he dug
        else if (moves_on) _left.Add(_tracked!);
        (_refresh_time, _carries) = (REFRESH_TIME, carries);
        Redraw();
    }

    private bool HasGoneToBed() => _goal.Alive() is { } goal && WorldMap.IsIndoors(goal.pos) && WorldMap.IsInStock(goal);

    private bool HasTravelled()
    {
        if (MainGame.me.player.Alive() is not { } player || WorldMap.IsIndoors(player.pos) || Vector2.Distance(player.pos, _here) < NEIGHBOURHOOD / 2) return false;
        _here = player.pos;
        return _goal.Alive() is { } goal && IsAway(goal, JOURNEY);
    }

    /// <summary>Who has gone far from one goal to somewhere near another came for that.</summary>
    private bool CameFor(WorldGameObject goal, WorldGameObject other) =>
        MainGame.me.player_char is { has_overhead: false } && IsAway(other, JOURNEY) && !IsAway(goal, NEIGHBOURHOOD);

    private bool IsAway(WorldGameObject goal, float distance) => Vector2.Distance(TutorialArrowGUI.PlaceOutside(goal), _here) > distance;

    /// <summary>Whoever fights below has to see who comes from the left: only what begins there is told.</summary>
    private void ShowOrHide()
    {
        var is_below = MainGame.me.dungeon_root.Alive() is { dungeon_is_loaded_now: true };
        if (is_below != _is_below)
        {
            _is_below = is_below;
            ShowLines();
        }
        table.Node.SetActive(is_below ? _quests.Exists(static line => line.is_new) : _quests.Count > 0);
    }

    /// <summary>
    /// What can wait does, and then the oldest lines; but neither the newest one, nor the one that the arrow follows. The
    /// last line tells how many.
    /// </summary>
    private void LeaveRoom(QuestListItemGUI? followed)
    {
        _kept = followed ?? _quests.LastOrDefault();
        var waiting = Math.Max(0, _quests.Count - MOST_QUESTS);
        foreach (var old in _quests.SkipLast(1).Where(line => line != followed).OrderByDescending(static line => line.can_wait).Take(waiting)) old.has_no_room = true;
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

    private static int FindUrgency(QuestDefinition quest) => quest switch
    {
        _ when !IsForToday(quest) => 0,
        _ when IsAboutBurden(quest) => BURDEN,
        { arrow_weekday: >= 0 } => 3,
        { is_story: true } => 2,
        { can_wait: false } => 1,
        _ => 0,
    };

    private static bool IsForToday(QuestDefinition quest) => quest.arrow_weekday < 0 || quest.arrow_weekday == MainGame.me.save.day_of_week;

    private static bool IsAboutBurden(QuestDefinition quest) => (quest.arrow_when_carrying != "" && MainGame.me.player_char is { has_overhead: true }) || BeganWithBurden(quest);

    private static bool BeganWithBurden(QuestDefinition quest) => MainGame.me.player_char?.GetOverheadItem() is { } burden && quest.start_key.Contains($"overhead_{burden.id}");

    private static WorldGameObject? FindGoal(QuestState state)
    {
        var quest = state.definition;
        if (state.step > 0) return FindGoal(quest.steps[state.step - 1].arrow_wgo_obj_id, quest.steps[state.step - 1].arrow_wgo_custom_tag);
        var place = quest.arrow_when_carrying == "" ? null : FindNearest(quest.arrow_when_carrying);
        if ((IsAboutBurden(quest) && !BeganWithBurden(quest)) || place?.GetBodyFromInventory() is not null) return place;
        return quest.arrow_when.has_expression && !quest.arrow_when.EvaluateBoolean() ? null : FindGoal(quest.arrow_wgo_obj_id, quest.arrow_wgo_custom_tag);
    }

    private static WorldGameObject? FindGoal(string obj_id, string custom_tag)
    {
        var nearest = obj_id == "" ? null : FindNearest(obj_id);
        return nearest is not null || custom_tag == "" ? nearest : WorldMap.GetWorldGameObjectByCustomTag(custom_tag, true);
    }

    private static WorldGameObject? FindNearest(string obj_id)
    {
        var here = MainGame.me.player.pos;
        return WorldMap.GetWorldGameObjectsByObjId(obj_id).MinBy(wgo => Vector2.DistanceSquared(wgo.pos, here));
    }
}
