/*
 * Spawns footprints, fades them in OnUpdate and uses them again. Spawn takes a faded print from
 * the static stack, or copies the prefab when none is left, and puts new copies under one shared
 * root node. Init sets sprite and surroundings, but only SetColor restarts the fade, so a reused
 * print needs that call after Spawn. Once faded, a print is reported to LeaveTrailComponent and
 * goes back on the stack.
 */
using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>A footprint. It fades, faster in rain and indoors.</summary>
public sealed class TrailObject : Behaviour
{
    private const float INSIDE_SPEED = 0.15f;
    private const float OUTSIDE_SPEED = 0.08f;
    private const float RAIN_SPEED = 0.1f;
    private const float VISIBLE_STEP = 0.03f;
    private const float GONE = 0.05f;

    /// <summary>Those that have faded wait here for the next step.</summary>
    private static readonly Stack<TrailObject> _faded = new();

    private static Node? trails_root;

    public SpriteView spr = null!;

    private bool _is_outside = true;
    private float _alpha = 1;
    private float _real_alpha = 1;

    public static TrailObject? Spawn(Vector2 pos, Sprite? print, bool flip, bool is_outside)
    {
        if (print is null)
        {
            Log.Error("Trial spr is null");
            return null;
        }
        if (Resources.Load<TrailObject>("Trails/trail prefab") is not { } template)
        {
            Log.Error("Couldn't load trails prefab");
            return null;
        }
        if (trails_root == null) trails_root = Node.Create("Trails", MainGame.me.world_root);
        var trail = _faded.TakeAlive() ?? template.Node.Copy(trails_root).Get<TrailObject>()!;
        trail.Node.Position = pos;
        trail.Node.SetActive(true);
        trail.Init(print, flip, is_outside);
        trail.Get<GroundObject>()?.can_move = false;
        return trail;
    }

    public void Init(Sprite print, bool flip, bool is_outside)
    {
        (spr.Sprite, spr.Flip) = (print, flip ? Flip.X : Flip.None);
        _is_outside = is_outside;
    }

    public void SetColor(Color c, float alpha = 1)
    {
        spr.Tint = c.WithAlpha(alpha);
        _alpha = _real_alpha = alpha;
    }

    protected override void OnUpdate()
    {
        // Being indoors is asked first, so rain changes nothing there.
        _alpha -= Time.Delta * (!_is_outside ? INSIDE_SPEED : EnvironmentEngine.me is { is_rainy: true } ? RAIN_SPEED : OUTSIDE_SPEED);
        // The sprite shows _real_alpha, which follows _alpha only when it lags by more than a
        // step: from 1 it stays until _alpha is below 0.97.
        if (_real_alpha - _alpha > VISIBLE_STEP) spr.Alpha = _real_alpha = MathF.Max(_alpha, 0);
        if (_real_alpha >= GONE) return;
        LeaveTrailComponent.OnTrailObjectDestroyed(this);
        Fade();
    }

    /// <summary>Takes the print away and keeps it for another.</summary>
    public void Fade()
    {
        Node.SetActive(false);
        _faded.Push(this);
    }
}
