using Hollowmere.Engine;

namespace Hollowmere;

// The top window's game keys, tried in this order. A handler that returns true takes the key from everybody else.
public abstract partial class BaseGUI
{
    private const double SHORT_PRESS = 0.25;

    private OrderedDictionary<GameKey, Func<bool>> gamekey_delegates = [];
    private readonly List<ScrollWithKeyboard> _keyboard_scrolls = [];
    private GamepadNavigationItem? _last_used;
    private double _focus_moved = double.MinValue;

    private static bool _keyboard_in_hand;

    /// <summary>Windows open with a focus for the gamepad, and for a keyboard that was used last; the mouse needs none.</summary>
    public static bool shows_focus => for_gamepad || (_keyboard_in_hand && !TooltipsManager.pointer_moves);

    /// <summary>Whoever opens a window with a key goes on with the keys, whatever he last did with the mouse.</summary>
    private static void NoteKeyThatOpens()
    {
        if (Input.AnyPressed is > Key.None and < Key.MouseLeft) _keyboard_in_hand = true;
    }

    private bool can_navigate => gamepad_controller is { is_enabled: true };

    private void FillKeyTable() => gamekey_delegates = new()
    {
        [GameKey.Select] = OnPressedSelect,
        [GameKey.Back] = OnPressedBack,
        [GameKey.Option1] = OnPressedOption1,
        [GameKey.Option2] = OnPressedOption2,
        [GameKey.SliderDec] = OnPressedSliderDec,
        [GameKey.SliderInc] = OnPressedSliderInc,
        [GameKey.PrevTab] = OnPressedPrevTab,
        [GameKey.NextTab] = OnPressedNextTab,
        [GameKey.PrevSubTab] = OnPressedPrevSubTab,
        [GameKey.NextSubTub] = OnPressedNextSubTab,
        [GameKey.Left] = OnPressedLeft,
        [GameKey.Right] = OnPressedRight,
        [GameKey.Up] = OnPressedUp,
        [GameKey.Down] = OnPressedDown,
        [GameKey.Interaction] = OnPressedInteraction,
    };

    protected override void OnUpdate()
    {
        if (!is_shown_and_top) return;
        var is_clicked = Input.WasPressed(Key.MouseLeft) || Input.WasPressed(Key.MouseRight);
        if (for_gamepad || TooltipsManager.pointer_moves || is_clicked) _keyboard_in_hand = false;
        foreach (var (key, handler) in gamekey_delegates)
        {
            if (!SnorvInput.GetKeyDown(key)) continue;
            if (!for_gamepad && !is_clicked) _keyboard_in_hand = true;
            if ((key == GameKey.Select && !accepts_choices) || handler()) SnorvInput.ClearKeyDown(key);
            if (is_shown_and_top) continue;
            SnorvInput.ClearAllKeysDown();          // what came with this key was meant for this window, not for the next
            return;
        }
        if (CanCloseWithRightClick() && Input.WasPressed(Key.MouseRight)) OnRightClick();
        ScrollByKeys();
    }

    public virtual bool CanCloseWithRightClick() => false;
    public virtual void OnRightClick() => OnClosePressed();

    /// <summary>Whoever came with the mouse may go on with the keys: the first press shows where he is.</summary>
    public virtual bool OnPressedSelect()
    {
        if (gamepad_controller is not { is_enabled: true, auto_select: true }) return false;
        if (gamepad_controller.focused_item is null) gamepad_controller.FocusOnFirstIfAny();
        else gamepad_controller.SelectFocusedItem();
        return true;
    }

    /// <summary>The key that opened something in the world.</summary>
    protected virtual bool OnPressedInteraction() => false;

    /// <summary>Windows that wait for an answer say no.</summary>
    public virtual bool OnPressedBack() => CloseByKey();
    public virtual bool OnPressedOption1() => false;
    public virtual bool OnPressedOption2() => false;
    public virtual bool OnPressedSliderDec() => false;
    public virtual bool OnPressedSliderInc() => false;
    public virtual bool OnPressedPrevTab() => false;
    public virtual bool OnPressedNextTab() => false;
    public virtual bool OnPressedPrevSubTab() => false;
    public virtual bool OnPressedNextSubTab() => false;
    public virtual bool OnPressedLeft() => Navigate(Direction.Left);
    public virtual bool OnPressedRight() => Navigate(Direction.Right);
    public virtual bool OnPressedUp() => Navigate(Direction.Up);
    public virtual bool OnPressedDown() => Navigate(Direction.Down);

    /// <summary>What the key for going back does in most windows.</summary>
    protected bool CloseByKey()
    {
        OnClosePressed();
        return true;
    }

    /// <summary>What most windows say of their keys: one chooses, one closes.</summary>
    protected internal void PrintTips(bool can_select) => button_tips?.Print(GameKeyTip.Select(can_select, gamepad_only: !shows_focus), GameKeyTip.Close(gamepad_only: false));

    /// <summary>For pages to read: whoever hurries through a talk must not close the one behind it unread.</summary>
    protected bool CloseWhenSeen()
    {
        if (accepts_choices && is_shown_and_top) OnClosePressed();
        return true;
    }

    /// <summary>The focus goes through what the window shows now.</summary>
    protected void CollectFocusable()
    {
        gamepad_controller?.Enable();
        gamepad_controller?.ReinitItems(false);
    }

    /// <summary>Once a window is drawn. False when the mouse leads and no focus is shown.</summary>
    protected bool FocusWhenDrawn(int group = -1)
    {
        RecalcAllAnchors();
        CollectFocusable();
        if (shows_focus) gamepad_controller!.FocusOnFirstIfAny(group);
        return shows_focus;
    }

    /// <summary>Who has used or chosen something goes on from there, also when it took another window.</summary>
    public void FocusAgain(GamepadNavigationItem? item)
    {
        _last_used = item;
        if (shows_focus && is_shown && item != null) gamepad_controller!.SetFocusedItem(item, false);
    }

    protected void FocusOnLastUsed()
    {
        CollectFocusable();
        if (_last_used is { available: true }) FocusAgain(_last_used);
        else if (shows_focus) gamepad_controller!.FocusOnFirstIfAny();
    }

    private bool Navigate(Direction direction)
    {
        if (!can_navigate) return false;
        var before = gamepad_controller!.focused_item;
        gamepad_controller.Navigate(direction);
        if (gamepad_controller.focused_item != before) _focus_moved = Time.UnscaledNow;
        return true;
    }

    private void CollectKeyboardScrolls()
    {
        _keyboard_scrolls.Clear();
        Node.GetAllBelow(_keyboard_scrolls, true);
    }

    /// <summary>The gamepad has a stick to spare for it. A key that has moved the focus scrolls only if it is held.</summary>
    private void ScrollByKeys()
    {
        if (!for_gamepad && Time.UnscaledNow - _focus_moved < SHORT_PRESS) return;
        foreach (var scroll in _keyboard_scrolls) scroll.Alive()?.Follow(for_gamepad ? SnorvInput.GetDirection2() : SnorvInput.GetDirection());
    }
}
