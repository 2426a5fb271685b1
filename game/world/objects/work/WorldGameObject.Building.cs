using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

// How the object looks while the player places it, and what building leaves behind.
public partial class WorldGameObject
{
    private static readonly Color _red = new(1, 0, 0, 1);

    private Color _building_color = Color.White;
    private CustomDrawers? _custom_drawers;

    public CustomDrawers custom_drawers => _custom_drawers ??= new(this);

    /// <summary>Colours what has no colour of its own.</summary>
    public void SetBuildingColor(Color c)
    {
        foreach (var sprite in Node.GetAllBelow<SpriteView>(inactiveToo: true))
            if (sprite.Tint == Color.White || sprite.Tint == _red || sprite.Tint == _building_color) sprite.Tint = c;
        _building_color = c;
    }

    /// <summary>It stays the same thing; ways lead round its new place.</summary>
    public void StandElsewhere(Vector2 place)
    {
        var before = GetTotalBounds();
        Node.Position = place;
        round_and_sort.DoUpdateStuff(true);
        chunk.RecalculateChunk();
        ChunkManager.RecalcAStarBounds(before.Grow(SnorvConsts.GRID_SIZE));
        chunk.RescanAStar();
        RecalculateZoneBelonging();
    }

    /// <summary>Only what walks moves its ground pictures.</summary>
    public void RedrawGroundSprites()
    {
        if (is_dead) return;
        foreach (var ground in Node.GetAllBelow<GroundObject>(inactiveToo: true)) ground.can_move = components.character.enabled;
    }

    /// <summary>It is not waiting for an order.</summary>
    public bool CanProcessWork() => !components.craft.has_nothing_to_do;

    public bool IsMoving() => obj_def?.IsNPC() == true && components.character.IsInMovingState();
}
