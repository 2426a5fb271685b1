/*
 * Grows one passage through a dungeon, one decision per call of CalculateTick, until is_finished
 * is set; is_correct then tells whether the last room found its place. Each tick FindAction picks
 * an action from the counters, the position and the action before, the switch carries it out, and
 * the action is recorded for the next choice. Rooms are taken in list order, with
 * placed_rooms.Count as the index of the next one. Walkers share the dungeon: a turn of one can
 * give a waiting one his start.
 */
using Hollowmere.Engine;
using ActionType = Hollowmere.DungeonWalker.ActionChances.ActionType;

namespace Hollowmere;

/// <summary>
/// Carves a passage of one width, cell by cell, and places his rooms along it. The main walker begins at the entrance; the
/// others wait until somebody passes a place where a side way may begin.
/// </summary>
public sealed partial class DungeonWalker
{
    private const int REMEMBERED_ACTIONS = 20;
    private const int MOST_TURNS = 10;
    private const int PLACING_TRIES = 3;
    private const int NOWHERE = -1;
    private const float SIDE_WAY_CHANCE = 0.25f;

    public readonly Dungeon dunge;
    public readonly bool is_main_walker;
    public readonly int min_path_length, max_path_length, max_steps_between_rooms, thickness, step_length;
    public readonly List<DungeonRoom> rooms;
    public readonly List<DungeonRoom> placed_rooms = [];
    public readonly ActionChances chances;
    public readonly List<ActionType> last_tick_action_type_list = [];

    public bool is_finished;
    public bool is_correct;
    public int steps_after_placed_room;
    public int failed_steps_after_placed_room;
    public int cur_path;

    /// <summary>As the level's design asks for it; doors are drawn that wide.</summary>
    public int real_thickness;

    public Direction cur_direction = Direction.Up;
    public IntVector2 cur_position;

    private readonly DungeonPattern _pattern;

    public DungeonWalker(bool is_main, Dungeon dunge, List<DungeonRoom> rooms, int thickness, int step_length, ActionChances? chances,
        int min_length, int max_length, int max_steps_between_rooms)
    {
        (is_main_walker, this.dunge, this.rooms, this.chances) = (is_main, dunge, rooms, chances ?? new());
        (this.thickness, this.step_length, this.max_steps_between_rooms) = (thickness, step_length, max_steps_between_rooms);
        (min_path_length, max_path_length) = (min_length, max_length);
        _pattern = DungeonPattern.GetPattern(thickness);
        // NOWHERE in either coordinate means not started; a side walker keeps it until another
        // walker's Turn hands him a position.
        cur_position = is_main ? dunge.enter_to_dunge.Copy() : new IntVector2(NOWHERE, NOWHERE);
        if (is_main) dunge.main_walker = this;
        else dunge.sub_walkers.Add(this);
    }

    /// <summary>
    /// The numbers run clockwise, so one more, modulo 4, is a quarter turn to the right: Down (3)
    /// leads to Left (0).
    /// </summary>
    public enum Direction
    {
        Left = 0,
        Up = 1,
        Right = 2,
        Down = 3,
    }

    /// <summary>Somebody has shown him where his way begins.</summary>
    public bool is_started => cur_position.x != NOWHERE && cur_position.y != NOWHERE;

    /// <summary>How wide his passages and doors are, in cells.</summary>
    public int diameter => (2 * thickness) - 1;

    public ActionType last_tick_action_type
    {
        get => last_tick_action_type_list.Count == 0 ? ActionType.Finish : last_tick_action_type_list[^1];
        private set
        {
            last_tick_action_type_list.Add(value);
            // Only the latest 20 actions are kept; the oldest drops out as the 21st comes in.
            if (last_tick_action_type_list.Count > REMEMBERED_ACTIONS) last_tick_action_type_list.RemoveAt(0);
        }
    }

    private bool has_one_room_left => placed_rooms.Count == rooms.Count - 1;

    /// <summary>One decision.</summary>
    public void CalculateTick()
    {
        if (IsWrongPosition())
        {
            is_finished = true;
            return;
        }
        // Null means that he has just given up, so nothing is carried out or recorded.
        if (FindAction() is not { } action) return;
        switch (action)
        {
            case ActionType.DoStep: DoStep(); break;
            case ActionType.TurnLeft: Turn(TurnLeft, undo: TurnRight); break;
            case ActionType.TurnRight: Turn(TurnRight, undo: TurnLeft); break;
            case ActionType.PlaceRoom: PlaceRoom(); break;
            case ActionType.Finish: Finish(); break;
            default: throw new InvalidOperationException($"A walker can't do {action}");
        }
        // Recorded even when the action failed: after a failed placing or an undone turn the next
        // choice still sees something other than a step.
        last_tick_action_type = action;
    }

    /// <summary>
    /// A room must be at least one cell larger than the passage both ways: with thickness 3 the
    /// passage is 5 wide and a room needs 6.
    /// </summary>
    public bool IsWrongWalker() => rooms.Exists(room => room.room_width < 2 * thickness || room.room_height < 2 * thickness);

    private ActionType? FindAction()
    {
        if (placed_rooms.Count == 0 && is_main_walker) return ActionType.PlaceRoom;
        // Only a side walker who has neither stepped nor placed a room gets past this; he must be
        // able to go straight ahead at once, or he gives up.
        if (placed_rooms.Count > 0 || steps_after_placed_room != 0) return ChooseAction();
        if (!IsWrongDirection()) return ActionType.DoStep;
        Dungeon.statistics.is_wrong_direction++;
        GiveUp();
        return null;
    }

    private ActionType ChooseAction()
    {
        // The order matters: the end of the way comes before a blocked direction, and that before
        // a room that is due.
        if (cur_path > max_path_length || IsDeadlock()) return ActionType.Finish;
        if (IsWrongDirection()) return chances.GetTurn();
        // The last room is left to Finish, which also tries it to the sides.
        if (placed_rooms.Count < rooms.Count && steps_after_placed_room >= max_steps_between_rooms)
            return has_one_room_left ? ActionType.Finish : ActionType.PlaceRoom;
        // After a turn or a placing he steps first, so chance alone can't make him turn twice on
        // one spot.
        return last_tick_action_type != ActionType.DoStep ? ActionType.DoStep : chances.GetAction(cur_path > min_path_length);
    }

    private void DoStep()
    {
        if (!TryDoStep())
        {
            Log.Error("Can not do step!");
            return;
        }
        cur_path++;
        steps_after_placed_room++;
    }

    /// <summary>Where he turns, a side way may begin.</summary>
    private void Turn(Action turn, Action undo)
    {
        turn();
        // The waiting walker gets a position only, not a direction. From then on he counts as
        // started, so the next search passes him by.
        if (IsWrongDirection()) undo();
        else if (Dungeon.RandomRange(0f, 1f) < SIDE_WAY_CHANCE && FindWaitingWalker() is { } waiting) waiting.cur_position = cur_position.Copy();
    }

    private void PlaceRoom()
    {
        for (var i = 0; i < PLACING_TRIES; i++)
        {
            if (TryPlaceRoom(false)) return;
            // A room that doesn't fit is changed before the next try; if it can't be, trying again
            // is pointless.
            if (!rooms[placed_rooms.Count].TryChangeRoomInterior(cur_direction, diameter, placed_rooms)) break;
        }
        // With max_steps_between_rooms at 6, four failures are borne and the fifth ends the walk,
        // if nothing resets the counter in between.
        if (failed_steps_after_placed_room > max_steps_between_rooms / 2)
        {
            Dungeon.statistics.wrong_position_while_plasing_room++;
            GiveUp();
            return;
        }
        // With a limit of 6, the count falls from 6 to 5, the next tick steps back to 6, and the
        // room is tried one step further on.
        steps_after_placed_room--;              // the room is due again after the next step
        failed_steps_after_placed_room++;
    }

    /// <summary>The last room closes the way: ahead, else to the left, else to the right.</summary>
    private void Finish()
    {
        is_finished = true;
        // Also true when a path grown too long or a deadlock ends the walk early, with several
        // rooms still to place.
        if (!has_one_room_left)
        {
            Dungeon.statistics.finish_walker_but_not_placed_all_rooms++;
            is_correct = false;
            return;
        }
        var is_placed = TryPlaceRoom(true);
        if (!is_placed)
        {
            TurnLeft();
            is_placed = TryPlaceRoom(true);
        }
        if (!is_placed)
        {
            // Twice, as he already faces left: from Up he went to Left, and now passes Up to reach
            // Right.
            TurnRight();
            TurnRight();
            is_placed = TryPlaceRoom(true);
        }
        is_correct = is_placed;
        if (!is_placed) Dungeon.statistics.walker_can_not_place_last_room++;
    }

    private DungeonWalker? FindWaitingWalker() => dunge.sub_walkers.Find(static walker => !walker.is_started);

    private void GiveUp() => (is_finished, is_correct) = (true, false);
}
