namespace Hollowmere.Engine;

/// <summary>Keeps one object's failure its own: it is logged with the object, and the frame goes on.</summary>
internal static class Guard
{
    public static void Run(Behaviour behaviour, Action<Behaviour> callback)
    {
        try { callback(behaviour); }
        catch (Exception error) { Log.Exception(error, behaviour); }
    }
}
