/*
 * Takes back what starting a game set up. The game is marked as not started before drops, bubbles,
 * scripts and scenes go, and the parts are stopped near the end, when these are gone.
 */
using Hollowmere.Engine;
using SmartPools;

namespace Hollowmere;

public static partial class RunningGame
{
    /// <summary>Takes the running game down, in this order. Nothing is saved.</summary>
    public static void Stop()
    {
        Log.Info("StopPlayingGame");
        TutorialArrowGUI.AttachToWGO(null, null);
        GUIElements.me.overhead.Alive()?.Node.SetActive(false);
        // From here on MayClose lets the window close without asking.
        MainGame.game_started = false;
        FlowScriptEngine.SetEnabled(false);
        GameAwakenerEngine.Stop();
        MultiAnswerGUI.HideAnyctive();
        SpeechBubbleGUI.DestroyAll();
        GUIElements.me.buffs.Alive()?.Redraw();
        ItemsDurabilityManager.Stop();
        DropResHint.DestroyAll();
        InteractionBubbleGUI.DestroyAll();
        DropsList.RemoveAllDropsFromTheScene();
        TechPointsDrop.DestroyAllTechspointsBeforeGameExit();
        EnvironmentEngine.me?.ResetStates();
        // Counterpart of the PausePool in BeginToPlay; without it the pool would stay paused after
        // the game.
        SmartPooler.ResumePool<WorldGameObject>();
        TechPointDrop.DestroyAll();
        FlowScriptEngine.StopAllBehaviours();
        SubsceneLoadManager.UnloadAllScenes();
        SmartAudioEngine.me?.StopAllSmartSounds();
        ForEachPart(static part => part.Stop());
        MixerLightIntegration.OnStopPlayingGame();
    }
}
