using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>For whoever builds a place: says in the log whether one can walk from here to another object.</summary>
public sealed class AstarPathTester : Behaviour
{
    public Node? to;

    public void SearchPath()
    {
        if (to == null) return;
        var (ground, from, dest) = (new PathGround(AStarTools.world_ground), Node.Position, to.Position);
        Background.Run(() => PathSearch.Find(ground, from, dest, AStarTools.REACH), static way =>
            Log.Info($"On path complete. Error = {way is null}, state = {(way is null ? "Error" : "Complete")}"));
    }
}
