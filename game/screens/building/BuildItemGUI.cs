using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>A cell of the building catalogue: the thing as it will stand there.</summary>
public sealed class BuildItemGUI : Behaviour
{
    /// <summary>Art pixels that a picture may take.</summary>
    private const int ROOM = 45;

    private static readonly Color _too_dear = Color.White.WithAlpha(0.45f);

    public Picture icon = null!;
    public Node focus = null!;

    private BuildsGUI _window = null!;

    public ObjectCraftDefinition? definition { get; private set; }
    public bool can_craft { get; private set; }

    public void Show(BuildsGUI window, ObjectCraftDefinition craft, bool can_craft)
    {
        (_window, definition, this.can_craft) = (window, craft, can_craft);
        Draw(FindPicture(craft));
        icon.Color = can_craft ? Color.White : _too_dear;
        focus.SetActive(false);
        Get<GamepadNavigationItem>()!.SetCallbacks(OnOver, OnOut, OnSelected);
        Node.SetActive(true);
    }

    public void OnMouseOvered() => Get<GamepadNavigationItem>()!.OnMouseOvered();
    public void OnMouseOut() => Get<GamepadNavigationItem>()!.OnMouseOuted();

    public void OnClicked()
    {
        if (BaseGUI.accepts_choices) OnSelected();
    }

    private void OnOver()
    {
        focus.SetActive(true);
        Sounds.OnGUIHover(Sounds.ElementType.ItemCell);
        _window.Describe(this);
    }

    private void OnOut() => focus.SetActive(false);

    private void OnSelected() => _window.OnItemSelected(this);

    /// <summary>Its look in the world, or else its sign.</summary>
    private static Sprite? FindPicture(ObjectCraftDefinition craft)
    {
        var look = craft.out_obj == "" ? null : SmartResourceHelper.GetResource<WorldObjectPart>("objects/" + craft.out_obj);
        return look?.Node.GetAllBelow<SpriteView>(inactiveToo: true).Find(static view => view.Sprite is not null)?.Sprite ?? (craft.icon == "" ? null : EasySpritesCollection.GetSprite(craft.icon));
    }

    /// <summary>Whole pixels stay whole: what is too large is halved.</summary>
    private void Draw(Sprite? sprite)
    {
        icon.Sprite = sprite;
        if (sprite is null) return;
        var size = new Vector2(sprite.Width, sprite.Height);
        while (Math.Max(size.X, size.Y) > ROOM) size /= 2;
        (icon.Width, icon.Height) = ((int)size.X, (int)size.Y);
    }
}
