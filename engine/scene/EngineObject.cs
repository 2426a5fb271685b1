namespace Hollowmere.Engine;

/// <summary>
/// What lives in a scene and can be destroyed while others still hold it.
/// A destroyed object reads as missing: it equals null. So test with <c>== null</c>; the operators
/// <c>is null</c>, <c>?.</c> and <c>??</c> look at the bare reference and need <see cref="Living.Alive{T}"/> in front.
/// </summary>
public abstract class EngineObject
{
    private static int lastId;

    /// <summary>Stable and unique for the run.</summary>
    public int Id { get; } = ++lastId;

    public bool IsDestroyed { get; internal set; }

    /// <summary>What stands for this in the copy that is just being made.</summary>
    internal EngineObject? Twin;

    public static bool operator ==(EngineObject? a, EngineObject? b) =>
        ReferenceEquals(a, b) || ((a is null || a.IsDestroyed) && (b is null || b.IsDestroyed));

    public static bool operator !=(EngineObject? a, EngineObject? b) => !(a == b);

    public override bool Equals(object? other) => ReferenceEquals(this, other);

    public override int GetHashCode() => Id;
}

public static class Living
{
    /// <summary>The object, or a true null when it is missing or destroyed: <c>chest.Alive()?.Open()</c>.</summary>
    public static T? Alive<T>(this T? thing) where T : EngineObject => thing is null || thing.IsDestroyed ? null : thing;

    /// <summary>The next one that rests there to be used again. Some may have gone with their world.</summary>
    public static T? TakeAlive<T>(this Stack<T> resting) where T : EngineObject
    {
        while (resting.TryPop(out var thing)) if (!thing.IsDestroyed) return thing;
        return null;
    }
}
