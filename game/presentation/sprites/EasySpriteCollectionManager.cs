using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Loads the atlases, one a frame. A game starts when all are there.</summary>
public sealed class EasySpriteCollectionManager : Behaviour
{
    private readonly Queue<Texture> _reqs = new();
    private Action? _on_all_loaded;

    public static EasySpriteCollectionManager me => SingletonGameObjects.FindOrCreate<EasySpriteCollectionManager>();

    public void Load(Texture atlas) => _reqs.Enqueue(atlas);

    /// <summary>Calls back at once, or when the last atlas has come.</summary>
    public static void EnsureAllAtlasesLoaded(Action on_loaded)
    {
        if (me._reqs.Count == 0) on_loaded();
        else me._on_all_loaded += on_loaded;
    }

    protected override void OnUpdate()
    {
        if (_reqs.TryDequeue(out var atlas)) atlas.Prepare();
        if (_reqs.Count > 0 || _on_all_loaded is not { } on_loaded) return;
        _on_all_loaded = null;
        on_loaded();
    }
}
