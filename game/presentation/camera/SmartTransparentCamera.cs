using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Keeps its camera just before somebody, however deep in the picture he stands.</summary>
public sealed class SmartTransparentCamera : Behaviour
{
    public Node? character;
    public float z_shift = -0.7f;

    protected override void OnUpdate()
    {
        if (character != null) Node.Depth = character.Depth + z_shift;
    }
}
