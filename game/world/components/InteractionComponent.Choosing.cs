using System.Numerics;

namespace Hollowmere;

// Which of the things about him the keys mean.
public sealed partial class InteractionComponent
{
    private const float DISTANCE_WEIGHT = 0.5f;

    /// <summary>More than any distance and turn within the box.</summary>
    private const float LAST_OF_ALL = 10;

    private const float ON_A_GRAVE = 0.6f * SnorvConsts.GRID_SIZE;

    /// <summary>In tiles. A sight that is farther away gives way to what is of use.</summary>
    private const float RIGHT_BEFORE_HIM = 0.35f;

    /// <summary>Who has gone to his work keeps at it, and who talks keeps to whom he talks with, whoever comes to watch.</summary>
    private WorldGameObject? FindCurrentInteractionNearest()
    {
        if (components.character.work_gone_to is { } work && _collisions.Contains(work)) return work;
        if (Conversation.has_a_line && _collisions.Find(Conversation.IsWith) is { } partner) return partner;
        return _collisions.Count switch
        {
            0 => null,
            1 => _collisions[0],
            _ => GetGameObject(components.character.anim_direction),
        };
    }

    /// <summary>
    /// Near things, and things straight ahead, go first: a quarter turn weighs as much as three tiles. Whom he nearly
    /// stands on he needn't face.
    /// </summary>
    private WorldGameObject? GetGameObject(Direction direction)
    {
        WorldGameObject? best = null;
        var best_score = float.MaxValue;
        var facing = direction.ToVec().Atan2();
        var full_hands = components.character.has_overhead;
        foreach (var candidate in _collisions)
        {
            var way = (candidate.NearestPointTo(wgo.pos) - wgo.pos) / SnorvConsts.GRID_SIZE;
            var far = way.Length();
            var turn = far == 0 ? 0 : Math.Abs(MathF.IEEERemainder(way.Atan2() - facing, MathF.Tau));
            var score = far * DISTANCE_WEIGHT + (candidate.obj_def!.IsNPC() ? turn * Math.Min(1, far) : turn);
            if (full_hands && !candidate.TakesLoad()) score += LAST_OF_ALL;
            if (IsLeftForLater(candidate, far)) score += LAST_OF_ALL;
            if (score >= best_score) continue;
            best_score = score;
            best = candidate;
        }
        return best;
    }

    /// <summary>Nobody picks mushrooms with a guest in his arms, or looks at old boots when he wants to go to bed.</summary>
    private bool IsLeftForLater(WorldGameObject thing, float far) =>
        IsStoodOn(thing) || (components.character.has_overhead ? thing.obj_def!.interaction_type == ObjectDefinition.InteractionType.None : far > RIGHT_BEFORE_HIM && thing.obj_def!.is_sight);

    /// <summary>Whoever stands on his grave, or grows on it, is meant before the grave.</summary>
    private bool IsStoodOn(WorldGameObject grave)
    {
        if (grave.obj_def!.interaction_type != ObjectDefinition.InteractionType.Grave) return false;
        foreach (var other in _collisions)
            if (other.obj_def!.interaction_type == ObjectDefinition.InteractionType.RunScript && Vector2.Distance(other.pos, grave.pos) < ON_A_GRAVE) return true;
        return false;
    }
}
