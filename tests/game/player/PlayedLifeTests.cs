using Hollowmere.Engine;

namespace Hollowmere.Tests;

/// <summary>
/// The game as it comes, played by keys alone: the straight road to the credits and two weeks on, the other tempers for ten
/// days, or all as long as HOLLOWMERE_DAYS says. "Diary.cs" and "Bookmarks.cs" tell how to read along and how to go on in the middle.
/// </summary>
public sealed class PlayedLifeTests : NewGameFixture
{
    private const int WHOLE_STORY = 100;
    private const int FIRST_DAYS = 10;
    private const int DAYS_WITHOUT_A_GOAL = 2;
    private const int DAYS_WITHOUT_NEWS = 2;

    private static readonly string[] first_evening = ["q_first_burial", "q_set_cross", "q_first_night"];
    private static readonly string[] milestones = [.. first_evening, "q_sell_tally", "q_what_is_in_them", "q_rockfall", "q_quiet_ground", "q_gate_meeting"];

    private static Plan StraightRoad => Plan.Read("straight_road.yaml");

    [Fact]
    public void The_straight_road_leads_to_the_credits_and_on()
    {
        var life = new Life(StraightRoad, OpenLastGame);
        Live(life, milestones, WHOLE_STORY);
        Assert.True(Asked.For("HOLLOWMERE_DAYS", WHOLE_STORY) < WHOLE_STORY || life.HasSeenTheEnd, "the story has no end\n" + life.Diary.Text);
    }

    [Fact]
    public void Whoever_does_everything_in_the_wrong_order_comes_through_as_well() => Live(new(StraightRoad, OpenLastGame, in_wrong_order: true), milestones);

    [Fact]
    public void Whoever_leaves_and_comes_back_every_night_misses_nothing() => Live(new(StraightRoad, OpenLastGame, after_each_night: SaveLeaveAndReturn), milestones);

    [Theory]
    [InlineData("only_trade.yaml")]
    [InlineData("only_churchyard.yaml")]
    public void Whoever_wants_only_one_thing_can_live_for_it(string plan) => Live(new(Plan.Read(plan), OpenLastGame), first_evening);

    private void Live(Life life, string[] done, int days = FIRST_DAYS)
    {
        if (Bookmarks.Open()) WaitForGame();
        life.LiveUntil(Asked.For("HOLLOWMERE_DAYS", days));
        foreach (var errand in done) Assert.True(MainGame.me.save.quests.IsQuestSucced(errand), $"{errand} isn't done\n{life.Diary.Text}");
        Assert.True(life.LongestWithoutNews <= DAYS_WITHOUT_NEWS, $"for {life.LongestWithoutNews} days nobody wanted anything new\n{life.Diary.Text}");
        Assert.True(life.LongestWithoutGoal <= DAYS_WITHOUT_A_GOAL, $"{life.LongestWithoutGoal} mornings without a goal\n{life.Diary.Text}");
        Assert.True(Errors.Count == 0, string.Join('\n', Errors.Take(20)) + "\n" + life.Diary.Text);
    }
}
