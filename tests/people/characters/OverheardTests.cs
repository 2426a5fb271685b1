/*
 * Checks when villagers chat beside the keeper, what they chat about, and when they must fall
 * silent. Speech is observed in two ways: SpeechBubbleGUI.all shows who is speaking now, and
 * Listen, hooked to Log.Written, notes in _begun which talks have started.
 */
using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere.Tests;

/// <summary>What people say to each other while the keeper stands by.</summary>
public sealed class OverheardTests : KeeperFixture
{
    private readonly List<string> _begun = [];

    [Fact]
    public void Two_who_always_meet_do_not_begin_the_same_talk_again_and_again()
    {
        Place("npc_priest", -0.8f, 0.8f);
        Place("npc_chapman", 0.8f, 0.8f);
        // A short pause makes room for many talks in thirty seconds, enough for a repeat to show.
        Scenes.FindAll<Overheard>().Single().pause = 0.2f;
        Log.Written += Listen;
        try
        {
            Headless.Seconds(30);
        }
        finally
        {
            // In a finally, or a failed run would leave this listener hanging on the shared log.
            Log.Written -= Listen;
        }
        // Needed before the next check, which an empty list would pass.
        Assert.NotEmpty(_begun);
        Assert.Equal(_begun.Distinct(), _begun);
    }

    [Fact]
    public void What_is_said_in_passing_doesnt_hang_over_a_scene_that_begins()
    {
        Place("npc_innkeeper", 1, 0);
        Place("npc_widow", -1, 0);
        Assert.True(Headless.Until(static () => SpeechBubbleGUI.all.Count > 0, 30), "nobody talks");
        var scene = new Borrowed();
        // Taking control away, as a scene does, must clear the bubble within half a second. It is
        // given back at the end.
        scene.RememberControl();
        Headless.Seconds(0.5f);
        Assert.Empty(SpeechBubbleGUI.all);
        scene.ForgetControl();
    }

    [Fact]
    public void Who_is_spoken_to_is_not_drowned_by_what_another_says_in_passing()
    {
        FlowScriptEngine.SetEnabled(true);
        var people = new[] { Place("npc_innkeeper", 0.7f, 0), Place("npc_widow", -0.7f, 0) };
        Assert.True(Headless.Until(static () => SpeechBubbleGUI.all.Count > 0, 30), "nobody talks");
        // Either of the two may have begun, so the test finds out who is talking and turns to the
        // other.
        var chatting = SpeechBubbleGUI.all.Keys.Single();
        var other = people.Single(person => person.unique_id != chatting);
        Hold(other.pos.X < Keeper.pos.X ? Key.A : Key.D, 0.1f);
        Tap(Key.E);
        Headless.Seconds(0.5f);
        Assert.Equal([other.unique_id], SpeechBubbleGUI.all.Keys);
    }

    [Theory]
    [InlineData("feast_keeper", true)]
    [InlineData("day_way_home", false)]
    public void Of_the_gate_that_squeaks_they_talk_only_there(string place, bool is_said)
    {
        Keeper.SetParam("seventh_day_runs", 1);
        Keeper.TeleportToGDPoint(place);
        Headless.Seconds(1);
        // He has been teleported away from Spot, so the two are moved after him, one tile to
        // either side.
        foreach (var (who, side) in (ValueTuple<string, int>[])[("npc_smith", 1), ("npc_refugee_4", -1)])
            Place(who, side, 0).Node.Position = Keeper.pos + new Vector2(side * SnorvConsts.GRID_SIZE, 0);
        Log.Written += Listen;
        try
        {
            Headless.Seconds(20);
        }
        finally
        {
            Log.Written -= Listen;
        }
        Assert.Equal(is_said, _begun.Exists(static line => line.Contains("toadday_gate", StringComparison.Ordinal)));
    }

    private void Listen(string text, LogLevel level, string? trace)
    {
        // Keeps just the opening line of a chat: a text beginning with Say "chat. counts if it has
        // .1. in it, while a later line with .2. in that place doesn't.
        if (text.StartsWith("Say \"chat.", StringComparison.Ordinal) && text.Contains(".1.", StringComparison.Ordinal)) _begun.Add(text);
    }
}
