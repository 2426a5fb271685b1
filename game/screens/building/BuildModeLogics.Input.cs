using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

// What the player presses while he builds. Mouse and keys share the pointer: whichever moved last leads it.
public sealed partial class BuildModeLogics
{
    private const float LEAST_MOVE = 0.01f;
    private const float LAMP_RANGE = 5 * SnorvConsts.GRID_SIZE;
    private const float LAMP_INTENSITY = 0.6f;

    /// <summary>White: by candlelight green and red look alike.</summary>
    private static readonly Color _lamp_light = new(0.8f, 0.86f, 0.9f);

    private static readonly (GameKey Key, Vector2 Direction)[] _directions =
        [(GameKey.Left, new(-1, 0)), (GameKey.Right, new(1, 0)), (GameKey.Up, new(0, 1)), (GameKey.Down, new(0, -1))];

    public static IPhoneBuilding? phone { get; set; }

    private PointLight? _lamp;
    private Vector2 _mouse_pos;
    private Vector2 _mouse_dpos;

    public bool is_led_by_keys { get; private set; }

    public bool MouseWasMoved() => _mouse_dpos.LengthSquared() > LEAST_MOVE;

    /// <summary>Who has chosen from the catalogue by key or gamepad goes on that way.</summary>
    public void LeadByKeys(bool by_keys)
    {
        is_led_by_keys = by_keys;
        _mouse_pos = Input.Pointer;
        _mouse_dpos = default;
    }

    private static bool WasCancelPressed() => SnorvInput.GetKeyDown(GameKey.Back) || SnorvInput.GetKeyDown(GameKey.RightClick) || phone?.ConsumeCancel() == true;

    private static bool WasConfirmPressed() =>
        SnorvInput.GetKeyDown(GameKey.Interaction) || SnorvInput.GetKeyDown(GameKey.Select) || phone?.ConsumeConfirm() == true
        || (!SnorvInput.gamepad_active && Input.Touches.Count == 0 && SnorvInput.GetKeyDown(GameKey.LeftClick));

    private void ReadPointer()
    {
        var now = phone?.UpdateBuildCursor(Input.Pointer) ?? Input.Pointer;
        (_mouse_dpos, _mouse_pos) = (_mouse_pos - now, now);
        if (SnorvInput.gamepad_active) is_led_by_keys = true;
        else if (MouseWasMoved() || SnorvInput.GetKeyDown(GameKey.LeftClick)) is_led_by_keys = false;
    }

    private static Vector2 ReadStep()
    {
        var step = Vector2.Zero;
        foreach (var (key, direction) in _directions) if (SnorvInput.GetKeyDown(key)) step += direction;
        return step;
    }

    /// <summary>Where the pointer is now, if it was at a place before. It never leaves the picture.</summary>
    private Vector2 MovePointer(Vector2 place)
    {
        var step = ReadStep();
        if (step != Vector2.Zero) is_led_by_keys = true;
        var camera = MainGame.me.world_cam!;
        if (!is_led_by_keys) place = camera.ToWorld(_mouse_pos);
        else if (camera.Sight.Contains(place + step * BuildGrid.BUILD_GRID_SIZE)) place += step * BuildGrid.BUILD_GRID_SIZE;
        if (phone is not { CanPanBuildCamera: false } || is_led_by_keys) CheckCameraZone(place);
        CarryLamp(place);
        return place;
    }

    /// <summary>At night he sees where he builds.</summary>
    private void CarryLamp(Vector2 place)
    {
        if (_lamp == null)
        {
            _lamp = Node.Create("build lamp", MainGame.me.world_root).Add<PointLight>();
            (_lamp.IsAid, _lamp.Range, _lamp.Intensity, _lamp.Color) = (true, LAMP_RANGE, LAMP_INTENSITY, _lamp_light);
        }
        _lamp!.Node.Position = place;
        _lamp.Node.SetActive(true);
    }
}
