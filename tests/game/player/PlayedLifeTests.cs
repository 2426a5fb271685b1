using Hollowmere.Engine;

namespace Hollowmere.Tests;

/// <summary>The game as it comes, played by keys alone.</summary>
public sealed class PlayedLifeTests : NewGameFixture
{
    private static readonly string[] milestones = ["q_first_night", "q_sell_tally", "q_what_is_in_them", "q_rockfall", "q_quiet_ground", "q_gate_meeting"];

    private static readonly int days = Asked.For("HOLLOWMERE_DAYS", 10);

    [Fact]
    public void The_straight_road_leads_through_the_first_days() => Live(new(Plan.Read("straight_road.yaml"), OpenLastGame));

    [Fact]
    public void Whoever_does_everything_in_the_wrong_order_comes_through_as_well() => Live(new(Plan.Read("straight_road.yaml"), OpenLastGame, in_wrong_order: true));

    [Fact]
    public void Whoever_leaves_and_comes_back_every_night_misses_nothing() => Live(new(Plan.Read("straight_road.yaml"), OpenLastGame, after_each_night: SaveLeaveAndReturn));

    private void Live(Life life)
    {
        if (Bookmarks.Open()) WaitForGame();
        life.LiveUntil(days);
        foreach (var errand in milestones) Assert.True(MainGame.me.save.quests.IsQuestSucced(errand), $"{errand} isn't done\n{life.Diary.Text}");
        Assert.True(Errors.Count == 0, string.Join('\n', Errors.Take(20)) + "\n" + life.Diary.Text);
    }
}
