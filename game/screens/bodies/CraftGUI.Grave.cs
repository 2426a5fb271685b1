namespace Hollowmere;

public partial class CraftGUI
{
    // Seam: mends or takes away what stands on a grave.
    public void OpenAsGrave(WorldGameObject grave_wgo, Item? grave_part, ItemDefinition.ItemType grave_part_type)
    {
    }
}
