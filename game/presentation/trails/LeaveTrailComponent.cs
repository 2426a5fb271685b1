/*
 * Decides at each footfall whether a print is left, of which material and how strong. OnStep
 * measures the way since the last accepted step, learns the ground and notes a change of surface,
 * then LeaveTrail fades the material and picks the sprite, and Leave spawns it. Three grounds are
 * kept apart: _ground_under is the present one, _dirty_type the last surface noticed, and
 * _trail_type what the soles print. The list of prints is static, so all characters share one
 * limit.
 */
using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// Footsteps and footprints. Soles carry what they last stepped into a little further, fainter with each print, and a rug
/// wipes them.
/// </summary>
public sealed class LeaveTrailComponent(BaseCharacterComponent ch, string preset_id)
{
    /// <summary>The squared distance between two prints, in world units.</summary>
    public const float LEAVE_TRAIL_DISTANCE = 370;

    private const int MAX_VISIBLE_TRAILS = 72;
    private const float USUAL_DECREASE = 0.9f;
    private const float CLEAN = 0.1f;

    private static readonly List<TrailObject> _all_trails = [];

    private readonly TrailDefinition _trail_definition = Load(preset_id);

    private Vector2 _prev_pos;
    private Vector2 _dir;
    private Ground.GroudType _ground_under;
    private Ground.GroudType _trail_type;
    private Ground.GroudType _dirty_type;
    private float _dirty_amount;
    private Vector2 _foot;

    public bool UpdateTrails { get; set; } = true;

    /// <summary>A foot has been set down.</summary>
    public void OnStep(Vector2 foot)
    {
        if (!UpdateTrails) return;
        _foot = foot;
        var at = ch.wgo.Node.Position;
        _dir = _prev_pos - at;
        var definition = _trail_definition.GetByType(_trail_type);
        // A short step leaves _prev_pos alone, so short steps add up until they are far enough.
        // The limit is squared: 370 means about 19.2 units.
        if (_dir.LengthSquared() < (definition is { custom_trail_dist: true } ? definition.leave_trail_dist : LEAVE_TRAIL_DISTANCE)) return;
        // Must come after _dir is taken and before LeaveTrail, since IsLeft measures the foot from
        // here. Walking up, _dir is (0, -20); a foot 3 to the left gives -60, below 0, so left.
        _prev_pos = at;
        StandOn(WorldMap.GetGroundType(at));
        var printed = _trail_type;
        if (_ground_under != _dirty_type)
        {
            printed = _dirty_type;
            if (SteppedOnANewSurface(_ground_under)) return;
        }
        // The soles carried nothing so far, so they take on the present ground at full strength.
        if (printed == Ground.GroudType.None)
        {
            (_trail_type, _dirty_amount) = (_ground_under, 1);
            if (_ground_under == Ground.GroudType.None) return;
        }
        LeaveTrail();
    }

    /// <summary>True when it was a rug, on which one wipes his boots.</summary>
    public bool SteppedOnANewSurface(Ground.GroudType ground_type)
    {
        var is_rug = ground_type == Ground.GroudType.Rug;
        (_trail_type, _dirty_type, _dirty_amount) = (_dirty_type, ground_type, is_rug ? 0 : 1);
        return is_rug;
    }

    public void LeaveTrail()
    {
        var definition = _trail_definition.GetByType(_trail_type);
        // Only foreign ground wears the soles off. At 0.9 a step, dirt carried onto wood prints 21
        // times; the 22nd step falls to 0.098, below CLEAN, and takes on the wood without
        // printing.
        if (_ground_under != _trail_type) _dirty_amount *= definition is { custom_trail_decrease: true } ? definition.trail_decrease : USUAL_DECREASE;
        if (_dirty_amount < CLEAN) (_trail_type, _dirty_amount) = (_ground_under, 1);
        else if (_trail_type == Ground.GroudType.None) return;
        else if (definition is null) _dirty_amount = 0;
        else if (definition.GetByDirection(_dir, IsLeft(_foot), out var flip) is { } print) Leave(print, flip, definition.color);
    }

    public static void RemoveAllTrailsFromTheScene()
    {
        foreach (var trail in _all_trails) trail.Alive()?.Node.Destroy();
        _all_trails.Clear();
    }

    public static void OnTrailObjectDestroyed(TrailObject trail) => _all_trails.Remove(trail);

    private static TrailDefinition Load(string preset_id)
    {
        if (Resources.Load<TrailDefinition>("Trails/" + preset_id) is { } definition) return definition;
        Log.Error($"Trail preset not found: {preset_id}");
        // An empty definition spares the other methods a null check.
        return new();
    }

    /// <summary>The feet sound when they are set down; here they learn on what.</summary>
    private void StandOn(Ground.GroudType ground)
    {
        if (_ground_under == ground) return;
        _ground_under = ground;
        // A ground without a definition keeps the former sound.
        if (ch.wgo.Get<Footsteps>() is { } steps && _trail_definition.GetByType(ground) is { } definition) steps.step_sound = definition.sound;
    }

    /// <summary>The direction points back to where he came from.</summary>
    private bool IsLeft(Vector2 foot) => _dir.X * (foot.Y - _prev_pos.Y) - _dir.Y * (foot.X - _prev_pos.X) < 0;

    private void Leave(Sprite print, bool flip, Color color)
    {
        var is_outside = EnvironmentEngine.me is not { data.state: EnvironmentEngine.State.Inside };
        if (TrailObject.Spawn(_foot, print, flip, is_outside) is not { } trail) return;
        // The oldest print stands first; it fades out and leaves the list at once, making room for
        // the new one.
        if (_all_trails.Count >= MAX_VISIBLE_TRAILS)
        {
            _all_trails[0].Alive()?.Fade();
            _all_trails.RemoveAt(0);
        }
        _all_trails.Add(trail);
        // Three steps onto foreign ground, 0.729 of the colour's own alpha is left.
        trail.SetColor(color, _dirty_amount * color.A);
    }
}
