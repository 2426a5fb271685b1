namespace Hollowmere.Engine;

/// <summary>How a drawn pixel mixes with the one that is there.</summary>
public enum Blend
{
    /// <summary>Covers by its alpha.</summary>
    Normal,
    /// <summary>Adds its light.</summary>
    Add,
    /// <summary>Darkens.</summary>
    Multiply,
    /// <summary>Replaces, alpha included.</summary>
    Replace,
    /// <summary>Keeps the brighter of the two.</summary>
    Strongest,
}
