using Hollowmere.Engine;

namespace Hollowmere;

// From the chosen row to a save in memory, behind the loading screen.
public sealed partial class SaveSlotsMenuGUI
{
    private const float LOADING_STEP = 0.05f;

    /// <summary>A newer game may have saved what this one would drop at the next save.</summary>
    public void OnSelectSlotPressed(SaveSlotData? data)
    {
        if (data is { version: var version } && version > SnorvConsts.VERSION) GUIElements.me.dialog.OpenYesNo("save_is_newer", () => Play(data), loses: true);
        else Play(data);
    }

    private void Play(SaveSlotData? data)
    {
        Log.Info($"Play, new game = {data == null}");
        Hide(true);
        LoadingGUI.Show(() =>
        {
            LoadingGUI.ShowBlackBackground(true, false);
            if (data == null)
            {
                HideWithMainMenu();
                GUIElements.me.hud.Hide();
                OnNewGame(StartPlayingGame);
            }
            else OnLoadSlot(data, StartPlayingGame);
        });
        LoadingGUI.LinkAsyncProcess(null);
        LoadingGUI.ShowProgressBar();
    }

    /// <summary>A new game is saved at once, so that it has a slot of its own.</summary>
    public void OnNewGame(Action on_loaded) => GameSave.CreateNewSave(() =>
    {
        MainGame.me.player = null!;
        Intro.need_show_first_intro = true;
        PlatformSpecific.SaveGame(null, MainGame.me.save, slot =>
        {
            MainGame.me.save_slot = slot;
            GUIElements.me.hud.Hide();
            on_loaded();
        });
    });

    public void OnLoadSlot(SaveSlotData data, Action on_loaded)
    {
        Intro.need_show_first_intro = false;
        PlatformSpecific.LoadGame(data, save =>
        {
            MainGame.me.save = save;
            NQTimer.AddTimer(0, () =>
            {
                LoadingGUI.IncreaseProgressBar(LOADING_STEP);
                save.map.RestoreScene();
                NQTimer.AddTimer(0, () =>
                {
                    LoadingGUI.IncreaseProgressBar(LOADING_STEP);
                    on_loaded();
                });
            });
        });
    }

    public void OnSaveSlot() => PlatformSpecific.SaveGame(null, MainGame.me.save, _ => PlatformSpecific.ReadSaveSlots(OnSlotsLoaded));

    public void StartPlayingGame() => RunningGame.Start();

    public void StopPlayingGame() => RunningGame.Stop();
}
