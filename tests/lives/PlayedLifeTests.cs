namespace Hollowmere.Tests;

/// <summary>
/// The game as it comes, played by keys alone: the straight road to the credits and two weeks on, the other tempers for ten
/// days. To watch one of them, start "tests/player" yourself.
/// </summary>
public sealed class PlayedLifeTests(PlayedLives lives) : IClassFixture<PlayedLives>
{
    [Fact]
    public void The_straight_road_leads_to_the_middle_of_the_story() => lives.MustGoWell(PlayedLives.FirstHalf);

    /// <summary>An older version has saved that morning. When it no longer fits the story, take the one that "bookmarks=" keeps.</summary>
    [Fact]
    public void The_straight_road_leads_to_the_credits_and_on() => lives.MustGoWell(PlayedLives.SecondHalf);

    [Fact]
    public void Whoever_does_everything_in_the_wrong_order_comes_through_as_well() => lives.MustGoWell("wrong_order");

    [Fact]
    public void Whoever_leaves_and_comes_back_every_night_misses_nothing() => lives.MustGoWell("leaves_every_night");

    [Theory]
    [InlineData("only_trade")]
    [InlineData("only_churchyard")]
    public void Whoever_wants_only_one_thing_can_live_for_it(string temper) => lives.MustGoWell(temper);
}
