namespace Hollowmere;

// What only the player's character begins with, and what he says when something is refused.
public partial class BaseCharacterComponent
{
    private const string DISABLED_INTERACTIONS = "disabled_interactions";

    private bool _disabled_interaction_shown;

    private void StartPlayer()
    {
        wgo.SetCurrentItem(ItemDefinition.ItemType.None);
        SetToolGraphics(0);
    }

    /// <summary>Once while the words are still there.</summary>
    public void ShowDisabledInteractionBubble(WorldGameObject wgo)
    {
        if (_disabled_interaction_shown) return;
        _disabled_interaction_shown = true;
        MainGame.me.player.Say(DISABLED_INTERACTIONS, () => _disabled_interaction_shown = false);
    }
}
