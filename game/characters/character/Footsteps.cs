using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Lets a walking figure be heard: its <see cref="Gait"/> says when a foot touches the ground.</summary>
public sealed class Footsteps : Behaviour
{
    /// <summary>What the ground sounds like underfoot.</summary>
    public string step_sound = "step_grass";

    /// <summary>Comes before the sound, with the foot's place in the world.</summary>
    public event Action<Vector2>? on_step;

    public void OnStep(Vector2 place)
    {
        on_step?.Invoke(place);
        Audio.Play(step_sound, place: place);
    }
}
