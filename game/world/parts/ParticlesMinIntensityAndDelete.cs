/*
 * Lets smoke run out and then destroys the object above it, once DoDelete has set the countdown
 * going.
 */
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Smoke that stops rising, and whose object then goes.</summary>
public sealed class ParticlesMinIntensityAndDelete : Behaviour
{
    public List<ParticleEmitter> particles = [];
    public bool do_delete;
    public float time_to_del;

    public void DoDelete(float time_to_del)
    {
        (do_delete, this.time_to_del) = (true, time_to_del);
        foreach (var emitter in particles) emitter.Loop = false;
    }

    protected override void OnUpdate()
    {
        if (!do_delete || (time_to_del -= Time.Delta) >= 0) return;
        // Cleared first, so that later updates return early and DestroyMe is not called again.
        do_delete = false;
        Node.GetAbove<WorldGameObject>()?.DestroyMe();
    }
}
