using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Marks a part on a picture of a body: it is framed under the pointer or the focus, and can be shown as chosen.</summary>
public sealed class BodyPartGUI : Behaviour
{
    public Color mouse_frame_color = new(1, 0, 1);
    public Color gamepad_frame_color = new(1, 0, 1);
    public Picture _sprite_back = null!;
    public Picture _sprite_selected = null!;
    public Picture _sprite_frame = null!;

    public bool exists { get; private set; }
    public GamepadNavigationItem gamepad_item => Get<GamepadNavigationItem>()!;

    public void Init()
    {
        gamepad_item.SetCallbacks(OnOver, OnOut, null);
        WidgetExtensions.InitEventTriggers(this, OnOver, OnOut, null);
    }

    public void Open(bool for_gamepad, bool exists)
    {
        this.exists = gamepad_item.active = exists;
        _sprite_frame.Color = for_gamepad ? gamepad_frame_color : mouse_frame_color;
        _sprite_frame.SetActive(false);
        _sprite_back.SetActive(exists);
        _sprite_selected.SetActive(exists);
        Node.SetActive(exists);
    }

    /// <summary>Finds its three pictures by their names, and shows them all.</summary>
    public void Reinit()
    {
        var pictures = Node.GetAllBelow<Picture>(true);
        (_sprite_back, _sprite_selected, _sprite_frame) = (Show("back"), Show("selected"), Show("frame"));

        Picture Show(string name)
        {
            var picture = pictures.Last(one => one.Node.Name.Contains(name, StringComparison.Ordinal));
            picture.SetActive(true);
            return picture;
        }
    }

    public void OnOver() => _sprite_frame.SetActive(exists);

    public void OnOut() => _sprite_frame.SetActive(false);

    public void ChangeSelectionState(bool active) => _sprite_selected.SetActive(active && exists);
}
