using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

// A post, a wheel or the end of a fence holds nobody up who only wants to get past.
public partial class BaseCharacterComponent
{
    private const float AHEAD = 6;

    /// <summary>The radius with which he tries a way. It is less than his own: a wall at his side is then not in his way, and one before him is.</summary>
    private const float ELBOWS = 14;

    /// <summary>He only steps aside from what faces him squarely, 1 being exactly so. Off anything rounder he slides by himself.</summary>
    private const float FLAT = 0.9f;

    private const float SIDESTEP = 8;
    private const int MOST_SIDESTEPS = 3;

    /// <summary>What he can use is perhaps where he wants to go, so he doesn't go far round it.</summary>
    private const int SIDESTEPS_PAST_USEFUL = 1;

    /// <summary>Who has pressed on for so many seconds wants to get past, even round a grave.</summary>
    private const float PATIENCE = 0.3f;
    private const int PATIENT_SIDESTEPS = 7;

    /// <summary>Graves lie close together and by railings, so the way round one may be long.</summary>
    private const int SIDESTEPS_PAST_A_GRAVE = 12;

    private static readonly List<CastHit> _before_him = [];

    /// <summary>1 while he passes something on the right, -1 on the left: who has begun to go round doesn't turn back.</summary>
    private int _passes_by;

    /// <summary>When nothing stood before him.</summary>
    private double _was_free_at;

    /// <summary>The way that he walks when he wants to go somewhere: a little aside where that leads past what he runs into.</summary>
    private Vector2 RoundCorners(Vector2 way)
    {
        var ahead = way == Vector2.Zero ? way : Vector2.Normalize(way);
        var is_free = way == Vector2.Zero || IsFree(tf.Position, ahead * AHEAD);
        if (is_free) _was_free_at = Time.Now;
        var face = is_free ? Vector2.Zero : _before_him[0].Normal;
        var right = new Vector2(-face.Y, face.X);       // along what he runs into: a stick never points quite straight at it
        _passes_by = Vector2.Dot(face, ahead) > -FLAT ? 0 : ChooseSide(ahead, right);
        return _passes_by == 0 ? way : ahead + (right * _passes_by);
    }

    private int ChooseSide(Vector2 ahead, Vector2 right)
    {
        var most = CountSidestepsPast(_before_him[0].Collider.Node.GetAbove<WorldGameObject>()?.obj_def);
        if (_passes_by != 0 && CountSidesteps(right * _passes_by, ahead, most) <= most) return _passes_by;
        var (on_right, on_left) = (CountSidesteps(right, ahead, most), CountSidesteps(-right, ahead, most));
        return Math.Min(on_right, on_left) > most ? 0 : on_right <= on_left ? 1 : -1;
    }

    /// <summary>More than the most when none of them leads past.</summary>
    private int CountSidesteps(Vector2 side, Vector2 ahead, int most)
    {
        var steps = 1;
        while (steps <= most && !LeadsPast(side * (SIDESTEP * steps), ahead)) steps++;
        return steps;
    }

    private int CountSidestepsPast(ObjectDefinition? kind)
    {
        var is_useful = kind is not null && (kind.interaction_type != ObjectDefinition.InteractionType.None || !kind.tool_actions.no_actions);
        var is_patient = Time.Now - _was_free_at > PATIENCE;
        var is_bringing = has_overhead && components.interaction.nearest_wants_key;         // he comes to lay somebody in
        if (is_patient && !is_bringing && kind?.DoesBelongToGroup("graves") == true) return SIDESTEPS_PAST_A_GRAVE;
        return is_useful ? SIDESTEPS_PAST_USEFUL : is_patient ? PATIENT_SIDESTEPS : MOST_SIDESTEPS;
    }

    /// <summary>
    /// The farther aside, the farther he must come ahead there: along a bank that slopes a little he would else run for ever.
    /// What a step aside took him back doesn't count.
    /// </summary>
    private bool LeadsPast(Vector2 aside, Vector2 ahead)
    {
        var back = MathF.Max(0, -Vector2.Dot(aside, ahead));
        return IsFree(tf.Position, aside) && IsFree(tf.Position + aside, ahead * (MathF.Max(AHEAD, aside.Length() / 4) + back));
    }

    private static bool IsFree(Vector2 from, Vector2 way) => Physics.CircleCast(from, from + way, ELBOWS, _before_him, SnorvConsts.WALLS_MASK, triggers: false) == 0;
}
