/*
 * Forwards the pointer's callbacks to lists of calls, passing this node as the place where a Call
 * begins to look for its target. OnScroll is not overridden, so the wheel is offered to the
 * controls above.
 */
using System.Numerics;

namespace Hollowmere.Engine;

/// <summary>Lists of what to do when the pointer does something here, with any finger or button.</summary>
public sealed class EventTrigger : Control
{
    public List<Call> HoverOver = [], HoverOut = [], Pressed = [], Released = [], Clicked = [], DoubleClicked = [];
    public List<Call> DragStarted = [], Dragged = [], DragEnded = [], Selected = [], Deselected = [];

    protected internal override void OnHover(bool over) => (over ? HoverOver : HoverOut).Run(Node);
    protected internal override void OnPress(bool down) => (down ? Pressed : Released).Run(Node);
    protected internal override void OnClick() => Clicked.Run(Node);
    protected internal override void OnDoubleClick() => DoubleClicked.Run(Node);

    protected internal override bool OnDragStart()
    {
        DragStarted.Run(Node);
        // One call in any of these three lists claims the drag; with all empty, Pointer goes on to
        // ask the controls above, such as a ScrollView.
        return DragStarted.Count + Dragged.Count + DragEnded.Count > 0;
    }

    protected internal override void OnDrag(Vector2 by) => Dragged.Run(Node);
    protected internal override void OnDragEnd() => DragEnded.Run(Node);
    protected internal override void OnSelect(bool selected) => (selected ? Selected : Deselected).Run(Node);
}
