/*
 * Plays the first evening of a new game through simulated keys, walks and deeds, and checks that
 * the burial can still be reached when things happen out of order. Apart from the first two tests,
 * each one waits for a spoken line, calls Attention.GetFree, upsets one thing and looks at how the
 * game answers. BuryTheGuest is the shared ending that proves the evening can still be finished,
 * and TakeDown works a building desk through its window.
 */
using Hollowmere.Engine;

namespace Hollowmere.Tests;

/// <summary>The clock stands and the bed refuses until somebody is buried, so there has to be a way there whatever he does first.</summary>
public sealed class FirstEveningTests : NewGameFixture
{
    public FirstEveningTests() => Memory.Begin();

    [Fact]
    public void Who_walks_out_of_the_welcome_is_taught_and_buries_his_guest()
    {
        Assert.True(Headless.Until(static () => Conversation.has_a_line, 30));
        foreach (var key in (Key[])[Key.A, Key.D]) Fingers.HoldUntil(key, static () => !Conversation.is_going_on, 4);
        Assert.True(Headless.Until(static () => GUIElements.me.tutorial.is_shown, 2));
        // Still 0 here, so the lesson came up without the talk being counted as held, and the
        // burial below has to work in that state.
        Assert.Equal(0, Keeper.GetParamInt("met_priest"));
        BuryTheGuest();
        var is_taught_late = false;
        // Adding and removing name the same local function over the same captured variable, so the
        // two delegates are equal and the removal takes effect. Without it the handler would go on
        // listening after the test.
        Log.Written += Listen;
        Deeds.Do("talk npc_priest talk_priest_bye");
        Log.Written -= Listen;
        Assert.False(is_taught_late);

        // The |= keeps a hit once there is one; a plain assignment would let the next log line
        // wipe it out.
        void Listen(string text, LogLevel level, string? stack) => is_taught_late |= text.Contains("talk_priest_7", StringComparison.Ordinal);
    }

    [Fact]
    public void Who_goes_through_a_door_as_the_last_line_ends_is_taught_all_the_same()
    {
        Assert.True(Headless.Until(static () => MultiAnswerGUI.HasVisibleChoices, 60));
        Headless.Seconds(1);
        Fingers.Choose(MultiAnswerGUI.offered[0].Get<GamepadNavigationItem>()!);
        var is_last_line = false;
        Log.Written += Listen;
        Assert.True(Headless.Until(() => is_last_line, 60));
        Log.Written -= Listen;
        Headless.Seconds(0.5f);
        // One Return answers the last line, the fade starts straight after it, and the second
        // Return falls into the fade. The lesson has to come up in spite of all three.
        Tap(Key.Return);
        Senses.Body.TeleportWithFade(WorldMap.GetGDPointByGDTag("day_pew_1")!.Node);
        Tap(Key.Return);
        Assert.True(Headless.Until(static () => GUIElements.me.tutorial.is_shown, 3));

        void Listen(string text, LogLevel level, string? stack) => is_last_line |= text.Contains("talk_priest_7", StringComparison.Ordinal);
    }

    [Fact]
    public void Who_has_worn_himself_out_is_told_that_a_moment_on_the_bed_did_him_good()
    {
        Headless.Until(static () => Conversation.has_a_line, 30);
        Attention.GetFree();
        Keeper.energy = 0;
        Hands.Use(Senses.FindOne("bed"));
        Headless.Seconds(0.5f);
        Tap(Key.Return);
        // Compared with what NQL.L gives for the same key, so the wording can change without
        // breaking the test.
        Assert.True(Headless.Until(static () => GUIElements.me.text_window is { is_shown: true } page && page.text.Text == NQL.L("sleep_a_moment"), 2));
        BuryTheGuest();
    }

    [Fact]
    public void Who_has_used_up_every_flint_soon_finds_another()
    {
        Headless.Until(static () => Conversation.has_a_line, 30);
        Attention.GetFree();
        var piles = Senses.Find(static wgo => wgo.obj_id == "pebbles");
        foreach (var other in piles.Skip(1)) other.DestroyMe();
        Hands.Work(piles[0]);
        Keeper.data.RemoveItem("flint", Count("flint"));
        Deeds.Do("go gd_cart_side");
        // The same object is watched, not a new search: this very pile has to be called pebbles
        // again, and with the others destroyed no other pile can stand in for it.
        Assert.True(Headless.Until(() => piles[0].obj_id == "pebbles", 130));
        BuryTheGuest();
    }

    [Fact]
    public void Who_has_no_penny_plants_what_lies_under_the_scarecrow()
    {
        Headless.Until(static () => Conversation.has_a_line, 30);
        Attention.GetFree();
        Deeds.Do("have shovel_1");
        while (Count("peat") == 0)
        {
            // The count before each round is the mark to beat: with 2 clay in hand the work stops
            // at 3, and the outer loop then looks whether peat has come along.
            var clay = Count("clay");
            Hands.Work(Senses.FindOne("clay_pit"), () => Count("clay") > clay);
        }
        Feet.GoTo(Senses.FindOne("scarecrow").pos, () => Count("carrot:1") + Count("cabbage") == 4);
        Workshop.Make(GameBalance.me.GetData<CraftDefinition>("compost")!, Senses.FindOne("compost_heap"));
        foreach (var crop in (string[])["cabbage", "carrot"])
        {
            Workshop.Order("plant_" + crop);
            // The bed that took the order is known by being empty and crafting at once. The first
            // pass works it until it is garden_cabbage, so the second pass can't pick it again and
            // finds the carrot bed.
            var bed = Senses.Find(static wgo => wgo is { obj_id: "garden_empty", components.craft.is_crafting: true })[0];
            Hands.Work(bed, () => bed.obj_id == "garden_" + crop);
        }
        Assert.Equal(0, Keeper.data.money);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void The_last_working_table_is_not_taken_down(int count)
    {
        Headless.Until(static () => Conversation.has_a_line, 30);
        Attention.GetFree();
        if (count > 1) Builder.Put("working_table");
        var tables = Senses.Find(static wgo => wgo.obj_id == "working_table");
        TakeDown("mf_wood_builddesk", tables);
        // With one table none may be marked, with two exactly one, although TakeDown points at
        // every table in the list. The refusal therefore has to come from the game and not from
        // the test.
        Assert.Equal((count, count - 1), (tables.Count, tables.Count(static table => table.is_removing)));
    }

    [Fact]
    public void Who_pulls_the_pegs_out_again_is_led_back_to_the_desk()
    {
        Headless.Until(static () => Conversation.has_a_line, 30);
        Attention.GetFree();
        foreach (var deed in (string[])["have shovel_1", "mark grave_place"]) Deeds.Do(deed);
        var errand = MainGame.me.save.quests.GetCurrentQuests().Find(static quest => quest.definition.id == "q_dig_grave")!;
        Assert.Equal("grave_place", QuestGoals.KindOf(QuestGoals.Find(errand)));
        TakeDown("dizezoviv_builddesk", [Senses.FindOne("grave_place")]);
        // The errand is the same object as before; only the world has changed. Its goal has to
        // follow from what stands there now, so with the pegs marked for removal it points to the
        // desk.
        Assert.Equal("dizezoviv_builddesk", QuestGoals.KindOf(QuestGoals.Find(errand)));
    }

    [Fact]
    public void Who_runs_from_the_first_grave_hears_Oswin_there_all_the_same()
    {
        Headless.Until(static () => Conversation.has_a_line, 30);
        Attention.GetFree();
        GS.RunFlowScript("first_cross");
        Senses.Body.TeleportWithFade(WorldMap.GetGDPointByGDTag("watch_walk_1")!.Node);
        Assert.True(Headless.Until(static () => GUIElements.me.tutorial.is_shown, 3));
        Headless.Seconds(1);
        // Taken once the lesson is up, so it is the spot where he stands then. Holding A
        // afterwards may carry him three squares from it at most before Oswin speaks.
        var grave = Keeper.pos;
        Tap(Key.Return);
        Fingers.HoldUntil(Key.A, static () => Conversation.has_a_line, 30);
        Assert.True(Senses.FindOne("npc_priest").IsInRange(Keeper, 2));
        Assert.InRange((Keeper.pos - grave).Length(), 0, 3 * SnorvConsts.GRID_SIZE);
    }

    private static void TakeDown(string desk, List<WorldGameObject> things)
    {
        Hands.Use(Senses.FindOne(desk));
        Assert.True(Headless.Until(static () => GUIElements.me.builds.is_shown, 2));
        // Removal is picked as the last entry of the list, so an entry added after it would make
        // both tests that come through here choose something else.
        Fingers.Choose(GUIElements.me.builds.items[^1].Get<GamepadNavigationItem>()!);
        Headless.Seconds(0.5f);
        foreach (var thing in things)
        {
            Builder.PointAt(thing.pos);
            Tap(Key.Return);
        }
    }

    private static void BuryTheGuest()
    {
        // The order counts, since each deed builds on the one before: a shovel, a marked place, a
        // dug grave, then the burial. Exactly one burial must be counted, and the tutorial must be
        // over.
        foreach (var deed in (string[])["have shovel_1", "mark grave_place", "dig", "bury"]) Deeds.Do(deed);
        Assert.Equal((1, false), (Keeper.GetParamInt("buried"), MainGame.me.save.IsInTutorial()));
    }
}
