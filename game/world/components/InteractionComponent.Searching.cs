using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

// What lies in the box before the player.
public sealed partial class InteractionComponent
{
    private const int OBJS_MASK = SnorvConsts.OBJ_MASK;
    private const float UNDERFOOT = 0.45f * SnorvConsts.GRID_SIZE;

    /// <summary>Bodies are longer than what they bump into.</summary>
    private static readonly Vector2 _half_a_body = new(0.5f * SnorvConsts.GRID_SIZE);

    /// <summary>Whoever nearly stands on a body lifts it, wherever he looks.</summary>
    private static readonly Vector2 _at_his_feet = new(SnorvConsts.GRID_SIZE, 0.7f * SnorvConsts.GRID_SIZE);

    /// <summary>So far he reaches by a step aside, unless he looks at something to use.</summary>
    private static readonly Vector2 _about_him = new(2 * SnorvConsts.GRID_SIZE);

    /// <summary>Whoever sits behind a table is spoken to over it, and a guest is lifted over his open grave.</summary>
    private static readonly Vector2 _across_a_table = new(1.2f * SnorvConsts.GRID_SIZE);

    private static readonly Vector2 _touched = new(SnorvConsts.GRID_SIZE);

    private static readonly Predicate<ObjectDefinition> _is_somebody = static kind => kind is { is_sight: false } && kind.IsNPC();
    private static readonly Predicate<ObjectDefinition> _is_of_use = static kind => kind.IsNPC() || kind is { interaction_type: not ObjectDefinition.InteractionType.None, is_sight: false };

    /// <summary>Nothing to use lies ahead, though somebody may stand beside him.</summary>
    private bool _sees_nothing;

    /// <summary>Lies before him, but has to wait until the first guest is buried.</summary>
    private WorldGameObject? _waiting;

    private readonly List<Collider> _hits = [];
    private readonly List<WorldGameObject> _found = [];
    private readonly List<WorldGameObject> _walls = [];

    /// <summary>
    /// Where some things show by a trigger that they are to be used, mere walls don't count, unless he works at them. Twigs
    /// are no such sign: who built a pyre house over them still comes to its door.
    /// </summary>
    public void FindNearestInteractionObj()
    {
        var box = _collider!.Bounds;
        Physics.OverlapBox(box.Center, box.Size, _hits, OBJS_MASK);
        _found.Clear();
        _walls.Clear();
        _waiting = null;
        var has_sign = false;
        foreach (var hit in _hits)
        {
            if (hit.Get<SkipInteraction>() is not null || hit.Node.GetAbove<WorldGameObject>() is not { } owner) continue;
            if (owner.is_player || owner.obj_def is not { } definition || definition.IsNotInteractive(owner)) continue;
            if (owner.is_disabled_in_tutorial)
            {
                _waiting = owner;
                continue;
            }
            (hit.IsTrigger ? _found : _walls).Add(owner);
            has_sign |= hit.IsTrigger && definition.interaction_type != ObjectDefinition.InteractionType.None;
        }
        if (!has_sign) _found.AddRange(_walls);
        else if (components.character.work_gone_to is { } begun && _walls.Contains(begun)) _found.Add(begun);
        if (components.character.has_overhead) FindTakers();
        else if (components.character.work_gone_to is not { } work || IsPickedUp(work)) PreferWhatLiesUnderfoot();
        var beside = FindBeside();
        if (beside is not null) _found.Add(beside);
        _sees_nothing = _found.Count == 0 || beside is not null;
        for (var i = _collisions.Count - 1; i >= 0; i--)
        {
            if (!_found.Contains(_collisions[i])) OnObjectExit(_collisions[i]);
        }
        foreach (var obj in _found) OnObjectEnter(obj);
    }

    /// <summary>A key was pressed, and there is nothing to use it on: perhaps what he looks at has to wait.</summary>
    public void ThinkOfWhatWaits()
    {
        if (nearest is null) _waiting.Alive()?.CheckIfDisabledInTutorial();
    }

    /// <summary>Whoever carries something heavy needn't stand squarely before the place for it.</summary>
    private void FindTakers()
    {
        Physics.OverlapBox(wgo.pos, _about_him, _hits, OBJS_MASK);
        foreach (var hit in _hits)
            if (hit.Node.GetAbove<WorldGameObject>() is { is_player: false } other && !_found.Contains(other) && other.TakesLoad()) _found.Add(other);
    }

    /// <summary>A stick between his boots is meant instead of the boulder that he looks at, though not instead of anything to use.</summary>
    private void PreferWhatLiesUnderfoot()
    {
        if (_found.Exists(static thing => thing.obj_def!.interaction_type != ObjectDefinition.InteractionType.None)) return;
        Physics.OverlapCircle(wgo.pos, UNDERFOOT, _hits, OBJS_MASK);
        foreach (var hit in _hits)
        {
            if (hit.Node.GetAbove<WorldGameObject>() is not { is_disabled_in_tutorial: false } thing || !IsPickedUp(thing)) continue;
            if (Vector2.Distance(thing.pos, wgo.pos) > UNDERFOOT) continue;
            _found.Clear();
            _found.Add(thing);
        }
    }

    private static bool IsPickedUp(WorldGameObject thing) =>
        thing.obj_def is { interaction_type: ObjectDefinition.InteractionType.None, tool_actions.action_tools: [ItemDefinition.ItemType.Hand] };

    /// <summary>Nobody has to be looked at squarely to be spoken to, nor his bed to be lain in, unless something of use lies ahead.</summary>
    private WorldGameObject? FindBeside()
    {
        if (_found.Exists(static thing => !thing.obj_def!.is_sight)) return null;
        if (FindNearestIn(wgo.pos, _about_him, _is_somebody) is { } somebody) return somebody;
        if (_found.Count > 0) return null;
        if (FindNearestIn(AheadOfHim(), _across_a_table, _is_somebody) is { } opposite) return opposite;
        if (components.character.has_overhead) return null;
        // Where somebody else works, the work key would do nothing, and he may want to use it on something else about him.
        return FindNearestIn(wgo.pos, _touched, _is_of_use) is { has_linked_worker: false, player_cant_work: false } touched ? touched : null;
    }

    private Vector2 AheadOfHim() => wgo.pos + components.character.anim_direction.ToVec() * SnorvConsts.GRID_SIZE;

    private WorldGameObject? FindNearestIn(Vector2 center, Vector2 size, Predicate<ObjectDefinition> is_meant)
    {
        Physics.OverlapBox(center, size, _hits, OBJS_MASK);
        WorldGameObject? nearest_one = null;
        foreach (var hit in _hits)
        {
            if (hit.Get<SkipInteraction>() is not null || hit.Node.GetAbove<WorldGameObject>() is not { is_player: false, is_disabled_in_tutorial: false } other) continue;
            if (other.obj_def is not { } kind || !is_meant(kind) || kind.IsNotInteractive(other)) continue;
            if (nearest_one is null || Vector2.DistanceSquared(other.pos, wgo.pos) < Vector2.DistanceSquared(nearest_one.pos, wgo.pos)) nearest_one = other;
        }
        return nearest_one;
    }

    public void FindNearestDrop()
    {
        nearest_drop = null;
        if (components.character.has_overhead) return;      // he lays down what he has before he takes another
        var box = _collider!.Bounds;
        nearest_drop = NearestDropIn(wgo.pos, _at_his_feet) ?? NearestDropIn(box.Center, box.Size + _half_a_body);
        if (nearest_drop is null && (!nearest_wants_key || _sees_nothing)) nearest_drop = NearestDropIn(wgo.pos, _about_him) ?? NearestDropIn(AheadOfHim(), _across_a_table);
        if (nearest_drop is not null && IsSomebodyNearer(nearest_drop)) nearest_drop = null;
    }

    private DropResGameObject? NearestDropIn(Vector2 center, Vector2 size)
    {
        Physics.OverlapBox(center, size, _hits, SnorvConsts.DROPS_MASK);
        DropResGameObject? nearest = null;
        foreach (var hit in _hits)
        {
            if (hit.Get<DropResGameObject>() is not { is_collected: false, is_big: true } drop || drop.res.is_tech_point) continue;
            if (nearest is null || drop.dist_sqr_to_player <= nearest.dist_sqr_to_player) nearest = drop;
        }
        return nearest;
    }

    /// <summary>Who stands beside a body, as Wat does every morning, can still be spoken to, unless the keeper has turned from him to the body.</summary>
    private bool IsSomebodyNearer(DropResGameObject drop) =>
        nearest is { obj_def: { } kind } other && kind.IsNPC() && Vector2.DistanceSquared(other.pos, wgo.pos) < Vector2.DistanceSquared(drop.Node.Position, wgo.pos)
        && (Faces(other.pos) || !Faces(drop.Node.Position));

    /// <summary>It lies within an eighth of a turn of where he looks.</summary>
    private bool Faces(Vector2 place) => Vector2.Dot(Vector2.Normalize(place - wgo.pos), components.character.anim_direction.ToVec()) > 0.7f;

    public void OnObjectEnter(WorldGameObject? obj)
    {
        if (obj != null && !_collisions.Contains(obj)) _collisions.Add(obj);
    }

    public void OnObjectExit(WorldGameObject obj)
    {
        _collisions.Remove(obj);
        if (obj != null) obj.UnprepareForInteraction();
        if (ReferenceEquals(obj, _nearest)) nearest = null;
    }
}
