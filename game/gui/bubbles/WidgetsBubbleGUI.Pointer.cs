using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

// A bubble that belongs to no object of the world: a tooltip, a menu.
public abstract partial class WidgetsBubbleGUI
{
    private Box? _linked_box;

    /// <summary>The bubble stands over this part of a window instead of following the pointer.</summary>
    public void LinkColliderForGamepad(bool for_gamepad, Box? focused)
    {
        if (for_gamepad && focused != null) _linked_box = focused;
    }

    protected void FollowPointer()
    {
        if (_linked_box is null)
        {
            if (Node.GetAbove<InterfaceRoot>() is { } root) UpdateBubble(root.FromScreen(Input.Pointer), use_world_cam: false);
            return;
        }
        if (_linked_box == null)
        {
            DestroyBubble();
            return;
        }
        var area = _linked_box!.Area;
        var middle = area.Center.X;
        UpdateBubble(_linked_box.Node.ToWorld(new Vector2(middle, area.Top)), false, _linked_box.Node.ToWorld(new Vector2(middle, area.Y)));
    }
}
