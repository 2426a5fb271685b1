namespace Hollowmere;

/// <summary>Where, when and on what a fish bites.</summary>
public sealed class FishDefinition : BalanceBaseObject
{
    public sealed class WeightData
    {
        /// <summary>The fishing spot.</summary>
        [Names(Target.Reservoir)] public string data_name = "";
        public float weight;
    }

    public sealed class BaitData
    {
        [Names(Target.Item)] public string bait_name = "";
        public float weight_k;

        /// <summary>Seconds to the bite.</summary>
        public float wait_time;
    }

    [Names(Target.Item)] public string item_id = "";

    /// <summary>How it pulls.</summary>
    public string fish_preset = "";
    public List<WeightData> base_weight = [];

    /// <summary>Factors at night and by day.</summary>
    public float[] time_of_day_mods = new float[2];

    /// <summary>Factors in the near, the middle and the far water.</summary>
    public float[] distance_mods = new float[3];

    /// <summary>Factors by the level of the rod.</summary>
    public List<float> rod_mods = [];
    public BaitData no_bait_mod = new();
    public List<BaitData> baits_mod = [];
}
