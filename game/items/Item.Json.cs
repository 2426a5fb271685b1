/*
 * Turns an item into JSON text and back by way of TextForm, a plain copy of its stored members.
 * ToForm writes the contents by calling ToJSON on the entries one depth further on, and the list
 * of their texts is stored as a single text; FromForm reverses this through FromJSON. A text that
 * cannot be parsed is logged and replaced by defaults, so loading goes on. RegisterJSON gives
 * PlainJson the same two conversions, starting at depth 0.
 */
using System.Text.Json;
using Hollowmere.Engine;

namespace Hollowmere;

// The text form in which templates and old saves keep items. What is inside stands as texts within a text.
public partial class Item
{
    /// <summary>Contents below this depth are left out.</summary>
    private const int MAX_SERIALIZE_DEPTH = 3;

    /// <summary>Items within other records have the same form.</summary>
    internal static void RegisterJSON() => PlainJson.Form<Item, TextForm>(item => item.ToForm(0), FromForm);

    public string ToJSON(int ser_depth = 0) => PlainJson.Write(ToForm(ser_depth));

    private TextForm ToForm(int ser_depth) => new()
    {
        id = id,
        value = value,
        min_value = min_value ?? new(),
        max_value = max_value ?? new(),
        linked_id = linked_id,
        self_chance = self_chance ?? new(),
        common_chance = common_chance ?? new(),
        chance_group = chance_group,
        is_unique = is_unique,
        multiquality_items = multiquality_items,
        equipped_as = equipped_as,
        drop_zone_id = drop_zone_id,
        worker_unique_id = worker_unique_id,
        _params = _params,
        _serialize_depth = ser_depth,
        _serialized_data = InventoryToJSON(ser_depth),
        sub_name = sub_name,
    };

    /// <summary>What the text lacks keeps the value of an empty item; a text that is no item gives one.</summary>
    public static Item FromJSON(string text) => FromForm(Read<TextForm>(text) ?? new());

    private static Item FromForm(TextForm stored) => new(stored.id, stored.value)
    {
        min_value = Present(stored.min_value),
        max_value = Present(stored.max_value),
        linked_id = stored.linked_id,
        self_chance = Present(stored.self_chance),
        common_chance = Present(stored.common_chance),
        chance_group = stored.chance_group,
        is_unique = stored.is_unique,
        multiquality_items = stored.multiquality_items,
        equipped_as = stored.equipped_as,
        drop_zone_id = stored.drop_zone_id,
        worker_unique_id = stored.worker_unique_id,
        _params = stored._params,
        inventory = (Read<List<string>>(stored._serialized_data) ?? []).ConvertAll(FromJSON),
        sub_name = stored.sub_name,
    };

    /// <summary>
    /// From depth 0, entries are written at depths 1 to 4; at 4 the check 4 &gt; 3 stops the
    /// descent, so those items are kept without their contents. A null entry is written as an empty
    /// item, which keeps the positions of the others.
    /// </summary>
    private string InventoryToJSON(int ser_depth) => ser_depth > MAX_SERIALIZE_DEPTH || inventory.Count == 0
        ? ""
        : PlainJson.Write(inventory.ConvertAll(entry => (entry ?? empty).ToJSON(ser_depth + 1)));

    /// <summary>
    /// Null tells the caller to use its default. A malformed contents text therefore costs an item
    /// its contents but not its other members, and a malformed entry becomes an empty item among
    /// intact neighbours. Exceptions other than JsonException pass through.
    /// </summary>
    private static T? Read<T>(string text) where T : class, new()
    {
        try
        {
            return PlainJson.Read<T>(text);
        }
        catch (JsonException error)
        {
            Log.Warning($"A text is no item: {error.Message}");
            return null;
        }
    }

    /// <summary>
    /// Reverses the "?? new()" in ToForm: a blank expression becomes null again, so a missing one
    /// survives the round trip as missing.
    /// </summary>
    private static SmartExpression? Present(SmartExpression expression) => expression.has_expression ? expression : null;

    /// <summary>The members of the text in their order.</summary>
    private sealed class TextForm
    {
        public string id = EMPTY_ID;
        public int value = NONE;
        public SmartExpression min_value = new();
        public SmartExpression max_value = new();
        public int linked_id = NONE;
        public SmartExpression self_chance = new();
        public SmartExpression common_chance = new();
        public int chance_group = NO_GROUP;
        public bool is_unique;
        public List<string> multiquality_items = [];
        public ItemDefinition.EquipmentType equipped_as;
        public string drop_zone_id = "";
        public long worker_unique_id = NONE;
        public GameRes _params = new() { durability = 1 };
        /// <summary>
        /// Written but not used by FromForm; the depth is counted afresh at the next writing.
        /// </summary>
        public int _serialize_depth;
        public string _serialized_data = "";
        public string sub_name = "";
    }
}
