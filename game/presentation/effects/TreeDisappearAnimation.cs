using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>A tree falls: each of its parts, and what remains of it stands there from the first moment.</summary>
public sealed class TreeDisappearAnimation : DisappearAnimation
{
    private const string SOUND = "tree_fall";
    private const float THUD = 5;
    private const float THUD_TIME = 0.35f;

    /// <summary>The stump, hidden until the tree falls.</summary>
    public Node? left_behind;

    private int _falling;
    private NQCommons.VoidDelegate? _on_complete;

    /// <summary>Away from the player, as he struck it from his side.</summary>
    private bool to_left => MainGame.me.player.Alive() is { } player && player.Node.Position.X > Node.Position.X;

    public override void StartAnimation(NQCommons.VoidDelegate? on_complete)
    {
        var parts = Node.GetAllBelow<FallingPart>();
        (_on_complete, _falling) = (on_complete, parts.Count);
        left_behind.Activate();
        Audio.Play(SOUND, place: Node.Position);
        foreach (var part in parts) part.StartAnimation(OnLanded, to_left);
        if (parts.Count == 0) NQTimer.AddTimer(0, Finish);
    }

    private void OnLanded()
    {
        if (--_falling > 0) return;
        CameraTools.Shake(THUD, THUD_TIME);
        Finish();
    }

    private void Finish()
    {
        var done = _on_complete;
        _on_complete = null;
        done?.Invoke();
    }
}
