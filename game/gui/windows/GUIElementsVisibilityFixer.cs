using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Hides all windows as soon as the GUI scene wakes, so that none flashes before it is initialised.</summary>
public sealed class GUIElementsVisibilityFixer : Behaviour
{
    public List<Node> dont_disable = [];
    public List<Node> force_disable = [];

    protected override void OnWake()
    {
        foreach (var window in Node.GetAllBelow<BaseGUI>())
        {
            if (!dont_disable.Contains(window.Node)) window.Node.SetActive(false);
        }
        foreach (var node in force_disable) node.SetActive(false);
    }
}
