/*
 * Keeps a walker's leaning towards each action as a weight and picks his next action by them.
 * GetAction sums the weights, draws a number within the sum, lets Pick find the action it falls on
 * and has Adjust shift the weights afterwards. GetTurn chooses a turn without a draw. The weights
 * need not add up to 1, and chances is indexed by ActionType, so both must keep the same order.
 */
using System.Globalization;

namespace Hollowmere;

public partial class DungeonWalker
{
    /// <summary>What a walker feels like doing. Each action changes the mood for the next one.</summary>
    public sealed class ActionChances
    {
        private const float STEP_CHANGE = 0.05f;
        private const float TURN_CHANGE = 0.1f;

        public float[] chances;

        public ActionChances() : this(0.5f, 0.225f, 0.225f, 0.05f)
        {
        }

        public ActionChances(float do_step_chance, float turn_left_chance, float turn_right_chance, float place_room_chance) =>
            chances = [do_step_chance, turn_left_chance, turn_right_chance, place_room_chance, 0];

        public enum ActionType
        {
            DoStep = 0,
            TurnLeft = 1,
            TurnRight = 2,
            PlaceRoom = 3,
            Finish = 4,
        }

        /// <summary>
        /// Finish must stay the last value: GetAction leaves it out by stopping one short.
        /// </summary>
        public static int max_actions => (int)ActionType.Finish + 1;

        public ActionChances Copy() => new(chances[0], chances[1], chances[2], chances[3]);

        /// <summary>
        /// Each weight is clamped alone, so a pair can grow in sum: two left turns take TurnLeft
        /// from 0.225 to 0.025, a third only to 0, while TurnRight still gains 0.1.
        /// </summary>
        public void ChangeChance(ActionType type, float delta) => chances[(int)type] = Math.Clamp(chances[(int)type] + delta, 0, 1);

        public ActionType GetAction(bool use_finish)
        {
            var sum = 0f;
            for (var i = 0; i < (use_finish ? max_actions : max_actions - 1); i++) sum += chances[i];
            var action = Pick(Dungeon.RandomRange(0f, sum));
            Adjust(action);
            return action;
        }

        /// <summary>The likelier turn. The next one will rather go the other way.</summary>
        public ActionType GetTurn()
        {
            // A tie goes left: from 0.225 each, the weights become 0.125 and 0.325, and the next
            // call turns right and evens them out.
            var is_left = chances[(int)ActionType.TurnLeft] >= chances[(int)ActionType.TurnRight];
            var change = is_left ? TURN_CHANGE : -TURN_CHANGE;
            chances[(int)ActionType.TurnLeft] -= change;
            chances[(int)ActionType.TurnRight] += change;
            return is_left ? ActionType.TurnLeft : ActionType.TurnRight;
        }

        public override string ToString() =>
            string.Concat(Enum.GetValues<ActionType>().Select(type => $"\n{type}  \t= {chances[(int)type].ToString(CultureInfo.InvariantCulture)}"));

        private ActionType Pick(float drawn)
        {
            var total = 0f;
            for (var i = 0; i < max_actions; i++)
            {
                total += chances[i];
                // With the default weights, a draw of 0.6 is past DoStep's 0.5 but below the next
                // total of 0.725, so it means TurnLeft.
                if (total > drawn) return (ActionType)i;
            }
            return ActionType.Finish;
        }

        private void Adjust(ActionType action)
        {
            switch (action)
            {
                case ActionType.DoStep:
                    ChangeChance(ActionType.DoStep, -STEP_CHANGE);
                    ChangeChance(ActionType.PlaceRoom, STEP_CHANGE);
                    break;
                case ActionType.TurnLeft:
                    ChangeChance(ActionType.TurnLeft, -TURN_CHANGE);
                    ChangeChance(ActionType.TurnRight, TURN_CHANGE);
                    break;
                case ActionType.TurnRight:
                    ChangeChance(ActionType.TurnLeft, TURN_CHANGE);
                    ChangeChance(ActionType.TurnRight, -TURN_CHANGE);
                    break;
                case ActionType.PlaceRoom:
                    // DoStep must get the weight before it is cleared. From 0.5 and 0.05, two
                    // steps give 0.4 and 0.15, and placing a room then gives 0.55 and 0.
                    ChangeChance(ActionType.DoStep, chances[(int)ActionType.PlaceRoom]);
                    chances[(int)ActionType.PlaceRoom] = 0;
                    break;
                case ActionType.Finish:
                default:
                    break;
            }
        }
    }
}
