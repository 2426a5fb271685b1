using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>A part of a world object's life. The engine knows nothing of it: its <see cref="ComponentsManager"/> drives it.</summary>
public abstract class WorldGameObjectComponentBase
{
    private readonly long _unique_id = UniqueID.GetUniqueID();
    private bool _enabled;

    public WorldGameObject wgo { get; private set; } = null!;

    /// <summary>The object's node; a drop's own for what belongs to no world object.</summary>
    public Node go { get; private set; } = null!;

    public Node tf => go;
    public ComponentsManager components => wgo.components;

    /// <summary>Only an enabled component is updated and asked.</summary>
    public bool enabled
    {
        get => _enabled;
        set
        {
            if (_enabled == value) return;
            _enabled = value;
            if (value) OnEnabled();
            else OnDisabled();
        }
    }

    /// <summary>Ties the component to its object and enables it. A second call changes nothing.</summary>
    public virtual void Init(WorldGameObject? wobj)
    {
        if (wgo is not null && go is not null) return;
        if (wobj is not null) ForceSetGameObjectLinks(wobj);
        enabled = true;
    }

    public void ForceSetGameObjectLinks(WorldGameObject? wgo, Node? go = null)
    {
        this.wgo = wgo!;
        this.go = go ?? wgo?.Node!;
    }

    public long GetInstanceID() => _unique_id;

    public virtual void OnEnabled()
    {
    }

    public virtual void OnDisabled()
    {
    }
}
