namespace Hollowmere.Tests;

/// <summary>Loads a small balance from a text, and listens to what is logged meanwhile.</summary>
internal sealed class Balance : IDisposable
{
    private readonly ContentFolder content = new();

    public ContentFolder Files => content;

    public List<string> Messages => content.ErrorsAndWarnings;

    public Balance(string records, string texts = "!NQL {}")
    {
        content.Write("data/game_data/records.yaml", records);
        content.Write("texts/Locales/lng_en.yaml", texts);
        GameBalance.LoadGameBalance();
        NQL.LoadLanguageResource("en");
        Messages.Clear();
    }

    public void Dispose()
    {
        content.Dispose();
        GameBalance.Unload();
        NQL.cur_lng = null;
    }
}
