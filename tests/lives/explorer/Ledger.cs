namespace Hollowmere.Tests.Exploration;

/// <summary>
/// Counts everything that there is, wherever it lies. What may have come and gone since the last look follows from what was
/// made, built, felled and eaten meanwhile. The stars of a thing are left out: "carrot:2" is a carrot.
/// </summary>
internal sealed class Ledger : IDisposable
{
    /// <summary>Luck and skill give more than a recipe says.</summary>
    private const int LUCK = 3;

    /// <summary>He stands in the world, or is carried.</summary>
    private const string LABOURER = "labourer";

    private const string BODY = "body";

    /// <summary>It comes out of the ground, nobody pockets it, a recipe is found at work, a sermon is paid when its story ends, a labourer brings his pack, the camp is only as happy as it has room to be, and a bed in a tent is no thing.</summary>
    private static readonly string[] uncounted = ["water", "fire", "note", "faith", "refugee_tent_place_available_item", "refugee_tent_place_busy_item", Worker.BACKPACK_ID, "refugee_happiness_item"];

    private const int MOST_PARTS = 10;

    private readonly Dictionary<string, (int Least, int Most)> _changes = [];
    private readonly HashSet<string> _parts = [];

    /// <summary>What lies ready where something is made, such as the ingredients of a mixture that nobody has tried yet.</summary>
    private readonly Dictionary<string, int> _at_work = [];
    private Dictionary<string, int> _known = [];
    private float _takings;

    public Ledger() => Stats.reported += Enter;

    public void Dispose() => Stats.reported -= Enter;

    public void Begin()
    {
        _changes.Clear();
        (_known, _takings) = (Count(), Takings);
    }

    public void Check()
    {
        var now = Count();
        var (guests, burnt) = (now.GetValueOrDefault(BODY) - _known.GetValueOrDefault(BODY), -_changes.GetValueOrDefault(BODY).Least);
        foreach (var part in _parts) Change(part, (Math.Min(0, guests) - burnt) * MOST_PARTS, (Math.Max(0, guests) + burnt) * MOST_PARTS);          // one may be burnt while another is brought
        if (Takings > _takings) foreach (var drink in MainGame.me.save.players_tavern_engine.ITEMS_SELLING_IN_TAVERN) Change(Plain(drink), -_known.GetValueOrDefault(Plain(drink)), 0);
        foreach (var kind in GameBalance.me.items_data) if (kind.dur_0_change != "") Rot(Plain(kind.id), Plain(kind.dur_0_change), now);
        var wrong = now.Keys.Union(_known.Keys).Where(id => !IsExplained(id, now.GetValueOrDefault(id) - _known.GetValueOrDefault(id))).Order(StringComparer.Ordinal).ToList();
        var found = string.Join(", ", wrong.Select(id => $"{_known.GetValueOrDefault(id)} {id} became {now.GetValueOrDefault(id)}"));
        Begin();
        if (found != "") throw new Fault("ledger", found);
    }

    /// <summary>What is missing of it may be found as what it turns into, also where new ones of it have come meanwhile.</summary>
    private void Rot(string id, string into, Dictionary<string, int> now)
    {
        var (left, change) = (_known.GetValueOrDefault(id) - now.GetValueOrDefault(id), _changes.GetValueOrDefault(id));
        var more = now.GetValueOrDefault(into) - _known.GetValueOrDefault(into) - _changes.GetValueOrDefault(into).Most;
        var rotten = Math.Min(more, left + change.Most);
        if (id == into || rotten <= 0 || rotten < left + change.Least) return;
        Change(id, -rotten, 0);
        Change(into, 0, rotten);
    }

    private bool IsExplained(string id, int change)
    {
        var (least, most) = _changes.GetValueOrDefault(id);
        return uncounted.Contains(id) || change >= least && change <= most;
    }

    private void Enter(string report)
    {
        switch (report.Split(':'))
        {
            case ["Craft", var id, "Finished"]: EnterCraft(GameBalance.me.craft_data.Find(craft => craft.id.Replace(':', '_') == id) ?? GameBalance.me.craft_obj_data.Find(craft => craft.id.Replace(':', '_') == id)); break;
            case ["Build", var id]: Lose(GameBalance.me.craft_obj_data.Find(craft => craft.out_obj == id && craft.id.StartsWith("p:"))?.needs); break;
            case ["TakeDown", var id]:
                Gain(BuildModeLogics.GetObjectRemoveCraftDefinition(id)?.output);
                Gain(BuildModeLogics.GetObjectPutCraftDefinition(id)?.needs);
                break;
            case ["HP", "ZeroHP", var id]: Gain(GameBalance.me.GetDataOrNull<ObjectDefinition>(id)?.drop_items); break;
            case ["Item", "Use", .. var id]:
                Change(id[0], -1, 0);
                Gain(GameBalance.me.GetDataOrNull<ItemDefinition>(string.Join(':', id))?.drop_on_use);
                break;
        }
    }

    private void EnterCraft(CraftDefinition? craft)
    {
        if (craft is null) return;
        foreach (var used in (List<Item>[])[craft.needs, craft.needs_from_wgo, craft.item_needs]) Lose(used);
        if (craft.needs.Count == 0) foreach (var (id, count) in _at_work) Change(id, -count, 0);
        foreach (var made in (List<Item>[])[craft.output, craft.output_to_wgo, craft.output_to_wgo_on_start, craft.item_output]) Gain(made);
    }

    private void Lose(List<Item>? items)
    {
        foreach (var item in items ?? []) Change(Plain(item.id), -item.value, 0);
    }

    private void Gain(List<Item>? items)
    {
        foreach (var item in items ?? [])
            if (item is { value: < 0, max_value: null }) Change(Plain(item.id), item.value, 0);
            else Change(Plain(item.id), 0, LUCK * Math.Max(item.value, (int)(item.max_value?.EvaluateFloat() ?? 1)));
    }

    private void Change(string id, int least, int most)
    {
        var known = _changes.GetValueOrDefault(id);
        _changes[id] = (known.Least + least, known.Most + most);
    }

    /// <summary>What the guests of the inn have drunk is paid into its cashbox.</summary>
    private static float Takings => WorldMap.GetWorldGameObjectByCustomTag("tavern_cashbox", ignore_not_found_error: true)?.GetParam("money") ?? 0;

    private static string Plain(string id) => id.Split(':')[0];

    private Dictionary<string, int> Count()
    {
        var all = new Dictionary<string, int>();
        _at_work.Clear();
        foreach (var wgo in WorldMap.objs)
        {
            if (wgo == null || wgo.is_removed || wgo.obj_def?.IsNPC() == true && !wgo.IsWorker()) continue;
            if (wgo.IsWorker() && !wgo.IsInvisibleWorker() && !WorldMap.IsInStock(wgo)) all[LABOURER] = all.GetValueOrDefault(LABOURER) + 1;
            Add(wgo.data.inventory);
            Add(wgo.data.secondary_inventory);
            foreach (var reserve in wgo.components.craft.SerializeCraft().reserves ?? [])
            {
                foreach (var item in reserve.ingredients ?? []) _at_work[Plain(item.id)] = _at_work.GetValueOrDefault(Plain(item.id)) + item.value;
                foreach (var kept in (List<Item>?[])[reserve.ingredients, reserve.from_station, reserve.from_contents]) Add(kept);
                Add([reserve.worn, reserve.subject]);
            }
        }
        Add([Senses.Body.GetOverheadItem()]);
        Add(GUIElements.me.vendor.trading?.player_offer.inventory);
        Add(DropsList.me.drops.Where(static drop => drop != null && !drop.is_collected).Select(static drop => drop.res));
        return all;

        void Add(IEnumerable<Item?>? items, bool in_body = false)
        {
            foreach (var item in items ?? [])
            {
                if (item is null || item.IsEmpty() || item.is_tech_point) continue;
                if (item.is_worker)
                {
                    all[LABOURER] = all.GetValueOrDefault(LABOURER) + 1;          // what he is made of lies in his figure
                    continue;
                }
                all[Plain(item.id)] = all.GetValueOrDefault(Plain(item.id)) + item.value;
                var is_part = in_body || item.id == BODY;
                if (is_part) _parts.Add(Plain(item.id));
                Add(item.inventory, is_part);
            }
        }
    }
}
