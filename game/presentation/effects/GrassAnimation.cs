using Hollowmere.Engine;
using Kestrune.Port;

namespace Hollowmere;

/// <summary>Ferns, reeds and crops give way to whoever walks through them, and swing back.</summary>
public sealed class GrassAnimation : Behaviour, ITriggerListener, ICustomUpdateBehaviour
{
    public float duration = 2.5f;

    /// <summary>How far it bends, in its own heights.</summary>
    public float strength = 0.3f;
    public int vibrato = 5;

    private SpriteView[] _sprs = [];

    /// <summary>To the right or to the left; 0 at rest.</summary>
    private int _side;
    private float _time;

    public void StartAnimation(float side)
    {
        if (_side != 0 || AndroidGraphicsSettings.Current == AndroidGraphicsSettings.Level.Minimum) return;
        (_side, _time) = (side < 0 ? -1 : 1, 0);
        if (_sprs.Length == 0) _sprs = [.. Node.GetAllBelow<SpriteView>(true).Where(static view => view.Sway > 0)];
        CustomUpdateManager.updates.Add(this);
    }

    public void CustomUpdate()
    {
        _time += Time.Delta;
        Swing(MathF.Min(_time / duration, 1));
        if (_time >= duration) Stop();
    }

    void ITriggerListener.OnTriggerEnter(Collider other) => StartAnimation(Node.Position.X - other.Node.Position.X);

    protected override void OnDisable()
    {
        if (_side == 0) return;
        Swing(1);
        Stop();
    }

    private void Stop()
    {
        _side = 0;
        CustomUpdateManager.updates.Remove(this);
    }

    private void Swing(float t)
    {
        var bend = _side * strength * (1 - t) * (1 - t) * MathF.Cos(t * vibrato * MathF.PI) * MathF.Min(t * 12, 1);
        foreach (var view in _sprs) view.Bend = bend;
    }
}
