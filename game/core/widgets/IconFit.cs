using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>How icons lie in their frames: in their own size, or smaller where there is no room. A phone has ways of its own.</summary>
public static class IconFit
{
    /// <summary>The cell of an item; one with a mark for what belongs there holds what is worn.</summary>
    public static Action<Picture, Widget, bool> in_cell = static (icon, cell, _) => icon.FitSprite(cell.Width, cell.Height);

    /// <summary>On a plate; without one, in its own size.</summary>
    public static Action<Picture, Widget?> on_plate = static (icon, _) => icon.FitSprite();

    public static Action<Picture, int> within = static (icon, side) => icon.FitSprite(side, side);

    /// <summary>A face in the frame around it.</summary>
    public static Action<Picture> portrait = static face => face.FitSprite();
}
