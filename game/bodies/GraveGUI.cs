/*
 * Open copies the body, marker and fence of a grave into fields, and Redraw draws from those
 * fields without reading the inventory again, so later changes to it appear with the next Open.
 * DrawParts builds the two slots and passes their summed quality to DrawSkulls. Pressing a slot or
 * the exhume button leads into the working part of the class, which closes the window once work
 * has begun. A grave already being worked on doesn't open at all.
 */
using System.Globalization;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// Who lies in a grave, what stands on it, and what it is worth. Free places for a marker and a fence are filled from here,
/// and nobody is dug up before both are gone. GraveGUI.Skulls.cs sets the marker against the dead; GraveGUI.Working.cs
/// begins the work.
/// </summary>
public sealed partial class GraveGUI : BaseGUI, IAtHand
{
    private const float HINT_DELAY = 0.5f;

    public Label? txt_grave;
    public Label? txt_grave_total;
    public Label? txt_grave_total_q;
    public Label? txt_grave_condition_v;
    public Button btn_body_extract = null!;
    public BodyPanelGUI body_panel = null!;
    public BaseItemCellGUI prefab_grave_item = null!;
    public UITableOrGrid grave_inventory_table = null!;

    /// <summary>Says why nobody can be dug up.</summary>
    public Tooltip? exhume_tooltip;

    private Item? _body;
    private Item? _fence;
    private Item? _cross;
    private WorldGameObject? _grave_wgo;

    /// <summary>A household lies in a grave of its own, out of which nobody is taken.</summary>
    private bool is_household => _body?.definition is { player_cant_throw_out: true };

    private bool is_crafting => _grave_wgo.Alive()?.components.craft is { enabled: true, is_crafting: true };

    public override void Init()
    {
        base.Init();
        // Each GamepadSelectableButton found below the window is bound to digging up, so one added
        // here for another purpose would dig as well.
        foreach (var button in Node.GetAllBelow<GamepadSelectableButton>(true))
        {
            button.Init();
            button.SetCallbacks(OnBodyExtractPressed, () => PrintTips(button.ui_button is { Usable: true }));
        }
        InitSkulls();
    }

    public void Open(WorldGameObject grave_wgo)
    {
        if (grave_wgo.components.craft is { enabled: true, is_crafting: true }) return;
        Open();
        _grave_wgo = grave_wgo;
        _body = grave_wgo.GetBodyFromInventory();
        _cross = grave_wgo.data.GetItemOfType(ItemDefinition.ItemType.GraveStone);
        _fence = grave_wgo.data.GetItemOfType(ItemDefinition.ItemType.GraveFence);
        Redraw();
        CollectFocusable();
        if (shows_focus) gamepad_controller!.FocusOnFirstActive();
        PrintTips(true);
    }

    public override void OnAboveWindowClosed()
    {
        if (!is_shown) return;
        CollectFocusable();
        if (shows_focus) gamepad_controller!.RestoreFocus(0);
        PrintTips(true);
    }

    public override void Hide(bool play_hide_sound = true)
    {
        if (is_shown)
        {
            // The hint is refreshed at once and again after HINT_DELAY. By then the game or the
            // player may be gone, which is why RefreshHint checks both. Hiding a window that isn't
            // shown starts no timer.
            RefreshHint();
            NQTimer.AddTimer(HINT_DELAY, RefreshHint);
        }
        // An active frame also lets the stick scroll the skulls in OnUpdate, so it is switched off
        // with the window.
        frame.Alive()?.Node.SetActive(false);
        base.Hide(play_hide_sound);

        static void RefreshHint() => MainGame.me.Alive()?.player.Alive()?.components.interaction.UpdateNearestHint();
    }

    private void Redraw()
    {
        var grave = _grave_wgo!;
        var quality = grave.quality;
        var has_got_up = Burials.HasGotUp(_body);
        body_panel.Draw(_body);
        if (has_got_up) body_panel.ShowGone(NQL.L("cant_exhume_got_up"));
        Write(txt_grave, grave.GetObjectConditionString(""));
        Write(txt_grave_condition_v, grave.GetObjectConditionString("\n"));
        Write(txt_grave_total, NQL.L("grave_total_q"));
        Write(txt_grave_total_q, (quality < 0 ? "(rskull) " : "(wskull) ") + quality.ToString("0", CultureInfo.InvariantCulture));
        btn_body_extract.Usable = _body is not null && !is_household && !has_got_up && _fence is null && _cross is null && !is_crafting;
        // An empty grave gets no reason. Otherwise the first that fits is given: a household, then
        // a body that has got up, then the general text, which covers a marker, a fence or running
        // work.
        List<BubbleWidgetData>? reason = btn_body_extract.Usable || _body is null ? null : [new BubbleWidgetTextData(NQL.L(is_household ? "cant_exhume_household" : has_got_up ? "cant_exhume_got_up" : "cant_exhume"))];
        exhume_tooltip.Alive()?.SetData(reason);
        DrawParts();
    }

    /// <summary>The marker first, then the fence.</summary>
    private void DrawParts()
    {
        grave_inventory_table.DestroyChildren(prefab_grave_item.Node);
        prefab_grave_item.Node.SetActive(false);
        // The sum also draws the slots, and its left side runs first, which puts the marker before
        // the fence. A marker of 3 and a fence of 2 pass on 5: with two red places and four white,
        // that fills both red ones and three white.
        var worth = DrawSlot(_cross, ItemDefinition.ItemType.GraveStone) + DrawSlot(_fence, ItemDefinition.ItemType.GraveFence);
        grave_inventory_table.Reposition();
        DrawSkulls(worth);
    }

    /// <summary>
    /// Returns what the slot adds to the grave's worth, 0 when empty. The press callback keeps the
    /// item given here, and that decides between the craft window and the picker.
    /// </summary>
    private float DrawSlot(Item? item, ItemDefinition.ItemType type)
    {
        var cell = prefab_grave_item.Node.Copy(grave_inventory_table.Node, active: true).Get<BaseItemCellGUI>()!;
        cell.InitTooltips();
        cell.InitInputBehaviour();
        cell.SetCallbacks(() => PrintTips(true), null, () => OnGravePartPressed(item, type));
        if (item is not null)
        {
            var worth = item.GetItemQuality();
            cell.DrawItem(item);
            Write(cell.item_description, "(wr)" + worth.ToString(CultureInfo.InvariantCulture));
            return worth;
        }
        cell.DrawEmpty();
        cell.DrawIcon("i_additem");
        // An empty slot has to answer presses, since that is how a new part is chosen.
        cell.interaction_enabled = true;
        cell.SetInactiveState(false);
        Write(cell.item_name, NQL.L(type == ItemDefinition.ItemType.GraveStone ? "no_grave_cross" : "no_grave_fence"));
        Write(cell.item_description, "");
        return 0;
    }

    /// <summary>
    /// Labels that the window doesn't have are skipped.
    /// </summary>
    private static void Write(Label? label, string text)
    {
        if (label != null) label.Text = text;
    }
}
