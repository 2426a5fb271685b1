using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>A tree falls: each of its parts, and what remains of it stands there from the first moment.</summary>
public sealed class TreeDisappearAnimation : DisappearAnimation
{
    private const string SOUND = "tree_fall";
    private const float THUD = 5;
    private const float THUD_TIME = 0.35f;

    /// <summary>When the trunk hits the ground.</summary>
    public float thud_after = 0.85f;

    /// <summary>Dust and leaves, thrown up where the crown lands.</summary>
    public Node? dust;

    /// <summary>How far away from the foot that is, in the node's units.</summary>
    public float crown = 1.8f;

    /// <summary>The stump, hidden until the tree falls.</summary>
    public Node? left_behind;

    private readonly List<Node> _left = [];
    private int _falling;
    private NQCommons.VoidDelegate? _on_complete;

    private bool _to_left;

    public override void StartAnimation(NQCommons.VoidDelegate? on_complete)
    {
        var parts = Node.GetAllBelow<FallingPart>();
        (_on_complete, _falling) = (on_complete, parts.Count);
        // Away from the player, as he struck it from his side.
        _to_left = MainGame.me.player.Alive() is { } player && player.Node.Position.X > Node.Position.X;
        StayBehind(left_behind);
        Tween.Wait(thud_after).OwnedBy(this).OnEnd(Thud);
        Audio.Play(SOUND, place: Node.Position);
        foreach (var part in parts) part.StartAnimation(OnLanded, _to_left);
        if (parts.Count == 0) NQTimer.AddTimer(0, Finish);
    }

    private void OnLanded()
    {
        if (--_falling <= 0) Finish();
    }

    private void Thud()
    {
        CameraTools.Shake(THUD, THUD_TIME);
        StayBehind(dust);
        if (dust != null) dust.Position = Node.Position + new Vector2((_to_left ? -crown : crown) * Node.Scale.X, 0);
    }

    /// <summary>What must not fall with the tree belongs to the object from now on, until its next look.</summary>
    private void StayBehind(Node? part)
    {
        if (part == null) return;
        part.SetParent(Node.Parent);
        part.Activate();
        _left.Add(part);
    }

    private void Finish()
    {
        var done = _on_complete;
        _on_complete = null;
        done?.Invoke();
        if (_left.Count > 0) _left[0].Destroy();            // the true stump stands there now
        for (var i = 1; i < _left.Count; i++) _left[i].Destroy(1.5f);
    }
}
