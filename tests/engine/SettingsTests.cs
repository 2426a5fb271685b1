/*
 * Checks that Settings keeps its values through a file and falls back to defaults when that file
 * is of no use. Settings and UserData are static, so the constructor gives every test case a
 * folder of its own, and Restart makes Settings read the file again.
 */
namespace Hollowmere.Engine.Tests;

public class SettingsTests
{
    public SettingsTests() => UserData.Folder = Directory.CreateTempSubdirectory("hollowmere-settings-").FullName;

    /// <summary>
    /// Assigning the folder to itself looks idle, but the tests rely on it to drop the values held
    /// in memory.
    /// </summary>
    private static void Restart() => UserData.Folder = UserData.Folder;

    [Fact]
    public void Values_of_each_kind_survive_a_restart()
    {
        Settings.Set("name", "Grüße");
        Settings.Set("count", 3);
        Settings.Set("part", 0.25f);
        Settings.Set("gone", 1);
        Settings.Delete("gone");
        Assert.True(Settings.Flush());
        Restart();
        Assert.Equal(("Grüße", 3, 0.25f), (Settings.Get("name", ""), Settings.Get("count", 0), Settings.Get("part", 0f)));
        Assert.False(Settings.Has("gone"));
        Assert.Equal(7, Settings.Get("name", 7));
        // 0.25 is no whole number, so asking for an int gives the default, while 1f can be read as
        // 1.
        Assert.Equal(7, Settings.Get("part", 7));
        Settings.Set("volume", 1f);
        Assert.Equal((1, 3f), (Settings.Get("volume", 0), Settings.Get("count", 0f)));      // the same before and after a restart
    }

    [Theory]
    [InlineData("{ \"count\": 3")]
    [InlineData("")]
    [InlineData("null")]
    [InlineData("[1]")]
    public void A_damaged_file_is_put_aside_and_defaults_are_used(string content)
    {
        File.WriteAllText(Settings.FilePath, content);
        // This first Get reads the file and puts it aside, so it has to come before the look at
        // the copy.
        Assert.Equal(5, Settings.Get("count", 5));
        Assert.Equal(content, File.ReadAllText(Path.Combine(UserData.Folder, "settings.damaged.json")));
        Settings.Set("count", 6);
        Assert.True(Settings.Flush());
        Restart();
        Assert.Equal(6, Settings.Get("count", 5));
    }

    [Fact]
    public void A_key_written_twice_by_hand_counts_as_it_stands_last()
    {
        File.WriteAllText(Settings.FilePath, """{ "host.profile": "desktop", "count": 3, "host.profile": "phone" }""");
        // The doubled key must not cost the others their values: count is still 3.
        Assert.Equal(("phone", 3), (Settings.Get(HostProfile.ProfileKey, ""), Settings.Get("count", 5)));
    }

    [Fact]
    public void A_refused_write_says_so_and_keeps_the_old_file()
    {
        Settings.Set("count", 1);
        Settings.Flush();
        Directory.CreateDirectory(Settings.FilePath + ".new");      // stands in the way of the new file
        Settings.Set("count", 2);
        // The failed Flush leaves 2 in memory only, so after the restart the 1 from the earlier
        // file is back.
        Assert.False(Settings.Flush());
        Restart();
        Assert.Equal(1, Settings.Get("count", 0));
    }
}
