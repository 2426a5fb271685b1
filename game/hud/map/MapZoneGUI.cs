using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>A place on the map: its name, or what hides it. Its node is named after the zone.</summary>
public sealed class MapZoneGUI : Behaviour
{
    public Label label = null!;

    /// <summary>The name on its ribbon.</summary>
    public Node shown = null!;
    public Node? hidden;
    public string override_name = "";

    /// <summary>The zone that has taken this one's place, once it is known.</summary>
    public string replaced_by = "";

    public void Draw(string zone_id)
    {
        var is_known = MainGame.me.save.IsWorldZoneKnown(zone_id);
        label.Text = NQL.L(override_name != "" ? override_name : "zone_" + zone_id);
        shown.SetActive(is_known && !(replaced_by != "" && MainGame.me.save.IsWorldZoneKnown(replaced_by)));
        hidden?.SetActive(!is_known);
    }
}
