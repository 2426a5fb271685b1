/*
 * Decides what happens when the object is used, and readies it for the player beforehand. Interact
 * stops first at a disabled object, then tells an attached script, and only then chooses by
 * interaction type between a script, a window and the components. PrepareForInteraction and
 * UnprepareForInteraction are a pair held together by one flag, so repeating either of them does
 * nothing.
 */
using Hollowmere.Engine;

namespace Hollowmere;

// What the object does when the player uses it.
public partial class WorldGameObject
{
    private const string INTERACTION_EVENT = "interaction";
    private const string DISABLED_INTERACTIONS = "disabled_interactions";
    private const string TALK_HINT = "talk";

    private bool _prepared_for_interaction;
    private bool _shown_tutorial_disabled;

    /// <summary>
    /// The switch reads obj_def without a null test, so the object must have its definition by
    /// then. A negative delta_time, the default, is replaced by Time.Delta.
    /// </summary>
    public void Interact(WorldGameObject? other_obj, bool interaction_start, float delta_time = -1)
    {
        if (delta_time < 0) delta_time = Time.Delta;
        if (CheckDisabledInteractions()) return;
        if (obj_def is { attached_script: not "" } && TellScriptOfInteraction(other_obj)) return;
        switch (obj_def!.interaction_type)
        {
            // The guard itself runs the script. When this is not the start of an interaction, or
            // no script is offered, it is false and the craft goes to the default case, where the
            // components handle it.
            case ObjectDefinition.InteractionType.Craft when interaction_start && RunInteractionScript(other_obj):
            case ObjectDefinition.InteractionType.Chest when OpenChest(other_obj):
                RedrawBubble();
                break;
            case ObjectDefinition.InteractionType.RunScript:
                if (interaction_start) RunInteractionScript(other_obj);
                RedrawBubble();
                break;
            case ObjectDefinition.InteractionType.Builder:
                IWindows.me?.OpenBuildDesk(this);
                break;
            case ObjectDefinition.InteractionType.Grave:
                IWindows.me?.OpenGrave(this);
                RedrawBubble();
                break;
            default:
                components.Interact(other_obj!, interaction_start, delta_time);
                break;
        }
    }

    /// <summary>The interaction key would put in what the player carries.</summary>
    public bool TakesLoad() => obj_def is { } definition && !is_removing && !is_disabled_in_tutorial && definition.GetValidInteraction(this) is { takes_load: true };

    /// <summary>True, with a word about it, when nobody may use the object now.</summary>
    public bool CheckDisabledInteractions()
    {
        // An NPC whose path is still being sought counts as busy, even when the parameter is 0.
        var is_busy = obj_def?.IsNPC() == true && components.character.astar.finding;
        if (GetParamInt(DISABLED_INTERACTIONS) == 0 && !is_busy) return false;
        MainGame.me.player_char.ShowDisabledInteractionBubble(this);
        return true;
    }

    /// <summary>First comes the first burial: some things can wait until then.</summary>
    public bool is_disabled_in_tutorial => obj_def is not { interactive_in_tutorial: true } && MainGame.me.save.IsInTutorial();

    /// <summary>True, with a thought about it, when the object has to wait.</summary>
    public bool CheckIfDisabledInTutorial()
    {
        if (!is_disabled_in_tutorial) return false;
        // Still refuses, but says nothing more until the callback of Say clears the flag.
        if (_shown_tutorial_disabled) return true;
        _shown_tutorial_disabled = true;
        MainGame.me.player.Say(DISABLED_INTERACTIONS, () => _shown_tutorial_disabled = false);
        return true;
    }

    /// <summary>
    /// Only the player's character gets past the first line; for mobs and objects without a
    /// definition the flag stays false, so there is nothing to undo later.
    /// </summary>
    public virtual void PrepareForInteraction(BaseCharacterComponent for_whom)
    {
        if (_prepared_for_interaction || !for_whom.wgo.is_player || obj_def is null || obj_def.IsMob()) return;
        if (obj_def.IsRelationVisible() && GS.IsPlayerEnable()) IWindows.me?.ShowRelation(this);
        components.PrepareForInteraction(for_whom);
        _prepared_for_interaction = true;
        RedrawBubble(true);
    }

    public virtual void UnprepareForInteraction()
    {
        if (!_prepared_for_interaction) return;
        if (obj_def is { } definition && (definition.IsNPC() || definition.npc_alias != "")) IWindows.me?.HideRelation();
        components.UnprepareForInteraction();
        _prepared_for_interaction = false;
        RedrawBubble(false);
    }

    /// <summary>True when an event that waited for the player was all there was to it.</summary>
    private bool TellScriptOfInteraction(WorldGameObject? other_obj)
    {
        var is_walking_npc = obj_def!.IsNPC() && components.character.anim_state == CharAnimState.Walking;
        // A walking NPC gets the ordinary event, and its queue stays untouched for a later use.
        // Otherwise, with two events queued, the first two uses take them in order and end there;
        // the third sends the ordinary event and goes on to the switch in Interact.
        var is_custom = !is_walking_npc && custom_interaction_events.Count > 0;
        var event_id = is_custom ? custom_interaction_events[0] : INTERACTION_EVENT;
        if (is_custom) custom_interaction_events.RemoveAt(0);
        Log.Info($"Fire interaction event = '{event_id}' on wgo = '{(other_obj == null ? "null" : Node.Name)}'");
        if (obj_def.IsNPC()) AnimatorExitAnyCustomLoop();
        FireEvent(event_id, 0);
        RedrawBubble();
        return is_custom;
    }

    /// <summary>False when the object offers no script now.</summary>
    private bool RunInteractionScript(WorldGameObject? other_obj)
    {
        var offered = obj_def!.GetValidInteraction(this);
        // On the seventh day one fixed script takes the place of a talk. Without a valid
        // interaction the name is empty, which the caller learns as false.
        var script = offered is { hint: TALK_HINT } && SeventhDay.is_on ? SeventhDay.TALK : ReplaceStringParams(offered?.script ?? "");
        if (script == "") return false;
        Log.Info($"<color=yellow>Running interaction script</color> \"{script}\" on WGO: '{Node.Name}' by: '{(other_obj == null ? "null" : other_obj.Node.Name)}'");
        AttachFlowScript(script, other_obj, static _ => MainGame.me.player.Alive()?.components.interaction.UpdateNearestHint());
        return true;
    }

    /// <summary>
    /// A valid interaction takes precedence over the chest window. The result is true either way,
    /// so the guard in Interact holds and a chest never reaches the default case.
    /// </summary>
    private bool OpenChest(WorldGameObject? other_obj)
    {
        if (obj_def!.GetValidInteraction(this) is null) IWindows.me?.OpenChest(this);
        else RunInteractionScript(other_obj);
        return true;
    }
}
