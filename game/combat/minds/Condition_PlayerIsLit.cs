using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Whether the player can be seen by his light: a torch in his hand, or a lamp near him.</summary>
public sealed class Condition_PlayerIsLit : WGOBehaviourCondition
{
    private const float BRIGHT = 0.18f;
    private const float LOOK_AGAIN = 0.5f;

    private double _looked_at = -LOOK_AGAIN;
    private bool _is_lit;

    protected override bool OnCheck()
    {
        if (Time.Now - _looked_at < LOOK_AGAIN) return _is_lit;
        _looked_at = Time.Now;
        return _is_lit = player_wgo.GetCurrentItemType() == ItemDefinition.ItemType.Torch || PointLight.ShineAt(player_wgo.pos, but: player_wgo.Node) > BRIGHT;
    }
}
