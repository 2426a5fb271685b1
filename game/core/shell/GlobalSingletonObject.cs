using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Keeps only the first object that carries it; later ones go at once.</summary>
public sealed class GlobalSingletonObject : Behaviour
{
    private static GlobalSingletonObject? _me;

    public static GlobalSingletonObject? me => _me.Alive();

    protected override void OnWake()
    {
        if (_me != null) Node.DestroyNow();
        else _me = this;
    }
}
