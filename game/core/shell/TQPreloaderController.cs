using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Lets the animation of a logo hold up the work behind it, by its events.</summary>
public sealed class TQPreloaderController : Behaviour
{
    public void OnAnimationStarted() => TQPreloader.OnAnimationStarted();
    public void OnAnimationStopped() => TQPreloader.OnAnimationStopped();
}
