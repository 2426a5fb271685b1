using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>A component that is updated, worked at and interacted with. Override what it needs; the rest costs nothing.</summary>
public abstract class WorldGameObjectComponent : WorldGameObjectComponentBase, IComparable<WorldGameObjectComponent>
{
    private const float FRAMES_PER_SECOND = 60;

    /// <summary>Above 1, <see cref="DelayedUpdate"/> lets only one update pass in that many frames. Set it before the base's <see cref="StartComponent"/>.</summary>
    protected int _update_every_frame = 1;

    private float _update_delay;
    private float _left_update_delay;
    private RigidBody? _body;

    public bool started { get; private set; }

    /// <summary>Looked for until there is one: an object may become a character later.</summary>
    public RigidBody? body => _body.Alive() ?? (_body = go.Get<RigidBody>());

    public virtual void InitComponent()
    {
    }

    /// <summary>Overrides call this first.</summary>
    public virtual void StartComponent()
    {
        _update_delay = _update_every_frame < 2 ? 0 : _update_every_frame / FRAMES_PER_SECOND;
        started = true;
    }

    /// <summary>Whether the component belongs to this kind of object at all.</summary>
    public virtual void UpdateEnableState(ObjectDefinition.ObjType obj_type) => enabled = true;

    public virtual bool HasUpdate() => false;
    public virtual bool HasFixedUpdate() => false;
    public virtual bool HasLateUpdate() => false;

    public virtual void UpdateComponent(float delta_time)
    {
    }

    public virtual void FixedUpdateComponent(float delta_time)
    {
    }

    public virtual void LateUpdateComponent()
    {
    }

    /// <summary>Somebody works at the object. True when that has brought something to its end.</summary>
    public virtual bool DoAction(WorldGameObject other_obj, float delta_time, bool for_gratitude_points) => false;

    public virtual bool Interact(WorldGameObject other_obj, float delta_time) => false;

    public virtual void PrepareForInteraction(BaseCharacterComponent for_whom)
    {
    }

    public virtual void UnprepareForInteraction()
    {
    }

    /// <summary>Puts what the component has to say into the object's bubble.</summary>
    public virtual void RefreshComponentBubbleData(bool show_interaction_buttons)
    {
    }

    public virtual int GetExecutionOrder() => 0;

    public int CompareTo(WorldGameObjectComponent? other) => GetExecutionOrder().CompareTo(other?.GetExecutionOrder() ?? 0);

    /// <summary>True when this update is to be skipped.</summary>
    public bool DelayedUpdate(float delta_time)
    {
        if (_update_every_frame <= 1) return false;
        _left_update_delay -= delta_time;
        if (_left_update_delay > 0) return true;
        _left_update_delay = _update_delay;
        return false;
    }

    public WorldGameObject? FindObjectForInteraction() => components.interaction.nearest.Alive();

    public void RedrawCurrentInteractiveHint()
    {
        if (MainGame.game_started) FindObjectForInteraction()?.RedrawBubble();
    }
}
