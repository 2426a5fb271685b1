using System.Globalization;
using System.Numerics;
using System.Text;
using Hollowmere.Engine;

namespace Hollowmere.Studio.Floors;

/// <summary>
/// Writes the rooms of the <see cref="RoomPlans"/> as the game reads them, with all places where passages can enter, and
/// their catalogue. A saved level is built from these lists: whoever changes them changes every saved floor.
/// </summary>
public static class FloorStudio
{
    private static readonly string[] Folders = ["objects/WorldSimpleObjects/", "objects/", "mobs/"];
    private static readonly string[] Sides = ["left", "up", "right", "down"];

    public static int Run(string content)
    {
        GameBalance.LoadGameBalance();
        int complaints = 0;
        var catalogue = new StringBuilder("# Written by the studio from its room plans. The order counts: saved floors draw from it.\n!DungeonRoomsContainer\nrooms_list:\n");
        foreach (var plan in RoomPlans.All)
        {
            if (!DungeonRoomInteriorEditor.IsCorrectCoords(plan.Things.Select(thing => new Vector2(thing.X, thing.Y)))) throw new InvalidDataException($"{plan.Name}: something stands outside");
            var record = plan.Record;
            catalogue.Append($"  - {{ biom_type: {record.biom_type}, room_type: {record.room_type}, room_size: {record.room_size}, preset_name: {record.preset_name} }}\n");
            string file = Path.Combine(content, "data", record.GetFilename() + ".yaml");
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            File.WriteAllText(file, Write(plan, out var missing));
            Console.WriteLine($"{record.GetFilename()}{(missing == "" ? "" : ": no way in " + missing)}");
            if (missing != "") complaints++;
        }
        File.WriteAllText(Path.Combine(content, "data", DungeonRoomsContainer.ASSET_NAME + ".yaml"), catalogue.ToString());
        return complaints;
    }

    private static string Write(RoomPlan plan, out string missing)
    {
        var text = new StringBuilder($"# Written by the studio from its room plans.\n!DungeonRoomInterior\npreset_name: {plan.Name}\nroom_width: {plan.Size}\nroom_height: {plan.Size}\n");
        text.Append("interior_objects:\n");
        foreach (var thing in plan.All()) text.Append(Write(thing));
        missing = "";
        for (int width = DungeonRoomInterior.MIN_CORRIDOR; width <= DungeonRoomInterior.MAX_CORRIDOR; width++)
        {
            var enters = FindEnters(plan, width);
            text.Append($"possible_enters_{width}:\n");
            foreach (var side in enters) text.Append($"  - {{ list: [{string.Join(", ", side.Select(enter => $"{{ x: {enter.x}, y: {enter.y} }}"))}] }}\n");
            for (int side = 0; side < Sides.Length && width == plan.Passage; side++) if (enters[side].Count == 0) missing += $"{width} {Sides[side]} ";
        }
        return text.ToString();
    }

    private static string Write(Thing thing)
    {
        string line = string.Create(CultureInfo.InvariantCulture,
            $"  - {{ id: {thing.Id}, coordinates: [{thing.X:0.##}, {thing.Y:0.##}], local_scale: [{(thing.Mirrored ? -1 : 1)}, 1, 1], obj_type: {thing.Kind}");
        if (thing.Variation != 0) line += $", variation: {thing.Variation}";
        if (thing.Chance < 1) line += string.Create(CultureInfo.InvariantCulture, $", dungeon_object_chance: {{ chance: {thing.Chance} }}");
        return line + thing.Extra + " }\n";
    }

    internal static List<List<IntVector2>> FindEnters(RoomPlan plan, int width)
    {
        var editor = new DungeonRoomInteriorEditor(plan.Size, plan.Size);
        var simple = plan.All().Where(thing => thing.Kind == SerializedWGO.WorldObjectType.WSO)
            .Select(thing => (Look(thing).Get<WorldSimpleObject>()!, new Vector2(thing.X, thing.Y)));
        if (editor.FindPossibleEnters(editor.GenerateInteriorMatrix(simple), width) is not { } enters) return [[], [], [], []];
        editor.CheckPossibleEntersWithColliders(enters, width, [.. plan.Things.SelectMany(Solid)]);
        return enters;
    }

    private static IEnumerable<(string, Rect)> Solid(Thing thing) =>
        Look(thing).GetAllBelow<Collider>(inactiveToo: true).Where(collider => !collider.IsTrigger).Select(collider => (thing.Id, Moved(collider.Bounds, thing)));

    private static Rect Moved(Rect area, Thing thing) => area with { X = area.X + thing.X, Y = area.Y + thing.Y };

    internal static Node Look(Thing thing) =>
        Folders.Select(folder => Resources.Load(folder + thing.Id)).OfType<Node>().FirstOrDefault()
        ?? throw new InvalidDataException($"There is no look for {thing.Id}");
}
