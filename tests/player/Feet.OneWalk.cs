using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere.Tests;

internal static partial class Feet
{
    /// <summary>One way from here to there, with all that comes between: people, fences, and doors that he brushes against.</summary>
    private sealed class OneWalk(Vector2 goal, Func<bool>? is_enough)
    {
        private List<Vector2>? _way = FindWay(goal);
        private int _next, _looks, _side = 1;
        private Vector2 _last, _seen_at = Senses.Keeper.pos;
        private float _nearest = float.MaxValue, _stands, _held_up, _next_look = STUCK;

        private bool has_enough => is_enough?.Invoke() == true;

        public bool Go()
        {
            var walked = 0f;
            for (var passed = 0f; passed < LONGEST_WALK && !IsOver(Senses.Keeper.pos, passed); passed += Headless.FrameTime)
            {
                if ((!Senses.IsFree || !IsSamePlace(Senses.Keeper.pos, goal)) && !GoOn()) break;
                _way ??= FindWay(goal);
                if (_way is null) return false;
                var at = Senses.Keeper.pos;
                if (FindStep(at) is not { } step)
                {
                    if (Vector2.Distance(at, goal) < TILE || ++_looks > MOST_LOOKS) break;
                    (_way, _next) = (null, 0);          // he sees farther from here
                    continue;
                }
                Press(Evade(at, step));
                Headless.Frames(1);
                walked += Headless.FrameTime;
            }
            Press(default);
            Headless.Frames(3);
            Pace.Stray(walked);
            Log.Info($"Walked to {goal / TILE} and is at {Senses.Keeper.grid_pos}");
            return Vector2.Distance(Senses.Keeper.pos, goal) < TILE || has_enough;
        }

        /// <summary>He is there, or comes no nearer.</summary>
        private bool IsOver(Vector2 at, float passed)
        {
            var left = Vector2.Distance(at, goal);
            if (left < NEAR || has_enough) return true;
            if (passed >= _next_look)
            {
                if (Vector2.Distance(at, _seen_at) < TILE) return true;
                (_next_look, _seen_at) = (passed + STUCK, at);
            }
            if (left < _nearest - 1) (_nearest, _stands) = (left, 0);
            else if (_nearest < TILE) _stands += Headless.FrameTime;
            return _stands > SOMEBODY_STANDS_THERE;
        }

        /// <summary>Somebody talks to him, or a door has taken him in.</summary>
        private bool GoOn()
        {
            Press(default);
            Headless.Until(static () => !Senses.Keeper.dont_update, 5);
            Attention.GetFree();
            if (has_enough) return false;
            if (!IsSamePlace(Senses.Keeper.pos, goal)) ComeBackTo(goal);
            (_way, _next) = (null, 0);
            return true;
        }

        /// <summary>None at the end of the way that he has seen.</summary>
        private Vector2? FindStep(Vector2 at)
        {
            while (_next < _way!.Count - 1 && Vector2.Distance(at, _way[_next]) < PASSED) _next++;
            var step = _way[Math.Min(_next, _way.Count - 1)] - at;
            return _next >= _way.Count - 1 && step.Length() < NEAR ? null : step;
        }

        /// <summary>What holds him up he tries to pass on one side, and then on the other.</summary>
        private Vector2 Evade(Vector2 at, Vector2 step)
        {
            _held_up = _held_up < PATIENCE && Vector2.Distance(at, _last) > 0.5f ? 0 : _held_up + Headless.FrameTime;
            if (_held_up > PATIENCE) step = new Vector2(step.Y, -step.X) * _side;
            if (_held_up > PATIENCE * 2) (_held_up, _side, _way, _next) = (0, -_side, null, 0);
            _last = at;
            return step;
        }
    }
}
