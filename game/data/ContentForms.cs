using System.Globalization;
using System.Runtime.CompilerServices;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Teaches the content reader the game's classes and the short forms in which authors write them.</summary>
internal static class ContentForms
{
    [ModuleInitializer]
    internal static void Register()
    {
        ContentTypes.Include(typeof(ContentForms).Assembly);
        ContentText.Read(text => SmartExpression.ParseExpression(text) ?? new SmartExpression());
        ContentText.Read(ReadItem);
        ContentText.Read(text => new ChancedStringValue(text));
        ContentText.Read(SmartRes.Parse);
        Item.RegisterJSON();
        Resources.Provide(name => name == GameBalance.ASSET ? ReadBalance() : null);
        Resources.Provide(PlacedObjects.Make);
    }

    private static GameBalance? ReadBalance()
    {
        var reader = new BalanceReader();
        return reader.ReadAll() ? reader.balance : null;
    }

    /// <summary>"nails 4" are four nails, and "nails" is one. The id is only set: its definition may not be read yet.</summary>
    private static Item ReadItem(string text)
    {
        var space = text.LastIndexOf(' ');
        return space < 0
            ? new Item { id = text, value = 1 }
            : new Item { id = text[..space], value = int.Parse(text[(space + 1)..], CultureInfo.InvariantCulture) };
    }
}
