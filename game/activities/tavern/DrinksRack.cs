using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Bottles lie in a rack while it holds something for the guests, and not for a bone or a sheaf of wheat.</summary>
public sealed class DrinksRack : Behaviour
{
    public Node bottles = null!;

    private WorldGameObject? _rack;

    protected override void OnUpdate()
    {
        if ((_rack ??= Node.GetAbove<WorldGameObject>()) is { } rack) bottles.SetActive(MainGame.me.save.players_tavern_engine.HasDrinks(rack.data));
    }
}
