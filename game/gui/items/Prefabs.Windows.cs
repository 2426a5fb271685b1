/*
 * Finds prefabs by name, asking Load anew at each read.
 */
namespace Hollowmere;

public sealed partial class Prefabs
{
    public static BaseItemCellGUI? item_cell => Load<BaseItemCellGUI>("Base Item Cell");
    public static TechPointsDrop? tech_points_drop => Load<TechPointsDrop>("tech points drop", asleep: false);
}
