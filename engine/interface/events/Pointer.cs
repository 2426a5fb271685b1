using System.Numerics;

namespace Hollowmere.Engine;

/// <summary>
/// Brings mouse and fingers to the controls. It acts first thing in the frame, right after the devices were read.
/// While a finger touches the screen the mouse is at rest.
/// </summary>
public static class Pointer
{
    public const int LeftButton = -1, RightButton = -2, MiddleButton = -3;

    // Pixels that a finger trembles, and a mouse.
    private const float FingerSlack = 24, MouseSlack = 6;
    private const double DoubleClickTime = 0.35;

    private static readonly Press[] Buttons = [new(LeftButton), new(RightButton), new(MiddleButton)];
    private static readonly List<Press> Fingers = [];
    private static Control? selected;
    private static bool handOnMouse;
    private static (int, int) screen;

    /// <summary>Where the touches come from. A program may pass on only some of them.</summary>
    public static Func<int> TouchCount { get; set; }
    public static Func<int, Touch> GetTouch { get; set; }

    /// <summary>A phone has none: what looks like one is where a finger was last.</summary>
    public static bool HasMouse { get; set; } = true;

    /// <summary>Pixels by which a finger may miss a button, when nothing else to press lies there.</summary>
    public static Func<float> FingerReach { get; set; } = static () => 0;

    /// <summary>Who is acting in the event that is being handled, or acted last.</summary>
    public static Press Current { get; private set; } = Buttons[0];

    /// <summary>What the mouse is over.</summary>
    public static Node? Over { get; private set; }

    /// <summary>Any click anywhere, with what it met.</summary>
    public static event Action<Node?>? Clicked;

    /// <summary>Who has the keyboard, such as a text that is being typed.</summary>
    public static Control? Selected
    {
        get => selected.Alive();
        set
        {
            if (ReferenceEquals(selected, value)) return;
            var before = selected.Alive();
            selected = value;
            before?.OnSelect(false);
            value?.OnSelect(true);
        }
    }

    static Pointer()
    {
        _ = Input.Touches;                          // hooks the reading of the devices in before this
        TouchCount = static () => Input.Touches.Count;
        GetTouch = static index => Input.Touches[index];
        FrameLoop.On(Moment.Input, Follow);
    }

    /// <summary>Begins to follow the devices; the first control does this.</summary>
    internal static void Start() { }

    /// <summary>The foremost node with a <see cref="HitArea"/> at a screen point.</summary>
    public static Node? Find(Vector2 pixel)
    {
        InterfaceTree.Measure();
        var areas = InterfaceTree.Hit;
        for (int i = areas.Length - 1; i >= 0; i--) if (Meets(areas[i], pixel)) return areas[i].Thing.Node;
        return null;
    }

    /// <summary>The same for a finger, which hits small buttons beside it, too: the nearest of those that nothing lies over.</summary>
    public static Node? FindNear(Vector2 pixel)
    {
        InterfaceTree.Measure();
        float reach = FingerReach();
        Node? nearest = null;
        var areas = InterfaceTree.Hit;
        for (int i = areas.Length - 1; i >= 0; i--)
        {
            var node = areas[i].Thing.Node;
            if (Meets(areas[i], pixel)) return node.Get<Control>() is null or ScrollView ? nearest ?? node : node;
            if (reach <= 0 || node.Get<Button>() is not { Usable: true } || Distance(areas[i], pixel) is var distance && distance >= reach) continue;
            (nearest, reach) = (node, distance);
        }
        return nearest;
    }

    private static float Distance(in Sorted<HitArea>.Item item, Vector2 pixel)
    {
        ref readonly var layer = ref InterfaceTree.LayerAt(item.Layer);
        if (layer.Clip.Hides(pixel) || IsNothing(item.Thing.Node)) return float.MaxValue;
        var (area, at) = (item.Thing.Area, item.Thing.Node.ToLocal(layer.Root.FromScreen(pixel)));
        return Vector2.Distance(at, Vector2.Clamp(at, area.Min, area.Max)) * item.Thing.Node.LocalScale.X * InterfaceRoot.UnitPixels;
    }

    /// <summary>Everything at a screen point, the foremost first.</summary>
    public static void FindAll(Vector2 pixel, List<Node> found)
    {
        InterfaceTree.Measure();
        var areas = InterfaceTree.Hit;
        for (int i = areas.Length - 1; i >= 0; i--) if (Meets(areas[i], pixel)) found.Add(areas[i].Thing.Node);
    }

    private static bool Meets(in Sorted<HitArea>.Item item, Vector2 pixel)
    {
        ref readonly var layer = ref InterfaceTree.LayerAt(item.Layer);
        return !layer.Clip.Hides(pixel) && !IsNothing(item.Thing.Node) && item.Thing.Area.Contains(item.Thing.Node.ToLocal(layer.Root.FromScreen(pixel)));
    }

    /// <summary>Shrunk to a point: without a size of its own it would lie under every finger.</summary>
    private static bool IsNothing(Node node) => node.World.GetDeterminant() == 0;

    private static void Follow()
    {
        ForgetDestroyed();
        int touches = TouchCount();
        for (int i = 0; i < touches; i++) Follow(GetTouch(i));
        Fingers.RemoveAll(HasGone);
        if (touches == 0 && Fingers.Count == 0 && HasMouse) FollowMouse();
        else Hover(null);
    }

    /// <summary>What has gone must not be kept in memory by a press of long ago.</summary>
    private static void ForgetDestroyed()
    {
        foreach (var button in Buttons) button.Target = button.Target.Alive();
        selected = selected.Alive();
    }

    private static void Follow(in Touch touch)
    {
        Press? finger = null;
        foreach (var known in Fingers) if (known.Id == touch.Id) finger = known;
        if (finger is null) Fingers.Add(finger = new(touch.Id));
        finger.SeenIn = Time.Frame;
        if (touch.Phase == TouchPhase.Canceled) finger.Moved = true;        // whatever it was, it is no click
        Follow(finger, touch.Position, touch.IsDown, FingerSlack);
    }

    /// <summary>A finger that isn't told of any more was taken over by somebody else, or lost: it lets go without a click.</summary>
    private static bool HasGone(Press finger)
    {
        if (finger.IsDown && finger.SeenIn != Time.Frame)
        {
            finger.Moved = true;
            End(finger);
        }
        return !finger.IsDown;
    }

    private static void FollowMouse()
    {
        bool busy = false;
        foreach (var button in Buttons) busy |= button.IsDown;
        FindHandOnMouse();
        if (!busy && Find(Input.Pointer) is var under && !ReferenceEquals(under, Over)) Hover(handOnMouse ? under : null);
        for (int i = 0; i < Buttons.Length; i++) Follow(Buttons[i], Input.Pointer, Input.IsHeld(Key.MouseLeft + i), MouseSlack);
        if (Input.Scroll.Y != 0) Ask(Over, static (control, steps) => control.OnScroll(steps), Input.Scroll.Y);
    }

    /// <summary>After a key, and before the mouse was ever used, what comes to lie under the resting mouse is not meant until the mouse is used again.</summary>
    private static void FindHandOnMouse()
    {
        // A window that changes its size moves the mouse's place in it.
        bool resized = screen != (Screen.Width, Screen.Height);
        screen = (Screen.Width, Screen.Height);
        bool used = !resized && Input.Pointer != Buttons[0].Position || Input.Scroll != default;
        for (int i = 0; i < Buttons.Length; i++) used |= Input.IsHeld(Key.MouseLeft + i);
        if (used) handOnMouse = true;
        else if (Input.AnyPressed != Key.None) handOnMouse = false;
    }

    /// <summary>Whoever lies around what the mouse is over is hovered, too.</summary>
    private static void Hover(Node? over)
    {
        if (ReferenceEquals(over, Over)) return;
        var before = Over.Alive();
        Over = over;
        Current = Buttons[0];
        for (var node = before; node is not null; node = node.Parent) if (!Holds(node, over)) Tell(node, static c => c.OnHover(false));
        for (var node = over; node is not null; node = node.Parent) if (!Holds(node, before)) Tell(node, static c => c.OnHover(true));
    }

    private static bool Holds(Node node, Node? inner) => inner is not null && (ReferenceEquals(node, inner) || inner.IsBelow(node));

    private static void Follow(Press press, Vector2 position, bool down, float slack)
    {
        var by = position - press.Position;
        press.Position = position;
        if (down && !press.IsDown) Begin(press);
        else if (down && by != default) Drag(press, by, slack);
        else if (!down && press.IsDown) End(press);
    }

    private static void Begin(Press press)
    {
        (Current, press.IsDown, press.Moved, press.Start) = (press, true, false, press.Position);
        press.Target = press.Id >= 0 ? FindNear(press.Position) : Find(press.Position);
        Selected = press.Target?.Get<Control>();
        Tell(press.Target, static c => c.OnPress(true));
    }

    private static void Drag(Press press, Vector2 by, float slack)
    {
        Current = press;
        if (!press.Moved)
        {
            by = press.Position - press.Start;
            if (by.Length() < slack) return;
            press.Moved = true;
            press.Dragged = Ask(press.Target, static (control, _) => control.OnDragStart(), 0);
        }
        try { press.Dragged.Alive()?.OnDrag(by / InterfaceRoot.UnitPixels); }
        catch (Exception error) { Log.Exception(error, press.Dragged); }
    }

    private static void End(Press press)
    {
        (Current, press.IsDown) = (press, false);
        Tell(press.Target, static c => c.OnPress(false));
        if (press.Dragged is { } dragged)
        {
            press.Dragged = null;
            if (!dragged.IsDestroyed) Guard.Run(dragged, static c => ((Control)c).OnDragEnd());
            return;
        }
        if (press.Id >= 0 ? press.Moved : press.Target != Find(press.Position)) return;
        Clicked?.Invoke(press.Target.Alive());
        Tell(press.Target, static c => c.OnClick());
        bool twice = Time.UnscaledNow - press.LastClick < DoubleClickTime;
        press.LastClick = twice ? double.MinValue : Time.UnscaledNow;
        if (twice) Tell(press.Target, static c => c.OnDoubleClick());
    }

    private static void Tell(Node? node, Action<Control> what)
    {
        if (node.Alive() is null) return;
        foreach (var behaviour in node!.Behaviours)
            if (behaviour is Control { Running: true } control)
            {
                try { what(control); }
                catch (Exception error) { Log.Exception(error, control); }
            }
    }

    /// <summary>Offers something to the node's controls and then to those above it until one takes it.</summary>
    private static Control? Ask(Node? from, Func<Control, float, bool> offer, float value)
    {
        for (var node = from.Alive(); node is not null; node = node.Parent)
            foreach (var behaviour in node.Behaviours)
                if (behaviour is Control { Running: true } control && offer(control, value)) return control;
        return null;
    }

    /// <summary>Fingers that are down now will click nothing: what they rest on is about to be covered.</summary>
    public static void SpoilTaps()
    {
        foreach (var finger in Fingers) finger.Moved = true;
    }

    /// <summary>Lets go of everything: for tests and when the program loses the pointer.</summary>
    public static void Clear()
    {
        foreach (var button in Buttons) (button.IsDown, button.Position, button.Target, button.Dragged, button.LastClick) = (false, default, null, null, double.MinValue);
        Fingers.Clear();
        (Over, selected, handOnMouse) = (null, null, false);
    }
}
