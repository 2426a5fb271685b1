namespace Hollowmere;

public partial class MovementComponent
{
    /// <summary>A passing change of one number of the movement: it wears off by itself.</summary>
    public sealed class Modifier(float value, float dec_speed)
    {
        public float value = value;

        /// <summary>Units a second.</summary>
        public float dec_speed = dec_speed;

        public void Update(float delta_time)
        {
            if (value.EqualsTo(0)) return;
            var positive = value >= 0;
            value -= (positive ? dec_speed : -dec_speed) * delta_time;
            if (value >= 0 != positive) value = 0;
        }

        /// <summary>The value of this step; then it wears off a little.</summary>
        internal float Use(float delta_time)
        {
            var now = value;
            Update(delta_time);
            return now;
        }
    }
}
