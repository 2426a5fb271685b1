namespace Hollowmere;

/// <summary>A scripted thing to do with an object. Without a hint it is never offered.</summary>
public sealed class ObjectInteractionDefinition
{
    [Names(Target.Script)] public string script = "";
    public SmartExpression condition = new();
    [Names(Target.Text)] public string hint = "";

    /// <summary>
    /// It asks for what the keeper carries over his head. That is known by its condition alone, so each function that asks for
    /// such a thing has "Overhead" in its name.
    /// </summary>
    public bool takes_load => condition.GetRawExpressionString().Contains("Overhead");

    /// <summary>Somebody looks at the thing, or strokes it, and has his hands free for it. What opens a window has business there.</summary>
    public bool is_for_pleasure => hint is "hint_look" or "hint_pet" && script is not ("" or [':', ..]);
}

public sealed partial class ObjectDefinition
{
    private const string SPEAK_HINT = "(speak)";

    /// <summary>The first scripted interaction that the object offers now.</summary>
    public ObjectInteractionDefinition? GetValidInteraction(WorldGameObject wgo)
    {
        if (!MainGame.game_started) return null;
        var valid = can_insert_zombie ? IfValid(pre_interaction_1, wgo) ?? IfValid(pre_interaction_2, wgo) : null;
        return valid ?? IfValid(interaction_1, wgo) ?? IfValid(interaction_2, wgo);
    }

    /// <summary>It has something to tell, or purrs, and is of no other use.</summary>
    public bool is_sight => interaction_type == InteractionType.RunScript && !can_insert_zombie && interaction_1 is { is_for_pleasure: true };

    public string GetInteractionHint(WorldGameObject wgo)
    {
        var hint = wgo.is_removing ? "" : GetValidInteraction(wgo)?.hint ?? "";
        var is_talk = hint.Equals("speak", StringComparison.OrdinalIgnoreCase) || hint.Equals("talk", StringComparison.OrdinalIgnoreCase);
        return is_talk ? SPEAK_HINT : hint;
    }

    public bool IsNotInteractive(WorldGameObject wgo)
    {
        if (wgo.is_removing) return false;
        var interaction = GetValidInteraction(wgo);
        if (check_only_interactions) return interaction == null;
        return interaction_type == InteractionType.None && interaction is not { script: not "" } && tool_actions.no_actions;
    }

    /// <summary>Picked by hand or about to come up again, as twigs, mushrooms and the place where a tree stood.</summary>
    public bool is_small_growth =>
        interaction_type == InteractionType.None
        && (craft_after_hp_0 != "" ? tool_actions.action_tools is [ItemDefinition.ItemType.Hand] : has_craft && !can_belong_to_zone && tool_actions.no_actions);

    private static ObjectInteractionDefinition? IfValid(ObjectInteractionDefinition? interaction, WorldGameObject wgo) =>
        interaction is { hint: not "" } && interaction.condition.EvaluateBoolean(wgo) ? interaction : null;
}
