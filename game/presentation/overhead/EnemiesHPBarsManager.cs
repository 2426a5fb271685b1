/*
 * Owns the health bars over hurt creatures. AddIfNeeded copies the prefab and links the copy to an
 * object, and the late update moves each bar, or destroys it once its object is gone, dead or back
 * at full health. Part clears them all when the game stops.
 */
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Keeps a bar over every enemy that is hurt.</summary>
public sealed class EnemiesHPBarsManager : Behaviour
{
    private static EnemiesHPBarsManager? _me;

    public OverheadGUI enemy_bar_prefab = null!;

    private readonly List<OverheadGUI> _bars = [];

    public static void AddIfNeeded(WorldGameObject? obj)
    {
        // One bar for each unique_id, so calling this at every blow is harmless.
        if (_me.Alive() is not { } manager || obj == null || obj!.hp < 0 || manager._bars.Exists(bar => bar.linked_obj_id == obj.unique_id)) return;
        var bar = manager.enemy_bar_prefab.Node.Copy(manager.Node, active: true).Get<OverheadGUI>()!;
        bar.Node.Name = "hp bar " + obj.obj_id;
        bar.LinkToObj(obj);
        manager._bars.Add(bar);
    }

    protected override void OnWake()
    {
        _me = this;
        enemy_bar_prefab.Node.SetActive(false);
    }

    protected override void OnLateUpdate()
    {
        // Backwards, so that RemoveAt skips nobody, and so that the bars from i + 1 on already
        // have this frame's place when StandClearOf measures against them.
        for (var i = _bars.Count - 1; i >= 0; i--)
        {
            if (!_bars[i].IsNotNeededAnymore())
            {
                _bars[i].UpdateForLinkedObj();
                _bars[i].StandClearOf(_bars, i + 1);
                continue;
            }
            _bars[i].Node.Destroy();
            _bars.RemoveAt(i);
        }
    }

    /// <summary>The keeper outlives his game, and his bar would hang on the title.</summary>
    private sealed class Part : GamePart
    {
        public override void Stop()
        {
            if (_me.Alive() is not { } manager) return;
            foreach (var bar in manager._bars) bar.Node.Destroy();
            manager._bars.Clear();
        }
    }
}
