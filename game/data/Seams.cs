namespace Hollowmere;

// Seam: runs the designers' timed rules.
public partial class GameLogics
{
    public void Init()
    {
    }

    public void Update()
    {
    }
}
