using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>What a phone adds to the input, beside its own gamepad. On the desktop there is none.</summary>
public interface IPhoneInput
{
    List<GameKey> Pressed { get; }
    List<GameKey> Held { get; }
    Vector2 Direction { get; }

    /// <summary>A finger of this frame belongs to the controls on the screen.</summary>
    bool CapturedTouch { get; }

    /// <summary>A prompt for another button is open and takes this frame's input.</summary>
    bool RouteCapture(GamePadController gamepad);

    /// <param name="touched">There are fingers on the screen, or nothing else is in hand.</param>
    void ReadFrame(bool touched);
    void Reset();

    /// <summary>What the key is called on the screen; empty when there is none for a finger.</summary>
    string NameOf(GameKey key);

    /// <summary>The part of an area in which something that would lie under a button is seen whole. All in pixels of the screen.</summary>
    Rect BesideButtons(Rect area, Rect something);
}

/// <summary>The gamepad as a phone reports it. Without one, the window's own is read.</summary>
public interface IPhonePad
{
    bool Available { get; }
    bool Disconnected { get; }
    Vector2 Left { get; }
    Vector2 Right { get; }

    void BeginFrame();
    bool Pressed(GamePadButton button);
    bool Held(GamePadButton button);
}
