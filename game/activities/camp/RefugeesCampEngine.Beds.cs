using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

// High grass and flowers stand all over the field, but not where somebody has dug.
public static partial class RefugeesCampEngine
{
    private const string BED = "refugee_camp_garden_bed";

    private static readonly Vector2 _dug = new Vector2(1.3f, 0.9f) * SnorvConsts.GRID_SIZE;
    private static readonly List<Node> _weeded = [];

    /// <summary>The save knows only the beds, so this is done whenever a game begins, too.</summary>
    public static void ClearBeds()
    {
        foreach (var plant in _weeded) plant.Alive()?.SetActive(true);
        _weeded.Clear();
        var beds = WorldMap.objs.FindAll(static wgo => wgo != null && wgo.obj_id.StartsWith(BED, StringComparison.Ordinal)).ConvertAll(static bed => Rect.Around(bed.pos, _dug));
        if (beds.Count == 0) return;
        foreach (var view in MainGame.me.world_root.GetAllBelow<SpriteView>())
            if (view.Sway > 0 && beds.Exists(bed => bed.Contains(view.Node.Position)) && IsOnlyAPicture(view)) _weeded.Add(view.Node);
        foreach (var plant in _weeded) plant.SetActive(false);
    }

    private static bool IsOnlyAPicture(SpriteView view) => view.Get<Collider>() is null && view.Node.GetAbove<WorldGameObject>() is null;
}
