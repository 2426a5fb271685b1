/*
 * Two bit masks decide which pictures of a look are seen: bit i of variation stands for picture i,
 * bit i of variation_2 for a whole group of nodes. Choosing and turning change only variation;
 * RedrawVariation then applies both.
 */
namespace Hollowmere;

// A look can offer several pictures of one thing. Those that exclude each other are what building turns through.
public partial class WorldGameObject
{
    /// <summary>The sign bit shows nothing.</summary>
    private const int LAST_BIT = 30;

    public void RedrawVariation()
    {
        if (GetWOP() is not { } part) return;
        if (!part.variation_can_be_none && variation == 0 && part.variations.Count > 1) variation = 1;
        for (var i = 0; i < part.variations.Count; i++) part.variations[i].TrySetActive(Shows(variation, i));
        if (!part.variation_2_can_be_none && variation_2 == 0 && part.variations_2.Count > 1) variation_2 = 1;
        for (var i = 0; i < part.variations_2.Count; i++)
            foreach (var node in part.variations_2[i].list) node.TrySetActive(Shows(variation_2, i));
    }

    public void SetVariationByIndex(int index)
    {
        // Index 2 gives 4. A wrong index gives the sign bit instead of 0, which RedrawVariation
        // could turn into the first picture.
        variation = index is >= 0 and <= LAST_BIT ? 1 << index : int.MinValue;
        RedrawVariation();
    }

    public bool CanBeRotatedWhilePlacing() => GetWOP() is { variations_are_radiobutton: true, variations.Count: > 0 };

    public void NextVariationRadiobutton()
    {
        if (!CanBeRotatedWhilePlacing()) return;
        // Three pictures go 1, 2, 4 and back to 1.
        variation = variation == 0 || variation >= last_variation ? 1 : variation * 2;
        RedrawVariation();
    }

    public void PrevVariationRadiobutton()
    {
        if (!CanBeRotatedWhilePlacing()) return;
        variation = variation switch { 0 => 1, 1 => last_variation, _ => variation / 2 };
        RedrawVariation();
    }

    /// <summary>
    /// Relies on CanBeRotatedWhilePlacing, which fills wop and makes sure of one picture.
    /// </summary>
    private int last_variation => 1 << (wop!.variations.Count - 1);

    /// <summary>
    /// C# shifts an int modulo 32, so without the bound index 32 would follow bit 0.
    /// </summary>
    private static bool Shows(int mask, int index) => index <= LAST_BIT && (mask & (1 << index)) != 0;
}
