using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>A cloud of dust over something that has just become something else.</summary>
public sealed class PuffFX : Behaviour
{
    public enum PuffSize
    {
        Small,
        Large,
    }

    private const string TEMPLATE = "puff fx";
    private const float LIFETIME = 2;

    public Node? small, large;

    [Runtime] public WorldGameObject? _linked_wgo;

    /// <summary>Where the object's look says so, else over its middle; the size follows the object's.</summary>
    public static PuffFX? Create(WorldGameObject? wgo, Rect? wgo_bounds = null)
    {
        if (wgo == null)
        {
            Log.Error("PuffFX.Create error: WGO is null");
            return null;
        }
        if (Resources.Load<PuffFX>(TEMPLATE)?.Copy(MainGame.me.world_root) is not { } puff) return null;
        puff._linked_wgo = wgo;
        if (wgo.Node.GetBelow<PuffPoint>(inactiveToo: true) is { } point) puff.Show(point.Node.Position, point.size == PuffSize.Small);
        else
        {
            var bounds = wgo_bounds ?? wgo.GetTotalBounds();
            var tiles = new Vector2(MathF.Round(bounds.Width), MathF.Round(bounds.Height)) / SnorvConsts.GRID_SIZE;
            puff.Show(bounds.Center, tiles.Length() <= 1);
        }
        return puff;
    }

    protected override void OnStart() => Node.Destroy(LIFETIME);

    private void Show(Vector2 place, bool is_small)
    {
        small.TrySetActive(is_small);
        large.TrySetActive(!is_small);
        Node.Position = place;
    }
}

/// <summary>Marks in a look where its cloud of dust rises.</summary>
public sealed class PuffPoint : Behaviour
{
    public PuffFX.PuffSize size;
}
