namespace Hollowmere;

// Seam: runs the designers' timed rules.
public partial class GameLogics
{
    public void Update()
    {
    }
}
