using System.Numerics;
using Hollowmere;
using Hollowmere.Engine;

namespace Kestrune.Port;

/// <summary>
/// Keeps an open window between the notch and the screen's other edges: it moves as little as it must, and shrinks only
/// when it has no room at all. The port gives one to each window that opens. What lies within another window, such as a
/// page of the game window, goes where that one goes.
/// </summary>
public sealed partial class AndroidResponsiveMenus : Behaviour
{
    /// <summary>A new window's texts and tables find their places within so many frames.</summary>
    private const int FramesToSettle = 3;

    /// <summary>Letters of a slightly smaller window would be ragged, so it rather stays as it is.</summary>
    private const float AsGoodAsWhole = 0.98f;

    /// <summary>So many units of a window's frame are only paper.</summary>
    private const int FrameMargin = 12;

    private readonly List<Widget> widgets = [];
    private BaseGUI menu = null!;
    private Vector2 originalPosition, originalScale;
    private Placement placement = Placement.Own;
    private Rect previousSafe, touchRegion;
    private FishingGUI.FishingState fishingState;
    private int previousWidth, previousHeight, pendingFrames, narrowedBy;

    /// <summary>What becomes of a place in the window's surroundings.</summary>
    private readonly record struct Placement(float Scale, Vector2 Move)
    {
        public static readonly Placement Own = new(1, default);
    }

    public bool HasAppliedFit { get; private set; }

    /// <summary>The window's place on the screen, in pixels.</summary>
    public Rect Region => touchRegion;

    public static void Initialize()
    {
        BaseGUI.on_window_opened -= OnWindowOpened;
        BaseGUI.on_window_opened += OnWindowOpened;
        foreach (var window in BaseGUI.opened_windows.ToArray()) OnWindowOpened(window);
    }

    /// <summary>The main menu has a layout of its own, and what rolls past is meant to leave the screen.</summary>
    public static void OnWindowOpened(BaseGUI? window)
    {
        if (window is not null) NativeDialogLayout.EnlargeCrosses(window.Node);
        if (window is not { add_to_opened_stack: true } or MainMenuGUI or CreditsGUI or PerspectiveTextGUI) return;
        var fitter = window.Node.GetOrAdd<AndroidResponsiveMenus>();
        fitter.menu = window;
        fitter.InvalidateContent();
    }

    /// <summary>Whatever a finger has to hit is measured in points.</summary>
    public static float PixelsPerDp(Rect safe) => AndroidDeviceProfile.PixelsPerDp(safe);

    /// <summary>The window shows something of another size.</summary>
    public void InvalidateContent() => pendingFrames = FramesToSettle;

    /// <summary>Whether a touch is meant for what lies around the window.</summary>
    public bool IsOutside(Vector2 screenPoint)
    {
        if (!HasAppliedFit || AndroidControlLayoutMath.IsEmpty(touchRegion) || touchRegion.Contains(screenPoint)) return false;
        return Host is { } host ? host.IsOutside(screenPoint) : Measure() is { } now && !Node.Parent!.ToPixels(now).Contains(screenPoint);
    }

    /// <summary>A part of the safe area, in its middle.</summary>
    public static Rect TargetRegion(Rect safe, float widthFraction, float heightFraction) =>
        Rect.Around(safe.Center, safe.Size * new Vector2(widthFraction, heightFraction));

    protected override void OnEnable() => (originalPosition, originalScale) = (Node.LocalPosition, Node.LocalScale);

    protected override void OnDisable() => Restore();

    protected override void OnLateUpdate()
    {
        if (menu is not { is_shown: true }) return;
        if (menu is FishingGUI { state: var now } && now != fishingState)           // each shows something of another size
        {
            fishingState = now;
            InvalidateContent();
        }
        if (Host is { HasAppliedFit: true } host)
        {
            if (HasAppliedFit && host.placement == placement) return;
            Place(host.placement);
            touchRegion = host.touchRegion;
            return;
        }
        bool changed = (previousSafe, previousWidth, previousHeight) != (Screen.SafeArea, Screen.Width, Screen.Height);
        if (HasAppliedFit && pendingFrames == 0 && !changed) return;
        Restore();
        Box.UpdateAllAnchors(Node);
        var target = Node.Parent!.ToUnits(Target);
        if (Measure() is not { Width: > 0, Height: > 0 } content) return;
        if (content.Width > target.Width) content = Narrow((int)MathF.Ceiling(content.Width - target.Width)) ?? content;
        Place(Fit(content, target));
        touchRegion = Node.Parent!.ToPixels(Measure() ?? default);
        (previousSafe, previousWidth, previousHeight) = (Screen.SafeArea, Screen.Width, Screen.Height);
        pendingFrames = Math.Max(0, pendingFrames - 1);
    }

    /// <summary>The window that this one lies in.</summary>
    private AndroidResponsiveMenus? Host => (menu is EquipToToolbarGUI ? GUIElements.me.game_gui : Around(menu)) is { is_shown: true } around ? around.Get<AndroidResponsiveMenus>() : null;

    /// <summary>The window whose page it is.</summary>
    internal static BaseGUI? Around(BaseGUI page) => page is BaseGameGUI ? GUIElements.me.game_gui : ReferenceEquals(page, GUIElements.me.mixed_craft_tabbed) ? GUIElements.me.craft : null;

    private Rect Target
    {
        get
        {
            var safe = Screen.SafeArea.OrWholeScreen();
            return menu is OptionsMenuGUI ? TargetRegion(safe, 0.96f, 0.94f) : safe;
        }
    }

    private Placement Fit(Rect content, Rect target)
    {
        float scale = MathF.Min(1, MathF.Min(target.Width / content.Width, target.Height / content.Height));
        if (scale >= AsGoodAsWhole && menu is not OptionsMenuGUI) scale = 1;
        var center = content.Center * scale;
        var move = Contain(center, content.Size * scale, target) - center;
        return new(scale, WholeUnits(move));
    }

    /// <summary>Before a window shrinks, its frame gives way.</summary>
    private Rect? Narrow(int by)
    {
        if (by > FrameMargin || Frame is not { } frame) return null;
        frame.Width -= narrowedBy = by;
        Box.UpdateAllAnchors(Node);
        return Measure();
    }

    private Picture? Frame => Node.Find("frame")?.Get<Picture>();

    /// <summary>The middle of something that is to lie in the target. What is too large lies in the target's middle.</summary>
    private static Vector2 Contain(Vector2 center, Vector2 size, Rect target)
    {
        var room = Vector2.Max(Vector2.Zero, (target.Size - size) / 2);
        return Vector2.Clamp(center, target.Center - room, target.Center + room);
    }

    /// <summary>Letters are drawn in whole units; a part of one counts in full, so that nothing is left outside.</summary>
    private static Vector2 WholeUnits(Vector2 move) => new(AwayFromZero(move.X), AwayFromZero(move.Y));

    private static float AwayFromZero(float value) => MathF.Sign(value) * MathF.Ceiling(MathF.Abs(value) - 0.01f);

    private void Place(Placement to)
    {
        placement = to;
        HasAppliedFit = true;
        Node.LocalScale = originalScale * to.Scale;
        Node.LocalPosition = originalPosition * to.Scale + to.Move;
    }

    private void Restore()
    {
        if (!HasAppliedFit) return;
        (Node.LocalPosition, Node.LocalScale) = (originalPosition, originalScale);
        if (narrowedBy > 0 && Frame is { } frame) frame.Width += narrowedBy;
        (HasAppliedFit, placement, touchRegion, narrowedBy) = (false, Placement.Own, default, 0);
    }
}
