namespace Hollowmere;

// Brings the save of an older release up to date.
public partial class GameSave
{
    /// <summary>A technology may have come to teach more since it was learnt.</summary>
    public void LateSaveFixer()
    {
        foreach (var id in unlocked_techs)
            if (GameBalance.me.GetDataOrNull<TechDefinition>(id) is { } tech) LearnFrom(tech);
    }
}
