using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>A sign on the map through which work is ordered in a group of zones.</summary>
public sealed class ZoneControlItem : Behaviour
{
    public Node selection = null!;
    public string zone_group = "";

    /// <summary>At most one is highlighted.</summary>
    public static ZoneControlItem? current_selected { get; private set; }

    /// <summary>There is work to be ordered, and somebody's desk at which it can be.</summary>
    public bool IsEnabled() =>
        MainGame.me.save is { has_global_craft_control: true } save
        && GameBalance.me.world_zones_data.Exists(zone => zone.zone_group == zone_group && save.IsWorldZoneKnown(zone.id)
            && WorldZone.GetZoneByID(zone.id, false) is { } place && !place.IsDisabled() && place.HasBuilder() && GlobalCraftControlGUI.HasStations(place));

    public static void Select(ZoneControlItem? sign)
    {
        if (ReferenceEquals(current_selected, sign)) return;
        current_selected.Alive()?.selection.SetActive(false);
        current_selected = sign;
        if (sign is null) return;
        sign.selection.SetActive(true);
        Sounds.OnGUIHover(Sounds.ElementType.Unknown);
    }

    public void Show()
    {
        selection.SetActive(false);
        Node.SetActive(IsEnabled());
    }

    public void OnOver() => Select(this);

    public void OnOut()
    {
        if (ReferenceEquals(current_selected, this)) Select(null);
    }

    public void OnPress()
    {
        Select(null);
        GUIElements.me.game_gui!.Hide(true);
        GUIElements.me.global_craft_control_gui!.Open(zone_group);
        Sounds.OnGUIClick();
    }

    protected override void OnDestroy() => OnOut();
}
