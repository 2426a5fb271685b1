/*
 * Holds the moments of each gesture and registers them as frames for a person. All maps a
 * gesture's name to a function that is told whether the view is from the side and returns the
 * moments in order. Add calls it for each direction that the gesture has and stores a function
 * that has Actor paint the moment. The positions are meant for a common body; Actor adapts them to
 * girth and posture.
 */
namespace Hollowmere.Studio.Paint;

/// <summary>
/// What people do while they talk, wait and mourn. Everybody does it in the same way, facing us and to the right; the left is
/// the right mirrored. How the moments follow each other stands in content/animations/people/person.yaml.
/// </summary>
public static class Gestures
{
    /// <summary>
    /// The first spot belongs to the left hand, or the far one from the side; the second to the
    /// right or near hand.
    /// </summary>
    private static readonly Spot restOne = new(-10, -12.5f), restTwo = new(10, -12.5f), sideFar = new(2.5f, -13), sideNear = new(-.5f, -13);

    /// <summary>
    /// Starting points which other gestures change by with, such as vote, which only lifts one
    /// hand.
    /// </summary>
    private static readonly Moment seated = new(new(-5.5f, -13.5f), new(5.5f, -13.5f)) { Posture = Posture.Seated };
    private static readonly Moment seatedSide = new(new(6, -14), new(5, -14)) { Posture = Posture.Seated };

    /// <summary>Where people sit, kneel and mourn, they are seen from behind, too.</summary>
    private static readonly string[] fromBehind = ["sit", "kneel", "bow"];

    /// <summary>
    /// The place of a moment in its array becomes the number of its frame, so a new one put in
    /// between shifts those after it. In write, x and i move the quill: facing us the hand goes
    /// from (-.5, -18) to (3, -19). The last swing of strike has a Breath of 1, so the body sinks
    /// with the blow. Lie ignores the side, because Actor paints whoever lies from the front
    /// anyway.
    /// </summary>
    public static IReadOnlyDictionary<string, Func<bool, Moment[]>> All { get; } = new Dictionary<string, Func<bool, Moment[]>>
    {
        // held until they are taken back
        ["sit"] = side => Breathe(side ? seatedSide : seated),
        ["kneel"] = side => [side ? new(new(6, -17), new(5, -16)) { Posture = Posture.Kneeling, Nod = 1 } : new(new(-3, -14), new(3, -14)) { Posture = Posture.Kneeling, Nod = 1.5f }],
        ["lie"] = _ => [new(new(-1.5f, -19), new(2, -17)) { Posture = Posture.Lying, Asleep = true }],
        ["hold"] = side => [side ? new(new(9, -18), new(8, -17)) : new(new(-3.5f, -17), new(3.5f, -17))],
        ["bow"] = side => [side ? new(new(5, -15), new(5, -14)) { Nod = 4, Tilt = 14, Asleep = true, HatOff = true } : new(new(-2, -13.5f), new(2, -13.5f)) { Nod = 4, Asleep = true, HatOff = true }],
        ["sleep"] = side => Breathe(side ? new(new(4, -17), new(5, -16)) { Posture = Posture.Seated, Nod = 3, Tilt = 20, Asleep = true } : new(new(-4, -17), new(4, -16)) { Posture = Posture.Seated, Nod = 2.5f, Tilt = 13, Asleep = true }),
        ["vote"] = side => [side ? seatedSide with { One = new(11.5f, -37) } : seated with { Two = new(11.5f, -41) }],
        ["drink"] = side => side
            ? [seatedSide with { Two = new(9, -17), Held = (Thing.Mug, new(11, -18), 0) }, seatedSide with { Two = new(9, -25), Tilt = -8, Held = (Thing.Mug, new(10, -27), -30) }]
            : [seated with { Two = new(5, -16), Held = (Thing.Mug, new(5, -17), 0) }, seated with { Two = new(4, -24), Tilt = -3, Held = (Thing.Mug, new(2, -26), -20) }],
        // short ones
        ["give"] = side => side ? [new(sideFar, new(8, -19)), new(sideFar, new(13, -20)) { Tilt = 2 }] : [new(restOne, new(9, -18)) { Nod = 1 }, new(restOne, new(15, -17)) { Nod = 1 }],
        ["write"] = side => [.. new[] { -2f, 1.5f }.Select((x, i) => side
            ? new Moment(new(8, -17), new(8 + x, -21)) { Nod = 1.5f, Tilt = 5, Quill = true, Held = (Thing.Slate, new(9, -18), -12) }
            : new Moment(new(-4.5f, -15), new(1.5f + x, -18 - i)) { Nod = 2, Quill = true, Held = (Thing.Slate, new(-1, -16.5f), 0) })],
        ["strike"] = side => side ? [Swing(-7, -27, -45), Swing(1, -44, -25), Swing(11, -20, 100, 1)] : [Swing(10, -28, 25), Swing(6, -44, 8), Swing(2, -16, 176, 1)],
        ["point"] = side => [side ? new(sideFar, new(13.5f, -26)) { Tilt = -3 } : new(restOne, new(19, -26)) { Tilt = 4 }],
        ["shrug"] = side => [side ? new(new(11, -21), new(9, -19)) { Shrug = 2.6f, Tilt = -7 } : new(new(-13, -22.5f), new(13, -22.5f)) { Shrug = 2.6f, Tilt = 6 }],
        ["work"] = side => [.. new[] { (0f, 0f), (3, 2) }.Select(m => side
            ? new Moment(new(9 - m.Item1, -16 + m.Item2), new(8 + m.Item1, -18 + m.Item2)) { Nod = 1.5f, Tilt = 5 }
            : new Moment(new(-5 + m.Item1, -15 + m.Item2), new(5 - m.Item1, -13 - m.Item2)) { Nod = 1.5f })],
        ["wave"] = side => [.. new[] { 3f, -3 }.Select(x => side ? new Moment(new(12 + x * .6f, -36 - x * .5f), sideNear) : new Moment(restOne, new(13 + x, -40 + x * .4f)) { Tilt = 3 })],
        ["look"] = side => [side ? new(sideFar, sideNear) { Aside = true } : new(restOne, restTwo) { Aside = true }],
    };

    /// <summary>
    /// Expects each name once for an album, since the frames are called after it, as in
    /// name_left_sit_1.
    /// </summary>
    public static void Add(Album album, string name, Look look)
    {
        foreach (var (gesture, moments) in All)
        {
            foreach (var direction in Enum.GetValues<Direction>())
            {
                // From behind only the listed gestures get frames; sleep, for one, has none for
                // Up.
                if (direction == Direction.Up && !fromBehind.Contains(gesture)) continue;
                // Left takes the same moments as Right, and Actor.Paint mirrors the finished
                // sprite. Down and Up share the moments for the front.
                var all = moments(direction is Direction.Right or Direction.Left);
                for (int i = 0; i < all.Length; i++)
                {
                    // Taken out of the array here, because the stored function would otherwise use
                    // i after the loop has ended and read past the end.
                    var moment = all[i];
                    album.Add($"{name}_{direction.ToString().ToLowerInvariant()}_{gesture}_{i}", () => Actor.Paint(look, direction, moment));
                }
            }
        }
    }

    /// <summary>
    /// Two frames: as given, and one with the upper body 1 lower, since Actor adds Breath to its
    /// downward shift.
    /// </summary>
    private static Moment[] Breathe(Moment still) => [still, still with { Breath = still.Breath + 1 }];
    /// <summary>
    /// Both hands grip the handle: the second is where the hammer is, the first half a step left
    /// and 2 below. Swing(11, -20, 100, 1) puts them at (11, -20) and (10.5, -18).
    /// </summary>
    private static Moment Swing(float x, float y, float turn, float sunk = 0) => new(new(x - .5f, y + 2), new(x, y)) { Held = (Thing.Hammer, new(x, y), turn), Breath = sunk };
}
