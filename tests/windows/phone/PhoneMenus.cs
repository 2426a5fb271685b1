using Kestrune.Port;

namespace Hollowmere.Tests;

/// <summary>The interface of the fixtures is made for the desktop; its menus become those of a phone.</summary>
internal static class PhoneMenus
{
    public static void Prepare(GUIElements gui)
    {
        foreach (var menu in gui.Node.GetAllBelow<BaseMenuGUI>(true))
        {
            AndroidMenuExtraRows.Prepare(menu);
            menu.Init();
        }
    }
}
