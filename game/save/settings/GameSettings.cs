namespace Hollowmere;

/// <summary>What the player chose. The fields are stored as one text in this order; what it lacks keeps its default.</summary>
public sealed partial class GameSettings
{
    private const float SPEECH_GAIN = 9;

    private static GameSettings? _me;
    private static string _cur_lng = "";

    public int volume_master = 100;
    public int volume_music = 100;
    public int volume_sfx = 100;
    public int volume_speech = 100;
    public int screen_mode;
    public CursorMode cursor_mode = CursorMode.Software;

    /// <summary>Empty: the system's language.</summary>
    public string language = "";

    /// <summary>0 by 0: none chosen yet.</summary>
    public int res_x;
    public int res_y;
    public int vsync_mode;
    public string keys_binding_json = "";

    public static event Action? language_changed;

    public static GameSettings me
    {
        get
        {
            if (_me != null) return _me;
            _me = PlatformSpecific.LoadGameSettings();
            KeyBindings.FromJSON(_me.keys_binding_json);
            return _me;
        }
    }

    /// <summary>The language that was last applied, also when its texts were missing.</summary>
    public static string GetCurrentLanguage() => _cur_lng;

    public static void Save()
    {
        me.keys_binding_json = KeyBindings.ToJSON();
        PlatformSpecific.SaveGameSettings(me);
    }

    public static void Init() => me.ApplyVolume();

    /// <summary>A stored number that means nothing goes back to its default, so that it can never keep the game from starting.</summary>
    internal void Repair()
    {
        var defaults = new GameSettings();
        volume_master = Math.Clamp(volume_master, 0, 100);
        volume_music = Math.Clamp(volume_music, 0, 100);
        volume_sfx = Math.Clamp(volume_sfx, 0, 100);
        volume_speech = Math.Clamp(volume_speech, 0, 100);
        if (!Enum.IsDefined((ScreenMode)screen_mode)) screen_mode = defaults.screen_mode;
        if (!Enum.IsDefined(cursor_mode)) cursor_mode = defaults.cursor_mode;
        if (vsync_mode is not (0 or 1)) vsync_mode = defaults.vsync_mode;
        if (res_x <= 0 || res_y <= 0) (res_x, res_y) = (defaults.res_x, defaults.res_y);
    }

    public void ApplyVolume()
    {
        SmartAudioEngine.SetChannelVolume("master", volume_master / 100f, 0);
        SmartAudioEngine.SetChannelVolume("music", volume_music / 100f, 0);
        SmartAudioEngine.SetChannelVolume("sfx", volume_sfx / 100f, 0);
        SmartAudioEngine.SetChannelVolume("speech", volume_speech / 100f, SPEECH_GAIN);
        Save();
    }

    public void ApplyLanguageChange()
    {
        if (language == "") language = NQL.GetCurrentLocaleCode();
        if (_cur_lng == language) return;
        _cur_lng = language;
        NQL.LoadLanguageResource(language);
        language_changed?.Invoke();
        foreach (var item in GameBalance.me.items_data) item.ResetLanguageCache();
        foreach (var tech in GameBalance.me.techs_data) tech.ResetLanguageCache();
        LabelSizeCalculator.ApplyLanguageChange();
    }

    /// <summary>Lets the next reader load the stored settings again.</summary>
    public static void Forget() => (_me, _cur_lng) = (null, "");
}
