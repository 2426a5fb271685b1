using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// Finds out what a projectile meets. It looks along the whole way of a frame, so that no wall is too thin and nobody who
/// stands still is passed through.
/// </summary>
public sealed class ProjectileColliderController : Behaviour
{
    private const int LAYERS = 1 << SnorvConsts.DEFAULT_LAYER | 1 << SnorvConsts.CHAR_LAYER;

    private static readonly List<CastHit> _met = [];

    private readonly List<Collider> _skip_colliders = [];
    private ProjectileObject father = null!;
    private Collider? _shape;
    private float _radius;

    public void Init(ProjectileObject father, Collider? shape)
    {
        (this.father, _shape) = (father, shape);
        if (shape is not null) _radius = shape.Bounds.Height / 2;
    }

    public void AddSkipColliders(IEnumerable<Collider> colliders_for_skip) => _skip_colliders.AddRange(colliders_for_skip);

    /// <summary>Shortens the way where something ends or holds the flight.</summary>
    public void Sweep(Vector2 from, ref Vector2 to)
    {
        if (_shape is not { Running: true }) return;
        Physics.CircleCast(from, to, _radius, _met, LAYERS);
        var way = to - from;
        foreach (var hit in _met)
        {
            if (_skip_colliders.Contains(hit.Collider) || ReferenceEquals(hit.Collider, _shape)) continue;
            Meet(hit.Collider);
            if (father.is_flying) continue;
            if (way != Vector2.Zero) to = from + Vector2.Normalize(way) * hit.Distance;
            break;
        }
        _met.Clear();
    }

    private void Meet(Collider other)
    {
        if (other.Node.GetAbove<WorldGameObject>() is not { } wgo) MeetThing(other);
        else if (father.father.Alive() is { } owner && owner.unique_id == wgo.unique_id) _skip_colliders.Add(other);
        else if (other.IsTrigger || (!father.definition!.can_damage_mobs && wgo.obj_def?.IsMob() == true)) _skip_colliders.Add(other);
        else if (wgo.components.combat.enabled)
        {
            _skip_colliders.Add(other);
            Log.Info($"Projectile {father.Node.Name}[{father.id}] is hit to {wgo.Node.Name}[{wgo.obj_id}] combat component.");
            father.OnHitCombat(wgo.components.combat);
        }
        else father.OnHitNonCombat(wgo);
    }

    private void MeetThing(Collider other)
    {
        if (other.IsTrigger) _skip_colliders.Add(other);            // another projectile, or a mark on the ground
        else father.OnHitNonCombat(null);
    }
}
