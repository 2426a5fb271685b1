using System.Numerics;
using Hollowmere;

namespace Kestrune.Port;

/// <summary>Seam: the phone's gamepad bridge. Until it is built there is none, and the window's gamepad is read.</summary>
public sealed class AndroidGamepadInput
{
    public bool Available => false;
    public bool Disconnected => false;
    public Vector2 Left => default;
    public Vector2 Right => default;

    public void BeginFrame()
    {
    }

    public bool Pressed(GamePadButton button) => false;
    public bool Held(GamePadButton button) => false;
}
