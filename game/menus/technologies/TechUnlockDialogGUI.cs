/*
 * Presents a technology's unlocks in a window, either as an announcement with one answer or as an
 * offer to buy, and can show a plain list of items in the same rows. Init must run first, as it
 * makes the rows and finds the buttons. Both ways of opening wait for their turn, fill header and
 * rows, set the buttons and finish with LayOut. What happens to the save is decided only by the
 * answer: Confirm unlocks or reveals, Buy pays.
 */
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Shows what a technology brings, to sell it or to announce it. Recipes use it as a list of things.</summary>
public sealed class TechUnlockDialogGUI : BaseGUI
{
    /// <summary>
    /// Back is answered through the buttons instead: each set of answers below is given
    /// GameKey.Back.
    /// </summary>
    public override bool OnPressedBack() => false;

    public Label label_header = null!;
    public Label label_cost = null!;
    public Label subheader = null!;
    public TechTreeGUIUnlockItem unlock_prefab = null!;
    public Table table = null!;
    public TechPriceColors price_colors = new();

    private readonly List<TechTreeGUIUnlockItem> _unlocks = [];
    private DialogButtonsGUI _dialog_buttons = null!;

    public override void Init()
    {
        _unlocks.Add(unlock_prefab);
        while (_unlocks.Count < TechDefinition.MAX_VISIBLE_UNLOCKS)
        {
            var row = unlock_prefab.Node.Copy(unlock_prefab.Node.Parent, active: false).Get<TechTreeGUIUnlockItem>()!;
            // Keeps the rows together and in order, whatever else follows the prefab: if it stands
            // at 3, the copies go to 4, 5 and so on.
            row.Node.SiblingIndex = unlock_prefab.Node.SiblingIndex + _unlocks.Count;
            _unlocks.Add(row);
        }
        _dialog_buttons = Node.GetBelow<DialogButtonsGUI>(true)!;
        _dialog_buttons.Init();
        base.Init();
    }

    /// <param name="forced_unlock">It is announced, not sold.</param>
    /// <param name="reveal_tech">The player only learns that it exists.</param>
    /// <param name="pseudotech">Made up to describe something else: nothing is unlocked.</param>
    public void Open(TechDefinition tech, Action? on_hide = null, bool forced_unlock = false, bool reveal_tech = false, bool show_tech_tree_after = false, bool pseudotech = false) => TakeTurn(() =>
    {
        Log.Info($"TechUnlockDialogGUI, tech = {tech.id}, forced_unlock = {forced_unlock}, reveal_tech = {reveal_tech}, show_tech_tree_after = {show_tech_tree_after}");
        Open();
        SetOnHide(on_hide, true);
        label_header.Text = NQL.L(tech.id);
        WriteSubheader(forced_unlock ? NQL.L("youve_unlocked_tech") : "");
        var visible = tech.GetVisibleUnlocksList();
        // Rows without an unlock are hidden, and the false leaves the others without tooltips.
        for (var i = 0; i < _unlocks.Count; i++) _unlocks[i].Draw(i < visible.Count ? visible[i] : null, false);
        label_cost.Node.SetActive(!forced_unlock);
        // This is only logged. The window still opens as an offer, where reveal_tech plays no
        // part.
        if (reveal_tech && !forced_unlock) Log.Error($"Reveal tech dialog should be forced, not optional, tech id = {tech.id}");
        if (forced_unlock) Announce(() => Confirm(tech, reveal_tech, show_tech_tree_after, pseudotech));
        else Offer(tech);
    });

    public void OpenAsItemsList(string sub_header_translated, List<Item> items, Action? on_hide = null) => TakeTurn(() =>
    {
        Open();
        SetOnHide(on_hide, true);
        label_header.Text = NQL.L("information");
        WriteSubheader(sub_header_translated);
        label_cost.Node.SetActive(false);
        // Items beyond the number of rows aren't shown, and one that can't be described leaves its
        // row hidden.
        for (var i = 0; i < _unlocks.Count; i++) _unlocks[i].Draw(i < items.Count ? Describe(items[i]) : null, null);
        _dialog_buttons.Set("ok", () => Hide(true), key_1: GameKey.Back);
        LayOut(0);
    });

    protected override bool OnPressedInteraction() => _dialog_buttons.has_one_answer && CloseWhenSeen();

    /// <summary>Whoever waits for an announcement must hear of its end, whatever way the player takes out.</summary>
    public override void OnClosePressed() => _dialog_buttons.Dismiss();

    private static TechUnlock.TechUnlockData? Describe(Item item)
    {
        // An item of several qualities may have no definition itself, so the description is taken
        // from its first quality. The stars below still come from the item's own definition, and
        // are therefore absent in that case.
        var definition = item.definition ?? (item.is_multiquality ? GameBalance.me.GetDataOrNull<ItemDefinition>(item.multiquality_items[0]) : null);
        if (definition is not null)
        {
            var (sprite, stars) = (EasySpritesCollection.GetSprite(item.GetIcon()), item.definition?.TryGetQualitySprite());
            return new() { sprite = sprite, quality_icon = stars, name = item.GetItemName(), description = definition.GetItemDescription(item) };
        }
        Log.Warning($"Item definition is null for id = {item.id}");
        return null;
    }

    private void Announce(Action on_read)
    {
        Sounds.PlaySound("unlock");
        _dialog_buttons.Set("ok", on_read, key_1: GameKey.Select, key_2: GameKey.Back);
        LayOut(0);
    }

    private void Offer(TechDefinition tech)
    {
        var affordable = MainGame.me.save.CanBuyTech(tech.id);
        price_colors.Write(label_cost, tech);
        _dialog_buttons.Set("unlock", () => Buy(tech), "cancel", () => Hide(true), key_1: GameKey.Select, key_2: GameKey.Back);
        // When the price can't be paid, the focus starts on the second answer, "cancel", instead
        // of on "unlock".
        _dialog_buttons.SetEnabled(affordable);
        LayOut(affordable ? 0 : 1);
    }

    private void Confirm(TechDefinition tech, bool reveal_tech, bool show_tech_tree_after, bool pseudotech)
    {
        // Pseudotechs have no entry to change in the save, so for them reading the announcement
        // only closes the window.
        if (!pseudotech)
        {
            if (reveal_tech) MainGame.me.save.RevealHiddenTech(tech.id);
            else MainGame.me.save.UnlockTech(tech.id);
        }
        // The save is changed before this, so that whoever is told of the closing finds the
        // technology unlocked already. The tree opens only once this window is gone.
        Hide(true);
        if (show_tech_tree_after) GUIElements.me.tech_tree.OpenTech(tech.id);
    }

    private void Buy(TechDefinition tech)
    {
        Sounds.PlaySound("research_done");
        MainGame.me.save.BuyTech(tech.id);
        // Comes after the purchase for the same reason as in Confirm.
        Hide(true);
    }

    private void WriteSubheader(string text)
    {
        subheader.Text = text;
        // An empty subheader is switched off, not just left blank.
        subheader.Node.SetActive(text != "");
    }

    private void LayOut(int first_focus)
    {
        // Called last by each way of opening, because fonts, row positions and anchors depend on
        // the texts and on which nodes are active. The focusable items are collected after that,
        // and only then can one of them get the focus.
        NQL.EnsureChildLabelsHasCorrectFont(Node, false);
        table.Reposition();
        UpdateAllAnchors();
        foreach (var button in Node.GetAllBelow<DialogButtonGUI>(true)) button.RestoreHeight();
        CollectFocusable();
        _dialog_buttons.Focus(first_focus);
    }
}
