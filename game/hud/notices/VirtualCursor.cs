using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>A pointer that the second stick moves about within four bounds.</summary>
public sealed class VirtualCursor : Behaviour
{
    private const float FRAMES_PER_SECOND = 60;

    /// <summary>How far it goes in a sixtieth of a second, in units of the interface.</summary>
    public float speed = 7;

    private Node? _left;
    private Node? _right;
    private Node? _up;
    private Node? _down;

    public void EnableAsMapCursor(Node left, Node right, Node up, Node down)
    {
        (_left, _right, _up, _down) = (left, right, up, down);
        Node.SetActive(true);
    }

    protected override void OnWake()
    {
        if (_left is null) Node.SetActive(false);
    }

    protected override void OnUpdate()
    {
        if (_left == null || _right == null || _up == null || _down == null) return;
        var step = speed * FRAMES_PER_SECOND * Time.UnscaledDelta * Node.Scale.X;
        var to = Node.Position + SnorvInput.GetDirection2() * step;
        Node.Position = new(Math.Clamp(to.X, _left.Position.X, _right.Position.X), Math.Clamp(to.Y, _down.Position.Y, _up.Position.Y));
    }
}
