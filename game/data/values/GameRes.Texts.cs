/*
 * Writes bags as text: a plain dump, a price list, and signed effects of one bag or of a range of
 * bags. Both effect forms gather the names, cut values to whole numbers, and pass each through
 * Signed for the label and then Colorize for the tags. The dump and the price list go through the
 * named entries only, so hp, progress, money and durability don't appear in them.
 */
using System.Globalization;
using System.Text;
using Hollowmere.Engine;

namespace Hollowmere;

// How bags look in windows, bubbles and tooltips. Tags in square brackets are colours of the labels.
public sealed partial class GameRes
{
    private const string ENERGY = "energy";

    public override string ToString()
    {
        var entries = _res_type.Select((name, i) => string.Create(CultureInfo.InvariantCulture, $"{name}={_res_v[i]}"));
        return $"[GameRes: {string.Join(", ", entries)}]";
    }

    /// <summary>A price such as "(r)5 (g)2", coloured by what the player can pay.</summary>
    public string ToPrintableString(bool use_colors = false, Color clr_normal = default, Color clr_not_enough = default,
        bool force_parentheses = false, bool float_format = false, List<string>? skip = null)
    {
        var text = new StringBuilder();
        for (var i = 0; i < _res_type.Count; i++)
        {
            var (name, value) = (_res_type[i], _res_v[i]);
            // Only tiny values are left out; 0.5 stays and, without float_format, is shown as 0.
            if (skip?.Contains(name) == true || IsZero(value)) continue;
            if (text.Length > 0) text.Append(' ');
            text.Append(force_parentheses || TechDefinition.TECH_POINTS.Contains(name) ? $"({name})" : name);
            if (use_colors)
            {
                // Each entry is checked alone against the player, so one price can mix both
                // colours.
                var has_enough = MainGame.me.player.IsEnough(new GameRes(name, value));
                text.Append($"[{(has_enough ? clr_normal : clr_not_enough).ToHex(alpha: true)}]");
            }
            text.Append(float_format ? value.ToString("0.0", CultureInfo.InvariantCulture) : ((int)value).ToString());
            if (use_colors) text.Append("[-]");
        }
        return text.ToString();
    }

    /// <summary>Effects such as "-(hp)3 +(en)5", hp first; those of a second bag are added.</summary>
    public string ToFormattedString(bool colorize_values = true, GameRes? add_game_res = null)
    {
        // hp lives in a field and not in _res_type, so it has to be put in front here.
        var names = _res_type.Prepend(HP);
        // Union keeps a name once though both bags have it. The second bag's atoms also bring its
        // money, progress and durability when they aren't zero.
        if (add_game_res is not null) names = names.Union(add_game_res.ToAtomList().Select(atom => atom.type));
        var text = "";
        foreach (var name in names)
        {
            // Each value is cut before adding, so 1.6 and 1.6 make 2.
            var value = GetInt(name) + (add_game_res?.GetInt(name) ?? 0);
            if (value != 0) text = text.ConcatWithSeparator(Colorize(name, Signed(name, value), colorize_values), " ");
        }
        return text;
    }

    /// <summary>Ranges such as "+(en)2 .. +(en)4" over the bags of several qualities.</summary>
    public static string ToFormattedString(List<GameRes?>? reses, bool colorize_values = true)
    {
        var present = (reses ?? []).OfType<GameRes>().ToList();
        var text = "";
        foreach (var name in present.SelectMany(res => res._res_type).Prepend(ENERGY).Prepend(HP).Distinct())
        {
            // hp and energy are in the list of names even when there are no bags, and Min would
            // throw on an empty list.
            if (present.Count == 0) break;
            // A bag without the name counts as 0, so energy 4 in one of two bags gives "+(en)0 ..
            // +(en)4".
            var low = present.Min(res => res.GetInt(name));
            var high = present.Max(res => res.GetInt(name));
            if (low == 0 && high == 0) continue;
            var range = Signed(name, low) + (low < high ? " .. " + Signed(name, high) : "");
            text = text.ConcatWithSeparator(Colorize(name, range, colorize_values), " ");
        }
        return text;
    }

    private static string Signed(string name, int value)
    {
        var label = name switch
        {
            ENERGY => "en",
            "sanity" => "sn",
            _ => name,
        };
        return $"{(value < 0 ? '-' : '+')}({label}){Math.Abs(value)}";
    }

    private static string Colorize(string name, string text, bool colorize)
    {
        if (!colorize) return text;
        var tag = name switch
        {
            HP => "[c][F4203F]",
            ENERGY => "[c][3897FF]",
            "sanity" => "[c][BA00C5]",
            _ => "[14E549]",
        };
        return $"{tag}{text}[-][/c]";
    }
}
