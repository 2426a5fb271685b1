using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>For what is laid out from the top of the screen to its bottom: on a phone that is lower than that, its last line is still seen.</summary>
public sealed class ShrinksOnLowPhone : Behaviour
{
    private const float HEIGHT = 360;

    protected override void OnEnable()
    {
        if (HostProfile.IsPhone) Node.LocalScale = new(MathF.Min(1, InterfaceRoot.ScreenSize.Y / HEIGHT));
    }
}
