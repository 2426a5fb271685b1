/*
 * Starts a new game through the logo scene and the save window, and gathers logged errors for the
 * tests to check. The constructor clears what an earlier test left, listens to the log before the
 * scene loads, and returns one second after the game has started. Dispose takes the listener off
 * again, since the static log would otherwise go on calling a finished test.
 */
using Hollowmere.Engine;

namespace Hollowmere.Tests;

/// <summary>A new game, begun as a player begins it: the keeper stands before the gate on the first evening.</summary>
public abstract class NewGameFixture : IDisposable
{
    protected readonly List<string> Errors = [];

    protected NewGameFixture()
    {
        FreshGame.Begin();
        Log.Written += Hear;
        Scenes.Load("logo_scene");
        Assert.True(Headless.Until(() => GUIElements.me != null && GameLoader.camera_initialized, 10));
        GUIElements.me.saves.OnSelectSlotPressed(null);
        WaitForGame();
    }

    public virtual void Dispose()
    {
        // BeginToPress in KeeperFixture raises this level for the whole process, so it is set back
        // here.
        Log.ConsoleLevel = LogLevel.Information;
        Log.Written -= Hear;
        FrameLoop.Reset();
        GC.SuppressFinalize(this);
    }

    protected static WorldGameObject Keeper => MainGame.me.player!;
    protected static List<DropResGameObject> Drops => DropsList.me.drops;

    protected static void WaitForGame()
    {
        Assert.True(Headless.Until(static () =>
        {
            // Written at each poll, so a flag that is raised during loading is cleared too unless
            // Pace is human.
            Intro.need_show_first_intro &= Pace.IsHuman;
            return MainGame.game_started;
        }, 60));
        Headless.Seconds(1);
    }

    protected static void SaveLeaveAndReturn()
    {
        PlatformSpecific.SaveGame(MainGame.me.save_slot, MainGame.me.save, _ => { });
        Headless.Frames(5);                         // it is written in the next frame
        GUIElements.me.saves.StopPlayingGame();
        Assert.Empty(Drops);
        OpenLastGame();
    }

    protected static void OpenLastGame()
    {
        GUIElements.me.credits.Hide();
        // The old save is dropped first, so what a test finds afterwards comes from the slot.
        MainGame.me.save = new();
        GUIElements.me.saves.OnSelectSlotPressed(MainGame.me.save_slot);
        WaitForGame();
    }

    protected static void Hold(Key key, float seconds) => Fingers.Hold(key, seconds);
    protected static void Tap(Key key) => Fingers.Tap(key);

    protected static int Count(string id) => Keeper.data.GetTotalCount(id, true);

    private void Hear(string text, LogLevel level, string? stack)
    {
        // Where villagers get to is not the keeper's business.
        if (level == LogLevel.Error && !text.StartsWith("Failed pathfinding", StringComparison.Ordinal)) Errors.Add(text);
    }
}
