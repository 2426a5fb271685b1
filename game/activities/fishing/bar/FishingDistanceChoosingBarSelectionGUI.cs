/*
 * Fills one zone of the distance bar from the fishing window's weighted list for its distance. The
 * bar calls Init with an index from 0 to 2, UpdateFishItems when the chances are to be drawn anew,
 * and SetSelected as the marker moves. Entries are copied from the bar's prefab and kept between
 * updates; only the difference in number is added or removed.
 */
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>One zone of the water: up to three kinds of fish, with their chances. Who was never caught here is a shadow.</summary>
public sealed class FishingDistanceChoosingBarSelectionGUI : Behaviour
{
    private const int MOST_FISHES = 3;
    private const string UNKNOWN = "i_unknown_fish";

    public Node selection_frame = null!;
    public UITableOrGrid grid = null!;

    [Runtime] public FishingDistanceChoosingBarGUI father = null!;

    private readonly List<FishingDistanceChoosingBarItemGUI> _fish_items = [];
    private bool _is_selected;
    private int _distance;

    private static FishingGUI window => GUIElements.me.fishing;

    public void Init(int dist)
    {
        _distance = dist;
        selection_frame.SetActive(_is_selected = false);
        // Needed before UpdateFishItems, which copies its entries from the father's prefab.
        father = window.distance_choosing_bar;
        UpdateFishItems(true);
    }

    public void SetSelected(bool selected)
    {
        // The marker calls this at each move, so the frame is touched only when the answer
        // changes.
        if (_is_selected != selected) selection_frame.SetActive(_is_selected = selected);
    }

    public void UpdateFishItems(bool need_reposition)
    {
        var list = window.fishes_with_weights[_distance];
        var total = list.Sum(static entry => entry.weight);
        // Qualities of one fish differ only in the suffix of their id; without it they fall into
        // one group and share one entry.
        var kinds = list.GroupBy(static entry => ItemDefinition.StaticGetNameWithoutQualitySuffix(entry.fish.item_id)).ToList();
        if (kinds.Count > MOST_FISHES)
            Log.Error($"Wrong fishes count at {window.reservoir_data!.id}:{_distance + 1} == {kinds.Count}:\n{string.Join(", ", kinds.Select(static kind => kind.Key))}");
        var shown = Math.Min(kinds.Count, MOST_FISHES);
        need_reposition |= _fish_items.Count != shown;
        while (_fish_items.Count < shown) CreateNewFishItem();
        while (_fish_items.Count > shown) RemoveFishItem();
        for (var i = 0; i < shown; i++)
        {
            // Two qualities weighing 1 and 2 in a total of 12 give 3 * 100 / 12 = 25%. The total
            // also counts kinds beyond the third, so the shown chances may add up to less than
            // 100. An empty zone has a total of 0 and must not be divided by it.
            var chance = total == 0 ? 0 : (int)MathF.Round(kinds[i].Sum(static entry => entry.weight) * 100 / total);
            _fish_items[i].SetFishItem(FindIcon(kinds[i].Key, kinds[i].First().fish.item_id), chance);
        }
        if (need_reposition) grid.Reposition();
    }

    private void CreateNewFishItem() => _fish_items.Add(father.fish_item_prefab.Copy(grid.Node, activate: true)!);

    private void RemoveFishItem()
    {
        _fish_items[^1].Node.Remove();
        _fish_items.RemoveAt(_fish_items.Count - 1);
    }

    private string FindIcon(string name, string item_id)
    {
        // Distances count from 0 here but from 1 in the save: a fish of the nearest zone is looked
        // up as "reservoir:1:name". A known fish without a definition or icon falls back to the
        // shadow as well.
        var known = MainGame.me.save.known_fishes.Contains($"{window.reservoir_data!.id}:{_distance + 1}:{name}");
        return known ? GameBalance.me.GetDataOrNull<ItemDefinition>(item_id)?.GetIcon() ?? UNKNOWN : UNKNOWN;
    }
}
