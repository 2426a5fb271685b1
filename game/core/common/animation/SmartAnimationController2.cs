/*
 * Sets bool parameters of an animator from lists of conditions. OnStart finds the animator on the
 * same node, and each frame OnUpdate hands it to the activators in turn. An activator counts
 * frames and time, and only when its period is over asks its conditions and writes the result.
 */
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Keeps truth values of the animator beside it in step with conditions, each as often as content asks.</summary>
public sealed class SmartAnimationController2 : Behaviour
{
    public enum CheckPeriod
    {
        EveryFrame = 1,
        Every10Frames = 2,
        EverySec = 3,
        Every10Sec = 4,
        EveryMin = 5,
        Manual = 200,
    }

    public sealed class SmartAnimationActivator
    {
        public string boolean = "";
        public CheckPeriod period = CheckPeriod.EveryFrame;
        /// <summary>
        /// An empty list holds, so the parameter becomes true. A list that had one condition at its
        /// first check keeps asking only that one, even if more are added later.
        /// </summary>
        public SmartConditionsList conditions = new();

        // Each counts for itself, or the first to be due would keep the others waiting for ever.
        private float _time_counter;
        private int _frame_counter;

        internal void Update(Animator anim)
        {
            _frame_counter++;
            _time_counter += Time.Delta;
            if (!IsDue()) return;
            // Counting restarts from zero and any excess is dropped: with frames of 0.4 s,
            // EverySec checks at 1.2 s and 2.4 s.
            _frame_counter = 0;
            _time_counter = 0;
            anim.SetBool(boolean, conditions.CheckCondition());
        }

        /// <summary>
        /// The counters start at 0, so Every10Frames first writes on the tenth update, and until
        /// then the animator keeps its own value.
        /// </summary>
        private bool IsDue() => period switch
        {
            CheckPeriod.EveryFrame => true,
            CheckPeriod.Every10Frames => _frame_counter >= 10,
            CheckPeriod.EverySec => _time_counter >= 1,
            CheckPeriod.Every10Sec => _time_counter >= 10,
            CheckPeriod.EveryMin => _time_counter >= 60,
            CheckPeriod.Manual => false,
            _ => throw new ArgumentOutOfRangeException(nameof(period), period, null),
        };
    }

    public List<SmartAnimationActivator> conditions = [];

    private Animator? _anim;

    protected override void OnStart()
    {
        _anim = Get<Animator>();
        if (_anim != null) return;
        Log.Error($"There is no Animator for {nameof(SmartAnimationController2)} of {Node.Path}");
        Enabled = false;
    }

    protected override void OnUpdate()
    {
        if (_anim == null) return;
        foreach (var activator in conditions) activator.Update(_anim);
    }
}
