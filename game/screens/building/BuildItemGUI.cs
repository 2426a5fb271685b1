/*
 * Shows one recipe of the catalogue as a picture and hands the player's choice back to the
 * BuildsGUI that filled the cell. Show stores window and recipe and registers three callbacks at
 * the GamepadNavigationItem; mouse hovering is passed to that same item, so mouse and key
 * navigation share one path. Show has to run first, because OnOver and OnSelected use the window
 * it stores.
 */
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>A cell of the building catalogue: the thing as it will stand there.</summary>
public sealed class BuildItemGUI : Behaviour
{
    private static readonly Color _too_dear = Color.White.WithAlpha(0.45f);

    public Picture icon = null!;
    public Node focus = null!;

    private BuildsGUI _window = null!;

    public ObjectCraftDefinition? definition { get; private set; }
    public bool can_craft { get; private set; }

    public void Show(BuildsGUI window, ObjectCraftDefinition craft, bool can_craft)
    {
        (_window, definition, this.can_craft) = (window, craft, can_craft);
        icon.Sprite = EasySpritesCollection.GetSprite(craft.GetPlan());
        icon.FitSprite();
        icon.Color = can_craft ? Color.White : _too_dear;
        focus.SetActive(false);
        Get<GamepadNavigationItem>()!.SetCallbacks(OnOver, OnOut, OnSelected);
        Node.SetActive(true);
    }

    public void OnMouseOvered() => Get<GamepadNavigationItem>()!.OnMouseOvered();
    public void OnMouseOut() => Get<GamepadNavigationItem>()!.OnMouseOuted();

    /// <summary>A finger comes without hovering: its first tap tells what the thing is and needs.</summary>
    public void OnClicked()
    {
        if (!BaseGUI.accepts_choices) return;
        // The focus frame doubles as the memory of a first tap: while it is lit, the next tap
        // selects. Without touch controls a click selects at once.
        if (focus.ActiveSelf || !SnorvInput.touch_controls_active) OnSelected();
        else OnMouseOvered();
    }

    private void OnOver()
    {
        focus.SetActive(true);
        Sounds.OnGUIHover(Sounds.ElementType.ItemCell);
        _window.Describe(this);
    }

    private void OnOut() => focus.SetActive(false);

    private void OnSelected() => _window.OnItemSelected(this);
}
