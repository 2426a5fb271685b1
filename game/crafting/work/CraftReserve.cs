namespace Hollowmere;

/// <summary>
/// What one repetition of a craft has taken before it began. It is given up when the repetition is done, and given back
/// when it never is.
/// </summary>
public sealed class CraftReserve
{
    /// <summary>Out of the stores and pockets, as they were.</summary>
    public List<Item> ingredients = [];

    /// <summary>Out of the station itself, such as its fire.</summary>
    public List<Item> from_station = [];

    /// <summary>Out of what lies in the station, such as a body.</summary>
    public List<Item> from_contents = [];

    /// <summary>An ingredient that is only worn.</summary>
    public Item? worn;

    /// <summary>The very thing that is worked on, such as a heart.</summary>
    public Item? subject;

    /// <summary>Ingredients that lie in the station by now, for all to see, as it names them.</summary>
    public List<Item> put_inside = [];

    /// <summary>Its beginning has changed the station.</summary>
    public bool is_begun;
}
