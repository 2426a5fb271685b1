/*
 * Describes a run of the game by its plan, its length and the errands that must be done, and
 * judges the finished Life by them. All holds the known runs by name, and FindFaults gives one
 * sentence for each thing that went wrong, so an empty result means a good run.
 */
namespace Hollowmere.Tests;

/// <summary>A way to live in Hollowmere, and which errands it must have brought to an end.</summary>
internal sealed record Temper(string Plan, string[] Errands, int Days = 10, bool IsWholeStory = false, bool InWrongOrder = false, bool LeavesEveryNight = false)
{
    private const int WHOLE_STORY = 100;
    /// <summary>
    /// Two are still allowed; the third is a fault. The same goes for days without news.
    /// </summary>
    private const int DAYS_WITHOUT_A_GOAL = 2;
    private const int DAYS_WITHOUT_NEWS = 2;

    /// <summary>
    /// This and milestones must stand above All: static fields are set in the order of the text,
    /// and All would otherwise take null for its errands.
    /// </summary>
    private static readonly string[] first_evening = ["q_first_burial", "q_set_cross", "q_first_night"];
    private static readonly string[] milestones = [.. first_evening, "q_sell_tally", "q_what_is_in_them", "q_rockfall", "q_quiet_ground", "q_gate_meeting"];

    public static readonly Dictionary<string, Temper> All = new()
    {
        ["straight_road"] = new("straight_road.yaml", milestones, WHOLE_STORY, IsWholeStory: true),
        ["wrong_order"] = new("straight_road.yaml", milestones, InWrongOrder: true),
        ["leaves_every_night"] = new("straight_road.yaml", milestones, LeavesEveryNight: true),
        ["only_trade"] = new("only_trade.yaml", first_evening),
        ["only_churchyard"] = new("only_churchyard.yaml", first_evening),
    };

    public IEnumerable<string> FindFaults(Life life)
    {
        // The sentences are made only while somebody goes through them, so the save of this run
        // must still be loaded then.
        if (life.HasGivenUp) yield return $"he is stuck on day {Senses.Day}";
        // A whole story cut to fewer than 100 days isn't asked for its end.
        if (IsWholeStory && Days >= WHOLE_STORY && !life.HasSeenTheEnd) yield return "the story has no end";
        foreach (var errand in Errands) if (!MainGame.me.save.quests.IsQuestSucced(errand)) yield return $"{errand} isn't done";
        if (life.LongestWithoutNews > DAYS_WITHOUT_NEWS) yield return $"for {life.LongestWithoutNews} days nobody wanted anything new";
        if (life.LongestWithoutGoal > DAYS_WITHOUT_A_GOAL) yield return $"{life.LongestWithoutGoal} mornings without a goal";
        foreach (var errand in life.Signposts.Missing) yield return $"nothing leads to {errand}";
    }
}
