using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>The arc of light that a blade draws, and the dust under the foot that pushes off. An event of the animation calls it.</summary>
public sealed class SwordStroke : Behaviour
{
    private const float FRAME_TIME = 0.05f;
    private const float FOOT = 14;

    private static readonly string[] _ways = ["stroke_down", "stroke_right", "stroke_up", "stroke_left"];

    public void ShowStroke()
    {
        if (Node.GetAbove<WorldGameObject>() is not { components.character: { } character } wgo) return;
        var way = character.anim_direction;
        var name = way switch { Direction.Right => _ways[1], Direction.Up => _ways[2], Direction.Left => _ways[3], _ => _ways[0] };
        Flourish.Show(name, wgo.pos, frame_time: FRAME_TIME, behind: way == Direction.Up);
        Flourish.Show("fight_scuff", wgo.pos - way.ToVec() * FOOT, flipped: way == Direction.Left, behind: true);
    }
}
