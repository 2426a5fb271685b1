using System.Numerics;

namespace Hollowmere.Engine;

/// <summary>
/// Lets small things fly: smoke, sparks, rain, falling leaves. Lengths are in the node's units. Ranges are [least, most].
/// One that runs for ever rests while no camera sees it, and is in full swing when one comes by.
/// </summary>
public sealed class ParticleEmitter : Visual
{
    private Particle[] particles = [];
    private int count;
    private float owed, age, coveredUntil;
    private Rect covered;

    /// <summary>Shown for each; without one they are squares of an art pixel.</summary>
    public Sprite? Sprite;

    /// <summary>New ones a second.</summary>
    public float Rate = 10;

    /// <summary>No more than these fly at once.</summary>
    public int Maximum = 100;

    public Vector2 Lifetime = new(1, 1);
    public Vector2 VelocityX, VelocityY;
    public Vector2 Gravity;

    /// <summary>They begin somewhere in a box of this size around the node.</summary>
    public Vector2 Area;

    public Vector2 Scale = Vector2.One;

    /// <summary>Turns a second, in degrees.</summary>
    public Vector2 Spin;

    /// <summary>Colours over a lifetime, multiplied by the colour below.</summary>
    public Gradient? Colors;
    public Color Color = Color.White;

    /// <summary>Goes on for ever; otherwise it emits for its duration, and at once as many as the burst says.</summary>
    public bool Loop = true;
    public float Duration = 1;
    public int Burst;

    public int Count => count;

    protected internal override void OnEnable()
    {
        (count, age, owed) = (0, 0, 0);
        covered = default;
        for (int i = 0; i < Burst; i++) Emit(0);
        base.OnEnable();
    }

    protected internal override void OnUpdate()
    {
        if (Loop && !IsSeen) return;
        if (Loop && age == 0) WarmUp();
        Advance(Time.Delta);
    }

    /// <summary>Catches up on what would be flying already.</summary>
    private void WarmUp()
    {
        const int steps = 20;
        for (int i = 0; i < steps; i++) Advance(Lifetime.Y / steps);
    }

    private void Advance(float seconds)
    {
        age += seconds;
        for (int i = 0; i < count; i++)
            if (!particles[i].Live(seconds, Gravity)) particles[i--] = particles[--count];
        if (Loop || age < Duration) owed += Rate * seconds;
        for (; owed >= 1; owed--) Emit(Chance.Value * seconds);
        Cover();
    }

    private void Emit(float ago)
    {
        if (count >= Maximum) return;
        if (count == particles.Length) Array.Resize(ref particles, Math.Max(16, count * 2));
        ref readonly var world = ref Node.World;
        var place = new Vector2(Chance.Range(-Area.X, Area.X), Chance.Range(-Area.Y, Area.Y)) / 2;
        var velocity = new Vector2(Chance.Range(VelocityX.X, VelocityX.Y), Chance.Range(VelocityY.X, VelocityY.Y));
        particles[count] = new()
        {
            Place = Vector2.Transform(place, world),
            Velocity = Vector2.TransformNormal(velocity, world),
            Unit = Node.Scale.Y,
            Life = Chance.Range(Lifetime.X, Lifetime.Y),
            Size = Chance.Range(Scale.X, Scale.Y),
            Spin = Chance.Range(Spin.X, Spin.Y) * (MathF.PI / 180),
        };
        if (particles[count].Live(ago, Gravity)) count++;
    }

    /// <summary>The covered area grows at once but is measured anew only now and then, as every change costs the map something.</summary>
    private void Cover()
    {
        var now = Rect.Around(Node.Position, Vector2.Zero);
        for (int i = 0; i < count; i++) now = now.Union(Rect.Around(particles[i].Place, new(particles[i].Unit * particles[i].Size)));
        if (now.Union(covered) == covered && age < coveredUntil) return;
        covered = now.Grow(0.5f * Node.Scale.Y);
        coveredUntil = age + 1;
        Changed();
    }

    internal override void Draw(SpriteBatch batch)
    {
        batch.Shader = batch.Usual;
        for (int i = 0; i < count; i++) particles[i].Draw(batch, Sprite, Color, Colors);
    }

    protected override Rect Measure(in Matrix3x2 world)
    {
        var source = Rect.Around(default, Area + Vector2.One).Transform(world);
        return covered.Width > 0 ? covered.Union(source) : source;
    }
}
