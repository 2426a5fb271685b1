namespace Hollowmere.Studio.Paint;

/// <summary>Item icons: one call each, drawn around the middle of a square of 26 pixels. The item "bread" has the sprite "i_bread".</summary>
internal static class IconBook
{
    private const int Size = 26;
    private const int SizeOnGround = 16;

    /// <summary>Also drawn small, as it lies on the ground: "d_bread".</summary>
    public static void Icon(this Album album, string item, Action<Picture> draw)
    {
        album.Sign("i_" + item, draw);
        album.Add("d_" + item, () =>
        {
            var p = new Picture(SizeOnGround, SizeOnGround, SizeOnGround / 2, SizeOnGround / 2 + 2);
            p.Push(0, 0, 0, 0.55f, 0.55f);
            draw(p);
            return p.Bake();
        });
    }

    /// <summary>A picture of the same size that belongs to no item.</summary>
    public static void Sign(this Album album, string name, Action<Picture> draw) => album.Add(name, () =>
    {
        var p = new Picture(Size, Size, Size / 2, Size / 2);
        draw(p);
        return p.Bake();
    });
}
