/*
 * Works out a rat's speed and obedience from its definition and the buffs directly inside it, and
 * stores both as parameters. The stored values do not follow the inventory by themselves:
 * CalcRatParams has to run after a change before they are read. GetRatDescription does so itself,
 * and thus writes to the item.
 */
using System.Globalization;
using Hollowmere.Engine;

namespace Hollowmere;

// A rat for the races: what it was fed lies inside it and makes it faster or more obedient.
public partial class Item
{
    public void CalcRatParams()
    {
        if (definition is not { type: ItemDefinition.ItemType.Rat } rat)
        {
            Log.Warning($"Trying to calc Rat params on non-Rat item: \"{id}\"");
            return;
        }
        // Starts from the definition and not from the stored result, so repeated calls do not pile
        // up.
        var (speed, speed_factor) = (rat.rat_speed, 1f);
        var (obedience, obedience_factor) = (rat.rat_obedience, 1f);
        foreach (var entry in inventory)
        {
            if (entry?.definition is not { type: ItemDefinition.ItemType.RatBuff } buff) continue;
            speed += buff.rat_speed_add;
            obedience += buff.rat_obedience_add;
            speed_factor *= buff.rat_speed_multiply;
            obedience_factor *= buff.rat_obedience_multiply;
        }
        // Additions come before all factors, so feeding order does not matter: base 10, plus 2,
        // times 1.5 gives 18.
        SetParam(RAT_SPEED, speed * speed_factor);
        SetParam(RAT_OBEDIENCE, obedience * obedience_factor);
    }

    /// <summary>
    /// A rat without buffs gives an empty list; null means that this is no rat.
    /// </summary>
    public List<Item>? GetAllRatBuffs()
    {
        if (definition is { type: ItemDefinition.ItemType.Rat }) return inventory.FindAll(entry => entry?.definition is { type: ItemDefinition.ItemType.RatBuff });
        Log.Error($"FATAL ERROR: trying to get rat buffs from non-rat item! id = {id}");
        return null;
    }

    public string GetRatDescription(bool include_base = false)
    {
        CalcRatParams();
        return Line("Speed", RAT_SPEED, definition?.rat_speed, SnorvConsts.RAT_SPEED_ICON) + "\n"
            + Line("Obedience", RAT_OBEDIENCE, definition?.rat_obedience, SnorvConsts.RAT_OBEDIENCE_ICON);

        string Line(string title, string param_name, float? base_value, string icon)
        {
            var of_its_kind = include_base ? string.Create(CultureInfo.InvariantCulture, $" ({base_value})") : "";
            return NQL.Labelled(NQL.L(title), string.Create(CultureInfo.InvariantCulture, $"{MathF.Round(GetParam(param_name), 1)}{of_its_kind} {icon}"));
        }
    }
}
