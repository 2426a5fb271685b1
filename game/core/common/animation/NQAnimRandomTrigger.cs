using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Now and then sets one of several triggers of an animator, by weight: a blink, a yawn, or nothing.</summary>
public sealed class NQAnimRandomTrigger : Behaviour
{
    public float time_period = 10;
    public bool roll_on_awake = true;
    public List<float> weights = [];

    /// <summary>One for each weight; an empty name does nothing.</summary>
    public List<string> triggers = [];

    public bool is_roll_enable = true;

    private Animator? _animator;
    private float _update_time_counter;
    private float _w_sum;

    /// <summary>The time counts on while rolling is off.</summary>
    public void SetRollActive(bool is_active) => is_roll_enable = is_active;

    public float CalculateSum() => _w_sum = weights.Sum();

    public void DoRoll()
    {
        if (_animator == null) Init();
        _update_time_counter = 0;
        if (_animator == null) return;
        var draw = Chance.Range(0f, _w_sum);
        var sum = 0f;
        for (var i = 0; i < weights.Count && i < triggers.Count; i++)
        {
            sum += weights[i];
            if (sum < draw) continue;
            if (triggers[i] != "") _animator.SetTrigger(triggers[i]);
            return;
        }
    }

    protected override void OnWake()
    {
        if (roll_on_awake) DoRoll();
    }

    protected override void OnStart() => Init();

    protected override void OnUpdate()
    {
        _update_time_counter += Time.Delta;
        if (_update_time_counter >= time_period && is_roll_enable) DoRoll();
    }

    private void Init()
    {
        _animator = Node.GetBelow<Animator>();
        if (_animator == null)
        {
            Log.Error($"There is no Animator for {nameof(NQAnimRandomTrigger)} of {Node.Path}");
            return;
        }
        _update_time_counter = 0;
        CalculateSum();
    }
}
