/*
 * Lays out a row of skulls from negative, positive and durability, which the owner sets before
 * calling Redraw. Redraw makes the skulls anew, then places the cover and bar for decay, sets the
 * background's width and, where scroll_setup asks for it, the scroll view. The sizes rest on small
 * properties computed at each read, so nothing derived can go stale. Between redraws the frame
 * follows the focus, and the stick moves the row while the frame is shown.
 */
using System.Globalization;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// A body's red and white skulls in a row. Decay covers the white ones that no longer count with green. A row that is too
/// long scrolls, where the window has room for a scroll view.
/// </summary>
public sealed class BodyPanelSkullBarGUI : Behaviour
{
    public enum Align { Left, Center }

    private const int SKULL_WIDTH = 12;
    private const int FULL_BAR = 182;
    private const float SCROLL_SPEED = 0.1f;

    public int negative;
    public int positive;

    /// <summary>The body's freshness.</summary>
    public float durability = 1;

    /// <summary>Lies behind the white skulls that no longer count.</summary>
    public Widget? green_back;
    public Widget? back;
    public ProgressBar? green_bar;
    public Node? skull_red;
    public Node? skull_white;
    public Grid? grid;
    public Label? txt_percent;
    public bool scroll_setup;
    public bool center_skull_row;
    public ScrollView? _scroll_view;
    public Picture? back_spr;

    /// <summary>Shown while a long row has the focus.</summary>
    public Widget? frame;
    public GamepadNavigationItem? gamepad_item;
    /// <summary>
    /// A row of exactly this many still fits; one more makes it scroll.
    /// </summary>
    public int scroll_skulls_limit = 10;
    public Align bar_align;

    /// <summary>A longer row draws closer together; 0 for no end.</summary>
    public int room;

    /// <summary>
    /// The copies made by the last Redraw; null before the first.
    /// </summary>
    private List<Node>? _skulls;

    public event Action? on_enable_skulls_frame;
    public event Action? on_disable_skulls_frame;

    private int count => negative + positive;
    /// <summary>
    /// Whole division keeps the row within room: 20 skulls in 182 give 9 each, 180 in all. With 10
    /// the result would be 18, so the usual 12 holds.
    /// </summary>
    private int step => room > 0 && count > 0 ? Math.Min(SKULL_WIDTH, room / count) : SKULL_WIDTH;
    private bool scrolls => scroll_setup && count > scroll_skulls_limit && Node.ActiveSelf;

    /// <summary>How many white skulls decay has taken.</summary>
    private int lost => positive - (int)MathF.Floor(positive * (freshness > SnorvConsts.BODY_DURABILITY_THAT_COUNTS_AS_100 ? 100 : freshness) / 100f);

    /// <summary>
    /// Rounds up, so 0.501 reads 51. Where 50 is not above the threshold, 5 white skulls at 0.5
    /// keep 2, the floor of 2.5, and lost is 3.
    /// </summary>
    private int freshness => (int)MathF.Ceiling(durability * 100);

    public void InitGamepadItem() => gamepad_item.Alive()?.SetCallbacks(EnableSelectionFrame, DisableSelectionFrame, null);

    public void Redraw()
    {
        frame.Alive()?.Node.SetActive(false);
        back_spr.Alive()?.Node.SetActive(count > 0);
        RedrawSkulls();
        RedrawDecay();
        // Follows the narrowed step: 7 skulls at 12 give 87.
        if (back != null) back.Width = (step * count) + 3;
        if (scroll_setup) SetUpScrolling();
    }

    /// <summary>
    /// Leaves the skull copies in place; BodyPanelGUI.Draw has already hidden the whole bar by
    /// then.
    /// </summary>
    public void NoBodyRedraw()
    {
        back_spr.Alive()?.Node.SetActive(false);
        green_bar.Alive()?.Node.SetActive(false);
        if (gamepad_item != null) gamepad_item.active = false;
    }

    /// <summary>All skulls are there again, after some were dimmed.</summary>
    public void RedrawFilledSkulls()
    {
        // Happens when this is called before any Redraw.
        if (_skulls is null)
        {
            Log.Error("skulls is null in body");
            return;
        }
        foreach (var skull in _skulls) if (skull.Get<Widget>() is { } picture) picture.Color = Color.White;
    }

    public void EnableSelectionFrame()
    {
        // A disabled scroll view on an active bar means the row fits and needs no frame. A missing
        // view does not match the pattern, so a bar without one still gets its frame.
        if (frame == null || (_scroll_view is { Enabled: false } && Node.Active)) return;
        frame.Node.SetActive(true);
        on_enable_skulls_frame?.Invoke();
        Sounds.OnGUIHover(Sounds.ElementType.Unknown);
    }

    public void DisableSelectionFrame()
    {
        if (frame == null || _scroll_view is { Enabled: false }) return;
        on_disable_skulls_frame?.Invoke();
        frame.Node.SetActive(false);
    }

    protected override void OnWake() => InitGamepadItem();

    /// <summary>
    /// Takes the same way as losing the focus, so listeners may hear of a disabled frame without an
    /// enabled one before it.
    /// </summary>
    protected override void OnDisable() => DisableSelectionFrame();

    protected override void OnUpdate()
    {
        if (_scroll_view is not { Enabled: true } || frame is not { Node.Active: true } || !SnorvInput.gamepad_active) return;
        var stick = SnorvInput.GetDirection2().X;
        // The sign is turned round: a stick fully right, at 1, scrolls by -0.1.
        if (!stick.EqualsTo(0)) _scroll_view.Scroll(-stick * SCROLL_SPEED);
    }

    private void RedrawSkulls()
    {
        skull_red?.SetActive(false);
        skull_white?.SetActive(false);
        // The old copies leave the grid before the list is replaced; afterwards nothing would
        // refer to them.
        foreach (var old in _skulls ?? []) old.Remove();
        _skulls = [];
        // Red comes first: 2 negative and 3 positive make indexes 0 and 1 red, 2 to 4 white. The
        // white ones thus end the row, where RedrawDecay lays its cover. A missing template skips
        // its skulls.
        for (var i = 0; i < count; i++) if ((i < negative ? skull_red : skull_white) is { } template) _skulls.Add(template.Copy(grid!.Node, active: true));
        if (grid is null) return;
        grid.Cell = grid.Cell with { X = step };
        grid.Reposition();
    }

    private void RedrawDecay()
    {
        var hides_some = lost > 0 && Node.ActiveSelf;
        // Decay that has cost no skull yet: bar and percentage appear, the cover does not.
        var is_worn = freshness is > SnorvConsts.BODY_DURABILITY_THAT_COUNTS_AS_100 and < 100 && Node.ActiveSelf;
        // A centred row reaches half its width from the middle: 5 skulls at 12 end at 30, against
        // 60 when aligned left.
        var right_end = bar_align == Align.Center || center_skull_row ? step * count / 2 : step * count;
        if (green_back != null)
        {
            green_back.Node.SetActive(hides_some);
            // Two lost skulls at 12 give 26.
            green_back.Width = (step * lost) + 2;
            green_back.Node.LocalPosition = new(right_end + 1, green_back.Node.LocalPosition.Y);
        }
        if (green_bar != null)
        {
            green_bar.Node.SetActive(hides_some || is_worn);
            green_bar.Node.LocalPosition = new(right_end, green_bar.Node.LocalPosition.Y);
            // Uses the freshness itself, not whole lost skulls, so it moves between them too. At
            // 50 with 4 white skulls at 12 it is (24 + 1) / 182, about 0.14.
            green_bar.Value = (((1 - (freshness / 100f)) * positive * step) + 1) / FULL_BAR;
        }
        if (txt_percent == null) return;
        txt_percent.Text = freshness.ToString(CultureInfo.InvariantCulture) + "%";
        txt_percent.Node.SetActive(hides_some || is_worn);
    }

    private void SetUpScrolling()
    {
        if (_scroll_view is not { IsDestroyed: false } view) return;
        // The visible stretch stops at the limit: with 10, a row of 15 shows 120 and scrolls for
        // the rest.
        var shown = Math.Min(count, scroll_skulls_limit) * SKULL_WIDTH;
        if (back_spr != null) back_spr.Width = shown + 20;
        if (frame != null) frame.Width = shown + 20;
        view.Panel.ClipSize = new(shown + 2, view.Panel.ClipSize.Y);
        view.Enabled = scrolls;
        // A row that fits is no stop for the gamepad.
        if (gamepad_item != null) gamepad_item.active = scrolls && gamepad_item.Node.Active;
        view.ResetPosition();
        // Comes after the reset, which would otherwise undo it; a long row starts halfway along.
        if (scrolls) view.SetPosition(vertical: false, 0.5f);
    }
}
