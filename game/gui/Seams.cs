using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Seam: a text that comes when the pointer rests.</summary>
public partial class Tooltip : Behaviour
{
    public void Init()
    {
    }

    public void SetData(List<BubbleWidgetData>? tooltip_datas)
    {
    }
}

/// <summary>Seam: keeps the text that is shown up to date.</summary>
public static partial class TooltipsManager
{
    public static void Redraw()
    {
    }
}

/// <summary>Seam: the short menu of what can be done with something.</summary>
public partial class ContextMenuBubbleGUI : Behaviour
{
    public bool is_shown;
}

// Seam: the menu of a thing.
public partial class GUIElements
{
    public ContextMenuBubbleGUI? context_menu_bubble;
}

/// <summary>Seam: the relation to whom the player stands before.</summary>
public static partial class RelationGUI
{
    public static void Open(WorldGameObject wgo)
    {
    }

    public static void Hide()
    {
    }
}

/// <summary>Seam: the short list of what was just picked up.</summary>
public static partial class DropCollectGUI
{
    public static void OnMoneyCollected(float money)
    {
    }

    public static void OnDropCollected(Item item)
    {
    }
}

/// <summary>Seam: what is being made, in a bubble.</summary>
public class BubbleWidgetItemData(string item_id = "", bool show_back = true, bool show_quality = true, int counter = 1, bool infinity_counter = false) : BubbleWidgetData
{
    public string item_id = item_id;

    /// <summary>Shown instead of the item's own picture.</summary>
    public string icon_id = "";

    public bool show_back = show_back;
    public bool show_quality = show_quality;

    /// <summary>1 shows nothing.</summary>
    public int counter = counter;

    public bool infinity_counter = infinity_counter;

    /// <summary>It waits for room.</summary>
    public bool cap_limit;

    public bool is_gratitude;
    public bool is_enough_gratitude;
}
