using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Whether the player can be seen by his light: a torch in his hand, a lamp near him, or quite near his own candle.</summary>
public sealed class Condition_PlayerIsLit : WGOBehaviourCondition
{
    private const float BRIGHT = 0.18f;
    private const float LOOK_AGAIN = 0.5f;

    /// <summary>From as near as this the little light that he always has is enough, in tiles.</summary>
    public float near;

    private double _looked_at = -LOOK_AGAIN;
    private bool _is_lit;

    protected override bool OnCheck()
    {
        if (Time.Now - _looked_at < LOOK_AGAIN) return _is_lit;
        _looked_at = Time.Now;
        return _is_lit = player_wgo.IsInRange(self_wgo, near) || MainGame.me.player_component!.has_burning_torch || PointLight.ShineAt(player_wgo.pos, but: player_wgo.Node) > BRIGHT;
    }
}
