/*
 * Checks that stools belong to the inn's tables: they come, move and go with them, and guests look
 * for another seat or leave. FillTheInn opens the place and brings in six guests, and the tests
 * then change tables by the build desk or directly. Stools are the active idle points of the
 * tavern, so CountStools and FindStools read them from the map by tag and distance. After
 * SaveLeaveAndReturn, tables, stools and guests have to fit together again.
 */
using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere.Tests;

// The inn's tables, with guests around them.
public sealed partial class BuildingTests
{
    /// <summary>
    /// Read through the current save at each use, because a load brings another one and a kept
    /// engine would be that of the game before.
    /// </summary>
    private static PlayersTavernEngine Inn => MainGame.me.save.players_tavern_engine;

    [Theory]
    [InlineData(203.40f, -91.83f, 3)]
    [InlineData(207.88f, -91.60f, 2)]
    [InlineData(206.52f, -93.02f, 2)]
    public void Stools_go_with_the_inns_tables_and_so_does_who_sits_there(float x, float y, int stools)
    {
        FillTheInn();
        var place = new Vector2(x, y) * SnorvConsts.GRID_SIZE;
        // Makes sure that the place given by the case really is a table with that many stools,
        // before their absence is checked.
        Assert.Equal(stools, CountStools(place));

        OpenDesk("players_tavern_builddesk");
        Choose(CraftDefinition.REMOVE);
        Go(place + new Vector2(0, 20));
        Tap(Key.Return);
        Tap(Key.Escape);
        Tap(Key.Escape);
        // Single also proves that the press marked one table and no more.
        var table = Find("tavern_table").Single(static table => table.is_removing);
        Keeper.Node.Position = place + new Vector2(0, -70);
        Headless.Frames(5);
        Hold(Key.W, 0.05f);
        // Up to three long presses of the work key; the loop ends as soon as the table compares as
        // null.
        for (var i = 0; i < 3 && table != null; i++) Hold(Key.F, 6);
        Assert.True(table == null);
        Assert.Equal(0, CountStools(place));
        // Those who sat here need time to walk to another seat. Nobody may have left, so the
        // number is checked as well.
        Assert.True(Headless.Until(static () => Inn.visitors.TrueForAll(SitsAtATable), 30));
        Assert.Equal(6, Inn.visitors.Count);

        Keeper.AddToInventory("wooden_plank", 4);
        Keeper.AddToInventory("nails", 4);
        MainGame.me.save.UnlockCraft("p:tavern_table");
        OpenDesk("players_tavern_builddesk");
        Choose("p:tavern_table");
        Go(place + new Vector2(0, 20));
        Tap(Key.Return);
        Headless.Frames(5);
        // The new table makes four again, and it must bring as many stools as the old one had.
        Assert.Equal((4, stools), (Find("tavern_table").Count, CountStools(place)));

        Choose(BuildModeLogics.MOVE_STRUCTURE);
        Go(place + new Vector2(0, 20));
        Tap(Key.Return);
        var corner = FindFree(farthest: 900, step: 32);
        Tap(Key.Return);
        Headless.Frames(5);
        Assert.Equal(0, CountStools(place));
        // At the new place a stool may find no room, so fewer are allowed, but not none.
        Assert.InRange(CountStools(corner), 1, stools);

        Tap(Key.Escape);
        SaveLeaveAndReturn();
        Assert.InRange(CountStools(corner), 1, stools);
        Assert.All(Inn.visitors, static guest => Assert.True(SitsAtATable(guest)));
        Assert.Empty(Errors);
    }

    [Fact]
    public void Whoever_sits_at_a_table_that_was_moved_finds_his_stool_there_after_a_save()
    {
        FillTheInn();
        var (one, other) = (Find("tavern_table")[0], Find("tavern_table")[1]);
        // Both places are taken down before the first move, which changes one.pos.
        var (here, there) = (one.pos, other.pos);
        one.StandElsewhere(BuildGrid.Snap(there));
        other.StandElsewhere(BuildGrid.Snap(here));
        Headless.Frames(5);
        Assert.True(Headless.Until(static () => Inn.visitors.TrueForAll(SitsAtATable), 60));
        // Kept as plain positions and tags, which can be compared after the load, when the objects
        // may be others.
        var (stools, guests) = (FindStools(), Inn.visitors.ConvertAll(static guest => guest.cur_gd_point));
        Keeper.Node.Position = Find("home_builddesk")[0].pos + new Vector2(0, -40);         // where he sleeps, and nobody in the inn is awake
        SaveLeaveAndReturn();
        Assert.Equal(stools, FindStools());
        Assert.Equal(guests, Inn.visitors.ConvertAll(static guest => guest.cur_gd_point));
        Assert.Empty(Errors);
    }

    [Fact]
    public void Who_has_no_stool_left_goes_home_and_nobody_comes_in_his_place()
    {
        FillTheInn();
        foreach (var table in Find("tavern_table")) table.DestroyMe();
        // All but one must leave, because only the seat at the bar is left.
        Assert.True(Headless.Until(static () => Inn.visitors.Count == 1, 60));
        Headless.Seconds(2);
        Assert.Equal("players_tavern_idle_10", Inn.visitors[0].cur_gd_point);        // at the bar
        // Runs the script that brings guests once more, now that there is no stool to offer them.
        GS.RunFlowScript("inn_visitors");
        Headless.Seconds(2);
        Assert.InRange(Inn.visitors.Count, 0, 1);
        Assert.Empty(Errors);
    }

    [Fact]
    public void A_stool_that_came_with_a_table_makes_room_for_what_is_built_there()
    {
        FlowScriptEngine.SetEnabled(true);
        GS.RunFlowScript("halt_opens");
        Headless.Seconds(2);
        var table = Find("tavern_table").MinBy(static table => table.pos.Y)!;
        // 32 units to the left, close enough that the table's new place overlaps its old one.
        var beside = BuildGrid.Snap(table.pos + new Vector2(-32, 0));
        OpenDesk("players_tavern_builddesk");
        Choose(BuildModeLogics.MOVE_STRUCTURE);
        Go(table.pos + new Vector2(0, 20));
        Tap(Key.Return);
        // The table is being carried now. Eight stools still block their cells, while its own two
        // must not, or it could not be put down so near.
        Assert.Equal(8, FindStools().Count(static stool => BuildGrid.me.IsCellBusy(stool + new Vector2(0, 10))));       // its own two are not in its way
        Go(beside + new Vector2(0, 20));
        Tap(Key.Return);
        Tap(Key.Escape);
        Headless.Frames(5);
        Assert.Equal((beside, 2), (table.pos, CountStools(table.pos)));
        foreach (var (thing, count) in new[] { ("stone_block", 6), ("wooden_plank", 6) }) Keeper.AddToInventory(thing, count);
        MainGame.me.save.UnlockCraft("p:tavern_kitchen");
        OpenDesk("players_tavern_builddesk");
        Choose("p:tavern_kitchen");
        Go(table.pos + new Vector2(150, 20));
        Tap(Key.Return);
        Assert.Single(Find("tavern_kitchen"));
        Tap(Key.Escape);
        Headless.Seconds(1);
        // The kitchen, set down 150 units to the right, takes the room of one of the two stools,
        // and the other stays.
        Assert.Equal(1, CountStools(table.pos));
        Assert.Empty(Errors);
    }

    /// <summary>In older games they were left when the table went.</summary>
    [Fact]
    public void Nobody_sits_around_nothing_after_a_save_in_which_stools_did()
    {
        FillTheInn();
        // The table with the nearest guest is chosen, so that somebody is sitting there when it
        // goes.
        var table = Find("tavern_table").MinBy(static table => Inn.visitors.Min(guest => Vector2.Distance(guest.pos, table.pos)))!;
        var place = table.pos;
        // The save follows without a frame in between, so the guests have had no time to look for
        // other seats.
        table.DestroyMe();
        SaveLeaveAndReturn();
        // No stool may be left there, and all six guests must still be in the inn, seated
        // elsewhere.
        Assert.Equal((0, 6), (CountStools(place), Inn.visitors.Count));
        Assert.All(Inn.visitors, static guest => Assert.True(SitsAtATable(guest)));
        Assert.Empty(Errors);
    }

    private static void FillTheInn()
    {
        FlowScriptEngine.SetEnabled(true);
        GS.RunFlowScript("halt_opens");
        Headless.Seconds(2);
        Keeper.Node.Position = Find("players_tavern_builddesk")[0].pos + new Vector2(0, -40);
        CameraTools.MoveToPos(Keeper.pos);
        // One run of the script need not fill the inn, so it is tried up to nine times with twelve
        // seconds for the guests to walk in. The check below stops a test that would begin with
        // fewer than six.
        for (var i = 0; i < 9 && Inn.visitors.Count < 6; i++)
        {
            GS.RunFlowScript("inn_visitors");
            Headless.Seconds(12);
        }
        Assert.Equal(6, Inn.visitors.Count);
    }

    /// <summary>
    /// Counts what lies nearer than 1.2 cells to the table, so a stool of a neighbour standing that
    /// close would count too.
    /// </summary>
    private static int CountStools(Vector2 table) => FindStools().Count(stool => Vector2.Distance(stool, table) < 1.2f * SnorvConsts.GRID_SIZE);

    private static List<Vector2> FindStools() =>
        WorldMap.gd_points.FindAll(static point => point.gd_tag.StartsWith(PlayersTavernEngine.IDLE_POINT_PREFIX, StringComparison.Ordinal) && point.Node.Active).ConvertAll(static point => point.Node.Position);

    /// <summary>Or at the bar.</summary>
    private static bool SitsAtATable(WorldGameObject guest) =>
        !guest.IsMoving() && WorldMap.GetGDPointByGDTag(guest.cur_gd_point, log_if_null: false) is { } seat && seat.Node.Active && Vector2.Distance(seat.Node.Position, guest.pos) < 24;
}
