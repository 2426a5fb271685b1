using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>A round of three building tools, and two bars that take turns at the lower edge of the screen.</summary>
public sealed class BuildToolbar : Behaviour
{
    private const int MAX_BUILD_MODE = 2;
    private const int NORMAL_Y_POS = 20;
    private const int HIDDEN_Y_POS = -30;
    private const float SLIDE_TIME = 0.2f;

    private int _build_mode;
    private Tween _seq;

    public int GetCurrentBuildMode() => _build_mode;

    public void SwitchTool(int dir) => _build_mode = (_build_mode + dir) switch { < 0 => MAX_BUILD_MODE, > MAX_BUILD_MODE => 0, var next => next };

    public void AnimateAppear() => Node.SetActive(true);

    /// <summary>One slides out, then the other in.</summary>
    public void AnimateToolbarsSwap(Side show, Side hide)
    {
        _seq.Kill();
        (show.Offset, hide.Offset) = (HIDDEN_Y_POS, NORMAL_Y_POS);
        _seq = Tween.Sequence(Slide(hide, HIDDEN_Y_POS), Slide(show, NORMAL_Y_POS)).OwnedBy(this);
    }

    private static Tween Slide(Side bar, float to) => Tween.Value(bar, (float)bar.Offset, to, SLIDE_TIME, static (side, y) => side.Offset = (int)MathF.Round(y));
}
