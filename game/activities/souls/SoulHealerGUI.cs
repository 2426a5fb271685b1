/*
 * Runs the healer's window, where organs are set against the faults of a soul. Open binds the
 * healer and its cells; Redraw then draws the organs, works out sins_heal_rate and hands it to
 * SoulHealingWidget, which shows the loss and starts the craft. Organs and soul live in the
 * healer's inventory, so a change is written there first and Redraw follows. A SinItem's position
 * in _sin_items is also the inventory slot of its organ, so reordering that list would mix up the
 * organs.
 */
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// Each fault of a soul is set against the organ that knows it. The better the skulls of both agree, the less the soul
/// loses. Slots 0 to 6 of the healer hold the organs, by the places of the cells; the next one holds the soul.
/// </summary>
public sealed class SoulHealerGUI : StationGUI
{
    [Names(Target.Script)] private const string LAST_WORDS = "soul_healed";

    [Content] private UniversalObjectInfoGUI? _universal_info;
    [Content] private SoulHealingWidget _soul_healing_widget = null!;
    [Content] private List<SinItem> _sin_items = [];

    public SoulHealingWidget soul_healing_widget => _soul_healing_widget;
    public float sins_heal_rate { get; private set; }

    public override void Init()
    {
        _soul_healing_widget.Init();
        _soul_healing_widget.ON_GUI_ITEM_CHANGE += () =>
        {
            // Redraw comes first because next_to_focus depends on whether the heal button is
            // usable, which is decided while drawing.
            Redraw();
            FocusAgain(_soul_healing_widget.next_to_focus);
        };
        base.Init();
    }

    public override void Open(WorldGameObject obj)
    {
        if (is_shown || obj.components.craft.is_crafting) return;
        if (SoulHealingWidget.FindSoul(obj) is { id: SoulHealingWidget.HEALED } || TakeBack(obj))
        {
            obj.AttachFlowScript(LAST_WORDS);           // nobody was there when he had finished, and the game was left
            return;
        }
        Open();
        station = obj;
        for (var i = 0; i < _sin_items.Count; i++)
        {
            // The lambda below needs its own copy: a for loop has one i for all rounds, so each
            // cell would otherwise report the final count as its place.
            var (sin, place) = (_sin_items[i], i);
            var is_open = sin.IsSinUnlocked(obj);
            sin.Node.SetActive(is_open);
            if (!is_open) continue;
            sin.item_cell_gui.InitInputBehaviour();
            sin.item_cell_gui.InitTooltips();
            sin.item_cell_gui.SetCallbacks(OnItemSinOver, null, _ => OnItemSinPress(place));
        }
        _universal_info.Alive()?.Draw(obj.GetUniversalObjectInfo());
        Redraw();
        FocusWhenDrawn();
        OnItemSinOver(_sin_items[0].item_cell_gui);
    }

    /// <summary>Older rings could be taken down while somebody was in them. He has been about since, and still wants to say it.</summary>
    private static bool TakeBack(WorldGameObject ring)
    {
        // Only an empty place is filled, so a soul already in the ring is never pushed out.
        // TakeAny removes the healed soul from its store at once; the lines below must put it into
        // the ring, or it would be lost.
        if (SoulHealingWidget.FindSoul(ring) is not null || SoulPicks.TakeAny(ring, SoulHealingWidget.HEALED) is not { } healed) return false;
        // The healed soul stands on both sides, as it carries the count of sins itself. With 3
        // sins and an increase_sin_shard_drop of 1 this gives 3 + 3 * 1 = 6; with durability 0 it
        // gives 0.
        ring.SetParam("sin_shards", SoulsHelper.CountShards(healed, healed));
        // The first kind with as many parts as the soul has sins is stored counting from 1.
        // FindIndex gives -1 for no match, which becomes 0.
        ring.SetParam("last_soul", 1 + GameBalance.me.souls_data.FindIndex(kind => kind.parts_ids.Count == healed.GetParamInt(SoulsHelper.SOULS_SINS_COUNT_RES)));
        ring.data.AddItemByIndex(healed, SoulHealingWidget.SOUL_ITEM_IN_INVENTORY_INDEX);
        return true;
    }

    public override void OnAboveWindowClosed() => FocusOnLastUsed();

    public override void Hide(bool play_hide_sound = true)
    {
        if (is_shown && GlobalCraftControlGUI.is_global_control_active) GlobalCraftControlGUI.Reopen();
        // Redraw and Insert return when station is null, so an organ picked after closing isn't
        // taken from its store.
        station = null;
        base.Hide(play_hide_sound);
    }

    public void Redraw()
    {
        if (station is not { } healer) return;
        for (var i = 0; i < _sin_items.Count; i++)
            if (_sin_items[i].Node.ActiveSelf) _sin_items[i].Draw(healer.data.GetItemByIndex(i) is { } organ && organ.IsNotEmpty() ? organ : null);
        DrawLabelsAndCalculateHealRate();
        _soul_healing_widget.Draw(healer, _sin_items, sins_heal_rate);
    }

    /// <summary>The mean over the faults that the soul has.</summary>
    public void DrawLabelsAndCalculateHealRate()
    {
        var soul = SoulHealingWidget.FindSoul(station!);
        var (rate, counted) = (0f, 0);
        for (var i = 0; i < _sin_items.Count; i++)
        {
            var sin = _sin_items[i];
            // A fault whose cell is still locked doesn't enter the mean.
            if (!sin.IsSinUnlocked(station!)) continue;
            var organ = station!.data.GetItemByIndex(i) ?? Item.empty;
            var fault = soul is null ? null : SinItem.GetSinItemByTypeFromItem(sin.item_type, soul);
            SetParamAccordingSinPart(sin, fault is null ? 0 : 1);
            // Without a fault or an organ its skulls count as 0, and negative values of an organ
            // are raised to 0.
            sin.SetSinValuesInSkulls(fault?.GetRedSkullsValue() ?? 0, fault?.GetWhiteSkullsValue() ?? 0, Math.Max(0, organ.GetRedSkullsValue()), Math.Max(0, organ.GetWhiteSkullsValue()));
            if (fault is null) continue;
            counted++;
            rate += sin.GetHealRate();
        }
        // Faults rated 1 and 0.5 give 1.5 / 2 = 0.75, from which GetLoss makes 0.25 * 0.5 = 0.125.
        // With nothing counted the rate stays 0, where a division would give NaN.
        sins_heal_rate = counted > 0 ? rate / counted : rate;
    }

    /// <summary>
    /// The parameter's name is the sin type in lower case; the invariant form keeps it the same
    /// under every system language.
    /// </summary>
    public void SetParamAccordingSinPart(SinItem sin_item, float value) => station!.SetParam(sin_item.item_type.ToString().ToLowerInvariant(), value);

    private void OnItemSinOver(BaseItemCellGUI cell) =>
        button_tips?.Print(GameKeyTip.Select(cell.id_empty ? "select" : "change", gamepad_only: !shows_focus), GameKeyTip.Close(gamepad_only: false));

    private void OnItemSinPress(int place)
    {
        if (!is_shown_and_top) return;
        FocusAgain(_sin_items[place].item_cell_gui.gamepad_item);
        var organ = _sin_items[place].GetOrganId();
        // A filled cell only gives its organ back; another press is needed to choose a new one.
        if (station!.data.GetItemByIndex(place) is { } inserted && inserted.IsNotEmpty())
        {
            station.data.RemoveItemByIndex(place);
            SoulPicks.GiveBack(station, inserted);
            SetParamIsOrganInserted(organ, 0);
            Redraw();
            FocusOnLastUsed();
            return;
        }
        // What counts is the id up to the first colon, so "heart" and "heart:2" both fit the organ
        // "heart".
        SoulPicks.Open(station, item => item.definition is { type: ItemDefinition.ItemType.BodyUniversalPart } && item.id.Split(':')[0] == organ, item => Insert(item, organ, place));
    }

    private void Insert(Item item, string organ, int place)
    {
        // Takes one piece and leaves the rest of a stack where it was. If the item is in no store
        // any more, the cell stays empty.
        if (station is not { } healer || SoulPicks.Take(healer, item, 1) is not { } taken) return;
        taken.equipped_as = ItemDefinition.EquipmentType.None;
        healer.data.AddItemByIndex(taken, place);
        SetParamIsOrganInserted(organ, 1);
        Redraw();
        FocusOnLastUsed();
    }

    private void SetParamIsOrganInserted(string organ, float value) => station!.SetParam($"is_{organ}_inserted", value);
}
