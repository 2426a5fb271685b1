using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Lets the box of a widget grow, a little each frame, until it covers the widget's own place.</summary>
public sealed class ColliderSizeFixer : Behaviour
{
    private const float GROWTH = 2;

    private static readonly List<Collider> _found = [];

    private bool _fixed;

    public bool CheckIfFixed()
    {
        Physics.OverlapPoint(Node.Position, _found, SnorvConsts.WIDGET_MASK);
        return Get<BoxCollider>() is { } box && _found.Contains(box);
    }

    protected override void OnEnable() => _fixed = false;

    protected override void OnUpdate()
    {
        if (_fixed || Get<BoxCollider>() is not { Enabled: true } box) return;
        _fixed = CheckIfFixed();
        if (!_fixed) box.Size += new Vector2(GROWTH);
    }
}
