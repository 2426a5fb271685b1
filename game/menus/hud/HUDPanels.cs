using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Slides in when the player gains technology points, which fly to their counters.</summary>
public sealed class HUDTechPointsBar : AnimatedGUIPanel
{
    public int hidden_coord = 30;
    public int shown_coord = -1;
    public Label label = null!;

    /// <summary>Where each counter is.</summary>
    public Node pos_r = null!;
    public Node pos_g = null!;
    public Node pos_b = null!;

    public void Init() => Init(hidden_coord, shown_coord, AnimationType.AnimateX);

    /// <summary>The middle of the screen for what has no counter.</summary>
    public Vector2 GetTechPointsCounterPosition(string tech_type) => tech_type switch
    {
        "r" => pos_r.Position,
        "g" => pos_g.Position,
        "b" => pos_b.Position,
        _ => Vector2.Zero,
    };

    public void RedrawPoints() => Redraw();

    protected override void Redraw() => label.Text = PlayerComponent.GetTechPointsString(" ");
}

/// <summary>Takes the points that are lost on their way.</summary>
public sealed class HUDTechTrashCan : AnimatedGUIPanel
{
    public int hidden_y = 30;
    public int shown_y = -1;
    public Node pos = null!;

    public void Init() => Init(hidden_y, shown_y, AnimationType.AnimateY);
}

/// <summary>Tells that somebody now thinks better or worse of the player.</summary>
public sealed class HUDRelationBubble : AnimatedGUIPanel
{
    public int hidden_x = 30;
    public int shown_x = -1;
    public Label label = null!;

    public void Init() => Init(hidden_x, shown_x, AnimationType.AnimateX);

    public static string GetRelationChangeString(int delta) => delta > 0 ? $"+(positive){delta}" : $"-(negative){Math.Abs(delta)}";

    public void OnChangedRelation(int delta)
    {
        label.Text = $"{NQL.L("relation")}{NQL.L(":")} {GetRelationChangeString(delta)}";
        Show();
    }
}
