namespace Hollowmere;

public partial class TechPointsSpawner
{
    /// <summary>Kind of a technology point: its place among the point names. Two more kinds exist without a name here.</summary>
    public enum Type
    {
        R = 0,
        G = 1,
        B = 2,
    }
}
