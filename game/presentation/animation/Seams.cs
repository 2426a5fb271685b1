using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Seam: never changes its active state.</summary>
public partial class AlwaysActiveOrInactive : Behaviour
{
    public bool should_be_active = true;

    public void UpdateState() => Node.SetActive(should_be_active);
}

/// <summary>Seam: lets objects copy each other's animation.</summary>
public static partial class MimicAnimationController
{
    public static void Init()
    {
    }
}

/// <summary>Seam: footprints.</summary>
public static partial class LeaveTrailComponent
{
    public static void RemoveAllTrailsFromTheScene()
    {
    }
}

/// <summary>Seam: a cloud where one thing becomes another.</summary>
public static partial class PuffFX
{
    public static void Create(WorldGameObject wgo, Rect bounds)
    {
    }
}

/// <summary>Seam: the way in which something goes, such as a tree that falls.</summary>
public partial class DisappearingAnimation : Behaviour
{
    public void Play(Action on_done) => on_done();
}
