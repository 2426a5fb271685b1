using System.Numerics;
using Hollowmere.Engine;
using Kestrune.Port;

namespace Hollowmere;

/// <summary>Ferns, reeds and crops give way to whoever walks through them, and swing back.</summary>
public sealed class GrassAnimation : Behaviour, ITriggerListener
{
    public float duration = 2.5f;

    /// <summary>How far it bends, in its own heights.</summary>
    public float strength = 0.3f;
    public int vibrato = 5;

    private SpriteView[] _sprs = [];
    private bool _animated;

    public void StartAnimation(float side)
    {
        if (_animated || AndroidGraphicsSettings.Current == AndroidGraphicsSettings.Level.Minimum) return;
        _animated = true;
        if (_sprs.Length == 0) _sprs = [.. Node.GetAllBelow<SpriteView>(true).Where(static view => view.Sway > 0)];
        Tween.Value(this, 0f, 1f, duration, side < 0 ? static (grass, t) => grass.Swing(t, -1) : static (grass, t) => grass.Swing(t, 1)).OnEnd(() => _animated = false);
    }

    void ITriggerListener.OnTriggerEnter(Collider other) => StartAnimation(Node.Position.X - other.Node.Position.X);

    private void Swing(float t, int side)
    {
        var bend = side * strength * (1 - t) * (1 - t) * MathF.Cos(t * vibrato * MathF.PI) * MathF.Min(t * 12, 1);
        foreach (var view in _sprs) view.Bend = bend;
    }
}
