using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// Lets the player walk: takes the direction from the input, moves the body and turns the picture. Its names and
/// numbers are those of all characters, whose movement and character components will take it over.
/// </summary>
public sealed class PlayerFigure : Behaviour
{
    /// <summary>Up and down are farther away than they look.</summary>
    private const float VERTICAL_K = 0.8f;

    private const int WALKING = -1;
    private const int IDLE = 0;

    /// <summary>Tiles a second.</summary>
    public float speed = SnorvConsts.PLAYER_SPEED;

    public bool control_enabled = true;

    private RigidBody _body = null!;
    private Animator _animator = null!;
    private Vector2 _movement_dir;

    /// <summary>Where the figure looks.</summary>
    public Vector2 direction { get; private set; } = new(0, -1);

    /// <summary>What the ground sounds like underfoot.</summary>
    public string step_sound = "step_grass";

    /// <summary>A foot touches the ground.</summary>
    public event Action? on_step;

    /// <summary>Called by the walking animation.</summary>
    public void OnStep()
    {
        Audio.Play(step_sound);
        on_step?.Invoke();
    }

    protected override void OnWake()
    {
        _body = Get<RigidBody>()!;
        _animator = Node.GetBelow<Animator>()!;
    }

    protected override void OnUpdate()
    {
        var wanted = control_enabled && !MainGame.paused ? SnorvInput.GetDirection() : Vector2.Zero;
        _movement_dir = wanted == Vector2.Zero ? wanted : Vector2.Normalize(wanted);
        if (wanted != Vector2.Zero) LookAlong(wanted);
        _animator.SetInt("global_state", wanted == Vector2.Zero ? IDLE : WALKING);
    }

    protected override void OnFixedUpdate()
    {
        if (_movement_dir == Vector2.Zero) return;
        var step = _movement_dir * new Vector2(1, VERTICAL_K) * speed * SnorvConsts.GRID_SIZE * Time.Delta;
        _body.MovePosition(_body.Position + step);
    }

    private void LookAlong(Vector2 dir)
    {
        direction = dir;
        var angle = MathF.Atan2(dir.Y, dir.X) * (180 / MathF.PI);
        _animator.SetFloat("direction_angle", MathF.Round(angle / 90) * 90);
        _animator.SetFloat("diagonal_direction_angle", MathF.Round(angle / 45) * 45);
    }
}
