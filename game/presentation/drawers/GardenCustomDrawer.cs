using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Shows how far a bed has grown: one picture for each stage.</summary>
public sealed class GardenCustomDrawer : Behaviour
{
    private const string GARDEN_GROWING_PARAM_NAME = "growing";

    /// <summary>In their order, and from which growth on each shows.</summary>
    public List<Node> garden_stages = [];
    public List<float> stage_costs = [];

    private int _prev_stage = -1;

    public void Redraw(WorldGameObject wgo)
    {
        var progress = wgo.GetParam(GARDEN_GROWING_PARAM_NAME);
        if (progress < 0) wgo.SetParam(GARDEN_GROWING_PARAM_NAME, progress = 0);
        var stage = GetCurrentGrowStage(progress);
        if (stage == _prev_stage) return;
        _prev_stage = stage;
        for (var i = 0; i < garden_stages.Count; i++) garden_stages[i].SetActive(i == stage);
    }

    /// <summary>Only whole points count.</summary>
    public int GetCurrentGrowStage(float progress)
    {
        var stage = stage_costs.Count - 1;
        while (stage > 0 && (int)stage_costs[stage] > MathF.Floor(progress)) stage--;
        return Math.Max(stage, 0);
    }
}
