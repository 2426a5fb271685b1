/*
 * Leads from Prepare through PreWarmObjects, ScanPaths, BuildWorld, ShowIntro and EnterWorld to
 * BeginToPlay, each setting off the next by a timer or a callback. They share no local state: each
 * reads the save from MainGame.me anew. game_started stays false on the way, except for a stretch
 * inside BuildWorld, and becomes true for good in EnterWorld. Prepare and BuildWorld run inside
 * Attempt, which turns an exception into a load error.
 */
using Hollowmere.Engine;
using SmartPools;

namespace Hollowmere;

/// <summary>
/// The save in memory becomes a running world. Each step runs on a later tick than the one before, so that the loading
/// bar can move; what a step does, it does in this order.
/// </summary>
public static partial class RunningGame
{
    private const long FIRST_UNIQUE_ID = 500000;
    private const string RESPAWN_POINT = "gd_player_respawn";

    /// <summary>The way into every game, new or loaded. A game that cannot be built leads back to the menu.</summary>
    public static void Start() => Attempt(Prepare);

    private static void Prepare()
    {
        Log.Info("Loading: StartPlayingGame");
        LoadingGUI.SetProgressBar(0.4f);
        var save = MainGame.me.save;
        // -1 marks a save that has no counter yet; it begins at 500000.
        if (save.unique_id_iterator == -1) save.unique_id_iterator = FIRST_UNIQUE_ID;
        UniqueID.SetIterator(save.unique_id_iterator);
        // Must follow SetIterator: the counter is first set from the save, and only then moved
        // with regard to the highest id on the map.
        UniqueID.SkipTo(save.map.highest_unique_id);
        MainGame.SetPausedMode(false);
        // While this is false, MayClose lets the window close without asking.
        MainGame.game_started = false;
        MainGame.me.ForgetBuilding();
        GUIElements.me.hud_enabled = true;
        GUIElements.ChangeBubblesVisibility(true);
        if (GUIElements.me.hud.Get<Panel>() is { } hud) hud.Alpha = 1;
        EnvironmentEngine.me?.Init();
        MainGame.me.world_cam.Alive()?.TryEffects();
        ForEachPart(part => part.Prepare(save));
        ChunkManager.ClearChunksList();
        World.FindAndRemovePlayerPrefab();
        save.dungeons.SetGlobalSeed(save.dungeon_seed);
        GUIElements.me.quest_list.ResetAtGameStart();
        save.known_npcs.GetOrCreateNPC("player");
        FlowScriptEngine.SetEnabled(true);
        // Prepare returns here; the loading goes on in the callback once the atlases are there.
        EasySpriteCollectionManager.EnsureAllAtlasesLoaded(() =>
        {
            LoadingGUI.SetProgressBar(0.45f);
            NQTimer.AddTimer(0, PreWarmObjects);
        });
    }

    /// <summary>A game that cannot be built leads back to the menu, not into a loading screen without end.</summary>
    private static void Attempt(Action step)
    {
        try
        {
            step();
        }
        catch (Exception error)
        {
            Log.Exception(error, "starting the game");
            // BuildWorld may have thrown in the stretch where it had set this to true.
            MainGame.game_started = false;
            ForgetNews();
            PlatformSpecific.ShowLoadError();
        }
    }

    private static void PreWarmObjects()
    {
        Log.Info("Loading: StartPlayingGame 2");
        LoadingGUI.SetProgressBar(0.5f);
        NQTimer.AddTimer(0, () =>
        {
            GameAwakenerEngine.ScanMap();
            LoadingGUI.SetProgressBar(0.6f);
            GameAwakenerEngine.PreWarm();
            // The bar is moved by ShowPreWarming while objects are left, and ScanPaths follows
            // when the warming is finished.
            NQTimer.AddConditionalChecker(static () => GameAwakenerEngine.prewarm_finished, ShowPreWarming, ScanPaths);
        });
    }

    private static void ShowPreWarming()
    {
        var all = GameAwakenerEngine.was_objects_to_prewarm;
        // Fills the bar from 0.6 to 0.8. With 25 of 100 objects left it stands at 0.6 + 0.2 * 0.75
        // = 0.75. The check for zero avoids a division by zero, and the cast keeps the division
        // from being cut to whole numbers.
        if (all != 0) LoadingGUI.SetProgressBar(0.6f + (0.2f * (1 - (GameAwakenerEngine.left_objects_to_prewarm / (float)all))));
    }

    private static void ScanPaths()
    {
        LoadingGUI.SetProgressBar(0.8f);
        NQTimer.AddTimer(0, () =>
        {
            AStarTools.InitialAstarScan();
            LoadingGUI.IncreaseProgressBar(0.05f);
            // Needs an Attempt of its own, because the one around Prepare has long returned when
            // this timer fires.
            NQTimer.AddTimer(0, () => Attempt(BuildWorld));
        });
    }

    private static void BuildWorld()
    {
        var game = MainGame.me;
        var save = game.save;
        AStarTools.FlushGraphUpdates();
        DropsList.RemoveAllDropsFromTheScene();
        WorldMap.RescanGDPoints();
        GDPoint.RestoreGDPointsState();
        save.PrepareAfterLoad();
        ChunkManager.RescanAllObjects();            // while the world sleeps, so that only what is near wakes
        game.world_root.Alive()?.SetActive(true);
        WorldZone.InitZonesSystem();
        WorldGameObject.InitAllWorldWGOs();
        WorldZone.RecalculateAllZones();
        PlayerComponent.SpawnPlayer(true, save.GetSavedPlayerInventory());
        save.quests.InitQuestSystem();
        save.ApplyCurrentEnvironmentPreset();
        GUIElements.me.saves.HideWithMainMenu();
        GUIElements.me.hud.Hide();
        MainGame.game_started = true;               // the registries only fill for a running game
        WorldMap.RescanWGOsList();
        WorldMap.RescanSpawnersList();
        WorldMap.FromGameSave(save);
        WorldMap.RescanDropItemsList();
        GUIElements.me.quest_list.Redraw();
        LeaveTrailComponent.RemoveAllTrailsFromTheScene();
        WorldMap.RestoreBubbles();
        // Ends the stretch begun above, so that the remaining steps and the intro run with the
        // game not yet started.
        MainGame.game_started = false;
        WorldMap.DeserializeAllLinkedWorkers();
        AStarTools.Rescan();
        SaveGameFixer.OnAfterAllInits();
        CameraTools.Init();
        save.map.DeserializeTechPoints();
        // Second half of the pair begun in Prepare: the parts get their Begin only when the world,
        // the player and the registries stand.
        ForEachPart(part => part.Begin(save));
        NQTimer.AddTimer(0, ShowIntro);
    }

    private static void ShowIntro()
    {
        Log.Info("Loading: StartPlayingGame 3");
        LoadingGUI.SetProgressBar(1);
        // What the loading left would else be felt on the first walk; it goes while the intro is shown.
        if (FrameLoop.KeepsPace) GC.Collect(GC.MaxGeneration, GCCollectionMode.Default, blocking: false);
        LoadingGUI.Hide();
        // EnterWorld is handed over as a callback, so the game goes on from there when the intro
        // calls it.
        Intro.ShowIntro(EnterWorld, no_words: false, stop_all_playlist: true);
    }

    private static void EnterWorld()
    {
        Log.Info("Loading: StartPlayingGame 4");
        // From here on MayClose may ask before the window closes.
        MainGame.game_started = true;
        OnSafe();
        GUIElements.me.hud.Open();
        GUIElements.me.buffs.Alive()?.Redraw();
        if (MainGame.loaded_from_scene_main) GoToBed();
        NQTimer.AddTimer(0.05f, BeginToPlay);
    }

    /// <summary>The player wakes beside the bed in which the game was saved.</summary>
    private static void GoToBed()
    {
        if (MainGame.me.player is not { } player || player == null) return;
        var bed = player.GetParamInt("sleep_bed_number");
        // Bed 0 or below leads to "gd_player_respawn", bed 2 to "gd_player_respawn_2".
        player.TeleportToGDPoint(bed <= 0 ? RESPAWN_POINT : $"{RESPAWN_POINT}_{bed}");
    }

    private static void BeginToPlay()
    {
        var save = MainGame.me.save;
        SmartAudioEngine.PlayOnlyPlaylist("music", "main");
        save.quests.ResumeScripts();
        save.quests.CheckKeyQuests("game_start");
        save.game_logics.Init();
        MainGame.me.player_component?.BeginInZone();
        MainGame.me.player_component?.CheckShowWGOQuality();
        // Written at each start, so the speed comes from the constant and not from the save.
        MainGame.me.player.Alive()?.data.SetParam("speed", SnorvConsts.PLAYER_SPEED);
        save.RestoreCarried();
        MainGame.OnGameStartedPlaying();
        // Stop resumes this pool when the game is taken down.
        SmartPooler.PausePool<WorldGameObject>();
        PlatformSpecific.SetGameStatus(GameEvents.GameStatus.InGame);
        // The engine was enabled in Prepare already, but its behaviours start only now, after
        // quests, logics and player are set up.
        FlowScriptEngine.StartAllBehaviours();
        NQTimer.AddTimer(0.1f, static () => LoadingGUI.ShowBlackBackground(false, true));
        save.LateSaveFixer();
        save.GlobalEventsCheck();
        // Both counts go into one message: 2 set aside and 1 unknown item tell the player 3, and a
        // sum of 0 tells nothing.
        if (save.map.set_aside_count + UnknownItems.Count() is > 0 and var count) TellPlayer(NQL.L("save_set_aside", count));
        ShowNews();
        MixerLightIntegration.OnStartPlayingGame();
    }
}
