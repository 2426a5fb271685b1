/*
 * Eases each lamp shadow from where it was last frame towards where it should be now. Move gets a
 * thing's shadows for the frame, matches them by lamp to the remembered slots, and writes
 * direction, length and strength back into the span. The environment then calls one of the two
 * Forget methods, and the records dropped there wait in spare for the next new thing.
 */
using Hollowmere.Engine;
using static Kestrune.Port.AndroidLampShadowMotion;

namespace Kestrune.Port;

/// <summary>Remembers the shadows of everything that is seen, so that they move by the rules of <see cref="AndroidLampShadowMotion"/>.</summary>
public sealed class PhoneLampShadows : IMoveLampShadows
{
    /// <summary>Things that come into sight together look around at different times.</summary>
    private const int Turns = 8;

    private readonly Dictionary<SpriteView, Remembered> seen = new(ReferenceEqualityComparer.Instance);
    private readonly Stack<Remembered> spare = [];
    private readonly List<CastHit> hits = [];
    private int turn;

    private struct Shadow
    {
        public PointLight? Lamp;
        public LampShadowState State;
        public bool Blocked;
        public double LooksAt;
    }

    private sealed class Remembered
    {
        public readonly Shadow[] Shadows = new Shadow[AndroidGraphicsSettings.LampShadowLimitFor(AndroidGraphicsSettings.Level.Maximum, false)];
        public int Frame;
    }

    public void Move(SpriteView thing, Span<LampShadow> shadows)
    {
        var known = Remember(thing);
        known.Frame = Time.Frame;
        for (int i = 0; i < known.Shadows.Length; i++)
        {
            if (i >= shadows.Length)
            {
                // An emptied slot has no lamp and no begun state, so a shadow that lands here
                // later starts right at its target.
                known.Shadows[i] = default;
                continue;
            }
            KeepPlace(known.Shadows, i, shadows[i].Lamp);
            Move(thing, ref known.Shadows[i], ref shadows[i]);
        }
    }

    /// <summary>What is out of sight needs no memory: when it comes back, its shadows are at once where they should be.</summary>
    public void ForgetUnseen()
    {
        // At frame 100 a thing last moved in frame 99 stays, and one from frame 98 goes. A
        // Dictionary allows removal during this loop.
        foreach (var (thing, known) in seen) if (known.Frame < Time.Frame - 1) Forget(thing, known);
    }

    public void ForgetAll()
    {
        foreach (var (thing, known) in seen) Forget(thing, known);
    }

    private void Forget(SpriteView thing, Remembered known)
    {
        seen.Remove(thing);
        Array.Clear(known.Shadows);
        spare.Push(known);
    }

    private Remembered Remember(SpriteView thing)
    {
        if (!seen.TryGetValue(thing, out var known)) seen[thing] = known = spare.Count > 0 ? spare.Pop() : new();
        return known;
    }

    /// <summary>When another lamp becomes the stronger one, each shadow stays with its own.</summary>
    private static void KeepPlace(Shadow[] known, int place, PointLight lamp)
    {
        // Only later slots are searched, as the earlier ones are settled. With lamps A, B
        // remembered and B, A coming in, place 0 swaps them and place 1 already fits.
        for (int i = place + 1; i < known.Length; i++) if (ReferenceEquals(known[i].Lamp, lamp)) (known[i], known[place]) = (known[place], known[i]);
    }

    private void Move(SpriteView thing, ref Shadow known, ref LampShadow shadow)
    {
        bool another = !ReferenceEquals(known.Lamp, shadow.Lamp);
        known.Lamp = shadow.Lamp;
        // Look and Step need Away as it came in, so both run before it is overwritten below. The
        // state outlives a change of lamp, so the shadow eases or fades over instead of jumping.
        if (another || Time.UnscaledNow >= known.LooksAt) Look(thing, ref known, shadow);
        float alpha = known.Blocked ? 0 : OriginalAlpha(shadow.Far, shadow.Strength);
        Step(ref known.State, OriginalAngle(-shadow.Away), alpha, LengthFor(shadow.Far), Time.UnscaledDelta, Time.Frame);
        var (sin, cos) = MathF.SinCos(known.State.Angle);
        (shadow.Away, shadow.Length, shadow.Strength) = (new(-sin, cos), known.State.Length, known.State.Alpha);
    }

    private void Look(SpriteView thing, ref Shadow known, in LampShadow shadow)
    {
        float pause = AndroidPerformanceSettings.ReduceLightingUpdates ? ThriftyBlockCheckSeconds : BlockCheckSeconds;
        // The waits are staggered in eight steps from 1 to 1.875 times the pause, so 0.16 s
        // becomes 0.16 to 0.3 s.
        known.LooksAt = Time.UnscaledNow + pause * (1 + turn++ % Turns / (float)Turns);
        known.Blocked = AndroidGraphicsSettings.UsesLampShadowBlocking
            && IsBlocked(shadow.Foot, shadow.Foot + shadow.Away * shadow.Far, OwnerOf(thing), OwnerOf(shadow.Lamp), hits);
    }
}
