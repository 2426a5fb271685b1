using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// A part of the screen's edge that fades while the player, the hint for what he can do or a long list of replies is behind
/// it: rooms are no larger than the window. What is said lies before it, and would leave only half of its words.
/// </summary>
public sealed class SeeThrough : Behaviour
{
    private const float FADED = 0.12f;
    private const float SPEED = 4;

    private InterfaceRoot? _root;

    /// <summary>What lies there fades for him.</summary>
    public static bool IsBeforePlayer(Rect place) => MainGame.me.player.Alive() is { } player && Hides(place, player.FigureOnScreen());

    protected override void OnLateUpdate()
    {
        var box = Get<Box>()!;
        var step = SPEED * Time.UnscaledDelta;
        box.Alpha += Math.Clamp((IsInTheWay(box) ? FADED : 1) - box.Alpha, -step, step);
    }

    /// <summary>The keys that hang about him have to be read as well. A phone has no room to spare: there it is enough that most of him is seen.</summary>
    private static bool Hides(Rect place, Rect figure) => HostProfile.IsPhone ? place.Contains(figure.Center) : place.Overlaps(figure.Grow(figure.Size.X));

    private bool IsInTheWay(Box box)
    {
        _root ??= Node.GetAbove<InterfaceRoot>();
        if (_root == null || !MainGame.game_started || MainGame.me.player.Alive() is not { } player) return false;
        var area = box.Area.Transform(Node.World);
        var place = Rect.Between(_root!.ToScreen(area.Min), _root.ToScreen(area.Max));
        return Hides(place, player.FigureOnScreen()) || InteractionBubbleGUI.FindHint() is { } hint && place.Overlaps(hint)
            || MultiAnswerGUI.FindReplies() is { } replies && place.Overlaps(replies) || SpeechBubbleGUI.Cover(place);
    }
}
