using System.Numerics;

namespace Hollowmere.Engine;

/// <summary>
/// Something that cameras can see. It is drawn by sorting layer, then order, then depth (far ones first), then age.
/// One that neither moves nor changes costs nothing, and one that no camera sees is never asked to draw.
/// </summary>
public abstract class Visual : Behaviour
{
    private bool changed;

    internal Rect LastBounds;
    internal SortKey Key;
    internal SightCell? Cell;
    internal int CellSlot;
    internal int SeenInFrame = -1;

    /// <summary>The height on the screen at which it stands, by which light finds it.</summary>
    internal float Foot;

    [Content] public SortingLayer Layer { get; set { if (field != value) { field = value; Changed(); } } } = SortingLayer.Default;

    /// <summary>Higher ones cover lower ones of the same layer.</summary>
    [Content] public int Order { get; set { if (field != value) { field = value; Changed(); } } }

    /// <summary>Shines by itself: no light or darkness touches it.</summary>
    public bool Shines;

    /// <summary>The upright rectangle that it covers in the world.</summary>
    public Rect Bounds
    {
        get
        {
            if (!Running) return Measure(Node.World);
            Refresh();
            return LastBounds;
        }
    }

    /// <summary>Some camera saw it in this frame.</summary>
    public bool IsSeen => SeenInFrame == Sight.Frame;

    /// <summary>Comes before a camera that sees it starts drawing: the time to draw pictures of one's own.</summary>
    internal virtual void Prepare(SpriteBatch batch) { }

    internal abstract void Draw(SpriteBatch batch);

    /// <summary>What it covers, from its node's world place.</summary>
    protected abstract Rect Measure(in Matrix3x2 world);

    /// <summary>To be called when the bounds or the sorting may have changed.</summary>
    protected internal void Changed()
    {
        if (changed || !Running) return;
        changed = true;
        Sight.Changed.Add(this);
    }

    internal void Refresh()
    {
        if (!changed) return;
        changed = false;
        LastBounds = Measure(Node.World);
        Key = SortKey.Of(this);
        Foot = Node.Depth == 0 ? Node.Position.Y : Standing.FootOf(Node.Position.X, Node.Depth);
        Sight.Place(this, LastBounds);
    }

    protected internal override void OnEnable() => Changed();

    protected internal override void OnMoved() => Changed();

    protected internal override void OnDisable()
    {
        changed = false;                // whoever still has it on a list finds it not running
        Sight.Remove(this);
    }
}

/// <summary>A behaviour beside a visual that wants to know when cameras begin and cease to see it.</summary>
public interface IWatchSight
{
    void OnSeen(bool seen);
}
