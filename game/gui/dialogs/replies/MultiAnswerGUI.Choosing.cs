using Hollowmere.Engine;

namespace Hollowmere;

// Up, down and select; the pointer moves the same focus.
public sealed partial class MultiAnswerGUI
{
    /// <summary>A press that was meant for the last line must not answer.</summary>
    private const float TIME_TO_LOOK = 0.35f;

    private float _until_ready;
    private double _shown_at;

    private bool _all_anims_finished => _until_ready <= 0;
    private GamepadNavigationController _navigation => Get<GamepadNavigationController>()!;

    public void Focus(MultiAnswerOptionGUI option)
    {
        if (_all_anims_finished) _navigation.SetFocusedItem(option.Get<GamepadNavigationItem>()!, false);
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
        _shown_at = Time.UnscaledNow;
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
    }

    /// <summary>The first press only brings all replies to the screen.</summary>
    private void Select()
    {
        SnorvInput.ClearAllKeysDown();
        if (Time.UnscaledNow - _shown_at < TIME_TO_LOOK) return;
        if (_all_anims_finished)
        {
            if (_navigation.focused_item is not null) _navigation.SelectFocusedItem();
            else ShowWhereHeIs();
            return;
        }
        foreach (var answer in _answers) answer.FinishAnimation();
        _until_ready = 0;
        FocusFirst();
    }

    /// <summary>The first press chooses nothing yet, and one that follows in a hurry doesn't either.</summary>
    private void ShowWhereHeIs()
    {
        Focus(_answers[0]);
        _shown_at = Time.UnscaledNow;
    }

    /// <summary>The player's character can't, as it waits for the answer.</summary>
    private static void OpenMenu()
    {
        SnorvInput.ClearAllKeysDown();
        GUIElements.me.ingame_menu.Open();
    }

    /// <summary>Whoever only presses on buys nothing: when the first reply has its price, none is chosen for him.</summary>
    private void FocusFirst()
    {
        if (_navigation.focused_item != null || _answers.Find(static answer => answer.can_be_picked) is not { is_free: true } first) return;
        _navigation.SetFocusedItem(first.Get<GamepadNavigationItem>()!, false);
    }

    private bool Takes(GameKey key)
    {
        if (!SnorvInput.GetKeyDown(key)) return false;
        SnorvInput.ClearKeyDown(key);
        return _all_anims_finished;
    }
}
