using System.Text.Json;
using Hollowmere.Engine;

namespace Hollowmere;

public static partial class PlatformSpecific
{
    private const string SETTINGS_KEY = "settings";

    public static GameSettings LoadGameSettings()
    {
        Log.Info("LoadGameSettings");
        var settings = ReadSettings();
        settings.Repair();
        if (AskedForVideoReset()) settings.ResetVideo();
        return settings;
    }

    public static void SaveGameSettings(GameSettings settings) => Settings.Set(SETTINGS_KEY, PlainJson.Write(settings));

    /// <summary>A text that cannot be read is kept under another key, and the game starts with the defaults.</summary>
    private static GameSettings ReadSettings()
    {
        var text = Settings.Get(SETTINGS_KEY, "");
        try
        {
            return PlainJson.Read<GameSettings>(text) ?? new();
        }
        catch (JsonException error)
        {
            Log.Warning($"The game settings are damaged and start anew: {error.Message}");
            Settings.Set(SETTINGS_KEY + ".damaged", text);
            return new();
        }
    }

    /// <summary>Shift, Alt and Control together, for a picture that cannot be seen.</summary>
    private static bool AskedForVideoReset() =>
        WentDown(Key.LeftShift, Key.RightShift) && WentDown(Key.LeftAlt, Key.RightAlt) && WentDown(Key.LeftControl, Key.RightControl);

    private static bool WentDown(Key left, Key right) => Input.WasPressed(left) || Input.WasPressed(right);
}
