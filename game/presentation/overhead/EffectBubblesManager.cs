/*
 * Shows short texts that rise and fade over places in the world, and reuses their nodes. Callers
 * come in through the static methods, which find the living manager through me; the
 * ShowImmediately overloads for resources and objects end in the one that takes text, where a
 * bubble is taken and started. A bubble gives itself back through RemoveBubble when its fade ends.
 * Each frame the manager sets the panel's visibility and depth, updates the stacks, and later
 * places the bubbles again for the current camera.
 */
using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// Small texts that rise from whom something happened to. Values that change at every blow are gathered first
/// (EffectBubblesManager.Stacks.cs). They hide while a window is open, but not over a sleeper.
/// </summary>
public sealed partial class EffectBubblesManager : Behaviour, IGUIElement
{
    /// <summary>
    /// From 0 up the values are indexes into colors, so both must keep the same order.
    /// </summary>
    public enum BubbleColor
    {
        White = -1,
        Red = 0,
        Green = 1,
        Energy = 2,
        Sanity = 3,
        Relation = 4,
    }

    private const float DELAY_BUBBLES_IN_ROW = 1;
    private const float TOO_SOON = 0.25f;

    /// <summary>The panel's depth over all windows, but below what explains their parts.</summary>
    private const int OVER_WINDOWS = 155;

    private static EffectBubblesManager? _instance;

    public EffectBubbleGUI effect_bubble_prefab = null!;

    /// <summary>By <see cref="BubbleColor"/>.</summary>
    public Color[] colors = [];

    private readonly List<EffectBubbleGUI> _all_bubbles = [];
    /// <summary>
    /// Finished bubbles wait here switched off; a bubble is in this stack or in _all_bubbles, not
    /// in both.
    /// </summary>
    private readonly Stack<EffectBubbleGUI> _spare_bubbles = [];
    private Vector3 _last_pos;
    /// <summary>
    /// So far back that the first text is never too soon.
    /// </summary>
    private double _last_bubble_time = double.MinValue;
    private bool _available = true;
    private bool _over_window;
    private int _usual_depth;

    private static EffectBubblesManager? me => _instance.Alive();

    public void Init()
    {
        _instance = this;
        effect_bubble_prefab.Node.SetActive(false);
    }

    /// <summary>Two texts never start together at one place: the second waits a second.</summary>
    public static void ShowImmediately(Vector3 position, string text, BubbleColor color = BubbleColor.White, bool ignore_timescale = true, float custom_time = -1, bool is_gui_pos = false)
    {
        if (text == "")
        {
            Log.Error("Can't show effect bubble for empty string");
            return;
        }
        if (me is not { } manager) return;
        // Only the text shown last is compared. A delayed text comes through this check again, so
        // three at once on one spot appear about a second apart, one after another.
        if (Vector3.DistanceSquared(position, manager._last_pos) < 1e-10f && Time.Now - manager._last_bubble_time < TOO_SOON)
        {
            NQTimer.AddTimer(DELAY_BUBBLES_IN_ROW, () => ShowImmediately(position, text, color, ignore_timescale, custom_time, is_gui_pos));
            return;
        }
        Log.Info($"ShowEffectBubble: {text}");
        (manager._last_pos, manager._last_bubble_time) = (position, Time.Now);
        manager.Take().InitEffect(is_gui_pos ? ToWorld(position) : position, text, manager.FindColor(color), ignore_timescale, custom_time);
        BuffsLogics.CheckBuffsGiveConditions();
    }

    public static void ShowImmediately(Vector3 position, GameRes res, bool ignore_timescale = true, float custom_time = -1, bool is_gui_pos = false)
    {
        var heals = res.hp > 0;                  // red is for wounds
        // Resources that format to nothing are dropped here, before the text overload would log an
        // error.
        if (res.ToFormattedString(!heals) is { Length: > 0 } text) ShowImmediately(position, text, heals ? BubbleColor.Green : BubbleColor.White, ignore_timescale, custom_time, is_gui_pos);
    }

    public static void ShowImmediately(WorldGameObject wgo, GameRes res, bool ignore_timescale = true, float custom_time = -1)
    {
        // While he sleeps in a window the text belongs over the bed there, whose position is one
        // of the interface and must be converted to the world.
        var bed = wgo.is_player ? IWindows.me?.sleeper : null;
        ShowImmediately(bed?.Position3 ?? wgo.bubble_pos, res, ignore_timescale, custom_time, is_gui_pos: bed is not null);
    }

    /// <summary>What is used in a window tells there what it did.</summary>
    public static void ShowOverWindow(Vector3 position, GameRes res)
    {
        if (me is not { } manager) return;
        // The whole panel is about to be lifted over the windows, so older texts from the world
        // are cleared first or they would be lifted too. Gathered values stay and appear later.
        if (!manager._over_window) RemoveAllBubbles(stacked_too: false);
        manager._over_window = true;
        ShowImmediately(position, res);
    }

    /// <summary>With the window goes what was seen over it.</summary>
    public static void LeaveWindow()
    {
        if (me is not { _over_window: true } manager) return;
        manager._over_window = false;
        RemoveAllBubbles(stacked_too: false);
    }

    /// <summary>
    /// Takes bubbles from the end until the list is empty, and relies on RemoveBubble to shorten it
    /// each time.
    /// </summary>
    public static void RemoveAllBubbles(bool stacked_too = true)
    {
        if (me is not { } manager) return;
        while (manager._all_bubbles.Count > 0) RemoveBubble(manager._all_bubbles[^1]);
        if (stacked_too) manager._stacked_bubbles.Clear();
    }

    public static void RemoveBubble(EffectBubbleGUI effect_bubble)
    {
        // A bubble that has already left the list is ignored; pushed twice, it could be handed to
        // two texts at once.
        if (me is not { } manager || !manager._all_bubbles.Remove(effect_bubble)) return;
        effect_bubble.Node.SetActive(false);
        manager._spare_bubbles.Push(effect_bubble);
    }

    /// <summary>For scripts: a fade, a journey.</summary>
    public static void ChangeBubblesVisibility(bool should_be_active)
    {
        if (me is { } manager) manager._available = should_be_active;
    }

    /// <summary>The place in the world that is seen at a place of the interface.</summary>
    public static Vector3 ToWorld(Vector3 gui_position)
    {
        // Without an interface root or a world camera the result is the world's origin.
        if (me?.Node.GetAbove<InterfaceRoot>() is not { } root || MainGame.me.world_cam.Alive() is not { } camera) return default;
        return new(camera.ToWorld(root.ToScreen(new(gui_position.X, gui_position.Y))), 0);
    }

    /// <summary>
    /// Remembered before OnUpdate first changes it, so that the panel can return to it after a
    /// window.
    /// </summary>
    protected override void OnWake() => _usual_depth = Get<Panel>()!.Depth;

    protected override void OnUpdate()
    {
        var panel = Get<Panel>()!;
        // Only the alpha changes, so hidden bubbles go on rising and run out in their usual time.
        panel.Alpha = _available && (OpenWindows.none || _over_window || IWindows.me is { is_waiting: true }) ? 1 : 0;
        panel.Depth = _over_window ? OVER_WINDOWS : _usual_depth;
        UpdateStacks();
    }

    protected override void OnLateUpdate()
    {
        foreach (var bubble in _all_bubbles) bubble.UpdateBubble();
    }

    private EffectBubbleGUI Take()
    {
        // A reused bubble still has its old text and place; InitEffect must follow to reset them
        // and switch the node on.
        if (!_spare_bubbles.TryPop(out var bubble)) bubble = effect_bubble_prefab.Node.Copy(Node).Get<EffectBubbleGUI>()!;
        _all_bubbles.Add(bubble);
        return bubble;
    }

    /// <summary>
    /// White is -1 and has no entry in the array, so it is answered before the lookup.
    /// </summary>
    private Color FindColor(BubbleColor color) => color == BubbleColor.White ? Color.White : colors[(int)color];
}
