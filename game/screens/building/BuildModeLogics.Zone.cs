using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

// Where the player builds, what pays for it, and the camera that looks at the place instead of at him.
public sealed partial class BuildModeLogics
{
    /// <summary>So near to the picture's edge the camera begins to move.</summary>
    private const float INNER_BORDERS = 96;

    /// <summary>So much of the surroundings may be seen.</summary>
    private const float OUTER_BORDERS = 96;

    private const float CAMERA_SPEED = 32 * 30;

    public const string ONE_IS_ENOUGH = "build_one_is_enough";

    private Node? _zone_camera_tf;

    public bool CanBuild(CraftDefinition? craft) => craft is not null && IsBuilding() && !IsSecondShrine(craft) && (craft.needs.Count == 0 || multi_inventory.IsEnoughItems(craft.needs));

    /// <summary>One is enough to be heard in a zone, and two would only argue.</summary>
    public bool IsSecondShrine(CraftDefinition craft) =>
        craft is ObjectCraftDefinition { build_type: ObjectCraftDefinition.BuildType.Put, out_obj: { Length: > 0 } id } && _cur_build_zone.Alive()?.HasSoulsTotemInZone() == true
        && GameBalance.me.GetDataOrNull<ObjectDefinition>(id) is { type: ObjectDefinition.ObjType.SoulTotem };

    public void SetCurrentBuildZone(string zone_id, string custom_sub_zone)
    {
        Log.Info($"SetCurrentBuildZone {zone_id}, cur = {_cur_build_zone_id}");
        if (zone_id != _cur_build_zone_id)
        {
            if (zone_id == "") _cur_build_zone.Alive()?.Recalculate();
            _cur_build_zone_id = zone_id;
            _cur_build_zone = zone_id == "" ? null : WorldZone.GetZoneByID(zone_id);
            FocusCamera();
            GUIElements.ChangeHUDAlpha(zone_id == "", true);
        }
        RefreshPlace();
    }

    /// <summary>Something was built or taken away: the cells and the numbers are others, and a chest that is gone no longer pays.</summary>
    private void RefreshPlace(WorldGameObject? moved = null)
    {
        multi_inventory = IsBuilding() ? GatherStores() : new MultiInventory();
        var plan = _mode == Mode.Placing ? _cd : GetMoveRecipe(moved);
        if (_cur_build_zone.Alive() is { } zone) BuildGrid.me.Show(zone, moved, WorldSubZone.Find(plan?.sub_zone_id ?? ""));
        else if (MainGame.me.build_grid.Alive() is { } grid) grid.Hide();
        if (IsNowActive()) ShowWorth();
    }

    /// <summary>His pockets, what the place holds, and what its desk may take from elsewhere: no pile of stones stands indoors.</summary>
    private MultiInventory GatherStores()
    {
        var stores = MainGame.me.player.GetMultiInventory(force_world_zone: _cur_build_zone_id, player_mi: MultiInventory.PlayerMultiInventory.DontChange);
        var desk = GameBalance.me.objs_data.Find(kind => kind.interaction_type == ObjectDefinition.InteractionType.Builder && kind.zone_id == _cur_build_zone_id);
        foreach (var id in desk?.additional_worldzone_inventories ?? [])
            foreach (var inventory in WorldZone.GetZoneByID(id)?.GetMultiInventory() ?? []) stores.AddInventory(inventory);
        return stores;
    }

    private void FocusCamera()
    {
        if (_cur_build_zone.Alive() is not { } zone)
        {
            if (_cur_build_zone_id == "") CameraTools.RestoreCameraTargets();
            return;
        }
        CameraTools.StoreCameraTargets();
        _zone_camera_tf = _zone_camera_tf.Alive() ?? Node.Create("build camera target", MainGame.me.world_root);
        // The desk stands in the picture, so the player sees where he is.
        _zone_camera_tf.Position = FitCamera(last_build_desk.Alive()?.pos ?? zone.center_tf.Position);
        CameraTools.AddToCameraTargets(_zone_camera_tf);
    }

    /// <summary>Near the edge of the picture the pointer takes the camera along.</summary>
    private void CheckCameraZone(Vector2 pointer)
    {
        var sight = MainGame.me.world_cam!.Sight;
        var way = new Vector2(Side(pointer.X, sight.X, sight.Right), Side(pointer.Y, sight.Y, sight.Top));
        if (way != Vector2.Zero) _zone_camera_tf!.Position = FitCamera(_zone_camera_tf.Position + way * CAMERA_SPEED * Time.UnscaledDelta);
    }

    private static float Side(float at, float low, float high) => at < low + INNER_BORDERS ? -1 : at > high - INNER_BORDERS ? 1 : 0;

    private Vector2 FitCamera(Vector2 place) => CameraLimits.Inside(_cur_build_zone!.GetBounds().Grow(OUTER_BORDERS), place, MainGame.me.world_cam!);
}
