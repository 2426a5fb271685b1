using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

// Seam: windows that the shell opens and that are still to be built.
public partial class GUIElements
{
    public CraftGUI? craft;
    public GameGUI? game_gui;
    public OverheadGUI? overhead;
}

/// <summary>Seam: the window of a workstation.</summary>
public partial class CraftGUI : Behaviour
{
    public void OpenAsBuild(WorldGameObject build_desk, CraftsInventory crafts_inventory)
    {
    }
}

/// <summary>Seam: the window with inventory, technologies, people and map.</summary>
public partial class GameGUI : Behaviour
{
    public enum TabType
    {
        Inventory = 0,
        Techs = 1,
        NPCs = 2,
        Bodies = 3,
        Map = 4,
    }

    public bool is_shown => false;

    public void OpenOrSelectTab(TabType tab)
    {
    }
}

/// <summary>Seam: shows what the player carries overhead.</summary>
public partial class OverheadGUI : Behaviour;

/// <summary>Seam: small texts that rise from whom something happened to.</summary>
public static partial class EffectBubblesManager
{
    public static void ShowImmediately(Vector3 pos, GameRes res)
    {
    }

    public static void RemoveAllBubbles(bool stacked_too)
    {
    }
}

/// <summary>Seam: the replies to choose from.</summary>
public static partial class MultiAnswerGUI
{
    public static void HideAnyctive()
    {
    }
}

/// <summary>Seam: a text that comes when the pointer rests.</summary>
public partial class Tooltip : Behaviour
{
    public void Init()
    {
    }
}

/// <summary>Seam: a cell that shows an item.</summary>
public partial class BaseItemCellGUI : Behaviour;
