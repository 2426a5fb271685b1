/*
 * Gathers counters that the generator raises directly in the fields, while ToString turns them
 * into a report for the log. They add up over attempts until SetDefault zeroes them, so it has to
 * be called when a new level is begun. A new counter needs its field, a place in SetDefault and,
 * if it is to be read in the log, a line in ToString.
 */
using System.Text;

namespace Hollowmere;

/// <summary>Counts why attempts at a level failed. Only the log reads it.</summary>
public sealed class DungeonStatistics
{
    /// <summary>
    /// A failed TryGenerateDungeon raises exactly one of these four, by one, so together they tell
    /// how many attempts it gave up. Dungeon hands the two "by_iterator" counters on by reference,
    /// which works for fields but not for properties.
    /// </summary>
    public int finish_main_walker_by_iterator, main_walker_is_not_correct, finish_sub_walker_by_iterator, sub_walker_is_not_correct;

    /// <summary>
    /// From here on the reasons are finer, and the report puts them under "Local".
    /// </summary>
    public int is_wrong_direction, wrong_position_while_plasing_room;
    public int pre_placed_all_rooms, pre_placing_not_last_room, pre_no_possible_enters, pre_not_found_proper_enter;
    public int finish_walker_but_not_placed_all_rooms, walker_can_not_place_last_room, not_correctly_placed_sub_walker_after_room_placing;
    public int not_enough_exits_from_room, can_not_mark_step_pattern_after_room_placing, walker_is_cycled, can_not_mark_step_pattern_after_step;

    /// <summary>
    /// Dungeon raises _1 when a write falls outside of the level, _2 for a read and _3 for a test
    /// for emptiness. They count calls, not attempts, so one attempt can raise them many times.
    /// ToString leaves this whole group out.
    /// </summary>
    public int touched_borders, touched_borders_1, touched_borders_2, touched_borders_3, touched_borders_4;
    public int touched_borders_5, touched_borders_6, touched_borders_7, touched_borders_8, touched_borders_9;

    public void SetDefault()
    {
        // A counter missing from these chains would carry its value over into the next level's
        // report.
        finish_main_walker_by_iterator = main_walker_is_not_correct = finish_sub_walker_by_iterator = sub_walker_is_not_correct = 0;
        is_wrong_direction = wrong_position_while_plasing_room = 0;
        pre_placed_all_rooms = pre_placing_not_last_room = pre_no_possible_enters = pre_not_found_proper_enter = 0;
        finish_walker_but_not_placed_all_rooms = walker_can_not_place_last_room = not_correctly_placed_sub_walker_after_room_placing = 0;
        not_enough_exits_from_room = can_not_mark_step_pattern_after_room_placing = walker_is_cycled = can_not_mark_step_pattern_after_step = 0;
        touched_borders = touched_borders_1 = touched_borders_2 = touched_borders_3 = touched_borders_4 = 0;
        touched_borders_5 = touched_borders_6 = touched_borders_7 = touched_borders_8 = touched_borders_9 = 0;
    }

    // Tools read this report, so its uneven blanks stay.
    public override string ToString() => new StringBuilder("#dgen# Dungeon statistics: \n-Global: \n ")
        .Append($"finish_main_walker_by_iterator={finish_main_walker_by_iterator}; \n ")
        .Append($"main_walker_is_not_correct={main_walker_is_not_correct}; \n ")
        .Append($"finish_sub_walker_by_iterator={finish_sub_walker_by_iterator}; \n ")
        .Append($"sub_walker_is_not_correct={sub_walker_is_not_correct}; \n-Local: \n ")
        .Append($"is_wrong_direction={is_wrong_direction}; \n ")
        .Append($"wrong_position_while_plasing_room={wrong_position_while_plasing_room}; \n - ")
        .Append($"pre_placed_all_rooms={pre_placed_all_rooms}; \n - ")
        .Append($"pre_placing_not_last_room={pre_placing_not_last_room}; \n - ")
        .Append($"pre_no_possible_enters={pre_no_possible_enters}; \n - ")
        .Append($"pre_not_found_proper_enter={pre_not_found_proper_enter}; \n ")
        .Append($"finish_walker_but_not_placed_all_rooms={finish_walker_but_not_placed_all_rooms};\n ")
        .Append($"walker_can_not_place_last_room={walker_can_not_place_last_room};\n ")
        .Append($"not_correctly_placed_sub_walker_after_room_placing={not_correctly_placed_sub_walker_after_room_placing}; \n ")
        .Append($"not_enough_exits_from_room={not_enough_exits_from_room};\n ")
        .Append($"can_not_mark_step_pattern_after_room_placing={can_not_mark_step_pattern_after_room_placing};\n ")
        .Append($"walker_is_cycled={walker_is_cycled};\n ")
        .Append($"can_not_mark_step_pattern_after_step={can_not_mark_step_pattern_after_step};\n")
        .ToString();
}
