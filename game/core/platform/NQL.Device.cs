using Hollowmere.Engine;

namespace Hollowmere;

public sealed partial class NQL
{
    /// <summary>The system's language as one of ours; Italian and Polish have to be chosen in the options.</summary>
    public static string GetLocaleCode() => Device.Language switch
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
