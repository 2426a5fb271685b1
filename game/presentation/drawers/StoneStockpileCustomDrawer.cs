/*
 * Matches places on the pile to places in the inventory: the node at an index shows only while the
 * item at that index is its kind of block. The owner is looked up once and redrawn periodically.
 */
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Shows each block that lies on the pile.</summary>
public sealed class StoneStockpileCustomDrawer : Behaviour
{
    [Names(Target.Item)] private const string STONE = "stone";
    [Names(Target.Item)] private const string MARBLE = "marble";

    /// <summary>One for each place on the pile.</summary>
    public List<Node> stone_stages = [];
    public List<Node> marble_stages = [];

    public float update_period = 0.25f;

    private WorldGameObject? _wobj;
    private float _cur_update_time;

    public void Redraw(WorldGameObject wobj)
    {
        var items = wobj.data.inventory;
        for (var i = 0; i < stone_stages.Count; i++)
        {
            // Past the end of the inventory the id is null, which matches neither kind and hides
            // both nodes.
            var id = i < items.Count ? items[i]?.id : null;
            stone_stages[i].SetActive(id == STONE);
            if (i < marble_stages.Count) marble_stages[i].SetActive(id == MARBLE);
        }
    }

    protected override void OnUpdate()
    {
        _cur_update_time += Time.Delta;
        // Without an owner the time is not reset, so the search repeats in the next frame.
        if (_cur_update_time <= update_period || (_wobj ??= Node.GetAbove<WorldGameObject>()) is not { } pile) return;
        _cur_update_time = 0;
        Redraw(pile);
    }
}
