/*
 * Fills the detailed view of a craft whose product varies in quality, and leads the focus through
 * it. RedrawPerksAndValues has the craft work out a result from the chosen quality ids and spreads
 * it over perk icons, value labels and chances. SetInnerFocus opens the ingredients and the craft
 * button to the focus, FocusFirstInside enters there, and OnAboveWindowClosed returns to the
 * ingredient last picked.
 */
using System.Globalization;
using Hollowmere.Engine;

namespace Hollowmere;

// How the ingredients, skills and states of the keeper add up to the quality of the product.
public sealed partial class CraftItemGUI
{
    private const string STAR = "(s1)";

    public Widget upper_part = null!;
    public Node? full_detailed_go;
    public Label? no_influenced_perks_txt;
    public Label value_items = null!;
    public Label value_perks = null!;
    public Label value_difficulty = null!;
    public Label value_result = null!;

    /// <summary>Of one, two and three stars.</summary>
    public Label[] quality_probabilities = [];
    public Picture quality_bar = null!;
    public Color color_probability_0 = Color.White;
    public Color color_probability_100 = Color.White;
    public Color color_probability_other = Color.White;
    public Button multiquality_craft_btn = null!;
    public GamepadNavigationItem? craft_focus;
    public CraftItemPerkGUI[] perk_icons = [];

    public bool full_detailed_view { get; private set; }

    internal void SetDetailedView(bool detailed)
    {
        full_detailed_view = detailed;
        // Besides the flag, the tooltips of the ingredient cells have to follow the view, so both
        // are set before the redraw.
        foreach (var cell in ingredients) cell.x1.tooltip!.stands_above = detailed;         // not over the chances
        Redraw();
    }

    /// <summary>Arrow keys and gamepad reach the ingredients and the button.</summary>
    internal void SetInnerFocus(bool inside)
    {
        foreach (var cell in ingredients) cell.gamepad_item!.active = inside;
        if (craft_focus != null) craft_focus.active = inside;
    }

    internal void FocusFirstInside()
    {
        var controller = craft_gui_interface.GetGamepadController()!;
        current_overed = this;
        // The first ingredient takes the focus only while it is visible, else the craft button
        // does. With neither the focus stays where it is.
        if (ingredients is [{ Node.ActiveSelf: true, gamepad_item: { } first }, ..]) controller.SetFocusedItem(first);
        else if (craft_focus != null) controller.SetFocusedItem(craft_focus);
    }

    /// <summary>The focus goes on from the ingredient that was picked.</summary>
    public void OnAboveWindowClosed()
    {
        // A negative index counts as the first ingredient. One past the end, or a cell that isn't
        // available, leads to FocusFirstInside.
        var index = Math.Max(0, _current_inner_ingredient);
        if (index < ingredients.Length && ingredients[index].gamepad_item is { available: true } item) craft_gui_interface.GetGamepadController()!.SetFocusedItem(item);
        else FocusFirstInside();
    }

    private void RedrawPerksAndValues()
    {
        // Without a craft or a multiquality result the labels keep what they showed before.
        if (current_craft is not { } craft || craft.GetMultiqualityResult(_multiquality_ids) is not { } result) return;
        DrawPerks(craft);
        value_items.Text = STAR + Format(result.value_items);
        value_perks.Text = Sign(result.value_perks);
        // Difficulty counts against the product, so its sign is turned: 1.5 reads (s1)-1.5.
        value_difficulty.Text = Sign(-result.value_difficulty);
        value_result.Text = Format(result.value_result);
        DrawProbabilities(result.quality_probabilities);
        multiquality_craft_btn.Usable = CanCraft();
    }

    private void DrawPerks(CraftDefinition craft)
    {
        // Perks and buffs share the icons through this count, perks first. What doesn't fit is
        // dropped, and a buff without a definition takes no place.
        var used = 0;
        foreach (var perk in craft.linked_perks) if (used < perk_icons.Length) perk_icons[used++].DrawPerk(perk);
        foreach (var buff in craft.linked_buffs)
            if (used < perk_icons.Length && GameBalance.me.GetDataOrNull<BuffDefinition>(buff) is not null) perk_icons[used++].DrawBuff(buff);
        // Has to come before the remaining icons are blanked, because that loop raises used to the
        // full length.
        no_influenced_perks_txt.Alive()?.Node.SetActive(used == 0);
        while (used < perk_icons.Length) perk_icons[used++].DrawPerk("");
    }

    /// <summary>Once a better product is certain, the worse ones aren't worth a word.</summary>
    private void DrawProbabilities(float[] probabilities)
    {
        var is_certain = false;
        // Runs from the best grade down, so is_certain tells of better grades only. Chances of 1,
        // 1 and 0.4 read as an empty text, 100% and 40%. There must be a label for each chance.
        for (var i = probabilities.Length - 1; i >= 0; i--)
        {
            var percent = (int)MathF.Round(probabilities[i] * 100);
            quality_probabilities[i].Text = percent == 100 && is_certain ? "" : $"{percent}%";
            quality_probabilities[i].Color = percent switch { 100 => color_probability_100, 0 => color_probability_0, _ => color_probability_other };
            is_certain |= percent == 100;
        }
        // The bar is the mean of three chances: 1, 1 and 0.4 fill it to 0.8.
        quality_bar.FillAmount = probabilities.Sum() / 3;
    }

    /// <summary>
    /// The invariant culture keeps the decimal point whatever the player's system uses: 2 reads
    /// 2.0.
    /// </summary>
    private static string Format(float value) => value.ToString("0.0", CultureInfo.InvariantCulture);

    /// <summary>
    /// The sign is written apart from the absolute value, so a minus doesn't appear twice. Zero
    /// gets no sign and reads (s1)0.0.
    /// </summary>
    private static string Sign(float value) => STAR + (value > 0 ? "+" : value < 0 ? "-" : "") + Format(Math.Abs(value));
}
