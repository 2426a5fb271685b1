/*
 * Checks that settings and key bindings are stored and read back, that bad stored values give way
 * to usable ones, and how screen sizes and picture scale are chosen. GameSettings.me, the stored
 * settings and the window are shared, so each test begins with a fresh game. Restart imitates a
 * new start of the program within the same process.
 */
using Hollowmere.Engine;

namespace Hollowmere.Tests;

public sealed class GameSettingsTests
{
    public GameSettingsTests() => FreshGame.Begin();

    private static void Restart()
    {
        // Flushing comes first, so that the changes are written before the settings in memory are
        // forgotten.
        Settings.Flush();
        UserData.Folder = UserData.Folder;
        GameSettings.Forget();
    }

    [Fact]
    public void Choices_and_keys_survive_a_restart()
    {
        GameSettings.me.volume_music = 30;
        GameSettings.me.language = "de";
        KeyBindings.RedefineKey(GameKey.Work, Key.Q);
        GameSettings.Save();
        // With the bindings back at their defaults, Q can only come from the stored settings.
        KeyBindings.Reset();
        Restart();
        Assert.Equal((30, 100, "de"), (GameSettings.me.volume_music, GameSettings.me.volume_sfx, GameSettings.me.language));
        Assert.Equal([Key.Q], KeyBindings.keyboard_bindings[GameKey.Work]);
    }

    /// <summary>
    /// The three rows are broken syntax, a value of the wrong type and no text at all; each gives
    /// full defaults, not an exception.
    /// </summary>
    [Theory]
    [InlineData("{ damaged")]
    [InlineData("""{ "volume_music": "loud" }""")]
    [InlineData("")]
    public void Damaged_settings_start_anew(string stored)
    {
        Settings.Set("settings", stored);
        Assert.Equal((100, GameSettings.CursorMode.Software, ""), (GameSettings.me.volume_music, GameSettings.me.cursor_mode, GameSettings.me.language));
    }

    [Fact]
    public void Stored_numbers_without_a_meaning_do_not_keep_the_game_from_starting()
    {
        // Each value is out of range by itself: the volume rises to 0, the modes fall back to
        // their defaults, and the impossible size gives way to that of the display.
        Settings.Set("settings", """{ "volume_music": -7, "screen_mode": 7, "cursor_mode": 9, "vsync_mode": 5, "res_x": -3, "res_y": 5 }""");
        GameSettings.me.ApplyScreenMode();
        Assert.Equal((0, 0, GameSettings.CursorMode.Software, 0), (GameSettings.me.volume_music, GameSettings.me.screen_mode, GameSettings.me.cursor_mode, GameSettings.me.vsync_mode));
        Assert.Equal(Window.Display, (Screen.Width, Screen.Height));
    }

    [Fact]
    public void A_size_that_the_display_lacks_becomes_its_own()
    {
        ResolutionConfig.InitResolutions();
        GameSettings.me.ApplyScreenMode();
        Assert.Equal(Window.Display, (Screen.Width, Screen.Height));
        GameSettings.ApplyCustomScreenParameters(GameSettings.ScreenMode.Windowed, GameSettings.CursorMode.Default, 1280, 720, vsync: 1);
        Assert.Equal((1280, 720, 0.96f), (Screen.Width, Screen.Height, GameSettings.current_resolution!.large_gui_scale));
        // A width of 9999 matches no known size, so the display's own is used, although 1280x720
        // was in force just before.
        GameSettings.ApplyCustomScreenParameters(GameSettings.ScreenMode.Windowed, GameSettings.CursorMode.Default, 9999, 720, vsync: 1);
        Assert.Equal(Window.Display, (Screen.Width, Screen.Height));
    }

    /// <summary>
    /// The factor is one over the pixel size. The comparison is exact, so 0.3333f cannot be written
    /// as 1f / 3, while the last row does need 1f / 6.
    /// </summary>
    [Theory]
    [InlineData(1280, 720, 2, 0.5f, "[c][ff5050]1280x720[-][/c]")]
    [InlineData(1300, 745, 2, 0.5f, "1300x745")]
    [InlineData(1600, 1000, 2, 0.5f, "1600x1000")]
    [InlineData(1920, 1080, 3, 0.3333f, "1920x1080")]
    [InlineData(960, 1010, 2, 0.5f, "960x1010")]
    [InlineData(3840, 2160, 6, 1f / 6, "3840x2160")]
    public void The_picture_fits_the_screen(int width, int height, int pixel_size, float factor, string name)
    {
        var config = ResolutionConfig.CreateMobileReference(width, height);
        Assert.Equal((pixel_size, factor, name), (config.pixel_size, config.gui_screen_factor, config.GetResolutionName()));
    }
}
