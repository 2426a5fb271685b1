/*
 * Runs one button of a dialog's row and reports its choice to the owning row. Init finds the parts
 * and records the label's layout, which later calls change and restore. SetText gives the label
 * its own overflow back, after which GetWidth can be read and SetWidth can impose a width. Mouse
 * clicks and gamepad selection meet in OnSelect.
 */
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>A button of a <see cref="DialogButtonsGUI"/> row.</summary>
public sealed class DialogButtonGUI : Behaviour
{
    /// <summary>Makes the button higher at both edges for who answers with a thumb.</summary>
    private const int FINGER_MARGIN = 4;

    private Label _label = null!;
    private Button? _button;
    private DialogButtonsGUI _gui = null!;
    private int _overflow_width;
    private Overflow _overflow;
    private List<Widget> _widgets = [];
    /// <summary>
    /// The label's offsets as Init found them, for RestoreHeight; 0 stands for a missing anchor,
    /// which RestoreHeight skips.
    /// </summary>
    private int _anchor_top;
    private int _anchor_bottom;

    /// <summary>Has the focus when the window that asks has one; its frame is the lit button.</summary>
    public GamepadNavigationItem? item { get; private set; }

    public void Init(DialogButtonsGUI gui)
    {
        _gui = gui;
        _label = Node.Find("text label")?.Get<Label>() ?? Node.GetBelow<Label>(true)!;
        _button = Node.GetBelow<Button>(true);
        _widgets = Node.GetAllBelow<Widget>(true);
        (_anchor_top, _anchor_bottom) = (_label.Top?.Offset ?? 0, _label.Bottom?.Offset ?? 0);
        (_overflow_width, _overflow) = (_label.OverflowWidth, _label.Overflow);
        if (HostProfile.IsPhone) GrowForFingers();
        if (_button != null) _button.Clicked.Set(OnClick);
        item = Get<GamepadNavigationItem>();
        item?.SetCallbacks(null, null, OnSelect);
        // Hovering moves the focus here too, so mouse and gamepad light the same button.
        if (item != null) WidgetExtensions.InitEventTriggers(_button, item.OnMouseOvered, null, null);
    }

    /// <summary>An empty text takes the button away.</summary>
    public void SetText(string text, bool translate)
    {
        (_label.Overflow, _label.OverflowWidth) = (_overflow, _overflow_width);
        // Also makes the button usable again when there is text, undoing an earlier
        // SetEnabled(false).
        SetActive(text != "");
        if (text == "") return;
        _label.Text = translate ? NQL.L(text) : text;
        NQL.EnsureLabelHasCorrectFont(_label, true);
        _label.SetText();
    }

    public void SetActive(bool active)
    {
        Node.SetActive(active);
        SetEnabled(active);
    }

    public void SetEnabled(bool active)
    {
        if (_button != null) _button.Usable = active;
    }

    /// <summary>
    /// A hidden button counts as 0, whatever width its label still has.
    /// </summary>
    public int GetWidth() => Node.ActiveSelf ? _label.Width : 0;

    public void SetWidth(int width)
    {
        // The width is now fixed and longer text grows downwards in lines; this setting stays
        // until SetText restores the recorded one.
        _label.Overflow = Overflow.ResizeHeight;
        _label.Width = width;
        UpdateAnchors();
    }

    public void RestoreHeight()
    {
        if (_label.Top != null) _label.Top.Offset = _anchor_top;
        if (_label.Bottom != null) _label.Bottom.Offset = _anchor_bottom;
    }

    public void OnClick()
    {
        // Only clicks are checked here; the navigation item calls OnSelect directly.
        if (BaseGUI.accepts_choices) OnSelect();
    }

    private void OnSelect() => _gui.OnBtnClicked(this);

    /// <summary>A high plank is a board with nails in its corners.</summary>
    private void GrowForFingers()
    {
        // Without a button, or a picture anchored at both top and bottom, the size and sprites
        // stay as they are.
        if (_button.Alive()?.Get<Picture>() is not { Top: { } top, Bottom: { } bottom } plank) return;
        (top.Offset, bottom.Offset) = (top.Offset + FINGER_MARGIN, bottom.Offset - FINGER_MARGIN);
        // The button's normal sprite is set along with the picture's, so that returning from hover
        // or press doesn't bring the old plank back.
        plank.Sprite = _button!.NormalSprite = Sprites.Get("ui_card");
        (_button.HoveredSprite, _button.PressedSprite) = (Sprites.Get("ui_card_hot"), Sprites.Get("ui_card_pressed"));
        if (plank.Node.Find("frame")?.Get<Picture>() is { } focus) focus.Sprite = _button.HoveredSprite;
    }

    private void UpdateAnchors()
    {
        // The other widgets may hang on the label's edges, so they are all laid out again after
        // its width changes.
        foreach (var widget in _widgets) widget.UpdateAnchors();
    }
}
