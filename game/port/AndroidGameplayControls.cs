using System.Numerics;
using Hollowmere;

namespace Kestrune.Port;

/// <summary>Seam: the on-screen touch controls. Until they are built nobody presses them.</summary>
public sealed class AndroidGameplayControls
{
    public readonly List<GameKey> Pressed = [];
    public readonly List<GameKey> Held = [];

    public Vector2 Direction => default;

    /// <summary>A finger of this frame belongs to the controls.</summary>
    public bool CapturedTouch => false;

    public void ReadFrame(bool allowTouchHud)
    {
    }

    public void Reset()
    {
    }
}
