using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Seam: the sprites by name, in collections that load on demand.</summary>
public static partial class EasySpritesCollection
{
    public static void Load(string filename)
    {
    }

    public static void LoadAllAtlasesAsync(string atlases_list_name)
    {
    }
}

/// <summary>Seam: the pictures of all collections.</summary>
public static partial class EasySpriteCollectionManager
{
    public static void EnsureAllAtlasesLoaded(Action on_loaded) => on_loaded();
}

/// <summary>Seam: puts what moves onto whole pixels and into its depth.</summary>
public partial class RoundAndSortComponent : Behaviour
{
    /// <summary>Moves the line on which the object stands, in world units.</summary>
    public float floor_line;
    public int fine_tune_z;

    protected override void OnEnable() => OnMoved();

    protected override void OnMoved() => DoUpdateStuff(false);

    public void OnChangedSprite() => DoUpdateStuff(false);

    public void DoRound() => DoUpdateStuff(false);

    public void DoUpdateStuff(bool force)
    {
        var floor = floor_line + (Node.GetBelow<WorldObjectPart>()?.floor_line ?? 0);
        Node.Depth = Standing.DepthAt(Node.Position.X, Node.Position.Y + floor) + fine_tune_z;
    }

    public static void DisableComponentOnStaticObjects()
    {
    }
}

/// <summary>Seam: puts a part of the interface onto whole pixels, where it does not lie there by itself.</summary>
public partial class PixelPerfectGUI : Behaviour
{
    public void Snap()
    {
    }
}

/// <summary>Seam: lamps and fires.</summary>
public static partial class DynamicLights
{
    public static void SearchForLightsInDestroyedObject(Node go)
    {
    }

    public static void Init()
    {
    }
}

/// <summary>Seam: the shadows at hand.</summary>
public static partial class ShadowsPool
{
    public static void Init()
    {
    }
}

/// <summary>Seam: the shadows that follow the sun.</summary>
public static partial class ObjectDynamicShadow
{
    public static void InitOnGameStart()
    {
    }
}

/// <summary>Seam: a part that lets the player be seen behind it.</summary>
public partial class CanGoTransparent : Behaviour
{
    public void SetAlpha(float a)
    {
    }
}

/// <summary>Seam: lies on the ground and seldom moves.</summary>
public partial class GroundObject : Behaviour
{
    public bool can_move;
}
