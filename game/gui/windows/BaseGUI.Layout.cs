/*
 * Fits a window to its device, language and text sizes. Open runs the platform, label and pixel
 * steps in that order, once the node is active. RecalcAllAnchors lays out at once and leaves a
 * flag, which OnLateUpdate clears with a second pass.
 */
using Hollowmere.Engine;

namespace Hollowmere;

// What a window does to look right for the device, the language and the size of its texts.
public abstract partial class BaseGUI
{
    private Box? _ui_rect;
    private bool _need_recalc_anchors, _just_drawn;

    public Box? ui_rect => _ui_rect ??= Get<Box>();

    public void InitPlatformDependentStuff()
    {
        if (for_gamepad) gamepad_controller?.Enable();
        else gamepad_controller?.Disable();
        foreach (var element in Node.GetAllBelow<PlatformDependentElement>(true)) element.Init(for_gamepad);
    }

    public void UpdatePixelPerfect()
    {
        foreach (var element in Node.GetAllBelow<PixelPerfectGUI>()) element.Snap();
    }

    public virtual void UpdateLocalizedLabels()
    {
        foreach (var label in Node.GetAllBelow<LocalizedLabel>(true)) if (label.Enabled) label.Localize();
        NQL.EnsureChildLabelsHasCorrectFont(Node, true);
        NQL.ApplyCustomFontSettings(Node);
    }

    /// <summary>Lays the window out now, and once more when everybody has finished this frame's changes.</summary>
    public void RecalcAllAnchors()
    {
        DoRecalcAllAnchors();
        _need_recalc_anchors = true;
    }

    public void DoRecalcAllAnchors()
    {
        // Anchors are updated on both sides of the tables: before, so that the tables start from
        // current boxes, and after, so that whatever is anchored to them follows their new places.
        Box.UpdateAllAnchors(Node);
        foreach (var table in Node.GetAllBelow<Table>(true))
        {
            table.Reposition();
            table.RepositionLater();
        }
        Box.UpdateAllAnchors(Node);
    }

    public void UpdateAllAnchors() => Box.UpdateAllAnchors(Node.GetAbove<Panel>()?.Node ?? Node);

    protected override void OnLateUpdate()
    {
        // This stands before the flag is tested, because FocusWhenDrawn calls RecalcAllAnchors and
        // so raises the flag; the second pass then still runs in this frame.
        if (_just_drawn && is_shown_and_top && gamepad_controller is { selectable_items.Count: 0 }) FocusWhenDrawn();
        _just_drawn = false;
        if (!_need_recalc_anchors) return;
        _need_recalc_anchors = false;
        DoRecalcAllAnchors();
    }
}
