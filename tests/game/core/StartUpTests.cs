/*
 * Goes from the logo scene through the main menu and an empty slot into a new game, then holds a
 * key and checks that the player moves. The save folder is new for each test, and errors are
 * gathered from the first scene to the last step.
 */
using Hollowmere.Engine;

namespace Hollowmere.Tests;

/// <summary>The real start, from the logo to a walking player, without a window.</summary>
public sealed class StartUpTests : IDisposable
{
    private readonly List<string> errors = [];

    public StartUpTests()
    {
        FrameLoop.Reset();
        Input.Clear();
        UserData.Folder = Directory.CreateTempSubdirectory("hollowmere-start-").FullName;
        GameSettings.Forget();
        Log.Written += Hear;
    }

    public void Dispose()
    {
        Log.Written -= Hear;
        FrameLoop.Reset();
    }

    private void Hear(string text, LogLevel level, string? stack)
    {
        if (level == LogLevel.Error) errors.Add(text);
    }

    [Fact]
    public void The_game_starts_and_the_player_walks()
    {
        Scenes.Load("logo_scene");
        Assert.True(Headless.Until(() => GameLoader.camera_initialized, 10));
        Assert.True(GUIElements.me.main_menu.is_shown && !LoadingGUI.is_shown && !Preloader.is_shown);
        Assert.False(MainGame.game_starting);

        GUIElements.me.saves.OnSelectSlotPressed(null);
        Assert.True(Headless.Until(() => MainGame.game_started, 120));        // the intro plays first
        // The folder was empty at the start, so this file shows that the new game was saved on its
        // own.
        Assert.True(File.Exists(Path.Combine(UserData.Folder, "1.dat")));
        Headless.Seconds(1);
        var before = MainGame.me.player!.Node.Position;
        Input.Hold(Key.D);
        Headless.Seconds(1);
        // More than one tile in a second is asked for, so a small shift is not taken for walking.
        Assert.True(MainGame.me.player.Node.Position.X > before.X + SnorvConsts.GRID_SIZE);
        Assert.Empty(errors);
    }
}
