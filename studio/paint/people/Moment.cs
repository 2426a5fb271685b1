namespace Hollowmere.Studio.Paint;

public enum Posture { Standing, Seated, Kneeling, Lying }
public enum Thing { None, Bowl, Lantern, Candle, Baby, Sack, Tally, Spoon, Ring, Slate, Mug, Ladle, Book, Loaf, Crate, Net, Boathook, Hammer, Spade, Coffin, Rod, Apron }

/// <summary>A place on the body, in art pixels from between the feet of somebody who stands.</summary>
public readonly record struct Spot(float X, float Y);

/// <summary>
/// One moment of a gesture. Everybody does it in the same way: hands are places, and the arms find their own elbows.
/// <c>One</c> is the hand at the left of the picture; seen from the side it is the far one.
/// </summary>
public sealed record Moment(Spot One, Spot Two)
{
    public Posture Posture { get; init; }
    public float Breath { get; init; }           // how far the body has sunk
    public float Nod { get; init; }              // how far the head has
    public float Tilt { get; init; }             // of the head, in degrees
    public float Shrug { get; init; }            // how far the shoulders are up
    public bool Asleep { get; init; }            // eyes shut
    public bool Quill { get; init; }
    public bool HatOff { get; init; }            // a hat with a brim is held in both hands
    public bool Aside { get; init; }             // looks to the side, or, who stands sideways, at us
    public (Thing Thing, Spot At, float Turn)? Held { get; init; }
}

