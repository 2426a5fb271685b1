/*
 * Shows what a survey has revealed of an item's use in alchemy. The data carries only the item's
 * id; Draw looks up the definition and the save afresh each time, picks one of three texts (not
 * surveyed, nothing to tell, or what Describe builds) and fits the widget to the label.
 */
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>What the alchemist knows of an item.</summary>
public sealed class BubbleWidgetAlchemyItemData(string item_id) : BubbleWidgetData
{
    public readonly string item_id = item_id;

    public override bool IsEmpty() => string.IsNullOrEmpty(item_id);
}

public sealed class BubbleWidgetAlchemyItem : BubbleWidget<BubbleWidgetAlchemyItemData>
{
    public Label lbl_header = null!;
    public Color clr_normal = Color.White;
    public Color clr_not_complete = Color.White;

    protected override void Draw(BubbleWidgetAlchemyItemData line)
    {
        var details = GameBalance.me.GetDataOrNull<ItemDefinition>(line.item_id)?.GetItemDetails().alchemy;
        // Without a running game, a definition or a survey craft the item counts as not surveyed,
        // and this is decided before the details are looked at.
        var complete = MainGame.game_started && IsSurveyComplete(line.item_id);
        lbl_header.Color = complete ? clr_normal : clr_not_complete;
        lbl_header.Text = !complete ? $"{NQL.L("alch_survey_hdr")}{NQL.L(":")}\n{NQL.L("alch_not_complete")}" : details is null ? "" : Describe(details);
        // Comes after the text, since GetSize reports the widget's size and not the label's.
        ui_widget.Resize(lbl_header.Width, lbl_header.Height);
    }

    private static bool IsSurveyComplete(string item_id) =>
        GameBalance.me.GetDataOrNull<ItemDefinition>(item_id)?.GetSurveyCraft() is { } survey && MainGame.me.save.completed_one_time_crafts.Contains(survey.id);

    private static string Describe(ItemDefinition.ItemDetailsAlchemy details)
    {
        if (details.details_type == ItemDefinition.ItemDetailsAlchemy.DetailsType.Decompose)
            return NQL.Labelled(NQL.L("alch_decompose"), details.decomposes.Count == 0 ? "-" : string.Concat(details.decomposes.Select(static kind => $"(alc{(int)kind})")));
        // A line for each tier, numbered from 1: a first tier with one slot found and one not ends
        // in "I (alc+)(alc-)".
        var tiers = details.slots.Select((tier, i) => $"{NQL.L("alc_d_tier")} {NQCommons.GetRomeNumber(i + 1, "I")} {string.Concat(tier.Select(found => found ? "(alc+)" : "(alc-)"))}");
        return $"{NQL.L("alch_slots")}{NQL.L(":")}\n{string.Join('\n', tiers)}";
    }
}
