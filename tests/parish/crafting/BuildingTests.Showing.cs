/*
 * Checks what build mode draws and writes for the player, by comparing bubbles, sprites, tints and
 * texts with the world objects behind them. A typical test puts things into a zone with Put, gets
 * a plan and its materials with Learn, then opens a desk, chooses from the catalogue and steers by
 * pointer or keys. NumberOver and IsTinted read back what is seen afterwards. The steps share the
 * current zone and the floating piece, so a desk has to be opened before a plan is chosen, and a
 * plan chosen before anything is steered.
 */
using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere.Tests;

// What the builder is shown: numbers, the reach of totems, arrows, and the head of the catalogue.
public sealed partial class BuildingTests
{
    private static readonly Vector2 NAVE = new Vector2(10, -89) * SnorvConsts.GRID_SIZE;

    [Fact]
    public void A_candle_stand_shows_what_it_gives_while_it_floats_and_counts_once_when_it_stands()
    {
        var font = Put("church_font", NAVE);
        // Materials for two stands, so that after the first is built there is enough for another
        // to float over the place.
        Learn("p:church_candle", times: 2);
        OpenDesk("church_builddesk");
        // Both worths are taken before a stand floats, as the figures to which the texts must
        // return.
        var (alone, church) = (font.quality, Building.cur_build_zone!.GetTotalQuality());
        Assert.Equal("", NumberOver(font));                     // the catalogue lies over it
        Choose("p:church_candle");
        Go(NAVE + new Vector2(0, -96));
        Assert.Contains("×1.2", NumberOver(font));
        Assert.True(IsTinted(NAVE));

        Tap(Key.Escape);
        Assert.False(IsTinted(NAVE));
        Assert.Equal(NQL.L("zone_church_d", $"(cross) {church}"), Catalogue.object_info.text_descr!.Text);

        Choose("p:church_candle");
        Go(NAVE + new Vector2(0, -96));
        Tap(Key.Return);
        Assert.Contains("×1.2", NumberOver(font));
        // Neither wish has a stand in hand, so the factor shown here comes from the stand that was
        // built.
        foreach (var wish in (string[])[BuildModeLogics.MOVE_STRUCTURE, CraftDefinition.REMOVE])
        {
            Tap(Key.Escape);
            Choose(wish);
            Assert.Contains("×1.2", NumberOver(font));
            Assert.True(IsTinted(NAVE));
        }
        // The loop ended with the wish to remove, so this press marks the stand, and the font's
        // label falls back to its own worth without waiting for any work.
        Go(Assert.Single(Find("church_candle")).pos);
        Tap(Key.Return);
        Assert.Equal($"(cross){alone}", NumberOver(font));
        Assert.False(IsTinted(NAVE));
        Assert.Empty(Errors);
    }

    [Fact]
    public void Who_has_done_building_sees_the_whole_worth_again()
    {
        var font = Put("church_font", NAVE);
        Put("church_candle", NAVE + new Vector2(0, -96));
        OpenDesk("church_builddesk");
        Choose(BuildModeLogics.MOVE_STRUCTURE);
        // The first Escape leads from moving back to the catalogue, the second closes it.
        Tap(Key.Escape);
        Tap(Key.Escape);
        Headless.Seconds(1);
        Assert.Equal(FormattableString.Invariant($"(cross){font.quality:0.#}"), NumberOver(font));
    }

    [Fact]
    public void Who_takes_a_shrine_apart_sees_at_once_what_its_neighbours_are_worth_without_it()
    {
        var font = Put("church_font", NAVE);
        var alone = font.quality;
        var shrine = Put("shrine_willow", NAVE + new Vector2(0, -192));
        WorldZone.MarkZoneAsDirty("church");
        Keeper.Node.Position = shrine.pos + new Vector2(0, -80);
        CameraTools.MoveToPos(Keeper.pos);
        Headless.Seconds(1);
        // The shrine adds half to the font: a worth of 4 would read 6.
        Assert.Equal(FormattableString.Invariant($"(cross){1.5f * alone:0.#}"), NumberOver(font));
        shrine.MarkForRemoval();
        Hold(Key.W, 0.2f);
        // The variable is not assigned again; it compares equal to null once the shrine is
        // destroyed, which also ends the loop before its three holds of six seconds are used up.
        for (var i = 0; i < 3 && shrine != null; i++) Hold(Key.F, 6);
        Assert.True(shrine == null);
        Headless.Frames(5);
        Assert.Equal(FormattableString.Invariant($"(cross){alone:0.#}"), NumberOver(font));
    }

    [Fact]
    public void A_grave_keeps_its_number_beside_a_shrine()
    {
        var desk = Find("dizezoviv_builddesk")[0];
        var grave = Find("grave_ground").MinBy(grave => Vector2.Distance(grave.pos, desk.pos + new Vector2(0, -240)))!;
        grave.data.inventory = [GameBalance.me.GetData<BodyDefinition>("body_abbot")!.GenerateBodyItem(), new Item("gravestone_marble", 1)];
        Learn("p:shrine_willow");
        OpenDesk(desk.obj_id);
        Choose("p:shrine_willow");
        Go(grave.pos);
        // The shrine's factor does reach the grave while it floats, but the label gives the plain
        // worth and no factor sign, unlike the font's label beside a candle stand.
        Assert.Equal(1.5f, grave.quality_k);
        Assert.Equal($"(skull){grave.quality}", NumberOver(grave));
    }

    [Fact]
    public void Arrows_point_at_a_grave_from_where_it_will_be_dug()
    {
        OpenDesk("dizezoviv_builddesk");
        Choose("p:grave_place");
        FindFree();
        var arrows = Floating.Node.GetAllBelow<SpriteView>().FindAll(static view => view.Sprite?.Name.StartsWith("dock_arrow_", StringComparison.Ordinal) == true);
        Assert.Equal(["dock_arrow_left", "dock_arrow_down"], arrows.Select(static view => view.Sprite!.Name));
        // Noted before the press, since they are compared with the dock points of the grave that
        // the press creates.
        var places = arrows.ConvertAll(static view => view.Node.Position);
        Tap(Key.Return);
        Assert.All(Assert.Single(Find("grave_place")).RefindDockPoints().Zip(places), static pair => Assert.True(Vector2.Distance(pair.First.Node.Position, pair.Second) < 1));
    }

    [Fact]
    public void The_arrow_at_a_banner_is_as_red_as_the_banner_however_he_turns_it()
    {
        Learn("p:church_banner");
        OpenDesk("church_builddesk");
        Choose("p:church_banner");
        Go(Find("church_pulpit")[0].pos);
        for (var turns = 0; turns < 3; turns++)
        {
            Assert.False(Floating.can_be_built);
            // Sprites that hang under a grid cell are left out, so that the tints of the cells
            // don't enter the comparison.
            var looks = Floating.Node.GetAllBelow<SpriteView>().FindAll(static view => view.Node.GetAbove<FlowGridCell>() is null);
            Assert.Contains(looks, static view => view.Sprite?.Name.StartsWith("dock_arrow_", StringComparison.Ordinal) == true);
            Assert.Single(looks.Select(static view => view.Tint).Distinct());
            Tap(Key.R);
        }
    }

    [Fact]
    public void What_has_covered_the_keeper_is_no_longer_red_where_it_may_stand()
    {
        Learn("p:furnace");
        OpenDesk("mf_wood_builddesk");
        Choose("p:furnace");
        // The tuple is filled from left to right, so the piece already floats over a free place
        // when its sprite is fetched, and the tint read next is the one for a permitted place.
        var (free, look) = (FindFree(), Floating.wobj.wop!.Get<SpriteView>()!);
        var good = look.Tint;
        Go(Keeper.pos + new Vector2(0, -32));
        Headless.Seconds(1);
        Assert.False(Floating.can_be_built);
        Assert.NotEqual(good, look.Tint);
        Go(free);
        Headless.Seconds(1);
        Assert.True(Floating.can_be_built);
        Assert.Equal(good, look.Tint);
    }

    [Fact]
    public void Every_desk_shows_its_place_and_says_a_word_about_it()
    {
        // Desks whose zone can't be found are passed over, as there is no place to describe.
        foreach (var desk in WorldMap.objs.FindAll(static wgo => wgo != null && wgo.obj_def is { interaction_type: ObjectDefinition.InteractionType.Builder } kind && WorldZone.GetZoneByID(kind.zone_id, false) is not null))
        {
            MainGame.me.OpenBuildObjectGUI(desk);
            Assert.True(Catalogue.object_info is { spr_icon.Sprite: not null, text_descr: { Node.Active: true, Text.Length: > 12 } }, desk.obj_id);
            Catalogue.OnClosePressed();
        }
        Assert.Empty(Errors);
    }

    [Theory]
    [InlineData("refugee_builddesk", false)]        // each thing is built once, and stays
    [InlineData("garden_builddesk", true)]
    [InlineData("souls_builddesk", true)]
    public void A_desk_offers_to_move_things_only_where_some_can_be_moved(string desk, bool is_offered)
    {
        MainGame.me.OpenBuildObjectGUI(Find(desk)[0]);
        Assert.Equal(is_offered, Catalogue.items.Any(static item => item.definition!.id == BuildModeLogics.MOVE_STRUCTURE));
        Assert.Contains(Catalogue.items, static item => item.definition!.id == CraftDefinition.REMOVE);
    }

    [Fact]
    public void A_banner_is_not_carried_out_of_its_part_of_the_church()
    {
        // Spawned directly in the part where banners may stand, so that the refusal below is due
        // to the new place and not to the old one.
        var banner = Put("church_banner", new Vector2(-1, -87.6f) * SnorvConsts.GRID_SIZE);
        var before = banner.pos;
        OpenDesk("church_builddesk");
        Choose(BuildModeLogics.MOVE_STRUCTURE);
        Go(before);
        Tap(Key.Return);
        Go(NAVE + new Vector2(0, -96));
        Tap(Key.Return);
        Assert.Equal((FloatingWorldGameObject.Obstacle.Outside, before), (Floating.obstacle, banner.pos));
    }

    [Fact]
    public void The_pointer_lies_over_what_it_would_take_down()
    {
        var candle = Put("church_candle", NAVE);
        OpenDesk("church_builddesk");
        Choose(CraftDefinition.REMOVE);
        Go(NAVE);
        // In removing mode the world holds a single grid cell, the pointer itself; a second one
        // would make Single fail.
        var (lit, pointer) = (candle.Node.GetAbove<SortingGroup>()!, Assert.Single(MainGame.me.world_root.GetAllBelow<FlowGridCell>()).Node.GetAbove<SortingGroup>());
        // Within one sorting layer the higher order is drawn on top, so both halves are needed. A
        // missing group fails the first half.
        Assert.True(pointer?.Layer == lit.Layer && pointer.Order > lit.Order);
    }

    [Fact]
    public void Who_is_put_into_another_zone_meanwhile_builds_on_by_the_ways_of_his_own()
    {
        var font = Put("church_font", NAVE);
        OpenDesk("church_builddesk");
        Choose(BuildModeLogics.MOVE_STRUCTURE);
        Go(NAVE);
        Tap(Key.Return);
        // The keeper leaves the church while the font is in hand. The zone check below makes sure
        // that the game has noticed before the move is finished.
        Keeper.Node.Position = Find("dizezoviv_builddesk")[0].pos + new Vector2(0, -90);
        Headless.Seconds(1);
        Assert.Equal("dizezoviv", MainGame.me.player_component!.current_zone?.id);
        Go(NAVE + new Vector2(0, -96));
        Tap(Key.Return);
        Assert.Empty(Errors);
        Assert.NotEqual(NAVE, font.pos);
    }

    private static void Learn(string plan, int times = 1)
    {
        MainGame.me.save.UnlockCraft(plan);
        // The needs are multiplied by the number of pieces: a need of 3 with times 2 adds 6.
        foreach (var need in GameBalance.me.GetData<ObjectCraftDefinition>(plan)!.needs) Keeper.AddToInventory(need.id, need.value * times);
    }

    private static WorldGameObject Put(string id, Vector2 place)
    {
        var wgo = WorldMap.SpawnWGO(MainGame.me.world_root, id, new Vector3(place, 0));
        // The zone is worked out straight after the spawn, so that a caller need not let time pass
        // first.
        wgo.RecalculateZoneBelonging();
        return wgo;
    }

    /// <summary>As far as it can be seen.</summary>
    private static string NumberOver(WorldGameObject wgo) =>
        InteractionBubbleGUI.GetBubble(wgo.unique_id) is { widget.Alpha: > 0 } bubble ? string.Concat(bubble.Node.GetAllBelow<Label>().Select(static label => label.Text)) : "";

    /// <summary>
    /// World units become a cell index by dropping the fraction and dividing by the cell size; were
    /// cells 16 wide, an x of 40 would give 2.
    /// </summary>
    private static bool IsTinted(Vector2 place) => BuildGrid.me.IsReachedByTotem((int)place.X / BuildGrid.BUILD_GRID_SIZE, (int)place.Y / BuildGrid.BUILD_GRID_SIZE);
}
