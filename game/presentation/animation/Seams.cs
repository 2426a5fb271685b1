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
