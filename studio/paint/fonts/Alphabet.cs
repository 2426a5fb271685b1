using System.Text;

namespace Hollowmere.Studio.Paint;

/// <summary>Every character the fonts can show: western and central European languages, punctuation and a few signs.</summary>
public static class Alphabet
{
    public const string Accented =
        "ÀÁÂÃÄÅàáâãäåĀāĂăĄąÇçĆćČčĊċĎďÈÉÊËèéêëĒēĖėĘęĚěĞğĢģĠġÌÍÎÏìíîïĪīĮįİĶķĹĺĻļĽľÑñŃńŅņŇňÒÓÔÕÖòóôõöŐőŌōŔŕŘřŚśŞşŠšȘșŢţŤťȚțÙÚÛÜùúûüŪūŮůŰűŲųŴŵÝýŶŷŸÿŹźŻżŽž";
    public const string Special = "ßẞæÆœŒøØđĐðÐþÞłŁı";
    public const string Punctuation = "!\"#%&'()*+,-./:;<=>?@[\\]^_`{|}~¡¿«»‹›„“”‚‘’…–—°×÷·•→←↑↓§∞²½";

    public static string All { get; } =
        string.Concat(Enumerable.Range('A', 26).Concat(Enumerable.Range('a', 26)).Concat(Enumerable.Range('0', 10)).Select(c => (char)c))
        + Punctuation + Special + Accented;

    /// <summary>Splits an accented letter into the letter and its marks.</summary>
    public static (char Letter, string Marks) Split(char c)
    {
        string parts = c.ToString().Normalize(NormalizationForm.FormD);
        return (parts[0], parts[1..]);
    }
}
