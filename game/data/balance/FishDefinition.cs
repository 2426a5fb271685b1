using System.Globalization;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Where, when and on what a fish bites.</summary>
public sealed class FishDefinition : BalanceBaseObject
{
    public sealed class WeightData
    {
        /// <summary>The fishing spot.</summary>
        [Names(Target.Reservoir)] public string data_name = "";
        public float weight;

        /// <summary>Reads "pond_mill=10; old_pier=5". What makes no sense is reported and left out.</summary>
        public static List<WeightData> ParseWeightDatas(string data)
        {
            var found = new List<WeightData>();
            foreach (var piece in data.Replace(" ", "").Replace("\n", "").Replace("&#xd", "").Split(';', StringSplitOptions.RemoveEmptyEntries))
            {
                if (piece.Split('=') is not [var name, var number]) Log.Error("Wrong weights data!");
                else if (!float.TryParse(number, NumberStyles.Any, CultureInfo.InvariantCulture, out var weight)) Log.Error($"Wrong weights data: can not parse {piece}");
                else found.Add(new() { data_name = name, weight = weight });
            }
            return found;
        }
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

    /// <summary>How much it wants to bite, against the others. 0 with a complaint where the question makes no sense.</summary>
    public float GetTotalWeight(string? reservoir_name, bool is_night, int distance, int rod_lvl, string bait)
    {
        if (string.IsNullOrEmpty(reservoir_name)) return Refuse("Reservoir is null!");
        if (base_weight.FindLast(entry => entry.data_name == reservoir_name) is not { } home) return Refuse($"Not found reservoir \"{reservoir_name}\" in fish \"{id}\"");
        if (distance is < 1 or > 3) return Refuse($"Fishing distance is wrong: \"{distance}\"");
        if (rod_lvl < 0 || rod_lvl >= rod_mods.Count) return Refuse($"Fishing rod is wrong: \"{rod_lvl}\"");
        var bait_factor = (bait == "" ? null : baits_mod.FindLast(entry => entry.bait_name == bait)) ?? no_bait_mod;
        return home.weight * time_of_day_mods[is_night ? 0 : 1] * distance_mods[distance - 1] * rod_mods[rod_lvl] * bait_factor.weight_k;
    }

    private static float Refuse(string why)
    {
        Log.Error(why);
        return 0;
    }
}
