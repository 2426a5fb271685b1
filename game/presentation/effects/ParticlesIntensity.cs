using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>The swarm or spray beside it is thick where the player is near, and thins out with the distance.</summary>
public sealed class ParticlesIntensity : Behaviour
{
    /// <summary>In world units. Nearer than the least distance there is all of it, beyond the greatest nothing.</summary>
    public float minDistance = 100;
    public float maxDistanceToObject = 900;

    private ParticleEmitter? _particles;
    private float _initRateOverTime;

    protected override void OnStart()
    {
        _particles = Get<ParticleEmitter>();
        _initRateOverTime = _particles?.Rate ?? 0;
    }

    protected override void OnUpdate()
    {
        if (_particles is null || MainGame.me.player.Alive() is not { } player) return;
        _particles.Rate = RateAt(Vector2.Distance(Node.Position, player.Node.Position));
    }

    private float RateAt(float distance) =>
        distance <= minDistance ? _initRateOverTime : MathF.Max(0, (maxDistanceToObject - distance) / maxDistanceToObject) * _initRateOverTime;
}
