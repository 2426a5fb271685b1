using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>A light that goes with the player.</summary>
public sealed class KeepersCandle : Behaviour
{
    private static readonly Vector2 _hand = new(-16, 48);

    protected override void OnLateUpdate()
    {
        if (MainGame.me.player.Alive() is not { } player) return;
        Node.Position = player.Node.Position + _hand;
        Node.Depth = player.Node.Depth;
    }
}
