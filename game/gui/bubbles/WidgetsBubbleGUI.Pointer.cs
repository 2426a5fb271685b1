using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

// A bubble that belongs to no object of the world: a tooltip, a menu.
public abstract partial class WidgetsBubbleGUI
{
    private const int GAP = 6;

    /// <summary>So far its frame stands out.</summary>
    private const int FRAME = 7;

    /// <summary>The bubble reaches back over its corner point, which a shelf's rim can bear and a card's price cannot.</summary>
    private const int GAP_TO_CARD = 20;

    private Box? _linked_box;
    private Box? _shelf;

    /// <summary>The bubble stands over this part of a window instead of following the pointer; beside the shelf, if it is one of many things there.</summary>
    public void LinkColliderForGamepad(bool for_gamepad, Box? focused)
    {
        if (!for_gamepad || focused == null) return;
        (_linked_box, _shelf) = (focused, focused.Node.GetAbove<InventoryPanelGUI>()?.Get<Box>());
        if (focused.Get<Tooltip>() is { for_focus_only: true }) _shelf = focused;          // it tells of several things: too tall for above or below
    }

    /// <summary>On a phone the frame grows with the bubble, and would reach under the notch.</summary>
    protected override Rect KeepClear(Rect area) =>
        base.KeepClear(HostProfile.IsPhone && linked_tf == null ? area.Grow(-FRAME * Node.LocalScale.X * InterfaceRoot.UnitPixels) : area);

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
        var area = _linked_box.Area;
        if (_shelf.Alive() is { } shelf)
        {
            StandBeside(shelf, _linked_box.Node.ToWorld(new Vector2(0, area.Top)).Y);
            return;
        }
        var middle = area.Center.X;
        UpdateBubble(_linked_box.Node.ToWorld(new Vector2(middle, area.Top)), false, _linked_box.Node.ToWorld(new Vector2(middle, area.Y)));
    }

    /// <summary>On the side of the screen that has more room.</summary>
    private void StandBeside(Box shelf, float top)
    {
        try_show_to_left = Node.GetAbove<InterfaceRoot>()!.ToScreen(shelf.Node.ToWorld(shelf.Area.Center)).X > (Screen.Width / 2) + 1;
        try_show_to_right = !try_show_to_left;
        var gap = shelf == _linked_box ? GAP_TO_CARD : GAP;
        var edge = try_show_to_left ? shelf.Area.X - gap : shelf.Area.Right + gap;
        var place = shelf.Node.ToWorld(new Vector2(edge, 0)) with { Y = top };
        UpdateBubble(place, false, place);
    }
}
