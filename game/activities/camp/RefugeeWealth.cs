namespace Hollowmere;

/// <summary>How well a meal was: 1 is enough, 2 more than anybody could want.</summary>
public readonly record struct RefugeeWealth(float water_satiety_coeff, float energy_satiety_coeff, int refugees_count);

/// <summary>Some meals of one kind.</summary>
public sealed class SimplifiedItem(string id, int count, float give_energy)
{
    public readonly string id = id;
    public readonly float give_energy = give_energy;
    public int count = count;
}
