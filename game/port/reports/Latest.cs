namespace Kestrune.Port;

/// <summary>The last of many things, the oldest first. Their room is taken once.</summary>
internal sealed class Latest<T>(int most) : Queue<T>(most)
{
    public void Keep(T one)
    {
        if (Count == Capacity) Dequeue();
        Enqueue(one);
    }
}
