using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere.Tests;

/// <summary>Keys, as a hand presses them.</summary>
internal static class Fingers
{
    private const int MOST_STEPS = 60;

    public static void Hold(Key key, float seconds)
    {
        Input.Hold(key);
        Headless.Seconds(seconds);
        Input.Release(key);
        Headless.Frames(3);
    }

    public static void Tap(Key key)
    {
        Pace.Think(key);
        Hold(key, 0.05f);
    }

    public static bool HoldUntil(Key key, Func<bool> done, float limit)
    {
        Input.Hold(key);
        var is_done = Headless.Until(done, limit);
        Input.Release(key);
        Headless.Frames(3);
        return is_done;
    }

    /// <summary>Moves the focus of a window with the arrow keys until it is there, and presses it.</summary>
    public static void Choose(GamepadNavigationItem wanted, Key select = Key.Return)
    {
        Headless.Until(static () => BaseGUI.accepts_choices, 2);
        GamepadNavigationItem? last = null;
        for (var i = 0; i < MOST_STEPS && !wanted.is_focused; i++)
        {
            if (wanted.controller?.focused_item is not { } focused)
            {
                Tap(Key.DownArrow);
                continue;
            }
            var way = (wanted.CanBeMetFrom(focused) ? wanted.pos : MiddleOfItsList(wanted)) - focused.pos;
            // When the straight way doesn't lead on, the other one may.
            var upright = MathF.Abs(way.Y) > MathF.Abs(way.X) * 0.1f != (focused == last && i % 5 == 4);
            last = focused;
            Tap(upright ? way.Y > 0 ? Key.UpArrow : Key.DownArrow : way.X > 0 ? Key.RightArrow : Key.LeftArrow);
        }
        if (!wanted.is_focused) throw new Cannot($"the arrow keys don't reach {wanted.Node.Name} in {BaseGUI.active_gui?.window_type_name}");
        Tap(select);
    }

    /// <summary>What is scrolled out of sight he looks for from there.</summary>
    private static Vector2 MiddleOfItsList(GamepadNavigationItem wanted)
    {
        var list = wanted.Node.GetAbove<ScrollView>()!;
        return list.Node.ToWorld(list.Panel.Area.Center);
    }

    /// <summary>Opens a place in a window and chooses what goes into it. A kind will do, where the thing has many sorts.</summary>
    public static void Put(string id, GamepadNavigationItem place)
    {
        Choose(place);
        Headless.Seconds(0.5f);
        if (BaseGUI.active_gui is CraftResourcesSelectGUI picker && picker.Node.GetAllBelow<BaseItemCellGUI>().Find(cell => IsSort(cell.item_id, id)) is { gamepad_item: { } item }) Choose(item);
        Headless.Seconds(0.5f);
    }

    public static bool IsSort(string id, string kind) => id == kind || id.Split(':')[0] == kind;
}
