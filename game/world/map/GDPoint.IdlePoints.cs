/*
 * Splits idle point tags into a kind and a number, so "village_idle_12" gives Village and 12. The
 * enum's values are indexes into the prefix list, so both must keep the same order, and None
 * equals the -1 that FindIndex returns when no prefix fits.
 */
using System.Globalization;
using Hollowmere.Engine;

namespace Hollowmere;

// Places where people spend their time: a kind and a number.
public partial class GDPoint
{
    public enum IdlePointPrefix
    {
        None = -1,
        Tavern,
        Village,
        Camp,
        CampChickens,
    }

    public static readonly List<string> IDLE_POINT_PREFIXES = ["tavern_idle_", "village_idle_", "camp_idle_", "camp_chicken_"];

    public static string GetIdlePrefix(IdlePointPrefix kind) => kind == IdlePointPrefix.None ? "" : IDLE_POINT_PREFIXES[(int)kind];

    public static bool TryParseIdlePointTag(string? gd_tag, out IdlePointPrefix prefix, out int num, bool log_errors = false)
    {
        (prefix, num) = (IdlePointPrefix.None, 0);
        if (string.IsNullOrEmpty(gd_tag))
        {
            if (log_errors) Log.Error("#ipm# GD_tag is null!");
            return false;
        }
        prefix = (IdlePointPrefix)IDLE_POINT_PREFIXES.FindIndex(start => gd_tag.StartsWith(start, StringComparison.Ordinal));
        if (prefix == IdlePointPrefix.None) return false;
        var rest = gd_tag[GetIdlePrefix(prefix).Length..];
        // A tag such as "camp_idle_x" fails here with num 0, yet prefix stays Camp, so callers
        // have to go by the result.
        if (int.TryParse(rest, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out num)) return true;
        if (log_errors) Log.Error($"Can not parce num of GD_tag \"{gd_tag}\": prefis={prefix}; num={rest}");
        return false;
    }
}
