using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere.Tests;

/// <summary>Finds out from the balance how a thing can be had, and gets it: from a chest, by gathering, making or buying.</summary>
internal static class Supplies
{
    private const int MOST_ROUNDS = 40, PATIENCE = 2;

    /// <summary>Nobody goes down into a cellar for a stone that lies about there.</summary>
    private const float A_WALK = 60 * SnorvConsts.GRID_SIZE;

    private static readonly Dictionary<string, string> stores = new() { ["wood"] = "mf_timber_1", ["stone"] = "mf_stones_1", ["marble"] = "mf_stones_1", ["ore_metal"] = "mf_ore_1_complete" };

    /// <summary>What he is getting already, so that no recipe needs itself.</summary>
    private static readonly Stack<string> wanted = new();

    public static void Have(string id, int count = 1)
    {
        for (var round = 0; Senses.Has(id) < count; round++)
        {
            var before = Senses.Has(id);
            Get(id, count, Senses.Has);
            if (Senses.Has(id) <= before || round > MOST_ROUNDS) throw new Cannot($"{id} doesn't come into his pockets");
        }
    }

    /// <summary>From a shop, unless it lies in a chest already.</summary>
    public static void HaveBought(string id, int count)
    {
        if (Senses.Has(id) < count)
            try { TakeFromChest(id, count, Senses.Has); }
            catch (Cannot why) { Log.Info(why.Message); }
        if (Senses.Has(id) < count) Shop.Buy(id, count, Senses.Has);
    }

    /// <summary>Enough for a recipe, wherever the station finds it.</summary>
    public static void HaveAt(WorldGameObject station, Item need)
    {
        for (var in_vain = 0; Store(need.id) < need.value;)
        {
            var before = Store(need.id);
            Get(need.id, need.value, Store);
            if (Senses.Carried == need.id) Stow(need.id, station);
            if (Store(need.id) <= before && ++in_vain > PATIENCE) throw new Cannot($"{need.id} never gets more at {station.obj_id}");
        }

        int Store(string id) => Senses.Sorts(id).Sum(sort => station.GetMultiInventory(include_toolbelt: true).GetTotalCount(sort));
    }

    private static void Get(string id, int count, Func<string, int> has)
    {
        if (GameBalance.me.GetDataOrNull<ItemDefinition>(id) is null) id += ":1";           // the plainest sort will do
        if (wanted.Contains(id)) throw new Cannot($"{id} needs itself");
        wanted.Push(id);
        var reasons = new List<string>();
        try
        {
            foreach (var way in (Action<string, int, Func<string, int>>[])[TakeFromChest, Gather, Make, Shop.Buy])
            {
                try
                {
                    way(id, count, has);
                    return;
                }
                catch (Cannot why) { reasons.Add(why.Message); }
            }
        }
        finally { wanted.Pop(); }
        throw new Cannot($"no {id}: {string.Join("; ", reasons.Where(static reason => reason != ""))}");
    }

    private static void TakeFromChest(string id, int count, Func<string, int> has)
    {
        if (has != Senses.Has) throw new Cannot("");            // the station takes it from there itself
        foreach (var chest in Senses.Find(wgo => wgo.obj_def?.interaction_type == ObjectDefinition.InteractionType.Chest && wgo.data.GetTotalCount(id, true) > 0))
        {
            Chest.Take(chest, id);
            return;
        }
        throw new Cannot("");
    }

    /// <summary>Chops, digs and picks whatever drops it.</summary>
    private static void Gather(string id, int count, Func<string, int> has)
    {
        if (Senses.Lying(what => what == id).FirstOrDefault() is { is_big: true } lying && Vector2.Distance(lying.Node.Position, Senses.Keeper.pos) < A_WALK)
        {
            Hands.Lift(lying);
            return;
        }
        var before = has(id);
        var (tried, reason) = (0, "");
        foreach (var source in Senses.Find(wgo => wgo.obj_def is { } kind && Drops(kind, id) && MainGame.me.save.IsWorkAvailible(kind)).OrderBy(HasTool))
        {
            if (++tried > 4) break;
            var kind = source.obj_id;
            try { Hands.Work(source, () => source == null || source.is_removed || source.obj_id != kind || has(id) > before); }     // a pit is never empty
            catch (Cannot why)                          // there may be a goose
            {
                reason = why.Message;
                continue;
            }
            if (Senses.Lying(what => what == id).FirstOrDefault() is { is_big: true } fallen) Hands.Lift(fallen);
            if (has(id) > before || Senses.Carried == id) return;
        }
        throw new Cannot(tried == 0 ? "" : $"nothing that drops {id} is to be had: {reason}");
    }

    private static bool Drops(ObjectDefinition kind, string id) =>
        kind.hp.has_expression && kind.drop_items.Exists(item => item.id == id) && !kind.tool_actions.no_actions;

    /// <summary>What he can work at as he is goes first.</summary>
    private static int HasTool(WorldGameObject source) => Senses.Body.components.interaction.GetWorkToolTypeForObj(source) is null ? 1 : 0;

    public static void NeedTool(WorldGameObject source)
    {
        if (HasTool(source) == 0) return;
        var type = source.obj_def!.tool_actions.action_tools[0];
        var tool = GameBalance.me.items_data.Find(item => item.type == type) ?? throw new Cannot($"there is no {type}");
        HaveAnother(tool.id);
    }

    /// <summary>A broken one is of no use.</summary>
    public static void HaveAnother(string tool) => Have(tool, Senses.Has(tool) + 1);

    public static void Make(string id) => Make(id, 1, Senses.Has);

    private static void Make(string id, int count, Func<string, int> has)
    {
        var reasons = new List<string>();
        foreach (var craft in GameBalance.me.craft_data)
        {
            if (!Senses.Knows(craft) || craft.is_auto && craft.needs_from_wgo.Count > 0 || !craft.output.Exists(item => item.id == id)) continue;
            try
            {
                if (craft.craft_type == CraftDefinition.CraftType.MixedCraft)
                {
                    Mixer.Mix(craft.needs.Select(static need => need.id).ToArray());
                    return;
                }
                if (craft.craft_type == CraftDefinition.CraftType.AlchemyDecompose) Study(craft.needs[0].id);
                var station = FindStation(craft);
                foreach (var need in craft.needs.Concat(craft.needs)) HaveAt(station, need);            // twice: the story takes the paper that was meant for the sermon
                Workshop.Make(craft, station);
                return;
            }
            catch (Cannot why) { reasons.Add(why.Message); }
        }
        throw new Cannot(string.Join("; ", reasons));
    }

    /// <summary>Nobody takes apart what he has never looked at.</summary>
    private static void Study(string id)
    {
        if (MainGame.me.save.IsSurveyComplete(CraftDefinition.CraftSubType.Alchemy, id) || GameBalance.me.GetDataOrNull<CraftDefinition>("surv:" + id) is not { } survey) return;
        Have(id);
        Workshop.Make(survey, FindStation(survey));
    }

    /// <summary>The nearest one, or a new one.</summary>
    private static WorldGameObject FindStation(CraftDefinition craft)
    {
        if (Nearest() is { } station) return station;
        Builder.Put(craft.craft_in[0]);
        return Nearest() ?? throw new Cannot($"there is no {craft.craft_in[0]}");

        WorldGameObject? Nearest() => Senses.Find(wgo => craft.craft_in.Contains(wgo.obj_id) && wgo.obj_def!.interaction_type == ObjectDefinition.InteractionType.Craft).FirstOrDefault();
    }

    /// <summary>What is too big for a pocket goes into the station's own store or one near it.</summary>
    private static void Stow(string id, WorldGameObject station)
    {
        List<string> zones = [station.GetMyWorldZoneId(), .. station.obj_def!.additional_worldzone_inventories];
        if (Store() is null && stores.GetValueOrDefault(id) is { } kind) Builder.Put(kind);
        Hands.PutInto(Store() ?? throw new Cannot($"nowhere near {station.obj_id} is room for {id}"));

        WorldGameObject? Store() => Senses.Find(wgo => wgo.obj_def is { can_insert_items: { } fits } kind && fits.Contains(id) && zones.Contains(wgo.GetMyWorldZoneId()) && wgo.data.GetTotalCount(id, true) < kind.can_insert_items_limit).FirstOrDefault();
    }
}
