/*
 * Makes the wall pieces for rooms. List pairs each surface name with a painter, and Back runs that
 * painter on a fresh Picture and then adds what the back walls share: the shadows at ceiling and
 * floor and the dark top of the wall. Windows and doors are painted within the painter given to
 * Back, right after the surface, so those shadows still fall over them.
 */
using static Hollowmere.Studio.Paint.Palette;
using static Hollowmere.Studio.Paint.Shapes;

namespace Hollowmere.Studio.Paint;

/// <summary>
/// Walls of rooms, seen from inside. The back wall comes in pieces of one tile, standing on its left lower corner;
/// "room_side" runs towards us along the left or right, "room_front" is the low top of the wall nearest to us.
/// </summary>
internal static class Interiors
{
    private const int Tile = 48, High = 58, Top = 10;

    public static void List(Album album)
    {
        var walls = new Dictionary<string, Action<Picture>>
        {
            ["home"] = Plaster,
            ["church"] = p => p.Masonry(Rect(0, -High, Tile, High), Stone, 3.4f, 8, .4f),
            ["morgue"] = p => p.Masonry(Rect(0, -High, Tile, High), Stone, 2.8f, 8, .45f),
            ["crypt"] = p => { p.Masonry(Rect(0, -High, Tile, High), Slate, 1.9f, 9, .5f); for (int i = 0; i < 4; i++) p.Fill(p.Blob(p.R(4, 44), p.R(-40, -2), p.R(2, 6), p.R(1, 3), .3f), Leaf, 1.6f); },
        };
        album.Add("room_side", () => new Sprite(Top, Tile, 0, Tile).Box(0, 0, Top, Tile, Coal[1]).Box(0, 0, 1, Tile, Coal[2]).Box(Top - 1, 0, 1, Tile, Coal[2]));
        album.Add("room_front", () => new Sprite(Tile, Top, 0, Top).Box(0, 0, Tile, Top, Coal[1]).Box(0, 0, Tile, 1, Coal[2]));
        foreach (var (name, draw) in walls)
        {
            // The plain wall comes in three variants, while window and door each have one fixed
            // seed.
            album.Add($"room_{name}", 3, seed => Back(draw, seed));
            album.Add($"room_{name}_window", () => Back(p => { draw(p); Parts.Lancet(p, 24, -16, 12, 28); }, 4));
            album.Add($"room_{name}_door", () => Back(p =>
            {
                draw(p);
                p.Part().Fill(Arch(24, 0, 34, 48), Stone, 4.4f, 3);
                Parts.Door(p, Arch(24, 0, 26, 43), 12, 31, -10, -27);
            }, 5));
        }
    }

    private static Sprite Back(Action<Picture> surface, int seed)
    {
        // There is no margin, as the pieces stand edge to edge: 48 wide and 58 + 10 high.
        var p = new Picture(Tile, High + Top, 0, High + Top, seed);
        surface(p);
        p.Touch(Rect(0, -High, Tile, 5), -1);
        p.Touch(Rect(0, -3, Tile, 3), -1);
        p.Fill(Rect(0, -High - Top, Tile, Top), Coal, 1);
        p.Fill(Rect(0, -High - 1, Tile, 1), Coal, 2);
        // An outline would show as a line at the joints between pieces.
        return p.Bake(outline: false);
    }

    private static void Plaster(Picture p)
    {
        p.Fill(Rect(0, -High, Tile, High), Bone, 3.4f, 2.8f, 0);
        for (int i = 0; i < 6; i++) p.Touch(p.Blob(p.R(4, 44), p.R(-50, -14), p.R(2, 6), p.R(1, 3), .3f), p.Chance(.5f) ? .7f : -.7f);
        p.Part().Planks(Rect(0, -14, Tile, 14), Wood, 2.8f, 6);
        p.Part().Fill(Rect(0, -16, Tile, 3), Wood, 3.8f, 2.6f, 0);
        // One post, at the left edge only, so a row of pieces has one every 48.
        p.Fill(Rect(0, -High, 4, High), Wood, 2.6f);
    }
}
