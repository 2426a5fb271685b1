namespace Hollowmere;

// Seam: how badly the player hears.
public partial class PlayerComponent
{
    public static float GetTextObfuscationChance() => 0;
}

/// <summary>Seam: the list of what was just picked up.</summary>
public static partial class DropCollectGUI
{
    public static void OnMoneyCollected(float money)
    {
    }
}
