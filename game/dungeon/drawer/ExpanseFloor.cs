using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// Floor cut from one large picture: each cell shows the piece that belongs to its place, so slabs run on from a passage
/// into a room.
/// </summary>
public sealed class ExpanseFloor : Behaviour
{
    private const int ACROSS = 12;
    private const int DOWN = 8;

    /// <summary>"vault" is drawn with ground_vault_15_....</summary>
    public string ground = "";

    /// <summary>In cells, to the right and up.</summary>
    public int width = 1;
    public int height = 1;

    protected override void OnStart()
    {
        for (var x = 0; x < width; x++)
            for (var y = 0; y < height; y++) Lay(x, y);
    }

    private void Lay(int x, int y)
    {
        var piece = Node.Create("floor", Node);
        piece.LocalPosition = new Vector2(x - 0.5f, y + 0.5f);
        var (column, row) = ((int)Node.LocalPosition.X + x, (int)Node.LocalPosition.Y + y);
        var view = piece.Add<SpriteView>();
        view.Layer = SortingLayer.Named("ground_1");
        view.Sprite = Sprites.Get($"ground_{ground}_15_{column % ACROSS + ACROSS * (DOWN - 1 - row % DOWN)}");
    }
}
