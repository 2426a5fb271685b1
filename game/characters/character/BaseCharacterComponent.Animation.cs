/*
 * Turns what the character does and where it looks into animator parameters. SetAnimationState
 * makes one number of a state and, for tools, an item type; SetGlobalState passes it on when it
 * differs from the last. ProcessDirection stores the direction and sends rounded angles, while
 * ProcessMovement chooses walking or idle and sets movement_dir. The last number and the last
 * vector are remembered here, and repeated calls are dropped by comparing with them.
 */
using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

// Where the character looks and what it does, as its animation shows it.
public sealed partial class BaseCharacterComponent
{
    public enum WalkAnimationType
    {
        Standard = 0,
        OverheadItem = 1,
        WithTool = 2,
    }

    public const string GLOBAL_STATE = "global_state";
    public const string SUB_STATE = "sub_state";
    public const string DIRECTION_ANGLE = "direction_angle";
    public const string DIAGONAL_DIR_ANGLE = "diagonal_direction_angle";
    public const string WAS_DAMAGED = "was_damaged";
    public const string WAS_DAMAGED_DIRECTION = "was_damaged_direction";
    public const string WORK_TOOL_NUM = "work_tool_num";
    public const string WALK_TYPE = "walk_type_f";

    private const float ANIM_EPS = 0.1f;
    private const float DEGREES = 57.29578f;
    private const int TOOL_STATES = 100;
    private const int PRAYING = -12;

    private Direction _anim_direction = Direction.Right;
    private CharAnimState _anim_state = CharAnimState.Idle;
    private int _global_state;
    private Vector2 _last_anim_vec_dir;
    private float _anim_dir_angle;
    private float _dir_angle;

    /// <summary>What it stands at to work.</summary>
    private WorldGameObject? _docked_obj { get; set; }

    /// <summary>Where it looks, as the last movement or order said.</summary>
    public Vector2 direction { get; private set; } = new(0, -1);

    public CharAnimState anim_state => _anim_state;
    public Direction anim_direction => _anim_direction;
    public float dir_angle => _dir_angle;
    public float anim_dir_angle => _anim_dir_angle;

    /// <summary>
    /// The Tool state alone is not enough: the tool component must be enabled and playing too.
    /// While this or an attack holds, ProcessDirection refuses to turn the character.
    /// </summary>
    public bool playing_work_animation => components.tool is { enabled: true, playing_animation: true } && _anim_state == CharAnimState.Tool;
    public bool playing_animation => playing_work_animation || _attack.Alive() is { Enabled: true, performing: true };

    public void SetAnimationState(CharAnimState state, ItemDefinition.ItemType item_type = ItemDefinition.ItemType.None)
    {
        _anim_state = state;
        // Each tool gets a number of its own above the plain states: an item type numbered 3 gives
        // 103.
        var value = state == CharAnimState.Tool ? TOOL_STATES + (int)item_type : (int)state;
        // _anim_state is already set by now, so it follows the call even when the number stays the
        // same and the skin and trigger are skipped.
        if (value == _global_state) return;
        if (state == CharAnimState.Tool && wgo.is_player) skin.weapon = MakeOf(wgo.GetEquippedTool(item_type));
        if (state == CharAnimState.Fishing) components.animator.SetTrigger($"use_tool_{value}");
        SetGlobalState(value);
    }

    /// <summary>The one number that the animation goes by.</summary>
    public void SetGlobalState(int new_state)
    {
        if (new_state == _global_state) return;
        _global_state = new_state;
        components.animator.Enabled = true;
        components.animator.SetInteger(GLOBAL_STATE, new_state);
        // The idle animation may have been changed during another state, when SetIdleAnimation
        // only stores it, so it is sent on the return to 0.
        if (new_state == 0) components.animator.SetInteger(SUB_STATE, idle_animation);
    }

    /// <summary>
    /// Sets the remembered number only; the animator is not told here.
    /// </summary>
    public void DeserializeGlobalState(int state) => _global_state = state;

    public void OnStopped() => SetAnimationState(CharAnimState.Idle);

    public void OnStartWalking() => SetAnimationState(CharAnimState.Walking);

    /// <summary>What it does while it stands, such as sitting.</summary>
    public void SetIdleAnimation(int idle_animation)
    {
        this.idle_animation = idle_animation;
        if (_global_state == 0) components.animator.SetInteger(SUB_STATE, idle_animation);
    }

    public void SetWalkAnimationType(WalkAnimationType type) => components.animator.SetFloat(WALK_TYPE, type switch
    {
        WalkAnimationType.Standard => 0,
        WalkAnimationType.OverheadItem => 0.1f,
        WalkAnimationType.WithTool => -0.1f,
        _ => throw new ArgumentOutOfRangeException(nameof(type), type, null),
    });

    public void LookAt(WorldGameObject other) => LookAt(other.Node);
    public void LookAt(Node other) => LookAt(tf.DirTo(other, SnorvConsts.GRID_SIZE));
    public void LookAt(Direction dir) => LookAt(dir.ToVec());
    public void LookAt(Vector2 dir) => ProcessDirection(dir);

    /// <summary>
    /// Without an explicit wish the bubble goes left just when the character faces right.
    /// </summary>
    public bool ShowBubbleToLeft(bool? to_left = null) => to_left ?? _anim_direction == Direction.Right;

    public void ProcessDirection(Vector2 s)
    {
        // A zero vector has no angle, so the last direction is kept.
        if (s == Vector2.Zero || playing_animation) return;
        if (!started) components.StartComponents();
        direction = s;
        // Compared with the last vector sent, not with the last call, so small turns add up until
        // one passes 0.1 on an axis. The exact direction is stored before this in either case.
        if (Math.Abs(s.X - _last_anim_vec_dir.X) < ANIM_EPS && Math.Abs(s.Y - _last_anim_vec_dir.Y) < ANIM_EPS) return;
        _dir_angle = MathF.Atan2(s.Y, s.X) * DEGREES;
        // Rounded to quarter turns here and to eighths for the diagonal parameter: (1, 2) is about
        // 63 degrees, which gives 90 here and 45 there.
        _anim_dir_angle = MathF.Round(_dir_angle / 90) * 90;
        components.animator.SetFloat(DIAGONAL_DIR_ANGLE, MathF.Round(_dir_angle / 45) * 45);
        components.animator.SetFloat(DIRECTION_ANGLE, _anim_dir_angle);
        _last_anim_vec_dir = s;
        _anim_direction = s.ToDirection();
    }

    /// <summary>Walks that way, or stands.</summary>
    public void ProcessMovement(Vector2 s)
    {
        if (s == Vector2.Zero)
        {
            OnStopped();
            // The direction is left alone, so a character that stops keeps looking the way it
            // went.
            movement_dir = Vector2.Zero;
            return;
        }
        OnStartWalking();
        _docked_obj = null;
        // Only the way counts, not the length: (3, 4) becomes (0.6, 0.8).
        movement_dir = Vector2.Normalize(s);
    }

    private void FaceAndWalk(Vector2 dir)
    {
        // Turning comes first because ProcessMovement replaces the Tool state; after it, a work
        // animation would no longer hold the turn back.
        ProcessDirection(dir);
        ProcessMovement(dir);
    }
}
