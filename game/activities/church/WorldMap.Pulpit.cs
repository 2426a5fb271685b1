/*
 * Finds the church pulpit by its custom tag and gets the ChurchPulpit from its node, or logs and
 * returns null.
 */
using Hollowmere.Engine;

namespace Hollowmere;

public static partial class WorldMap
{
    [Names(Target.Object)] private const string CHURCH_PULPIT = "church_pulpit";

    public static ChurchPulpit? GetChurchPulpit()
    {
        if (GetWorldGameObjectByCustomTag(CHURCH_PULPIT) is { } pulpit) return pulpit.Node.GetBelow<ChurchPulpit>(true);
        Log.Error("Couldn't find a church pulpit");
        return null;
    }
}
