/*
 * Keeps the texts, callbacks, keys and enable flags of the options in parallel lists that share
 * one index, and shows them as buttons or as a printed line of key tips. Set fills the lists and
 * goes on through SetEnabled to Redraw. Clicks, keys and Dismiss all lead to InvokeOption, which
 * checks index and flag before it calls anything. The buttons must have been found before they are
 * drawn, so Set begins with Init.
 */
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// A row of up to three buttons, each with a callback and perhaps a game key. In a window with a focus the focused button
/// is chosen; in others a gamepad sees the keys instead of the buttons.
/// </summary>
public sealed class DialogButtonsGUI : Behaviour
{
    private readonly List<string> _texts = [];
    private readonly List<Action?> _delegates = [];
    private readonly List<GameKey> _game_keys = [];
    /// <summary>
    /// Holds three flags after SetEnabled, however few options there are; the number of options is
    /// _texts.Count.
    /// </summary>
    private readonly List<bool> _enables = [];
    private List<DialogButtonGUI> _buttons = [];
    private Table? _table;
    private ButtonTipsStr? _button_tips;
    private bool _initialized;
    private GamepadNavigationController? _focus;
    private BaseGUI? _window;
    private bool _has_focus => _focus is not null;

    public bool has_one_answer => _texts.Count == 1;

    public void Init()
    {
        if (_initialized) return;
        _initialized = true;
        _focus = Node.GetAbove<GamepadNavigationController>();
        _window = Node.GetAbove<BaseGUI>();
        _buttons = Node.GetAllBelow<DialogButtonGUI>(true);
        foreach (var button in _buttons) button.Init(this);
        _button_tips = Node.GetBelow<ButtonTipsStr>(true);
        _table = Node.GetBelow<Table>(true);
    }

    public void Set(string text_1, Action? delegate_1, string text_2 = "", Action? delegate_2 = null, string text_3 = "", Action? delegate_3 = null,
        GameKey key_1 = GameKey.None, GameKey key_2 = GameKey.None)
    {
        Init();
        _texts.Clear();
        _delegates.Clear();
        _game_keys.Clear();
        Add(text_1, delegate_1, key_1);
        // An empty text takes no slot: with text_2 empty and text_3 given, the third option gets
        // index 1, and with it the second button and flag.
        if (text_2 != "") Add(text_2, delegate_2, key_2);
        if (text_3 != "") Add(text_3, delegate_3, GameKey.None);
        SetEnabled(true, true, true);
    }

    public void SetEnabled(bool enable_1, bool enable_2 = true, bool enable_3 = true)
    {
        _enables.Clear();
        _enables.AddRange([enable_1, enable_2, enable_3]);
        Redraw();
        // Redraw passes flags to the buttons only when it draws them, so the first two get theirs
        // here in tip mode too.
        for (var i = 0; i < Math.Min(2, _buttons.Count); i++) _buttons[i].SetEnabled(_enables[i]);
    }

    public void Redraw()
    {
        var with_tips = BaseGUI.for_gamepad && !HostProfile.IsPhone && !_has_focus;
        _button_tips?.Node.SetActive(with_tips);
        _table?.Node.SetActive(!with_tips);
        if (with_tips)
        {
            var tips = new List<GameKeyTip>();
            for (var i = 0; i < _texts.Count; i++) tips.Add(new(_game_keys[i], _texts[i], _enables[i]));
            _button_tips?.Print(tips, "   ");
            return;
        }
        DrawButtons();
        _table?.Reposition();
    }

    private void DrawButtons()
    {
        for (var i = 0; i < Math.Min(3, _buttons.Count); i++)
        {
            _buttons[i].SetText(i < _texts.Count ? _texts[i] : "", true);
            if (i < _texts.Count) _buttons[i].SetEnabled(_enables[i]);
        }
        // A lone button keeps the width its text gave it; several are all brought to the widest.
        // Max would throw on an empty list, hence the check before it.
        if (_texts.Count == 1) return;
        if (_buttons.Count == 0)
        {
            Log.Error("No buttons found");
            return;
        }
        var widest = _buttons.Max(static b => b.GetWidth());
        foreach (var button in _buttons) button.SetWidth(widest);
    }

    public void OnBtnClicked(DialogButtonGUI btn)
    {
        if (btn.Node.Active) InvokeOption(_buttons.IndexOf(btn));
    }

    public void InvokeOption(int index)
    {
        // An index of -1, from a failed IndexOf or from Dismiss, is ignored here.
        if (index >= 0 && index < _texts.Count && _enables[index]) _delegates[index]?.Invoke();
    }

    public void Focus(int index)
    {
        if (_buttons[index].item is { } item) _focus?.SetFocusedItem(item);
    }

    /// <summary>Somebody wants out without choosing: the option of the Back key, or the only one there is.</summary>
    public void Dismiss()
    {
        var back = _game_keys.IndexOf(GameKey.Back);
        // Yes and no with Back on the second give 1; a single "ok" gives 0, as its unused Back key
        // was never added; two options without Back give -1, and nothing happens.
        InvokeOption(back >= 0 ? back : has_one_answer ? 0 : -1);
    }

    protected override void OnUpdate()
    {
        if (_window is { is_shown_and_top: false }) return;
        for (var i = 0; i < _game_keys.Count; i++)
        {
            var key = _game_keys[i];
            // With a focus, Select belongs to the focused button; taken here, it would choose the
            // option bound to Select even while another has the focus.
            if (!_enables[i] || key == GameKey.None || (_has_focus && key == GameKey.Select) || !SnorvInput.GetKeyDown(key)) continue;
            // Cleared before the callback, so that a window it opens doesn't find the same press.
            // The loop is then left, as the callback may refill these lists through Set.
            SnorvInput.ClearKeyDown(key);
            InvokeOption(i);
            return;
        }
    }

    private void Add(string text, Action? action, GameKey key)
    {
        _texts.Add(text);
        _delegates.Add(action);
        _game_keys.Add(key);
    }
}
