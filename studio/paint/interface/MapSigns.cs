/*
 * Makes the signs of the map and lists them in an Album: label, clouds, round buttons, places, the
 * keeper's pin and the compass rose. The label is built from boxes, the others from shapes on a
 * Picture, laid from back to front and baked. Camp, tavern and pin stand on y = 0, near the lower
 * edge of their pictures, while cloud, button and rose are centred.
 */
using static Hollowmere.Studio.Paint.Palette;
using static Hollowmere.Studio.Paint.Shapes;

namespace Hollowmere.Studio.Paint;

/// <summary>What lies on the map: names on ribbons, clouds over what nobody has seen, and signs that can be pressed.</summary>
internal static class MapSigns
{
    public static void List(Album album)
    {
        // Each bone box is a pixel smaller all round than its wooden one, so a dark edge remains
        // where they end.
        album.Add("map_label", () => new Sprite(20, 15).Box(0, 2, 20, 12, Wood[1]).Box(3, 0, 14, 15, Wood[1]).Box(1, 3, 18, 10, Bone[3]).Box(4, 1, 12, 13, Bone[5]).Box(4, 13, 12, 1, Bone[3]).Bordered(6, 3));
        album.Add("map_cloud", 3, seed =>
        {
            var p = new Picture(110, 56, 55, 28, seed * 7);
            // The darker puffs are all laid before the first light one; in a single loop a later
            // dark puff would cover light ones.
            for (int i = 0; i < 9; i++) { float x = p.R(-38, 38), y = p.R(-6, 8); p.Fill(p.Blob(x, y + 1.4f, p.R(10, 14), p.R(6, 9), .08f, 12), Bone, 3); }
            for (int i = 0; i < 9; i++) { float x = p.R(-36, 36), y = p.R(-9, 4); p.Fill(p.Blob(x, y, p.R(10, 15), p.R(6, 9), .08f, 12), Bone, 5); }
            p.Line("M-24 2 q6 -6 12 0 M6 -4 q7 -6 13 1 M-4 9 q6 -4 11 1", Bone, 3, 1.2f);
            return p.Bake(outline: true, inner: false);
        });
        foreach (bool hot in (bool[])[false, true])
            album.Add(hot ? "map_sign_hot" : "map_sign", () =>
            {
                var p = new Picture(28, 28, 14, 14);
                // Lies behind the 10.6 disc, so two pixels of it show as a glowing ring.
                if (hot) p.Ball(0, 0, 12.6f, 12.6f, Gold, 5, 4);
                p.Part().Ball(0, 0, 10.6f, 10.6f, Gold, 4.4f, 2);
                p.Part().Fill(Oval(0, 0, 8.4f, 8.4f), hot ? Red : Slate, 2.4f, 1.4f);
                p.Part().Push(0, 0, 0, .5f, .5f); ToolIcons.Hammer(p, Metal, Wood); p.Pop();
                return p.Bake();
            });
        album.Add("map_camp", () => { var p = new Picture(34, 32, 17, 28); foreach (int x in (int[])[-7, 6]) { p.Part().Fill(Poly(x - 8, 0, x, -13, x + 8, 0), Bone, 5, 3.4f); p.Fill(Poly(x - 2, 0, x, -7, x + 2, 0), Flame, 3); } p.Part().Line(Wood, 2, 1.4f, 0, 0, 0, -24); p.Fill(Poly(0, -24, 10, -21, 0, -18), Red, 3.4f); return p.Bake(); });
        // The roof reaches down to -9 over walls that begin at -11, so no gap opens between them.
        album.Add("map_tavern", () => { var p = new Picture(40, 36, 20, 30); p.Fill(Rect(-11, -11, 23, 11), Bone, 4.6f, 3.4f); p.Part().Fill(Poly(-15, -9, -10, -21, 11, -21, 16, -9), Gold, 3.4f, 2.4f); p.Part().Fill(Rect(-3, -8, 6, 8), Wood, 1); foreach (int x in (int[])[-9, 6]) p.Dot(x, -7, 3, 3, Flame, 4); p.Part().Line(Wood, 2, 1.4f, 12, -9, 12, -16); p.Fill(Rect(10, -17, 7, 6, 1), Clay, 3); return p.Bake(); });
        album.Add("map_keeper", () =>          // a felt hat on a pin
        {
            var p = new Picture(22, 22, 11, 20);
            // Drawn first: the disc above reaches down to -2 and hides the broad end, leaving only
            // the tip.
            p.Fill(Poly(-2, -6, 2, -6, 0, 0), Red, 3);
            p.Part().Ball(0, -10, 8.6f, 8, Red, 4.6f, 2.4f);
            p.Part().Ball(0, -10, 6.6f, 6, Bone, 5, 4);
            p.Part().Fill("M-5 -8.4 Q0 -6.6 5 -8.4 L3.2 -9.6 L2.6 -13.4 Q0 -15 -2.6 -13.4 L-3.2 -9.6Z", Plum, 3, 2);
            p.Line(Gold, 4, 1, -3, -10, 3, -10);
            return p.Bake();
        });
        album.Add("map_rose", () =>
        {
            var p = new Picture(52, 52, 26, 26);
            p.Line(Oval(0, 0, 14, 14), Wood, 2.4f, 1.2f);
            // Each point is two halves, dark and light, like folded paper. Pop ends each turn
            // before the next, so the angles don't add up. Neighbours share a corner: the first
            // point's (4, -4) is where the next one's (-4, -4) lands after 90 degrees.
            for (int turn = 0; turn < 360; turn += 90) { p.Push(0, 0, turn); p.Fill(Poly(0, -21, 4, -4, 0, 0), Red, 2.6f); p.Fill(Poly(0, -21, -4, -4, 0, 0), Red, 4); p.Pop(); }
            p.Ball(0, 0, 3, 3, Gold, 4.6f, 3);
            return p.Bake();
        });
    }
}
