using System.Numerics;

namespace Hollowmere.Engine;

/// <summary>
/// The fingers that a play script has on a phone's screen, each by a name. Touches last for one frame, so they are put
/// there anew in each until the finger is lifted.
/// </summary>
public static class PlayedFingers
{
    /// <summary>The mouse makes the first ones.</summary>
    private const int FirstId = 10;

    private const int PinchFrames = 20;
    private const string Thumb = "thumb";

    private static readonly List<Finger> Down = [];
    private static int made;

    /// <summary>Where the thumb rests that steers, and how many pixels it goes from there at most.</summary>
    public static Func<(Vector2 Middle, float Reach)>? Joystick { get; set; }

    /// <summary>Lays a finger there, or moves the one of this name.</summary>
    public static void Put(string name, Vector2 place) => Slide(name, place, place, 1);

    public static void Lift(string name)
    {
        if (Find(name) is { } finger) finger.Lifting = true;
    }

    /// <summary>Two fingers left and right of the picture's middle, from one distance to another.</summary>
    public static void Pinch(float from, float to)
    {
        var middle = new Vector2(Screen.Width, Screen.Height) / 2;
        foreach (var (name, side) in new[] { ("left of a pinch", -0.5f), ("right of a pinch", 0.5f) })
        {
            Slide(name, middle + new Vector2(from * side, 0), middle + new Vector2(to * side, 0), PinchFrames);
            Lift(name);
        }
    }

    /// <summary>Pushes the joystick on the screen; false when there is none.</summary>
    internal static bool Steer(Vector2 way)
    {
        if (Joystick is null) return false;
        if (way == Vector2.Zero) Lift(Thumb);
        else
        {
            var (middle, reach) = Joystick();
            Slide(Thumb, middle, middle + way * reach, 1);
        }
        return true;
    }

    /// <summary>Puts all of them on the screen for the next frame.</summary>
    public static void Act()
    {
        if (Down.Count > 0) Input.MovePointer(Down[0].Place);       // a phone's mouse is where the finger is
        foreach (var finger in Down) Input.PutTouch(finger.Next());
        Down.RemoveAll(static finger => finger.Gone);
    }

    private static void Slide(string name, Vector2 from, Vector2 to, int frames)
    {
        var finger = Find(name);
        if (finger is null) Down.Add(finger = new(name, FirstId + made++) { Place = from });
        (finger.Goal, finger.Frames) = (to, frames);
    }

    private static Finger? Find(string name) => Down.Find(finger => finger.Name == name && !finger.Lifting);

    private sealed class Finger(string name, int id)
    {
        public string Name => name;
        public Vector2 Place, Goal;
        public int Frames;
        public bool Lifting;
        private bool lies;

        public bool Gone { get; private set; }

        public Touch Next()
        {
            if (!lies)
            {
                lies = true;
                return new(id, TouchPhase.Began, Place);
            }
            var before = Place;
            if (Frames > 0) Place += (Goal - Place) / Frames--;
            else Gone = Lifting;
            return new(id, Gone ? TouchPhase.Ended : Place == before ? TouchPhase.Stationary : TouchPhase.Moved, Place);
        }
    }
}
