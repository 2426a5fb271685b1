/*
 * Runs the gate_meeting script under bad conditions, with a person missing, a person walled in or
 * a save in the middle, and checks that the keeper gets his control back and the people are in
 * their places. The later tests hold the story engine to smaller promises that such scenes lean
 * on: switched-off objects stay off, a vanished walker or an overlapping gesture doesn't block the
 * end, and waiting costs no memory. The constructor enables flow scripts before any test starts
 * one.
 */
using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere.Tests;

/// <summary>A great scene with seven people, on a day on which not everything is as it should be.</summary>
public sealed class GateMeetingTests : KeeperFixture
{
    /// <summary>
    /// The order matters: the save test filters this list and compares the result with the whole,
    /// so whoever is missing or doubled drops out and shows up in the failure.
    /// </summary>
    private static readonly string[] _table = ["npc_innkeeper", "npc_widow", "npc_chapman", "npc_smith", "npc_reeve", "npc_priest", "npc_tib"];

    public GateMeetingTests()
    {
        FlowScriptEngine.SetEnabled(true);
        Keeper.SetParam("met_priest", 1);
    }

    [Theory]
    [InlineData("")]
    [InlineData("missing")]
    [InlineData("walled in")]
    public void They_vote_and_the_keeper_is_free_again(string trouble)
    {
        var godrun = WorldMap.GetWorldGameObjectByObjId("npc_smith")!;
        if (trouble == "missing") godrun.DestroyMe();
        // Eight boxes close a ring around him at steps of 45 degrees and 60 units away: side 0
        // stands at (60, 0), side 1 near (42, 42), side 2 at (0, 60).
        if (trouble == "walled in")
            for (var side = 0; side < 8; side++)
                WorldMap.SpawnWGO(MainGame.me.world_root, "mf_box_stuff", godrun.Node.Position3 + new Vector3(MathF.Cos(side * MathF.PI / 4), MathF.Sin(side * MathF.PI / 4), 0) * 60);
        var is_over = false;
        GS.RunFlowScript("gate_meeting", _ => is_over = true);
        Assert.True(Headless.Until(() =>
        {
            // The vote may come up at any moment of the scene, so it is answered from inside the
            // condition that waits for the end.
            if (MultiAnswerGUI.HasVisibleChoices) Choose();
            return is_over;
        }, 240), "They are still sitting there");
        Headless.Seconds(1);
        Assert.Equal((1, false, true), (Keeper.GetParamInt("gate_voted"), Borrowed.is_control_taken, MainGame.me.player_char!.control_enabled));
    }

    /// <summary>Whoever hurries chooses nothing.</summary>
    private static void Choose()
    {
        Headless.Seconds(1);
        Tap(Key.Return);
    }

    [Theory]
    [InlineData(0.3f)]                              // in the dark
    [InlineData(12)]
    public void Who_saves_in_the_middle_finds_everybody_at_home(float seconds)
    {
        Keeper.DropItem(new Item("body", 1));
        // Counted wherever a body can be, because the scene may move it about. After loading the
        // number must be the same, neither one lost nor one doubled.
        var bodies = CountEverywhere("body");
        GS.RunFlowScript("gate_meeting");
        Headless.Seconds(seconds);
        // Makes sure that the save really falls into the running scene; otherwise the rest would
        // pass without testing anything.
        Assert.True(Borrowed.is_control_taken);
        SaveLeaveAndReturn();
        Assert.Equal(_table, _table.Where(static who => WorldMap.GetWorldGameObjectsByObjId(who).Count == 1));
        Assert.Equal(bodies, CountEverywhere("body"));
        Assert.Equal((false, true, 0), (Borrowed.is_control_taken, MainGame.me.player_char!.control_enabled, MainGame.me.world_cam!.Veil.A));
        var seats = WorldMap.GetGDPointByGDTag("bell_seat_4")!.Node.Position;
        Assert.True(Headless.Until(() => Vector2.Distance(WorldMap.GetWorldGameObjectByObjId("npc_smith")!.pos, seats) > SnorvConsts.GRID_SIZE, 30), "Godrun sits there for ever");
    }

    [Fact]
    public void What_a_story_switched_off_stays_off_in_streaming_and_saves()
    {
        var box = Place("mf_box_stuff", 1, 1);
        box.custom_tag = "hidden";
        box.SwitchByStory(false);
        // The camera goes away and comes back so that streaming has its chance to switch the box
        // on again.
        CameraTools.MoveToPos(new(0, 0));
        Headless.Seconds(0.5f);
        CameraTools.MoveToPos(Keeper.pos);
        Headless.Seconds(0.5f);
        Assert.False(box.Node.Active);
        SaveLeaveAndReturn();
        // The box is looked up anew by its tag, as the old reference belongs to the world before
        // loading. Single also fails if the save brought back two.
        var again = WorldMap.objs.Single(static wgo => wgo != null && wgo.custom_tag == "hidden");
        Assert.False(again.Node.Active);
        again.SwitchByStory(true);
        Headless.Seconds(0.5f);
        Assert.True(again.Node.Active);
    }

    [Fact]
    public void Who_is_gone_on_his_way_holds_nobody_up()
    {
        var (hob, over) = (WorldMap.GetWorldGameObjectByObjId("npc_innkeeper")!, false);
        var file = Path.GetTempFileName();
        File.WriteAllText(file, "start: [scene: [walk: { hob: gd_cart }], end]");
        hob.Node.Position = WorldMap.GetGDPointByGDTag("gd_road_west")!.Node.Position;
        CustomFlowScript.Create(GS.global_scripts, FlowGraph.Read(file), true, _ => over = true, "walk");
        Headless.Seconds(0.5f);
        // Half a second in, he must still be on his way; had the walk already ended, destroying
        // him would prove nothing.
        Assert.Equal((false, true), (over, Borrowed.is_control_taken));
        hob.DestroyMe();
        Assert.True(Headless.Until(() => over, 21));
        Assert.False(Borrowed.is_control_taken);
    }

    [Fact]
    public void Two_gestures_of_one_person_both_end()
    {
        var (hob, ended) = (Place("npc_innkeeper", 1, 1), 0);
        // The second gesture starts before the first can finish, and each has its own callback. If
        // the later one swallowed the earlier, the count would stay at 1.
        hob.TriggerSmartAnimation("wave", () => ended++, 1);
        hob.TriggerSmartAnimation("wave", () => ended++, 1);
        Assert.True(Headless.Until(() => ended == 2, 12));
    }

    [Fact]
    public void Twenty_waiting_stories_make_no_garbage()
    {
        var file = Path.GetTempFileName();
        File.WriteAllText(file, "start: [wait: 1000, end]");
        for (var i = 0; i < 20; i++) CustomFlowScript.Create(GS.global_scripts, FlowGraph.Read(file), true, null, "waits");
        Headless.Seconds(5);
        Garbage.LetCodeSettle(static () => Headless.Frames(20));
        // The smallest of five measurements counts, so a stray allocation elsewhere is forgiven:
        // 0, 512, 0, 0, 0 passes. A story that allocated in every frame would lift all five above
        // zero.
        Assert.Equal(0, Enumerable.Range(0, 5).Min(static _ => Garbage.Of(static () => Headless.Frames(20))));
    }
}
