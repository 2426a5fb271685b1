using System.Globalization;
using Hollowmere.Engine;

namespace Hollowmere;

// Names, icons and short texts for windows and hints.
public partial class Item
{
    [Names(Target.Item)] private const string MONEY_ID = "money";
    [Names(Target.Item)] private const string FAITH_ID = "faith";

    public string GetItemName()
    {
        if (id == MONEY_ID) return Trading.FormatMoney(value / 100f);
        var name = definition?.GetItemName() ?? NQL.L(id);         // "carrot" stands for all its qualities, and has no definition
        return id == FAITH_ID || value >= 2 ? $"{name} (x{value})" : name;
    }

    /// <summary>Name of the icon's sprite. A quality without an icon of its own has that of its kind.</summary>
    public string GetIcon()
    {
        var own_icon = definition?.GetIcon() ?? "";
        if (own_icon != "" && Sprites.Get(own_icon) is not null) return own_icon;
        for (var colon = id.LastIndexOf(':'); colon > 0; colon = id.LastIndexOf(':', colon - 1))
        {
            var icon_of_kind = "i_" + id[..colon];
            if (Sprites.Get(icon_of_kind) is not null) return icon_of_kind;
        }
        return definition is null && GameBalance.me.GetItemsOfBaseName(id) is [var quality_id, ..] ? new Item(quality_id).GetIcon() : own_icon;
    }

    /// <summary>The sprite that shows the item over a character's head.</summary>
    public string GetOverheadIcon()
    {
        if (worker is { } labourer) return LabourerLook.LyingOf(labourer);
        if (definition is not null) return definition.GetOverheadIcon();
        Log.Error($"Item without a definition has no overhead icon: {id}");
        return "";
    }

    public string GetItemQualityString() => "(skull)" + OneDecimal(GetItemQuality());
    public string GetItemConditionString() => "(hp)" + FloatNumberToPercentString(durability);
    public string GetDurabilityHint() => NQL.L("hint_item_condition", $"{MathF.Round(durability * 100)}%");

    public static string FloatNumberToPercentString(float v) => $"{Percent(v)}%";

    public string GetBodyDescription()
    {
        var darkness = !player.CanSeeDarkness() ? "?" : GetParam("dark") > 0 ? "dark" : "not dark";
        return NQL.L("body_descr", Percent(durability).ToString(), OneDecimal(GetItemQuality()), darkness);
    }

    /// <summary>What a body part does for a body, for example "+(rskull)(rskull), +(skull)".</summary>
    public string GetItemBodyModificators()
    {
        if (definition is null || (definition.show_q_hint.has_expression && !definition.show_q_hint.EvaluateBoolean())) return "";
        return JoinTexts(Skulls(GetRedSkullsValue(), "(rskull)"), Skulls(GetWhiteSkullsValue(), "(skull)"));

        static string Skulls(int count, string icon) => count == 0 ? "" : (count < 0 ? "-" : "+") + string.Concat(Enumerable.Repeat(icon, Math.Abs(count)));
    }

    private static string JoinTexts(string left, string right) => right == "" ? left : left.ConcatWithSeparator(right, ", ");
    private static int Percent(float v) => (int)Math.Clamp(MathF.Round(v * 100), 0, 100);
    private static string OneDecimal(float v) => v.ToString("0.0", CultureInfo.InvariantCulture);
}
