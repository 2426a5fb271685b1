/*
 * Checks the studio's painting: how sprites are packed, whether letters are legible, whether the
 * catalogue agrees with the content on disk, and whether painting is repeatable. The packer is fed
 * made-up sizes, while the other tests go through the real Catalogue. Only the name test reads
 * files, and it depends on the sprites having been painted into the workspace beforehand.
 */
using Hollowmere.Studio.Paint;

namespace Hollowmere.Studio.Tests;

public class PaintTests
{
    [Fact]
    public void Packed_sprites_keep_their_distance()
    {
        // The fixed seed gives the same sizes on every run of one runtime, so a failing pair can
        // be looked at again.
        var random = new Random(1);
        (int Width, int Height)[] sizes = [.. Enumerable.Range(0, 400).Select(_ => (random.Next(1, 150), random.Next(1, 150)))];
        var (width, height, places) = Packer.Pack(sizes);

        for (int i = 0; i < sizes.Length; i++)
        {
            // The upper bound subtracts the sprite's own width, so its right edge keeps the
            // padding from the border as well.
            Assert.InRange(places[i].X, Packer.Padding, width - Packer.Padding - sizes[i].Width);
            Assert.InRange(places[i].Y, Packer.Padding, height - Packer.Padding - sizes[i].Height);
            // Going only up to i compares each pair once, 79,800 pairs for 400 sprites.
            for (int j = 0; j < i; j++)
            {
                // One clear side out of four is enough. Were the padding 2, a sprite at X 10 with
                // width 20 would clear another from X 32 onwards.
                bool apart = places[i].X + sizes[i].Width + Packer.Padding <= places[j].X || places[j].X + sizes[j].Width + Packer.Padding <= places[i].X
                    || places[i].Y + sizes[i].Height + Packer.Padding <= places[j].Y || places[j].Y + sizes[j].Height + Packer.Padding <= places[i].Y;
                Assert.True(apart, $"{i} and {j} overlap");
            }
        }
    }

    /// <summary>A missing letter stops the font from being made; here no letter may be blank or look like its neighbour without the accent.</summary>
    [Fact]
    public void Every_letter_shows_and_every_accent_can_be_seen()
    {
        foreach (var face in Catalogue.Fonts)
        {
            foreach (char c in Alphabet.All) Assert.True(face.Glyphs[c].Pixels.Count > 0, $"{face.Name}: '{c}' is blank");
            foreach (char c in Alphabet.Accented)
                Assert.False(face.Glyphs[c].Pixels.SetEquals(face.Glyphs[Alphabet.Split(c).Letter].Pixels), $"{face.Name}: '{c}' has lost its accent");
        }
    }

    [Fact]
    public void Sprite_names_are_unique_and_painted_into_the_content()
    {
        string[] names = [.. Catalogue.Albums.SelectMany(album => album.Names)];
        Assert.Empty(names.GroupBy(name => name).Where(same => same.Count() > 1).Select(same => same.Key));

        string sprites = Path.Combine(Workspace.Content, "sprites");
        foreach (var album in Catalogue.Albums)
        {
            // Only indented lines name sprites: "  oak: 1" yields "oak". The comparison below
            // minds the order, too.
            var painted = File.ReadLines(Path.Combine(sprites, album.Name + ".yaml")).Where(line => line.StartsWith("  ")).Select(line => line.Trim().Split(':')[0]);
            Assert.Equal(album.Names, painted);         // run the studio with "paint" when this fails
        }
    }

    [Fact]
    public void Painting_twice_gives_the_same_picture()
    {
        var album = Catalogue.Albums.Single(a => a.Name == "world");
        // The album is painted twice from scratch, and Zip pairs the results by position. The
        // pattern keeps to names that begin with one of the three words.
        foreach (var ((name, first), (_, second)) in album.Paint("^(tree_oak|house|rock)").Zip(album.Paint("^(tree_oak|house|rock)")))
            for (int y = 0; y < first.Height; y++)
                for (int x = 0; x < first.Width; x++)
                    Assert.True(first[x, y] == second[x, y], name);
    }
}
