/*
 * Gives the GUI elements a place for the camp board, which may be null.
 */
namespace Hollowmere;

public partial class GUIElements
{
    public CampBoardGUI? camp_board;
}
