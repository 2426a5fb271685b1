using System.Globalization;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>One price, lock or reward of a reply: some of an item, or some of a named number.</summary>
public class SmartRes
{
    private const string RELATION = "_rel";

    public enum ResType
    {
        Empty = 0,
        Item = 1,
        GameRes = 2,
    }

    public ResType res_type;
    public Item? item;

    [Content] private GameResAtom? _res;
    private WorldGameObject? _linked_wgo;

    /// <summary>"_rel" is the relation with whom the line is shown for.</summary>
    public GameResAtom res
    {
        get => _res!.type == RELATION && _linked_wgo.Alive() is { } other ? new GameResAtom($"{RELATION}_{RelationId(other)}", _res.value) : _res;
        set => _res = value;
    }

    /// <summary>"money 2", "_rel 5" or "bread 3": what is no item is a number of the player.</summary>
    public static SmartRes Parse(string text)
    {
        var space = text.LastIndexOf(' ');
        var (id, amount) = space < 0 ? (text, 1) : (text[..space], float.Parse(text[(space + 1)..], CultureInfo.InvariantCulture));
        return GameBalance.me.GetDataOrNull<ItemDefinition>(id) != null && id != "money"
            ? new SmartRes { res_type = ResType.Item, item = new Item(id, (int)MathF.Round(amount)) }
            : new SmartRes { res_type = ResType.GameRes, _res = new GameResAtom(id, amount) };
    }

    /// <summary>An icon name that begins with ":" is a text instead.</summary>
    public void FillVisualData(out string icon_name, out int n, out string quality_icon, WorldGameObject? linked_wgo = null)
    {
        (icon_name, n, quality_icon, _linked_wgo) = ("", 0, "", linked_wgo);
        if (res_type == ResType.GameRes)
        {
            n = (int)MathF.Round(_res!.value);
            icon_name = IconOf(_res, n);
        }
        else if (res_type == ResType.Item)
        {
            n = item!.value;
            var definition = GameBalance.me.GetData<ItemDefinition>(item.id);
            icon_name = definition?.GetIcon() ?? $"i_{item.id}";
            quality_icon = definition?.GetQualityIconName() ?? "";
        }
    }

    public override string ToString() => $"[SmartRes {res_type}, item={item}, res={_res}]";

    private static string IconOf(GameResAtom res, int n) => res.type switch
    {
        RELATION => (n > 0 ? ":+(positive)" : ":-(negative)") + Math.Abs(n).ToString(CultureInfo.InvariantCulture),
        "money" => $":+{Trading.FormatMoney(res.value, false, false)}",
        "r" or "g" or "b" => $":+({res.type}){res.value.ToString(CultureInfo.InvariantCulture)}",
        _ => $"res_{res.type}",
    };

    private static string RelationId(WorldGameObject other) => other.obj_def?.npc_alias is { Length: > 0 } alias ? alias : other.obj_id;
}
