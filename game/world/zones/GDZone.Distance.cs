using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

// Sounds that come from a line, such as a brook, and fade away from it. All sizes are in tiles.
public sealed partial class GDZone
{
    public enum DistanceType
    {
        None = 0,
        Point = 1,
        Line = 2,
    }

    public DistanceType distance_counter;
    public Vector2 dist_p1;
    public Vector2 dist_p2;

    /// <summary>How far to both sides the sounds are at their loudest, and how far beyond they can be heard.</summary>
    public float dist_size = 1;
    public float dist_fade_size = 2;

    private Vector2 _p1;
    private Vector2 _line;
    private Vector2 _across;

    public void RecalculateBounds()
    {
        _p1 = Node.Position + dist_p1 * SnorvConsts.GRID_SIZE;
        _line = (dist_p2 - dist_p1) * SnorvConsts.GRID_SIZE;
        var direction = _line == Vector2.Zero ? Vector2.UnitX : Vector2.Normalize(_line);
        _across = new(direction.Y, -direction.X);
    }

    /// <summary>How loud the sounds are at a place, from 0 to 1.</summary>
    public float CalculateDistanceK(float x, float y)
    {
        var way = new Vector2(x, y) - _p1;
        var aside = MathF.Abs(Vector2.Dot(way, _across));
        var along = Vector2.Dot(way, _line) / _line.LengthSquared();
        var band = dist_size * SnorvConsts.GRID_SIZE;
        if (aside <= band && along is >= 0 and <= 1) return 1;
        return MathF.Max(0, 1 - MathF.Abs(aside - band) / SnorvConsts.GRID_SIZE / dist_fade_size);
    }

    protected override void OnStart() => RecalculateBounds();

    protected override void OnUpdate()
    {
        if (!_is_player_inside || distance_counter == DistanceType.None) return;
        if (distance_counter == DistanceType.Point)
        {
            Log.Error("Point not supported");
            distance_counter = DistanceType.None;           // once is enough
            return;
        }
        var at = MainGame.me.player_pos;
        var k = CalculateDistanceK(at.X, at.Y);
        foreach (var sound in sound_loops) SmartAudioEngine.me?.SetSoundVolume(sound, k);
    }
}
