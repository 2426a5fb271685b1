/*
 * Ties a sin to its organ, its unlocking parameter and its cell. Describe is the table behind it:
 * the type set in the content yields the sin's id and key, and SoulDefinition yields the organ for
 * that id. Draw fills the cell with the organ or a hint of it, SetSinValuesInSkulls passes both
 * sides' skulls to the bar, and GetHealRate reads back how far the bar is filled.
 */
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>A fault in the healer's window: the cell for the organ that knows it, and how well the two fit.</summary>
public sealed class SinItem : Behaviour
{
    public enum ItemType
    {
        Greed = 0,
        Sloth = 1,
        Lust = 2,
        Pride = 3,
        Wrath = 4,
        Envy = 5,
        Gluttony = 6,
    }

    /// <summary>
    /// Names of parameters on a world object; IsSinUnlocked takes the value 1 as unlocked.
    /// </summary>
    public const string GREED_KEY = "is_greed_unlocked";
    public const string SLOTH_KEY = "is_sloth_unlocked";
    public const string LUST_KEY = "is_lust_unlocked";
    public const string PRIDE_KEY = "is_pride_unlocked";
    public const string WRATH_KEY = "is_wrath_unlocked";
    public const string ENVY_KEY = "is_envy_unlocked";
    public const string GLUTTONY_KEY = "is_gluttony_unlocked";

    private const float WANTED = 0.4f;

    [Content] private ItemType _item_type;
    [Content] private BaseItemCellGUI _item_cell_gui = null!;
    [Content] private SoulPanelSkullBarGUI _skull_bar = null!;
    [Content] private Label _organ_name = null!;

    public ItemType item_type => _item_type;
    public BaseItemCellGUI item_cell_gui => _item_cell_gui;

    /// <summary>An empty place says which organ it wants.</summary>
    public void Draw(Item? organ)
    {
        _organ_name.Text = NQL.L(GetOrganId());
        MixedCraftPresetGUI.Draw(_item_cell_gui, organ);
        // A present organ is already drawn in full; only an empty place goes on to the hint.
        if (organ is not null) return;
        // A fresh Item is made just to ask for its icon, which is then shown at 0.4 of full
        // strength so it isn't taken for a real organ.
        _item_cell_gui.DrawIcon(new Item(GetOrganId()).GetIcon());
        _item_cell_gui.container.icon?.Alpha = WANTED;
    }

    public string GetOrganId() => GetOrganIdBySin(this);

    public static string GetOrganIdBySin(SinItem sin_item) => SoulDefinition.GetOrganOf(Describe(sin_item._item_type).Sin);

    public static string GetOrganIdBySin(string sin_id) => SoulDefinition.GetOrganOf(sin_id);

    public static Item? GetSinItemByTypeFromItem(ItemType item_type, Item from_item)
    {
        var sin = Describe(item_type).Sin;
        // Only the part before the first colon counts: "sin_greed:2" and plain "sin_greed" both
        // match Greed. The answer is the first match, or null when there is none or the type has
        // no sin.
        return sin == "" ? null : from_item.inventory.Find(part => part is not null && part.id.Split(':')[0] == sin);
    }

    public bool IsSinUnlocked(WorldGameObject wgo) => wgo.GetParam(Describe(_item_type).Key).EqualsTo(1);

    public void SetSinValuesInSkulls(int red_skulls_sin, int white_skulls_sin, int red_skulls_organ, int white_skulls_organ) =>
        _skull_bar.SetSkullValues(red_skulls_sin, white_skulls_sin, red_skulls_organ, white_skulls_organ);

    public float GetHealRate() => _skull_bar.GetSkullsFillRate();

    /// <summary>
    /// A new sin needs its line here; a type without one gets empty strings, which
    /// GetSinItemByTypeFromItem answers with null.
    /// </summary>
    private static (string Sin, string Key) Describe(ItemType sin) => sin switch
    {
        ItemType.Greed => ("sin_greed", GREED_KEY),
        ItemType.Sloth => ("sin_sloth", SLOTH_KEY),
        ItemType.Lust => ("sin_lust", LUST_KEY),
        ItemType.Pride => ("sin_pride", PRIDE_KEY),
        ItemType.Wrath => ("sin_wrath", WRATH_KEY),
        ItemType.Envy => ("sin_envy", ENVY_KEY),
        ItemType.Gluttony => ("sin_gluttony", GLUTTONY_KEY),
        _ => ("", ""),
    };
}
