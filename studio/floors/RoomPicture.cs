/*
 * Draws all room plans into one PNG, so that a change to them can be judged by eye. Save loads the
 * game balance first, gives each plan a square field in a grid and moves the pen there; Draw then
 * works in cells with y up and relies on that transform. Ways in and looks come from FloorStudio,
 * the same code that writes the room files, so the picture shows the enters that are written for
 * the plan's own passage width.
 */
using System.Numerics;
using Hollowmere.Engine;
using Hollowmere.Studio.Map;
using SkiaSharp;

namespace Hollowmere.Studio.Floors;

/// <summary>All rooms below side by side, as one plans them: what stands there, how large they count, and where one can come in.</summary>
public static class RoomPicture
{
    private const int Across = 6, Pixels = 24, Margin = 2;

    private static readonly SKColor Wall = new(92, 84, 110), Floor = new(58, 52, 70), Enter = new(255, 220, 90), Text = new(255, 245, 215);

    /// <summary>The size classes, in cells.</summary>
    private static readonly (int Cells, SKColor Colour)[] Guides =
    [
        (DungeonRoomInterior.HUGE_ROOM, new(0, 51, 51)), (DungeonRoomInterior.BIG_ROOM, new(51, 0, 51)), (DungeonRoomInterior.MEDIUM_ROOM, new(0, 0, 102)),
        (DungeonRoomInterior.SMALL_ROOM, new(102, 0, 0)), (DungeonRoomInterior.TINY_ROOM, new(0, 102, 0)),
    ];

    public static void Save(string file)
    {
        GameBalance.LoadGameBalance();
        var plans = RoomPlans.All;
        // Rows are rounded up: 29 plans, six across, give 34 / 6 = 5 rows, the last one partly
        // empty.
        int field = DungeonRoomInterior.HUGE_ROOM + Margin, rows = (plans.Count + Across - 1) / Across;
        using var canvas = new SKBitmap(Across * field * Pixels, rows * field * Pixels, SKColorType.Bgra8888, SKAlphaType.Premul);
        using (var pen = new SKCanvas(canvas))
        {
            pen.Clear(new(18, 16, 24));
            for (int i = 0; i < plans.Count; i++)
            {
                pen.Save();
                // Puts the origin at the room's lower left corner, one cell in from the left and
                // bottom of its field. Plan 7 lands in column 1 of row 1.
                pen.Translate((i % Across * field + 1) * Pixels, ((i / Across + 1) * field - 1) * Pixels);
                pen.Scale(Pixels, -Pixels);                 // from here on in cells, y up
                Draw(pen, plans[i]);
                pen.Restore();
            }
        }
        using var png = canvas.Encode(SKEncodedImageFormat.Png, 100);
        using var stream = File.Create(file);
        png.SaveTo(stream);
    }

    private static void Draw(SKCanvas pen, RoomPlan plan)
    {
        // Each square covers part of the one before, so Guides must run from the largest class to
        // the smallest. The room then hides those no larger than itself.
        foreach (var (cells, colour) in Guides) Fill(pen, 0, 0, cells, cells, colour);
        Fill(pen, 0, 0, plan.Size, plan.Size, Wall);
        Fill(pen, 1, 1, plan.Size - 2, plan.Size - 2, Floor);
        foreach (var enter in FloorStudio.FindEnters(plan, plan.Passage).SelectMany(side => side)) DrawEnter(pen, enter, plan);
        pen.Translate(0.5f, 0.5f);                          // things are placed from the middle of the lowest cell
        MapPicture.Draw(pen, plan.Things.Select(thing => (Show(thing), new Vector2(thing.X, thing.Y))));
        foreach (var thing in plan.Things.Where(thing => thing.Chance < 1)) MapMarks.Write(pen, $"{thing.Chance * 100:0}%", thing.X, thing.Y, Text);
        foreach (var thing in plan.Things.Where(thing => thing.Kind == SerializedWGO.WorldObjectType.MobSpawner)) MapMarks.Write(pen, "x", thing.X, thing.Y, Enter);
        MapMarks.Write(pen, $"{plan.Name} ({plan.Record.room_size})", 0, plan.Size + 0.4f, Text);
    }

    /// <summary>In play, some choose their picture by their place.</summary>
    private static Node Show(Thing thing)
    {
        var look = FloorStudio.Look(thing);
        foreach (var choice in look.GetAllBelow<PlaceVariant>(inactiveToo: true)) choice.Get<SpriteView>()!.Sprite = Sprites.Get($"{choice.sprite}_1");
        return look;
    }

    private static void DrawEnter(SKCanvas pen, IntVector2 enter, RoomPlan plan)
    {
        // Enters on the lower and far walls start at 1 and end before the last column, so x alone
        // tells the side walls. With passages 3 wide, an enter at (0, 2) gives a bar from y 2.3 to
        // 4.7.
        bool upright = enter.x == 0 || enter.x == plan.Size - 1;
        Fill(pen, enter.x + 0.3f, enter.y + 0.3f, upright ? 0.4f : plan.Passage - 0.6f, upright ? plan.Passage - 0.6f : 0.4f, Enter.WithAlpha(90));
    }

    private static void Fill(SKCanvas pen, float x, float y, float width, float height, SKColor colour)
    {
        using var paint = new SKPaint { Color = colour };
        pen.DrawRect(x, y, width, height, paint);
    }
}
