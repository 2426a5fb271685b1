using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>A refugee who lives in the camp.</summary>
public partial class Refugee
{
    [Content] private long _unique_id;
    [Content] private string _home_gd_point_tag = "";

    public long unique_id => _unique_id;

    /// <summary>Tag of the point that the refugee calls home.</summary>
    public string home_gd_point_tag
    {
        get => _home_gd_point_tag;
        set => _home_gd_point_tag = value;
    }
}
