/*
 * Finds usable food that gives energy and uses the first of it through the inventory window. With
 * no such food he sleeps instead, and the window isn't opened.
 */
using Hollowmere.Engine;

namespace Hollowmere.Tests;

/// <summary>Eats what he has, from the inventory.</summary>
internal static class Pantry
{
    public static void Eat()
    {
        var food = Senses.Keeper.data.inventory.FindAll(static item => item.definition is { can_be_used: true } kind && kind.params_on_use.Get("energy") > 0);
        if (food.Count == 0)
        {
            Bed.Sleep();                                // a nap does it too
            return;
        }
        Fingers.Tap(Key.I);
        Headless.Seconds(0.5f);
        if (BaseGUI.active_gui?.Node.GetAllBelow<BaseItemCellGUI>().Find(cell => cell.item_id == food[0].id) is { gamepad_item: { } item }) Fingers.Choose(item);
        Headless.Seconds(0.3f);
        // Six taps at most, so that a window that won't close can't hold him for ever.
        for (var i = 0; i < 6 && !BaseGUI.all_guis_closed; i++) Fingers.Tap(Key.Escape);
    }
}
