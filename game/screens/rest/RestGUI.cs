using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>The player rests: the game runs ten times as fast, and strength and health come back, until it is over or a key is pressed.</summary>
public abstract class RestGUI : BaseGUI
{
    public enum State
    {
        Resting = 0,
        PlayingAppearing = 1,
        PlayingDisappearing = 2,
    }

    private const float FAST_FIXED_STEP = 1 / 12f;
    private const float NEARLY_FAST = 9.9f;
    private const float NEAR = 0.0001f;
    [Names(Target.Buff)] private const string TIRED_BUFF = "buff_tired";

    public float anim_time = 1;
    public Panel _panel = null!;

    private readonly GameRes _added_res = new();
    private State _state;

    /// <summary>When he lay down, in days.</summary>
    private float _since;

    /// <summary>What he has got up for.</summary>
    private QuestState? _due;

    public bool is_resting => is_shown && _state == State.Resting;

    /// <summary>What a second of the game gives back.</summary>
    protected abstract float energy_k { get; }
    protected abstract float hp_k { get; }

    /// <summary>Otherwise the screen stays as dark as it was, and no key ends it.</summary>
    protected virtual bool is_seen => true;

    /// <summary>What has just filled a bar rises over his head, too.</summary>
    protected virtual bool shows_last_gain => true;

    /// <summary>What the key does that ends it.</summary>
    protected virtual string hint => "wake up";

    public override bool OnPressedBack()
    {
        if (is_seen) GetUp();
        return true;
    }

    /// <summary>A slow motion of a scene stays as it is.</summary>
    public static void RestoreNormalTime()
    {
        if (Time.Scale >= NEARLY_FAST) Time.Scale = 1;
        if (MathF.Abs(Time.FixedStep - FAST_FIXED_STEP) < NEAR) Time.FixedStep = SnorvConsts.FIXED_DELTA_TIME;
    }

    /// <summary>He doesn't lie there while its hour passes.</summary>
    protected virtual bool GetsUpFor(QuestDefinition errand) => errand is { quest_visible: true, is_routine: false };

    protected static bool IsFull(float value, float most) => value >= most - 0.00001f;

    protected void LieDown(Action? begun)
    {
        _panel.Alpha = 0;
        Open();
        if (is_seen) GUIElements.me.hud.Open();
        button_tips?.Clear();
        _added_res.Clear();
        (_since, _due) = (MainGame.game_time, null);
        _state = State.PlayingAppearing;
        WidgetExtensions.ChangeAlpha(_panel, 0, is_seen ? 1 : 0, anim_time, () => BeginToRest(begun));
        MainGame.me.player.ClearTiredness();
        BuffsLogics.RemoveBuff(TIRED_BUFF);
    }

    /// <summary>Does nothing before the rest has begun and after it has ended.</summary>
    protected void GetUp()
    {
        if (!is_resting) return;
        _state = State.PlayingDisappearing;
        RestoreNormalTime();
        button_tips?.Clear();
        EffectBubblesManager.RemoveAllBubbles(stacked_too: true);
        OnGotUp();
    }

    protected abstract void OnGotUp();

    protected virtual void OnRested()
    {
    }

    protected void FadeAway(Action? gone) => WidgetExtensions.ChangeAlpha(_panel, _panel.Alpha, 0, anim_time, () =>
    {
        Hide(false);
        gone?.Invoke();
        if (_due is { state: QuestState.State.InProgress }) MainGame.me.player.Say(NQL.L("sleep_due", _due.GetTask()));
    });

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (!is_resting) return;
        var (player, save) = (MainGame.me.player, MainGame.me.save);
        var rest = (1 + player.GetParam("sleep_k_add")) * Time.Delta;
        var energy = MathF.Min(player.energy + (rest * energy_k), save.max_energy);
        var hp = MathF.Min(player.hp + (rest * hp_k), save.max_hp);
        _added_res.Add("energy", energy - player.energy);
        _added_res.Add("hp", hp - player.hp);
        (player.energy, player.hp) = (energy, hp);
        if (is_seen && (shows_last_gain || !IsFull(energy, save.max_energy))) ShowGain(player, "energy");
        if (is_seen && (shows_last_gain || !IsFull(hp, save.max_hp))) ShowGain(player, "hp");
        _due = is_seen && !Borrowed.is_control_taken ? FindDue() : null;
        if (_due is not null || (is_seen && is_shown_and_top && SnorvInput.GetKeyDown(GameKey.Interaction))) GetUp();
        else if (IsFull(energy, save.max_energy) && IsFull(hp, save.max_hp)) OnRested();
    }

    protected override void OnDisable()
    {
        if (_state != State.PlayingAppearing) RestoreNormalTime();
    }

    private QuestState? FindDue()
    {
        foreach (var errand in MainGame.me.save.quests.GetCurrentQuests())
            if (errand.ready_since > _since && QuestGoals.CanBeDoneNow(errand) && GetsUpFor(errand.definition)) return errand;
        return null;
    }

    private void BeginToRest(Action? begun)
    {
        _state = State.Resting;
        begun?.Invoke();
        (Time.Scale, Time.FixedStep) = (SnorvConsts.SLEEP_TIME_SCALE, FAST_FIXED_STEP);
        if (is_seen) button_tips?.Print(new GameKeyTip(GameKey.Interaction, hint, gamepad_only: false));
    }

    /// <summary>In whole points.</summary>
    private void ShowGain(WorldGameObject player, string name)
    {
        var gain = _added_res.Get(name);
        if (gain < 1) return;
        EffectBubblesManager.ShowStacked(player, new GameRes(name, gain));
        _added_res.Set(name, 0);
    }
}
