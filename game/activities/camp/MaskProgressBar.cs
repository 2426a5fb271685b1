/*
 * Scales a mask along one axis by a parameter of the world object above it. It redraws by itself
 * only when enabled, so whoever changes the parameter must call UpdateBar.
 */
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>A bar on a thing of the world: as long as one of the thing's parameters says.</summary>
public sealed class MaskProgressBar : Behaviour
{
    public enum ScaleType
    {
        Vertical = 0,
        Horizontal = 1,
    }

    public Node? mask;
    public ScaleType scale_type = ScaleType.Horizontal;
    public float min_scale;
    public float max_scale = 1;
    public string game_res = "";

    private WorldGameObject? _wgo;

    public bool HasWGO() => (_wgo = _wgo.Alive() ?? Node.GetAbove<WorldGameObject>()) is not null;

    public void UpdateBar()
    {
        if (!HasWGO() || mask == null) return;
        // With bounds 0.2 and 1, a parameter of 0.5 gives 0.6; nothing clamps values outside 0 to
        // 1.
        var scale = min_scale + (_wgo!.GetParam(game_res) * (max_scale - min_scale));
        mask.LocalScale = scale_type == ScaleType.Horizontal ? mask.LocalScale with { X = scale } : mask.LocalScale with { Y = scale };
    }

    protected override void OnEnable() => UpdateBar();
}
