namespace Hollowmere;

// Seam: what the player has unlocked.
public partial class GameSave
{
    public void LateSaveFixer()
    {
    }
}
