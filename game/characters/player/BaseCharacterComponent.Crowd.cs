using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

// Nobody holds the keeper for good: whoever he pushes against for a moment lets him by.
public partial class BaseCharacterComponent
{
    private const float A_PUSH = 0.5f;

    /// <summary>The radius in which he looks for somebody: also for one who stands a little aside, but leaves no room.</summary>
    private const float SHOULDERS = 16;

    /// <summary>From this distance on, somebody who gave way is solid again.</summary>
    private const float PASSED = 0.5f * SnorvConsts.GRID_SIZE;

    private static readonly List<Collider> _in_his_way = [];

    private readonly List<Collider> _giving_way = [];
    private float _pushed_for;

    private void PushPast(Vector2 way)
    {
        CloseBehind();
        var person = way == Vector2.Zero ? null : FindPersonInTheWay(Vector2.Normalize(way));
        _pushed_for = person is null ? 0 : _pushed_for + Time.Delta;
        if (_pushed_for < A_PUSH) return;
        person!.IsTrigger = true;
        _giving_way.Add(person);
    }

    private Collider? FindPersonInTheWay(Vector2 ahead)
    {
        Physics.OverlapCircle(tf.Position + (ahead * AHEAD), SHOULDERS, _in_his_way, SnorvConsts.CHAR_MASK, triggers: false);
        foreach (var body in _in_his_way) if (body.Node.GetAbove<WorldGameObject>() is { is_player: false } other && other.obj_def?.IsNPC() == true) return body;
        return null;
    }

    private void CloseBehind()
    {
        for (var i = _giving_way.Count - 1; i >= 0; i--)
        {
            var person = _giving_way[i].Alive();
            if (person is not null && Vector2.Distance(person.Node.Position, tf.Position) < PASSED) continue;
            person?.IsTrigger = false;
            _giving_way.RemoveAt(i);
        }
    }
}
