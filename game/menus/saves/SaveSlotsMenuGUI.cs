/*
 * Shows the saved games as rows and hands the chosen one on to be played or deleted. Open draws
 * the new-game row alone, then asks PlatformSpecific for the slots, and the answer comes back
 * through OnSlotsLoaded into RedrawSlots. RedrawSlots rebuilds the rows from nothing, so after it
 * _slots holds the new-game row at index 0 and then one row for each entry of _slot_datas, in the
 * same order. The rows report focus and delete presses back here, and _gamepad_focused_slot
 * carries the focused save over to the delete key.
 */
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// Lists the saved games, the first row being a new one. What is chosen here becomes a
/// <see cref="RunningGame"/>.
/// </summary>
public sealed partial class SaveSlotsMenuGUI : BaseMenuGUI
{
    /// <summary>As high as its rows need, up to a limit; beyond that they scroll.</summary>
    public Widget frame = null!;
    public int highest_frame = 240;
    public int frame_margin = 50;

    private readonly List<SaveSlotGUI> _slots = [];
    private readonly List<SaveSlotData> _slot_datas = [];
    private SaveSlotGUI _save_slot_prefab = null!;
    private ScrollView _scroll_view = null!;
    private SimpleUITable _slots_table = null!;
    private SaveSlotData? _gamepad_focused_slot;

    public IReadOnlyList<SaveSlotGUI> slots => _slots;

    public override void Init()
    {
        _save_slot_prefab = Node.GetBelow<SaveSlotGUI>(true)!;
        _save_slot_prefab.InitPrefab(this);
        _scroll_view = Node.GetBelow<ScrollView>(true)!;
        _slots_table = Node.GetBelow<SimpleUITable>(true)!;
        base.Init();
    }

    public override void Open()
    {
        // Forgets the row of the last visit, so that the delete key has no slot to act on until a
        // row is focused again.
        _gamepad_focused_slot = null;
        base.Open();
        GUIElements.me.main_menu.Hide(true);
        button_tips?.Clear();
        // The new-game row stands there while the slots are being read; focus waits for the full
        // list.
        RedrawSlots([], false);
        PlatformSpecific.ReadSaveSlots(static found =>
        {
            GUIElements.me.saves.OnSlotsLoaded(found);
            if (SaveFolderLock.FindTrouble() is { } trouble) GUIElements.me.dialog.OpenOK(trouble);
        });
    }

    public void OnSlotsLoaded(List<SaveSlotData> slot_datas)
    {
        Log.Info($"loaded slots count: {slot_datas.Count}");
        // Newest first, which puts the save that FocusFirst picks directly below the new-game row.
        RedrawSlots([.. slot_datas.OrderByDescending(static slot => slot.saved_at)], true);
    }

    public void RedrawSlots(List<SaveSlotData> slot_datas, bool focus_on_first)
    {
        // Clear empties _slot_datas, so a caller must pass a list of its own: handing in
        // _slot_datas itself would leave only the new-game row.
        Clear();
        _slot_datas.AddRange(slot_datas);
        AddRow(null);
        foreach (var data in _slot_datas) AddRow(data);
        _slots_table.Reposition();
        // The table must be repositioned before its height is read. With the default numbers, rows
        // 120 high give a frame of 170, while rows 300 high would give 350 and are held at 240.
        frame.Height = Math.Min(highest_frame, _slots_table.widget!.Height + frame_margin);
        UpdateAllAnchors();
        _scroll_view.ResetPosition();
        // The slots can arrive when the menu is no longer shown; the rows are then drawn, but no
        // focus is set.
        if (!is_shown || gamepad_controller == null) return;
        CollectFocusable();
        if (focus_on_first) FocusFirst();
    }

    /// <summary>Most players come to go on with their newest game.</summary>
    protected override void FocusFirst()
    {
        if (_slots.Count > 1) gamepad_controller!.SetFocusedItem(_slots[1].Get<GamepadNavigationItem>()!, false);
        else if (_slots.Count == 1) base.FocusFirst();
    }

    public void Clear()
    {
        _slots.RemoveAndClear();
        _slot_datas.Clear();
        // A tween still running on the scroll view could move it again after the reset below.
        Tweens.Kill(_scroll_view.Node);
        _scroll_view.ResetPosition();
    }

    public override void Hide(bool play_hide_sound = true)
    {
        _scroll_view.Speed = default;
        Clear();
        base.Hide(play_hide_sound);
    }

    public void HideWithMainMenu()
    {
        // Silent, because Play has already hidden this menu with its sound.
        Hide(false);
        GUIElements.me.main_menu.Hide(false);
    }

    public override void OnClosePressed() => BackToMainMenu(switch_music: false);

    public override bool OnPressedBack()
    {
        BackToMainMenu(switch_music: true);
        return true;
    }

    private void BackToMainMenu(bool switch_music)
    {
        Hide(true);
        GUIElements.me.hud.Hide();
        GUIElements.me.main_menu.Open(switch_music);
    }

    public override bool OnPressedOption2()
    {
        // With a gamepad the method returns true on the new-game row too, where the null slot
        // makes OnDeleteSlotPressed do nothing.
        if (for_gamepad) OnDeleteSlotPressed(_gamepad_focused_slot);
        return for_gamepad;
    }

    public void OnSlotGamepadOvered(SaveSlotData? data)
    {
        _gamepad_focused_slot = data;
        if (!shows_focus) button_tips?.Clear();
        else if (data == null) button_tips?.Print(GameKeyTip.Select(gamepad_only: false), GameKeyTip.Close(gamepad_only: false));
        else button_tips?.Print(GameKeyTip.Select(gamepad_only: false), GameKeyTip.Option2("delete"), GameKeyTip.Close(gamepad_only: false));
    }

    public void ShowDeleteTips()
    {
        if (shows_focus) button_tips?.Print(GameKeyTip.Select("delete", gamepad_only: false), GameKeyTip.Close(gamepad_only: false));
    }

    public void OnDeleteSlotPressed(SaveSlotData? data)
    {
        if (data == null) return;
        // The row stays until DeleteSlot calls back; only then does OnSlotDeleted redraw the list,
        // without reading the slots again.
        GUIElements.me.dialog.OpenYesNo("delete_slot", () => PlatformSpecific.DeleteSlot(data, () => OnSlotDeleted(data)), loses: true);
    }

    private void OnSlotDeleted(SaveSlotData data)
    {
        var left = _slot_datas.Where(other => other != data).ToList();
        RedrawSlots(left, true);
    }

    private void AddRow(SaveSlotData? data)
    {
        var row = _save_slot_prefab.Copy(_slots_table.Node, name: data == null ? "new game" : $"slot {data}")!;
        row.Show(this, data);
        _slots.Add(row);
    }
}
