namespace Hollowmere;

/// <summary>The player rests awake while the hours fly past, for as long as he likes.</summary>
public sealed class WaitingGUI : RestGUI
{
    private Action? _on_ended_waiting;

    /// <summary>Who waits together may talk.</summary>
    public override bool covers_speech => false;

    protected override float energy_k => 0.25f;
    protected override float hp_k => 0.25f;
    protected override bool shows_last_gain => false;

    /// <summary>In a scene he can't leave, but he needn't watch every hour.</summary>
    protected override string hint => Borrowed.is_control_taken ? "pass the time" : base.hint;

    public void Open(Action? on_started_waiting, Action? on_ended_waiting)
    {
        if (is_shown) return;
        _on_ended_waiting = on_ended_waiting;
        LieDown(on_started_waiting);
    }

    public void StopWaiting() => GetUp();

    protected override void OnGotUp() => FadeAway(() =>
    {
        MainGame.me.save.quests.CheckKeyQuests("stop_waiting");
        _on_ended_waiting?.Invoke();
    });
}
