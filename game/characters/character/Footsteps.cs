using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Lets a walking figure be heard: its animation says when a foot touches the ground.</summary>
public sealed class Footsteps : Behaviour
{
    /// <summary>What the ground sounds like underfoot.</summary>
    public string step_sound = "step_grass";

    public event Action? on_step;

    /// <summary>Called by the walking animation.</summary>
    public void OnStep()
    {
        Audio.Play(step_sound, place: Node.Position);
        on_step?.Invoke();
    }
}
