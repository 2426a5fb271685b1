using Hollowmere.Engine;

namespace Hollowmere;

// From the first waking to the end. Whoever makes an object by code calls SetObject and then OnJustSpawned.
public partial class WorldGameObject
{
    private const string NOTHING = "0";

    private bool _was_ever_active;
    private bool _ondestroy_was_called;

    /// <summary>Takes an object from the pool; it has no kind yet.</summary>
    public static WorldGameObject InstantiateWGOPrefab() => SmartPools.SmartPooler.CreateObject<WorldGameObject>()!;

    /// <summary>Joins all objects of the world scene to their components and zones.</summary>
    public static void InitAllWorldWGOs()
    {
        var wgos = MainGame.me.world!.Node.GetAllBelow<WorldGameObject>(inactiveToo: true);
        Log.Info($"InitAllWorldWGOs, count = {wgos.Count}");
        foreach (var wgo in wgos) wgo.OnJustSpawned();
    }

    protected override void OnWake() => _was_ever_active = true;

    protected override void OnEnable()
    {
        CustomUpdateManager.wgos.Add(this);
        if (cur_gd_point != "" && WorldMap.GetGDPointByGDTag(cur_gd_point, log_if_null: true, skip_disabled: true) is { } point)
            TriggerSmartAnimation(point.smart_anim_trigger);
    }

    protected override void OnDisable() => CustomUpdateManager.wgos.Remove(this);

    protected override void OnStart()
    {
        if (CustomNetworkManager.is_running) NetRegisterDelegate(DoActionNetSynced);
        InitNewObject(at_obj_start: true);
        if (obj_def is null) return;
        if (!is_player && wop == null) Redraw();
        components.StartComponents();
        InitDockPoints();
        if (wop.Alive() is { skin_id: not "" } part) ApplySkin(part.skin_id);
        WorldMap.OnAddNewWGO(this);
    }

    protected override void OnDestroy() => OnRemoved();

    /// <summary>Turns the object into another kind. It keeps its number, contents and waiting events.</summary>
    public void SetObject(string id)
    {
        if (id == NOTHING)
        {
            DestroyMe();
            return;
        }
        obj_id = id;
        ChunkManager.OnDestroyObject(chunk);
        InitNewObject(at_obj_start: false);
        if (obj_def is null) return;

        Redraw();
        round_and_sort.OnChangedSprite();
        if (Node.Name.Contains("wgo") && id != "") Node.Name = id;
        ChunkManager.OnAddNewObject(chunk);
        if (id == "") return;
        var interaction = MainGame.me.player.Alive()?.components.interaction;
        if (interaction?.nearest == this) interaction.UpdateNearestHint();
        components.PreStartComponents();
        WorldMap.OnAddNewWGO(this);
        CheckNeededAttachedScript();
    }

    /// <summary>Makes the object again what its kind says.</summary>
    public void ResetObject()
    {
        if (is_player) Log.Error("cant reset player");
        else if (obj_id == "") Log.Error($"null or empty obj_id: {this}");
        else SetObject(obj_id);
    }

    /// <summary>The last step for an object that was placed into the world by code.</summary>
    public void OnJustSpawned()
    {
        obj_def ??= GameBalance.me.GetDataOrNull<ObjectDefinition>(obj_id);
        if (obj_def is null)
        {
            Log.Error($"obj_def is null for id = {obj_id}");
            return;
        }
        components.InitAllComponents();
        CheckNeededAttachedScript();
        RecalculateZoneBelonging();
    }

    private void InitNewObject(bool at_obj_start)
    {
        if (!is_player) data.SetItemID(obj_id);
        if (obj_id == "") return;
        ResetDocks();
        obj_def = GameBalance.me.GetDataOrNull<ObjectDefinition>(obj_id);
        if (obj_def is null)
        {
            Log.Error($"null object definition for [{obj_id}]");
            return;
        }
        if (!at_obj_start) components.UpdateComponentsSet();
        if (!is_player) data.SetInventorySize(obj_def.inventory_size);
    }

    /// <summary>The engine tells only those that have once been awake.</summary>
    private void OnRemoved()
    {
        if (_ondestroy_was_called) return;
        _ondestroy_was_called = true;
        is_removed = true;
        IWindows.me?.RemoveBubble(unique_id);
        WorldMap.OnDestroyWGO(this);
    }
}
