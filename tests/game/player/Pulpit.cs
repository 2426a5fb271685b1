/*
 * Gets the sermon, opens the pulpit, puts the sermon in as main ingredient and presses the craft
 * button, in that order. A window that doesn't open or is of another kind throws Cannot.
 */
using Hollowmere.Engine;

namespace Hollowmere.Tests;

/// <summary>Chooses a sermon and preaches it.</summary>
internal static class Pulpit
{
    public static void Preach(string sermon)
    {
        Supplies.Have(sermon);
        Hands.Use(Senses.FindOne("church_pulpit"));
        if (!Headless.Until(static () => GUIElements.me.pray_craft is { is_shown: true }, 1)) throw new Cannot("the pulpit is shut");
        var window = BaseGUI.active_gui as ResourceBasedCraftGUI ?? throw new Cannot("the pulpit shows no sermons");
        Fingers.Put(sermon, window.main_ingredient.gamepad_item!);
        Fingers.Choose(window.craft_button.navigation_item!);
        Headless.Seconds(1);
        Attention.GetFree();
    }
}
