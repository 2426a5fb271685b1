/*
 * Plays a sound, waits a random time between min_delay and max_delay and plays it again, while
 * OnUpdate fits the volume to the camera's distance. The place is taken in OnEnable, so a node
 * that moves later is still heard from there.
 */
using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Sounds from its place again and again, with pauses of chance.</summary>
public sealed class SmartSoundController : Behaviour
{
    public string sound = "";
    public float min_delay;
    public float max_delay;
    public bool dont_stop_sound_on_disable;
    public float custom_distance;

    private Playing _ps;
    private Vector2 _pos;
    private double _last_played_time;
    private float _result_delay;

    public void RandomDelay() => _result_delay = Chance.Range(min_delay, max_delay);

    protected override void OnStart() => RandomDelay();

    protected override void OnEnable() => _pos = Node.Position;

    protected override void OnUpdate()
    {
        if (Time.Now > _last_played_time + _result_delay)
        {
            _ps = Sounds.PlaySound(sound, _pos, false, custom_distance);
            // The pause starts anew even when PlaySound played nothing, because it was too quiet
            // or already played this frame.
            _last_played_time = Time.Now;
            RandomDelay();
        }
        _ps.Volume = Sounds.CalcSoundVolume(_pos, custom_distance);
    }

    protected override void OnDisable()
    {
        if (!dont_stop_sound_on_disable) _ps.Stop();
        _ps = default;
    }
}
