/*
 * Draws one order of a workstation's queue and turns its buttons into changes of that order. Draw
 * binds the row to an order, a station and the queue window. The count and endless buttons edit
 * the order through Change, which redraws the row and the station's bubble, while deletion is left
 * to the queue window. The static current_over is shared by the rows, so a newly hovered one can
 * take the frame off the one before.
 */
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>A craft in the queue with its buttons: less, endless, more, and away with it.</summary>
public sealed class CraftQueueItemGUI : Behaviour
{
    /// <summary>
    /// Highest n that the increase button reaches; pressed at 100, it stays at 100.
    /// </summary>
    private const int MOST = 100;

    /// <summary>The entry under the pointer or the focus.</summary>
    public static CraftQueueItemGUI? current_over;

    public BaseItemCellGUI icon = null!;
    public Label counter = null!;
    public Node amount_buttons = null!;
    public Node focus_frame = null!;
    public Node? selection_frame_gratitude;
    public Color default_color = Color.White;
    public Color gratitude_color = Color.White;

    private CraftQueueGUI _queue = null!;
    private CraftComponent.CraftQueueItem _ci = null!;
    private WorldGameObject _craftery_wgo = null!;
    private bool _is_current;
    private GamepadNavigationItem? _gamepad_navigation_item;

    public GamepadNavigationItem navigation_item => _gamepad_navigation_item ??= Get<GamepadNavigationItem>()!;

    public void Draw(CraftComponent.CraftQueueItem entry, WorldGameObject craftery_wgo, CraftQueueGUI queue, bool is_current)
    {
        (_ci, _craftery_wgo, _queue, _is_current) = (entry, craftery_wgo, queue, is_current);
        icon.interaction_enabled = false;
        navigation_item.group = CraftGUI.QUEUE_GROUP;
        // A press on the focused row itself switches endless on or off.
        navigation_item.SetCallbacks(OnOver, OnOut, OnInfinityButtonPressed);
        SetActive(false);
        Redraw();
    }

    public void Redraw()
    {
        if (_ci.craft is not { } craft) return;
        var output = craft.GetFirstRealOutput();
        icon.DrawItem(output, init_tooltip: false);
        // The craft's own icon replaces the output's picture, except when that output is big. A
        // craft without a real output passes the test too and shows its own icon.
        if (craft.icon != "" && output?.definition is not { is_big: true }) icon.DrawIcon(craft.icon, hide_quality_icon: craft.hide_quality_icon);
        DrawStars(craft);
        if (icon.container.counter is { IsDestroyed: false } count) count.Text = _craftery_wgo.GetCraftAmountCounter(craft, 1);
        selection_frame_gratitude.Alive()?.SetActive(_ci.is_gratitude_points_craft);
        counter.Color = _ci.is_gratitude_points_craft ? gratitude_color : default_color;
        // n leaves out the piece being made, so the current row adds one: n = 2 reads x3 there and
        // x2 on a waiting row.
        counter.Text = _ci.infinite ? "∞" : $"x{_ci.n + (_is_current ? 1 : 0)}";
    }

    /// <summary>Two crates are told apart by the carrots that were chosen for them.</summary>
    private void DrawStars(CraftDefinition craft)
    {
        if (_ci.qualities.Find(static id => id != "") is { } chosen) icon.DrawQualityOf(chosen);
        else if (craft.IsMultiqualityOutput()) icon.DrawQualityIcon(force_disable: true);
    }

    public void OnMouseOvered()
    {
        // With a gamepad the navigation callbacks do this work. Hovering the same row again is
        // ignored, so the sound isn't repeated.
        if (BaseGUI.for_gamepad || current_over == this) return;
        current_over.Alive()?.ForceRemoveSelectionFrame();
        OnOver();
    }

    public void OnMouseOuted()
    {
        if (!BaseGUI.for_gamepad) OnOut();
    }

    public void OnOver()
    {
        current_over = this;
        SetActive(true);
        Sounds.OnGUIHover(Sounds.ElementType.ItemCell);
    }

    public void OnOut()
    {
        // Another row may have taken over already, and its claim must not be wiped.
        if (current_over == this) current_over = null;
        SetActive(false);
    }

    public void ForceRemoveSelectionFrame() => OnOut();

    public void OnDecreasePressed()
    {
        _ci.infinite = false;
        // The current row can go down to n = 0, shown as x1, and the next press deletes it. A
        // waiting row is deleted from n = 1. Either way leads to one click sound.
        if (_ci.n <= (_is_current ? 0 : 1)) OnDeletePressed();
        else Change(() => _ci.n--);
    }

    public void OnIncreasePressed() => Change(() =>
    {
        _ci.infinite = false;
        // A current order with n = 0 has nothing waiting that could be raised, so a new order with
        // n = 1 is queued. This row then edits that one and reads x2.
        if (_is_current && _ci.n == 0) _ci = _queue.AddANewItemForCurrent(_ci);
        else _ci.n = Math.Min(_ci.n + 1, MOST);
    });

    public void OnInfinityButtonPressed() => Change(() =>
    {
        // Endless needs a waiting order as well. Switching it off again edits the same order and
        // adds none.
        if (_is_current && _ci is { n: 0, infinite: false }) _ci = _queue.AddANewItemForCurrent(_ci);
        _ci.infinite = !_ci.infinite;
    });

    public void OnDeletePressed()
    {
        Sounds.OnGUIClick();
        _queue.OnDeleteItemPressed(_ci, _is_current);
    }

    /// <summary>
    /// The change may swap _ci for another order, so the redraw has to follow it.
    /// </summary>
    private void Change(Action change)
    {
        Sounds.OnGUIClick();
        change();
        Redraw();
        _craftery_wgo.RedrawBubble();
    }

    private void SetActive(bool active)
    {
        amount_buttons.SetActive(active);
        focus_frame.SetActive(active);
    }
}
