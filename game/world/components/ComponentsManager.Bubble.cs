namespace Hollowmere;

// What the object's bubble says. The components speak first; if they are silent, the object names what can be done with it.
public sealed partial class ComponentsManager
{
    private bool _interaction_buttons_shown;

    /// <summary>Without a value, the hints for the keys stay as they are.</summary>
    public void RefreshBubblesData(bool? show_interaction_buttons = null)
    {
        if (wgo.obj_def is not { } definition) return;
        _interaction_buttons_shown = show_interaction_buttons ?? _interaction_buttons_shown;
        Show(BubbleWidgetData.WidgetID.Work, "");
        Show(BubbleWidgetData.WidgetID.Interaction, "");
        Show(BubbleWidgetData.WidgetID.CraftingItem, "");           // who has stopped working says nothing of it any more
        Show(BubbleWidgetData.WidgetID.CraftingProgress, "");
        foreach (var component in _components) if (component.enabled) component.RefreshComponentBubbleData(_interaction_buttons_shown);
        if (!_interaction_buttons_shown) Show(BubbleWidgetData.WidgetID.Interaction, "");
        else if (!Has(BubbleWidgetData.WidgetID.Interaction) && !Has(BubbleWidgetData.WidgetID.Work)) Show(BubbleWidgetData.WidgetID.Interaction, KeyHint(FindHint(definition)));
        if (wgo.custom_interaction_events.Count > 0 && !wgo.IsMoving()) ShowEvent(definition);
        wgo.SetBubbleWidgetData(wgo.GetQualityWidgetData(), BubbleWidgetData.WidgetID.Quality);
    }

    private string FindHint(ObjectDefinition definition)
    {
        if (wgo.Get<CustomInteractionHint>() is { hint: not "" } custom) return custom.hint;
        var is_working_alone = craft is { enabled: true, is_crafting: true, current_craft.is_auto: true };
        var has_full_hands = MainGame.me.player_char is { has_overhead: true };                    // and wants to put down what he carries
        if (definition.GetValidInteraction(wgo) is { } interaction)
            return (is_working_alone && !craft.current_craft!.hidden) || (has_full_hands && interaction is { is_for_pleasure: true, takes_load: false }) ? "" : interaction.hint;
        if (is_working_alone) return "";
        return definition.GetInteractionHint(wgo) is { Length: > 0 } hint ? hint : definition.interaction_type switch
        {
            ObjectDefinition.InteractionType.Craft => "craft",
            ObjectDefinition.InteractionType.Builder => "build",
            ObjectDefinition.InteractionType.Chest => "open",
            ObjectDefinition.InteractionType.Grave when !has_full_hands => "open grave",
            _ => "",
        };
    }

    /// <summary>Somebody has something to say, or there is something to see.</summary>
    private void ShowEvent(ObjectDefinition definition)
    {
        var icon = definition.custom_interaction_icon != "" ? definition.custom_interaction_icon : character.enabled ? "(speak)" : "(view)";
        Show(BubbleWidgetData.WidgetID.Interaction, _interaction_buttons_shown ? KeyHint(icon) : icon);
    }

    private static string KeyHint(string text) => text == "" ? "" : GameKeyTip.Get(GameKey.Interaction, text);

    private bool Has(BubbleWidgetData.WidgetID id) => wgo.bubble.DoesContainWidgetDataWithID(id);

    private void Show(BubbleWidgetData.WidgetID id, string text) => wgo.SetBubbleWidgetData(text, id);
}
