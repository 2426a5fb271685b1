/*
 * Pairs each tile with the weight at the same index and picks one by running through the weights.
 * Adding and removing touch both lists together, since lists of unequal length make GetRandomWSO
 * return null.
 */
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Tiles for the same purpose, some likelier than others.</summary>
[Shared]
public sealed class WSOList
{
    public List<WorldSimpleObject> wso_list = [];
    public List<float> weights = [];

    public bool IsCorrectWSOList() => wso_list is not null && weights is not null && wso_list.Count == weights.Count;

    public void AddWSO(WorldSimpleObject? wso, float weight)
    {
        if (weight < 0 || wso is null) return;
        wso_list.Add(wso);
        weights.Add(weight);
    }

    public void RemoveWSO(WorldSimpleObject wso)
    {
        if (!IsCorrectWSOList() || wso_list.IndexOf(wso) is not (>= 0 and var index)) return;
        wso_list.RemoveAt(index);
        weights.RemoveAt(index);
    }

    public float SumOfWeights()
    {
        var sum = 0f;
        foreach (var weight in weights) sum += weight;
        return sum;
    }

    /// <summary>Draws from the level's own chance, but not for a single tile.</summary>
    public WorldSimpleObject? GetRandomWSO()
    {
        if (!IsCorrectWSOList() || wso_list.Count == 0) return null;
        if (wso_list.Count == 1) return wso_list[0];
        var drawn = Dungeon.RandomRange(0f, SumOfWeights());
        var sum = 0f;
        for (var i = 0; i < weights.Count; i++)
        {
            sum += weights[i];
            // Weights 1 and 3 sum to 4: a draw of 0.9 gives the first tile, and 1.0 already the
            // second.
            if (sum > drawn) return wso_list[i];
        }
        // Reached when the draw equals the sum, through rounding or because all weights are zero.
        return wso_list[^1];
    }
}
