using Hollowmere.Engine;

namespace Hollowmere;

// Who stands here.
public sealed partial class WorldZone
{
    private const string DARK = "dark";

    private List<WorldGameObject> _wgos = [];
    private readonly List<WorldGameObject> _totems = [];
    private static List<WorldGameObject> _pre_refresh_wgos = [];
    private bool _needs_recalculation;

    /// <summary>In the order of their coming.</summary>
    public List<WorldGameObject> GetZoneWGOs() => _wgos;

    public bool HasBuilder() => _wgos.Exists(static wgo => wgo.obj_def?.interaction_type == ObjectDefinition.InteractionType.Builder);

    public bool DoesObjectBelongToZone(WorldGameObject wgo)
    {
        if (!Contains(wgo.Node.Position)) return false;
        Join(wgo);
        return true;
    }

    /// <summary>Only looks: who walks through does not count among what stands here.</summary>
    public bool IsPlayerInZone() => MainGame.me.player.Alive() is { } player && Contains(player.Node.Position);

    /// <summary>Members were built, moved or removed. However many they are, the work is done once, late in the frame.</summary>
    public void Recalculate() => _needs_recalculation = true;

    public static void MarkZoneAsDirty(string id) => GetZoneByID(id)?.Recalculate();

    public void RefreshWGOsBelongingsToZone()
    {
        _wgos.Clear();
        foreach (var wgo in WorldMap.objs) if (wgo != null && Contains(wgo.Node.Position)) wgo.RecalculateZoneBelonging();
    }

    /// <summary>Before a script rebuilds the place.</summary>
    public void PreRefreshZone()
    {
        Log.Info($"WorldZone.PreRefreshZone {id}");
        _pre_refresh_wgos = _wgos;
        _wgos = [];
    }

    /// <summary>After it.</summary>
    public void PostRefreshZone()
    {
        Log.Info($"WorldZone.PostRefreshZone {id}");
        foreach (var wgo in _pre_refresh_wgos) if (wgo != null) wgo.RecalculateZoneBelonging();
        _pre_refresh_wgos = [];
        Recalculate();
    }

    public List<WorldGameObject> GetDarkGraves() =>
        definition is null ? [] : _wgos.FindAll(static wgo => wgo != null && wgo.obj_id == Churchyard.GRAVE && GetDark(wgo) > 0);

    public float GetTotalDarkPoints() => GetDarkGraves().Sum(GetDark);

    private static float GetDark(WorldGameObject grave) => grave.GetBodyFromInventory(true)?.GetParam(DARK) ?? 0;

    private void Join(WorldGameObject wgo)
    {
        if (_wgos.Contains(wgo)) return;
        Leave(wgo);
        _wgos.Add(wgo);
    }

    protected override void OnLateUpdate()
    {
        if (_needs_recalculation) RecalculateNow();
    }

    /// <summary>For who shows the result in this very frame.</summary>
    public void RecalculateNow()
    {
        _needs_recalculation = false;
        _totems.Clear();
        if (IsDisabled())
        {
            _wgos.Clear();
            return;
        }
        _wgos.RemoveAll(static wgo => wgo == null || wgo.is_removed);
        foreach (var wgo in _wgos) if (wgo.obj_def?.IsTotem() == true) _totems.Add(wgo);
        RecalculateTotems();
    }
}
