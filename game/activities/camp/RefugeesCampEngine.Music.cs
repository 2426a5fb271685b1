/*
 * Chooses the music of the camp and of Alarich's tent by overriding that of their world zones.
 * Each setter writes the choice to the camp's saved data before it looks for the zone, so Init can
 * apply it again when a game begins.
 */
using Hollowmere.Engine;

namespace Hollowmere;

// What the camp sounds like. The story decides it, and the save remembers it.
public static partial class RefugeesCampEngine
{
    [Names(Target.Zone)] public const string CAMP_ZONE = "refugees_camp";
    [Names(Target.Zone)] private const string ALARICH_ZONE = "alarich_tent_inside";

    public static void SetCampMusic(RefugeeCampMusic music)
    {
        camp.camp_music = music;
        if (WorldZone.GetRegisteredZoneForSetup(CAMP_ZONE) is not { } zone)
        {
            Log.Error("Refugees camp music: the world zone is not registered.");
            return;
        }
        // A value without a case of its own keeps the override the zone already has.
        zone.ChangeOvrMusic(music switch
        {
            RefugeeCampMusic.Default => "dlc_refugee_theme",
            RefugeeCampMusic.Sad => "dlc_refugee_theme_sad",
            RefugeeCampMusic.Happy => "dlc_refugee_theme_happy",
            _ => zone.ovr_music,
        });
    }

    public static void SetCampMusicAlarich(RefugeeCampMusicAlarich music)
    {
        camp.camp_music_alarich = music;
        WorldZone.GetRegisteredZoneForSetup(ALARICH_ZONE)?.ChangeOvrMusic(music == RefugeeCampMusicAlarich.AlarichsTheme ? "master_alarich_music" : "");
    }
}
