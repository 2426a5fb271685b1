using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>The pause menu. While it is there the game stands still and the music is muffled.</summary>
public sealed class InGameMenuGUI : BaseMenuGUI
{
    public Label? label_save_and_exit;

    /// <summary>Has the focus again after a window that the menu opened.</summary>
    private GamepadNavigationItem? _stored_focus;

    /// <summary>No story goes on behind the menu or a question, so none opens a window over them.</summary>
    public override void Init()
    {
        base.Init();
        GraphOwner.HoldWhile = () => is_shown || GUIElements.me.Alive()?.dialog is { is_shown: true };
        GraphOwner.StandsWhile = static () => MainGame.paused;
    }

    public override void Open()
    {
        base.Open();
        MainGame.SetPausedMode(true);
        SmartAudioEngine.me?.SetDullMusicMode(true);
        PlatformSpecific.SetGameStatus(GameEvents.GameStatus.InMenu);
        if (_stored_focus is { available: true }) gamepad_controller?.SetFocusedItem(_stored_focus);
        _stored_focus = null;
    }

    public override void OnAboveWindowClosed() => Open();

    public override void OnClosePressed()
    {
        _stored_focus = null;
        base.OnClosePressed();
        SmartAudioEngine.me?.SetDullMusicMode(false);
    }

    public override void Hide(bool play_hide_sound = true)
    {
        MainGame.SetPausedMode(false);
        base.Hide(play_hide_sound);
        PlatformSpecific.SetGameStatus(GameEvents.GameStatus.InGame);
    }

    public void OnPressedContinue() => OnClosePressed();

    public void OnPressedOptions()
    {
        StepAside();
        GUIElements.me.options.Open();
    }

    public void OpenTutorials()
    {
        StepAside();
        GUIElements.me.tutorial_windows_gui.Open();
        MainGame.SetPausedMode(true);
    }

    public void OpenControlsHelpWindow()
    {
        StepAside();
        GUIElements.me.options.OpenControls();
        MainGame.SetPausedMode(true);
    }

    public void OnPressedSaveAndExit() => AskToLeave(() => LoadingGUI.Show(ReturnToMainMenu));

    /// <summary>Ends the program.</summary>
    public void OnPressedRestart() => AskToLeave(MainGame.me.RestartDemoBuild);

    /// <summary>Nothing is saved on this way: the game keeps what was saved when the player last slept.</summary>
    public void ReturnToMainMenu()
    {
        _stored_focus = null;
        Log.Info("ReturnToMainMenu");
        SetControllsActive(true);
        GUIElements.me.saves.StopPlayingGame();
        GUIElements.me.relation.Hide();
        GUIElements.me.relation_additional.Hide();
        DropCollectGUI.Clear();
        GUIElements.me.main_menu.Open(switch_music: true);
        if (LoadingGUI.is_shown) LoadingGUI.Hide();          // the credits lead here without it
    }

    private void AskToLeave(Action leave)
    {
        SetControllsActive(false);
        OnClosePressed();
        RunningGame.AskToLeave(leave, () => SetControllsActive(true));
    }

    /// <summary>Out of sight, but still on the stack: the game stays paused under the window to come.</summary>
    private void StepAside()
    {
        _stored_focus = gamepad_controller?.focused_item;
        Node.SetActive(false);
    }
}
