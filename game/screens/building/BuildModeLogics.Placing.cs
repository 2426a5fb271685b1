/*
 * Carries a floating copy of the chosen thing under the pointer and turns it into a real one on
 * confirmation. StartPlacing sets recipe, mode and pointer and makes the first copy;
 * UpdateWhilePlacing then moves it, turns it, tries DoPlace and lets ShowNext draw the result.
 * DoPlace checks, pays, spawns through PutUp, and then either floats another copy or ends the
 * mode. WhyNot is the one judge of a place, used both for the text shown and for the refusal.
 */
using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

// A new thing is carried over the cells and put down. It is paid for in the moment in which it stands.
public sealed partial class BuildModeLogics
{
    private const string FIRST_BURIAL = "waiting_for_first_bureal";

    /// <summary>The camera goes there when there is no good place nearer.</summary>
    private const float BEYOND_SIGHT = 8 * SnorvConsts.GRID_SIZE;

    /// <summary>There is more room than at the wall behind it.</summary>
    private static readonly Vector2 BEFORE_THE_DESK = new(0, -2 * SnorvConsts.GRID_SIZE);

    /// <summary>
    /// In world units and not snapped to the grid. Placing, moving and pointing share it, and each
    /// sets it anew when it begins.
    /// </summary>
    private Vector2 _pointer;

    /// <summary>Over what has just been built the next one isn't shown: red, it would look like a refusal.</summary>
    private Vector2? _just_built;

    private void StartPlacing(ObjectCraftDefinition craft)
    {
        MainGame.me.EnterBuildMode(removing_mode: false);
        Log.Info($"OnBuildCraftSelected {craft.id}, obj = {craft.out_obj}");
        // This key is checked when the thing is taken from the catalogue; DoPlace checks "built_"
        // with the same id once it stands.
        MainGame.me.save.quests.CheckKeyQuests("build_" + craft.out_obj);
        (_cd, _mode, _just_built) = (craft, Mode.Placing, null);
        if (craft.sub_zone_id != "") RefreshPlace();
        _pointer = MainGame.me.player.pos + BEFORE_THE_DESK;
        Float();
        // A mouse that leads overwrites the pointer in the next MovePointer, so only keys and
        // phone need a good place to begin from.
        if (is_led_by_keys || phone is not null) _pointer = FloatingWorldGameObject.cur_floating!.Settle(_pointer, MainGame.me.world_cam!.Sight.Grow(BEYOND_SIGHT));
        phone?.BeginAt(_pointer);
        ShowWindow();
    }

    /// <summary>Of what begins as a building site, the finished thing floats.</summary>
    private void Float(int variation = 0)
    {
        // An id without the site suffix passes through unchanged. If the shortened id names no
        // known object, the recipe's own id floats instead. PutUp later goes the other way and
        // looks for the site that belongs to the floating id.
        var finished = _cd!.out_obj.Replace(ObjectDefinition.SITE, "");
        var id = GameBalance.me.GetDataOrNull<ObjectDefinition>(finished) is null ? _cd.out_obj : finished;
        FloatingWorldGameObject.Create(id, _pointer, variation);
    }

    private void UpdateWhilePlacing()
    {
        if (WasCancelPressed())
        {
            // The press is used up here, so that the catalogue which CancelCurrentMode may open
            // does not take it as its own.
            SnorvInput.ClearKeyDown(GameKey.Back);
            CancelPlacing();
            return;
        }
        var floating = FloatingWorldGameObject.cur_floating!;
        _pointer = MovePointer(_pointer);
        floating.MoveTo(_pointer);
        if (floating.IsObjectRotatable()) Turn(floating);
        if (WasConfirmPressed()) DoPlace(floating);
        // DoPlace may have ended the mode or put a new copy in place of the old one, so the mode
        // is checked and cur_floating is read again.
        if (_mode == Mode.Placing) ShowNext(FloatingWorldGameObject.cur_floating!);
    }

    private void ShowNext(FloatingWorldGameObject floating)
    {
        // As soon as the copy snaps to another cell the memory is dropped, and coming back to the
        // same cell then shows it with its reason.
        if (floating.pos != _just_built) _just_built = null;
        floating.Node.SetActive(_just_built is null);
        if (BuildGrid.me.RedrawTotemRadius(floating_object)) ShowWorth();
        window.RedrawPlacing(_just_built is null ? WhyNot(floating) : "", floating.IsObjectRotatable());
    }

    private static void Turn(FloatingWorldGameObject floating)
    {
        if (phone?.ConsumeRotate() == true) floating.Rotate(true);
        foreach (var key in (ReadOnlySpan<GameKey>)[GameKey.RotateLeft, GameKey.RotateRight])
        {
            if (!SnorvInput.GetKeyDown(key)) continue;
            floating.Rotate(key == GameKey.RotateRight);
            SnorvInput.ClearKeyDown(key);
        }
    }

    /// <summary>The text of what is in the way; none when it can be placed here and now.</summary>
    private string WhyNot(FloatingWorldGameObject floating) => floating.obstacle switch
    {
        FloatingWorldGameObject.Obstacle.Outside => "build_outside",
        FloatingWorldGameObject.Obstacle.Busy => floating.IsGroundOfANeighbour() ? "build_neighbour" : "build_busy",
        FloatingWorldGameObject.Obstacle.Somebody => "build_somebody",
        FloatingWorldGameObject.Obstacle.SomethingLies => "build_lies_there",
        FloatingWorldGameObject.Obstacle.ShutsAWay => "build_shuts_a_way",
        FloatingWorldGameObject.Obstacle.OutOfReach => "build_out_of_reach",
        _ => CanBuild(_cd) ? "" : IsSecondShrine(_cd!) ? ONE_IS_ENOUGH : "build_not_enough",
    };

    private void DoPlace(FloatingWorldGameObject floating)
    {
        Log.Info("DoPlace");
        if (WhyNot(floating) is not "" and var reason)
        {
            Log.Info($"can't build - {reason}");
            // A second confirmation over the thing just built ends here: forgetting the place
            // makes ShowNext, in the same frame, show the copy and the reason that were held back.
            _just_built = null;
            window.Refuse();
            return;
        }
        // Paid before anything is spawned: if the items cannot be taken, nothing is built and the
        // copy stays. A recipe without needs skips the payment.
        if (_cd!.needs.Count > 0 && !multi_inventory.RemoveItems(_cd.needs)) return;
        Stats.DesignEvent("Build:" + _cd.out_obj);
        Sounds.PlaySound("hammer");
        var variation = floating.wobj.variation;
        _just_built = floating.pos;
        ClearGrowth(floating);
        floating.Node.SetActive(false);             // or a totem would count twice
        var built = PutUp(floating.wobj.obj_id, floating.pos, variation);
        if (_cd.end_script != "") built.RunEndScript(_cd.end_script);
        MainGame.me.save.quests.CheckKeyQuests("built_" + _cd.out_obj);
        var done = MainGame.me.save.completed_one_time_crafts;
        if (_cd.one_time_craft && !done.Contains(_cd.id)) done.Add(_cd.id);
        RefreshPlace();

        // The first burial leaves building altogether, without the catalogue. Otherwise a recipe
        // that can be built again and is still visible floats once more with the same variation,
        // and any other goes back through CancelPlacing.
        var is_first_burial = MainGame.me.player.GetParamInt(FIRST_BURIAL) == 1;
        if (is_first_burial)
        {
            Leave();
            SetCurrentBuildZone("", "");
        }
        else if (CanBuild(_cd) && MainGame.me.save.IsCraftVisible(_cd)) Float(variation);
        else CancelPlacing();
    }

    /// <summary>Twigs and mushrooms are in nobody's way, but under a pyre house nobody could reach them, and they would come again.</summary>
    private static void ClearGrowth(FloatingWorldGameObject floating)
    {
        var cells = floating.GetCells().ToList();
        // FindAll gives a list of its own, so destroying things does not disturb the loop. Growth
        // counts as covered when it is less than one build cell away from any cell of the copy.
        foreach (var wgo in WorldMap.objs.FindAll(static wgo => wgo != null && wgo.obj_def is { is_small_growth: true }))
            if (cells.Exists(cell => Vector2.Distance(cell, wgo.pos) < BuildGrid.BUILD_GRID_SIZE)) wgo.DestroyMe();
    }

    private WorldGameObject PutUp(string obj_id, Vector2 place, int variation)
    {
        var wgo = WorldMap.SpawnWGO(MainGame.me.world_root, obj_id, new Vector3(place, 0));
        wgo.variation = variation;
        // Where a site exists for this object, the thing just spawned becomes that site, and the
        // steps below go on with the same reference.
        if (GameBalance.me.GetDataOrNull<ObjectDefinition>(obj_id + ObjectDefinition.SITE) is not null) wgo.ReplaceWithObject(obj_id + ObjectDefinition.SITE, show_puff: true);
        else wgo.DrawPuffFX();
        wgo.just_built = true;
        wgo.Redraw();
        wgo.chunk.RescanAStar();
        // Which zone it belongs to is settled first, so that the recalculation of the zone can
        // count it.
        wgo.RecalculateZoneBelonging();
        _cur_build_zone.Alive()?.Recalculate();
        return wgo;
    }

    private void CancelPlacing()
    {
        Log.Info($"CancelPlacing, cur mode = {_mode}");
        if (_mode == Mode.Placing) CancelCurrentMode();
    }
}
