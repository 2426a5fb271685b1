using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Something that can have the focus: a menu entry, an item cell, a button, a tab.</summary>
public sealed class GamepadNavigationItem : Behaviour
{
    private const int SIZE_WITHOUT_WIDGET = 10;

    public int group;
    public int sub_group;

    /// <summary>Shown while the item is focused.</summary>
    public Node? focus_frame;

    /// <summary>Where the focus goes instead of the nearest item.</summary>
    public GamepadNavigationItem? left_item;
    public GamepadNavigationItem? right_item;
    public GamepadNavigationItem? up_item;
    public GamepadNavigationItem? down_item;

    private Action? _on_focus;
    private Action? _on_unfocus;
    private Action? _on_pressed;
    private Vector2 _half_size;
    private PanelAutoScroll? _auto_scroll;

    /// <summary>The item may take the focus.</summary>
    [Content] public bool active { get; set; } = true;

    public int index { get; set; }
    public bool is_focused { get; private set; }
    public GamepadNavigationController? controller { get; private set; }
    public Node tf => Node;
    public Vector2 pos => Node.Position;

    /// <summary>On the screen and ready for the focus.</summary>
    public bool available => this != null && Node.Active && Enabled && active;

    public void Init(int i, GamepadNavigationController owner, float gui_scale)
    {
        (index, controller) = (i, owner);
        _auto_scroll ??= Node.GetOrAdd<PanelAutoScroll>();
        _auto_scroll.Init(null);
        var size = Get<Widget>() is { } widget ? new Vector2(widget.Width, widget.Height) : new(SIZE_WITHOUT_WIDGET);
        _half_size = size * gui_scale * 0.5f;
    }

    public void SetCallbacks(Action? on_focus, Action? on_unfocus, Action? on_select) =>
        (_on_focus, _on_unfocus, _on_pressed) = (on_focus, on_unfocus, on_select);

    public void Focus(bool animate_auto_scroll)
    {
        if (is_focused) return;
        SetFocus(true);
        if (_auto_scroll is { avaible: true }) _auto_scroll.Perform(animate_auto_scroll);
        _on_focus?.Invoke();
    }

    public void UnFocus()
    {
        if (!is_focused) return;
        SetFocus(false);
        _on_unfocus?.Invoke();
    }

    /// <summary>Who has nothing of his own to do presses his button.</summary>
    public void Select()
    {
        if (_on_pressed is { } press) press();
        else if (Get<Button>() is { Usable: true } button)
        {
            Sounds.OnGUIClick();
            button.Clicked.Run(Node);
        }
    }

    /// <summary>The frame would hide how the button under it sinks.</summary>
    public void OnHeldDown() => focus_frame.Alive()?.SetActive(false);

    public void OnLetGo() => SetFocus(is_focused);

    public void SoundOnClick()
    {
        if (Get<Button>() is { Usable: true } && !BaseGUI.IsLastClickRightButton()) Sounds.OnGUIClick();
    }

    /// <summary>The mouse takes the focus along, so that the keyboard goes on from there.</summary>
    public void OnMouseOvered()
    {
        if (BaseGUI.for_gamepad) return;
        if (controller is { is_enabled: true } && controller.selectable_items.Contains(this)) controller.SetFocusedItem(this, false);
        else Focus(false);
    }

    /// <summary>The arrow keys go on from here, though nobody is told of a focus.</summary>
    public void FollowPointer()
    {
        if (controller is not { is_enabled: true }) return;
        controller.focused_item?.UnFocus();
        SetFocus(true);
    }

    public void OnMouseOuted()
    {
        if (!BaseGUI.for_gamepad) UnFocus();
    }

    public void SetFocus(bool focused)
    {
        is_focused = focused;
        focus_frame.Alive()?.SetActive(focused);
    }

    public void SetCustomDirectionItem(GamepadNavigationItem? item, Direction dir)
    {
        switch (dir)
        {
            case Direction.Right: right_item = item; break;
            case Direction.Up: up_item = item; break;
            case Direction.Left: left_item = item; break;
            case Direction.Down: down_item = item; break;
        }
    }

    public GamepadNavigationItem? GetCustomDirectionItem(Direction dir)
    {
        var item = dir switch
        {
            Direction.Right => right_item,
            Direction.Up => up_item,
            Direction.Left => left_item,
            Direction.Down => down_item,
            _ => null,
        };
        return item != null && item.available ? item : null;
    }

    public bool CanBeMetFrom(GamepadNavigationItem focused) => _auto_scroll?.CanBeMetFrom(focused._auto_scroll) != false;

    /// <summary>Lies that way from a place, by more than half of its own size.</summary>
    public bool CorrectDirection(Vector2 from, Direction dir)
    {
        var d = pos - from;
        if (d.Length() < 0.00001f) return false;
        return dir switch
        {
            Direction.Right => d.X > _half_size.X,
            Direction.Up => d.Y > _half_size.Y,
            Direction.Left => d.X < -_half_size.X,
            Direction.Down => d.Y < -_half_size.Y,
            _ => false,
        };
    }

    /// <summary>Lies on the row or column through a place.</summary>
    public bool CorrectGrid(Vector2 from, Direction dir)
    {
        var d = Vector2.Abs(pos - from);
        return dir switch
        {
            Direction.Left or Direction.Right => d.X > d.Y && d.Y <= _half_size.Y,
            Direction.Up or Direction.Down => d.X < d.Y && d.X <= _half_size.X,
            _ => false,
        };
    }

    /// <summary>From a place to the item's near edge.</summary>
    public float CalcDistToCurrentPos(Vector2 from, Direction dir)
    {
        var edge = pos + dir switch
        {
            Direction.Right => new(-_half_size.X, 0),
            Direction.Left => new(_half_size.X, 0),
            Direction.Up => new(0, -_half_size.Y),
            Direction.Down => new(0, _half_size.Y),
            _ => Vector2.Zero,
        };
        return Vector2.Distance(edge, from);
    }
}
