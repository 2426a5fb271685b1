/*
 * Shows what a study has revealed and keeps the craft open until the player has read it. While
 * _shows_result is set, DoAction refuses to work; the window calls FinishStudy, which clears it
 * and goes on to ProcessFinishedCraft. Without a known item or a window, the craft is finished at
 * once.
 */
using Hollowmere.Engine;

namespace Hollowmere;

// A study ends with what was learnt. The craft is done when the player has read it.
public sealed partial class CraftComponent
{
    /// <summary>Until the player has read it, nobody works here.</summary>
    private bool _shows_result;

    private void ShowSurveyCompleteWindow(CraftDefinition craft)
    {
        var id = craft.needs[0].id;
        // The need may name a base name that has no definition of its own; the first item of that
        // name then stands for it.
        if (GameBalance.me.GetDataOrNull<ItemDefinition>(id) is null && GameBalance.me.GetItemsOfBaseName(id) is [{ } first, ..]) id = first;
        if (GameBalance.me.GetDataOrNull<ItemDefinition>(id) is not { } studied)
        {
            Log.Error($"Couldn't show survey complete window for item id = {id}");
            ProcessFinishedCraft();
            return;
        }
        if (IWindows.me is not { } windows)
        {
            ProcessFinishedCraft();
            return;
        }
        windows.Tell(NQL.L("survey_complete_1", studied.GetItemName()), FinishStudy, DescribeAlchemy(studied), studied.id);
        _shows_result = true;
    }

    private void FinishStudy()
    {
        // A repeated call ends here, so one window finishes the craft only once.
        if (!_shows_result) return;
        _shows_result = false;
        if (wgo != null) ProcessFinishedCraft();
    }

    private static string DescribeAlchemy(ItemDefinition studied)
    {
        if (studied.GetItemDetails().alchemy is not { details_type: ItemDefinition.ItemDetailsAlchemy.DetailsType.Decompose } alchemy) return "";
        var results = alchemy.decomposes.Select(static type => $"(alcd{(int)type}){NQL.L($"alc_ingr_{(int)type}")}").ToList();
        return $"{NQL.L("alch_decompose_full")}{NQL.L(":")}\n<{(results.Count == 0 ? "-" : NQL.List(results))}>";
    }
}
