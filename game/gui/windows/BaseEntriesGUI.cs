using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// A column of entries through which the focus goes round, with a line of key tips. One of them always has the focus,
/// whatever the player holds in his hand: the first press of a key already chooses what he sees.
/// </summary>
public abstract class BaseEntriesGUI<TItem> : BaseGUI where TItem : Behaviour, IMenuEntry
{
    [Runtime] public TItem[] items = [];
    [Runtime] public Table? ui_table;
    [Runtime] public SimpleUITable? simple_ui_table;

    /// <summary>Text id of the Back key's tip.</summary>
    public string back_btn_text = "back";

    /// <summary>What <see cref="SetControllsActive"/> takes away and brings back.</summary>
    public List<Node> hideable_controls = [];

    private readonly List<bool> controlls_states = [];

    public override void Init()
    {
        items = [.. Node.GetAllBelow<TItem>(true)];
        foreach (var item in items) InitItem(item);
        ui_table = Node.GetBelow<Table>(true);
        simple_ui_table = Node.GetBelow<SimpleUITable>(true);
        base.Init();
    }

    public override void Open()
    {
        base.Open();
        RefreshMenuNavigation();
    }

    public override void Hide(bool play_hide_sound = true)
    {
        foreach (var item in items) item.OnOut(false);
        Reposition();
        base.Hide(play_hide_sound);
    }

    public override void OnAboveWindowClosed()
    {
        InitPlatformDependentStuff();
        if (!is_shown || gamepad_controller == null) return;
        CollectFocusable();
        if (gamepad_controller.selectable_items.Count > 0) gamepad_controller.RestoreFocus(0);
    }

    /// <summary>The tips of the window above stand in the same place.</summary>
    public override void OnHiddenByAnotherGUI()
    {
        base.OnHiddenByAnotherGUI();
        button_tips?.Clear();
    }

    /// <summary>The entries shown have changed: the focus goes round the new ones.</summary>
    public virtual void RefreshMenuNavigation()
    {
        gamepad_controller?.focused_item?.UnFocus();
        foreach (var item in items) item.Show();
        LinkEnds(Array.Find(items, IsVisible), Array.FindLast(items, IsVisible));
        Reposition();
        UpdatePixelPerfect();
        if (!is_shown || gamepad_controller == null) return;
        CollectFocusable();
        FocusFirst();
    }

    public void Reposition()
    {
        simple_ui_table?.Reposition();
        ui_table?.Reposition();
    }

    public virtual void UpdatTip(bool select_active)
    {
        if (shows_focus) button_tips?.Print(GameKeyTip.Select(gamepad_only: false), GameKeyTip.Back(back_btn_text, gamepad_only: false));
        else button_tips?.Clear();
    }

    protected virtual void FocusFirst() => gamepad_controller!.FocusOnFirstActive();

    public void SetControllsActive(bool active)
    {
        hideable_controls.RemoveAll(static c => c == null);
        if (!active)
        {
            controlls_states.Clear();
            foreach (var control in hideable_controls)
            {
                controlls_states.Add(control.ActiveSelf);
                control.SetActive(false);
            }
            return;
        }
        for (var i = 0; i < controlls_states.Count && i < hideable_controls.Count; i++) hideable_controls[i].SetActive(controlls_states[i]);
    }

    protected abstract void InitItem(TItem item);

    protected abstract bool IsVisible(TItem item);

    protected virtual void LinkEnds(TItem? first, TItem? last)
    {
        if (first == null || last == null) return;
        first.gamepad_item.SetCustomDirectionItem(last.gamepad_item, Direction.Up);
        last.gamepad_item.SetCustomDirectionItem(first.gamepad_item, Direction.Down);
    }
}
