/*
 * Places a building through the desk's catalogue, as a player would with keys and mouse. Put
 * checks the plan, brings its needs to the desk, picks the entry and lets FindRoom carry the
 * floating piece about until it fits. Success is judged by counting the buildings before and
 * after, not by the keys pressed. A failed search is remembered in Memory.Own, so that the same id
 * isn't tried again for some days.
 */
using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere.Tests;

/// <summary>Builds at the desk of a zone what the parish knows how to build; the mouse finds a free spot.</summary>
internal static class Builder
{
    private const float EDGE = 4, ELBOW_ROOM = 2.5f * SnorvConsts.GRID_SIZE;
    private const int A_WHILE = 5;
    private static readonly Vector2 BEFORE_IT = new(0, -0.8f * SnorvConsts.GRID_SIZE);

    /// <summary>One is enough.</summary>
    public static void Have(string id)
    {
        if (Count(id) == 0) Put(id);
    }

    public static void Put(string id)
    {
        var plan = GameBalance.me.GetDataOrNull<ObjectCraftDefinition>("p:" + id) ?? throw new Cannot($"nobody builds {id}");
        if (!Senses.Knows(plan)) throw new Cannot($"he doesn't know yet how to build {id}");
        if (!MayFindRoom(id)) throw new Cannot($"there is no room for {id}");
        var desk = Senses.Find(wgo => plan.builder_ids.Contains(wgo.obj_id)).FirstOrDefault() ?? throw new Cannot($"no desk builds {id}");
        foreach (var need in plan.needs) Supplies.HaveAt(desk, need);
        Sexton.PutDown();
        Hands.Use(desk);
        var catalogue = GUIElements.me.builds;
        if (!Headless.Until(() => catalogue.is_shown, 2)) throw new Cannot($"{desk.obj_id} doesn't open");
        var before = Count(id);
        if (catalogue.items.FirstOrDefault(item => item.definition!.id == plan.id) is { can_craft: true } cell) Fingers.Choose(cell.Get<GamepadNavigationItem>()!);
        Headless.Seconds(0.5f);
        Pace.LookFor("room for " + id);
        // If the entry couldn't be chosen nothing floats, so FindRoom gives false and the code
        // falls through to Escape and the count.
        if (FindRoom(desk, id == "grave_place")) Fingers.Tap(Key.Return);
        for (var i = 0; i < 6 && !Senses.IsFree; i++)
        {
            Fingers.Tap(Key.Escape);
            Headless.Seconds(0.3f);
        }
        Attention.GetFree();
        if (Count(id) != before) return;
        // Failing on day 12 stores 17, and MayFindRoom refuses until then. An id without an entry
        // counts as 0 and may be tried.
        Memory.Own.LooksForRoomAgain[id] = Senses.Day + A_WHILE;
        throw new Cannot($"{id} finds no place, or something is missing for it");
    }

    /// <summary>Where there was none he looks again after a while.</summary>
    public static bool MayFindRoom(string id) => Senses.Day >= Memory.Own.LooksForRoomAgain.GetValueOrDefault(id);

    /// <summary>
    /// A building site counts like the finished thing, so Have doesn't start a second one while the
    /// first is unfinished.
    /// </summary>
    private static int Count(string id) => Senses.Find(wgo => wgo.obj_id == id || wgo.obj_id == id + ObjectDefinition.SITE).Count;

    /// <summary>
    /// Carries it over the ground with the mouse until its cells are green. He keeps to rows with a path between them, as long
    /// as there is room for that.
    /// </summary>
    private static bool FindRoom(WorldGameObject desk, bool is_grave)
    {
        if (WorldZone.GetZoneByID(desk.obj_def!.zone_id)?.GetBounds() is not { } ground) return false;
        // The wide steps come first, 4 by 6 cells for graves and 9 by 9 for the rest. Only if they
        // yield nothing is the ground searched again in steps of 2 by 2.
        return TryRows(ground, is_grave ? new(4, 6) : new(9, 9), is_grave) || TryRows(ground, new(2, 2), is_grave);
    }

    private static bool TryRows(Rect ground, Vector2 cells, bool is_grave)
    {
        var step = cells * BuildGrid.BUILD_GRID_SIZE;
        var (columns, rows) = ((int)(ground.Width / step.X), (int)(ground.Height / step.Y));
        // Goes row by row from the top left, aiming at the middle of each step. With 5 columns, i
        // = 7 is row 1, column 2: 2.5 steps from the left and 1.5 down from the top. Ground
        // narrower than one step gives no columns and the loop doesn't run.
        for (var i = 0; i < columns * rows; i++)
        {
            var (row, column) = Math.DivRem(i, columns);
            if (FloatingWorldGameObject.cur_floating == null) return false;
            var place = new Vector2(ground.X, ground.Top) + step * new Vector2(column + 0.5f, -row - 0.5f);
            // Skips spots close to himself and, except for graves, those whose front he couldn't
            // walk to.
            if (Vector2.Distance(place, Senses.Keeper.pos) < ELBOW_ROOM || !is_grave && !Feet.SeesWay(place + BEFORE_IT)) continue;
            PointAt(place);
            if (FloatingWorldGameObject.cur_floating is { can_be_built: true }) return true;
        }
        return false;
    }

    /// <summary>The picture follows a mouse at its edge.</summary>
    public static void PointAt(Vector2 place)
    {
        var camera = MainGame.me.world_cam!;
        for (var i = 0; i < 200; i++)
        {
            // While the place is off the screen the pointer stops 4 short of the border, which
            // makes the picture scroll. The loop ends once the place itself lies under the
            // pointer, or after 200 tries without complaint.
            var point = Vector2.Clamp(camera.ToScreen(place), new(EDGE), new Vector2(Screen.Width, Screen.Height) - new Vector2(EDGE));
            Input.MovePointer(point);
            Headless.Frames(2);
            if (Vector2.Distance(camera.ToScreen(place), point) < 1) return;
        }
    }
}
