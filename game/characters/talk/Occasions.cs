using System.Numerics;

namespace Hollowmere;

/// <summary>When a remark fits. A new occasion is a line here; "rain_before" means both.</summary>
internal static class Occasions
{
    /// <summary>The day that no number counts. Nothing else is said on it.</summary>
    [Names(Target.Rule)] private const string TOADDAY = "toadday";

    /// <summary>Said by the door of somebody who is seen elsewhere. It says nothing else then.</summary>
    private const string OUT = "out";

    private const string DOOR = "door_";
    private const char AND = '_';
    private const string WORKPLACE = "place_";
    private const float STRONG = 0.3f;
    [Names(Target.Place)] private const string GATE = "gate_view";
    private const float AT_THE_GATE = 14 * SnorvConsts.GRID_SIZE;

    private static readonly Dictionary<string, Func<WorldGameObject, bool>> _all = new()
    {
        ["any"] = static _ => true,
        // the hour
        ["morning"] = static _ => Hour is > 0.15f and < 0.35f,
        ["day"] = static _ => Hour is >= 0.35f and < 0.7f,
        ["evening"] = static _ => Hour is >= 0.7f and < 0.9f,
        ["night"] = static _ => Hour is >= 0.9f or <= 0.15f,
        // the weather
        ["rain"] = static _ => EnvironmentEngine.me is { is_rainy: true },
        ["fog"] = static _ => Blows(SmartWeatherState.WeatherType.Fog),
        ["wind"] = static _ => Blows(SmartWeatherState.WeatherType.Wind),
        // the day, by its beast
        ["snailday"] = static _ => Day == 0,
        ["peacockday"] = static _ => Day == 1,
        ["goatday"] = static _ => Day == 2,
        ["gooseday"] = static _ => Day == 3,
        ["magpieday"] = static _ => Day == 4,
        ["hornetday"] = static _ => Day == 5,
        ["bench"] = static _ => Hour is >= 0.15f and < DayPlan.WATCH_ENDS,     // whose day it is keeps watch, and is missed elsewhere
        // where one meets
        ["inn"] = static who => WorldMap.IsIndoors(who.pos) && who.GetMyWorldZone()?.id != "church",
        ["gate"] = static who => WorldMap.GetGDPointByGDTag(GATE) is { } gate && Vector2.Distance(who.pos, gate.Node.Position) < AT_THE_GATE,
        ["watch"] = static who => who.cur_gd_point.StartsWith("watch_", StringComparison.Ordinal),
        ["work"] = static who => who.cur_gd_point.StartsWith(WORKPLACE, StringComparison.Ordinal) && who.obj_id.AsSpan().EndsWith(who.cur_gd_point.AsSpan(WORKPLACE.Length)),
        [OUT] = IsOwnerOut,
        // what has happened
        ["new"] = static _ => MainGame.me.save.day <= 3,
        ["settled"] = static _ => MainGame.me.save.day > 12,
        ["unburied"] = static _ => Keeper("buried") == 0,
        ["buried"] = static _ => Keeper("buried") >= 1,
        ["yesterday"] = static _ => Burials.Yesterday() != null,
        ["ten"] = static _ => Keeper("buried") is >= 10 and < 13,
        ["many"] = static _ => Keeper("buried") >= 10,
        ["died"] = static _ => Keeper("deaths_count") > 0,
        ["cow"] = static _ => Keeper("cow_found") > 0,
        ["hinge"] = static _ => Keeper("hinge_given") > 0,
        ["weeded"] = static _ => Keeper("husbands_done") > 0,
        ["tidy"] = static _ => WorldZone.GetZoneByID(Churchyard.ZONE)?.GetTotalQuality() >= 12,
        ["shabby"] = static _ => WorldZone.GetZoneByID(Churchyard.ZONE)?.GetTotalQuality() < 2,
        ["camp"] = static _ => Keeper("camp_is_live") > 0,
        ["sermon"] = static _ => Keeper("prayed_this_week") > 0,
        ["below"] = static _ => Keeper("under_acre_seen") > 0,
        ["horse"] = static _ => Keeper("halt_open") > 0,
        ["audit"] = static _ => WorldMap.GetWorldGameObjectByObjId("npc_archdeacon", true) != null,
        ["aboard"] = static _ => Keeper("camp_people") >= 11,       // everybody who was still on the road
        ["annis"] = static _ => WorldMap.GetWorldGameObjectByObjId("npc_refugee_5", true) != null,        // she comes late
        ["autumn"] = static _ => AutumnDress.IsUp,
        [TOADDAY] = static _ => SeventhDay.is_on,
        ["table"] = static _ => Keeper("day_part") >= 3,
        ["toad"] = static _ => Keeper("day_part") >= 5,
        ["six"] = static _ => Keeper("bucket") < 2,                 // buckets at the village well
        ["denied"] = static _ => Keeper("heard_osier") == 0,        // what Hob has in his barn
        ["draft"] = static _ => Keeper("heard_bell") == 0,          // what Oswin wrote about charity
        ["wig"] = static _ => Keeper("cough_cured") == 0,           // Sedge's, until the scarecrow has it
        ["blue"] = static _ => Keeper("blue_cloth") < 3,            // a cloth that still lies on Merrin's stall
        ["before"] = static _ => Keeper("credits_seen") == 0,
        ["after"] = static _ => Keeper("credits_seen") > 0,
        // how the keeper looks
        ["body"] = static _ => Unburied.IsGuest(MainGame.me.player_char?.GetOverheadItem()),       // of a whole household nobody says "he"
        ["tired"] = static _ => Keeper("energy") < 15,
        ["hurt"] = static _ => Keeper("hp") < 40,
        ["rich"] = static _ => Keeper("money") >= 30,
        ["poor"] = static _ => Keeper("money") < 0.1f,
        // how one gets on
        ["friend"] = static who => WorldGameObject.GetRelation(who.obj_id) >= 40,
        ["stranger"] = static who => WorldGameObject.GetRelation(who.obj_id) < 10,
    };

    private static readonly Dictionary<string, Func<WorldGameObject, bool>>.AlternateLookup<ReadOnlySpan<char>> _parts = _all.GetAlternateLookup<ReadOnlySpan<char>>();

    private static float Hour => TimeOfDay.GetTimeK();
    private static int Day => MainGame.me.save.day_of_week;

    public static bool Exists(string occasion) => Array.TrueForAll(occasion.Split(AND), _all.ContainsKey);

    /// <summary>Asked every second, so it leaves no garbage.</summary>
    public static bool Holds(string occasion, WorldGameObject who)
    {
        if (SeventhDay.is_on != occasion.StartsWith(TOADDAY, StringComparison.Ordinal)) return false;
        if (!SeventhDay.is_on && IsOwnerOut(who)) return occasion == OUT;
        foreach (var part in occasion.AsSpan().Split(AND)) if (!_parts[occasion.AsSpan(part)](who)) return false;
        return true;
    }

    private static bool IsOwnerOut(WorldGameObject door) =>
        door.obj_id.StartsWith(DOOR, StringComparison.Ordinal) && WorldMap.GetWorldGameObjectByObjId("npc_" + door.obj_id[DOOR.Length..], true) is { } owner && !WorldMap.IsInStock(owner);

    private static float Keeper(string param) => MainGame.me.player.GetParam(param);

    private static bool Blows(SmartWeatherState.WeatherType what) => EnvironmentEngine.me?.FindStateByType(what) is { value: > STRONG };
}
