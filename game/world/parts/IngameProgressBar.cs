using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>A part of an object that grows with one of its numbers: a board that fills up, a tank.</summary>
public class IngameProgressBar : Behaviour
{
    public Node bar_object = null!;
    public ScaleType scale_type;
    public float min_scale;
    public float max_scale = 1;
    public string game_res = "";

    private WorldGameObject? _wgo;

    public enum ScaleType
    {
        Vertical = 0,
        Horizontal = 1,
    }

    /// <summary>Looks for the object as long as there is none.</summary>
    public bool HasWGO() => (_wgo.Alive() ?? (_wgo = Node.GetAbove<WorldGameObject>())) != null;

    public void UpdateBar()
    {
        if (!HasWGO() || bar_object == null) return;
        var size = min_scale + (_wgo!.GetParam(game_res) * (max_scale - min_scale));
        var now = bar_object.LocalScale;
        bar_object.LocalScale = scale_type == ScaleType.Vertical ? new Vector2(now.X, size) : new Vector2(size, now.Y);
    }
}
