using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// Makes a moving object a character: the player, a villager, a mob, a worker. It faces where it goes, shows what it does
/// in its animation, and carries things. Each file is one side of it.
/// </summary>
public sealed partial class BaseCharacterComponent : MovementComponent
{
    private const int EXECUTION_ORDER = 5;

    private bool _control_enabled;
    private BaseCharacterAttack? _attack;
    private WorldObjectPart? _look_without_attack;
    private BaseCharacterIdle? _idle;
    private BaseCharacterIdle.SerializableCharacterIdle? _serialized_idle_data;

    /// <summary>Whose spawner counts it among its own.</summary>
    public MobSpawner? spawner;

    /// <summary>Where that spawner stands below its parent: saved floors know their mobs by it.</summary>
    public Vector2 spawner_coords;

    /// <summary>Only who has ever idled has something about it to save.</summary>
    public bool idle_used;

    /// <summary>The player's keys move this character.</summary>
    public bool can_be_locally_controlled;

    public PlayerComponent? player => go.GetBelow<PlayerComponent>();

    /// <summary>Whether the player may act; taking it away ends what he is doing.</summary>
    public bool control_enabled
    {
        get => _control_enabled;
        set
        {
            _control_enabled = value;
            if (value || (anim_state == CharAnimState.Idle && !playing_animation)) return;
            SetMovementDir(Vector2.Zero);
            components.tool.TryStop();
        }
    }

    /// <summary>Most people have none, and are asked in every frame: each look is searched once.</summary>
    public BaseCharacterAttack? attack
    {
        get
        {
            if (_attack.Alive() is { } known) return known;
            if (wgo.wop is { } look && ReferenceEquals(look, _look_without_attack)) return null;
            _attack = FindPart<BaseCharacterAttack>();
            _look_without_attack = _attack is null ? wgo.wop : null;
            return _attack;
        }
    }

    public BaseCharacterIdle? idle
    {
        get
        {
            if (_idle == null) _idle = FindPart<BaseCharacterIdle>();
            if (_idle is not null && _serialized_idle_data is { } saved)
            {
                _serialized_idle_data = null;
                _idle.Deserialize(saved);
            }
            return _idle;
        }
    }

    public override int GetExecutionOrder() => EXECUTION_ORDER;

    public override void UpdateEnableState(ObjectDefinition.ObjType obj_type) =>
        enabled = wgo.is_player || obj_type is ObjectDefinition.ObjType.Mob or ObjectDefinition.ObjType.NPC;

    public override void StartComponent()
    {
        if (started) return;
        base.StartComponent();
        on_move_dir = FaceAndWalk;
        attack?.StartComponent();
        idle?.StartComponent();
        overhead_item = null;
        _anim_state = CharAnimState.Idle;
        SetGlobalState((int)CharAnimState.Idle);
        ProcessDirection(direction);
        if (wgo.is_player) StartPlayer();
    }

    public override void UpdateComponent(float delta_time)
    {
        if (wgo.is_player && !player_controlled_by_script) UpdatePlayer();
        if (wgo.is_player) UpdateGuard();
        base.UpdateComponent(delta_time);
        attack?.UpdateComponent(delta_time);
        idle?.UpdateComponent(delta_time);
    }

    /// <summary>The look has changed, and with it what the character can do.</summary>
    public void Recache()
    {
        _attack = null;
        _look_without_attack = null;
        _idle = null;
    }

    public BaseCharacterIdle.SerializableCharacterIdle? SerializeIdle() => _serialized_idle_data ?? (idle_used ? idle?.Serialize() : null);

    /// <summary>Waits until somebody asks for the idle part: the look may not be there yet.</summary>
    public void DeserializeIdle(BaseCharacterIdle.SerializableCharacterIdle? data) => _serialized_idle_data = data;

    public void SetLocalPlayerState(bool is_local_player)
    {
        Log.Info($"SetLocalPlayerState, is_local = {is_local_player}");
        can_be_locally_controlled = is_local_player;
        if (is_local_player && player is { } main_player) MainGame.me.SetMainPlayer(main_player);
        wgo.chunk.always_active = true;
    }

    /// <summary>The spawner no longer counts it.</summary>
    public void LeaveSpawner()
    {
        spawner?.spawned_mobs.Remove(wgo);
        spawner = null;
    }

    private T? FindPart<T>() where T : WorldObjectPartComponent => go.GetBelow<T>(inactiveToo: true);
}
