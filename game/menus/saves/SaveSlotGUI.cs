using System.Globalization;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>A row of the save-slot menu: a saved game, or the first row, which begins a new one.</summary>
public sealed class SaveSlotGUI : Behaviour
{
    /// <summary>The game's clock begins at the middle of the second day; players count from 0.</summary>
    private const float FIRST_DAY = 1.5f;

    public Label slot_name = null!;
    public Label txt_realtime = null!;
    public Label txt_descr = null!;
    public Label txt_stats = null!;
    public Node delete_button = null!;
    public Widget? back;
    public Color mouse_over_color = Color.White;
    public Widget gamepad_frame = null!;

    private SaveSlotsMenuGUI _menu = null!;
    private GamepadNavigationItem _gamepad_item = null!;
    private SaveSlotData? _data;

    public void InitPrefab(SaveSlotsMenuGUI menu)
    {
        Node.SetActive(false);
        _menu = menu;
    }

    public void Show(SaveSlotsMenuGUI menu, SaveSlotData? data)
    {
        (_menu, _data) = (menu, data);
        slot_name.Text = data == null ? NQL.L("new game") : "";
        txt_realtime.Text = data?.GetRealTimeText() ?? "";
        txt_stats.Text = data?.stats ?? "";
        txt_descr.Text = data is null or { is_unknown: true } ? "" : Describe(data);
        delete_button.SetActive(data != null && !BaseGUI.for_gamepad);
        _gamepad_item = Node.GetOrAdd<GamepadNavigationItem>();
        _gamepad_item.SetCallbacks(OnOver, OnOut, OnSlotSelect);
        // The keyboard reaches the button from its row.
        if (delete_button.Get<GamepadNavigationItem>() is { } delete_item) delete_item.SetCallbacks(_menu.ShowDeleteTips, null, OnDeletePressed);
        gamepad_frame.Node.SetActive(false);
        NQL.EnsureChildLabelsHasCorrectFont(Node, false);
    }

    public void OnMouseOvered() => _gamepad_item.OnMouseOvered();

    public void OnOver()
    {
        _menu.OnSlotGamepadOvered(_data);
        gamepad_frame.Node.SetActive(true);
        Sounds.OnGUIHover(Sounds.ElementType.Unknown);
    }

    public void OnOut() => gamepad_frame.Node.SetActive(false);

    public void OnSlotSelect()
    {
        Log.Info($"On select {slot_name.Text}");
        _menu.OnSelectSlotPressed(_data);
    }

    /// <summary>The mouse's way to <see cref="OnSlotSelect"/>.</summary>
    public void OnClicked()
    {
        if (BaseGUI.accepts_choices) OnSlotSelect();
    }

    public void OnDeletePressed()
    {
        OnOut();
        _menu.OnDeleteSlotPressed(_data);
    }

    /// <summary>"Day: 3, Graveyard", the day coloured up to its colon. A text can say how long he has been here (%1) or, as the HUD does, which day it is (%2).</summary>
    private static string Describe(SaveSlotData data)
    {
        var spent = Math.Max(0, data.game_time - FIRST_DAY).ToString("0.0", CultureInfo.InvariantCulture);
        var place = data.place == "" ? "" : NQL.L(",") + NQL.L("zone_" + data.place);
        var day = NQL.L("save_slot_descr", spent, Math.Max(1, (int)data.game_time));
        var coloured = day.IndexOf(':') is >= 0 and var colon ? colon + 1 : day.Length;
        return $"[c][F0A33E]{day[..coloured]}[-][/c]{day[coloured..]}{place}";
    }
}
