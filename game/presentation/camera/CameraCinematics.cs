using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Takes the camera from target to target, rests at each, and hands it back.</summary>
public sealed class CameraCinematics : Behaviour
{
    private sealed record Visited(Node Target, float EaseIn, float Hold);

    private readonly List<Visited> _stops = [];
    private List<CameraTarget>? _interrupted;

    /// <summary>How much of the screen each bar covers meanwhile, and how long it takes to come.</summary>
    public float letterbox_amount = 0.1f;
    public float letterbox_duration = 0.5f;

    [Runtime] public Action? on_finished;

    public bool is_playing { get; private set; }

    public void AddCinematicTarget(Node target, float ease_in, float hold) => _stops.Add(new(target, ease_in, hold));

    public void RemoveCinematicTarget(Node target) => _stops.RemoveAll(stop => ReferenceEquals(stop.Target, target));

    public void Play()
    {
        is_playing = true;
        _interrupted = Get<CameraController>()!.targets;
        StartRoutine(Visit());
    }

    public void Stop()
    {
        if (!is_playing) return;
        is_playing = false;
        StopRoutines();
        Get<CameraController>()!.targets = _interrupted!;
    }

    private IEnumerator<Wait> Visit()
    {
        var controller = Get<CameraController>()!;
        foreach (var stop in _stops.ToArray())
        {
            if (stop.Target == null) continue;
            controller.targets = [new(stop.Target)];
            yield return Wait.Seconds(stop.EaseIn + stop.Hold);
        }
        Stop();
        on_finished?.Invoke();
    }
}
