using Hollowmere.Engine;

namespace Hollowmere;

public static class HudPlaces
{
    /// <summary>A panel that has faded before the player hides nothing.</summary>
    private const float SEEN_THROUGH = 0.5f;

    /// <summary>The keeper's state, the day, the name of the place or the errands lie over it.</summary>
    public static bool IsBehindHud(this Widget part) => IsBehindHud(part.PlaceOnScreen());

    public static bool IsBehindHud(Rect place)
    {
        if (GUIElements.me.hud.Alive() is not { Node.Active: true } hud) return false;
        return Covers(hud.bar_hp.Get<Widget>(), place) || Covers(hud.bar_energy.Get<Widget>(), place) || Covers(hud.tech_points_bar.Get<Widget>(), place) || Covers(hud.day, place) || Covers(hud.zone.Get<Widget>(), place) || Covers(GUIElements.me.quest_list.Alive()?.table.Get<Widget>(), place);
    }

    private static bool Covers(Widget? panel, Rect place) => panel is { Node.Active: true, Alpha: > SEEN_THROUGH } && panel.PlaceOnScreen().Overlaps(place);
}
