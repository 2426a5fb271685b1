namespace Hollowmere;

// Seam: what speech asks of a character.
public partial class BaseCharacterComponent
{
    public bool ShowBubbleToLeft(bool? to_left) => to_left ?? false;
}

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
