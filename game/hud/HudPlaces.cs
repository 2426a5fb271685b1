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
        return Covers(hud.bar_hp, place) || Covers(hud.bar_energy, place) || Covers(hud.tech_points_bar, place)
            || Covers(hud.day, place) || Covers(hud.zone, place) || Covers(GUIElements.me.quest_list.Alive()?.table, place);
    }

    private static bool Covers(Behaviour? panel, Rect place) =>
        panel?.Get<Widget>() is { Node.Active: true, Alpha: > SEEN_THROUGH } shown && shown.PlaceOnScreen().Overlaps(place);
}
