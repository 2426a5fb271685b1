using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>The colours of the kinds of ground on a map.</summary>
public sealed class GameMapSettings
{
    public enum GameMapZoneType
    {
        Ground = 0,
        Sand = 50,
        Gravel = 100,
        Water = 200,
        Rocks = 255,
    }

    public GameMapZoneDescription[] zones = [];

    /// <summary>A kind without a colour gets one that nobody overlooks.</summary>
    public Color GetColorOfType(GameMapZoneType t) => Array.Find(zones, zone => zone.zone_type == t)?.color ?? new Color(0, 1, 1);

    public sealed class GameMapZoneDescription
    {
        public GameMapZoneType zone_type;
        public Color color;
    }
}
