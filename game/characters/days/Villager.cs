using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// Somebody who follows his day. He walks where the player could see it, through doors too, and is simply there where
/// nobody looks. Stories come first: whoever is spoken to, sent somewhere or needed in a scene goes on with his day later.
/// </summary>
internal sealed class Villager(string tag_or_id, DayPlan plan)
{
    /// <summary>Tiles.</summary>
    private const float SEEN = 15;
    private const float ARRIVED = 0.6f;
    private const double PATIENCE = 5;
    private const int MOST_FAILURES = 2;
    private const float STROLL_TIME = 0.12f;

    private readonly record struct Leg(GDPoint To, bool Jumps);

    private readonly Queue<Leg> _way = new();
    private WorldGameObject? _wgo;
    private BaseCharacterIdle? _idle;
    private DayPlan.Stay? _stay;
    private GDPoint? _place;
    private WorldGameObject? _stock;
    private string _door = "";
    private GDPoint.IdlePointPrefix _group;
    private float _strolled;
    private double _rests_until;
    private bool _walks;
    private Action? _on_failed;
    private int _failures;

    private WorldGameObject? wgo => _wgo.Alive() ?? (_wgo = DailyLife.IsId(tag_or_id) ? WorldMap.GetWorldGameObjectByObjId(tag_or_id, true) : WorldMap.GetWorldGameObjectByCustomTag(tag_or_id, true));

    public bool HasPlanFor(int day_of_week) => plan.IsFor(day_of_week);

    /// <summary>Puts him where the hour wants him.</summary>
    public void Begin(int day_of_week, float hour)
    {
        if (wgo is not { } who || IsNeeded(who, who.components.character)) return;
        if (_walks) Stop(who.components.character);
        Choose(plan.Find(day_of_week, hour), hour);
        _door = _stay!.door;                    // he will leave by it
        if (_place != null) Arrive(who, _place);
    }

    public void Update(int day_of_week, float hour)
    {
        if (wgo is not { } who || who.components.character is not { enabled: true } character) return;
        if (_walks && !character.WouldTell(_on_failed)) ForgetWay();          // a story has taken him off it: its walk isn't his to stop
        if (IsNeeded(who, character))
        {
            _rests_until = Time.Now + PATIENCE;
            if (_walks) Stop(character);
            return;
        }
        if (_walks || Time.Now < _rests_until) return;
        Choose(plan.Find(day_of_week, hour), hour);
        if (_way.Count == 0)
        {
            if (IsThere(who)) TurnBack(character);
            else Plan(who);
        }
        GoOn(who, character);
    }

    /// <summary>Who strolls about his place, if he does that.</summary>
    private BaseCharacterIdle? IdleOf(WorldGameObject who) => _idle.Alive() ?? (_idle = who.Node.GetBelow<BaseCharacterIdle>());

    private bool IsNeeded(WorldGameObject who, BaseCharacterComponent character) =>
        Borrowed.is_control_taken || Conversation.IsWith(who) || IWindows.me?.IsSpeaking(who.unique_id) == true || who.GetParamInt("stays") > 0
        || (!_walks && character.movement_state is not MovementComponent.MovementState.None && IdleOf(who) is not { state: BaseCharacterIdle.IdleState.Moving });

    private void Choose(DayPlan.Stay stay, float hour)
    {
        if (!ReferenceEquals(stay, _stay))
        {
            _stay = stay;
            _way.Clear();
            GiveBack();
            _group = plan.strolls ? (GDPoint.IdlePointPrefix)GDPoint.IDLE_POINT_PREFIXES.IndexOf(stay.at) : GDPoint.IdlePointPrefix.None;
            if (_group == GDPoint.IdlePointPrefix.None) _place = Point(stay.at);
            else Stroll(stay, hour);
        }
        else if (_group != GDPoint.IdlePointPrefix.None && MathF.Abs(hour - _strolled) > STROLL_TIME) Stroll(stay, hour);
    }

    private void Stroll(DayPlan.Stay stay, float hour)
    {
        _strolled = hour + Chance.Range(0, STROLL_TIME / 2);
        if (IdlePoints.GetStock(_group) is not { } stock || IdlePoints.Take(stock, stay.at, wgo) is not { } free) return;
        GiveBack();
        (_stock, _place) = (stock, Point(free));
        _way.Clear();
    }

    /// <summary>Frees the place that was kept for him, also one that he never reached.</summary>
    private void GiveBack()
    {
        if (_stock.Alive() is { } stock && _place != null) IdlePoints.Free(stock, _place.gd_tag);
        _stock = null;
    }

    private bool IsThere(WorldGameObject who)
    {
        var room = _place?.idle_animation == 0 ? IdleOf(who)?.radius ?? 0 : 0;
        return _place == null || Vector2.Distance(who.pos, _place.Node.Position) < (ARRIVED + room) * SnorvConsts.GRID_SIZE;
    }

    /// <summary>Who sits at a table has looked round at somebody, but not for the whole evening.</summary>
    private void TurnBack(BaseCharacterComponent character)
    {
        if (character.idle_animation != 0 && _place is { direction: not Direction.None }) character.LookAt(_place.direction);
    }

    /// <summary>Finds his way: out of one door and in by another.</summary>
    private void Plan(WorldGameObject who)
    {
        _way.Clear();
        var inside = WorldMap.IsIndoors(who.pos);
        var from = inside && _door != "" ? _door : "";
        var to = _stay!.door;
        if (from != to || (inside && from == ""))
        {
            if (from != "") Through(Point(from), out_of: true);
            if (to != "") Through(Point(to), out_of: false);
        }
        if (_place is { } last) _way.Enqueue(new(last, Jumps: (to != "" && Inner(Point(to)) is null) || (inside && from == "" && to == "")));
        _door = to;
    }

    private void Through(GDPoint? outer, bool out_of)
    {
        if (outer is null) return;
        var inner = Inner(outer);
        if (out_of)
        {
            if (inner is not null) _way.Enqueue(new(inner, false));
            _way.Enqueue(new(outer, true));
            return;
        }
        _way.Enqueue(new(outer, false));
        if (inner is not null) _way.Enqueue(new(inner, true));
    }

    private static GDPoint? Inner(GDPoint? outer) => outer?.next_gd_points.Find(static p => p != null);

    private void GoOn(WorldGameObject who, BaseCharacterComponent character)
    {
        while (_way.TryDequeue(out var leg))
        {
            if (leg.To == null) continue;
            if (!leg.Jumps && !IsInAnotherRoom(who, leg.To) && IsSeen(who.pos, leg.To.Node.Position))
            {
                Walk(who, character, leg);
                return;
            }
            if (_way.Count == 0) Arrive(who, leg.To);
            else Put(who, Step(leg.To));
        }
    }

    private void Walk(WorldGameObject who, BaseCharacterComponent character, Leg leg)
    {
        IdleOf(who)?.StopIdle();
        if (AStarTools.NearestFree(who.pos, false) is { } beside && (character.idle_animation != 0 || Vector2.Distance(beside, who.pos) > SnorvConsts.GRID_SIZE / 2)) Put(who, beside);      // he stands up from a table
        _walks = true;
        character.SetIdleAnimation(0);
        _on_failed = () =>
        {
            ForgetWay();
            _rests_until = Time.Now + PATIENCE;
            if (++_failures > MOST_FAILURES) Arrive(who, leg.To);        // somebody has built a fence
        };
        character.GoTo(Step(leg.To), snap_to_node: true, on_failed: _on_failed, on_complete: () =>
        {
            (_walks, _failures) = (false, 0);
            if (_way.Count == 0) Arrive(who, leg.To);
        });
    }

    private void Stop(BaseCharacterComponent character)
    {
        ForgetWay();
        character.StopMovement();
    }

    private void ForgetWay()
    {
        _walks = false;
        _way.Clear();
    }

    /// <summary>He takes the pose that belongs to the place. Who has time there strolls about it.</summary>
    private void Arrive(WorldGameObject who, GDPoint point)
    {
        var idle = IdleOf(who);
        idle?.StopIdle();
        Put(who, point.Node.Position);
        who.OnCameToGDPoint(point);
        if (point.idle_animation == 0 && idle is { from_the_start: true }) idle.StartIdle();
    }

    private static void Put(WorldGameObject who, Vector2 place)
    {
        who.Node.Position = place;
        who.chunk.RecalculateChunk();
    }

    private static Vector2 Step(GDPoint point) => point.Get<Doorway>() is { } door ? door.doorstep : point.Node.Position;

    /// <summary>A scene has left him indoors, and not behind the door by which he went in.</summary>
    private static bool IsInAnotherRoom(WorldGameObject who, GDPoint goal) =>
        WorldMap.IsIndoors(who.pos) && Vector2.Distance(who.pos, goal.Node.Position) > 2 * SEEN * SnorvConsts.GRID_SIZE;

    /// <summary>Anywhere along the straight way.</summary>
    private static bool IsSeen(Vector2 from, Vector2 to) =>
        MainGame.me.player.Alive() is { } player && player.pos.DistToWay(from, to) < SEEN * SnorvConsts.GRID_SIZE;

    private static GDPoint? Point(string tag) => tag == "" ? null : WorldMap.GetGDPointByGDTag(tag, log_if_null: true);
}
