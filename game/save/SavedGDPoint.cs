namespace Hollowmere;

/// <summary>Whether a tagged point of the world is switched on.</summary>
public class SavedGDPoint
{
    public string? gd_tag;
    public bool enabled;
}
