/*
 * Moves the walker over the grid and carves his passage. cur_position is the middle of that
 * passage, which reaches thickness - 1 cells to each side. TryDoStep checks the place and the way
 * ahead, then moves cell by cell and carves at each one with TryMarkStepPattern. IsDeadlock asks
 * IsWrongDirection about the four directions in turn. Checks that fail at the level's borders also
 * count in Dungeon.statistics, so even asking has an effect.
 */
namespace Hollowmere;

// Moving over the grid.
public partial class DungeonWalker
{
    private const int SIDES = 4;

    public static IntVector2 StepOf(Direction direction) => direction switch
    {
        Direction.Left => new(-1, 0),
        Direction.Up => new(0, 1),
        Direction.Right => new(1, 0),
        _ => new(0, -1),
    };

    /// <summary>
    /// Adding SIDES - 1 instead of taking away 1 keeps the number from going negative, as % keeps
    /// the sign: 0 becomes 3.
    /// </summary>
    public void TurnLeft() => cur_direction = (Direction)(((int)cur_direction + SIDES - 1) % SIDES);

    public void TurnRight() => cur_direction = (Direction)(((int)cur_direction + 1) % SIDES);

    public bool TryDoStep()
    {
        // Failing here leaves him where he was; failing inside the loop leaves him on the cell he
        // had moved to, and he gives up.
        if (IsWrongPosition() || IsWrongDirection()) return false;
        var step = StepOf(cur_direction);
        for (var i = 0; i < step_length; i++)
        {
            cur_position += step;
            if (TryMarkStepPattern()) continue;
            Dungeon.statistics.can_not_mark_step_pattern_after_step++;
            GiveUp();
            return false;
        }
        return true;
    }

    /// <summary>Carves the passage around his place. Rooms stay rooms.</summary>
    public bool TryMarkStepPattern()
    {
        if (IsWrongPosition()) return false;
        var (left, bottom) = (cur_position.x - thickness + 1, cur_position.y - thickness + 1);
        for (var row = 0; row <= _pattern.ymax; row++)
            for (var column = 0; column <= _pattern.xmax; column++)
                if (_pattern.step_pattern[DungeonPattern.Index(column, row)] && Dungeon.GetCellType(left + column, bottom + row) != Dungeon.CellType.Room)
                    dunge.TrySetCellType(left + column, bottom + row, Dungeon.CellType.Corridor);
        return true;
    }

    public bool IsWrongPosition()
    {
        if (thickness <= 0) return true;
        var (x, y) = (cur_position.x, cur_position.y);
        // The whole pattern must fit: with thickness 2 and a level 50 wide, x may run from 1 to
        // 48.
        if (x >= thickness - 1 && x <= dunge.dungeon_width - thickness && y >= thickness - 1 && y <= dunge.dungeon_height - thickness) return false;
        Dungeon.statistics.touched_borders_6++;
        return true;
    }

    /// <summary>A step ahead would leave the level or break into something. One cell always stays between two passages.</summary>
    public bool IsWrongDirection()
    {
        var (x, y) = (cur_position.x, cur_position.y);
        // One cell past the last one to be carved. With thickness 2 and step_length 1, going right
        // from x = 10 carves up to 12, and 13 must still lie in the level.
        var reach = thickness + step_length;
        var is_free = cur_direction switch
        {
            Direction.Left => x - reach >= 0,
            Direction.Down => y - reach >= 0,
            Direction.Right => x + reach < dunge.dungeon_width,
            _ => y + reach < dunge.dungeon_height,
        };
        if (!is_free)
        {
            Dungeon.statistics.touched_borders_7++;
            return true;
        }
        var step = StepOf(cur_direction);
        // The last cell to be carved on the middle line. With a step_length of 1, HitsSomething
        // would pass over it, since it looks one cell farther out.
        if (!dunge.IsEmptyCell(x + (step.x * (reach - 1)), y + (step.y * (reach - 1)))) return true;
        for (var i = 1; i <= step_length; i++) if (HitsSomething(x + (step.x * i), y + (step.y * i), step)) return true;
        return false;
    }

    /// <summary>Too many turns, or no way on at all.</summary>
    public bool IsDeadlock()
    {
        if (last_tick_action_type_list.Count == REMEMBERED_ACTIONS && CountTurns() > MOST_TURNS)
        {
            Dungeon.statistics.walker_is_cycled++;
            GiveUp();
            return true;
        }
        var is_stuck = true;
        for (var i = 0; i < SIDES; i++)
        {
            // The turn is made even after a way is found, because only four of them bring him back
            // to his old direction.
            TurnLeft();
            is_stuck = is_stuck && IsWrongDirection();
        }
        return is_stuck;
    }

    private int CountTurns()
    {
        var turns = 0;
        foreach (var action in last_tick_action_type_list) if (action is ActionChances.ActionType.TurnLeft or ActionChances.ActionType.TurnRight) turns++;
        return turns;
    }

    /// <summary>Looks at the foremost cells of the hit pattern only: what lies behind them was looked at before.</summary>
    private bool HitsSomething(int x, int y, IntVector2 step)
    {
        var size = (2 * thickness) + 1;
        for (var line = 0; line < size; line++)
        {
            for (var depth = size - 1; depth >= 0; depth--)
            {
                // Going right or up, the foremost cell has the highest index; going left or down,
                // it has index 0.
                var ahead = step.x + step.y > 0 ? depth : size - 1 - depth;
                var (column, row) = step.x != 0 ? (ahead, line) : (line, ahead);
                // The pattern's corners can be rounded, so each line is searched backwards until
                // its first cell that counts.
                if (!_pattern.hit_pattern[DungeonPattern.Index(column, row)]) continue;
                if (!dunge.IsEmptyCell(x + column - thickness, y + row - thickness)) return true;
                break;
            }
        }
        return false;
    }
}
