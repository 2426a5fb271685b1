using Hollowmere.Engine;

namespace Hollowmere.Tests;

/// <summary>The game as it comes, played by keys alone.</summary>
public sealed class PlayedLifeTests : NewGameFixture
{
    private static readonly string[] milestones = ["q_first_night", "q_sell_tally", "q_what_is_in_them", "q_rockfall", "q_quiet_ground", "q_gate_meeting"];

    [Fact]
    public void The_straight_road_leads_through_the_first_days()
    {
        var life = new Life(Plan.Read("straight_road.yaml"));
        life.LiveUntil(Asked.For("HOLLOWMERE_DAYS", 10));
        foreach (var errand in milestones) Assert.True(MainGame.me.save.quests.IsQuestSucced(errand), $"{errand} isn't done\n{life.Diary.Text}");
        Assert.True(Errors.Count == 0, string.Join('\n', Errors) + "\n" + life.Diary.Text);
    }
}
