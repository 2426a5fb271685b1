using Hollowmere.Engine;

namespace Kestrune.Port;

/// <summary>Seam: how much the phone's picture may cost.</summary>
public static class AndroidGraphicsSettings
{
    public enum Level
    {
        Minimum,
        Medium,
        High,
        Maximum,
    }

    private const string KEY = "kestrune.graphics.level.v1";

    public static Level Current => (Level)Settings.Get(KEY, (int)Level.Medium);

    public static string DisplayName(Level level) => level switch
    {
        Level.Minimum => AndroidPortText.Get("Mínimo", "Minimum"),
        Level.Medium => AndroidPortText.Get("Médio", "Medium"),
        Level.High => AndroidPortText.Get("Alto", "High"),
        _ => AndroidPortText.Get("Máximo", "Maximum"),
    };

    public static void Set(Level level) => Settings.Set(KEY, (int)level);
}
