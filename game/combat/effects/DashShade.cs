/*
 * Leaves a fading copy of a figure where it stood. Leave takes a resting shade or copies the
 * template, sets it up and switches it on; OnUpdate fades it, switches it off and puts it back on
 * the shared stack.
 */
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Where the keeper has just leapt from, he is still seen for a moment. Shades rest afterwards and are used again.</summary>
public sealed class DashShade : Behaviour
{
    private const string TEMPLATE = "effects/dash_shade";
    private const float LENGTH = 0.28f;
    private const float STRENGTH = 0.55f;

    private static readonly Stack<DashShade> _resting = [];

    public SpriteView picture = null!;

    private float _left;

    public static void Leave(SpriteView figure)
    {
        if (Take() is not { } shade) return;
        shade.Node.Position = figure.Node.Position;
        shade.picture.Sprite = figure.Sprite;
        shade.picture.Flip = figure.Flip;
        // A used shade comes back with its time run out and its picture faded, so both are set
        // anew.
        shade._left = LENGTH;
        shade.picture.Alpha = STRENGTH;
        shade.Node.SetActive(true);
    }

    protected override void OnUpdate()
    {
        _left -= Time.Delta;
        // Halfway, with 0.14 left, this gives 0.275. The last step may pass zero, hence Max.
        picture.Alpha = STRENGTH * Math.Max(0, _left) / LENGTH;
        if (_left > 0) return;
        Node.SetActive(false);
        _resting.Push(this);
    }

    private static DashShade? Take() => _resting.TakeAlive() ?? Resources.Load<DashShade>(TEMPLATE)?.Copy(MainGame.me.world_root);
}
