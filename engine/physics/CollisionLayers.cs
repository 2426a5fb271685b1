namespace Hollowmere.Engine;

/// <summary>
/// Which of the 32 layers meet, read from the record "collision_layers". What a layer's line doesn't name as passed,
/// or what has no line, meets; one side's word is enough to pass. Queries don't ask this: they name their layers.
/// </summary>
public sealed class CollisionLayers
{
    public sealed class Layer
    {
        public string Name = "";

        /// <summary>The numbers of the layers that it passes through and doesn't notice.</summary>
        public List<int> Passes = [];

        /// <summary>Only asked by queries: passes through everything.</summary>
        public bool PassesAll;
    }

    public Dictionary<int, Layer> Layers = [];

    private uint[]? meets;

    public bool Meet(int a, int b) => ((meets ??= Prepare())[a & 31] >> (b & 31) & 1) != 0;

    private uint[] Prepare()
    {
        var table = new uint[32];
        Array.Fill(table, uint.MaxValue);
        foreach (var (number, layer) in Layers)
            for (int other = 0; other < 32; other++)
                if (layer.PassesAll || layer.Passes.Contains(other))
                {
                    table[number & 31] &= ~(1u << other);
                    table[other] &= ~(1u << number);
                }
        return table;
    }
}
