using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>The talk that the player is in. There is one at a time, and it ends when he walks away.</summary>
public static class Conversation
{
    /// <summary>Tiles. Nobody goes on talking to a back that far off.</summary>
    private const float EARSHOT = 4;

    /// <summary>Tiles. Who stands nearer than this, right before somebody, hides him.</summary>
    private const float APART = 0.8f;
    private const float BESIDE = 0.35f;
    private const float STEP_SPEED = 1.6f * SnorvConsts.GRID_SIZE;

    private const float A_BREATH = 0.4f;

    private static double _hurried_at = -1;
    private static CustomFlowScript? _talk;
    private static WorldGameObject? _partner;

    public static bool is_going_on => _talk != null;

    public static WorldGameObject? partner => _talk != null ? _partner.Alive() : null;

    /// <summary>Somebody is just saying something in it.</summary>
    public static bool has_a_line => _talk != null && _partner != null && IsSomebodySpeaking(_partner);

    /// <summary>Also in its pauses, and while it waits for an answer.</summary>
    public static bool is_under_way => partner is { } other && GoesOn(_talk!, other);

    /// <summary>He was still pressing on through somebody's words: one press too many means nothing else.</summary>
    public static bool was_just_hurried => WasHurriedWithin(A_BREATH);

    public static bool WasHurriedWithin(float seconds) => Time.UnscaledNow - _hurried_at is >= 0 and var since && since < seconds;

    public static void NoteHurry() => _hurried_at = Time.UnscaledNow;

    public static void ForgetHurry() => _hurried_at = -1;

    /// <summary>He is saying something that a story goes on from, and nobody has asked him.</summary>
    public static bool IsTelling(WorldGameObject somebody) => somebody.told_for is not null && IWindows.me?.IsSpeaking(somebody.unique_id) == true;

    /// <summary>The same, in another story. A scene doesn't wait for that.</summary>
    public static bool IsTellingElse(WorldGameObject somebody, CustomFlowScript? story) =>
        IsTelling(somebody) && !ReferenceEquals(somebody.told_for, story) && !Borrowed.IsTakenBy(story);

    public static bool IsWith(WorldGameObject somebody) => ReferenceEquals(_partner, somebody) && _talk != null;

    public static void Begin(CustomFlowScript? talk, WorldGameObject partner)
    {
        if (talk is null || ReferenceEquals(talk, _talk)) return;
        End();
        (_talk, _partner) = (talk, partner);
        partner.components.character.pauses = true;         // whoever is on his way goes on afterwards
        if (partner.obj_def is { } person) SmartAudioEngine.me?.OnStartNPCInteraction(person);
    }

    /// <summary>A scene may begin in the middle of its own talk, but not in somebody else's.</summary>
    public static void EndOther(CustomFlowScript story)
    {
        if (IsForeignTo(story)) End();
    }

    /// <summary>The player talks, and not in this story.</summary>
    public static bool IsForeignTo(CustomFlowScript? story) =>
        _talk.Alive() is { } talk && !ReferenceEquals(story, talk) && (story is null || !talk.borrowed.HasCalled(story));

    /// <summary>
    /// The player is in the middle of a talk, and not in this story. One that nobody goes on with keeps him from nothing; nor does one
    /// that has begun in the story's own scene, as it may be waiting for the scene to end.
    /// </summary>
    public static bool KeepsFrom(CustomFlowScript? story) => IsForeignTo(story) && is_under_way && !Borrowed.IsTakenBy(story);

    /// <summary>
    /// Nobody is left to be asked: the player has walked off, or plays in another scene. A talk ends by that, but a bed or a scarecrow
    /// holds none, so whoever asks looks here first.
    /// </summary>
    public static bool HasLeft(CustomFlowScript story, WorldGameObject asker) =>
        story.current_interractor != null && (Borrowed.is_control_taken ? Borrowed.IsTakenByOther(story) : !MainGame.me.player.IsInRange(asker, EARSHOT));

    public static void End()
    {
        var (talk, partner) = (_talk.Alive(), _partner.Alive());
        if (_partner?.obj_def is { } person) SmartAudioEngine.me?.OnEndNPCInteraction(person);          // also when he is no more
        (_talk, _partner) = (null, null);
        partner?.components.character.pauses = false;
        if (talk is null) return;
        if (partner is not null) IWindows.me?.Silence(partner.unique_id);
        talk.TerminateMe();
    }

    /// <summary>A scene takes its time, and people walk about in it.</summary>
    public static void EndIfLeft()
    {
        if (_talk is null || Borrowed.is_control_taken) return;
        if (_talk == null || _partner == null) End();
        else if (MainGame.me.player.Alive() is not { } player) return;
        else if (!player.IsInRange(_partner, EARSHOT)) End();
        else if (_partner.obj_def?.IsNPC() == true) StepBack(player, _partner);
    }

    /// <summary>A player who hides the face of whom he talks with steps back until it is seen.</summary>
    private static void StepBack(WorldGameObject player, WorldGameObject partner)
    {
        var way = (player.pos - partner.pos) / SnorvConsts.GRID_SIZE;
        if (MathF.Abs(way.X) > BESIDE || way.Y is > 0 or < -APART || SnorvInput.GetDirection() != Vector2.Zero) return;
        var next = player.pos - new Vector2(0, STEP_SPEED * Time.Delta);
        if (AStarTools.IsFreeBetween(player.pos, next)) player.Node.Position = next;
    }

    /// <summary>Whether a story still says, asks or waits for something. One that has only been left behind does not.</summary>
    public static bool GoesOn(CustomFlowScript talk, WorldGameObject partner) =>
        talk.is_waiting || !OpenWindows.none || IsSomebodySpeaking(partner);

    private static bool IsSomebodySpeaking(WorldGameObject partner) =>
        IWindows.me is { } windows && (windows.IsSpeaking(partner.unique_id) || windows.IsSpeaking(MainGame.me.player.unique_id));
}
