using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Seam: a page to choose in a tutorial window.</summary>
public partial class TutorialItemGUI : Behaviour, IMenuEntry
{
    public GamepadNavigationItem gamepad_item { get; private set; } = null!;

    public void Init(BaseTutorialGUI menu) => gamepad_item = Node.GetOrAdd<GamepadNavigationItem>();

    public void Show()
    {
    }

    public void OnOut(bool animate)
    {
    }
}
