/*
 * Turns a controller's number into one effect on one target. Evaluate chooses by action: switching
 * on and off goes through EvaluateBoolean and its bounds, amounts go through p_curve, and
 * particles go through Shape, which sets a single property of the emitter. A target that is
 * missing or no longer alive is skipped without an error.
 */
using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>One effect of a controller's number.</summary>
public sealed class SmartControllerParameter
{
    public enum Action
    {
        None = 0,
        GameObjectActivate = 1,
        GameObjectDeactivate = 2,
        Action = 3,
        ComponentActivate = 4,
        ComponentDeactivate = 5,
        AbstractControllerCmp = 6,
        MaterialFloatParam = 90,
        ParticleSystem = 100,
    }

    public enum Condition
    {
        False = 0,
        True = 1,
        More = 2,
        Less = 3,
        InRange = 4,
    }

    public enum SubActionParticle
    {
        None = 0,
        MaxParticles = 1,
        VelocityX = 2,
        VelocityY = 3,
        VelocityZ = 4,
        LifetimeRange = 5,
        EmissionRate = 6,
    }

    public Action action;
    public Condition condition;
    public SubActionParticle action_particle;

    public Node? go;
    public Behaviour? cmp;
    public AbstractControllerComponent? abs_cmp;
    public ParticleEmitter? particle_system;

    /// <summary>Bounds of the conditions, and where the spread begins and ends.</summary>
    public float v1;
    public float v2;

    /// <summary>How far particles differ from each other at these bounds.</summary>
    public float range_min;
    public float range_max;

    /// <summary>
    /// Read at the raw number, not at its share between v1 and v2.
    /// </summary>
    public Curve p_curve = new([0, 0], [1, 1]);

    /// <summary>The value of all shaders that is set.</summary>
    public string s = "";

    [Runtime] public Action<float>? action_delegate;

    public void Evaluate(float value)
    {
        switch (action)
        {
            case Action.None: break;
            case Action.GameObjectActivate: go.Alive()?.SetActive(EvaluateBoolean(value)); break;
            case Action.GameObjectDeactivate: go.Alive()?.SetActive(!EvaluateBoolean(value)); break;
            case Action.Action: action_delegate?.Invoke(p_curve.At(value)); break;
            case Action.ComponentActivate: cmp.Alive()?.Enabled = EvaluateBoolean(value); break;
            case Action.ComponentDeactivate: cmp.Alive()?.Enabled = !EvaluateBoolean(value); break;
            case Action.AbstractControllerCmp: abs_cmp.Alive()?.Set(p_curve.At(value)); break;
            case Action.MaterialFloatParam: ShaderValues.Global.Set(s, p_curve.At(value)); break;
            case Action.ParticleSystem: Shape(particle_system.Alive(), value); break;
            default: Log.Error($"Action is not supported: {action}"); break;
        }
    }

    /// <summary>
    /// The bounds are exclusive: with v1 = 0.5, a value of 0.5 fails More, Less and InRange alike.
    /// An unknown condition throws, which also ends the controller's loop before its later
    /// parameters.
    /// </summary>
    private bool EvaluateBoolean(float value) => condition switch
    {
        Condition.False => false,
        Condition.True => true,
        Condition.More => v1 < value,
        Condition.Less => value < v1,
        Condition.InRange => v1 < value && value < v2,
        _ => throw new InvalidOperationException($"A condition {condition} is not known"),
    };

    /// <summary>The picture has no depth to fly into, so a velocity there changes nothing.</summary>
    private void Shape(ParticleEmitter? particles, float value)
    {
        if (particles is null) return;
        switch (action_particle)
        {
            case SubActionParticle.None or SubActionParticle.VelocityZ: break;
            // The cast drops the fraction, so 7.9 gives 7 particles.
            case SubActionParticle.MaxParticles: particles.Maximum = (int)p_curve.At(value); break;
            case SubActionParticle.VelocityX: particles.VelocityX = Spread(value); break;
            case SubActionParticle.VelocityY: particles.VelocityY = Spread(value); break;
            case SubActionParticle.LifetimeRange: particles.Lifetime = Spread(value); break;
            case SubActionParticle.EmissionRate: particles.Rate = p_curve.At(value); break;
            default: Log.Error($"SubActionParticle is not supported: {action_particle}"); break;
        }
    }

    /// <summary>
    /// Gives the lowest and highest figure around the curve's value. With v1 = 0, v2 = 2, range_min
    /// = 1, range_max = 3 and a value of 0.5, the share is 0.25 and the range 1.5, so a curve value
    /// of 10 becomes 8.5 to 11.5.
    /// </summary>
    private Vector2 Spread(float value)
    {
        // Equal bounds would divide by zero, so they count as share 0, which leaves range_min.
        // Outside the bounds the share stays at 0 or 1.
        var (middle, share) = (p_curve.At(value), v2 == v1 ? 0 : Math.Clamp((value - v1) / (v2 - v1), 0, 1));
        // Abs keeps the lower limit first even when the range comes out negative.
        var range = MathF.Abs(range_min + ((range_max - range_min) * share));
        return new(middle - range, middle + range);
    }
}
