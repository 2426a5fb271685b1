using Hollowmere.Engine;

namespace Hollowmere.Tests.Exploration;

/// <summary>A kept game with which every round begins, so that what he did in another one has no say in this.</summary>
internal sealed class Beginning : IDisposable
{
    private readonly string _folder;
    private readonly bool _is_made_here;
    private NewGame _program = new();

    /// <summary>What the game has complained about in this round.</summary>
    public List<string> Errors => _program.Errors;

    /// <summary>A morning that somebody has kept, or else a parish in which there is everything.</summary>
    public Beginning(string? morning)
    {
        _folder = morning ?? Directory.CreateTempSubdirectory("beginning-").FullName;
        if (!(_is_made_here = morning is null)) return;
        Attention.GetFree();
        Parish.Furnish();
        PlatformSpecific.SaveGame(MainGame.me.save_slot, MainGame.me.save, static _ => { });
        Headless.Frames(5);
        Bookmarks.Copy(UserData.Folder, _folder);
    }

    public void Dispose()
    {
        Directory.Delete(UserData.Folder, recursive: true);
        if (_is_made_here) Directory.Delete(_folder, recursive: true);
        _program.Dispose();
    }

    public void Return()
    {
        Input.Clear();
        foreach (var window in BaseGUI.opened_windows.ToArray()) window.Hide(false);
        GUIElements.me.saves.StopPlayingGame();
        Open();
    }

    /// <summary>As if the program had been started again: no window remembers anything.</summary>
    public void Restart()
    {
        Directory.Delete(UserData.Folder, recursive: true);
        _program.Dispose();
        Log.ConsoleLevel = LogLevel.Error + 1;
        _program = new();
        GUIElements.me.saves.StopPlayingGame();
        Open();
    }

    private void Open()
    {
        Bookmarks.Copy(_folder, UserData.Folder);
        NewGame.OpenLast();
        Memory.Begin();
        Attention.GetFree();
        Errors.Clear();
    }
}
