using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>A named area of the world that knows what stands in it.</summary>
public partial class WorldZone : Behaviour
{
    public string id = "";

    /// <summary>When set, its bounds are the zone's.</summary>
    public Collider? whole_zone_collider;

    /// <summary>What the camera looks at; the zone itself if there is none.</summary>
    [Content] private Node? _custom_zone_center;

    public Node center_tf => _custom_zone_center.Alive() ?? Node;

    /// <summary>Music and sounds while the player is here.</summary>
    public string ovr_music = "";
    public List<string> smart_sounds = [];
}
