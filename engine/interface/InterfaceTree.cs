namespace Hollowmere.Engine;

/// <summary>
/// Who is on the screen, in drawing order. The list is made anew only after something was switched on or off, and ties
/// between boxes are followed only after something moved: an interface at rest costs its drawing and nothing else.
/// </summary>
internal static class InterfaceTree
{
    // Chains of ties that run against the hierarchy need more than one walk; a circle must not hang the frame.
    private const int MostWalks = 8;

    private static readonly List<InterfaceRoot> Roots = [];
    private static readonly List<Layer> Layers = [];
    private static readonly List<Place> Places = [];
    private static readonly List<Box> Tied = [];
    private static Sorted<Widget> drawn = new();
    private static Sorted<HitArea> hit = new();
    private static bool changed, moved;

    /// <summary>A panel and who lies in it; the first of each root stands for the root itself.</summary>
    internal record struct Layer(InterfaceRoot Root, Panel? Panel, int Outer, Clip Clip);

    /// <summary>A box in hierarchy order, with the place of the one around it.</summary>
    internal record struct Place(Box Box, int Outer, float Alpha);

    static InterfaceTree() => FrameLoop.On(Moment.AfterLate, Settle);

    public static void Changed() => changed = moved = true;

    public static void Moved() => moved = true;

    public static void Add(InterfaceRoot root)
    {
        Roots.Add(root);
        Roots.Sort(static (a, b) => a.Order.CompareTo(b.Order));
        Changed();
    }

    public static void Remove(InterfaceRoot root)
    {
        Roots.Remove(root);
        Changed();
    }

    /// <summary>The visible widgets, those in front last.</summary>
    public static ReadOnlySpan<Sorted<Widget>.Item> Drawn { get { Refresh(); return drawn.Items; } }

    /// <summary>What the pointer can meet, those in front last.</summary>
    public static ReadOnlySpan<Sorted<HitArea>.Item> Hit { get { Refresh(); return hit.Items; } }

    public static ref readonly Layer LayerAt(int index) => ref System.Runtime.InteropServices.CollectionsMarshal.AsSpan(Layers)[index];

    public static float AlphaAt(int place) => Places[place].Alpha;

    /// <summary>Works out this frame's alpha of every box and what every panel cuts off.</summary>
    public static void Measure()
    {
        Refresh();
        var places = System.Runtime.InteropServices.CollectionsMarshal.AsSpan(Places);
        foreach (ref var place in places) place.Alpha = place.Box.Alpha * (place.Outer < 0 ? 1 : places[place.Outer].Alpha);
        var layers = System.Runtime.InteropServices.CollectionsMarshal.AsSpan(Layers);
        foreach (ref var layer in layers)
            layer.Clip = layer.Panel is null ? Clip.None : layers[layer.Outer].Clip.Within(layer.Panel, layer.Root);
    }

    /// <summary>Brings everything that is tied to where it belongs. This runs late in each frame in which something moved.</summary>
    public static void Settle()
    {
        for (int walk = 0; moved && walk < MostWalks; walk++)
        {
            moved = false;
            Refresh();
            foreach (var box in Tied) if (box.UpdateAnchorsWhen == AnchorUpdate.Always) box.UpdateAnchors();
        }
        moved = false;
    }

    private static void Refresh()
    {
        if (!changed) return;
        changed = false;
        Layers.Clear();
        Places.Clear();
        Tied.Clear();
        drawn.Clear();
        hit.Clear();
        foreach (var root in Roots)
        {
            Layers.Add(new(root, null, -1, Clip.None));
            Walk(root, root.Node, Layers.Count - 1, -1);
        }
        Span<int> ranks = stackalloc int[Layers.Count];
        RankLayers(ranks);
        drawn.Sort(ranks);
        hit.Sort(ranks);
    }

    private static void Walk(InterfaceRoot root, Node node, int layer, int outer)
    {
        int depth = 0;
        foreach (var behaviour in node.Behaviours)
        {
            if (!behaviour.Running || behaviour is not Box box) continue;
            Places.Add(new(box, outer, 1));
            outer = Places.Count - 1;
            if (box.IsAnchored) Tied.Add(box);
            if (box is Panel panel)
            {
                Layers.Add(new(root, panel, layer, Clip.None));
                layer = Layers.Count - 1;
            }
            if (box is not Widget widget) continue;
            depth = widget.Depth;
            if (widget.IsVisible) drawn.Add(widget, layer, depth, outer);
        }
        foreach (var behaviour in node.Behaviours) if (behaviour is HitArea { Running: true } area) hit.Add(area, layer, depth, outer);
        for (int i = 0; i < node.ChildCount; i++) if (node.Child(i).Active) Walk(root, node.Child(i), layer, outer);
    }

    /// <summary>The layers' places in the drawing order: by root, then depth, then hierarchy.</summary>
    private static void RankLayers(Span<int> ranks)
    {
        Span<(int Root, int Depth, int Layer)> order = stackalloc (int, int, int)[ranks.Length];
        for (int i = 0; i < order.Length; i++) order[i] = (Roots.IndexOf(Layers[i].Root), Layers[i].Panel?.Depth ?? 0, i);
        order.Sort();
        for (int i = 0; i < order.Length; i++) ranks[order[i].Layer] = i;
    }
}

/// <summary>Things of the interface by layer, then depth, then the order of their coming.</summary>
internal sealed class Sorted<T>
{
    private Item[] items = new Item[64];
    private long[] keys = new long[64];
    private int count;

    internal readonly record struct Item(T Thing, int Layer, int Depth, int Place);

    public ReadOnlySpan<Item> Items => items.AsSpan(0, count);

    public void Clear()
    {
        Array.Clear(items, 0, count);
        count = 0;
    }

    public void Add(T thing, int layer, int depth, int place)
    {
        if (count == items.Length)
        {
            Array.Resize(ref items, count * 2);
            Array.Resize(ref keys, count * 2);
        }
        items[count++] = new(thing, layer, depth, place);
    }

    public void Sort(ReadOnlySpan<int> ranks)
    {
        for (int i = 0; i < count; i++) keys[i] = (long)ranks[items[i].Layer] << 48 | (long)(Math.Clamp(items[i].Depth, -32768, 32767) + 32768) << 32 | (uint)i;
        Array.Sort(keys, items, 0, count);
    }
}
