using Hollowmere.Engine;

namespace Hollowmere;

// The row of skulls. The dead bring places: red ones that spoil the grave, and then white ones. Marker and fence fill
// the places from the left, so what stands in white is what the grave is worth.
public sealed partial class GraveGUI
{
    private const int STEP = 13;

    /// <summary>As many stand at their full distance; more of them move closer together.</summary>
    private const int ROOMY = 11;
    private const float SCROLL_SPEED = 0.1f;

    /// <summary>How strongly a skull is seen for which the dead has no place.</summary>
    private const float WASTED = 0.25f;

    public UITableOrGrid tb_skulls = null!;
    public UITableOrGrid tb_slots = null!;
    public Node prefab_w = null!;
    public Node prefab_w_red = null!;
    public Node prefab_slot_red = null!;
    public Node prefab_slot_grey = null!;

    /// <summary>Says why a fine marker adds nothing here, or nothing ever will.</summary>
    public Label? txt_no_places;

    /// <summary>Lies under the red places.</summary>
    public Widget? red_vertical_bar;
    public GamepadNavigationItem? middle_bar_item;
    public ScrollView? _scroll_view;

    /// <summary>Shown while the column has the focus.</summary>
    public Widget? frame;
    public int scroll_skulls_limit = 10;

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (frame is not { Node.Active: true } || !SnorvInput.gamepad_active || _scroll_view == null) return;
        var stick = SnorvInput.GetDirection2().X;
        if (!stick.EqualsTo(0)) _scroll_view.Scroll(-stick * SCROLL_SPEED);
    }

    private void InitSkulls()
    {
        foreach (var template in (Node[])[prefab_w, prefab_w_red, prefab_slot_red, prefab_slot_grey]) template.SetActive(false);
        middle_bar_item.Alive()?.SetCallbacks(ShowColumnFrame, () => frame.Alive()?.Node.SetActive(false), null);
    }

    private void ShowColumnFrame()
    {
        if (frame == null || _scroll_view is not { Enabled: true }) return;
        frame.Node.SetActive(true);
        button_tips?.Print(GameKeyTip.Close(), GameKeyTip.RightStick(text: "move_tip"));
        Sounds.OnGUIHover(Sounds.ElementType.Unknown);
    }

    private void DrawSkulls(float worth)
    {
        var (red, white) = (0, 0);
        _body?.GetBodySkulls(out red, out _, out white);
        tb_slots.DestroyChildren(prefab_slot_grey, prefab_slot_red);
        tb_skulls.DestroyChildren(prefab_w, prefab_w_red);
        Add(tb_slots, prefab_slot_red, red);
        Add(tb_slots, prefab_slot_grey, white);
        var filled = Math.Max(0, (int)MathF.Floor(worth));
        var good = Math.Max(0, filled - red);
        Add(tb_skulls, prefab_w_red, Math.Min(filled, red));
        Add(tb_skulls, prefab_w, Math.Min(good, white));
        Add(tb_skulls, prefab_w, good - white, WASTED);
        Write(txt_no_places, _body is not null && red + white == 0 ? NQL.L("grave_nothing_good") : good > white ? NQL.L("grave_no_places") : "");
        var step = Math.Min(STEP, STEP * ROOMY / Math.Max(1, Math.Max(filled, white + red)));
        foreach (var row in (UITableOrGrid[])[tb_slots, tb_skulls]) row.Get<Grid>()!.Cell.X = step;
        tb_slots.Reposition();
        tb_skulls.Reposition();
        if (red_vertical_bar != null)
        {
            red_vertical_bar.Node.SetActive(red > 0);
            red_vertical_bar.Width = step * red;
        }
        SetUpScrolling(Math.Max(filled, white + red));
    }

    private static void Add(UITableOrGrid table, Node template, int count, float strength = 1)
    {
        for (var i = 0; i < count; i++)
        {
            var skull = template.Copy(table.Node, active: true);
            if (strength < 1) skull.Get<Widget>()!.Alpha = strength;
        }
    }

    private void SetUpScrolling(int rows)
    {
        if (_scroll_view is not { IsDestroyed: false } view) return;
        view.Enabled = rows > scroll_skulls_limit;
        if (middle_bar_item != null) middle_bar_item.active = view.Enabled;
        view.ResetPosition();
        if (view.Enabled) view.SetPosition(vertical: false, 0);
    }
}
