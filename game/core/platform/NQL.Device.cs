using System.Globalization;

namespace Hollowmere;

public sealed partial class NQL
{
    /// <summary>The system's language, asked when the program starts: later the culture is no longer the user's.</summary>
    public static CultureInfo system_language = CultureInfo.CurrentUICulture;

    /// <summary>The system's language as one of ours; Italian and Polish have to be chosen in the options.</summary>
    public static string GetLocaleCode() => system_language.TwoLetterISOLanguageName switch
    {
        "be" or "ru" or "uk" => "ru",
        "zh" => "zh_cn",
        "fr" => "fr",
        "de" => "de",
        "ja" => "ja",
        "ko" => "ko",
        "pt" => "pt-br",
        "es" => "es",
        _ => DEFAULT_CODE,
    };

    public static string GetCurrentLocaleCode() => GetLocaleCode();
}
