namespace Hollowmere;

/// <summary>What a window says about the object that it was opened for.</summary>
public sealed class UniversalObjectInfo
{
    public string icon = "";
    public string header = "";
    public string descr = "";

    /// <summary>RRGGBBAA.</summary>
    public string icon_color = "72573BFF";

    /// <summary>What the object holds of some things, in their order.</summary>
    public Dictionary<string, int> right_items = [];
}
