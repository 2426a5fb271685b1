/*
 * Carries a picked item through to a started craft. Open clears the old choice, lists the first
 * need of each craft and brings back the last one made. OnChooseItem opens the resource picker,
 * whose answer goes to OnResourcePickerClosed, and Choose finds the craft for it. CanCraft then
 * prepares _multiquality_ids, which OnCraft hands on. Where an ICraftPartner is present, a press
 * on the button goes to it instead.
 */
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// For stations where a thing decides what is done with it: the player picks it, and the craft is the one that needs it
/// first. The pulpit's window stands beside this one on the same node and decides on its own what a press begins.
/// ResourceBasedCraftGUI.Drawing.cs shows the choice.
/// </summary>
public partial class ResourceBasedCraftGUI : BaseCraftGUI
{
    /// <summary>How science points stand in a text.</summary>
    public const string SIENCE_FONT_TOKEN = "(sci)";

    /// <summary>
    /// First needs of the offered crafts. An id without a quality suffix admits the thing in its
    /// several qualities.
    /// </summary>
    private readonly List<string> _allowed_ids = [];
    private CraftDefinition? _current_craft_definition;
    private State _state;
    private Item? _selected_item;

    /// <summary>The quality that was picked of a thing that comes in several.</summary>
    private ItemDefinition? _specific_item;
    /// <summary>
    /// CanCraft sets this anew on each call and leaves it null when no quality was picked.
    /// </summary>
    private List<string>? _multiquality_ids;

    /// <summary>
    /// Picking lasts until the picker closes. The state is then worked out from whether a craft is
    /// known, so a cancelled pick falls back to the earlier choice.
    /// </summary>
    private enum State { Empty, Chosen, Picking }

    protected Item? selected_item => _selected_item;

    private ICraftPartner? sermon => Get<ICraftPartner>();

    public override void Init()
    {
        // The first button found below the node becomes the craft button, so the layout must hold
        // one and its order matters.
        craft_button = Node.GetAllBelow<GamepadSelectableButton>(true)[0];
        craft_button.Init();
        main_ingredient.SetCallbacks(OnItemOver, null, OnChooseItem);
        base.Init();
    }

    public void Open(WorldGameObject craftery_wgo, CraftDefinition.CraftType allowed_type)
    {
        if (is_shown || Node.ActiveSelf) return;
        Forget();
        CommonOpen(craftery_wgo, allowed_type);
        ListAllowed();
        Dress();
        // The delegate is cleared before the picker is hidden, so that a picker still open for
        // something else has nobody to report a result to.
        GUIElements.me.resource_picker.ClearResultDelegate();
        if (GUIElements.me.resource_picker.is_shown) GUIElements.me.resource_picker.Hide(true);
        Redraw();
        RestoreLastCraft();
        RecalcAllAnchors();
        FocusOnChoice();
    }

    public override void Hide(bool play_hide_sound = true)
    {
        // The partner can refuse the closing. This has to be asked before the copied cells are
        // removed, as the window then stays in use.
        if (is_shown && sermon?.CanClose() == false) return;
        RemoveCopiedCells();
        base.Hide(play_hide_sound);
    }

    public override void OnAboveWindowClosed() => FocusOnChoice();

    public virtual bool CanCraft()
    {
        _multiquality_ids = null;
        if (_specific_item is { } specific && _current_craft_definition is { } craft)
        {
            _multiquality_ids = craft.needs.ConvertAll(static need => need.id);
            // With the needs a and b and a:3 picked, the list becomes a:3, b. Index 0 exists
            // because Choose accepts only crafts with a first need.
            _multiquality_ids[0] = specific.id;
        }
        return CanCraft(_current_craft_definition, _multiquality_ids);
    }

    /// <summary>
    /// An exact id passes at once. Otherwise a:2 passes where a is listed, and an id without a
    /// colon is turned down.
    /// </summary>
    public bool IsItemAllowed(Item? item) =>
        item is not null && (_allowed_ids.Contains(item.id) || (item.id.Contains(':') && _allowed_ids.Contains(ItemDefinition.StaticGetNameWithoutQualitySuffix(item.id))));

    public void OnCraftButtonPressed()
    {
        // With a partner the button never begins the window's own craft, and nothing happens while
        // the partner has no pray_craft.
        if (sermon is not { } pulpit) OnCraft();
        else if (pulpit.pray_craft is not null) pulpit.OnPrayButtonPressed();
    }

    public void OnCraft()
    {
        // CanCraft is called again here, which also brings _multiquality_ids up to date for the
        // call that follows.
        if (CanCraft()) OnCraft(_current_craft_definition!, _selected_item, _multiquality_ids, other_obj_override: is_afar ? craftery_wgo : null);
    }

    public void OnChooseItem()
    {
        if (!is_shown_and_top) return;
        _state = State.Picking;
        button_tips?.Clear();
        ChooseItem();
    }

    /// <summary>
    /// The picker looks through the player's things, or the station's when the window is used from
    /// afar.
    /// </summary>
    public virtual void ChooseItem() =>
        GUIElements.me.resource_picker.Open(is_afar ? craftery_wgo! : MainGame.me.player, (item, _) => Judge(item), OnResourcePickerClosed);

    public virtual void OnResourcePickerClosed(Item? item)
    {
        // Null means that nothing was picked: the earlier choice stays and the partner isn't told.
        if (item is not null) Choose(item);
        _state = _current_craft_definition is null ? State.Empty : State.Chosen;
        Redraw(_specific_item);
        DrawText();
        if (item is not null) sermon?.OnResourcePickerClosed(item);
        FocusOnChoice();
    }

    /// <summary>The key of the world's work begins this, too, as long as nothing lies over the window.</summary>
    protected override void OnUpdate()
    {
        var was_on_top = is_shown_and_top;
        base.OnUpdate();
        // The window must be on top before and after the base update, so a press that closes or
        // covers it there doesn't begin a craft as well.
        if (!was_on_top || !is_shown_and_top || for_gamepad || !accepts_choices || !SnorvInput.GetKeyDown(GameKey.Interaction)) return;
        SnorvInput.ClearKeyDown(GameKey.Interaction);
        if (CanCraft() || sermon is not null) OnCraftButtonPressed();
    }

    private InventoryWidget.ItemFilterResult Judge(Item? item) =>
        IsItemAllowed(item) ? InventoryWidget.ItemFilterResult.Active : InventoryWidget.ItemFilterResult.Inactive;

    /// <summary>Something that no craft takes changes nothing.</summary>
    private void Choose(Item item)
    {
        var id = item.id;
        ItemDefinition? specific = null;
        // Only a thing admitted by its name without suffix keeps its quality: a:2 looks for a
        // craft that needs a and remembers the definition of a:2. An exactly listed id leaves
        // specific null.
        if (!_allowed_ids.Contains(id) && IsItemAllowed(item)) (id, specific) = (ItemDefinition.StaticGetNameWithoutQualitySuffix(id), item.definition);
        // The first craft with this first need wins, so the order of crafts decides between
        // several. Nothing is assigned before one is found.
        if (crafts.Find(craft => craft.needs is [{ } first, ..] && first.id == id) is not { } found) return;
        (_selected_item, _specific_item, _current_craft_definition) = (item, specific, found);
    }

    private void Forget() => (_current_craft_definition, _selected_item, _specific_item, _state) = (null, null, null, State.Empty);

    private void ListAllowed()
    {
        _allowed_ids.Clear();
        foreach (var craft in crafts)
        {
            if (craft.needs is [{ } first, ..]) _allowed_ids.Add(first.id);
            else Log.Error($"Craft {craft.id} has no needs!");
        }
    }

    /// <summary>The station goes on with what it did last.</summary>
    private void RestoreLastCraft()
    {
        if (craft_component is not { last_craft_id: { Length: > 0 } id } || craftery_wgo?.obj_def is { dont_restore_last_craft: true }) return;
        // Takes the same way as a pick by hand. If the thing isn't in stock, a new item of value 1
        // is used, so the craft is still shown. A craft whose first need isn't offered here leaves
        // the choice empty.
        if (GameBalance.me.GetDataOrNull<CraftDefinition>(id) is { needs: [{ } first, ..] }) OnResourcePickerClosed(multi_inventory.GetItem(first.id) ?? new Item(first.id, 1));
    }
}
