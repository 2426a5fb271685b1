/*
 * Gives the actions and conditions of a mob their common access to the mob, its character, the
 * player and the projectile emitter. It all starts from the tree's Owner, which must be set before
 * a task asks: MobCast climbs from there to the WorldObjectPart and on to its parent, and keeps
 * what it finds.
 */
using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Whom the tasks of a mob are about. Looked for until everybody is there.</summary>
public struct MobCast
{
    private WorldGameObject? _self_wgo;
    private WorldObjectPart? _part;

    public WorldGameObject Self(BehaviourTree tree) => _self_wgo ??= Part(tree).parent!;

    public WorldObjectPart Part(BehaviourTree tree) =>
        _part ??= tree.Owner.GetAbove<WorldObjectPart>() ?? throw new InvalidOperationException($"{tree.Owner} thinks, but has no WorldObjectPart");
}

/// <summary>Something that a mob does.</summary>
public abstract class WGOBehaviourAction : ActionTask
{
    /// <summary>
    /// Must not be readonly: MobCast fills its own fields, and on a readonly struct that would
    /// happen to a copy and be lost.
    /// </summary>
    private MobCast _cast;
    private ProjectileEmitter? _projectile_emitter;

    protected WorldGameObject self_wgo => _cast.Self(Tree);
    protected WorldObjectPart self_part => _cast.Part(Tree);
    protected BaseCharacterComponent self_ch => self_wgo.components.character;
    protected static WorldGameObject player_wgo => MainGame.me.player;
    /// <summary>
    /// Switched-off emitters are found too. While there is none, each access searches again.
    /// </summary>
    protected ProjectileEmitter? projectile_emitter => _projectile_emitter ??= self_part.Node.GetBelow<ProjectileEmitter>(inactiveToo: true);

    /// <summary>In tiles.</summary>
    protected Vector2 to_player => self_wgo.DirTo(player_wgo);

    /// <summary>The longer of its two sides, as a unit vector.</summary>
    protected static Vector2 Round(Vector2 d) => Math.Abs(d.X) > Math.Abs(d.Y) ? new(Sign(d.X), 0) : new(0, Sign(d.Y));

    /// <summary>
    /// Zero is returned as it is, because normalizing it would give NaN.
    /// </summary>
    protected static Vector2 Unit(Vector2 d) => d == Vector2.Zero ? d : Vector2.Normalize(d);

    /// <summary>
    /// Zero counts as positive, so Round gives a unit vector even for no distance: (0, 0) becomes
    /// (0, 1).
    /// </summary>
    private static float Sign(float value) => value < 0 ? -1 : 1;
}

/// <summary>Something that a mob wants to know.</summary>
public abstract class WGOBehaviourCondition : ConditionTask
{
    private MobCast _cast;

    protected WorldGameObject self_wgo => _cast.Self(Tree);
    protected BaseCharacterComponent self_ch => self_wgo.components.character;
    protected static WorldGameObject player_wgo => MainGame.me.player;

    protected bool IsNearAnchor(WorldGameObject who, float range)
    {
        if (self_ch.anchor_obj is { } anchor) return who.IsInRange(anchor, range);
        Log.Warning("Anchor is null");
        return false;
    }
}
