using Hollowmere.Engine;

namespace Hollowmere;

// Where the player stands, and what the things there are worth.
public sealed partial class PlayerComponent
{
    /// <summary>He stands somewhere else, or the place is worth more or less: its name, and what is said about it.</summary>
    public static event Action<string, string?>? place_changed;

    /// <summary>Below the ground he is in no zone.</summary>
    internal static void EnterFloor(string title) => place_changed?.Invoke(title, "");

    private const int LOOKS_BETWEEN_TEXTS = 10;

    private int _looks_at_zone = -1;
    private float _shown_worth;

    public void UpdateZone()
    {
        _time_passed_after_zone_update = 0;
        var zone = WorldZone.GetZoneOfObject(wgo);
        ShowZone(zone);
        if (ReferenceEquals(zone, current_zone)) return;
        current_zone?.OnPlayerExit();
        current_zone = zone;
        Journal.Mark("zone", zone?.id ?? "");
        current_zone?.OnPlayerEnter();
    }

    /// <summary>The place in which the game begins is entered, too.</summary>
    public void BeginInZone()
    {
        current_zone = null;
        UpdateZone();
    }

    /// <summary>Also while the game stands still.</summary>
    public void ShowZoneAnew()
    {
        _looks_at_zone = -1;
        ShowZone(current_zone);
    }

    public void CheckShowWGOQuality()
    {
        show_wgo_qualities = wgo.GetParamInt(DO_NOT_SHOW_WGO_QUALITIES) == 0;
        RedrawQualities(false);
    }

    public void RedrawQualities(bool separate_k) => current_zone?.RedrawQualities(show_wgo_qualities, separate_k);

    /// <summary>A new worth is shown at once. For whatever else the texts name, they are put together anew now and then.</summary>
    private void ShowZone(WorldZone? zone)
    {
        if (place_changed is null) return;
        var worth = zone?.GetTotalQuality() ?? 0;
        if (ReferenceEquals(zone, current_zone) && worth.EqualsTo(_shown_worth) && ++_looks_at_zone % LOOKS_BETWEEN_TEXTS != 0) return;
        _shown_worth = worth;
        if (zone is null)
        {
            place_changed(MainGame.me.dungeon_root.Alive()?.GetTitle() ?? NOWHERE, "");
            return;
        }
        if (zone.definition is { built.has_expression: true } place && !place.built.EvaluateBoolean())
        {
            place_changed(NQL.L($"zone_{zone.id}_ruin"), "");
            return;
        }
        var description = zone.definition?.hud_descr_str is { Length: > 0 } key ? NQL.L(key, zone.GetQualityString()) : "";
        place_changed(NQL.L("zone_" + zone.id), description);
    }
}
