using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>An entry of a window that is a list of entries.</summary>
public interface IMenuEntry
{
    Node Node { get; }
    GamepadNavigationItem gamepad_item { get; }

    /// <summary>Neither hovered nor focused.</summary>
    void Show();
    void OnOut(bool animate);
}
