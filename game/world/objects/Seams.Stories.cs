namespace Hollowmere;

/// <summary>Seam: the list of what was just picked up.</summary>
public static partial class DropCollectGUI
{
    public static void OnMoneyCollected(float money)
    {
    }
}
