/*
 * Remembers the chests whose area the character is in, and tells whether a target lies in one of
 * its visibility sectors. The IsInSector overloads for characters and objects lead to the Vector3
 * one, which finds the sector and asks it.
 */
using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

// What is around the character: what it sees, stands on and can reach into.
public sealed partial class BaseCharacterComponent
{
    public readonly List<WorldGameObject> chests_in_area = [];

    public void OnEnterChestArea(WorldGameObject chest)
    {
        // Entering twice leaves one entry, so a single exit clears it.
        if (!chests_in_area.Contains(chest)) chests_in_area.Add(chest);
    }

    public void OnExitChestArea(WorldGameObject chest) => chests_in_area.Remove(chest);

    public bool IsInSector(BaseCharacterComponent target, int sector_index, bool ignore_obstacles) => IsInSector(target.wgo, sector_index, ignore_obstacles);

    public bool IsInSector(WorldGameObject target, int sector_index, bool ignore_obstacles) => IsInSector(new Vector3(target.Node.Position, 0), sector_index, ignore_obstacles);

    public bool IsInSector(Vector3 target, int sector_index, bool ignore_obstacles)
    {
        // The checks run from the look to the index to the sector, as each needs the one before. A
        // failed one logs its error and answers false; with 2 sectors, index 2 is already wrong.
        if (wgo.GetWOP() is not { } look) Log.Error("IsInSector(): NULL WorldObjectPart");
        else if (sector_index < 0 || sector_index >= look.visibility_sectors.Length) Log.Error($"IsInSector(): wrong sector index: {sector_index}");
        else if (look.visibility_sectors[sector_index] is not { } sector) Log.Error("IsInSector(): NULL sector");
        else return sector.IsTouching(target, ignore_obstacles);
        return false;
    }
}
