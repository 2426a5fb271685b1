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
public static partial class RoundAndSortComponent
{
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
