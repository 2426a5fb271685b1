using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>An entry of a menu. It sinks under the mouse, and on a touch screen its value is a button.</summary>
public sealed class MenuItemGUI : MenuEntryGUI
{
    private const float GAMEPAD_SELECTION_ANIM_TIME = 0;
    private const int SINK_DEPTH = 2;

    /// <summary>Shown in the frame while the mouse holds the entry down.</summary>
    public Sprite? pressed_sprite;

    /// <summary>For the window that owns the entry.</summary>
    public Node? additional_go;

    private BaseMenuGUI? _menu;
    private bool _overed;
    private Sprite? _raised_sprite;

    private Action? mobileAction;
    private HitArea? mobileValueCollider;
    private EventTrigger? mobileValueTrigger;

    /// <summary>Left and right change it, and a press does nothing.</summary>
    public bool is_adjusted => mobileAction is null && (slider != null || options_switcher != null);

    public void Init(BaseMenuGUI menu)
    {
        _menu = menu;
        FindParts(OnOver);
        if (Get<EventTrigger>() is not { Clicked.Count: > 0 }) ListenToMouse();
    }

    public override void Show()
    {
        _overed = false;
        Rise();
        HideFrame();
    }

    public void OnMenuItemSelect()
    {
        if (mobileAction != null) mobileAction();
        else on_pressed?.Run(Node);
        Sounds.OnGUIClick();
    }

    public void OnOver()
    {
        if (gamepad_frame != null)
        {
            gamepad_frame.Node.SetActive(true);
            WidgetExtensions.ChangeAlpha(gamepad_frame, 0, 1, GAMEPAD_SELECTION_ANIM_TIME);
        }
        _overed = true;
        _menu?.UpdatTip(true);
        SetGameKeysEnabled(true);
        if (!Sounds.WasAnySoundPlayedThisFrame()) Sounds.OnGUIHover(Sounds.ElementType.Button);
    }

    public override void OnOut(bool animate)
    {
        _overed = false;
        if (!animate || gamepad_frame == null) HideFrame();
        else
            WidgetExtensions.ChangeAlpha(gamepad_frame, 1, 0, GAMEPAD_SELECTION_ANIM_TIME, () =>
            {
                if (!_overed) HideFrame();
            });
        SetGameKeysEnabled(false);
    }

    /// <summary>On a touch screen the entry's value becomes a button (null: a choice with arrows again).</summary>
    public void SetMobileAction(Action? action)
    {
        mobileAction = action;
        if (options_switcher?.label is not { } label) return;
        options_switcher.SetMobileActionMode(action != null);
        if (action != null && mobileValueTrigger == null)
        {
            mobileValueTrigger = label.Node.GetOrAdd<EventTrigger>();
            mobileValueTrigger.Clicked.Add(OnMenuItemSelect);
            mobileValueCollider = label.Node.GetOrAdd<HitArea>();
        }
        if (mobileValueCollider != null) mobileValueCollider.Enabled = action != null;
    }

    protected override void Choose() => OnMenuItemSelect();

    /// <summary>It sinks when it is pressed and acts when it is let go, so that the mouse can still leave it.</summary>
    private void ListenToMouse()
    {
        WidgetExtensions.InitEventTriggers(this, OnMouseOvered, null, Sink, clear_previous: true);
        var trigger = Get<EventTrigger>()!;
        trigger.Released.Set(Rise);
        trigger.Clicked.Set(OnMousePressed);
    }

    private void Sink()
    {
        OnMouseOvered();                // a finger comes without hovering
        if (_raised_sprite != null || pressed_sprite == null || BaseGUI.for_gamepad || gamepad_frame is not Picture frame) return;
        (_raised_sprite, frame.Sprite) = (frame.Sprite, pressed_sprite);
        MoveCaption(-SINK_DEPTH);
    }

    private void Rise()
    {
        if (_raised_sprite == null) return;
        ((Picture)gamepad_frame!).Sprite = _raised_sprite;
        _raised_sprite = null;
        MoveCaption(SINK_DEPTH);
    }

    private void MoveCaption(int by)
    {
        if (Node.GetBelow<LocalizedLabel>(true) is { } caption) caption.Node.LocalPosition += new System.Numerics.Vector2(0, by);
    }

    private void HideFrame()
    {
        if (gamepad_frame == null) return;
        gamepad_frame.Alpha = 0;
        gamepad_frame.Node.SetActive(false);
    }
}
