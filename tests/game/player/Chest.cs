/*
 * Opens a chest, picks one item by its id and closes every window again. Without a cell for that
 * id nothing is chosen, and the windows are closed all the same.
 */
using Hollowmere.Engine;

namespace Hollowmere.Tests;

/// <summary>Takes things out of a chest.</summary>
internal static class Chest
{
    public static void Take(WorldGameObject chest, string id)
    {
        Hands.Use(chest);
        if (!Headless.Until(static () => GUIElements.me.chest is { is_shown: true }, 1)) throw new Cannot($"{chest.obj_id} doesn't open");
        if (BaseGUI.active_gui!.Node.GetAllBelow<BaseItemCellGUI>().FindLast(cell => cell.item_id == id) is { gamepad_item: { } item }) Fingers.Choose(item);
        // Return accepts the number that the window proposes.
        if (GUIElements.me.item_count.is_shown) Fingers.Tap(Key.Return);
        Headless.Seconds(0.3f);
        while (!BaseGUI.all_guis_closed) Fingers.Tap(Key.Escape);
        Attention.GetFree();
    }
}
