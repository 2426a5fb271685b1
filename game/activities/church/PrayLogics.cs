using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>What a sermon comes to: who hears it, what they leave, and whether it went well. PrayLogics.Pews.cs seats them.</summary>
public static partial class PrayLogics
{
    [Names(Target.Item)] private const string FAITH = "faith";
    [Names(Target.Item)] private const string MONEY = "money";
    private const string DROP_POINT = "faith_drop_point";
    private const float BETWEEN_DROPS = 0.2f;

    public struct PrayResult
    {
        public int people;
        public int faith;
        public int faith_bonus;
        public float money;
        public float money_bonus;
        public bool success;
        public string pray_craft_id;
        public string pray_event_id;
        public int success_percent;
    }

    /// <summary>What a good sermon brings besides faith and money.</summary>
    private static List<Item> _sermon_drops = [];

    public static PrayResult last_pray_result { get; private set; }

    /// <summary>Nothing comes of an event that doesn't exist, or when no sermon was chosen.</summary>
    public static PrayResult CalculatePray(string pray_event_id)
    {
        _sermon_drops = [];
        if (GameBalance.me.GetData<PrayEventDefinition>(pray_event_id) is not { } sermon || GUIElements.me.pray_craft?.pray_craft is not { } craft) return last_pray_result = default;
        var result = new PrayResult
        {
            people = CountOf(sermon.people),
            faith = CountOf(sermon.faith),
            money = Math.Max(sermon.money.EvaluateFloat(), 0),
            pray_craft_id = craft.id,
            pray_event_id = pray_event_id,
            success_percent = GetSuccessPercent(GUIElements.me.pray_craft.GetCurrentZoneQuality(), craft.needs_quality),
        };
        Log.Info($"res.success_percent = {result.success_percent}");
        result.success = result.success_percent == 100 || Chance.Range(0, 100) < result.success_percent;
        if (result.success) AddBonuses(ref result, craft);
        Log.Info($"CalculatePray '{pray_event_id}' ppl = {result.people}, faith = {result.faith}, money = {result.money}, success = {result.success}");
        return last_pray_result = result;
    }

    /// <summary>A sermon that asks for nothing can't fail, whatever the church looks like.</summary>
    public static int GetSuccessPercent(float quality, float needs_quality) =>
        needs_quality.EqualsTo(0) ? 100 : Math.Clamp((int)MathF.Round(quality / needs_quality * 100), 0, 100);

    /// <summary>One thing after the other falls before the pulpit.</summary>
    public static void DropPrayItems()
    {
        if (_sermon_drops.Count == 0 || WorldMap.GetGDPointByName(DROP_POINT) is not { } point) return;
        var place = point.Node.Position;
        var count = 0;
        foreach (var item in _sermon_drops)
        {
            for (var i = 0; i < item.value; i++)
            {
                var one = new Item(item) { value = 1 };
                NQTimer.AddTimer(BETWEEN_DROPS * count++, () => DropResGameObject.DropAndFly(new(place, 0), one, MainGame.me.world_root, place)?.FallFromAbove());
            }
        }
    }

    private static int CountOf(SmartExpression expression) => expression.EvaluateFloat() is > 0 and < int.MaxValue and var count ? (int)MathF.Round(count) : 0;

    private static void AddBonuses(ref PrayResult result, CraftDefinition craft)
    {
        _sermon_drops.AddRange(craft.output);
        result.faith_bonus = Take(FAITH) + (int)MathF.Round(craft.k_faith * result.faith);
        result.money_bonus = (Take(MONEY) + MathF.Round(result.money * craft.k_money * 100)) / 100;
    }

    /// <summary>The first of the kind counts as income instead of lying on the floor.</summary>
    private static int Take(string id)
    {
        var place = _sermon_drops.FindIndex(item => item.id == id);
        if (place < 0) return 0;
        var count = _sermon_drops[place].value;
        _sermon_drops.RemoveAt(place);
        return count;
    }
}
