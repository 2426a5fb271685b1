/*
 * Throws a burst of technology points out of one place, no more than one per update. Spawn sets
 * how many of each kind are due, OnUpdate picks a kind that still has some whenever a period has
 * passed, and SpawnTechPoint pushes the new drop roughly towards the player. Spawners stay in the
 * static list from Spawn until they are destroyed, so that GetWaiting can report what is still
 * due.
 */
using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Work has taught something: a burst of points, one after the other, flies towards the player.</summary>
public sealed partial class TechPointsSpawner : Behaviour
{
    private const int KINDS = 3;

    private static readonly List<TechPointsSpawner> _all = [];

    public TechPointDrop? prefab;

    /// <summary>Seconds between two points.</summary>
    public float period = 0.1f;

    /// <summary>The weakest and the strongest push.</summary>
    public Vector2 force = new(150, 300);

    /// <summary>In degrees to both sides of the way to the player.</summary>
    public float delta_angle = 60;

    public bool destroy_after_spawn = true;

    private readonly int[] _need_spawn = new int[KINDS];
    private bool _spawning;
    private float _dt;

    /// <summary>What still has to come out, for the save.</summary>
    public static IEnumerable<SerializedTechPointDrop> GetWaiting() =>
        from spawner in _all
        from kind in Enumerable.Range(0, KINDS)
        from _ in Enumerable.Range(0, spawner._need_spawn[kind])
        select new SerializedTechPointDrop { pos = spawner.Node.Position, type = (Type)kind };

    internal static void DestroyAll()
    {
        foreach (var spawner in _all.ToArray()) spawner.Node.Destroy();
        _all.Clear();
    }

    /// <summary>
    /// Replaces the counts instead of adding to them, so a second call drops whatever the first one
    /// still had to give.
    /// </summary>
    public void Spawn(int r, int g, int b)
    {
        (_need_spawn[0], _need_spawn[1], _need_spawn[2]) = (r, g, b);
        (_dt, _spawning) = (0, true);
        if (!_all.Contains(this)) _all.Add(this);
    }

    protected override void OnUpdate()
    {
        if (!_spawning) return;
        _dt += Time.Delta;
        if (_dt <= period) return;
        _dt -= period;
        var kind = Chance.Range(0, KINDS);
        // Steps from an empty kind to the next: with 0, 0 and 2 due and kind 0 drawn, it stops at
        // 2. If the kind is still empty after three steps, the burst is over.
        for (var i = 0; i < KINDS && _need_spawn[kind] <= 0; i++) kind = (kind + 1) % KINDS;
        if (_need_spawn[kind] <= 0)
        {
            _spawning = false;
            if (destroy_after_spawn) Node.Destroy();
            return;
        }
        // Counted off before the attempt, so the burst still comes to an end when no drop can be
        // made.
        _need_spawn[kind]--;
        SpawnTechPoint(kind);
    }

    protected override void OnDestroy() => _all.Remove(this);

    private void SpawnTechPoint(int kind)
    {
        if (TechPointDrop.Spawn(prefab, kind) is not { } point) return;
        point.Node.Position = Node.Position;
        var way = MainGame.me.player.pos - Node.Position;
        // With the player straight to the right the middle angle is 0, and the default spread
        // gives a throw between -60 and 60 degrees.
        var angle = MathF.Atan2(way.Y, way.X) + float.DegreesToRadians(Chance.Range(-delta_angle, delta_angle));
        point.rigid_body.AddImpulse(new Vector2(MathF.Cos(angle), MathF.Sin(angle)) * Chance.Range(force.X, force.Y));
    }
}
