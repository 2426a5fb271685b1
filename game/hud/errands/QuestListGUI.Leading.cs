using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

// Which of the errands the arrow follows: the most urgent one, what he has begun, or what he has come near to.
public sealed partial class QuestListGUI
{
    private const float JOURNEY = 65 * SnorvConsts.GRID_SIZE;
    private const float NEIGHBOURHOOD = 15 * SnorvConsts.GRID_SIZE;
    private const float IN_SIGHT = 10 * SnorvConsts.GRID_SIZE;

    /// <summary>Cottage, yard and churchyard lie so near to where the cart stops. He is there for no reason in particular.</summary>
    private const float HOME_GROUND = 22 * SnorvConsts.GRID_SIZE;
    [Names(Target.Place)] private const string HOME = "gd_cart";

    /// <summary>The errands on the list that lead somewhere.</summary>
    private readonly List<Lead> _leads = [];

    /// <summary>Quests whose goals the arrow has shown. When it has been everywhere, it begins anew.</summary>
    private readonly List<string> _left = [];

    private int _day;
    private string? _tracked;

    /// <summary>The errand itself, whichever step it has come to.</summary>
    private string? _under_way;

    private Node? _goal;
    private string _goal_kind = "";

    /// <summary>Where he is under the sky, or would be if he left the house.</summary>
    private Vector2 _here;

    /// <summary>Nobody is sent a long way for what he can't do when he gets there.</summary>
    private Lead? ChooseLead()
    {
        Lead? best = null;
        foreach (var lead in _leads)
        {
            if (_left.Contains(lead.Quest.news) || (lead.Urgency == QuestGoals.NOT_NOW && !lead.IsOfThisPlace)) continue;
            if (GoesBefore(lead, best)) best = lead;
        }
        return best;
    }

    private bool GoesBefore(Lead one, Lead? other)
    {
        if (other is null || one.Urgency == QuestGoals.BURDEN) return true;
        if (other.Urgency == QuestGoals.BURDEN) return false;
        if (CameFor(one, other)) return true;
        if (CameFor(other, one)) return false;
        return one.Urgency > other.Urgency || (one.Urgency == other.Urgency && one.Quest.definition.id == _under_way);
    }

    private void Follow(Lead? lead)
    {
        (_under_way, _tracked, _goal, _goal_kind) = (lead?.Quest.definition.id, lead?.Quest.news, lead?.Goal, QuestGoals.KindOf(lead?.Goal));
        TutorialArrowGUI.Attach(_goal, _tracked);
    }

    /// <summary>What he passed by yesterday may be the most urgent thing today: guests don't grow fresher.</summary>
    private void BeginTheDay()
    {
        if (_day == MainGame.me.save.day) return;
        (_day, _under_way) = (MainGame.me.save.day, null);
        _left.Clear();
    }

    /// <summary>He has been everywhere: the round begins again, and what he left last comes last.</summary>
    private void LeadBack()
    {
        _left.RemoveRange(0, Math.Max(1, _left.Count - 1));
        TutorialArrowGUI.Attach(null, null);
        Redraw();
    }

    private bool HasGoneToBed() => _goal.Alive()?.Get<WorldGameObject>() is { } goal && WorldMap.IsIndoors(goal.pos) && WorldMap.IsInStock(goal);

    private bool HasTravelled()
    {
        if (MainGame.me.player.Alive() is not { } player || WorldMap.IsIndoors(player.pos) || Vector2.Distance(player.pos, _here) < NEIGHBOURHOOD / 2) return false;
        _here = player.pos;
        foreach (var lead in _leads) if (lead.Goal != null && IsOfThisPlace(lead.Goal) != lead.IsOfThisPlace) return true;
        return _goal.Alive() is { } goal && IsAway(goal, JOURNEY);
    }

    /// <summary>He has left home, and it is near him.</summary>
    private bool IsOfThisPlace(Node goal) => !IsAway(goal, IN_SIGHT) && HasLeftHome();

    private bool HasLeftHome() => WorldMap.GetGDPointByGDTag(HOME) is { } home && IsAway(home.Node, HOME_GROUND);

    /// <summary>Who has gone far from one goal to somewhere near another came for that.</summary>
    private bool CameFor(Lead one, Lead other) =>
        one.Line.can_be_done && (IsNearlyAt(one, other) || (IsAway(other.Goal, one.IsOfThisPlace ? NEIGHBOURHOOD : JOURNEY) && !IsAway(one.Goal, NEIGHBOURHOOD)));

    /// <summary>He was on his way there, and would have farther to go back.</summary>
    private bool IsNearlyAt(Lead one, Lead other) =>
        one.Quest.definition.id == _under_way && HasLeftHome() && DistanceTo(one.Goal) < DistanceTo(other.Goal);

    private bool IsAway(Node goal, float distance) => DistanceTo(goal) > distance;

    private float DistanceTo(Node goal) => Vector2.Distance(Doorway.PlaceOutside(goal.Position), _here);

    private sealed record Lead(Node Goal, QuestState Quest, QuestListItemGUI Line, int Urgency, bool IsOfThisPlace);
}
