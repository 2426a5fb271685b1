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
        Resources.Provide(name => name == GameBalance.ASSET ? BalanceReader.Read() : null);
    }

    /// <summary>"nails 4" are four nails, and "nails" is one.</summary>
    private static Item ReadItem(string text)
    {
        var space = text.LastIndexOf(' ');
        return space < 0 ? new Item(text, 1) : new Item(text[..space], int.Parse(text[(space + 1)..], CultureInfo.InvariantCulture));
    }
}
