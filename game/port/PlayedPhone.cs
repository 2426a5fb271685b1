/*
 * Gives play scripts the orders that stand in for a phone's fingers, gamepad and readings. Teach
 * registers a handler for each order; the handler gets the rest of the order as text, and Pair and
 * Number take that apart where values are needed.
 */
using System.Globalization;
using Hollowmere;
using Hollowmere.Engine;

namespace Kestrune.Port;

/// <summary>What play scripts can do with a phone: "order: finger work", "lift work", "tap interact", "pinch 100 200", "host heat 2".</summary>
internal static class PlayedPhone
{
    public static void Teach()
    {
        // Looked up at each use, because the joystick moves with the safe area and the player's
        // layout. The second value is the way to full speed: a joystick 200 pixels wide gives 84.
        PlayedFingers.Joystick = static () =>
        {
            var safe = Screen.SafeArea;
            var joystick = AndroidControlLayout.JoystickRect(safe, AndroidControlLayout.Resolve(AndroidControlLayout.Control.Joystick, safe));
            return (joystick.Center, joystick.Width * AndroidControlLayout.JoystickReach);
        };
        PlayOrders.Teach("finger", LayFinger);
        PlayOrders.Teach("lift", PlayedFingers.Lift);
        PlayOrders.Teach("tap", static name =>
        {
            LayFinger(name);
            PlayedFingers.Lift(name);
        });
        PlayOrders.Teach("arrange", static _ => { GUIElements.me.options.Open(); AndroidControlLayout.BeginEditing(GUIElements.me.options); });
        PlayOrders.Teach("pinch", static distances =>
        {
            var (from, to) = Pair(distances);
            PlayedFingers.Pinch(Number(from), Number(to));
        });
        PlayOrders.Teach("pad", Report);
        PlayOrders.Teach("wheel", static wanted => AndroidConsumablesWheel.SetEnabled(wanted == "on"));
        // The number is the level's place in the enum, so "graphics 2" means High. Text that is no
        // number becomes 0, which is Minimum.
        PlayOrders.Teach("graphics", static level => AndroidGraphicsSettings.Set((AndroidGraphicsSettings.Level)Number(level)));
        PlayOrders.Teach("host", static reading =>
        {
            var (name, value) = Pair(reading);
            HostProfile.Tell(name, Number(value));
        });
    }

    /// <summary>On a control, or on a thing that an open window shows.</summary>
    private static void LayFinger(string name)
    {
        // Controls come first, so an item with the same id as a control can't be reached by that
        // name.
        if (AndroidControlLayout.Find(name) is { } control) PlayedFingers.Put(name, AndroidControlLayout.Resolve(control, Screen.SafeArea));
        else if (Scenes.FindAll<BaseItemCellGUI>().Find(cell => cell.interaction_enabled && cell.item_id == name && cell.Node.GetAbove<BaseGUI>() is not null)?.Node is { } thing)
            PlayedFingers.Put(name, thing.GetAbove<InterfaceRoot>()!.ToScreen(thing.Position));
        else Log.Error($"There is no \"{name}\" to lay a finger on.");
    }

    /// <summary>"A" holds that button, "none" lets go of all, "off" pulls the pad out. Phones tell it from a thread of their own.</summary>
    private static void Report(string state)
    {
        // The result isn't needed: a text that names no button leaves buttons at 0, which lets go
        // of all.
        Enum.TryParse(state, true, out GamePadButton buttons);
        // Wait holds the order back until the report has reached the listener.
        Task.Run(() => HostActivity.Current?.Report((int)buttons, 0, 0, 0, 0, available: state != "off")).Wait();
    }

    /// <summary>
    /// Only exactly two parts are split: "heat 2" gives "heat" and "2", but "a b c" stays whole
    /// beside an empty second text.
    /// </summary>
    private static (string, string) Pair(string text) => text.Split(' ') is [var first, var second] ? (first, second) : (text, "");

    private static float Number(string text)
    {
        if (float.TryParse(text, CultureInfo.InvariantCulture, out float number)) return number;
        Log.Error($"\"{text}\" is no number.");
        return 0;
    }
}
