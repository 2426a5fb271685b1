using System.Numerics;
using Hollowmere.Engine;
using Kestrune.Port;

namespace Hollowmere;

public static class WorldPlaces
{
    private const int FIGURE_WIDTH = 24;

    /// <summary>What somebody covers on the screen, from his feet to his hat.</summary>
    public static Rect FigureOnScreen(this WorldGameObject person)
    {
        if (MainGame.me.world_cam.Alive() is not { } camera) return default;
        var (feet, head) = (camera.ToScreen(person.pos), camera.ToScreen(person.bubble_pos_tf.Position));
        return Rect.Around((feet + head) / 2, new(FIGURE_WIDTH * InterfaceRoot.UnitPixels, head.Y - feet.Y));
    }

    /// <summary>Puts a part of the interface over a point of the world, on whole pixels.</summary>
    public static void PlaceOverWorld(this Node node, Vector2 place, Vector2 shift = default)
    {
        if (MainGame.me.world_cam.Alive() is not { } camera || node.GetAbove<InterfaceRoot>() is not { } root) return;
        node.Position = root.FromScreen(camera.ToScreen(place));
        node.LocalPosition = (node.LocalPosition + shift).Round(1);
    }

    /// <summary>Moves a node back so far that what it shows can be read to the end.</summary>
    public static void KeepOnScreen(this Node node, Widget part)
    {
        var push = AndroidBubbleLayout.Contain(part.PlaceOnScreen(), Screen.SafeArea) / InterfaceRoot.UnitPixels;
        if (push != Vector2.Zero) node.LocalPosition = (node.LocalPosition + push).Round(1);
    }

    public static Rect PlaceOnScreen(this Widget part)
    {
        if (part.Node.GetAbove<InterfaceRoot>() is not { } root) return default;
        var area = part.Area.Transform(part.Node.World);
        return Rect.Between(root.ToScreen(area.Min), root.ToScreen(area.Max));
    }
}
