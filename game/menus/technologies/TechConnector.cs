using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>The way from a technology to one that follows it: out of the card, up or down, and into the next. Lit once the first is known.</summary>
public sealed class TechConnector : Behaviour
{
    private const int THICKNESS = 3;
    private const int OVERLAP = 2;

    /// <summary>The three parts of the way.</summary>
    public Widget begin = null!;
    public Widget turn = null!;
    public Widget end = null!;
    public Color color_closed = Color.White;
    public Color color_open = Color.White;

    public void Connect(TechTreeGUIItem t1, TechTreeGUIItem t2)
    {
        Node.Name = $"{t1.tech_id} -> {t2.tech_id}";
        Node.LocalPosition = default;
        var from = t1.Node.LocalPosition + t1.pos2.LocalPosition;
        var to = t2.Node.LocalPosition + t2.pos1.LocalPosition;
        var middle = MathF.Round((from.X + to.X) / 2);
        Place(begin, from.X - OVERLAP, from.Y, middle + OVERLAP, from.Y);
        Place(turn, middle, Math.Min(from.Y, to.Y), middle, Math.Max(from.Y, to.Y));
        Place(end, middle - 1, to.Y, to.X + OVERLAP, to.Y);
    }

    public void SetState(TechDefinition.TechState state)
    {
        var color = state == TechDefinition.TechState.Purchased ? color_open : color_closed;
        begin.Color = turn.Color = end.Color = color;
    }

    private static void Place(Widget line, float left, float bottom, float right, float top)
    {
        line.Pivot = Pivot.BottomLeft;
        line.Node.LocalPosition = new(left - (THICKNESS / 2), bottom - (THICKNESS / 2));
        line.Resize((int)(right - left) + THICKNESS, (int)(top - bottom) + THICKNESS);
    }
}
