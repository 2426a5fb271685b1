using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

// Seam: what the shell asks of a world object.
public partial class WorldGameObject
{
    public bool is_body_storage => obj_id.StartsWith("corpse_bed") || obj_id.StartsWith("corpse_fridge");
    public bool is_autopsy_table => obj_id == "autopsi_table" || obj_id.Contains("mf_preparation");
    public bool is_soul_extractor_table => obj_id is "soul_extractor" or "soul_extractor_2" or "soul_extractor_3";
    public bool is_rat_cell => obj_id.StartsWith("rat_cell");

    public static void InitAllWorldWGOs()
    {
    }

    public void TeleportToGDPoint(string tag)
    {
        if (WorldMap.GetGDPointByGDTag(tag, log_if_null: true) is not { } point) return;
        Node.Position = point.Node.Position;
        CameraTools.MoveToPos(Node.Position);
    }

    [Runtime] public bool is_dead;
    [Runtime] public ComponentsManager components = new();

    /// <summary>Where texts about the object appear.</summary>
    public Vector3 bubble_pos => Node.Position3;

    public void Redraw()
    {
    }

    public void CustomUpdate()
    {
    }

    public void CustomFixedUpdate()
    {
    }

    public void CustomLateUpdate()
    {
    }

    public void RefreshPositionCache()
    {
    }

    public void UnEquipItem(Item item)
    {
    }

    public void Say(string text)
    {
    }
}
