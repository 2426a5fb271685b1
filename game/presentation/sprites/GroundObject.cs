using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>A loose thing on the ground, such as a footprint or a mark.</summary>
public sealed class GroundObject : Behaviour
{
    private bool _can_move = true;
    private bool _moved = true;

    /// <summary>Where it lies when this is taken away, it stays.</summary>
    [Content]
    public bool can_move
    {
        get => _can_move;
        set
        {
            if (_can_move && !value && Node is not null) LieDown();
            _can_move = value;
        }
    }

    protected override void OnMoved() => _moved = true;

    protected override void OnUpdate()
    {
        if (_can_move && _moved) LieDown();
    }

    private void LieDown()
    {
        var at = Node.Position;
        Node.Depth = RoundAndSortComponent.GetGroundZ(at);
        if (Get<SpriteView>() is { } sprite)
        {
            if (!RoundAndSortComponent.DoesSpriteBelongToGround(sprite)) sprite.Layer = SortingLayer.Named("on_ground");
            sprite.Order = RoundAndSortComponent.GetSpriteOrderN(at);
        }
        _ = Node.Position;                  // read it, to be told of the next move
        _moved = false;
    }
}
