namespace Hollowmere;

public partial class PlayersTavernEngine
{
    // Seam: the guests take their places.
    public void Init()
    {
    }
}

/// <summary>Seam: the life of the refugee camp.</summary>
public static partial class RefugeesCampEngine
{
    public static void Init()
    {
    }

    public static void DeInit()
    {
    }
}
