/*
 * Presses keys in a headless game and checks what the keeper then lifts, works at, speaks to,
 * opens or walks past. A test usually sets things around Spot with Place, Build or a drop, puts
 * him down with Stand, presses with Tap or Hold, and reads the outcome from Hands, Drops or
 * components.interaction. Stand counts in tiles from Spot, while node positions and drops count in
 * world units, SnorvConsts.GRID_SIZE to a tile. The world lives on between the rounds of a loop,
 * so what one round leaves behind can decide the next.
 */
using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere.Tests;

/// <summary>He grabs what the player means, from wherever he stands, and nothing thin holds him up on the way there.</summary>
public sealed class HandsTests : KeeperFixture
{
    /// <summary>
    /// World units, not tiles. They measure his body for the overlap check of a laid down guest and
    /// for how far a post covers him.
    /// </summary>
    private const float WIDTH = 30.72f, HEIGHT = 100;

    /// <summary>
    /// Tests that loop over these claim that the outcome doesn't depend on where he looks.
    /// </summary>
    private static readonly Key[] _ways = [Key.W, Key.A, Key.S, Key.D];

    private static BaseCharacterComponent Hands => Keeper.components.character;

    [Fact]
    public void A_guest_at_his_feet_goes_before_the_headstone_beside_him()
    {
        Place("grave_ground", 0.6f, 0);
        foreach (var way in _ways)
        {
            // Dropped relative to where he is now, before Stand moves him, and in world units
            // where the headstone's 0.6 is in tiles.
            DropResGameObject.Drop(Keeper.Node.Position3 + new Vector3(-30, -20, 0), new Item("body"), MainGame.me.world_root, Direction.IgnoreDirection);
            Stand(0, 0, way);
            Tap(Key.E);
            Assert.Equal("body", Hands.GetOverheadItem()?.id);
            Tap(Key.E);                                     // he lays down what he has, and doesn't begin to read
            Assert.Equal((false, true), (Hands.has_overhead, BaseGUI.all_guis_closed));
            // The guest just laid down would otherwise still be lying there beside the next
            // round's.
            DropsList.RemoveAllDropsFromTheScene();
        }
        Assert.Empty(Errors);
    }

    [Fact]
    public void A_guest_who_is_put_down_is_seen_whole_and_can_be_lifted_again()
    {
        foreach (var way in _ways)
        {
            Stand(0, 0, way);
            Hands.SetOverheadItem(new Item("body"));
            Tap(Key.E);
            Headless.Seconds(1.5f);
            // Keeper.pos is at his feet, so the middle of his rectangle is raised by half of
            // HEIGHT. It is 46.08 wide and 100 high, which makes a guest between 100 and 120 wide
            // count as seen whole.
            var (guest, keeper) = (Drops.Single().sprite_x2_item!.Bounds, Rect.Around(Keeper.pos + new Vector2(0, HEIGHT / 2), new(1.5f * WIDTH, HEIGHT)));
            Assert.InRange(guest.Width, keeper.Height, 1.2f * keeper.Height);
            // Shrinking the guest by 6 first forgives a slight touch of the two pictures.
            Assert.False(guest.Grow(-6).Overlaps(keeper), $"{way}");
            // He hasn't moved since he laid the guest down, so the guest must be in reach from
            // that very place. Lifting him also empties Drops, which Single relies on in the next
            // round.
            Tap(Key.E);
            Assert.True(Hands.has_overhead, $"{way}");
        }
    }

    [Fact]
    public void Nobody_is_laid_on_the_river()
    {
        // A fixed place on the map, unlike Stand, which counts from Spot.
        Keeper.Node.Position = new Vector2(35.6f, -18.3f) * SnorvConsts.GRID_SIZE;
        Headless.Seconds(1);
        // Long enough to turn him left, too short to walk any distance.
        Hold(Key.A, 0.05f);
        Hands.SetOverheadItem(new Item("body"));
        Tap(Key.E);
        Headless.Seconds(1);
        var guest = Drops.Single();
        // Both ends of the picture are looked up, since the node may be on the bank while head or
        // feet hang over the water.
        foreach (var end in (float[])[guest.sprite_x2_item!.Bounds.X, guest.sprite_x2_item.Bounds.Right])
            Assert.NotEqual(Ground.GroudType.Swamp, WorldMap.GetGroundType(new(end, guest.Node.Position.Y)));
    }

    [Fact]
    public void Who_stands_at_a_stick_picks_it_up_and_does_not_go_to_the_boulder_beside_it()
    {
        Place("rock", 1.2f, -0.3f);
        // Misses are gathered and not asserted one by one, so that a single run names each bad
        // place and direction out of the 28 tried.
        var missed = new List<string>();
        foreach (var (x, y) in ((float, float)[])[(0, 0), (0.35f, 0), (-0.35f, 0), (0, 0.35f), (0, -0.35f), (0.3f, 0.3f), (0.3f, -0.3f)])
            foreach (var way in _ways)
            {
                // A new stick each round, because picking one up changes its obj_id. That change
                // is also how a hit is told from a miss below.
                var stick = Place("twigs", 0, 0);
                Stand(x, y, way);
                Hold(Key.F, 2.5f);
                if (stick.obj_id == "twigs") missed.Add($"{x} {y} {way}");
                stick.DestroyMe();
                Headless.Seconds(0.5f);
            }
        Assert.Equal("", string.Join(", ", missed));
    }

    /// <summary>
    /// Wat is straight above and the guest 50 units to the right. Nothing moves between the two
    /// checks but his look, so the look alone must decide whether nearest_drop is set.
    /// </summary>
    [Fact]
    public void Who_turns_from_Wat_to_the_guest_means_the_guest()
    {
        Place("npc_carter", 0, 0.35f);
        DropResGameObject.Drop(Keeper.Node.Position3 + new Vector3(50, 0, 0), new Item("body"), MainGame.me.world_root, Direction.IgnoreDirection);
        Stand(0, 0, Key.W);
        Assert.Null(Keeper.components.interaction.nearest_drop);
        Stand(0, 0, Key.D);
        Assert.NotNull(Keeper.components.interaction.nearest_drop);
    }

    [Fact]
    public void Who_stands_at_the_guest_lifts_him_whatever_Wat_has_to_tell()
    {
        var wat = Place("npc_carter", 0.6f, 0.4f);
        DropResGameObject.Drop(Keeper.Node.Position3 + new Vector3(50, 0, 0), new Item("body"), MainGame.me.world_root, Direction.IgnoreDirection);
        Stand(0, 0, Key.D);
        Tell(wat);
        // Makes sure the case is the hard one: Wat is still what interaction has chosen, and the
        // key must take the guest all the same.
        Assert.Same(wat, Keeper.components.interaction.nearest);
        Tap(Key.E);
        Assert.True(Hands.has_overhead);
    }

    /// <summary>
    /// Wat is three tiles off while his talk is going on. A spoken line keeps the key for the talk,
    /// a mere pause gives it back.
    /// </summary>
    [Theory]
    [InlineData("self: Soup", false)]
    [InlineData("wait: 9", true)]                       // only a pause
    public void Who_has_walked_on_from_a_talk_to_the_guest_lifts_him_when_the_hint_says_so(string talk, bool lifts)
    {
        DropResGameObject.Drop(Keeper.Node.Position3 + new Vector3(50, 0, 0), new Item("body"), MainGame.me.world_root, Direction.IgnoreDirection);
        Stand(0, 0, Key.D);
        var wat = Place("npc_carter", -3, 0);
        Conversation.Begin(Tell(wat, talk), wat);
        Headless.Seconds(0.5f);
        // The hint and the key are held to the same value, so a hint that promises what the key
        // won't do fails here or below.
        Assert.Equal(lifts, DropResHint.before_player is not null);
        Tap(Key.E);
        Assert.Equal(lifts, Hands.has_overhead);
    }

    [Theory]
    [InlineData(0, -0.6f)]
    [InlineData(-1.1f, -0.5f)]
    [InlineData(1.1f, -0.5f)]
    public void A_log_goes_to_the_working_table_also_from_a_step_aside_and_can_be_sawn_at_once(float x, float y)
    {
        foreach (var way in _ways)
        {
            // The table must be new each round, or the logs would add up and the count of 1 would
            // hold just once.
            var table = Place("working_table", 0, 0);
            Stand(x, y, way);
            Hands.SetOverheadItem(new Item("wood"));
            Headless.Frames(3);
            Tap(Key.E);
            Assert.Equal(1, table.data.GetTotalCount("wood", true));
            Headless.Frames(3);
            // No sawing is done here. That the table is still the chosen thing, with his arms now
            // empty, stands for it.
            Assert.Same(table, Keeper.components.interaction.nearest);
            table.DestroyMe();
        }
        Assert.Empty(Errors);
    }

    [Fact]
    public void Nobody_is_laid_into_a_wall()
    {
        // BuildWall gives back the wall's middle. With a width of one tile, its near face is half
        // a tile right of Spot, and he stands at 0.25, a quarter of a tile from it.
        var wall = BuildWall(1);
        foreach (var way in _ways)
        {
            Stand(0.25f, 0, way);
            Hands.SetOverheadItem(new Item("body"));
            Tap(Key.E);
            Headless.Seconds(1.5f);
            // The node is at the guest's middle and he is about 100 long, so his feet are 50 to
            // the right.
            var feet = Assert.Single(Drops).Node.Position.X + 50;
            Assert.True(feet <= wall - (SnorvConsts.GRID_SIZE / 2), $"{way}: his feet are {feet - wall + (SnorvConsts.GRID_SIZE / 2)} deep in the wall");
            DropsList.RemoveAllDropsFromTheScene();
        }
        Assert.Empty(Errors);
    }

    [Fact]
    public void Between_two_walls_a_guest_lies_still_in_the_middle()
    {
        // The middle is 0.05 tiles right of Spot, and the faces at -0.45 and 0.55 leave a gap of
        // one tile. He stands at 0.2, so the guest can't simply stay where he was laid.
        var middle = (BuildWall(-0.95f) + BuildWall(1.05f)) / 2;
        Stand(0.2f, 0, Key.S);
        Hands.SetOverheadItem(new Item("body"));
        Tap(Key.E);
        var guest = Assert.Single(Drops).Node;
        // Looked at in each of 60 frames, because a guest pushed to and fro between the walls
        // could happen to be in the middle at the end.
        for (var i = 0; i < 60; i++)
        {
            Headless.Frames(1);
            Assert.InRange(guest.Position.X, middle - 1, middle + 1);
        }
    }

    /// <summary>So many tiles to the right of the spot. Its middle.</summary>
    private static float BuildWall(float right)
    {
        var wall = Node.Create("wall", MainGame.me.world_root);
        wall.Position = (Spot + new Vector2(right, 0)) * SnorvConsts.GRID_SIZE;
        // In tiles, under world_root: one wide and nine high. Build has no such parent and gives
        // its sizes in world units.
        wall.Add<BoxCollider>().Size = new(1, 9);
        return wall.Position.X;
    }

    /// <summary>Where a walk takes too long, the story goes on without him.</summary>
    [Fact]
    public void Who_has_the_keys_again_is_led_no_further()
    {
        GS.SetPlayerEnable(false, false);
        // 9000 units can't be walked in the second that follows, so the script still leads him
        // when the keys come back.
        Hands.GoTo(Keeper.pos + new Vector2(9000, 0), from_script: true, goto_method: MovementComponent.GoToMethod.Direct);
        Headless.Seconds(1);
        Assert.True(Hands.player_controlled_by_script);
        GS.SetPlayerEnable(true, false);
        // The menu opening is the proof that the walk was dropped and the keys are his again.
        Tap(Key.Escape);
        Headless.Seconds(0.5f);
        Assert.True(GUIElements.me.ingame_menu.is_shown);
    }

    [Fact]
    public void One_press_too_many_after_a_line_opens_nothing()
    {
        Place("working_table", 0, 0);
        Stand(0, -0.6f, Key.W);
        Keeper.Say("hello");
        Headless.Frames(10);
        // The limit of five presses ends the loop even if a bubble never closes.
        for (var presses = 0; SpeechBubbleGUI.all.Count > 0 && presses < 5; presses++) Tap(Key.Return);
        // He stands at a table that this key would open. Right after the line has gone the press
        // must be swallowed, and half a second later the same press must work, which shows that
        // the table was in reach all along.
        Tap(Key.E);
        Assert.True(BaseGUI.all_guis_closed);
        Headless.Seconds(0.5f);
        Tap(Key.E);
        Assert.False(BaseGUI.all_guis_closed);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void What_a_story_says_is_read_to_its_end_before_the_key_begins_a_talk(bool somebody_else_speaks)
    {
        var oswin = WorldMap.GetWorldGameObjectByObjId("npc_priest")!;
        oswin.Node.Position = Spot * SnorvConsts.GRID_SIZE;
        oswin.SetParam("stays", 1);
        Keeper.SetParam("met_priest", 1);
        Stand(0, -0.7f, Key.W);
        FlowScriptEngine.SetEnabled(true);
        GS.RunFlowScript("sermon_heard");
        Assert.True(Headless.Until(() => SpeechBubbleGUI.all.ContainsKey(oswin.unique_id), 3));
        // A second speaker three tiles away must not change whose line the key belongs to.
        if (somebody_else_speaks) Tell(Place("npc_innkeeper", 3, 0));
        // The first press may complete the line but not dismiss it, so the whole text must be
        // standing in the bubble afterwards.
        Tap(Key.E);
        Headless.Seconds(0.5f);
        Assert.Equal(SpeechBubbleGUI.SpeechText("sermon_heard_1"), SpeechBubbleGUI.all[oswin.unique_id].label.Text);
        // Also covers the press that closes the last line: it must not begin a talk by itself.
        // That is left to the next one, after the loop.
        for (var presses = 0; SpeechBubbleGUI.all.ContainsKey(oswin.unique_id) && presses < 4; presses++)
        {
            Tap(Key.E);
            Headless.Seconds(0.5f);
            Assert.False(Conversation.is_going_on);
        }
        Tap(Key.E);
        Assert.True(Conversation.IsWith(oswin));
    }

    /// <summary>
    /// Writes a story of one step and an end, reads it back as a graph and sets it going on
    /// somebody. With the default step the file holds "start: [self: Soup, end]". A new directory
    /// for each call keeps two stories in one test apart, and the five frames give the script time
    /// to begin.
    /// </summary>
    private static CustomFlowScript Tell(WorldGameObject who, string what = "self: Soup")
    {
        FlowScriptEngine.SetEnabled(true);
        var story = Path.Combine(Directory.CreateTempSubdirectory().FullName, "story.yaml");
        File.WriteAllText(story, $"start: [{what}, end]");
        var script = CustomFlowScript.Create(who.Node, FlowGraph.Read(story), false, null, "story");
        Headless.Frames(5);
        return script;
    }

    [Fact]
    public void He_goes_to_bed_and_does_not_look_at_the_boots_beside_it()
    {
        var bed = Place("bed", 0, 0);
        Place("boots_tobit", 0.6f, -0.7f);
        // At x 0.4 he is 0.32 tiles from the boots and 0.6 from the bed's own position, so mere
        // distance would choose the boots.
        foreach (var x in (float[])[-0.2f, 0, 0.2f, 0.4f])
        {
            Stand(x, -0.45f, Key.W);
            Assert.Same(bed, Keeper.components.interaction.nearest);
        }
    }

    /// <summary>Between a bed and a wall nobody turns round.</summary>
    [Fact]
    public void Who_touches_his_bed_can_sleep_wherever_he_looks()
    {
        var bed = Place("bed", 0, 0);
        // From both sides and in four directions, which includes standing with his back to the
        // bed.
        foreach (var way in _ways)
            foreach (var x in (float[])[-0.95f, 0.95f])
            {
                Stand(x, 0, way);
                Assert.Same(bed, Keeper.components.interaction.nearest);
            }
    }

    [Fact]
    public void With_his_back_to_somebody_elses_work_he_goes_to_the_tree_beside_him()
    {
        Wear("axe_1");
        Place("refugee_camp_cooking_table", 0, -0.62f);
        var tree = Place("tree_1_1", 1.1f, 0);
        Stand(0, 0, Key.W);
        // Input.Hold keeps the key down until it is released, so Until can watch while he sets
        // off. Being sent to the tree is enough, it needn't fall.
        Input.Hold(Key.F);
        Assert.True(Headless.Until(() => Hands.work_gone_to == tree, 1));
        Input.Release(Key.F);
    }

    [Fact]
    public void With_a_guest_in_his_arms_he_looks_at_nothing_and_lays_him_down()
    {
        foreach (var sight in (string[])["crow_stone", "cat", "boots_tobit"])
        {
            var thing = Place(sight, 0, 0.6f);
            // Given to him before Stand, so that its frames already choose with his arms full.
            Hands.SetOverheadItem(new Item("body"));
            Stand(0, 0, Key.W);
            Tap(Key.E);
            Headless.Frames(5);
            Assert.Equal((false, false, true), (Hands.has_overhead, Conversation.is_going_on, BaseGUI.all_guis_closed));
            thing.DestroyMe();
            DropsList.RemoveAllDropsFromTheScene();
        }
    }

    [Fact]
    public void The_cat_keeps_nobody_from_the_innkeeper()
    {
        // The cat is straight ahead and the innkeeper to the side, yet the innkeeper must win.
        // Moved to 0.46 tiles against his 0.7, the cat still loses. Once he is gone it is chosen,
        // so it is outranked and not ignored.
        var hob = Place("npc_innkeeper", 0.7f, 0);
        var cat = Place("cat", 0, 0.8f);
        Stand(0, 0, Key.W);
        Assert.Same(hob, Keeper.components.interaction.nearest);
        cat.Node.Position = Keeper.pos + new Vector2(-0.45f, -0.1f) * SnorvConsts.GRID_SIZE;     // nearer than he is
        Headless.Frames(3);
        Assert.Same(hob, Keeper.components.interaction.nearest);
        hob.DestroyMe();
        Headless.Frames(3);
        Assert.Same(cat, Keeper.components.interaction.nearest);
    }

    [Fact]
    public void The_camps_board_is_no_mere_sight_and_opens_whoever_stands_by()
    {
        // The counterpart to the cat: the innkeeper is nearer, 0.8 against 1.1 tiles, but the
        // board is where he looks and must not give way.
        var board = Place("camp_board", 1.1f, 0);
        Place("npc_innkeeper", 0, 0.8f);
        Stand(0, 0, Key.D);
        Assert.Same(board, Keeper.components.interaction.nearest);
    }

    [Fact]
    public void Before_a_marked_grave_with_a_guest_behind_it_one_key_lifts_him_and_the_other_digs()
    {
        Wear("shovel_1");
        var grave = Place("grave_place", 0, 0);
        DropResGameObject.Drop(grave.Node.Position3 + new Vector3(-20, 45, 0), new Item("body"), MainGame.me.world_root, Direction.IgnoreDirection);
        Stand(0, -0.6f, Key.W);
        Headless.Seconds(0.5f);
        // Both offers stand at once: the guest is highlighted while the grave's bubble is fully
        // opaque.
        Assert.NotNull(DropResGameObject.currently_higlighted_obj);
        Assert.Equal(1, InteractionBubbleGUI.GetBubble(grave.unique_id)?.widget.Alpha);
        // Digging comes first, so the later E also shows that eight seconds of work didn't cost
        // him the guest.
        Hold(Key.F, 8);
        Assert.Equal("grave_empty", grave.obj_id);
        Headless.Seconds(2);
        Tap(Key.E);
        Assert.True(Hands.has_overhead);
    }

    [Fact]
    public void Who_sits_behind_a_table_is_spoken_to_over_it()
    {
        var hob = Place("npc_innkeeper", 0, 1.4f);
        Stand(0, 0, Key.W);
        Assert.Same(hob, Keeper.components.interaction.nearest);
        // From the same spot with his back turned there is nobody, so a reach of 1.4 tiles holds
        // just for the way he looks.
        Stand(0, 0, Key.S);
        Assert.Null(Keeper.components.interaction.nearest);
    }

    [Fact]
    public void Pebbles_at_his_feet_keep_nobody_from_a_porters_post()
    {
        var post = Place("porter_station", 0, 0);
        Place("pebbles", -0.35f, -0.9f);
        // He is 0.3 tiles from the pebbles and 0.72 from the post's position, so the nearer thing
        // has to lose.
        Stand(-0.4f, -0.6f, Key.W);
        Assert.Same(post, Keeper.components.interaction.nearest);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_marked_grave_among_others_is_dug_from_every_side_or_he_says_what_he_lacks(bool has_shovel)
    {
        if (has_shovel) Wear("shovel_1");
        Place("grave_ground", -1.15f, 0);
        Place("grave_ground", 1.2f, 0);
        // Some of these places are nearer to a neighbour: from -1.5, -1.2 it is 1.25 tiles to the
        // left grave and 1.92 to the marked one.
        foreach (var (x, y) in ((float, float)[])[(-0.65f, -0.2f), (0.65f, -0.2f), (0, 0.5f), (0, -1), (0.9f, -0.9f), (0.9f, 0.5f), (-1.5f, -1.2f)])
            foreach (var way in _ways)
            {
                var grave = Place("grave_place", 0, 0);
                Stand(x, y, way);
                Input.Hold(Key.F);
                // With a shovel the answer is a blow that brings hp below 4, without one it is a
                // speech bubble.
                var answers = Headless.Until(() => has_shovel ? grave.hp < 4 : SpeechBubbleGUI.all.Count > 0, 4);
                Input.Release(Key.F);
                Assert.True(answers, $"from {x}, {y}, looking {way}");
                Headless.Until(() => !Hands.playing_animation, 3);
                // A bubble left over would answer for the next round before he has done anything.
                SpeechBubbleGUI.DestroyAll();
                grave.DestroyMe();
                Headless.Frames(3);
            }
        Assert.Empty(Errors);
    }

    [Theory]
    [InlineData(12)]
    [InlineData(19)]
    [InlineData(96)]
    public void He_gets_past_posts_and_the_ends_of_fences(float wide)
    {
        for (var covered = 1; covered < WIDTH - 2; covered += 3)
        {
            // Puts the post's left edge the covered width inside his right side. With 4 covered
            // and a post 12 wide, his side is at 15.36, the edge at 11.36 and the middle at 17.36.
            var post = Build(WIDTH / 2 - covered + wide / 2, wide);
            Stand(0, 0, Key.W);
            Hold(Key.W, 0.8f);
            Assert.True(Keeper.pos.Y > post.Position.Y + WIDTH, $"{covered} of him is covered");
            post.Destroy();
        }
    }

    [Theory]
    [InlineData("grave_ground", 1.2f)]
    [InlineData("grave_empty", 1.3f)]
    public void Graves_in_his_way_hold_him_up_only_for_a_moment(string kind, float apart)
    {
        for (var i = -1; i <= 1; i++) Place(kind, i * apart, 0);
        foreach (var (key, way) in ((Key, Vector2)[])[(Key.W, new(0, 1)), (Key.A, new(-1, 0)), (Key.S, new(0, -1)), (Key.D, new(1, 0))])
            for (var aside = -0.8f; aside < 0.9f; aside += 0.2f)
            {
                // Up and down he starts 1.6 tiles before the row, sideways 4 tiles from its
                // middle, and aside shifts him across his way. Going up he must gain over 2 tiles,
                // to beyond 0.4. Going left he must gain over 7, from 4 to beyond -3, past the
                // last grave.
                var from = way.X == 0 ? new Vector2(aside, -way.Y * 1.6f) : new(-way.X * 4, aside - 0.3f);
                Stand(from.X, from.Y, key);
                Hold(key, way.X == 0 ? 2 : 4);
                Assert.True(Vector2.Dot(Keeper.grid_pos - Spot - from, way) > (way.X == 0 ? 2 : 7), $"{key} from {from} he comes to {Keeper.grid_pos - Spot}");
            }
    }

    [Fact]
    public void A_stick_that_points_a_little_aside_leads_past_the_old_graves_too()
    {
        for (var y = 8.8f; y < 9.7f; y += 0.2f)
            foreach (var aside in (float[])[-0.2f, 0, 0.2f])
            {
                var goal = new Vector2(31, y + aside);
                Keeper.Node.Position = new Vector2(35, y) * SnorvConsts.GRID_SIZE;
                Headless.Frames(3);
                // Steer is the condition itself, so the stick is pointed at the goal anew whenever
                // Until asks. He has four seconds for about four tiles.
                Assert.True(Headless.Until(() => Steer(goal) < 0.3f, 4), $"from {y} to {goal} he comes to {Keeper.grid_pos}");
            }
        Input.Push(default);

        static float Steer(Vector2 goal)
        {
            // Normalised, so the push is equally strong however near the goal is.
            Input.Push(Vector2.Normalize(goal - Keeper.grid_pos));
            return Vector2.Distance(goal, Keeper.grid_pos);
        }
    }

    [Fact]
    public void Who_brings_a_guest_stays_before_his_open_grave()
    {
        Place("grave_empty", 0, 0);
        Stand(0.1f, -1.6f, Key.W);
        Hands.SetOverheadItem(new Item("body"));
        Hold(Key.W, 2);
        // With a guest in his arms he must not slip round the grave, as he does with empty hands
        // in Graves_in_his_way_hold_him_up_only_for_a_moment.
        Assert.InRange(Keeper.grid_pos.Y, Spot.Y - 1.3f, Spot.Y - 0.9f);
        Tap(Key.E);
        Assert.False(Hands.has_overhead);
    }

    [Fact]
    public void One_walks_past_the_village_notices()
    {
        Keeper.Node.Position = new Vector2(55.5f, -5.2f) * SnorvConsts.GRID_SIZE;
        Headless.Seconds(1);
        Hold(Key.A, 2);
        Assert.True(Keeper.grid_pos.X < 52);
    }

    [Fact]
    public void Who_presses_on_against_the_river_does_not_run_along_it()
    {
        Keeper.Node.Position = new Vector2(4.2f, -2.5f) * SnorvConsts.GRID_SIZE;
        Hold(Key.S, 3);
        // He starts at 4.2, so a little sliding is allowed, but not being carried along the bank
        // for three seconds.
        Assert.InRange(Keeper.grid_pos.X, 2, 4.5f);
    }

    [Fact]
    public void A_wall_is_a_wall()
    {
        // Its ends are 1.5 tiles off on either side, too far for the help that leads him round
        // posts. He may not drift by more than 0.01.
        Build(0, 3 * SnorvConsts.GRID_SIZE);
        Stand(0, 0, Key.W);
        Hold(Key.W, 0.8f);
        Assert.Equal(Spot.X, Keeper.grid_pos.X, 0.01f);
    }

    private static Node Build(float x, float wide)
    {
        var post = Node.Create("post");
        // The offset is in world units. At 60 above Spot the post is in the way of a keeper who
        // walks up from there.
        post.Position = Spot * SnorvConsts.GRID_SIZE + new Vector2(x, 60);
        post.Add<BoxCollider>().Size = new(wide, 14);
        return post;
    }

    /// <summary>In tiles from the spot, looking where a key leads.</summary>
    private static void Stand(float x, float y, Key way)
    {
        // Filled up each time, as work in earlier rounds may have used it. The tap comes before
        // the position because it can also move him a little, and the three frames let the choice
        // of the nearest thing catch up.
        Keeper.energy = 100;
        Tap(way);
        Keeper.Node.Position = (Spot + new Vector2(x, y)) * SnorvConsts.GRID_SIZE;
        Headless.Frames(3);
    }
}
