using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Something that a character can do because of its look, such as an attack. It stands beside the part.</summary>
public abstract class WorldObjectPartComponent : Behaviour
{
    private WorldGameObject? _obj;

    public WorldObjectPart part => Get<WorldObjectPart>()!;
    public WorldGameObject wgo => _obj.Alive() ?? Cache();
    public ComponentsManager components => wgo.components;
    public CustomNetworkAnimatorSync animator => components.animator;
    public BaseCharacterComponent character => components.character;

    public virtual void StartComponent() => ForceRecache();

    public virtual void UpdateComponent(float delta_time)
    {
    }

    /// <summary>Forgets the owner: the next use looks for it again.</summary>
    public void ForceRecache() => _obj = null;

    private WorldGameObject Cache() => _obj = part.parent ?? throw new InvalidOperationException($"Part has no WGO: {this}");
}
