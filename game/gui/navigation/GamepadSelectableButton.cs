/*
 * Links a button to the navigation item on the same node as this. Init finds the button and hands
 * OnOver, OnOut and OnButtonSelect to the item, which calls them when it is focused, unfocused or
 * pressed; they switch the frame and run the actions given to SetCallbacks.
 */
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Lets an ordinary button be focused and pressed by the gamepad.</summary>
public sealed class GamepadSelectableButton : Behaviour
{
    public Node? gamepad_frame;

    [Runtime] public GamepadNavigationItem? navigation_item;
    [Runtime] public Button? ui_button;

    private Action? _on_press;
    private Action? _on_over;
    private Color _normal_color;
    private bool _inited;

    public void Init()
    {
        ui_button = Node.GetAllBelow<Button>(true).Find(static b => b.Node.ActiveSelf);
        _normal_color = ui_button?.NormalColor ?? ui_button?.Get<Widget>()?.Color ?? Color.White;
        navigation_item = Get<GamepadNavigationItem>();
        navigation_item?.SetCallbacks(OnOver, OnOut, OnButtonSelect);
        gamepad_frame.Alive()?.SetActive(false);
        _inited = true;
    }

    /// <summary>Lets keys and pad press a plank of a window, which tells whether it can be pressed.</summary>
    public static void Bind(Button button, Action press, Action<bool> print_tips) =>
        button.Get<GamepadSelectableButton>()?.SetCallbacks(press, () => print_tips(button.Usable));

    public void SetCallbacks(Action? on_press, Action? on_over = null)
    {
        // Init wires the navigation item, without which the actions stored below would not be
        // reached from it.
        if (!_inited) Init();
        gamepad_frame.Alive()?.SetActive(false);
        (_on_press, _on_over) = (on_press, on_over);
    }

    public void OnButtonSelect()
    {
        // Usable is read at each press, so a disabled button can keep the focus while its action
        // doesn't run.
        if (ui_button is { Usable: true }) _on_press?.Invoke();
    }

    public void OnOver()
    {
        gamepad_frame.Alive()?.SetActive(true);
        _on_over?.Invoke();
    }

    public void OnOut() => gamepad_frame.Alive()?.SetActive(false);

    public void SetEnabled(bool enabled)
    {
        // Until Init has found a button, this does nothing.
        if (ui_button == null) return;
        if (enabled) ui_button.NormalColor = _normal_color;
        ui_button.Usable = enabled;
        ui_button.Show();
    }
}
