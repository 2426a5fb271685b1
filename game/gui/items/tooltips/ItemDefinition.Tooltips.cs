/*
 * Builds the tooltip of an item as a list of lines, shown in the order they are added.
 * GetTooltipData starts with name and description, and the helpers then append wear, sermon, body
 * effects, survey and place of making to the same list. A helper with nothing to tell adds
 * nothing, not even a separator.
 */
using Hollowmere.Engine;

namespace Hollowmere;

// The lines of an item's tooltip. Full detail is for items that the player can reach, not for those in a catalogue.
public sealed partial class ItemDefinition
{
    private const string NOT_YET = "[c][B73B1F]";

    public List<BubbleWidgetData> GetTooltipData(Item? item = null, bool full_detail = false)
    {
        var lines = new List<BubbleWidgetData> { Title(GetItemName()), Line(GetItemDescription(item)) };
        // Without an item there is only the definition to tell of: name and description.
        if (item is null) return lines;
        // Rounded to whole percents, so 0.996 counts as unworn and 0.99 gets the hint.
        if (MathF.Round(item.durability * 100) < 100) lines.Add(Line(item.GetDurabilityHint()));
        if (type == ItemType.Preach) AddSermon(lines);
        AddBodyModifiers(lines, item, full_detail);
        if (full_detail && GetSurveyCraft() is { } survey) AddSurvey(lines, survey);
        if (GetTooltipDataCraftAt(item) is [var made_at, ..])
        {
            AddWidgetSeparator(lines, full_detail);
            lines.Add(made_at);
        }
        return lines;
    }

    /// <summary>The objects that make the item, in a line, or nothing.</summary>
    public List<BubbleWidgetData> GetTooltipDataCraftAt(Item? item = null)
    {
        // Stations are compared by their translated names, so two that are called the same are
        // listed once.
        var names = NQL.List(GetItemDetails().crafts_in.Select(static station => NQL.L(station.id)).Distinct());
        return names == "" ? [] : [Line(NQL.Behind(NQL.L("crafted_at"), names))];
    }

    public static void AddWidgetSeparator(List<BubbleWidgetData> res, bool full_detail)
    {
        if (full_detail) res.Add(new BubbleWidgetSeparatorData());
    }

    private void AddSermon(List<BubbleWidgetData> lines)
    {
        // A sermon without a linked craft has no results to list.
        if (linked_craft is not { } craft) return;
        var text = craft.k_money > 0 ? NQL.L("sermon_money_k", Percent(craft.k_money)) : "";
        if (craft.k_faith > 0) text = text.ConcatWithSeparator(NQL.L("sermon_faith_k", Percent(craft.k_faith)));
        if (craft.output.Count > 0) text = text.ConcatWithSeparator(NQL.List(craft.output.Select(static output => output.GetItemName())));
        // The title waits until there is text, so it can't stand alone.
        if (text == "") return;
        lines.Add(Title(NQL.L("preach_params_2")));
        lines.Add(Line(text));

        // Gives a bonus as a whole percent: 0.25 becomes +25%.
        static string Percent(float k) => $"+{MathF.Round(k * 100)}%";
    }

    private void AddBodyModifiers(List<BubbleWidgetData> lines, Item item, bool full_detail)
    {
        var modifiers = item.GetItemBodyModificators();
        if (modifiers == "") return;
        AddWidgetSeparator(lines, full_detail);
        // A universal part lists its effects bare; other items get the embalming heading above
        // them.
        lines.Add(Line(type == ItemType.BodyUniversalPart ? modifiers : $"{NQL.L("embalming_effect")}\n{modifiers}"));
    }

    /// <summary>
    /// Called only for full detail, so its separators need no check. The science line comes first
    /// and doesn't depend on whether the survey is done.
    /// </summary>
    private void AddSurvey(List<BubbleWidgetData> lines, CraftDefinition survey)
    {
        if (survey.sub_type == CraftDefinition.CraftSubType.SurveySciencePoints && survey.output_to_wgo is [{ value: > 0 } pages, ..])
            AddPart(Line(NQL.L("hint_science_decompose", pages.value)));
        // Without a game or a save the survey counts as not done.
        if (MainGame.me.Alive()?.save?.completed_one_time_crafts.Contains(survey.id) == true)
        {
            AddPart(Line(NQL.Labelled(NQL.L("survey"), NQL.L("survey_complete"))));
            // Alchemy facts appear only once the survey is complete, and directly below that line.
            // An unfinished survey that brings no points adds no line.
            if (GetItemDetails().alchemy != null) lines.Add(new BubbleWidgetAlchemyItemData(id));
        }
        else if (GetPointsText(survey) is { Length: > 0 } points) AddPart(Line(NQL.Labelled(NQL.L("survey"), $"{NOT_YET}{NQL.L("survey_not_complete")}[-][/c] ({points})")));

        void AddPart(BubbleWidgetData line)
        {
            lines.Add(new BubbleWidgetSeparatorData());
            lines.Add(line);
        }
    }

    /// <summary>The kinds of points that studying the item can bring. Nothing is rolled for a text.</summary>
    private static string GetPointsText(CraftDefinition survey) =>
        string.Concat(survey.output.Where(static point => point.is_tech_point && point.value > 0).Select(static point => $"({point.id})").Distinct());

    private static BubbleWidgetTextData Title(string text) => new(text, UITextStyles.TextStyle.HintTitle);

    private static BubbleWidgetTextData Line(string text) => new(text, UITextStyles.TextStyle.TinyDescription);
}
