using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>With the mouse a thing is carried from its cell, with a finger the list around it scrolls.</summary>
public sealed class ItemCellDrag : Control
{
    protected override bool OnDragStart() => Press.Id < 0;
}
