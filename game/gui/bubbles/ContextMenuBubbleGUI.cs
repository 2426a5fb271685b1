using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>The short menu of what can be done with something. Any key, window or click beside it closes it.</summary>
[UpdateOrder(-500)]                                 // before the cells, which a click beside the menu may reach
public sealed class ContextMenuBubbleGUI : WidgetsBubbleGUI
{
    private Action? _on_hide;
    private bool _back_pressed;

    public bool is_shown { get; private set; }

    public static ContextMenuBubbleGUI? Show(string[] options, Action[] opt_delegates, Vector2 mouse_pos, Action? on_hide = null) =>
        Show(new BubbleWidgetDataOptions(options, opt_delegates), mouse_pos, on_hide);

    public static ContextMenuBubbleGUI? Show(BubbleWidgetDataOptions options_data, Vector2 mouse_pos, Action? on_hide = null) =>
        Show(new BubbleWidgetDataContainer(Alignment.Left, options_data), mouse_pos, on_hide);

    /// <summary>The place is in pixels of the screen.</summary>
    public static ContextMenuBubbleGUI? Show(BubbleWidgetDataContainer? data, Vector2 mouse_pos, Action? on_hide = null)
    {
        if (data is not { has_data: true })
        {
            Log.Error("no tooltip data");
            return null;
        }
        SnorvInput.ClearAllKeysDown();
        var menu = GUIElements.me.context_menu_bubble;
        if (menu.is_shown) menu.OnHide();
        if (data.GetData<BubbleWidgetDataOptions>() is { } options) options.on_hide = menu.OnHide;
        menu.Open(data, mouse_pos, on_hide);
        return menu;
    }

    public void OnHide()
    {
        if (!is_shown) return;
        Node.SetActive(false);
        BaseGUI.on_window_opened -= OnAnyWindowStateChanged;
        BaseGUI.on_window_closed -= OnAnyWindowStateChanged;
        is_shown = false;
        var on_hide = _on_hide;
        _on_hide = null;
        on_hide?.Invoke();
    }

    /// <summary>The pointer is read before the keys: the press beside the menu waits for them.</summary>
    public void OnBackPressed() => _back_pressed = true;

    /// <summary>A right click beside the menu also reaches what lies there, such as the menu of another item.</summary>
    public void OnBackClicked()
    {
        OnHide();
        if (!SnorvInput.GetKeyDown(GameKey.RightClick)) return;
        foreach (var node in WidgetExtensions.GetCollidersUnderMouse())
        {
            if (node.Get<EventTrigger>() is not { } trigger) continue;
            trigger.HoverOver.Run(node);
            trigger.Pressed.Run(node);
        }
    }

    protected override void OnUpdate()
    {
        UpdateWidgets();
        if (_back_pressed) OnBackClicked();
        else if (SnorvInput.AnyKeyDown() && !SnorvInput.AnyClick())
        {
            OnHide();
            SnorvInput.ClearAllKeysDown();          // the key that closes the menu must not close the window, too
        }
        _back_pressed = false;
    }

    protected override void OnDestroy()
    {
        BaseGUI.on_window_opened -= OnAnyWindowStateChanged;
        BaseGUI.on_window_closed -= OnAnyWindowStateChanged;
    }

    private void Open(BubbleWidgetDataContainer data, Vector2 mouse_pos, Action? on_hide)
    {
        (is_shown, try_show_down, _on_hide, _back_pressed) = (true, true, on_hide, false);
        BaseGUI.on_window_opened += OnAnyWindowStateChanged;
        BaseGUI.on_window_closed += OnAnyWindowStateChanged;
        Node.SetActive(true);
        Show(data, force_redraw: true);
        UpdateBubble(Node.GetAbove<InterfaceRoot>()!.FromScreen(mouse_pos), use_world_cam: false);
    }

    private void OnAnyWindowStateChanged(BaseGUI window_obj) => OnHide();
}
