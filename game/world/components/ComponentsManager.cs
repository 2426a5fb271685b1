using System.Collections.Immutable;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// The nine components of a world object. All objects have all nine; those that don't belong to an object's kind are
/// disabled. Whatever happens to the object is passed on to them in a fixed order.
/// </summary>
public sealed partial class ComponentsManager
{
    public readonly BaseCharacterComponent character = new();
    public readonly HPActionComponent hp = new();
    public readonly CombatComponent combat = new();
    public readonly KickComponent kick = new();
    public readonly AnimatedBehaviour animated_behaviour = new();
    public readonly TimerComponent timer = new();
    public readonly InteractionComponent interaction = new();
    public readonly CraftComponent craft = new();
    public readonly ToolComponent tool = new();

    private readonly ImmutableArray<WorldGameObjectComponent> _components;
    private CustomNetworkAnimatorSync? _animator;

    public ComponentsManager(WorldGameObject wgo)
    {
        this.wgo = wgo;
        _components = [character, hp, combat, kick, animated_behaviour, timer, interaction, craft, tool];
        foreach (var component in _components) component.Init(wgo);
    }

    public WorldGameObject wgo { get; }

    /// <summary>Sets the animation's parameters and remembers them.</summary>
    public CustomNetworkAnimatorSync animator => _animator.Alive() ?? (_animator = CustomNetworkAnimatorSync.InitAnimator(wgo.Node));

    /// <summary>After the object has become another kind or got another look.</summary>
    public void UpdateComponentsSet()
    {
        CheckCharacterStuff(wgo.is_player || wgo.obj_def!.IsCharacter());
        InitAllComponents();
    }

    public void InitAllComponents()
    {
        _animator = null;               // the new look has another one
        RefreshComponentsEnableState();
        foreach (var component in _components) if (component.enabled) component.InitComponent();
        character.Recache();
    }

    public void RefreshComponentsEnableState()
    {
        if (wgo.obj_def is not { } definition)
        {
            Log.Error($"Definition is null on WGO: {wgo}");
            return;
        }
        foreach (var component in _components) component.UpdateEnableState(definition.type);
    }

    public void StartComponents()
    {
        if (!HasDefinition()) return;
        foreach (var component in _components)
        {
            component.UpdateEnableState(wgo.obj_def!.type);
            if (component.enabled) component.StartComponent();
        }
    }

    /// <summary>Who must live before anybody sees it starts at once; all others when they are first switched on.</summary>
    public void PreStartComponents()
    {
        if (!HasDefinition()) return;
        var definition = wgo.obj_def!;
        if (wgo.custom_tag != "" || craft is { enabled: true, is_crafting: true } || definition.attached_script != "") StartComponents();
        if (definition.IsPorterStation()) _ = wgo.porter_station;
    }

    private bool HasDefinition()
    {
        if (wgo.obj_def is not null) return true;
        Log.Error($"Object definition is null for obj_id = \"{wgo.obj_id}\"");
        return false;
    }
}
