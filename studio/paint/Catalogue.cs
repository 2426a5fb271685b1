/*
 * Lists the albums with their chapters and the fonts, and paints them into the folders of the
 * content. Paint with a sprite's name gives that one picture, while Paint with album names writes
 * whole atlases. PaintAll runs through all albums and then the phone's controls, the fonts and the
 * moods, none of which belong to an album.
 */
namespace Hollowmere.Studio.Paint;

/// <summary>
/// Everything that is painted. Each chapter is a class with a <c>List</c> method that names its sprites;
/// to add a sprite, add a line to the chapter it belongs to.
/// </summary>
public static class Catalogue
{
    private const string Icons = "icons";

    /// <summary>
    /// A class may feed more than one album through different methods, as Ground does for
    /// laid_ground and ground, and Parish for people and gestures.
    /// </summary>
    public static IReadOnlyList<Album> Albums { get; } =
    [
        new("world", trim: true,
            Trees.List, WoodTrees.List, Undergrowth.List, Decals.List, Rocks.List, Cliffs.List, Crops.List,
            Headstones.List, Plots.List, Fences.List, Remains.List,
            Church.List, Village.List, Square.List, Waterside.List, TownGate.List, Walls.List,
            Yard.List, Autumn.List, Workshop.List, Furniture.List, Effects.List),
        new("rooms", trim: true, Rooms.List, Belongings.List, Listening.List, BeastWindow.List, Taverns.List),
        new("land", trim: true, RockFaces.List, TownWall.List, CastShade.List, Woodland.List, OpenLand.List, Hedgerows.List, Cornfield.List, CottageGardens.List, WaterMeadow.List),
        new("land_ground", trim: false, Turf.List),
        new("laid_ground", trim: false, Ground.ListLaid),
        new("ground", trim: false, Ground.List, DepthFloors.List),
        new("below", trim: true, Below.List),
        new("people", trim: true, Cast.List, Parish.List, Birds.List, Beasts.List, FarmBeasts.List, Bats.List),
        new("gestures", trim: true, Parish.ListGestures),
        new("side", trim: true, PorterPacks.List, Posts.List, FerryCamp.List, Keepsakes.List, InnThings.List, SideSigns.List, Wonders.List),
        new("interface", trim: false, Panels.List, Planks.List, Controls.List, Hud.List, InputSigns.List, Tokens.List, Logo.List, GameSigns.List, Plans.List),
        new("pages", trim: false, FishingPages.List, SermonPages.List, SoulIcons.List, MortuaryPages.List, BenchPages.List, ParishMap.List, MapSigns.List),
        new("phone_windows", trim: false, WindowArt.List),
        new("tales", trim: false, Tales.List, Bedtime.List),
        new(Icons, trim: false, FoodIcons.List, CatchIcons.List, ToolIcons.List, MaterialIcons.List, Flasks.List, BodyIcons.List, ParishIcons.List),
    ];

    public static IReadOnlyList<Typeface> Fonts { get; } = [SmallFont.Regular, SmallFont.Bold, HeaderFont.Regular, MicroFont.Tiny, MicroFont.Micro];

    /// <summary>
    /// If two albums name the same sprite, the earlier one in the list wins; a name that none of
    /// them has makes First throw.
    /// </summary>
    public static Sprite Paint(string sprite) => Albums.First(album => album.Names.Contains(sprite)).PaintOne(sprite);

    public static void Paint(string content, string[] albums)
    {
        // The atlas is written while the message is put together, so this line must not be dropped
        // as mere output. Albums come in the order of the list above, whatever the order of the
        // argument, and unknown names are passed over in silence. Only the icons also get a path
        // for the file of their bounds.
        foreach (var album in Albums.Where(album => albums.Contains(album.Name)))
            Console.WriteLine($"{album.Name}: {AtlasFile.Write(album, Path.Combine(content, "sprites"), album.Name == Icons ? Path.Combine(content, "texts", "Kestrune", "ItemIconBounds.txt") : null)} sprites");
    }

    public static void PaintAll(string content)
    {
        Paint(content, [.. Albums.Select(static album => album.Name)]);
        PaintPhone(content);
        PaintFonts(content);
        PaintMoods(content);
    }

    /// <summary>
    /// Here and in PaintPhone, too, the call inside the message does the painting and returns the
    /// number to report.
    /// </summary>
    public static void PaintMoods(string content) => Console.WriteLine($"{Moods.PaintAll(Path.Combine(content, "textures", "moods"))} moods");

    public static void PaintFonts(string content)
    {
        foreach (var face in Fonts) FontFile.Write(face, Path.Combine(content, "fonts"));
        Console.WriteLine($"{Fonts.Count} fonts of {Alphabet.All.Length} letters");
    }

    public static void PaintPhone(string content) =>
        Console.WriteLine($"{TouchArt.PaintAll(Path.Combine(content, "textures", "Kestrune"))} pictures of controls");
}
