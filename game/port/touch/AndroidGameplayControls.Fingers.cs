using System.Numerics;
using Hollowmere;
using Hollowmere.Engine;

namespace Kestrune.Port;

// Who gets which finger. It keeps its owner until it is lifted; one whose button has gone does nothing until then.
public sealed partial class AndroidGameplayControls
{
    private const int None = -1;

    /// <summary>A thumb is never quite still.</summary>
    private const float RestingThumb = 0.15f;

    /// <summary>Each finger that is down on a control, with its key: Move is the joystick, None a finger without effect.</summary>
    private readonly Dictionary<int, GameKey> captures = new(6);

    private int movementFinger = None;
    private Vector2 movementOrigin;

    /// <summary>A thumb that is lifted before it has steered has only tapped.</summary>
    private bool hasSteered;

    public void ReadFingers(IReadOnlyList<Touch> touches)
    {
        int count = touches.Count;
        Touch first = count == 2 ? touches[0] : default, second = count == 2 ? touches[1] : default;
        bool pinches = count == 2 && visible && AndroidCameraZoom.PinchEnabled
            && (first.Phase == TouchPhase.Began || second.Phase == TouchPhase.Began) && CanPinch(first) && CanPinch(second);
        if (AndroidCameraZoom.RoutePinch(count, pinches, first, second))
        {
            ForgetFingers();
            CapturedTouch = true;
            return;
        }
        if (count == 0)
        {
            ForgetFingers();
            return;
        }
        ReleaseLost(touches);
        for (int i = 0; i < count; i++) Route(touches[i], count);
    }

    private void Route(in Touch touch, int count)
    {
        if (AndroidControlLayout.Editing)
        {
            CapturedTouch = true;
            uiTouches.Add(touch);
            return;
        }
        if (wheel.Route(touch, out var key))
        {
            CapturedTouch = true;
            if (key != GameKey.None) Pressed.Add(key);
            return;
        }
        if (touch.Phase == TouchPhase.Began) Capture(touch);
        if (captures.TryGetValue(touch.Id, out key))
        {
            CapturedTouch = true;
            Obey(touch, key);
        }
        else if (TryConsumeOutsideTouch(touch, count)) CapturedTouch = true;
        else PassToGameUI(touch);
    }

    private void Capture(in Touch touch)
    {
        captures.Remove(touch.Id);
        var control = FindControl(touch.Position);
        if (control != GameKey.None) captures[touch.Id] = captures.ContainsValue(control) ? GameKey.None : control;
        else if (visible && movementFinger == None) TakeJoystick(touch);
    }

    private void TakeJoystick(in Touch touch)
    {
        bool floats = AndroidControlLayout.FloatingJoystick;
        if (!(floats ? movementZone : fixedJoystick).Contains(touch.Position) || Pointer.Find(touch.Position) is not null) return;
        (movementFinger, hasSteered) = (touch.Id, false);
        captures[touch.Id] = GameKey.Move;
        movementOrigin = floats ? touch.Position : fixedJoystick.Center;
        joystick = floats ? AndroidControlLayout.JoystickRect(layoutArea, touch.Position) : fixedJoystick;
    }

    private void Obey(in Touch touch, GameKey key)
    {
        if (key is not (GameKey.None or GameKey.Move) && !IsAvailable(key)) captures[touch.Id] = key = GameKey.None;
        if (!touch.IsDown)
        {
            captures.Remove(touch.Id);
            if (key == GameKey.Move) LiftThumb(touch);
        }
        else if (key == GameKey.Move) Steer(touch);
        else if (key != GameKey.None) Hold(key, touch.Phase == TouchPhase.Began);
    }

    private void Hold(GameKey key, bool just)
    {
        Held.Add(key);
        if (!just) return;
        Pressed.Add(key);
        AndroidHaptics.Light();
    }

    private void Steer(in Touch touch)
    {
        if (!visible)
        {
            ReleaseJoystick();
            return;
        }
        var way = (touch.Position - movementOrigin) / (joystick.Size * AndroidControlLayout.JoystickReach);
        if (way.LengthSquared() > 1) way = Vector2.Normalize(way);
        if (way.Length() > RestingThumb) (Direction, hasSteered) = (way, true);
    }

    private void LiftThumb(in Touch touch)
    {
        movementFinger = None;
        if (!hasSteered && touch.Phase == TouchPhase.Ended) Pressed.Add(GameKey.LeftClick);
    }

    private void ReleaseJoystick()
    {
        if (movementFinger != None) captures[movementFinger] = GameKey.None;
        (movementFinger, Direction) = (None, Vector2.Zero);
    }

    private void ForgetFingers()
    {
        movementFinger = wheel.Finger = wheel.Pressed = outsideFinger = None;
        outsideMenu = null;
        captures.Clear();
    }

    /// <summary>Until they are lifted. The interface loses them, too, and takes that for no tap.</summary>
    private void Swallow(IReadOnlyList<Touch> touches)
    {
        forgets = false;
        AndroidCameraZoom.EndPinch();
        ForgetFingers();
        for (int i = 0; i < touches.Count; i++) if (touches[i].Phase != TouchPhase.Began) captures[touches[i].Id] = GameKey.None;
    }

    /// <summary>Some phones never tell that a finger was lifted.</summary>
    private void ReleaseLost(IReadOnlyList<Touch> touches)
    {
        foreach (int finger in captures.Keys) if (!IsThere(finger, touches)) captures.Remove(finger);
        if (movementFinger != None && !captures.ContainsKey(movementFinger)) movementFinger = None;
        if (!IsThere(wheel.Finger, touches)) wheel.Finger = wheel.Pressed = None;
        if (!IsThere(outsideFinger, touches)) outsideFinger = None;
    }

    private static bool IsThere(int finger, IReadOnlyList<Touch> touches)
    {
        for (int i = 0; i < touches.Count; i++) if (touches[i].Id == finger) return true;
        return false;
    }

    private bool CanPinch(in Touch touch) =>
        (!captures.TryGetValue(touch.Id, out var key) || key == GameKey.Move) && touch.Id != wheel.Finger
        && wheel.Hit(touch.Position) < 0 && !IsWhereButtonsCome(touch.Position) && Pointer.FindNear(touch.Position) is null;

    /// <summary>Who walks up to something may press a moment too early. That is no pinch, and the other thumb still steers.</summary>
    private bool IsWhereButtonsCome(Vector2 point) => FindControl(point) != GameKey.None || Array.Exists(buttons, button => button.Contains(point));

    /// <summary>A tap on nothing in particular is a click for those who wait for one: a line that is being spoken, the intro.</summary>
    private void PassToGameUI(in Touch touch)
    {
        uiTouches.Add(touch);
        if (touch.Phase == TouchPhase.Began && Pointer.FindNear(touch.Position) is null) Pressed.Add(GameKey.LeftClick);
    }
}
