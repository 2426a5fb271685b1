/*
 * Does arithmetic and comparison on whole bags. Results are new bags without negligible named
 * entries. Comparisons rest on IsEnough or on an empty difference, so two bags may each fail to
 * cover the other.
 */
namespace Hollowmere;

public sealed partial class GameRes
{
    public static GameRes operator +(GameRes r1, GameRes r2)
    {
        var sum = r1.Clone();
        foreach (var atom in r2.ToAtomList()) sum.Add(atom);
        sum.RemoveZeroValues();
        return sum;
    }

    public static GameRes operator -(GameRes r1, GameRes r2)
    {
        var difference = r1.Clone();
        foreach (var atom in r2.ToAtomList()) difference.Sub(atom);
        // Atoms carry hp cut to a whole number, so the exact difference is written over it: 5 -
        // 2.5 gives 2.5, not 3.
        foreach (var name in fixed_names) difference.Fixed(name) = r1.Fixed(name) - r2.Fixed(name);
        difference.RemoveZeroValues();
        return difference;
    }

    public static GameRes operator *(GameRes r1, float k)
    {
        var product = new GameRes();
        // Only the names come from the atoms; the value is read exact, so hp 2.5 times 2 is 5, not
        // 4.
        foreach (var atom in r1.ToAtomList()) product.Set(atom.type, r1.Get(atom.type) * k);
        product.RemoveZeroValues();
        return product;
    }

    public static GameRes operator /(GameRes r1, float k) => r1 * (1 / k);

    /// <summary>
    /// Means that r2 covers r1 in full; equal bags pass too.
    /// </summary>
    public static bool operator <(GameRes r1, GameRes r2) => r2.IsEnough(r1);

    public static bool operator >(GameRes r1, GameRes r2) => r1.IsEnough(r2);

    public static bool operator <=(GameRes r1, GameRes r2) => (r2 - r1).IsEmpty() || r2.IsEnough(r1);

    public static bool operator >=(GameRes r1, GameRes r2) => (r1 - r2).IsEmpty() || r1.IsEnough(r2);

    public static bool operator ==(GameRes? r1, GameRes? r2) =>
        ReferenceEquals(r1, r2) || (r1 is not null && r2 is not null && (r1 - r2).IsEmpty());

    public static bool operator !=(GameRes? r1, GameRes? r2) => !(r1 == r2);
}
