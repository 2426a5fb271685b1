using Hollowmere.Engine;

namespace Hollowmere;

// Up, down and select; the pointer moves the same focus.
public sealed partial class MultiAnswerGUI
{
    /// <summary>Who presses on faster than this hasn't seen yet that he is asked, unless he has moved the choice.</summary>
    private const float TIME_TO_LOOK = 0.8f;

    private float _until_ready;
    private double _last_press;

    private bool _all_anims_finished => _until_ready <= 0;
    private GamepadNavigationController _navigation => Get<GamepadNavigationController>()!;

    /// <summary>The player points at it.</summary>
    public void Focus(MultiAnswerOptionGUI option)
    {
        if (!_all_anims_finished) return;
        _navigation.SetFocusedItem(option.Get<GamepadNavigationItem>()!, false);
        _last_press = double.NegativeInfinity;
    }

    public void OnChosen(string answer)
    {
        if (_closing || !ReferenceEquals(_current, this)) return;
        _closing = true;
        Log.Info($"MultiAnswer OnChosen: {answer}");
        _on_chosen!(answer);
        // The answer may have led to the next question, which took this one's place.
        if (this == null) TellDisappeared();
        else StartDisappear();
    }

    private void BeginToChoose(int count)
    {
        _last_press = Time.UnscaledNow;
        _until_ready = (anim_delay * (count - 1)) + anim_time;
        _navigation.Enable(GamepadNavigationController.OpenMethod.GetAll);
    }

    protected override void OnUpdate()
    {
        if (_closing || MainGame.paused || !BaseGUI.all_guis_closed || _answers.Count == 0) return;
        if (!_all_anims_finished && (_until_ready -= Time.UnscaledDelta) <= 0) FocusFirst();
        if (SnorvInput.GetKeyDown(GameKey.Select) || SnorvInput.GetKeyDown(GameKey.Interaction)) Select();
        else if (Takes(GameKey.Up)) Navigate(Direction.Up, _answers[^1]);
        else if (Takes(GameKey.Down)) Navigate(Direction.Down, _answers[0]);
        else if (SnorvInput.GetKeyDown(GameKey.IngameMenu)) OpenMenu();
        else if (SnorvInput.gamepad_active && Takes(GameKey.Back)) Focus(_answers[^1]);      // where most talks have their farewell
    }

    private void Navigate(Direction direction, MultiAnswerOptionGUI begin)
    {
        if (_navigation.focused_item is null) Focus(begin);
        else _navigation.Navigate(direction);
        _last_press = double.NegativeInfinity;
    }

    private void Select()
    {
        SnorvInput.ClearAllKeysDown();
        if (!TakesPress()) return;
        if (_navigation.focused_item is null) FocusFirst();
        else _navigation.SelectFocusedItem();
    }

    /// <summary>Whoever hurries the lines before brings all replies to the screen, and chooses none until he has paused.</summary>
    public bool TakesPress()
    {
        var is_hurried = Time.UnscaledNow - _last_press < TIME_TO_LOOK;
        _last_press = Time.UnscaledNow;
        if (_all_anims_finished) return !is_hurried;
        foreach (var answer in _answers) answer.FinishAnimation();
        _until_ready = 0;
        FocusFirst();
        return false;
    }

    /// <summary>The player's character can't, as it waits for the answer.</summary>
    private static void OpenMenu()
    {
        SnorvInput.ClearAllKeysDown();
        GUIElements.me.ingame_menu.Open();
    }

    /// <summary>Nothing that has its price is chosen beforehand.</summary>
    private void FocusFirst()
    {
        if (_navigation.focused_item is null && _answers.Find(static answer => answer is { can_be_picked: true, is_free: true }) is { } first) _navigation.SetFocusedItem(first.Get<GamepadNavigationItem>()!, false);
    }

    private bool Takes(GameKey key)
    {
        if (!SnorvInput.GetKeyDown(key)) return false;
        SnorvInput.ClearKeyDown(key);
        return _all_anims_finished;
    }
}
