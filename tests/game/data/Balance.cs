using Hollowmere.Engine;

namespace Hollowmere.Tests;

/// <summary>Loads a small balance from a text, and listens to what is logged meanwhile.</summary>
internal sealed class Balance : IDisposable
{
    /// <summary>As little as an item on the ground can do with.</summary>
    private const string DROP = """
        behaviours: { RigidBody: {}, CircleCollider: {}, DropResGameObject: { sprite: picture } }
        children: { picture: { behaviours: { SpriteView: {} } } }
        """;

    private readonly ContentFolder content = new();

    public ContentFolder Files => content;

    public List<string> Messages => content.ErrorsAndWarnings;

    public Balance(string records, string texts = "!NQL {}")
    {
        content.Write("data/game_data/records.yaml", records);
        content.Write("texts/Locales/lng_en.yaml", texts);
        content.Write("templates/drops/drop.yaml", DROP);
        GameBalance.LoadGameBalance();
        NQL.LoadLanguageResource("en");
        Messages.Clear();
    }

    public void Dispose()
    {
        content.Dispose();
        Audio.Book = null!;                     // it may have been read from this content
        GameBalance.Unload();
        NQL.cur_lng = null;
    }
}
