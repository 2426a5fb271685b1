/*
 * Gives GUIElements the fishing window, where the distance bar and its zones find it.
 */
namespace Hollowmere;

public partial class GUIElements
{
    public FishingGUI fishing = null!;
}
