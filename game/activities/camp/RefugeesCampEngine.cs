using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// Ferring Field: eleven people who lost a river. They come one by one, live in tents of sail, eat once a day, and grow
/// happy as far as the place lets them. What stays is <see cref="RefugeeCampData"/>; the other files hold a side each.
/// </summary>
public static partial class RefugeesCampEngine
{
    public const string CAMP_STORAGE_CUSTOM_TAG = "refugee_camp_depot";
    public const string CAMP_PROGRESS_OBJ_CUSTOM_TAG = "refugee_camp_progress_obj";
    public const int MAX_REFUGEE_CAMP_QUALITY = 16;

    private const string CAMP_IS_LIVE = "camp_is_live";
    private const string MONEYLENDER = "npc_refugee_6";

    private static WorldGameObject? _camp_storage;
    private static WorldGameObject? _camp_progress_object;

    /// <summary>The larder.</summary>
    public static WorldGameObject? camp_storage => _camp_storage.Alive() ?? (_camp_storage = Find(CAMP_STORAGE_CUSTOM_TAG));

    /// <summary>The Hearth Board, which shows how they are.</summary>
    public static WorldGameObject? camp_progress_object => _camp_progress_object.Alive() ?? (_camp_progress_object = Find(CAMP_PROGRESS_OBJ_CUSTOM_TAG));

    public static int refugees_count => camp.active_refugee_list.Count;

    private static RefugeeCampData camp => MainGame.me.save.refugees_camp_data;

    public static void Init()
    {
        camp.Init();
        MoveHomesBeforeTents();
        ClearBeds();
        WorldZone.OnQualityComputed -= WorldZoneComputed;
        WorldZone.OnQualityComputed += WorldZoneComputed;
        _last_quality = null;
        SetCampMusic(camp.camp_music);
        SetCampMusicAlarich(camp.camp_music_alarich);
    }

    public static void DeInit()
    {
        WorldZone.OnQualityComputed -= WorldZoneComputed;
        (_camp_storage, _camp_progress_object) = (null, null);
    }

    public static void StartCampLive()
    {
        camp.is_camp_living = camp.camp_was_started_at_once = true;
        MainGame.me.player.SetParam(CAMP_IS_LIVE, 1);
        WorldZone.GetZoneByID(CAMP_ZONE)?.GetTotalQuality();
        UpdateCampProgressObjectBar();
    }

    public static void StopCampLive()
    {
        camp.is_camp_living = false;
        MainGame.me.player.SetParam(CAMP_IS_LIVE, 0);
    }

    /// <summary>What the player still owes Sister Prudence.</summary>
    public static float GetPlayersDebt() =>
        Find(MONEYLENDER) is { } lender && lender.GetParamInt("is_player_took_money") == 1 ? lender.GetParam("money_debd_amount") : 0;

    private static WorldGameObject? Find(string custom_tag) => WorldMap.GetWorldGameObjectByCustomTag(custom_tag, ignore_not_found_error: true);
}
