using nkast.Aether.Physics2D.Dynamics;
using Vector2 = System.Numerics.Vector2;

namespace Hollowmere.Engine;

/// <summary>
/// Carries all colliders that nothing moves. The solver looks at each of its bodies in each step, so thousands of
/// walls and trees share a few: one for each patch of land.
/// </summary>
internal sealed class Ground(World world)
{
    private const float PatchTiles = 16;

    private readonly Dictionary<(int, int), Body> patches = [];

    public Body At(Vector2 position)
    {
        if (!float.IsFinite(position.X + position.Y)) position = default;
        var patch = ((int)MathF.Floor(position.X / Physics.Tile / PatchTiles), (int)MathF.Floor(position.Y / Physics.Tile / PatchTiles));
        if (patches.TryGetValue(patch, out var body)) return body;
        body = new() { Position = new(patch.Item1 * PatchTiles, patch.Item2 * PatchTiles) };
        world.Add(body);
        return patches[patch] = body;
    }
}
