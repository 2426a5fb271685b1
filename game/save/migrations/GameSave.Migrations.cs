namespace Hollowmere;

// Brings the save of an older release up to date.
public partial class GameSave
{
    public void LateSaveFixer()
    {
        LostPlaces.Return();
        // A technology may have come to teach more since it was learnt.
        foreach (var id in unlocked_techs)
            if (GameBalance.me.GetDataOrNull<TechDefinition>(id) is { } tech) LearnFrom(tech);
    }
}
