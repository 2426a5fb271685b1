namespace Hollowmere.Engine;

/// <summary>A named layer of drawing. All of them, from the lowest to the highest, stand in <c>content/data/sorting_layers.yaml</c>.</summary>
[Shared]
public sealed class SortingLayer
{
    private static List<SortingLayer>? all;
    private static SortingLayers? source;

    public string Name = "default";

    /// <summary>Lies on the ground: shadows fall on it, and light finds each of its pixels where it is drawn.</summary>
    public bool Flat;

    /// <summary>Is no picture but darkness on the ground; where shadows overlap, only the darkest counts.</summary>
    public bool Shadows;

    /// <summary>Its place among the others, from 0 up.</summary>
    public int Index { get; private set; }

    public static SortingLayer Default { get; } = new();

    public static IReadOnlyList<SortingLayer> All
    {
        get
        {
            var file = Resources.Load("sorting_layers") as SortingLayers;
            if (all is null || !ReferenceEquals(file, source)) (all, source) = (Number(file?.Layers ?? []), file);
            return all;
        }
    }

    /// <summary>The layer of a name, or the default one when the content has none of that name.</summary>
    public static SortingLayer Named(string name)
    {
        foreach (var layer in All) if (layer.Name == name) return layer;
        return Default;
    }

    internal static void Register() => ContentText.Read(static name =>
        Named(name) is var layer && layer.Name == name ? layer : throw new ArgumentException($"there is no sorting layer \"{name}\""));

    private static List<SortingLayer> Number(List<SortingLayer> listed)
    {
        // The default layer is one object, whether it is used before or after the file is read.
        int place = listed.FindIndex(l => l.Name == Default.Name);
        if (place < 0) listed.Add(Default); else listed[place] = Default;
        for (int i = 0; i < listed.Count; i++) listed[i].Index = i;
        return listed;
    }

    public override string ToString() => Name;
}

/// <summary>The content file that lists the sorting layers.</summary>
public sealed class SortingLayers
{
    public List<SortingLayer> Layers = [];
}
