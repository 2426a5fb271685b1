namespace Hollowmere.Engine;

/// <summary>Keeps one object's failure its own: it is logged with the object, and the frame goes on.</summary>
internal static class Guard
{
    public static void Run(Behaviour behaviour, Action<Behaviour> callback)
    {
        try { callback(behaviour); }
        catch (Exception error) { Log.Exception(error, behaviour); }
    }

    /// <summary>Calls everybody who listens, also behind one who fails.</summary>
    public static void Raise(Action? listeners, object source)
    {
        foreach (var listener in Delegate.EnumerateInvocationList(listeners))
        {
            try { listener(); }
            catch (Exception error) { Log.Exception(error, source); }
        }
    }

    public static void Raise<T>(Action<T>? listeners, T news, object source)
    {
        foreach (var listener in Delegate.EnumerateInvocationList(listeners))
        {
            try { listener(news); }
            catch (Exception error) { Log.Exception(error, source); }
        }
    }
}
