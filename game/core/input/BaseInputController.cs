using System.Numerics;

namespace Hollowmere;

/// <summary>One kind of device, read once a frame as game keys and directions.</summary>
public abstract class BaseInputController
{
    public readonly List<GameKey> holded_keys = [];
    public readonly List<GameKey> pressed_keys = [];
    protected Vector2 dir;
    protected Vector2 dir2;

    public Vector2 direction => dir;
    public Vector2 direction2 => dir2;

    public virtual void Update()
    {
        holded_keys.Clear();
        pressed_keys.Clear();
    }

    /// <summary>The player did something with it in this frame.</summary>
    public virtual bool IsActive() => holded_keys.Count > 0 || dir != default || dir2 != default;

    protected static void AddOnce(List<GameKey> keys, GameKey key)
    {
        if (!keys.Contains(key)) keys.Add(key);
    }
}
