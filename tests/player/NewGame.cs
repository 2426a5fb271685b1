using Hollowmere.Engine;

namespace Hollowmere.Tests;

/// <summary>A new game, begun as a player begins it: the keeper stands before the gate on the first evening.</summary>
internal sealed class NewGame : IDisposable
{
    private const float LONGEST_TITLE = 10, LONGEST_START = 60;

    /// <summary>What the game has complained about since.</summary>
    public List<string> Errors { get; } = [];

    public NewGame()
    {
        FreshGame.Begin();
        Log.Written += Hear;
        Scenes.Load("logo_scene");
        Await(static () => GUIElements.me != null && GameLoader.camera_initialized, LONGEST_TITLE, "the title");
        GUIElements.me.saves.OnSelectSlotPressed(null);
        WaitForStart();
    }

    public void Dispose()
    {
        Log.ConsoleLevel = LogLevel.Information;
        Log.Written -= Hear;
        FrameLoop.Reset();
    }

    public static void WaitForStart()
    {
        Await(static () =>
        {
            Intro.need_show_first_intro &= Pace.IsHuman;
            return MainGame.game_started;
        }, LONGEST_START, "the game");
        Headless.Seconds(1);
    }

    public static void SaveLeaveAndReturn()
    {
        PlatformSpecific.SaveGame(MainGame.me.save_slot, MainGame.me.save, static _ => { });
        Headless.Frames(5);                         // it is written in the next frame
        GUIElements.me.saves.StopPlayingGame();
        if (DropsList.me.drops.Count > 0) throw new InvalidOperationException("Things still lie about when the game is over.");
        OpenLast();
    }

    public static void OpenLast()
    {
        GUIElements.me.credits.Hide();
        MainGame.me.save = new();
        GUIElements.me.saves.OnSelectSlotPressed(MainGame.me.save_slot);
        WaitForStart();
    }

    private static void Await(Func<bool> has_come, float limit, string what)
    {
        if (!Headless.Until(has_come, limit)) throw new TimeoutException($"{what} doesn't come within {limit} seconds.");
    }

    private void Hear(string text, LogLevel level, string? stack)
    {
        // A door or a fence may well lie between somebody and his goal, or a hunter and the keeper. The goose chooses its own ways.
        if (level == LogLevel.Error && (!text.StartsWith("Failed pathfinding", StringComparison.Ordinal) || text.Contains("[mob_pond_goose]"))) Errors.Add(text);
    }
}
