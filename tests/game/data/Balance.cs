using Hollowmere.Engine;

namespace Hollowmere.Tests.Data;

/// <summary>Loads a small balance from a text, and listens to what is logged meanwhile.</summary>
internal sealed class Balance : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("hollowmere").FullName;

    public List<string> Messages { get; } = [];

    public Balance(string records, string texts = "!NQL {}")
    {
        Write("data/game_data/records.yaml", records);
        Write("texts/Locales/lng_en.yaml", texts);
        Resources.Root = folder;
        Log.Written += Listen;
        GameBalance.LoadGameBalance();
        NQL.LoadLanguageResource("en");
        Messages.Clear();
    }

    public void Dispose()
    {
        Log.Written -= Listen;
        Resources.Root = null!;
        GameBalance.Unload();
        NQL.cur_lng = null;
        Directory.Delete(folder, true);
    }

    private void Write(string name, string text)
    {
        var path = Path.Combine(folder, name);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(path, text);
    }

    private void Listen(string text, LogLevel level, string? stack)
    {
        if (level != LogLevel.Information) Messages.Add(text);
    }
}
