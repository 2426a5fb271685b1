using System.Reflection;
using System.Text.RegularExpressions;
using Hollowmere.Engine;

namespace Hollowmere.Studio.Check;

/// <summary>What an id can stand for.</summary>
internal enum Target
{
    Item,
    Object,
    Craft,
    Group,
    Zone,
    ProductType,
    Work,
    Buff,
    Perk,
    Technology,
    Job,
    Reservoir,
    PrayEvent,
    Rule,
    Script,
    Sprite,
    Sound,
    Music,
    Text,
}

/// <summary>Which texts of the records are references, and whether their targets exist.</summary>
internal static partial class References
{
    private static readonly Dictionary<(Type, string), Target> Fields = List(
        (typeof(ItemDefinition), Target.Sprite, "icon custom_ovr_icon"),
        (typeof(ItemDefinition), Target.Item, "dur_0_change"),
        (typeof(ItemDefinition), Target.Script, "on_use_script run_script_after_drop"),
        (typeof(ItemDefinition), Target.ProductType, "product_types"),
        (typeof(ItemDefinition), Target.Text, "q_hint"),
        (typeof(ItemDefinition.ItemReplaceData), Target.Item, "replace_id"),
        (typeof(ObjectDefinition), Target.Object, "after_hp_0 npc_alias"),
        (typeof(ChancedStringValue), Target.Object, "_id _id2"),
        (typeof(ObjectDefinition), Target.Craft, "craft_after_hp_0"),
        (typeof(ObjectDefinition), Target.Work, "work"),
        (typeof(ObjectDefinition), Target.Group, "_object_groups _affected_object_groups"),
        (typeof(ObjectDefinition), Target.Zone, "zone_id additional_worldzone_inventories"),
        (typeof(ObjectDefinition), Target.Item, "can_insert_items additional_header_items"),
        (typeof(ObjectDefinition), Target.ProductType, "res_product_types"),
        (typeof(ObjectDefinition), Target.Sprite, "custom_interaction_icon custom_head_spr custom_icon overrode_quality_icon day_icon"),
        (typeof(ObjectDefinition), Target.Script, "attached_script script_after_hp_0"),
        (typeof(ItemDefinition), Target.Sound, "on_use_snd"),
        (typeof(ObjectDefinition), Target.Sound, "work_sfx work_end_sfx drop_sound craft_start_sound"),
        (typeof(ObjectDefinition), Target.Music, "ovr_music"),
        (typeof(ObjectInteractionDefinition), Target.Script, "script"),
        (typeof(ObjectInteractionDefinition), Target.Text, "hint"),
        (typeof(CustomItemInsertion), Target.Item, "item_id"),
        (typeof(ObjectGroupDefinition), Target.Sprite, "tech_icon"),
        (typeof(CraftDefinition), Target.Object, "craft_in change_wgo"),
        (typeof(CraftDefinition), Target.Craft, "craft_after_finish"),
        (typeof(CraftDefinition), Target.Perk, "linked_perks"),
        (typeof(CraftDefinition), Target.Buff, "linked_buffs buff"),
        (typeof(CraftDefinition), Target.PrayEvent, "linked_sub_id"),
        (typeof(CraftDefinition), Target.Sprite, "icon"),
        (typeof(CraftDefinition), Target.Script, "end_script"),
        (typeof(CraftDefinition), Target.Text, "custom_name tab_id"),
        (typeof(ObjectCraftDefinition), Target.Object, "out_obj builder_ids locked_builders_ids"),
        (typeof(VendorDefinition), Target.ProductType, "product_types"),
        (typeof(CountModificator), Target.Item, "item_name"),
        (typeof(ItemModificator), Target.Item, "item_name"),
        (typeof(ExpressionRes), Target.ProductType, "name"),
        (typeof(BuffDefinition), Target.Sprite, "custom_icon"),
        (typeof(PerkDefinition), Target.Sprite, "icon"),
        (typeof(TechDefinition), Target.Craft, "crafts"),
        (typeof(TechDefinition), Target.Group, "works"),
        (typeof(TechDefinition), Target.Perk, "perks"),
        (typeof(TechDefinition), Target.Technology, "_parents"),
        (typeof(TechDefinition), Target.Sprite, "icon"),
        (typeof(WorkerDefinition), Target.Item, "item_overhead item_on_ground"),
        (typeof(WorkerDefinition), Target.Object, "worker_wgo"),
        (typeof(SpawnerDefinition.MobDefinition), Target.Object, "mob_name"),
        (typeof(SpawnerDefinition.MobDefinition), Target.Craft, "craft_name"),
        (typeof(EventDefinition), Target.Item, "drop_item"),
        (typeof(EventDefinition), Target.Object, "spawn_wgo"),
        (typeof(JobAtomDefinition), Target.Job, "job"),
        (typeof(CharDefinition), Target.Job, "jobs_can_do"),
        (typeof(BodyDefinition), Target.Item, "parts_ids linked_item_id"),
        (typeof(SoulDefinition), Target.Item, "parts_ids linked_item_id"),
        (typeof(QuestDefinition), Target.Object, "arrow_wgo_obj_id"),
        (typeof(WorldZoneDefinition), Target.Text, "hud_descr_str gui_descr_str"),
        (typeof(FishDefinition), Target.Item, "item_id"),
        (typeof(FishDefinition.WeightData), Target.Reservoir, "data_name"),
        (typeof(FishDefinition.BaitData), Target.Item, "bait_name"),
        (typeof(TransportPathsDefinition), Target.Zone, "source_zone_id destination_zone_id"),
        (typeof(TransportPathsDefinition), Target.Object, "station_wgo_id"),
        (typeof(TransportPathsDefinition), Target.Item, "transport_items"),
        (typeof(CutscenesDLCDefinition), Target.Item, "item"));

    /// <summary>What the first parameter of a formula's function names.</summary>
    private static readonly Dictionary<string, Target> Functions = new()
    {
        ["AddBuff"] = Target.Buff, ["AddBuffLen"] = Target.Buff, ["RemoveBuff"] = Target.Buff,
        ["BlackList"] = Target.Rule, ["ForceExecute"] = Target.Rule, ["ForceExecuteCond"] = Target.Rule,
        ["UnlockCraft"] = Target.Craft, ["IsCraftUnlocked"] = Target.Craft, ["UnlockAlchemy"] = Target.Craft,
        ["UnlockTech"] = Target.Technology, ["GetZoneQ"] = Target.Zone, ["HasItemInWGO"] = Target.Item,
        ["GetItemPar"] = Target.Item, ["SetItemPar"] = Target.Item, ["GetItemRS"] = Target.Item, ["GetItemWS"] = Target.Item,
    };

    [GeneratedRegex("""(\w+) *\( *(["'])(.*?)\2""")]
    private static partial Regex CallWithText { get; }

    public static IEnumerable<(Target Target, string Id)> IdsIn(string formula)
    {
        foreach (Match call in CallWithText.Matches(formula))
            if (Functions.TryGetValue(call.Groups[1].Value, out var target)) yield return (target, call.Groups[3].Value);
    }

    public static Target? TargetOf(FieldInfo field) =>
        Fields.TryGetValue((field.DeclaringType!, field.Name), out var target) ? target : null;

    public static bool Exists(Target target, string id)
    {
        var balance = GameBalance.me;
        return target switch
        {
            Target.Item => IsRecord<ItemDefinition>(id) || balance.GetItemsOfBaseName(id).Count > 0 || TechDefinition.TECH_POINTS.Contains(id),
            Target.Object => IsRecord<ObjectDefinition>(id),
            Target.Craft => IsRecord<CraftDefinition>(id.TrimStart('@')) || IsRecord<ObjectCraftDefinition>(id.TrimStart('@')),
            Target.Group => IsRecord<ObjectGroupDefinition>(id.TrimStart('@')),
            Target.Zone => IsRecord<WorldZoneDefinition>(id),
            Target.ProductType => IsRecord<ProductTypeDefinition>(id),
            Target.Work => IsRecord<WorkDefinition>(id),
            Target.Buff => IsRecord<BuffDefinition>(id) || IsRecord<ItemDefinition>(id),       // rats take theirs as an item
            Target.Perk => IsRecord<PerkDefinition>(id.TrimStart('@')),
            Target.Technology => IsRecord<TechDefinition>(id),
            Target.Job => balance.jobs_data.Exists(job => job.id == id),
            Target.Reservoir => IsRecord<ReservoirsDefinition>(id),
            Target.PrayEvent => IsRecord<PrayEventDefinition>(id),
            Target.Rule => IsRecord<LogicDefinition>(id),
            Target.Sprite => Sprites.Get(id) != null,
            Target.Sound => Audio.Book.Groups.ContainsKey(id),
            Target.Music => Audio.Book.Find(id) != null,
            _ => HasText(id),
        };
    }

    public static bool HasText(string id) => NQL.cur_lng is { } texts && (texts.dict.ContainsKey(id) || texts.aliases_1.Contains(id));

    private static bool IsRecord<T>(string id) where T : BalanceBaseObject => GameBalance.me.GetDataOrNull<T>(id) != null;

    private static Dictionary<(Type, string), Target> List(params (Type Owner, Target Target, string Names)[] fields) =>
        fields.SelectMany(f => f.Names.Split(' ').Select(name => ((f.Owner, name), f.Target))).ToDictionary();
}
