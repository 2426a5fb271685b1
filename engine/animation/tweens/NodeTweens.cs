/*
 * Starts tweens through Tween.To, which reads the node's value at the first shown step, after any
 * delay.
 */
using System.Numerics;

namespace Hollowmere.Engine;

/// <summary>The everyday tweens of nodes, from wherever the node is.</summary>
public static class NodeTweens
{
    public static Tween MoveTo(this Node node, Vector2 to, float seconds) =>
        Tween.To(node, static n => n.Position, to, seconds, static (n, v) => n.Position = v);

    public static Tween MoveLocallyTo(this Node node, Vector2 to, float seconds) =>
        Tween.To(node, static n => n.LocalPosition, to, seconds, static (n, v) => n.LocalPosition = v);

    /// <summary>
    /// Mixes plain numbers: from 350 to 10 it turns back through 180, not across 0.
    /// </summary>
    public static Tween TurnTo(this Node node, float degrees, float seconds) =>
        Tween.To(node, static n => n.LocalRotation, degrees, seconds, static (n, v) => n.LocalRotation = v);
}
