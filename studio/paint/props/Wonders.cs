using static Hollowmere.Studio.Paint.Palette;
using static Hollowmere.Studio.Paint.Shapes;

namespace Hollowmere.Studio.Paint;

/// <summary>What nobody in the parish can explain: the dead get up, a shard takes colour, somebody speaks through a hatch.</summary>
internal static class Wonders
{
    private const int Flares = 6, Glints = 4;

    public static void List(Album album)
    {
        foreach (int i in Enumerable.Range(0, Flares)) album.Add($"fx_rising_{i}", () => Flare((i + .5f) / Flares));
        album.Add("player_shard_dull", () => HoldsShard(Stone, 0));
        foreach (var (beast, _, glass) in BeastWindow.Panes)
            foreach (int i in Enumerable.Range(0, Glints)) album.Add($"player_shard_{beast}_{i}", () => HoldsShard(glass, i + 1));
        album.Add("ui_phone_call_red_eye", Hatch);
    }

    /// <summary>Tongues of cold fire along the table, high enough to hide how he sits up.</summary>
    private static Sprite Flare(float time)
    {
        var p = new Picture(96, 88, 48, 76);
        for (int i = -3; i <= 3; i++)
        {
            float x = i * 9, high = MathF.Sin(time * MathF.PI) * (60 - i * i * 3.6f - (i & 1) * 8), sway = MathF.Sin(time * 9 + i * 2) * 4, wide = 3 + high / 12;
            p.Fill(Svg($"M{x - wide} 0 Q{x - wide * 1.6f} {-high * .45f} {x + sway} {-high} Q{x + wide * 1.6f} {-high * .45f} {x + wide} 0 Q{x} 6 {x - wide} 0Z"), Wisp, 1.6f + (i & 1) * .7f, 2.6f + (i & 1) * .7f);
            p.Fill(Oval(x, -high * .22f, wide * .4f, high * .22f), Wisp, 4);
        }
        return p.Bake(outline: false);
    }

    /// <summary>The keeper holds it over his hat, and it throws longer and longer rays.</summary>
    private static Sprite HoldsShard(Ramp glass, int rays)
    {
        const int x = 13, y = -51;
        var keeper = Actor.Paint(Cast.Player, Direction.Down, new(new(-10, -12.5f), new(x, -41)) { Tilt = 6 });
        var p = new Picture(keeper.Width, keeper.Height, keeper.X, keeper.Y);
        p.Push(x, y);
        p.Fill("M0 9 L-5 1 L-2 -9 L5 -3 L4 4Z", glass, 4.4f, 3);
        p.Line(glass, 5, 1, -2, -6, 0, 5);
        var shard = p.Bake();
        keeper.Draw(rays == 0 ? shard : shard.Glowing(), keeper.X, keeper.Y);

        var light = new Picture(keeper.Width, keeper.Height, keeper.X, keeper.Y);
        for (int i = 0; rays > 0 && i < 8; i++)
        {
            light.Push(x, y, i * 45 + rays % 2 * 22);
            if (i is not (3 or 4 or 5)) light.Line(glass, 5, 1.4f, 0, -11, 0, -12 - rays * (i % 2 == 0 ? 2 : 1));
            light.Pop();
        }
        return keeper.Draw(light.Bake(outline: false).Glowing(), keeper.X, keeper.Y);
    }

    /// <summary>For a speaker who has no picture of his own: a hatch in a door, and an eye that hasn't slept.</summary>
    private static Sprite Hatch()
    {
        var p = new Picture(60, 60, 30, 30);
        for (int i = -2; i < 2; i++) p.Part().Fill(Rect(i * 14, -28, 14, 56), Wood, 3.4f - (i & 1) * .5f, 2.2f);
        p.Part().Fill(Rect(-22, -14, 44, 28, 2), Metal, 3, 1.6f);
        p.Part().Fill(Rect(-18, -10, 36, 20), Coal, .4f);
        p.Part().Fill("M-13 1 Q0 -11 13 1 Q0 10 -13 1Z", Bone, 4.6f, 3.4f);
        p.Fill(Oval(-2, 0, 4.6f, 4.6f), Red, 4, 2.6f);
        p.Fill(Oval(-2, 0, 2, 2), Coal, 0);
        p.Dot(-4, -3, 1, 1, Bone, 5);
        return p.Bake();
    }
}
