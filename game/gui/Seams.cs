using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Seam: the hints over what the player can use.</summary>
public static partial class InteractionBubbleGUI
{
    public static void DestroyAll()
    {
    }

    /// <summary>Without fading in.</summary>
    public static void ShowAtOnce(WorldGameObject wgo)
    {
    }

    public static void RemoveBubble(long unique_id, bool immediate = false)
    {
    }
}

/// <summary>Seam: small texts that rise from whom something happened to.</summary>
public static partial class EffectBubblesManager
{
    public static void ShowStackedHP(WorldGameObject wgo, float change)
    {
    }

    public enum BubbleColor
    {
        White = -1,
        Red = 0,
        Green = 1,
        Energy = 2,
        Sanity = 3,
        Relation = 4,
    }

    public static void ShowImmediately(Vector3 position, string text, BubbleColor color = BubbleColor.White, bool ignore_timescale = true, float custom_time = -1)
    {
    }

    public static void ShowImmediately(Vector3 pos, GameRes res)
    {
    }

    public static void ShowStacked(WorldGameObject wgo, GameRes res)
    {
    }

    public static void ShowStackedEnergy(WorldGameObject wgo, float value)
    {
    }

    public static void ShowStackedSanity(WorldGameObject wgo, float value)
    {
    }

    public static void RemoveAllBubbles(bool stacked_too)
    {
    }
}

/// <summary>Seam: shows what the player carries overhead.</summary>
public partial class OverheadGUI : Behaviour;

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

// Seam: texts and hints over the world.
public partial class GUIElements
{
    /// <summary>Hangs over bodies on the ground.</summary>
    public DropResHint? drop_res_hint;
    public ContextMenuBubbleGUI? context_menu_bubble;

    public static void ChangeBubblesVisibility(bool visible)
    {
    }
}

/// <summary>Seam: a line of an object's bubble.</summary>
public class BubbleWidgetData
{
    public enum WidgetID
    {
        None = 0,
        HPProgress = 1,
        CraftingItem = 2,
        CraftingProgress = 3,
        Fishing = 4,
        Interaction = 5,
        Work = 6,
        Progress = 7,
        Quality = 8,
    }

    public WidgetID widget_id;
}

public class BubbleWidgetTextData(string text) : BubbleWidgetData
{
    public readonly string text = text;
}

/// <summary>Seam: all lines of an object's bubble, in the order of their ids.</summary>
public partial class BubbleWidgetDataContainer(WorldGameObject wgo)
{
    public readonly WorldGameObject wgo = wgo;
    public readonly List<BubbleWidgetData> data = [];

    public bool DoesContainWidgetDataWithID(BubbleWidgetData.WidgetID widget_id) => data.Exists(line => line.widget_id == widget_id);

    public void SetWidgetDataWithID(BubbleWidgetData? line, BubbleWidgetData.WidgetID widget_id)
    {
        data.RemoveAll(known => known.widget_id == widget_id);
        if (line is null) return;
        line.widget_id = widget_id;
        data.Add(line);
    }

    public void ClearData() => data.Clear();

    public void Redraw()
    {
    }
}

/// <summary>Seam: a bar in a bubble; below 0 it hides.</summary>
public partial class BubbleWidgetProgressData(Func<float> progress_delegate) : BubbleWidgetData
{
    public readonly Func<float> progress_delegate = progress_delegate;
}

/// <summary>Seam: the health of enemies over their heads.</summary>
public static partial class EnemiesHPBarsManager
{
    public static void AddIfNeeded(WorldGameObject wgo)
    {
    }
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
