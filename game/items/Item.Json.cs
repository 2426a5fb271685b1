using System.Text.Json;

namespace Hollowmere;

// The text form in which templates and old saves keep items. What is inside stands as texts within a text.
public partial class Item
{
    /// <summary>Contents below this depth are left out.</summary>
    private const int MAX_SERIALIZE_DEPTH = 3;

    public string ToJSON(int ser_depth = 0)
    {
        return JsonText.Write(json =>
        {
            json.WriteStartObject();
            json.WriteString("id", id);
            json.WriteNumber("value", value);
            json.WriteExpression("min_value", min_value);
            json.WriteExpression("max_value", max_value);
            json.WriteNumber("linked_id", linked_id);
            json.WriteExpression("self_chance", self_chance);
            json.WriteExpression("common_chance", common_chance);
            json.WriteNumber("chance_group", chance_group);
            json.WriteBoolean("is_unique", is_unique);
            json.WriteStrings("multiquality_items", multiquality_items);
            json.WriteNumber("equipped_as", (int)equipped_as);
            json.WriteString("drop_zone_id", drop_zone_id);
            json.WriteNumber("worker_unique_id", worker_unique_id);
            json.WriteParameters("_params", _params);
            json.WriteNumber("_serialize_depth", ser_depth);
            json.WriteString("_serialized_data", InventoryToJSON(ser_depth));
            json.WriteString("sub_name", sub_name);
            json.WriteEndObject();
        });
    }

    /// <summary>Lenient: what is missing or no text of an item keeps the values of an empty one.</summary>
    public static Item FromJSON(string text)
    {
        var item = new Item();
        if (JsonText.Parse(text) is not { ValueKind: JsonValueKind.Object } json) return item;
        json.Read("id", ref item.id);
        json.Read("value", ref item.value);
        json.Read("min_value", ref item.min_value);
        json.Read("max_value", ref item.max_value);
        json.Read("linked_id", ref item.linked_id);
        json.Read("self_chance", ref item.self_chance);
        json.Read("common_chance", ref item.common_chance);
        json.Read("chance_group", ref item.chance_group);
        json.Read("is_unique", ref item.is_unique);
        json.Read("multiquality_items", ref item.multiquality_items);
        json.Read("equipped_as", ref item.equipped_as);
        json.Read("drop_zone_id", ref item.drop_zone_id);
        json.Read("worker_unique_id", ref item.worker_unique_id);
        json.Read("_params", ref item._params);
        json.Read("sub_name", ref item.sub_name);
        var contents = "";
        json.Read("_serialized_data", ref contents);
        item.InventoryFromJSON(contents);
        return item;
    }

    private string InventoryToJSON(int ser_depth)
    {
        if (ser_depth > MAX_SERIALIZE_DEPTH || inventory.Count == 0) return "";
        return JsonText.Write(json =>
        {
            json.WriteStartArray();
            foreach (var entry in inventory) json.WriteStringValue((entry ?? empty).ToJSON(ser_depth + 1));
            json.WriteEndArray();
        });
    }

    private void InventoryFromJSON(string text)
    {
        if (JsonText.Parse(text) is not { ValueKind: JsonValueKind.Array } entries) return;
        foreach (var entry in entries.EnumerateArray())
        {
            if (entry.ValueKind == JsonValueKind.String) inventory.Add(FromJSON(entry.GetString()!));
        }
    }
}
