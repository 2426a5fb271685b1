using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

// Whom the interaction key means. The first that is there counts:
// 1. whom he talks with, as long as their talk goes on (KeepsToPartner);
// 2. with free hands, a body or a log: at his feet, then before him, then a step aside if nothing before him wants the key.
//    Somebody who stands nearer goes before it (FindNearestDrop);
// 3. what he has gone to with the work key (FindCurrentInteractionNearest);
// 4. with full hands, what takes the load, also a step aside (FindTakers);
// 5. with free hands, a twig between his boots, if nothing about him is to be used (PreferWhatLiesUnderfoot);
// 6. the nearest and straightest thing in the box before him (GetGameObject). Sights and graves on which something stands
//    come last, and mere walls count only where nothing shows that it is to be used (FindNearestInteractionObj);
// 7. somebody beside him, also past a mere sight, or across a table (FindBeside);
// 8. what he touches without looking at it, such as his bed (FindBeside).
// With full hands and nothing that wants the key he lays down what he carries (BaseCharacterComponent.ProcessInteraction).
// What has to wait until the first guest is buried is none of them, but he says so (ThinkOfWhatWaits).

/// <summary>
/// Finds what the player can use: the objects and drops in a box before him, and the best of them. That one is made
/// ready, so that its hints show.
/// </summary>
public sealed partial class InteractionComponent : WorldGameObjectComponent
{
    private const float WALKING_STEP = 0.01f;

    /// <summary>Tiles.</summary>
    private const float SPEAKING_DISTANCE = 2.2f;

    /// <summary>The drop that the interaction key would lift.</summary>
    public DropResGameObject? nearest_drop;

    private readonly List<WorldGameObject> _collisions = [];
    private WorldGameObject? _nearest;
    private WorldGameObject? _target_obj;
    private BoxCollider? _collider;
    private double _interaction_start_time;
    private int _seen_things;

    public bool has_no_target => _target_obj == null;
    public bool nearest_has_action { get; private set; }
    public bool nearest_has_interaction { get; private set; }

    /// <summary>The interaction key does something with the nearest thing, and its hint says so.</summary>
    public bool nearest_wants_key => nearest?.bubble.DoesContainWidgetDataWithID(BubbleWidgetData.WidgetID.Interaction) == true;

    public ObjectDefinition? nearest_definition => nearest?.obj_def;

    public WorldGameObject? nearest
    {
        get => _nearest.Alive();
        set
        {
            _nearest = value;
            nearest_has_action = value?.obj_def is { tool_actions.no_actions: false };
            nearest_has_interaction = value?.obj_def is { interaction_type: not ObjectDefinition.InteractionType.None };
        }
    }

    public override void UpdateEnableState(ObjectDefinition.ObjType obj_type) => enabled = wgo.is_player;

    public override bool HasUpdate() => true;

    public override void StartComponent()
    {
        base.StartComponent();
        _collider = go.GetAllBelow<BoxCollider>(inactiveToo: true).Find(static box => box.Node.Layer == SnorvConsts.INTERACTION_LAYER);
        nearest = null;
        _collisions.Clear();
    }

    public override void UpdateComponent(float delta_time)
    {
        if (_collider == null) return;
        if (KeepsToPartner()) return;
        _collider.Node.LocalRotation = 90 * (int)components.character.anim_direction;
        FindNearestInteractionObj();
        FindNearestDrop();
        _collisions.RemoveAll(static obj => obj == null);
        FollowContents();
        // Who fishes has both hands at the rod, and who works at his tool.
        DropsList.me.SetHighlighted(components.character is { control_enabled: true, is_at_work: false } ? nearest_drop : null);
        if (_collisions.Count > 0) UpdateInteractionNearest();
        else if (_nearest is not null)
        {
            nearest?.UnprepareForInteraction();
            nearest = null;
        }
    }

    /// <summary>Porters bring and fetch while he stands before a pile: what its hint offered may be over.</summary>
    private void FollowContents()
    {
        var things = 0;
        if (nearest is { } target) foreach (var item in target.data.inventory) things += item.value;
        if (things == _seen_things) return;
        _seen_things = things;
        nearest?.RedrawBubble();
    }

    /// <summary>The interaction key went down. True when there was something to use.</summary>
    public bool Interact(bool interaction_start)
    {
        if (_interaction_start_time <= 0) _interaction_start_time = Time.Now;
        _target_obj = nearest;
        if (_target_obj is not { } target) return false;
        Log.Info($"Interact on = {wgo.Node.Name}, found target = {target.Node.Name}");
        MainGame.me.save.quests.CheckKeyQuests("interact_" + target.obj_id);
        target.Interact(wgo, interaction_start, (float)(Time.Now - _interaction_start_time));
        return true;
    }

    public void StopInteraction() => _interaction_start_time = 0;

    /// <summary>A failed action still shakes what it was meant for.</summary>
    public void FailAnimationEventAction() => _target_obj.Alive()?.DoAnimAction();

    public void UpdateNearestHint()
    {
        if (nearest is not { } target || !wgo.is_player || !MainGame.game_started) return;
        target.UnprepareForInteraction();
        target.PrepareForInteraction(components.character);
    }

    public Item? GetWorkToolTypeForNearest() => nearest is { } target ? GetWorkToolTypeForObj(target) : null;

    /// <summary>The first equipped tool that works on the object.</summary>
    public Item? GetWorkToolTypeForObj(WorldGameObject wobj)
    {
        if (wobj.obj_def is not { } definition) return null;
        if (!MainGame.me.save.IsWorkAvailible(definition)) return null;
        foreach (var type in definition.tool_actions.action_tools)
        {
            if (wgo.GetEquippedTool(type) is { } tool) return tool;
        }
        return null;
    }

    public bool CanWorkWith(WorldGameObject wobj) => GetWorkToolTypeForObj(wobj) is not null;

    /// <summary>Whom he talks with stays before him, whoever comes by.</summary>
    private bool KeepsToPartner()
    {
        if (Conversation.partner is not { } partner || !wgo.IsInRange(partner, SPEAKING_DISTANCE) || components.character.work_gone_to is not null) return false;
        if (!Conversation.is_under_way) return false;
        if (ReferenceEquals(partner, nearest)) return true;
        nearest?.UnprepareForInteraction();
        OnObjectEnter(partner);                 // so that he is left like everybody else
        nearest = partner;
        partner.PrepareForInteraction(components.character);
        return true;
    }

    /// <summary>A walker passes things without looking at them; he chooses when he stops.</summary>
    private void UpdateInteractionNearest()
    {
        var best = FindCurrentInteractionNearest();
        if (best == null || ReferenceEquals(best, _nearest)) return;
        nearest = best;
        foreach (var other in _collisions)
        {
            if (!ReferenceEquals(other, best)) other.UnprepareForInteraction();
        }
        var character = components.character;
        character.wgo_hilighted_for_work = null;
        if (character.calcultated_average_step > WALKING_STEP && SnorvInput.GetDirection() != Vector2.Zero) nearest = null;
        else best.PrepareForInteraction(character);
    }
}
