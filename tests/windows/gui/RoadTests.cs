/*
 * Walks the road from the preloader through the menu and intro into a new game, back to the menu,
 * into the saved game, and last to the question behind a save row's button. The constructor
 * returns only when the main menu is on top, so a test starts from there. Listen sorts the log
 * into two lists: the plain lines tell when play has begun, and the errors must be empty at the
 * end.
 */
using Hollowmere.Engine;

namespace Hollowmere.Tests;

/// <summary>The whole game from its first scene on, without a screen.</summary>
public sealed class RoadTests : IDisposable
{
    private readonly List<string> log = [], errors = [];

    public RoadTests()
    {
        FreshGame.Begin();
        Log.Written += Listen;
        ContentTypes.Include(typeof(MainGame).Assembly);
        Scenes.Load("preloader");
        Assert.True(Headless.Until(() => GUIElements.me is { } gui && gui.main_menu is { is_shown_and_top: true } && !Preloader.is_shown, 60));
        Headless.Frames(2);
    }

    public void Dispose()
    {
        Log.Written -= Listen;
        FrameLoop.Reset();
    }

    private void Listen(string text, LogLevel level, string? stack)
    {
        // The lock on log guards both lists, errors included. A null stack adds nothing to the
        // text.
        lock (log) (level == LogLevel.Error ? errors : log).Add(text + stack);
    }

    private static void Tap(Key key)
    {
        // A key pressed while no choice is accepted could be lost, hence the wait. Two frames down
        // and two up let a second Tap of the same key count as a new press.
        Headless.Until(static () => BaseGUI.accepts_choices);
        Input.Hold(key);
        Headless.Frames(2);
        Input.Release(key);
        Headless.Frames(2);
    }

    [Fact]
    public void From_the_menu_into_a_new_game_and_back()
    {
        var gui = GUIElements.me;
        gui.main_menu.OnPressedPlay();
        Headless.Frames(2);
        gui.saves.OnSelectSlotPressed(null);
        Assert.True(Headless.Until(() => Scenes.Find<Intro>() != null), "the intro");
        Headless.Seconds(1);
        Tap(Key.Return);
        Assert.True(Headless.Until(() => log.Exists(l => l.Contains("OnGameStartedPlaying"))), "the game");
        Headless.Seconds(1);
        Assert.True(MainGame.game_started && gui.hud.Node.Active && !LoadingGUI.is_shown);
        Assert.False(gui.black_background!.Node.Active);
        Tap(Key.Escape);
        Assert.True(gui.ingame_menu.is_shown_and_top && MainGame.paused);

        Choose("exit_to_menu");
        Assert.True(gui.dialog.is_shown_and_top && !MainGame.paused);
        SayYes();
        Assert.True(Headless.Until(() => gui.main_menu.is_shown_and_top && !LoadingGUI.is_shown), "the menu again");
        Assert.False(MainGame.me.world_root!.Active);

        // Kept to show that the game resumed below is the one just left.
        var slot = MainGame.me.save_slot!.filename_no_extension;
        Choose("play");
        Tap(Key.Return);                            // the newest game has the focus
        // The first game has already logged this line, so without clearing the wait would end at
        // once on the old entry.
        log.Clear();
        Assert.True(Headless.Until(() => log.Exists(l => l.Contains("OnGameStartedPlaying"))), "the saved game");
        Assert.Equal(slot, MainGame.me.save_slot!.filename_no_extension);
        Headless.Seconds(1);
        Tap(Key.Escape);
        Choose("exit_to_menu");
        SayYes();
        Headless.Until(() => gui.main_menu.is_shown_and_top && !LoadingGUI.is_shown);

        Choose("play");
        Tap(Key.RightArrow);                        // the row's button
        Tap(Key.Return);
        Assert.True(gui.dialog.is_shown_and_top, "the question");
        SayYes();
        Assert.Single(gui.saves.slots);
        Assert.Empty(errors);
    }

    /// <summary>The focus begins on the answer that loses nothing.</summary>
    private static void SayYes()
    {
        // Return alone would give the harmless answer; one step to the left reaches the yes.
        Tap(Key.LeftArrow);
        Tap(Key.Return);
    }

    private static void Choose(string entry)
    {
        var window = BaseGUI.active_gui!;
        var wanted = window.Node.GetAllBelow<MenuItemGUI>().Find(i => i.locale_token == entry)!.gamepad_item;
        // Nine steps at most, so a focus that never arrives cannot hang the test. Return then
        // presses whatever has the focus, and the caller's next assertion has to notice.
        for (var i = 0; i < 9 && !wanted.is_focused; i++) Tap(Key.DownArrow);
        Tap(Key.Return);
    }
}
