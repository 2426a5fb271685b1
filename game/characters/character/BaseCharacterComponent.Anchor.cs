/*
 * Keeps the anchor as a tag and a flag that says which kind of tag it is; the node is only a
 * cache. The public SetAnchor overloads check the tag and pass it to the private one, which sets
 * all four fields together so that they agree. Reading anchor_obj searches by tag once the cached
 * node is no longer alive.
 */
using Hollowmere.Engine;

namespace Hollowmere;

// The place that a mob stays near. It is saved by its tag and found again when first needed.
public sealed partial class BaseCharacterComponent
{
    public bool anchor_is_wgo;
    public string anchor_obj_gd_point_tag = "";
    public string anchor_obj_wgo_custom_tag = "";

    private Node? _anchor_obj;

    /// <summary>
    /// While nothing is found the cache stays null, so each read searches again.
    /// </summary>
    public Node? anchor_obj => _anchor_obj.Alive() ?? (_anchor_obj = FindAnchor());

    public void SetAnchor(GDPoint? p)
    {
        // A point without a tag could not be found again, so the old anchor stays; null clears it.
        if (p is { gd_tag: "" }) Log.Error($"GD Tag of GDPoint {p.Node.Name} is null!");
        else SetAnchor(p?.Node, p?.gd_tag ?? "", "", is_wgo: false);
    }

    public void SetAnchor(WorldGameObject? w)
    {
        if (w is { custom_tag: "" }) Log.Error($"Custom tag of WGO {w.Node.Name} is null!");
        else SetAnchor(w?.Node, "", w?.custom_tag ?? "", is_wgo: w is not null);
    }

    public void SetAnchor(Node? o)
    {
        if (o is null) SetAnchor(null, "", "", is_wgo: false);
        else if (o.Get<GDPoint>() is { } point) SetAnchor(point);
        else if (o.Get<WorldGameObject>() is { } other) SetAnchor(other);
        else Log.Error($"Can not set anchor: {o.Name} is not GDPoint or WGO!");
    }

    private void SetAnchor(Node? node, string gd_tag, string custom_tag, bool is_wgo) =>
        (_anchor_obj, anchor_obj_gd_point_tag, anchor_obj_wgo_custom_tag, anchor_is_wgo) = (node, gd_tag, custom_tag, is_wgo);

    private Node? FindAnchor()
    {
        if (anchor_is_wgo) return anchor_obj_wgo_custom_tag == "" ? null : WorldMap.GetWorldGameObjectByCustomTag(anchor_obj_wgo_custom_tag)?.Node;
        return anchor_obj_gd_point_tag == "" ? null : WorldMap.GetGDPointByGDTag(anchor_obj_gd_point_tag)?.Node;
    }
}
