using System.Numerics;
using Hollowmere.Engine;

namespace Kestrune.Port;

// Two fingers. When one is lifted the zoom is kept, and the other does nothing more until it is lifted as well.
public static partial class AndroidCameraZoom
{
    /// <summary>Pixels between two fingers that can be told apart.</summary>
    private const float LeastDistance = 8;

    private static int firstFinger, secondFinger;
    private static bool ownsGesture, pinching;
    private static int pinchStartPercent;
    private static float pinchStartDistance;

    /// <summary>True while the fingers belong to the zoom.</summary>
    public static bool RoutePinch(int touchCount, bool mayStart, in Touch first, in Touch second)
    {
        if (touchCount == 0)
        {
            EndPinch();
            return ownsGesture = false;
        }
        float distance = Vector2.Distance(first.Position, second.Position);
        bool usable = touchCount == 2 && first.IsDown && second.IsDown;
        if (ownsGesture)
        {
            if (pinching && usable && AreTheSame(first, second) && CanUse) percent = AndroidZoomMath.PinchPercent(pinchStartPercent, pinchStartDistance, distance);
            else EndPinch();
            return true;
        }
        if (!mayStart || !usable || !PinchEnabled || !CanUse || distance < LeastDistance) return false;
        if (first.Phase != TouchPhase.Began && second.Phase != TouchPhase.Began) return false;
        (firstFinger, secondFinger, pinchStartPercent, pinchStartDistance) = (first.Id, second.Id, Percent, distance);
        return ownsGesture = pinching = true;
    }

    public static void EndPinch()
    {
        if (!pinching) return;
        pinching = false;
        if (percent != pinchStartPercent) Store();
    }

    private static bool AreTheSame(in Touch first, in Touch second) =>
        (first.Id, second.Id) == (firstFinger, secondFinger) || (second.Id, first.Id) == (firstFinger, secondFinger);
}
