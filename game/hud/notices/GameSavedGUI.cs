using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>A small sign in the corner after waking, so that nobody wonders when the game is saved.</summary>
public sealed class GameSavedGUI : Behaviour, IGUIElement
{
    private const float FADE_TIME = 0.6f;

    /// <summary>The night is still going when it comes.</summary>
    public float _display_time = 5;

    private Widget _plate = null!;

    public void Init()
    {
        _plate = Get<Widget>()!;
        Node.SetActive(false);
    }

    public void Display()
    {
        Tweens.Kill(this);
        Node.SetActive(true);
        Node.GetBelow<LocalizedLabel>()?.Localize();
        _plate.Alpha = 1;
        Tween.Sequence(Tween.Wait(_display_time), Tween.Value(_plate, 1f, 0f, FADE_TIME, static (plate, alpha) => plate.Alpha = alpha))
            .Unscaled().OwnedBy(this).OnEnd(() => Node.SetActive(false));
    }
}
