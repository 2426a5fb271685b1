/*
 * Lets the player choose an organ and raise it by one white or one red skull. The picker filters
 * through Judge and reports to OnOrganPicked, which stores the organ and redraws. For each colour,
 * Redraw finds the matching craft and shows its product, its needs and whether it can begin. Begin
 * finds the craft again from _organ and hands it to OnCraft. Each opening starts without an organ.
 */
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// The organ bench: an organ, and the two that it could become, one white skull richer or one red. The organ stays where
/// it is until the bench takes it.
/// </summary>
public sealed class OrganEnhancerGUI : BaseCraftGUI, IStationWindow
{
    private static readonly string[] UNFIT = ["skull", "bone", "surgeon_mistake", "tr_bellas_ring"];

    public BaseItemCellGUI _base_item_cell = null!;
    public OrganChoiceGUI white = null!;
    public OrganChoiceGUI red = null!;
    public Label? hint;

    private Item? _organ;

    public override void Init()
    {
        _base_item_cell.SetCallbacks(() => PrintTips(true), null, OnItemSelect);
        white.Init(() => Begin(is_white: true), PrintTips);
        red.Init(() => Begin(is_white: false), PrintTips);
        base.Init();
    }

    public void Open(WorldGameObject bench)
    {
        if (is_shown) return;
        _organ = null;
        CommonOpen(bench, CraftDefinition.CraftType.None);
        _base_item_cell.InitTooltips();
        _base_item_cell.InitInputBehaviour();
        Redraw();
        FocusOnChoice();
    }

    /// <summary>The craft that brings an organ to its next skull; at three it stays there.</summary>
    public static int GetCraftIndex(int skulls) => Math.Min(OrganGrades.MOST, Math.Max(skulls, 0) + 1);

    public override void Redraw()
    {
        if (craftery_wgo == null) return;
        MixedCraftPresetGUI.Draw(_base_item_cell, _organ);
        if (hint != null) hint.Text = NQL.L(_organ is null ? "organ_pick" : "organ_choose");
        Show(white, is_white: true);
        Show(red, is_white: false);
        RecalcAllAnchors();
    }

    public override void OnAboveWindowClosed() => FocusOnChoice();

    protected override void OnUpdate()
    {
        base.OnUpdate();
        // The bench can disappear while its window is open, and then the window goes too.
        if (is_shown && craftery_wgo == null) Hide(true);
    }

    private void OnItemSelect()
    {
        // From afar the bench's goods are offered, otherwise the player's.
        if (is_shown_and_top) GUIElements.me.resource_picker.Open(is_afar ? craftery_wgo! : MainGame.me.player, static (item, _) => Judge(item), OnOrganPicked, force_ignore_toolbelt: true);
    }

    /// <summary>
    /// Anything but a universal body part is hidden; parts that can't be improved are shown
    /// inactive. An organ counts as complete when both colours have reached OrganGrades.MOST, so
    /// one that is full in white but not in red can still be picked.
    /// </summary>
    private static InventoryWidget.ItemFilterResult Judge(Item? item)
    {
        if (item?.definition is not { type: ItemDefinition.ItemType.BodyUniversalPart }) return InventoryWidget.ItemFilterResult.Hide;
        var is_complete = item.GetRedSkullsValue() >= OrganGrades.MOST && item.GetWhiteSkullsValue() >= OrganGrades.MOST;
        return is_complete || UNFIT.Contains(item.id) || item.id.EndsWith("_dark") || !OrganGrades.IsOrgan(item) ? InventoryWidget.ItemFilterResult.Inactive : InventoryWidget.ItemFilterResult.Active;
    }

    private void OnOrganPicked(Item? item)
    {
        // A pick that brings nothing keeps the earlier organ.
        _organ = item ?? _organ;
        Redraw();
        FocusOnChoice();
    }

    private void Show(OrganChoiceGUI choice, bool is_white)
    {
        var craft = FindCraft(is_white);
        // FindCraft returns a craft only when an organ is chosen, which is why _organ is used
        // unchecked here and in NeedsOf. Without a craft the choice shows no product and can't
        // begin.
        choice.Draw(craft is null ? null : OrganGrades.Enhance(_organ!, is_white), craft, multi_inventory, craft is not null && CanCraft(craft, override_needs: NeedsOf(craft)));
    }

    private CraftDefinition? FindCraft(bool is_white)
    {
        if (_organ is not { } organ) return null;
        var skulls = is_white ? organ.GetWhiteSkullsValue() : organ.GetRedSkullsValue();
        // An organ with one white skull looks for organ_enhance_w_2. A colour already at its limit
        // gives null, as does an id that isn't among the bench's crafts.
        return skulls >= OrganGrades.MOST ? null : crafts.Find(craft => craft.id == $"organ_enhance_{(is_white ? 'w' : 'r')}_{GetCraftIndex(skulls)}");
    }

    /// <summary>
    /// The organ itself goes in as the first need, one piece. The check and the craft both use this
    /// list, so they ask for the same things.
    /// </summary>
    private List<Item> NeedsOf(CraftDefinition craft) => [new Item(_organ!.id, 1), .. craft.needs];

    private void Begin(bool is_white)
    {
        // The need names the organ just by id, so the chosen one is passed along too.
        if (is_shown_and_top && FindCraft(is_white) is { } craft) OnCraft(craft, _organ, override_needs: NeedsOf(craft), other_obj_override: is_afar ? craftery_wgo : null);
    }

    private void FocusOnChoice()
    {
        if (!is_shown_and_top) return;
        CollectFocusable();
        if (!shows_focus) button_tips?.Print(GameKeyTip.Close(gamepad_only: false));
        else if (_base_item_cell.gamepad_item is { } focus) gamepad_controller!.SetFocusedItem(focus);
    }
}
