using System.Numerics;

namespace Hollowmere;

/// <summary>
/// Turns one axis of a stick into presses of the navigation keys. Easing the stick back a little and pushing it again
/// is a new press, without a way through the middle.
/// </summary>
public sealed class NavigationStick(bool vertical, GamePadController controller)
{
    private const float MIN_DEAD_ZONE = 0.4f;
    private const float DELTA = 0.2f;

    private float _max_value;
    private float _min_value;
    private bool _wait_for_press;

    public void Update(Vector2 dir)
    {
        var value = vertical ? dir.Y : dir.X;
        var tilt = Math.Abs(value);
        if (tilt <= MIN_DEAD_ZONE)
        {
            (_max_value, _min_value, _wait_for_press) = (0, 0, false);
            return;
        }
        var key = vertical ? (value > 0 ? GameKey.Up : GameKey.Down) : (value > 0 ? GameKey.Right : GameKey.Left);
        if (_max_value == 0)
        {
            Follow(tilt);
            Press(key);
        }
        else if (tilt < _min_value)
        {
            (_max_value, _min_value, _wait_for_press) = (tilt + DELTA, tilt, true);
        }
        else if (tilt >= _min_value + (DELTA / 2))
        {
            if (tilt > _min_value + DELTA) Follow(tilt);
            if (_wait_for_press) Press(key);
            else controller.AddHolded(key);
        }
    }

    private void Follow(float tilt) => (_max_value, _min_value) = (tilt, tilt - DELTA);

    private void Press(GameKey key)
    {
        _wait_for_press = false;
        controller.AddPressed(key);
        controller.AddHolded(key);
    }
}
