/*
 * Holds the looks of the parish and puts pictures of its people into an Album. People maps a short
 * name to a Look, and WithPortraits maps a character's id to such a name. List adds everybody's
 * moves; ListGestures adds gestures, the labourers' extra pictures and the things. The tables are
 * filled once and only read afterwards, and the names tie them together: a name is a key in
 * People, a part of the album's names, and an entry in Labourers or in the list of those without
 * gestures.
 */
using static Hollowmere.Studio.Paint.Palette;

namespace Hollowmere.Studio.Paint;

/// <summary>Everybody in the parish and from Ferring. A new one is one line here, and gets a walk and gestures with it.</summary>
public static class Parish
{
    /// <summary>
    /// The four ramps go by position: coat, legs, hair, trim. The priest has a coat of Stone, legs
    /// of Wood, and hair and trim of Bone. What a line leaves out falls back to the defaults in
    /// Look: no hat, short hair, a calm mood, no marks, girth and size 1. A name given twice raises
    /// no error, for the later line replaces the earlier. Renaming somebody means changing
    /// WithPortraits, Labourers and the list of those without gestures as well, because they repeat
    /// the name as plain text that the compiler does not check.
    /// </summary>
    public static IReadOnlyDictionary<string, Look> People { get; } = new Dictionary<string, Look>
    {
        // the six of the Watch
        ["priest"] = new(Stone, Wood, Bone, Bone) { Skirt = true, Beard = true, Cut = Hair.Bald, Darn = Water },
        ["widow"] = new(Coal, Red, Stone, Coal) { Hat = Hat.Hood, HatCloth = Coal, Skirt = true, Mood = Mood.Sly, Boots = Red, Marks = [Mark.KeyOnRibbon, Mark.Wrinkles] },
        ["innkeeper"] = new(Leaf, Wood, Wood, Bone) { Apron = Green, Girth = 1.22f, Cut = Hair.Bald, Mood = Mood.Merry, Marks = [Mark.Chewing] },
        ["chapman"] = new(Plum, Slate, Coal, Gold) { Hat = Hat.Cap, HatCloth = Red, Beard = true, Girth = 1.1f, Marks = [Mark.OddButtons] },
        ["smith"] = new(Earth, Slate, Stone, Red) { Apron = Wood, Girth = 1.14f, Mood = Mood.Stern, Marks = [Mark.Plait, Mark.Wrinkles] },
        ["reeve"] = new(Red, Slate, Wood, Bone) { Hat = Hat.Helmet, HatCloth = Metal, Girth = .92f, Mood = Mood.Tired, Marks = [Mark.Satchel, Mark.Moustache] },
        // others who matter
        ["carter"] = new(Wood, Slate, Stone, Green) { Hat = Hat.Felt, HatCloth = Earth, Beard = true, Mood = Mood.Tired, Marks = [Mark.Wrinkles] },
        ["herbwife"] = new(Plum, Coal, Stone, Green) { Hat = Hat.Pointed, HatCloth = Coal, Skirt = true, Cut = Hair.Long, Mood = Mood.Sly, Marks = [Mark.Freckles] },
        ["herbwife_wigless"] = new(Plum, Coal, Clay, Green) { Skirt = true, Cut = Hair.Wild, Mood = Mood.Merry, Marks = [Mark.Freckles] },
        ["archdeacon"] = new(Red, Coal, Bone, Gold) { Hat = Hat.Cap, HatCloth = Red, Skirt = true, Girth = 1.22f, Mood = Mood.Stern, Marks = [Mark.Spectacles] },
        ["tib"] = new(Green, Wood, Clay, Bone) { Skirt = true, Cut = Hair.Wild, Mood = Mood.Merry, Size = .76f, Marks = [Mark.Freckles] },
        ["tobit"] = new(Earth, Earth, Stone, Gold) { Skin = Leaf, Hat = Hat.Felt, HatCloth = Earth, Beard = true, Mood = Mood.Merry, Boots = Leaf },
        ["jenkin"] = new(Bone, Slate, Wood, Bone) { Skin = Leaf, Mood = Mood.Tired, Apron = Bone, Marks = [Mark.FlouryBrows] },
        ["hermit"] = new(Earth, Earth, Wood, Earth) { Skirt = true, Cut = Hair.Bald, Mood = Mood.Calm, Beard = true },
        // those who lost a river
        ["crane"] = new(Slate, Coal, Stone, Gold) { Skirt = true, Size = 1.03f, Marks = [Mark.Plait, Mark.Buttons, Mark.Wrinkles] },
        ["perkin"] = new(Plum, Coal, Gold, Bone) { Girth = 1.2f, Size = .86f, Hat = Hat.Cap, HatCloth = Plum, Marks = [Mark.Sash] },
        ["rudd"] = new(Earth, Wood, Bone, Bone) { Hat = Hat.Kerchief, HatCloth = Bone, Skirt = true, Size = .84f, Mood = Mood.Sly, Marks = [Mark.Shawl, Mark.Wrinkles] },
        ["ned"] = new(Slate, Earth, Clay, Red) { Girth = 1.25f, Beard = true, Cut = Hair.Short, Mood = Mood.Tired },
        ["marjory"] = new(Red, Wood, Wood, Bone) { Apron = Bone, Skirt = true, Cut = Hair.Bun, Girth = 1.18f, Mood = Mood.Merry },
        ["tamsin"] = new(Green, Wood, Gold, Bone) { Skirt = true, Cut = Hair.Long, Mood = Mood.Calm, Marks = [Mark.Sling] },
        ["prudence"] = new(Coal, Coal, Coal, Bone) { Hat = Hat.Kerchief, HatCloth = Coal, Skirt = true, Mood = Mood.Calm, Girth = .94f, Marks = [Mark.Spectacles] },
        ["hal"] = new(Clay, Coal, Stone, Earth) { Hat = Hat.Felt, HatCloth = Coal, Mood = Mood.Stern, Marks = [Mark.Moustache, Mark.Wrinkles] },
        ["col"] = new(Gold, Earth, Earth, Wood) { Apron = Earth, Mood = Mood.Sly, Cut = Hair.Short, Marks = [Mark.Pencil] },
        ["annis"] = new(Bone, Coal, Coal, Slate) { Skirt = true, Cut = Hair.Long, Size = .7f, Boots = Red },
        ["rafe"] = new(Wood, Coal, Coal, Clay) { Apron = Clay, Hat = Hat.Cap, HatCloth = Wood, Beard = true },
        // who comes in for a drink
        ["drover"] = new(Green, Earth, Clay, Earth) { Hat = Hat.Felt, HatCloth = Earth, Beard = true, Mood = Mood.Merry },
        ["piper"] = new(Gold, Red, Clay, Green) { Hat = Hat.Cap, HatCloth = Green, Mood = Mood.Merry },
        ["sister_1"] = new(Clay, Wood, Gold, Bone) { Skirt = true, Cut = Hair.Bun, Apron = Bone, Mood = Mood.Merry },
        ["sister_2"] = new(Water, Wood, Gold, Bone) { Skirt = true, Cut = Hair.Bun, Apron = Bone, Mood = Mood.Sly },
        ["taxman"] = new(Coal, Coal, Wood, Metal) { Hat = Hat.Felt, HatCloth = Slate, Mood = Mood.Tired, Marks = [Mark.Spectacles] },
        ["uncle"] = new(Plum, Earth, Bone, Gold) { Cut = Hair.Bald, Girth = 1.2f, Mood = Mood.Merry, Marks = [Mark.Moustache, Mark.Wrinkles] },
        // who has heard of a place where a day can be taken out
        ["traveller"] = new(Slate, Earth, Stone, Clay) { Hat = Hat.Felt, HatCloth = Slate, Mood = Mood.Tired, Girth = .94f, Marks = [Mark.Wrinkles, Mark.Satchel] },
        // the village
        ["goodwife"] = new(Red, Wood, Gold, Bone) { Hat = Hat.Kerchief, HatCloth = Bone, Skirt = true, Apron = Bone, Mood = Mood.Merry },
        ["maid"] = new(Slate, Wood, Clay, Bone) { Skirt = true, Apron = Bone, Cut = Hair.Bun, Mood = Mood.Merry },
        ["farmer"] = new(Green, Earth, Wood, Red) { Hat = Hat.Straw, HatCloth = Gold, Mood = Mood.Merry, Marks = [Mark.Straw] },
        ["baker"] = new(Gold, Wood, Clay, Bone) { Hat = Hat.Cap, HatCloth = Bone, Skirt = true, Apron = Bone, Cut = Hair.Long, Girth = 1.16f, Marks = [Mark.FlouryBrows] },
        ["thatcher"] = new(Water, Earth, Coal, Earth) { Cut = Hair.Wild, Mood = Mood.Sly, Marks = [Mark.Moustache] },
        ["dairymaid"] = new(Leaf, Wood, Gold, Red) { Skirt = true, Cut = Hair.Long, Mood = Mood.Calm, Marks = [Mark.Freckles] },
        ["child"] = new(Red, Wood, Gold, Green) { Cut = Hair.Wild, Mood = Mood.Merry, Size = .78f },
        ["worker"] = new(Earth, Slate, Wood, Wood) { Skin = Leaf, Apron = Bone, Cut = Hair.Wild, Mood = Mood.Tired },          // has died and found it no excuse
        ["worker_2"] = new(Clay, Wood, Wood, Gold) { Skin = Leaf, Skirt = true, Hat = Hat.Kerchief, HatCloth = Red, Apron = Bone, Mood = Mood.Calm },
        ["worker_3"] = new(Slate, Earth, Stone, Earth) { Skin = Leaf, Apron = Bone, Hat = Hat.Cap, HatCloth = Wood, Girth = 1.1f, Mood = Mood.Merry },
        ["worker_4"] = new(Plum, Earth, Gold, Plum) { Skin = Leaf, Skirt = true, Cut = Hair.Bun, Apron = Bone, Girth = 1.08f, Mood = Mood.Merry },
        ["skeleton"] = new(Coal, Bone, Bone, Bone) { Skin = Bone, Cut = Hair.Bald, Mood = Mood.Hollow },
        ["ghost"] = new(Wisp, Wisp, Wisp, Wisp) { Skin = Wisp, Skirt = true, Cut = Hair.Long },
    };

    /// <summary>Whose portrait the game shows, by the character's id.</summary>
    public static IReadOnlyDictionary<string, string> WithPortraits { get; } = new Dictionary<string, string>
    {
        ["npc_priest"] = "priest",
        ["npc_reeve"] = "reeve",
        ["npc_smith"] = "smith",
        ["npc_innkeeper"] = "innkeeper",
        ["npc_chapman"] = "chapman",
        ["npc_widow"] = "widow",
        ["npc_carter"] = "carter",
        ["npc_herbwife"] = "herbwife",
        ["npc_herbwife_later"] = "herbwife_wigless",
        ["npc_tib"] = "tib",
        ["npc_hermit"] = "hermit",
        ["npc_archdeacon"] = "archdeacon",
        ["npc_tobit"] = "tobit",
        ["npc_jenkin"] = "jenkin",
        ["npc_master_alarich"] = "crane",
        ["npc_marquis_teodoro_jr"] = "perkin",
        ["npc_refugee_1"] = "rudd",
        ["npc_refugee_2"] = "ned",
        ["npc_refugee_cook"] = "marjory",
        ["npc_refugee_3"] = "tamsin",
        ["npc_refugee_moneylender"] = "prudence",
        ["npc_refugee_4"] = "hal",
        ["npc_refugee_coffin_maker"] = "col",
        ["npc_refugee_5"] = "annis",
        ["npc_refugee_tanner"] = "rafe",
        ["npc_tavern_visitor_1"] = "drover",
        ["npc_tavern_visitor_2"] = "piper",
        ["npc_tavern_visitor_3"] = "sister_1",
        ["npc_tavern_visitor_4"] = "taxman",
        ["npc_tavern_visitor_5"] = "uncle",
        ["npc_worker"] = "worker",
        ["npc_worker_2"] = "worker_2",
        ["npc_worker_3"] = "worker_3",
        ["npc_worker_4"] = "worker_4",
    };

    /// <summary>Those who got up again, and use every tool.</summary>
    internal static IReadOnlyList<string> Labourers { get; } = ["worker", "worker_2", "worker_3", "worker_4"];

    /// <summary>He has taken off his apron, and holds it out in both hands.</summary>
    private static readonly Moment HandsOver = new(new(11, -17), new(13, -19)) { Nod = 1, Held = (Thing.Apron, new(13, -21), 0) };

    /// <summary>
    /// Names here must be spelled exactly as in People. They are passed over for gestures only;
    /// List still gives them their moves.
    /// </summary>
    private static readonly string[] without_gestures = ["skeleton"];

    /// <summary>
    /// Adds the moves of everybody in People, the skeleton included. The player has no entry there,
    /// so this loop does not reach him.
    /// </summary>
    public static void List(Album album)
    {
        foreach (var (name, look) in People) Cast.AddMoves(album, name, look);
    }

    /// <summary>
    /// Adds what goes beyond moving about: gestures for everybody not held back, then for the
    /// player, then two pictures for each labourer, and the things last.
    /// </summary>
    public static void ListGestures(Album album)
    {
        foreach (var (name, look) in People) if (!without_gestures.Contains(name)) Gestures.Add(album, name, look);
        // The player's look is kept in Cast and not in People, so he needs a call of his own.
        Gestures.Add(album, "player", Cast.Player);
        // The apron is in his hands, so he must not wear it as well: the copy made by "with" drops
        // it and leaves the shared look in People as it was. The moment holds the apron at (13,
        // -21), just above the hands at (11, -17) and (13, -19). Each turn of the loop has its own
        // name for the lambda to keep, which gives worker_left_folds, worker_2_left_folds and so
        // on. A name missing from People would only fail once the lambda runs.
        foreach (var name in Labourers) album.Add($"{name}_left_folds", () => Actor.Paint(People[name] with { Apron = null }, Direction.Left, HandsOver));
        // Here the name comes last, as in lying_worker_2, and the look is used as it stands, apron
        // and all.
        foreach (var name in Labourers) album.Add("lying_" + name, () => Lying(People[name]));
        Things.List(album);
    }

    /// <summary>With his head to the left, like the guests.</summary>
    private static Sprite Lying(Look look)
    {
        // How many rows of the figure lie below the sprite's origin, so that he rests in what he
        // lies on and not on top of it.
        const int sunk = 7;
        // There is no painted pose for this: the first idle frame, seen from before, is laid on
        // its side, and the mirroring brings the head to the left. Trimming comes last, so that
        // Width and Height measure the figure without its empty margin; the new origin is counted
        // from them.
        var figure = Body.Paint(look, Direction.Down, Pose.Idle[0]).Turned().Mirrored().Trimmed();
        // The size stays the same and the origin moves to the middle of the width, seven rows
        // above the lower edge. A figure 40 wide and 20 high gets its origin at (20, 13).
        return new Sprite(figure.Width, figure.Height, figure.Width / 2, figure.Height - sunk).Draw(figure, figure.X, figure.Y);
    }
}
