using Hollowmere.Engine;

namespace Hollowmere;

// Brings the save of an older release up to date.
public partial class GameSave
{
    [Names(Target.Zone)] private const string INN = "players_tavern";

    public void LateSaveFixer()
    {
        LostPlaces.Return();
        TagInn();
        // A technology may have come to teach more since it was learnt.
        foreach (var id in unlocked_techs)
            if (GameBalance.me.GetDataOrNull<TechDefinition>(id) is { } tech) LearnFrom(tech);
        SaveRepairs.MakeAll();
    }

    /// <summary>The inn's front once kept the tag of the ruin that it was built from, and the map didn't find it.</summary>
    private static void TagInn()
    {
        var site = WorldMap.GetWorldGameObjectByCustomTag("halt_site", true).Alive();
        if (site?.obj_id.StartsWith(INN, StringComparison.Ordinal) == true) site.custom_tag = INN;
    }
}
