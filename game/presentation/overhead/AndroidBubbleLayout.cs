using System.Numerics;
using Hollowmere.Engine;

namespace Kestrune.Port;

/// <summary>Where bubbles may lie on the screen, and how large they may be there.</summary>
public static class AndroidBubbleLayout
{
    private const float Edge = 0.025f;
    private const float ConversationMargin = 0.14f;
    private const float Gap = 0.02f;

    public static bool IsBelowEdge(float value, float edge, bool wasBelow, float band) => value < edge + (wasBelow ? band : -band);

    /// <summary>Replies to the right, speech to the left.</summary>
    public static Rect ConversationArea(Rect area, bool choices)
    {
        var (margin, half, gap) = (area.Height * ConversationMargin, area.Width / 2, area.Width * Gap);
        return new(choices ? area.X + half + gap : area.X, area.Y + margin, half - gap, area.Height - (2 * margin));
    }

    /// <summary>Who speaks at the same time speaks below each other.</summary>
    public static Rect SpeechLane(Rect area, int index, int count)
    {
        if (count < 2) return area;
        var height = area.Height / count;
        return new(area.X, area.Top - (height * (index + 1)), area.Width, height);
    }

    public static bool IsWorldAnchorVisible(Camera? camera, Vector2 position) => camera is { IsDestroyed: false } && camera.Sight.Contains(position);

    /// <summary>The wanted scale, or the largest at which a bubble of this size still fits its area.</summary>
    public static float FittingScale(float wanted, Vector2 size, Rect area)
    {
        if (size.X <= 0 || size.Y <= 0) return wanted;
        var room = area.Size - new Vector2(4 * Edge * MathF.Min(area.Width, area.Height));         // its frame is a little larger than itself
        return MathF.Min(wanted, MathF.Min(room.X / size.X, room.Y / size.Y));
    }

    /// <summary>How far something on the screen has to move to lie in an area; what is larger lies in its middle.</summary>
    public static Vector2 Contain(Rect bounds, Rect area)
    {
        var inset = MathF.Min(area.Width, area.Height) * Edge;
        return new(Push(bounds.X, bounds.Width, area.X + inset, area.Width - (2 * inset)), Push(bounds.Y, bounds.Height, area.Y + inset, area.Height - (2 * inset)));
    }

    private static float Push(float from, float size, float low, float room) =>
        size >= room ? low + (room / 2) - from - (size / 2) : MathF.Max(low - from, MathF.Min(low + room - from - size, 0));
}
