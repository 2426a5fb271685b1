using System.Numerics;
using Hollowmere;
using Hollowmere.Engine;

namespace Kestrune.Port;

// A tap beside a window closes it. Whoever drags or puts down a second finger means something else.
public sealed partial class AndroidGameplayControls
{
    private const float LeastSlack = 12, SlackInches = 0.08f;

    private int outsideFinger = None;
    private Vector2 outsideOrigin;
    private BaseGUI? outsideMenu;
    private bool outsideTap;

    private bool TryConsumeOutsideTouch(in Touch touch, int count)
    {
        if (touch.Phase == TouchPhase.Began && count == 1 && outsideFinger == None && IsOutside(BaseGUI.active_gui, touch.Position))
            (outsideFinger, outsideMenu, outsideOrigin, outsideTap) = (touch.Id, BaseGUI.active_gui, touch.Position, true);
        if (touch.Id != outsideFinger) return false;
        if (count > 1 || Vector2.Distance(touch.Position, outsideOrigin) > Math.Max(LeastSlack, Screen.Dpi * SlackInches)) outsideTap = false;
        if (touch.IsDown) return true;
        var menu = outsideMenu;
        (outsideFinger, outsideMenu) = (None, null);
        if (touch.Phase == TouchPhase.Ended && outsideTap && ReferenceEquals(menu, BaseGUI.active_gui) && IsOutside(menu, touch.Position)) menu!.DismissFromOutsideTouch();
        return true;
    }

    /// <summary>Only of windows that nothing is lost by closing, and not while a thing's own menu is open: that is what the tap closes.</summary>
    private static bool IsOutside(BaseGUI? menu, Vector2 point) =>
        menu is GameGUI or BaseGameGUI or ChestGUI or BaseCraftGUI or VendorGUI or ItemCountGUI && menu.Get<AndroidResponsiveMenus>()?.IsOutside(point) == true
        && GUIElements.me.context_menu_bubble is not { IsDestroyed: false, is_shown: true };
}
