/*
 * Finds the thing under a pointer that moves over the building zone. StartPointing sets the mode
 * and creates the marker cell, PointAt then moves pointer and marker and asks FindAt for a match,
 * and StopPointing takes the marker away.
 */
using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

// Pointing at something that stands already, to take it down or to move it.
public sealed partial class BuildModeLogics
{
    /// <summary>A thing is also meant by its picture, which rises above its cells.</summary>
    private const int CELLS_BELOW = 2;

    private FlowGridCell? _pointer_cell;

    private void StartPointing(Mode mode)
    {
        _mode = mode;
        // The pointer begins in the middle of what the camera shows.
        _pointer = MainGame.me.world_cam!.Node.Position;
        _pointer_cell = FlowGridCell.Create(MainGame.me.world_root!, BuildGrid.Snap(_pointer));
        foreach (var wgo in _cur_build_zone.Alive()?.GetZoneWGOs() ?? []) wgo.RecalculateGridShape();
        ShowWindow();
    }

    private void StopPointing()
    {
        _pointer_cell.Alive()?.Node.Destroy();
        _pointer_cell = null;
    }

    /// <summary>
    /// Needs the marker from StartPointing. It turns red when nothing wanted is found.
    /// </summary>
    private WorldGameObject? PointAt(Predicate<WorldGameObject> wanted)
    {
        _pointer = MovePointer(_pointer);
        var place = BuildGrid.Snap(_pointer);
        _pointer_cell!.Node.Position = place;
        var found = FindAt(place / BuildGrid.BUILD_GRID_SIZE, wanted);
        _pointer_cell.SetRedColorState(found is null);
        return found;
    }

    private WorldGameObject? FindAt(Vector2 cell, Predicate<WorldGameObject> wanted)
    {
        if (_cur_build_zone.Alive() is not { } zone) return null;
        // Pointing at (5, 8) tries rows 8, 7 and 6. A thing on the cell itself thus goes before
        // one that is only meant by its picture.
        for (var below = 0; below <= CELLS_BELOW; below++)
            foreach (var wgo in zone.GetZoneWGOs())
                if (wgo != null && wgo.DoesIncludeGridPos((int)MathF.Round(cell.X), (int)MathF.Round(cell.Y) - below) && wanted(wgo)) return wgo;
        return null;
    }
}
