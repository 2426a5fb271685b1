/*
 * Checks that a bubble's container holds one line for each role. A container is filled with three
 * roles, then lines are replaced, added as null and removed, and the texts are compared in order.
 */
namespace Hollowmere.Tests;

public sealed class BubbleDataTests
{
    private static BubbleWidgetDataContainer Lines(params BubbleWidgetData.WidgetID[] roles)
    {
        var lines = new BubbleWidgetDataContainer(WidgetsBubbleGUI.Alignment.Center);
        foreach (var role in roles) lines.SetWidgetDataWithID(new BubbleWidgetTextData(role.ToString()), role);
        return lines;
    }

    [Fact]
    public void A_role_has_one_line_which_keeps_its_place()
    {
        var lines = Lines(BubbleWidgetData.WidgetID.HPProgress, BubbleWidgetData.WidgetID.Interaction, BubbleWidgetData.WidgetID.Quality);
        // The new line must take the middle place of the old one and not go to the end.
        lines.SetWidgetDataWithID(new BubbleWidgetTextData("new"), BubbleWidgetData.WidgetID.Interaction);
        // Null for a role that has no line changes nothing, while null for HPProgress below
        // removes its line.
        lines.SetWidgetDataWithID(null, BubbleWidgetData.WidgetID.Work);
        Assert.Equal(["HPProgress", "new", "Quality"], lines.data_list.Select(line => ((BubbleWidgetTextData)line).text));
        lines.SetWidgetDataWithID(null, BubbleWidgetData.WidgetID.HPProgress);
        Assert.Equal(["new", "Quality"], lines.data_list.Select(line => ((BubbleWidgetTextData)line).text));
    }
}
