/*
 * Moves a drop from its first bounce until it is collected. DoDrop resets the state; then UpdateMe
 * runs down the delays, tries the merge and either bounces the picture or flies the whole drop,
 * while FixedUpdateMe grows the collider and advances the kick. There are two kinds of flight: to
 * a collector held in _target_obj, or to a fixed point while _performing_drop_and_fly is set. A
 * drop starts as a trigger and turns solid when it touches nobody. Flight switches off the kick
 * and makes the body kinematic, and both must be undone together when it ends.
 */
using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

// The life of a drop, frame by frame: hopping, resting, and flying to where it belongs.
public sealed partial class DropResGameObject
{
    /// <summary>In the node's units, as the collider's radius: a new drop is a point that grows to its size.</summary>
    private const float START_COL_RADIUS = 0.001f;
    /// <summary>
    /// Added in each fixed step: a radius of 0.2 is reached from the starting point in 40 steps.
    /// </summary>
    private const float COL_RADIUS_STEP = 0.005f;

    private const float LANDED_SQR = 0.1f;
    private const float HEIGHT_OF_A_FALL = 5, FALLING = 1, APPEARING = 0.3f;
    private const float HALF_A_BODY = 0.58f * K;
    [Names(Target.Sprite)] private const string BODY_SPRITE = "d_body", BONES_SPRITE = "d_bones", LONG_SHADOW = "shadow_22";

    private static readonly List<CastHit> _met = [];

    private WorldGameObject? _target_obj;
    private DropResCurve? _chosen_curve;
    private float _drop_time;
    /// <summary>
    /// True while a new drop still waits for free ground to become solid; a flight clears it too.
    /// </summary>
    private bool _just_spawned;
    private bool _performing_drop_and_fly;
    private bool _flying_without_collider;
    private bool _is_moving;
    private Vector2 _dest_global_pos;
    private Vector2 _move_dir;
    private Node _sprite_tf = null!;
    private Node? _shadow_tf;
    private SpriteView? _shadow_renderer;

    public bool has_target => _target_obj != null;

    public void MakeObjectMove(Vector2 dir)
    {
        _move_dir = dir;
        _is_moving = true;
    }

    /// <summary>It appears high over its place, falls and bounces.</summary>
    public void FallFromAbove()
    {
        if (go_small_drop == null) return;
        go_small_drop.LocalPosition = new(0, HEIGHT_OF_A_FALL);
        go_small_drop.MoveLocallyTo(Vector2.Zero, FALLING).Ease(Ease.OutBounce);
        foreach (var picture in go_small_drop.GetAllBelow<SpriteView>()) Tween.Value(picture, 0f, 1f, APPEARING, static (view, alpha) => view.Alpha = alpha);
    }

    /// <summary>Called by the list in each frame.</summary>
    public void UpdateMe()
    {
        var was_waiting = collect_delay > 0;
        collect_delay -= Time.Delta;
        // The delay keeps falling below zero, so was_waiting limits this to the one frame in which
        // it runs out.
        if (was_waiting && collect_delay <= 0) StopBounce();
        if (_is_moving && !is_collected) Node.Position += _move_dir * Time.Delta;
        if (!_do_merge_done)
        {
            _try_do_merge_after -= Time.Delta;
            if (_try_do_merge_after < 0) DoTryMerging();
        }
        // Has to follow the merge, which may have used up this very drop.
        if (is_collected)
        {
            _target_obj = null;
            return;
        }
        // A flight to a point starts at once, while one to a collector waits for the delay.
        if (_performing_drop_and_fly || (has_target && collect_delay <= 0)) PerformDropMovementLogics();
        else PlayBounce();
    }

    /// <summary>Called by the list in each fixed step.</summary>
    public void FixedUpdateMe(float delta_time)
    {
        if (is_collected) return;
        if (col.Radius < collider_radius) col.Radius = Math.Min(collider_radius, col.Radius + COL_RADIUS_STEP);
        if (is_somebody && kick_component.in_process) LieClearOfWalls();
        kick_component.FixedUpdateComponent(delta_time);
        // A drop on its way to a collector is a trigger on purpose and must not turn solid here.
        if (_just_spawned && col.IsTrigger && !has_target && !IsTouchingAnybody()) BecomeSolid();
    }

    /// <summary>A collector is near: fly to it, if it can take anything.</summary>
    public void ProcessDropCollectorRangeCheck(WorldGameObject collector_wgo, Vector2 char_global_pos)
    {
        if (_performing_drop_and_fly) return;
        var distance = Vector2.DistanceSquared(char_global_pos, Node.Position) / (K * K);
        // Noted before the checks below, because the player's collector also reads it for drops
        // that have a target or are still delayed.
        if (collector_wgo.is_player) dist_sqr_to_player = distance;
        if (has_target || collect_delay > 0 || distance > SnorvConsts.INTERACTIVE_DROPS_RADUIS_SQR) return;
        if (collector_wgo.CanCollectDrop(this) <= 0) return;
        ChangeKickableState(kick_component, false);
        _target_obj = collector_wgo;
        _just_spawned = false;
        SetDropCollectingState(true);
    }

    private void DoDrop(Item drop_item, int selected_curve, bool do_bounce)
    {
        res = drop_item;
        is_collected = false;
        _body = Get<RigidBody>()!;
        ShowItem();
        // A negative index picks a curve at random and one too high takes the last: of three
        // curves, 7 gives index 2.
        _chosen_curve = anim_curves.Count == 0 ? null : anim_curves[selected_curve < 0 ? Chance.Range(0, anim_curves.Count) : Math.Min(selected_curve, anim_curves.Count - 1)];
        // The full radius has to be read before the collider is shrunk below; FixedUpdateMe grows
        // it back to this value.
        collider_radius = col.Radius;
        col.IsTrigger = true;
        if (small_collider_at_start) col.Radius = START_COL_RADIUS;
        _just_spawned = true;
        ChangeKickableState(kick_component, true);
        // Without a bounce the clock starts at its end, so PlayBounce can only show the curve's
        // final height.
        _drop_time = do_bounce ? 0 : bounce_time;
        if (do_bounce) PlayBounce();
        _do_merge_done = false;
        _try_do_merge_after = NOT_MERGING_DROPS_TIME;
    }

    private void ShowItem()
    {
        var big = is_big;
        go_small_drop.TrySetActive(!big);
        go_x2_item.TrySetActive(big);
        col.Enabled = !big;
        if (Get<CapsuleCollider>() is { } capsule) capsule.Enabled = big;
        stack_label.Deactivate();
        if (big) ShowBigItem();
        else ShowSmallItem();
        // Set last, as the two methods above choose which picture the hint hangs on.
        object_transform = _sprite_tf;
    }

    private void ShowBigItem()
    {
        sprite_x2_item!.Sprite = Sprites.Get(FindBigPicture());
        sprite_x2_item.Tint = c_normal;
        if (is_somebody && shdw_spr_x2 != null) shdw_spr_x2.Sprite = Sprites.Get(LONG_SHADOW);
        (_sprite_tf, _shadow_tf, _shadow_renderer) = (sprite_x2_item.Node, shdw_cont_x2, shdw_spr_x2);
    }

    private string FindBigPicture()
    {
        if (res.worker is { } labourer) return LabourerLook.LyingOf(labourer);
        return !is_body ? res.GetIcon() : res.definition!.is_bones ? BONES_SPRITE : BODY_SPRITE;
    }

    private void ShowSmallItem()
    {
        var small_picture = Sprites.Get("d_" + res.id);
        sprite!.Sprite = small_picture;
        // Only one of the two pictures shows: the one made for the ground, or the icon when there
        // is none.
        sprite.Enabled = small_picture != null;
        if (sprite_res_item != null)
        {
            sprite_res_item.Enabled = small_picture == null;
            if (small_picture == null) sprite_res_item.Sprite = Sprites.Get(res.definition?.GetIcon() ?? "i_" + res.id);
        }
        (_sprite_tf, _shadow_tf, _shadow_renderer) = (sprite.Node, shdw_spr_x1.Alive()?.Node, shdw_spr_x1);
        RedrawStackCounter();
    }

    private void PlayBounce()
    {
        if (_chosen_curve is null || _drop_time > bounce_time) return;
        _drop_time += Time.Delta;
        // The last frame usually overshoots; 0.71 of 0.7 seconds is cut to 1, so the curve is
        // shown to its very end.
        ShowHeight(_chosen_curve.curve.At(Math.Min(1, _drop_time / bounce_time)));
    }

    private void StopBounce()
    {
        if (_chosen_curve is null) return;
        _chosen_curve = null;
        if (_sprite_tf.LocalPosition.Length() < 0.0001f) return;
        _sprite_tf.MoveLocallyTo(Vector2.Zero, 0.2f);
    }

    /// <summary>The higher it is, the wider and paler is its shadow.</summary>
    private void ShowHeight(float height)
    {
        _sprite_tf.LocalPosition = new(0, height * bounce_height);
        if (_shadow_tf != null) _shadow_tf.LocalScale = new(height * shadow_size_k + 1);
        // With the default factors, a height of 1 lifts the picture by 0.6, widens the shadow to
        // 1.4 and leaves it half its opacity.
        if (_shadow_renderer != null) _shadow_renderer.Alpha = 1 - 2 * height * shadow_alfa_k;
    }

    private void SetFlyDestination(Vector2 destination, bool fly_without_collider)
    {
        ChangeKickableState(kick_component, false);
        _target_obj = null;
        // Else FixedUpdateMe could make the drop solid in the middle of its flight.
        _just_spawned = false;
        _performing_drop_and_fly = true;
        _dest_global_pos = destination;
        SetDropCollectingState(true);
        _flying_without_collider = fly_without_collider;
        if (fly_without_collider) col.Enabled = false;
    }

    /// <summary>The nearer, the slower: it arrives softly.</summary>
    private void PerformDropMovementLogics()
    {
        // Big things do not come to a collector; only DropAndFly moves them.
        if (is_big && !_performing_drop_and_fly) return;
        var way = (_performing_drop_and_fly ? _dest_global_pos : _target_obj!.Node.Position) - Node.Position;
        var dist = way.Length();
        if (_performing_drop_and_fly || dist < SnorvConsts.DROPS_MAGNET_RADIUS)
        {
            // Slowing down applies only to the player; the 0.2 keeps the drop moving when it is
            // almost there. Other flights keep a constant speed.
            var k = _target_obj != null && _target_obj.is_player ? (dist + 0.2f) * 0.01f * SnorvConsts.INTERACTIVE_DROPS_MAGNET_SPEED_K : 1;
            // Never longer than the way left, so the drop cannot fly past its goal.
            var step = Math.Min(dist, speed * Time.Delta * K * k);
            if (dist > 0.00001f) Node.Position += way / dist * step;
        }
        // The limit is squared: it lands within about 0.32 tiles of the goal and stays there
        // without being moved onto it.
        if (_performing_drop_and_fly && Vector2.DistanceSquared(_dest_global_pos, Node.Position) / (K * K) < LANDED_SQR) Land();
    }

    private void Land()
    {
        _performing_drop_and_fly = false;
        // A big drop keeps its circle off, since ShowItem gave it the capsule instead.
        if (_flying_without_collider) col.Enabled = !is_big;
        ChangeKickableState(kick_component, true);
        SetDropCollectingState(false);
    }

    /// <summary>On its way to somebody it goes through everything.</summary>
    private void SetDropCollectingState(bool collecting)
    {
        _body.Type = collecting ? BodyType.Kinematic : BodyType.Dynamic;
        col.IsTrigger = collecting;
    }

    private static void ChangeKickableState(KickComponent kick, bool kickable)
    {
        kick.enabled = kickable;
        if (kickable) kick.StartComponent();
        kick.OnEnableStateChanged();
    }

    private void OnKickedDropStoped()
    {
        if (is_somebody) LieClearOfWalls();
        if (!is_collected && !has_target && !_performing_drop_and_fly && col.IsTrigger && !IsTouchingAnybody()) BecomeSolid();
    }

    /// <summary>Somebody is longer than what he bumps with: his head and his feet would lie behind the wall of a room. In a gap too narrow for him he lies in its middle.</summary>
    private void LieClearOfWalls()
    {
        // The least and the greatest shift that keep both ends clear. With a wall 0.3 tiles to the
        // left and open ground to the right they are 0.28 and 0.58, so he moves 0.28 to the right.
        // With walls at 0.3 and 0.5 they cross, 0.28 and -0.08, and their mean of 0.1 puts him in
        // the middle.
        var (farthest_left, farthest_right) = (HALF_A_BODY - RoomTowards(-1), RoomTowards(1) - HALF_A_BODY);
        var aside = farthest_left > farthest_right ? (farthest_left + farthest_right) / 2 : Math.Clamp(0, farthest_left, farthest_right);
        Node.Position += new Vector2(aside, 0);
    }

    /// <summary>Up to his length.</summary>
    private float RoomTowards(int side) =>
        Physics.LineCast(Node.Position, Node.Position + new Vector2(side * 2 * HALF_A_BODY, 0), _met, SnorvConsts.WALLS_MASK, triggers: false) > 0 ? _met[0].Distance : 2 * HALF_A_BODY;

    private void BecomeSolid()
    {
        _just_spawned = false;
        col.IsTrigger = false;
    }

    /// <summary>
    /// Measures with the radius reached so far, not the final one; characters count as well as
    /// walls.
    /// </summary>
    private bool IsTouchingAnybody() => Physics.OverlapCircle(Node.Position, col.Radius * K, _walls, POSSIBLE_MASK, triggers: false) > 0;
}
