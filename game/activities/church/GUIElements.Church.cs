/*
 * Holds the sermon's window, through which ChurchPulpit reports its animation's progress.
 */
namespace Hollowmere;

public partial class GUIElements
{
    public PrayCraftGUI? pray_craft;
}
