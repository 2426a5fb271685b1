/*
 * Builds the fixed list of rooms that FloorStudio writes out and RoomPicture draws. Four methods
 * give the rooms of one biome each, and All joins them once, when the class is initialised. The
 * small helpers at the end turn short calls into things with an id, a place and a kind, while Ends
 * makes several last rooms out of one plan. In a room of size n the walls stand in rows and
 * columns 0 and n - 1, so the open floor runs from cell 1 to n - 2.
 */
using BiomType = Hollowmere.DungeonRoomInterior.BiomType;
using Kind = Hollowmere.SerializedWGO.WorldObjectType;

namespace Hollowmere.Studio.Floors;

/// <summary>
/// All rooms below. Each kind of floor has an entrance, two small rooms, a middling one and a last one with the way down.
/// The last room of every second floor keeps a household. Below the crypt nobody waits at the ladder: one may catch his breath there.
/// </summary>
public static class RoomPlans
{
    /// <summary>
    /// These go into the catalogue as room_type. The rooms sword_hall and last_wall carry types of
    /// their own instead.
    /// </summary>
    private const string Entrance = "entrance", Room = "room", End = "end";

    /// <summary>
    /// Ends picks from this by the number of the biome, so the order must follow BiomType, as that
    /// of RoomPlan.Tiles does. It must also stay above All: static initialisers run in the order of
    /// the text, and All reaches Ends, which would find null here.
    /// </summary>
    private static readonly string[] Chests = ["chest_crypt", "chest_pit", "chest_cave", "chest_acre"];

    /// <summary>
    /// FloorStudio writes the catalogue in just this order, so adding, removing or moving a room,
    /// even within one biome, shifts what saved floors draw.
    /// </summary>
    public static IReadOnlyList<RoomPlan> All { get; } = [.. Crypt(), .. OldPit(), .. UnderTheMere(), .. SeventhAcre()];

    /// <summary>
    /// Passages are 3 wide here, and FloorStudio.Run counts a complaint for a room with a side that
    /// has no way in. In a room of 9 an enter may start at cells 1 to 5; start 3 on the far wall
    /// needs x 3 to 5 and y 7.5 to 8 free of solid colliders. Ends turns the last plan into
    /// crypt_end, osier and pike, in that order, and adds its own things at x 1.6 on the far wall,
    /// so the plan should leave that stretch free.
    /// </summary>
    private static IEnumerable<RoomPlan> Crypt() =>
    [
        new(BiomType.Simple, Entrance, "crypt_steps", 9,
            Out(9), Hang(9, "pier", .8f), Object("lamp_hooks", 1.9f, 7.9f), Hang(9, "hook_lamp", 3), Hang(9, "pier", 7.2f), Hang(9, "coffins", 5.9f),
            Urn(1, 1), Urn(1.7f, .8f), Lies("candles", 6.8f, 1.1f), Lies("candles", 1.2f, 2.2f), Lies("bones_heap", 6.6f, 5.4f), Mob(5.6f, 2.4f)),
        new(BiomType.Simple, Room, "ossuary", 9,
            Hang(9, "pier", .8f), Hang(9, "bone_niche", 1.6f), Hang(9, "pier", 2.4f), Hang(9, "hook_lamp", 3),
            Lies("bones_heap", 4.2f, 4.2f), Lies("bones_heap", 5, 3.7f), Lies("bones_heap", 1.4f, 6.8f), Lies("candles", 4.9f, 4.5f), Urn(6.9f, 6.9f), Urn(6.2f, 7.1f, .5f), Urn(1, 1, .6f), Lies("candles", 6.9f, 1.1f), Mob(2.4f, 3), Mob(5.6f, 5.4f), Mob(5.4f, 2)),
        new(BiomType.Simple, Room, "tomb", 10,
            Hang(10, "coffins", 1.8f), Hang(10, "pier", 3.2f), Hang(10, "hook_lamp", 3.8f),
            Lies("tomb", 4.6f, 4.5f), Lies("candles", 6, 4.3f), Lies("candles", 1.2f, 1.2f), Lies("bones_heap", 1.4f, 7.6f), Urn(7.9f, 7.8f), Urn(7.2f, 8, .5f), Mob(2.4f, 3), Mob(7, 2.6f), Mob(6.4f, 6.4f)),
        new(BiomType.Simple, Room, "crypt_hall", 12,
            Hang(12, "pier", .8f), Hang(12, "coffins", 2.2f), Hang(12, "pier", 3.6f), Hang(12, "bone_niche", 4.4f), Hang(12, "hook_lamp", 9.4f), Hang(12, "pier", 10.2f),
            Lies("tomb", 3.4f, 4.6f), Lies("tomb", 7.6f, 4.6f), Lies("candles", 5.5f, 5), Lies("candles", 1.1f, 1.2f), Lies("candles", 9.9f, 1.2f), Lies("bones_heap", 5.6f, 7.6f),
            Urn(1, 9.8f), Urn(9.9f, 9.7f, .7f), Mob(3, 7), Mob(8, 7), Mob(5.5f, 3), Mob(8.6f, 2.6f)),
        .. Ends(["osier", "pike"], new(BiomType.Simple, End, "crypt_end", 11,
            Down(11, BiomType.Simple), Hang(11, "pier", .8f), Hang(11, "pier", 2.4f), Hang(11, "pier", 6.9f),
            Lies("tomb", 5, 5), Lies("candles", 6.4f, 4.7f), Lies("candles", 1.2f, 1.1f), Lies("candles", 7, 8.4f), Lies("bones_heap", 8.6f, 1.4f), Urn(3.2f, 8.8f, .6f),
            Mob(3, 3), Mob(7, 3), Mob(3, 7), Mob(7.4f, 6.6f))),
    ];

    /// <summary>
    /// Passages are 3 wide here too. Take care near the lower wall: the check there reaches up to y
    /// 1.25, against half a cell on the other sides, so a solid thing at y 1.2 can bar a way in.
    /// </summary>
    private static IEnumerable<RoomPlan> OldPit() =>
    [
        new(BiomType.Mine, Entrance, "shaft", 9,
            Out(9), Hang(9, "hook_lantern", 2.4f), Vein("vein_coal", 1.4f, 7), Lies("pit_lantern", 6.8f, 1.2f), Lies("pit_rails", 2, 4.4f), Lies("pit_cart", 5.6f, 4.6f), Crate(1.2f, 1.2f)),
        new(BiomType.Mine, Room, "seam", 9,
            Vein("vein_copper", 1.5f, 7.2f), Vein("vein_coal", 3, 7.4f, .7f), Lies("pit_lantern", 1.3f, 4.2f), Lies("pit_lantern", 6.8f, 1.4f), Crate(6.8f, 6.8f, .7f), Mob(2.6f, 2.6f), Mob(6, 3), Mob(5.4f, 5.8f)),
        new(BiomType.Mine, Room, "props", 10,
            Lies("pit_prop", 2.5f, 8.1f), Lies("pit_prop", 6, 8.1f), Hang(10, "hook_lantern", 4.2f), Lies("pit_lantern", 1.3f, 4.6f), Lies("pit_lantern", 7.8f, 1.4f), Lies("pit_cart", 4.4f, 4.4f), Vein("vein_copper", 7.8f, 7.8f), Crate(1.2f, 1.2f), Crate(1.9f, 1, .5f), Mob(2.6f, 5), Mob(6.6f, 3), Mob(6, 6)),
        new(BiomType.Mine, Room, "rails", 12,
            Lies("pit_rails", 1.2f, 5), Lies("pit_rails", 5.4f, 5), Lies("pit_cart", 3.4f, 5.2f), Lies("pit_prop", 2.6f, 10.1f), Hang(12, "hook_lantern", 9.8f),
            Lies("pit_lantern", 7.8f, 7.4f), Lies("pit_lantern", 3, 2), Lies("pit_lantern", 9.8f, 3.4f), Lies("pit_prop", 7, 10.1f), Vein("vein_copper", 4.6f, 7.8f), Vein("vein_coal", 9.8f, 1.3f, .7f), Crate(1.2f, 1.2f),
            Mob(2.8f, 7), Mob(8.4f, 3), Mob(8, 9), Mob(5.6f, 2.6f)),
        .. Ends(["thorn", "lark"], new(BiomType.Mine, End, "pit_end", 11,
            Down(11, BiomType.Mine), Hang(11, "hook_lantern", 2.5f), Lies("pit_lantern", 5, 6.2f), Lies("pit_lantern", 8.8f, 1.3f), Lies("pit_lantern", 1.3f, 5), Lies("pit_prop", 5.6f, 9.1f), Lies("pit_rails", 4.4f, 3.4f), Lies("pit_cart", 5, 3.6f),
            Vein("vein_copper", 3, 4.6f), Vein("vein_coal", 1.3f, 1.2f, .7f), Crate(7, 5.4f), Mob(3, 2.8f), Mob(7, 3), Mob(3, 7), Mob(7.4f, 7))),
    ];

    /// <summary>
    /// Passages are 5 wide from here on, which leaves less choice. In a room of 11 the starts are 1
    /// to 5, and all of them take in cell 5, so one solid thing at the middle of a wall shuts the
    /// whole side. In a room of 13 the starts run to 7, and the first and last, cells 1 to 5 and 7
    /// to 11, pass a narrow thing at 6.
    /// </summary>
    private static IEnumerable<RoomPlan> UnderTheMere() =>
    [
        new(BiomType.Cave, Entrance, "sump", 11,
            Out(11), Hang(11, "roots", 1), Lies("glowcaps", 2, 9), Lies("glowcaps", 8.8f, 1.1f), Lies("cave_pool", 5.2f, 4.6f), Lies("stalagmite", 1.2f, 1.3f), Shell(8.4f, 8.6f, .5f)),
        new(BiomType.Cave, Room, "drip", 11,
            Hang(11, "roots", 1), Lies("glowcaps", 1.8f, 8.8f), Lies("glowcaps", 6.4f, 5), Lies("glowcaps", 8.8f, 1.2f), Hang(11, "roots", 8.4f), Lies("stalagmite", 1.3f, 5.2f), Lies("cave_pool", 4, 4.6f), Lies("stalagmite", 7, 6.4f), Roots(1.2f, 1.4f), Mob(3, 7), Mob(7.6f, 3), Mob(5, 2.6f)),
        new(BiomType.Cave, Room, "teeth", 11,
            Lies("stalagmite", 3.4f, 4), Lies("stalagmite", 6.8f, 6.6f), Lies("stalagmite", 7, 3), Lies("glowcaps", 4, 3.6f), Lies("glowcaps", 7.4f, 6.2f), Lies("glowcaps", 1.1f, 9), Lies("glowcaps", 8.7f, 1.3f), Hang(11, "roots", 2.2f), Hang(11, "roots", 8.2f), Shell(1.2f, 1.2f),
            Mob(2.8f, 6.6f), Mob(5.2f, 5), Mob(8, 4.8f)),
        new(BiomType.Cave, Room, "lake", 13,
            Hang(13, "roots", 1), Hang(13, "roots", 2.4f), Lies("cave_pool", 4.2f, 5.4f), Lies("cave_pool", 8.4f, 7.2f), Lies("glowcaps", 6, 6.4f), Lies("glowcaps", 3, 7.6f), Lies("glowcaps", 9.6f, 4), Lies("glowcaps", 1.2f, 1.2f),
            Lies("stalagmite", 6.2f, 3.6f), Lies("stalagmite", 10.8f, 10.8f), Shell(7.6f, 8.6f), Shell(3.6f, 3.4f, .5f), Roots(10.8f, 1.4f), Mob(3, 9), Mob(9, 9.4f), Mob(9, 2.8f), Mob(4.6f, 2.8f)),
        .. Ends(["bell", "wick"], new(BiomType.Cave, End, "cave_end", 13,
            Down(13, BiomType.Cave), Lies("glowcaps", 2.6f, 10.8f), Lies("glowcaps", 5.4f, 5), Lies("glowcaps", 10.8f, 1.2f), Lies("cave_pool", 6.6f, 6.8f),
            Lies("stalagmite", 4, 7.6f), Lies("stalagmite", 8.8f, 4.2f), Lies("glowcaps", 1.2f, 5.4f), Hang(13, "roots", 8.2f), Shell(1.2f, 1.2f), Roots(8.6f, 8.6f), Mob(3.4f, 3.4f), Mob(8.8f, 3), Mob(3, 9), Mob(9, 7))),
    ];

    /// <summary>
    /// With a single household, Ends gives two rooms here, acre_end and fenn. They stand before
    /// last_wall in the catalogue.
    /// </summary>
    private static IEnumerable<RoomPlan> SeventhAcre() =>
    [
        new(BiomType.Stony, Entrance, "porch", 11,
            Out(11), Hang(11, "column", .8f), Hang(11, "names", 2), Hang(11, "column", 8.2f), Lies("moon_stand", 8.8f, 1.2f), Lies("moon_stand", 1.8f, 6.4f), Lies("blank_stone", 8.6f, 5.6f), Marble(1.2f, 1.2f, .5f), Lies("calendar", 5, 5)),
        new(BiomType.Stony, Room, "blank_row", 11,
            Hang(11, "column", .8f), Hang(11, "names", 2), Lies("blank_stone", 3, 6.6f), Lies("blank_stone", 5, 6.6f), Lies("blank_stone", 7, 6.6f), Lies("blank_stone", 3, 3.4f), Lies("blank_stone", 7, 3.4f),
            Lies("moon_stand", 5, 3.6f), Lies("moon_stand", 1.1f, 9), Lies("blank_stone", 5, 1.4f), Mob(4, 5), Mob(6.6f, 5), Mob(5, 8)),
        new(BiomType.Stony, Room, "quarrel", 11,
            Marble(3, 3), Marble(6.8f, 6.8f), Marble(7.4f, 6.2f, .6f), Hang(11, "names", 2), Hang(11, "column", .8f), Lies("moon_stand", 4, 6.4f), Lies("moon_stand", 6.8f, 3), Lies("blank_stone", 1.2f, 1.3f), Mob(3, 7.4f), Mob(7.6f, 4), Mob(5.2f, 5)),
        new(BiomType.Stony, Room, "nave", 13,
            Hang(13, "column", .8f), Hang(13, "names", 2.2f), Hang(13, "column", 10.8f), Hang(13, "names", 9.4f), Lies("moon_stand", 3.2f, 8.4f), Lies("moon_stand", 8.8f, 8.4f), Lies("moon_stand", 3.2f, 3.6f), Lies("moon_stand", 8.8f, 3.6f),
            Lies("blank_stone", 2, 8.6f), Lies("blank_stone", 10, 8.6f), Lies("blank_stone", 4.8f, 2.9f), Lies("blank_stone", 7.2f, 2.9f), Marble(10.8f, 1.2f), Lies("calendar", 6, 6.2f), Mob(6, 6), Mob(3.4f, 6), Mob(8.8f, 6), Mob(6, 9.6f)),
        // Whoever knelt here got up without the sword.
        new(BiomType.Stony, "sword", "sword_hall", 13,
            Hang(13, "column", .8f), Hang(13, "names", 2.2f), Object("sword_stone", 6, 6), Lies("moon_stand", 3, 6), Lies("moon_stand", 9, 6), Lies("moon_stand", 1.2f, 1.2f), Lies("moon_stand", 10.8f, 1.2f),
            Lies("blank_stone", 3, 9.4f), Lies("blank_stone", 9, 9.4f), Lies("calendar", 6, 6), Mob(4, 4), Mob(8, 4), Mob(6, 8.6f), Mob(6, 2.8f)),
        .. Ends(["fenn"], new(BiomType.Stony, End, "acre_end", 13,
            Down(13, BiomType.Stony), Hang(13, "column", 2.6f), Hang(13, "column", 8.9f), Lies("moon_stand", 4, 8.6f), Lies("moon_stand", 8.2f, 8.6f), Lies("moon_stand", 1.2f, 1.2f), Lies("moon_stand", 10.8f, 1.2f),
            Lies("blank_stone", 2, 6.4f), Lies("blank_stone", 10, 6.4f), Marble(6, 3.4f), Lies("calendar", 6, 6.2f), Mob(6, 6), Mob(3.4f, 3), Mob(8.8f, 3), Mob(6, 9))),
        // Floor fifteen: a heap, a spade that doesn't stop, and nobody to fight.
        new(BiomType.Stony, "tobit", "last_wall", 13,
            Hang(13, "column", .8f), Hang(13, "names", 2.2f), Object("npc_tobit", 6.4f, 7.6f), Lies("tobit_heap", 6.5f, 8.7f), Lies("tobit_lantern", 5.2f, 8.6f), Lies("moon_stand", 2.6f, 3.4f), Lies("moon_stand", 9.4f, 3.4f),
            Lies("blank_stone", 4, 5), Lies("blank_stone", 5.4f, 4.6f), Lies("blank_stone", 6.8f, 4.6f), Lies("blank_stone", 8.2f, 5)),
    ];

    /// <summary>
    /// The same room for floors without a household, where somebody left a chest below a walled-up niche, and one for each
    /// that has its bones in an open one.
    /// </summary>
    private static IEnumerable<RoomPlan> Ends(string[] households, RoomPlan plan) =>
        households.Select(name => plan with { Name = name, Things = [.. plan.Things, Hang(plan.Size, "empty_niche", 1.6f), Object($"niche_{name}", 1.6f, plan.Size - 1.1f)] })
            .Prepend(plan with { Things = [.. plan.Things, Hang(plan.Size, "bone_niche", 1.6f), Object(Chests[(int)plan.Biome], 1.6f, plan.Size - 2.3f)] });

    /// <summary>The ladder up. Its place is where one arrives.</summary>
    private static Thing Out(int size) => Object("dungeon_exit", size / 2, size - 1.7f);

    /// <summary>
    /// The variation is one bit for the biome: number 2 gives 1 &lt;&lt; 2 = 4. It is thus never 0,
    /// which FloorStudio would leave out of the file.
    /// </summary>
    private static Thing Down(int size, BiomType biome) => Object("dungeon_exit2", size - 2.8f, size - 1.7f) with { Variation = 1 << (int)biome };

    /// <summary>
    /// The height comes from the room's size, 7.94 in a room of 9, so the size given here must be
    /// that of the plan.
    /// </summary>
    private static Thing Hang(int size, string id, float x) => new(id, x, RoomPlan.Wall(size));
    private static Thing Lies(string id, float x, float y) => new(id, x, y);
    /// <summary>
    /// Being a WGO, it is left out when the wall matrix is made, but its solid colliders still bar
    /// ways in. A chance below 1 is written to the room file and shown as a percentage in the
    /// picture; the enters are reckoned as if the thing were there.
    /// </summary>
    private static Thing Object(string id, float x, float y, float chance = 1) => new(id, x, y, Kind.WGO, Chance: chance);
    /// <summary>
    /// The variation is 1, 2 or 4, drawn from the place, so it stays the same on each run but may
    /// change when the urn is moved. At (7.9, 7.8) the sum is 78.7, cut to 78; 78 % 3 is 0, and 1
    /// &lt;&lt; 0 gives 1. The remainder is taken before the shift.
    /// </summary>
    private static Thing Urn(float x, float y, float chance = 1) => Object("urn", x, y, chance) with { Variation = 1 << (int)(x * 7 + y * 3) % 3 };
    private static Thing Vein(string id, float x, float y, float chance = 1) => Object(id, x, y, chance);
    private static Thing Crate(float x, float y, float chance = 1) => Object("pit_crate", x, y, chance);
    private static Thing Shell(float x, float y, float chance = 1) => Object("shell_pearl", x, y, chance);
    private static Thing Roots(float x, float y) => Object("resin_root", x, y, .7f);
    private static Thing Marble(float x, float y, float chance = 1) => Object("marble_block", x, y, chance);
    /// <summary>
    /// Extra is put into the written line as it stands, just before the closing brace, so it must
    /// begin with a comma and be valid YAML.
    /// </summary>
    private static Thing Mob(float x, float y) => new("mob_spawner", x, y, Kind.MobSpawner, Extra: ", s_params: [below], f_params: [1]");
}
