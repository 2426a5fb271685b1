using System.Globalization;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>What the list of saved games shows of one without loading it.</summary>
public sealed class SaveSlotData
{
    private const float START_TIME = 1.5f;
    private const string TIME_FORMAT = "HH:mm, dd MMM yyyy";

    /// <summary>The slot's name: its number as text.</summary>
    [Runtime] public string filename_no_extension = "";

    [Runtime] public GameSave? linked_save;

    /// <summary>When the game was written; the list begins with the newest.</summary>
    [Runtime] public DateTime saved_at;

    public string stats = "";
    public string real_time = "";

    /// <summary>In days.</summary>
    public float game_time;
    public float version;

    /// <summary>The zone in which the player was; empty for a new game.</summary>
    public string place = "";

    /// <summary>Nothing for an empty text; a damaged one raises an error.</summary>
    public static SaveSlotData? FromJSON(string text) => PlainJson.Read<SaveSlotData>(text);

    public string ToJSON() => PlainJson.Write(this);

    /// <summary>Describes the running game.</summary>
    public void PrepareForSave()
    {
        var graveyard = QualityOf("dizezoviv");
        var church = QualityOf("church");
        game_time = MainGame.game_time;
        StampTime();
        stats = string.Create(CultureInfo.InvariantCulture, $"(wskull){graveyard:0.#}  (cross){church:0.#}");
        version = SnorvConsts.VERSION;
        place = MainGame.me.player.Alive()?.GetMyWorldZoneId() ?? "";
        if (game_time <= START_TIME) return;
        PlatformSpecific.SetGameMetric(GameEvents.GameMetric.DaysInGame, game_time - START_TIME);
        PlatformSpecific.SetGameMetric(GameEvents.GameMetric.DizezovivQuality, graveyard);
        PlatformSpecific.SetGameMetric(GameEvents.GameMetric.ChurchQuality, church);
    }

    public void StampTime() => real_time = DateTime.Now.ToString(TIME_FORMAT, CultureInfo.InvariantCulture);

    /// <summary>Its summary is lost: only its file's time is known.</summary>
    public bool is_unknown => real_time == "" && saved_at != default;

    /// <summary>The stored time as the player's language writes it.</summary>
    public string GetRealTimeText()
    {
        if (is_unknown) return NQL.DateAndTime(saved_at.ToLocalTime());
        return DateTime.TryParseExact(real_time, TIME_FORMAT, CultureInfo.InvariantCulture, DateTimeStyles.None, out var time) ? NQL.DateAndTime(time) : real_time;
    }

    public override string ToString() => filename_no_extension;

    private static float QualityOf(string zone_id) => WorldZone.GetZoneByID(zone_id)?.GetTotalQuality() ?? 0;
}
