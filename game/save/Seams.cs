namespace Hollowmere;

// Seam: brings the save of an older release up to date.
public partial class GameSave
{
    public void LateSaveFixer()
    {
    }
}
