using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

public static class WorldPlaces
{
    /// <summary>Puts a part of the interface over a point of the world, on whole pixels.</summary>
    public static void PlaceOverWorld(this Node node, Vector2 place, Vector2 shift = default)
    {
        if (MainGame.me.world_cam.Alive() is not { } camera || node.GetAbove<InterfaceRoot>() is not { } root) return;
        node.Position = root.FromScreen(camera.ToScreen(place));
        node.LocalPosition = (node.LocalPosition + shift).Round(1);
    }
}
