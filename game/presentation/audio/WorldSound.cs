/*
 * Plays one sound each time it is enabled, from the place the node has then, and fits its volume
 * to the camera's distance each frame.
 */
using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Sounds once from its place whenever it is switched on.</summary>
public class WorldSound : Behaviour
{
    public string sound = "";
    public bool dont_stop_sound_on_disable;
    public bool force_play;
    public float custom_distance;

    private Playing _ps;
    private Vector2 _pos;

    protected override void OnEnable()
    {
        _pos = Node.Position;
        _ps = Sounds.PlaySound(sound, _pos, force_play, custom_distance);
    }

    protected override void OnUpdate() => _ps.Volume = Sounds.CalcSoundVolume(_pos, custom_distance);

    protected override void OnDisable()
    {
        if (!dont_stop_sound_on_disable) _ps.Stop();
        // A sound left running keeps its last volume, since its handle is dropped here.
        _ps = default;
    }
}
