/*
 * Lets the player pick a standing thing of the current zone, for removing or for moving.
 * StartPointing sets the mode, places the pointer cell, darkens the zone and lights up what can be
 * chosen; FindPointed then follows the pointer and keeps its last answer along with the reason for
 * a refusal. StopPointing undoes the marks and destroys the pointer cell, so FindPointed needs a
 * new StartPointing after it.
 */
using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

// Pointing at something that stands already, to take it down or to move it.
public sealed partial class BuildModeLogics
{
    /// <summary>A thing is also meant by its picture, which rises above its cells.</summary>
    private const int CELLS_BELOW = 2;

    [Names(Target.Group)] private const string BEDS = "beds";

    private SpriteView? _shade;
    private Node? _lit_group;
    private FlowGridCell? _pointer_cell;
    private Vector2? _pointed_place;
    private WorldGameObject? _pointed;

    /// <summary>The text that tells why what is under the pointer cannot be chosen.</summary>
    private string _why_not_pointed = "";

    private void StartPointing(Mode mode)
    {
        // Set before all else, because FindNearest and LightUpChoices ask CanBeChosen, which goes
        // by the mode.
        _mode = mode;
        var things = _cur_build_zone.Alive()?.GetZoneWGOs() ?? [];
        foreach (var wgo in things) wgo.RecalculateGridShape();
        // If nothing in sight can be chosen, MinBy gives null for the empty list and the pointer
        // begins at the camera.
        _pointer = FindNearest(things)?.pos ?? MainGame.me.world_cam!.Node.Position;
        _pointer_cell = FlowGridCell.Create(MainGame.me.world_root, BuildGrid.Snap(_pointer));
        LayOverEverything(_pointer_cell.Node, above: 1);            // also over what it points at
        ShowWindow();
        LightUpChoices();
    }

    /// <summary>The keys begin there. The mouse is where it is.</summary>
    private WorldGameObject? FindNearest(List<WorldGameObject> things)
    {
        var (place, sight) = (MainGame.me.player.pos, MainGame.me.world_cam!.Sight.Grow(-INNER_BORDERS));
        return things.FindAll(wgo => wgo != null && sight.Contains(wgo.pos) && CanBeChosen(wgo)).MinBy(wgo => Vector2.DistanceSquared(wgo.pos, place));
    }

    private void StopPointing()
    {
        // Can run twice in a row: TakeUp calls it, and StopMoving again later. Shade and group are
        // only hidden or emptied and serve the next time.
        _shade.Alive()?.Node.SetActive(false);
        foreach (var wgo in _lit_group.Alive()?.GetAllBelow<WorldGameObject>(inactiveToo: true) ?? []) wgo.CancelCanBeRemoved();
        _pointer_cell.Alive()?.Node.Destroy();
        _pointer_cell = null;
        (_pointed_place, _pointed, _why_not_pointed) = (null, null, "");
    }

    /// <summary>What is under the pointer and can be chosen. A still pointer costs nothing.</summary>
    private WorldGameObject? FindPointed(bool is_chosen)
    {
        _pointer = MovePointer(_pointer);
        var place = BuildGrid.Snap(_pointer);
        // Moving within one cell snaps to the same place and returns the stored answer, or null if
        // that thing is gone by now. A confirmation searches afresh, since things may have changed
        // under a still pointer.
        if (_pointed_place == place && !is_chosen) return _pointed.Alive();
        (_pointed_place, _pointed) = (place, FindAt(place, CanBeChosen));
        // The second search takes anything at all, so the reason is empty both over bare ground
        // and over a thing that can be chosen.
        _why_not_pointed = _pointed is null && FindAt(place, static _ => true) is { } other ? WhyItStays(other) : "";
        _pointer_cell!.Node.Position = place;
        _pointer_cell.SetRedColorState(_pointed is null);
        return _pointed;
    }

    private WorldGameObject? FindAt(Vector2 place, Predicate<WorldGameObject> is_meant)
    {
        var cell = place / BuildGrid.BUILD_GRID_SIZE;
        if (_cur_build_zone.Alive() is not { } zone) return null;
        // The pointed cell comes first, then those beneath it: at (4, 7) it tries (4, 7), (4, 6)
        // and (4, 5). A thing that covers the pointed cell thus wins over one whose picture only
        // reaches up to it.
        for (var below = 0; below <= CELLS_BELOW; below++)
            foreach (var wgo in zone.GetZoneWGOs())
                if (wgo != null && wgo.DoesIncludeGridPos((int)MathF.Round(cell.X), (int)MathF.Round(cell.Y) - below) && is_meant(wgo)) return wgo;
        return null;
    }

    private string WhyItStays(WorldGameObject wgo)
    {
        // The first cause that fits is told: a thing kept for somebody that also holds a body
        // gives "build_spoken_for".
        if (wgo.is_kept_for_somebody) return "build_spoken_for";
        if (wgo.GetBodyFromInventory(true) is not null) return "build_somebody_rests";
        if (wgo.obj_def?.DoesBelongToGroup(BEDS) == true) return "build_still_grows";
        return _mode == Mode.Removing && wgo.has_removal_craft ? "build_still_needed" : "build_stays";         // the only working table can be moved
    }

    private bool CanBeChosen(WorldGameObject wgo) => _mode == Mode.Removing ? CanBeRemoved(wgo) : GetMoveRecipe(wgo) is not null;

    private void LightUpChoices()
    {
        if (_cur_build_zone.Alive() is not { } zone)
        {
            Log.Error("WorldZone is null");
            return;
        }
        _lit_group = zone.can_be_removed_group = zone.can_be_removed_group.Alive() ?? MakeGroup();
        // Marking puts the things below the group, where StopPointing finds them to take the mark
        // off. The copied array keeps the loop steady whatever marking does to the zone's list.
        foreach (var wgo in zone.GetZoneWGOs().ToArray()) if (wgo != null && CanBeChosen(wgo)) wgo.MarkObjectAsCanBeRemoved(_lit_group);
        ShowShade(zone);
    }

    private static Node MakeGroup()
    {
        var group = Node.Create("can be removed group", MainGame.me.world_root);
        LayOverEverything(group);
        return group;
    }

    private static void LayOverEverything(Node node, int above = 0)
    {
        var group = node.Add<SortingGroup>();
        (group.Layer, group.Order) = (SortingLayer.Named("over everything"), above);
    }

    /// <summary>All that stays lies in the dark.</summary>
    private void ShowShade(WorldZone zone)
    {
        if (_shade == null)
        {
            _shade = Node.Create("shade", MainGame.me.world_root).Add<SpriteView>();
            var dark = new PaintedPicture("shade", 1, 1);
            dark.Fill(new Color(0.1f, 0.08f, 0.16f, 0.45f));
            (_shade.Sprite, _shade.Layer) = (dark.Sprite, SortingLayer.Named("over"));
        }
        // The shade is made once but measured each time, as the zone may be another. Its picture
        // is one dark dot stretched by Size, which counts in grid cells: an area ten GRID_SIZE
        // wide gives 10.
        var area = zone.GetBounds().Grow(OUTER_BORDERS * 8);
        _shade.Node.Position = area.Center;
        _shade.Size = area.Size / SnorvConsts.GRID_SIZE;
        _shade.Node.SetActive(true);
    }
}
