using Hollowmere.Engine;

namespace Hollowmere;

public sealed partial class SoulDefinition : BalanceBaseObject
{
    private const int SINS_ROOM = 99;

    /// <summary>The sins it carries.</summary>
    [Names(Target.Item)] public List<string> parts_ids = [];
    public int tier;
    [Names(Target.Item)] public string linked_item_id = "";

    /// <summary>A soul with its sins in it.</summary>
    public Item GenerateSoulItem()
    {
        var soul = new Item(linked_item_id, 1) { inventory_size = SINS_ROOM };
        foreach (var part in parts_ids) soul.inventory.Add(new Item(part, 1));
        soul.AddToParams("sins_count", parts_ids.Count);
        Log.Info($"Created soul: {id}");
        return soul;
    }

    /// <summary>By the id of the fault, which may name a depth after a colon.</summary>
    public static string GetOrganOf(string fault) => fault.Split(':')[0] switch
    {
        "sin_greed" => "flesh",
        "sin_sloth" => "brain",
        "sin_lust" => "heart",
        "sin_pride" => "skin",
        "sin_wrath" => "blood",
        "sin_envy" => "intestine",
        "sin_gluttony" => "fat",
        _ => "",
    };

    /// <summary>The organs that knew a fault bear at least its skulls, so that they can answer it in full.</summary>
    public static void LeaveTraces(Item soul, Item body)
    {
        foreach (var fault in soul.inventory)
        {
            var organ = GetOrganOf(fault.id);
            if (body.inventory.Find(part => part.id.Split(':')[0] == organ) is not { } knew) continue;
            knew.SetItemID(OrganGrades.Name(organ, Math.Max(knew.GetRedSkullsValue(), fault.GetRedSkullsValue()), Math.Max(knew.GetWhiteSkullsValue(), fault.GetWhiteSkullsValue())));
        }
    }
}
