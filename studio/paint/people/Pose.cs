namespace Hollowmere.Studio.Paint;

public enum Direction { Down, Up, Right, Left }
public enum Tool { Axe, Pickaxe, Shovel, Hammer, Sword, Rod, Hand }

/// <summary>Where both hands hold a tool. Angle 0 points up, 90 to the right; Reach below 1 shortens what points at the viewer.</summary>
public readonly record struct Grip(float X, float Y, float Angle, bool InFront = true, float Reach = 1)
{
    public bool Overhead => Y < -40;
}

/// <summary>One frame of movement, the same for everyone.</summary>
public sealed record Pose
{
    public float Stride { get; init; }           // 1: the right (or near) leg is ahead, -1: the other
    public float Hem { get; init; }              // where the coat swings to
    public float Bob { get; init; }              // how far the body has sunk
    public bool ArmsUp { get; init; }            // carrying something overhead
    public float Kneel { get; init; }            // how far the knees are bent, in pixels
    public float Turn { get; init; }             // the whole body turned about its middle: rolling, lying
    public (Tool Tool, Grip Grip)? Held { get; init; }
    public ToolMake Make { get; init; } = ToolMake.Plain;
    public bool Legless { get; init; }           // the legs of who walks are pictures of their own: see Leg
    public bool HandsOverHead => ArmsUp || Held is { Grip.Overhead: true };

    private static readonly Pose[] idle = [new(), new() { Bob = 1 }];
    private static readonly Pose[] walk = [.. Enumerable.Range(0, 8).Select(Step)];
    public static IReadOnlyList<Pose> Idle => idle;
    public static IReadOnlyList<Pose> Walk => walk;

    /// <summary>
    /// An eighth of a walk, which begins on the right (or near) foot with the other one passing it. The weight falls on
    /// each foot in turn and springs up again; the hem follows the legs a little later.
    /// </summary>
    private static Pose Step(int eighth)
    {
        float angle = eighth * MathF.Tau / 8;
        return new() { Legless = true, Stride = -MathF.Sin(angle), Hem = -MathF.Sin(angle - .8f), Bob = (eighth % 4) switch { 0 => 1, 1 => 1, 2 => -1, _ => 0 } };
    }

    public static IReadOnlyList<Pose> Pray { get; } = [.. new[] { 0f, 1f }.Select(bow => new Pose { Kneel = 6, Bob = bow, Held = (Tool.Hand, new Grip(3, -22 + bow, 0)) })];
    public static IReadOnlyList<Pose> Roll { get; } = [new() { Kneel = 4, Turn = 20 }, new() { Kneel = 6, Turn = 110 }, new() { Kneel = 6, Turn = 200 }, new() { Kneel = 4, Turn = 300 }];
    public static IReadOnlyList<Pose> Fall { get; } = [new() { Turn = -12 }, new() { Kneel = 3, Turn = -45 }, new() { Turn = -90 }];

    public static IReadOnlyList<Pose> Use(Tool tool, Direction direction) =>
        [.. Grips(tool, direction).Select((grip, i) => new Pose { Held = (tool, grip), Bob = i < 2 ? 0 : 1, Stride = direction == Direction.Right ? .6f : 0 })];

    /// <summary>Wind up, top of the swing, strike, follow through.</summary>
    private static Grip[] Grips(Tool tool, Direction direction) => (tool, direction) switch
    {
        (Tool.Hand, Direction.Up) => [new(5, -22, 0, false), new(6, -18, 0, false), new(4, -24, 0, false), new(-4, -20, 0, false)],
        (Tool.Hand, Direction.Down) => [new(3, -18, 0), new(5, -12, 0), new(0, -14, 0), new(-4, -11, 0)],
        (Tool.Hand, _) => [new(9, -20, 0), new(11, -14, 0), new(10, -18, 0), new(12, -12, 0)],
        (Tool.Shovel, Direction.Down) => [new(5, -20, 180), new(5, -14, 180), new(7, -17, 160), new(9, -21, 115)],
        (Tool.Shovel, Direction.Up) => [new(9, -26, 10, false), new(8, -22, 0, false), new(9, -26, 20, false), new(11, -24, 60, false)],
        (Tool.Shovel, _) => [new(9, -22, 165), new(10, -15, 170), new(10, -17, 130), new(9, -24, 80)],
        (Tool.Sword, Direction.Down) => [new(13, -24, 50), new(9, -15, 120), new(-2, -12, 190), new(-11, -16, 250)],
        (Tool.Sword, Direction.Up) => [new(13, -20, 95, false), new(11, -28, 40, false), new(-9, -29, -30, false), new(-13, -22, -80, false)],
        (Tool.Sword, _) => [new(-6, -27, -60, false), new(7, -30, 25), new(13, -20, 85), new(9, -14, 130)],
        (Tool.Rod, Direction.Down) => [new(6, -22, 20), new(6, -30, 10, false), new(4, -17, 165), new(4, -17, 160)],
        (Tool.Rod, Direction.Up) => [new(8, -22, 40), new(7, -30, 15), new(9, -24, 10, false), new(9, -24, 15, false)],
        (Tool.Rod, _) => [new(4, -24, -30), new(5, -30, -10), new(10, -20, 65), new(10, -20, 60)],
        (_, Direction.Down) => [new(11, -27, 30, false), new(0, -46, 12, false, .7f), new(1, -18, 175, true, .75f), new(1, -13, 180, true, .9f)],
        (_, Direction.Up) => [new(11, -26, 40), new(0, -46, 12, true, .7f), new(10, -27, 25, false, .8f), new(11, -23, 35, false, .8f)],
        _ => [new(-9, -25, -45, false), new(1, -46, -30), new(11, -24, 85), new(11, -18, 112)],
    };
}
