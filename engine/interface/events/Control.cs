using System.Numerics;

namespace Hollowmere.Engine;

/// <summary>A part of the interface that the pointer can act on. It needs a <see cref="HitArea"/> and adds one when there is none.</summary>
public abstract class Control : Behaviour
{
    /// <summary>Who is acting: a finger, or one of the mouse's buttons.</summary>
    protected static Press Press => Pointer.Current;

    protected internal override void OnWake()
    {
        Pointer.Start();
        Node.GetOrAdd<HitArea>();
    }

    protected internal virtual void OnHover(bool over) { }
    protected internal virtual void OnPress(bool down) { }

    /// <summary>Pressed and released here without dragging.</summary>
    protected internal virtual void OnClick() { }
    protected internal virtual void OnDoubleClick() { }

    /// <summary>The pointer moves away while pressed. Who answers true gets the drag; else the next control above is asked.</summary>
    protected internal virtual bool OnDragStart() => false;

    /// <summary>How far it went since the last time, in units.</summary>
    protected internal virtual void OnDrag(Vector2 by) { }
    protected internal virtual void OnDragEnd() { }

    /// <summary>The wheel turned; false lets the next control above have it.</summary>
    protected internal virtual bool OnScroll(float steps) => false;

    /// <summary>Takes or loses the keyboard.</summary>
    protected internal virtual void OnSelect(bool selected) { }
}
