using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>A light that goes with the player. Beside a lamp it pales: two lights at once would wash out his face.</summary>
public sealed class KeepersCandle : Behaviour
{
    private const float PALES = 0.9f;
    private const float SPEED = 4;

    private static readonly Vector2 _hand = new(-16, 48);

    public PointLight flame = null!;
    public float brightness;

    protected override void OnLateUpdate()
    {
        if (MainGame.me.player.Alive() is not { } player) return;
        Node.Position = player.Node.Position + _hand;
        Node.Depth = player.Node.Depth;
        var wanted = brightness * Math.Max(0, 1 - PALES * PointLight.ShineAt(player.Node.Position));
        flame.Intensity += (wanted - flame.Intensity) * Math.Min(1, Time.Delta * SPEED);
    }
}
