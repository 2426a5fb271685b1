/*
 * Paints a house front from its measures and choices. Paint sets up one Picture with (0, 0) at the
 * middle of the lower edge and y negative upwards, then has the private methods paint onto it from
 * back to front, so that later pieces cover what they overlap. They all take their places from
 * Width, Height and RoofHeight, and the order of the calls decides what is hidden.
 */
using static Hollowmere.Studio.Paint.Palette;
using static Hollowmere.Studio.Paint.Shapes;

namespace Hollowmere.Studio.Paint;

public enum Wall { Stone, Timber, Boards }
public enum Roof { Slate, Tile, Thatch }

/// <summary>A house seen from the front, standing on the middle of its lower edge. Doors and windows are placed by their distance from there.</summary>
public sealed record House(int Width, int Height, int RoofHeight, Wall Wall, Roof Roof)
{
    public int Door { get; init; }
    public int[] Windows { get; init; } = [];
    /// <summary>
    /// Null leaves the chimney out, while 0 stands one in the middle. Gable works the same way.
    /// </summary>
    public int? Chimney { get; init; }
    public int? Gable { get; init; }             // a dormer with a lit window
    /// <summary>
    /// Runs after the door and before the grass, in the house's own coordinates, so it can cover
    /// windows and door.
    /// </summary>
    public Action<Picture>? Extra { get; init; }

    public Sprite Paint(int seed)
    {
        int half = Width / 2, top = Height + RoofHeight;
        // Leaves 20 free at either side, 36 above the ridge for the chimney, which rises 24, and
        // 14 below the ground line.
        var p = new Picture(Width + 40, top + 50, half + 20, top + 36, seed);
        // Has to come first: the stack reaches 20 below the ridge, and the roof hides that foot.
        if (Chimney is { } at) Stack(p, at, top);
        Walls(p, half);
        RoofOver(p, Poly(-half - 7, -Height + 5, -half + 4, -top, half - 4, -top, half + 7, -Height + 5), -1);
        p.Part().Fill(Rect(-half + 3, -top - 3, Width - 6, 5, 2), Roof == Roof.Thatch ? Gold : Roof == Roof.Tile ? Clay : Stone, 3.6f, 2, 0);
        if (Gable is { } dormer) Dormer(p, dormer);
        foreach (int x in Windows) Parts.Casement(p, x, -Height * .38f, 13, 15);
        DoorWay(p);
        Extra?.Invoke(p);
        p.Tufts(-half, Door - 14, 2, Width / 14, Grass, 2.8f, 6);
        p.Tufts(Door + 14, half, 2, Width / 14, Grass, 2.8f, 6);
        return p.Bake();
    }

    private void Walls(Picture p, int half)
    {
        var front = Rect(-half, -Height, Width, Height);
        switch (Wall)
        {
            case Wall.Stone:
                p.Masonry(front, Stone, 3, 8, .5f);
                break;
            case Wall.Boards:
                p.Planks(front, Wood, 2.8f, Width / 9);
                break;
            case Wall.Timber:
                p.Fill(front, Bone, 3.6f, 2.9f, 0);
                for (int i = 0; i < Width / 8; i++) p.Touch(p.Blob(p.R(-half, half), p.R(-Height, 0), p.R(2, 6), p.R(1, 3), .3f), p.Chance(.5f) ? .7f : -.7f);
                p.Part().Masonry(Rect(-half, -9, Width, 9), Stone, 3, 6);
                Beams(p, half);
                break;
        }
        // The roof will cover the upper 5 of these 11, so 6 are left as its shadow.
        p.Touch(Rect(-half, -Height, Width, 11), -1.2f);
    }

    private void Beams(Picture p, int half)
    {
        p.Part();
        // A Width of 112 gives 4 bays, so 5 posts stand 27 apart from x = -54 to 54. A narrow
        // house still gets 2 bays. The braces below end just short of the second post from either
        // side.
        int bays = Math.Max(2, Width / 26);
        for (int i = 0; i <= bays; i++)
        {
            float x = -half + 2 + i * (Width - 4f) / bays;
            p.Rod(Wood, 2.8f, 1.6f, 4, x, -Height + 2, x, -9);
        }
        p.Rod(Wood, 3, 1.6f, 4, -half + 2, -9, half - 2, -9);
        p.Rod(Wood, 2.6f, 1.6f, 3, -half + 3, -12, -half + Width / bays - 2, -Height + 8);
        p.Rod(Wood, 2.6f, 1.6f, 3, half - 3, -12, half - Width / bays + 2, -Height + 8);
    }

    private void RoofOver(Picture p, SkiaSharp.SKPath area, float eaves)
    {
        p.Part();
        switch (Roof)
        {
            case Roof.Slate: p.Slates(area, Slate, 2.7f); break;
            case Roof.Tile: p.Slates(area, Clay, 2.7f, 5, 6); break;
            case Roof.Thatch: p.Thatch(area, Gold, 2.5f, 11); break;
        }
        var box = area.TightBounds;
        p.Touch(Rect(box.Left, box.Bottom - 2, box.Width, 2), eaves);
        // box.Width is a float, so a remainder brings one more round: 126 / 50 gives 3 patches. A
        // tile roof draws size and place too, but gets no moss.
        for (int i = 0; i < box.Width / 50; i++)
        {
            float size = p.R(4, 9), x = p.R(box.Left + 12, box.Right - 12);
            if (Roof != Roof.Tile) p.Fill(p.Blob(x, box.Bottom - 4, size, size * .4f, .3f), Leaf, 3, 2);
        }
    }

    private void Dormer(Picture p, int x)
    {
        float y = -Height - RoofHeight * .25f;
        p.Part().Fill(Poly(x - 13, y, x - 13, y - 20, x, y - 33, x + 13, y - 20, x + 13, y), Bone, 3.4f, 2.6f);
        Parts.Casement(p, x, y - 5, 9, 11);
        p.Part().Line($"M{x - 18} {y - 16} L{x} {y - 35} L{x + 18} {y - 16}", Wood, 1.6f, 5);
        p.Line($"M{x - 18.5f} {y - 17.5f} L{x} {y - 36.5f} L{x + 18.5f} {y - 17.5f}", Wood, 3.6f, 2.2f);
    }

    private void DoorWay(Picture p)
    {
        // Keeps 12 free above the door of a low house: a Height of 48 gives 36, and from 50
        // upwards it stays at 38.
        float high = MathF.Min(Height - 12, 38);
        p.Part().Fill(Rect(Door - 13, -high - 3, 26, high + 4, 2), Wall == Wall.Stone ? Stone : Wood, 4, 2.4f);
        Parts.Door(p, Rect(Door - 10, -high, 20, high + 1, 2), Door - 10, Door + 5, -high * .25f, -high * .75f);
        p.Part().Fill(Rect(Door - 15, 0, 30, 4, 1), Stone, 4.4f, 2.8f);
    }

    private static void Stack(Picture p, int x, int top)
    {
        p.Masonry(Rect(x - 8, -top - 20, 16, 40), Stone, 3, 6);
        p.Part().Fill(Rect(x - 10, -top - 24, 20, 6, 1), Stone, 4.2f, 2.8f);
    }
}
