namespace Hollowmere;

/// <summary>A window that shows recipe rows.</summary>
public interface CraftGUIInterface
{
    ButtonTipsStr? GetButtonTips();
    GamepadNavigationController? GetGamepadController();
    List<CraftItemGUI> GetItemsList();
    WorldGameObject? GetCrafteryWGO();
}

/// <summary>Decides what a row may make, and makes it.</summary>
public interface CraftInterface
{
    bool CanCraft(CraftDefinition? craft, List<string>? multiquality_ids = null, int amount = 1, List<Item>? override_needs = null);

    bool OnCraft(CraftDefinition craft, Item? try_use_particular_item = null, List<string>? multiquality_ids = null, int amount = 1,
        List<Item>? override_needs = null, WorldGameObject? other_obj_override = null);

    void OnRightClick();
}
