namespace Hollowmere;

/// <summary>What a platform may want to know of a game.</summary>
public static class GameEvents
{
    public enum GameStatus
    {
        Undefined = 0,
        InMenu = 1,
        InGame = 2,
    }

    public enum GameMetric
    {
        DaysInGame = 0,
        DizezovivQuality = 1,
        ChurchQuality = 2,
    }
}
