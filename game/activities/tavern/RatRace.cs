using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// Four rats and a floor. The first child is the keeper's, the others are Tib's. Speed counts for nothing in a rat that
/// doesn't listen; the rest is luck.
/// </summary>
public sealed class RatRace : Behaviour
{
    private const string DOUBLED = "rat_race_double_money";
    private const float TRACK = 7.6f, FASTEST = 6.5f, BEFORE_THE_START = 1.5f;
    private const float WORST_RIVAL = 5, BEST_RIVAL = 14;

    private Runner[] _runners = [];
    private float _time = -BEFORE_THE_START;

    /// <summary>The best one in a cage that was fed something which still helps.</summary>
    public static Item? FindTrainedRat() => WorldMap.objs.Where(static wgo => wgo != null && wgo.obj_id == "rat_cell")
        .Select(static cell => cell.data.GetItemOfType(ItemDefinition.ItemType.Rat)).OfType<Item>()
        .Where(static rat => rat.GetAllRatBuffs() is { Count: > 0 }).MaxBy(GetForm);

    public static float GetForm(Item rat)
    {
        rat.CalcRatParams();
        return rat.GetParam(Item.RAT_SPEED) * rat.GetParam(Item.RAT_OBEDIENCE);
    }

    protected override void OnStart()
    {
        var forms = Enumerable.Range(0, Node.ChildCount).Select(static _ => Chance.Range(WORST_RIVAL, BEST_RIVAL)).ToArray();
        forms[0] = FindTrainedRat() is { } rat ? GetForm(rat) * Chance.Range(0.85f, 1.15f) : 0;
        var best = forms.Max();
        _runners = [.. forms.Select((form, lane) => new Runner(Node.Child(lane), FASTEST * Math.Min(best / Math.Max(form, 1), 1.6f), Chance.Range(0f, 6f)))];
        for (var lane = 0; lane < _runners.Length; lane++) Node.Child(lane).GetBelow<Animator>()?.SetInt("lane", lane);
        MainGame.me.player.SetParam(DOUBLED, forms[0] == best ? 1 : 0);
    }

    protected override void OnUpdate()
    {
        var before = _time;
        _time += Time.Delta;
        if (before <= 0 && _time > 0) foreach (var runner in _runners) runner.Start();
        if (_time > 0) foreach (var runner in _runners) runner.Run(_time);
    }

    /// <summary>The lead changes on the way; at the line only the form counts.</summary>
    private sealed class Runner(Node rat, float needs, float mood)
    {
        private readonly float _start = rat.LocalPosition.X;

        public void Start() => rat.GetBelow<Animator>()?.SetBool("running", true);

        public void Run(float time)
        {
            var way = Math.Min(time / needs, 1);
            if (way == 1) rat.GetBelow<Animator>()?.SetBool("running", false);
            var wavers = (MathF.Sin((time * 1.7f) + mood) - MathF.Sin(mood)) * 0.09f * way * (1 - way) * 4;
            rat.LocalPosition = rat.LocalPosition with { X = _start + (TRACK * Math.Clamp(way + wavers, 0, 1)) };
        }
    }
}
