using System.Numerics;
using Hollowmere;
using Hollowmere.Engine;

namespace Kestrune.Port;

/// <summary>
/// The rules for the shadows that lamps throw on a phone. It shows only the strongest ones, so they turn softly, and one
/// that would jump to another side fades out and comes back there. What stands between the lamp and a thing takes its shadow.
/// </summary>
public static class AndroidLampShadowMotion
{
    /// <summary>Seconds; how often a shadow looks for what stands in the way.</summary>
    public const float BlockCheckSeconds = 0.16f, ThriftyBlockCheckSeconds = 0.24f;

    private const float AngleResponse = 0.08f, AlphaResponse = 0.15f, SwitchFadeSeconds = 0.12f, MaximumFrameStep = 1 / 15f;
    private const float SwitchDegrees = 30, Unseen = 0.02f, Gone = 0.0001f;
    private const float NearLength = 0.8f, FarLength = 1.35f, NearDistance = 60, FarDistance = 420;
    private const float FullDistance = 150, Faintest = 0.04f, MinimumHitDistance = 0.5f;
    private const int WallsAndBodies = 1;

    public static float OriginalAlpha(float distance, float shadowAlphaK) => Math.Clamp(FullDistance / MathF.Max(distance, Gone), Faintest, 1) * shadowAlphaK;

    /// <summary>Turns what is upright away from the lamp.</summary>
    public static float OriginalAngle(Vector2 toLight) => MathF.Atan2(toLight.Y, toLight.X) + MathF.PI / 2;

    public static float LengthFor(float distance)
    {
        float far = Math.Clamp((distance - NearDistance) / (FarDistance - NearDistance), 0, 1);
        return NearLength + (FarLength - NearLength) * far * far * (3 - 2 * far);
    }

    public static float Blend(float elapsed, float response) => 1 - MathF.Exp(-Math.Clamp(elapsed, 0, MaximumFrameStep) / response);

    /// <summary>One step a frame; after a frame without one, the shadow is where it should be at once.</summary>
    public static void Step(ref LampShadowState state, float targetAngle, float targetAlpha, float targetLength, float elapsed, int frame)
    {
        if (state.Initialized && state.LastFrame == frame) return;
        bool follows = state.Initialized && state.LastFrame == frame - 1;
        state.LastFrame = frame;
        if (!follows)
        {
            (state.Angle, state.Alpha, state.Length) = (targetAngle, targetAlpha, targetLength);
            (state.Initialized, state.Fading) = (true, false);
            return;
        }
        float turn = MathF.IEEERemainder(targetAngle - state.Angle, MathF.Tau);
        if (!state.Fading) state.Fading = MathF.Abs(turn) > SwitchDegrees * MathF.PI / 180 && state.Alpha > Unseen;
        if (state.Fading) Fade(ref state, targetAngle, targetLength, elapsed);
        else
        {
            float blend = Blend(elapsed, AlphaResponse);
            state.Angle += turn * Blend(elapsed, AngleResponse);
            state.Alpha += (targetAlpha - state.Alpha) * blend;
            state.Length += (targetLength - state.Length) * blend;
        }
    }

    /// <summary>Whether anything stands between a lamp and a place, other than the two things themselves.</summary>
    public static bool IsBlocked(Vector2 light, Vector2 point, Node? objectOwner, Node? lightOwner, List<CastHit> hits)
    {
        float way = Vector2.Distance(light, point);
        if (way <= 1) return false;
        Physics.LineCast(light, point, hits, WallsAndBodies, triggers: false);
        foreach (var hit in hits)
            if (hit.Distance > MinimumHitDistance && hit.Distance < way - MinimumHitDistance && !Belongs(hit.Collider, objectOwner) && !Belongs(hit.Collider, lightOwner)) return true;
        return false;
    }

    /// <summary>The whole thing that a part belongs to: an object with rules, or one that only stands there.</summary>
    public static Node? OwnerOf(Behaviour? part) =>
        part?.Node.GetAbove<WorldGameObject>()?.Node ?? part?.Node.GetAbove<WorldSimpleObject>()?.Node ?? part?.Node.GetAbove<Standing>()?.Node;

    private static void Fade(ref LampShadowState state, float targetAngle, float targetLength, float elapsed)
    {
        state.Alpha = MathF.Max(0, state.Alpha - Math.Clamp(elapsed, 0, MaximumFrameStep) / SwitchFadeSeconds);
        if (state.Alpha <= Gone) (state.Angle, state.Length, state.Fading) = (targetAngle, targetLength, false);
    }

    private static bool Belongs(Collider collider, Node? owner) => owner is not null && (ReferenceEquals(collider.Node, owner) || collider.Node.IsBelow(owner));
}
