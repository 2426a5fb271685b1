using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// The texts of one language, and the lookup of every text that a player sees. A language is the record
/// "Locales/lng_en" with any further records below "Locales/lng_en/"; content writes them as <c>texts</c> (id: text)
/// and <c>aliases</c> (id: other id).
/// </summary>
public sealed partial class NQL
{
    private const string RESOURCE = "Locales/lng_";
    private const string DEFAULT_CODE = "en";

    /// <summary>The codes in the order in which the options list them.</summary>
    public static readonly string[] LANGUAGES = ["en", "de", "fr", "pt-br", "es", "ru", "it", "pl", "ja", "zh_cn", "ko"];

    public static readonly string[] AVAILABLE_LOCALES = ["en", "de", "fr", "ru", "es", "pt-br", "it", "ja", "zh_cn", "ko", "pl"];

    public static readonly string[] AVAILABLE_LOCALE_NAMES =
        ["English", "Deutsch", "Français", "Русский", "Español", "Português do Brasil", "Italiano", "日本語", "简体中文", "한국어", "Polski"];

    public static NQL? cur_lng;

    public string id = DEFAULT_CODE;
    public List<string> txt_ids = [];
    public List<string> txts = [];
    public List<string> aliases_1 = [];
    public List<string> aliases_2 = [];

    [Runtime] public readonly Dictionary<string, string> dict = [];

    [Content]
    private Dictionary<string, string> texts
    {
        get => txt_ids.Zip(txts).ToDictionary();
        set
        {
            txt_ids.AddRange(value.Keys);
            txts.AddRange(value.Values);
        }
    }

    [Content]
    private Dictionary<string, string> aliases
    {
        get => aliases_1.Zip(aliases_2).ToDictionary();
        set
        {
            aliases_1.AddRange(value.Keys);
            aliases_2.AddRange(value.Values);
        }
    }

    /// <summary>The loaded language, or the one that would be.</summary>
    public static string ActiveLocale => cur_lng?.id ?? GetCurrentLocaleCode();

    public static string GetCurLng() => cur_lng!.id;

    public static bool IsEastern() => cur_lng?.id is "ja" or "zh_cn" or "ko";

    public static string GetLocaleNameByCode(string code)
    {
        var index = Array.IndexOf(AVAILABLE_LOCALES, code);
        return index < 0 ? "?" : AVAILABLE_LOCALE_NAMES[index];
    }

    public static void LoadLanguageResource(string code)
    {
        cur_lng = Read(code);
        if (code != DEFAULT_CODE) ReportMissingFiles(code);
        if (cur_lng == null && code != DEFAULT_CODE) cur_lng = Read(DEFAULT_CODE);
        if (cur_lng == null)
        {
            Log.Error($"There are no texts: \"{RESOURCE}{DEFAULT_CODE}\" is missing.");
            return;
        }
        Log.Info($"LoadLanguageResource(\"{code}\"), {cur_lng.txts.Count} lines loaded");
        cur_lng.InitHashDictionary();
        if (cur_lng.id != DEFAULT_CODE && Read(DEFAULT_CODE) is { } english) cur_lng.FillFrom(english);
    }

    public static void LoadLangugage() => LoadLanguageResource(GetLocaleCode());

    public void InitHashDictionary()
    {
        dict.Clear();
        for (var i = 0; i < txt_ids.Count && i < txts.Count; i++)
        {
            if (!dict.TryAdd(txt_ids[i], txts[i])) Log.Error($"The text \"{txt_ids[i]}\" stands twice in the language \"{id}\".");
        }
    }

    /// <summary>What is not translated yet, or empty by mistake, is better read in English than not at all.</summary>
    private void FillFrom(NQL other)
    {
        for (var i = 0; i < other.txt_ids.Count; i++)
        {
            if (string.IsNullOrEmpty(dict.GetValueOrDefault(other.txt_ids[i]))) dict[other.txt_ids[i]] = other.txts[i];
        }
        aliases_1.AddRange(other.aliases_1);
        aliases_2.AddRange(other.aliases_2);
    }

    /// <summary>For building content; the lookup changes with the next <see cref="InitHashDictionary"/>.</summary>
    public void AddLngString(string id, string txt)
    {
        var index = txt_ids.IndexOf(id);
        if (index >= 0)
        {
            txts[index] = txt;
            return;
        }
        txt_ids.Add(id);
        txts.Add(txt);
    }

    /// <summary>A language has the same files as English.</summary>
    private static void ReportMissingFiles(string code)
    {
        const string english = RESOURCE + DEFAULT_CODE;
        var names = Resources.Exists(RESOURCE + code) ? Resources.Names(english + "/").Select(name => RESOURCE + code + name[english.Length..]) : [RESOURCE + code];
        foreach (var name in names.Where(static name => !Resources.Exists(name))) Log.Warning($"The texts \"{name}\" are missing, and appear in English.");
    }

    private static NQL? Read(string code)
    {
        if (Resources.Load<NQL>(RESOURCE + code) is not { } main) return null;
        var language = new NQL { id = code };
        language.Append(main);
        foreach (var name in Resources.Names(RESOURCE + code + "/"))
        {
            if (Resources.Load<NQL>(name) is { } part) language.Append(part);
        }
        return language;
    }

    private void Append(NQL part)
    {
        txt_ids.AddRange(part.txt_ids);
        txts.AddRange(part.txts);
        aliases_1.AddRange(part.aliases_1);
        aliases_2.AddRange(part.aliases_2);
    }
}
