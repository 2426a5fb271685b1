namespace Hollowmere.Engine;

/// <summary>Lists for a moment's use, so that walking the hierarchy makes no garbage.</summary>
internal static class Lists<T>
{
    private static readonly Stack<List<T>> Free = new();

    public static List<T> Rent() => Free.TryPop(out var list) ? list : [];

    public static void Return(List<T> list)
    {
        list.Clear();
        Free.Push(list);
    }
}
