using Hollowmere.Engine;

namespace Hollowmere;

public static class HudPlaces
{
    /// <summary>The day, the name of the place or the errands lie over it.</summary>
    public static bool IsBehindHud(this Widget part)
    {
        if (GUIElements.me.hud.Alive() is not { Node.Active: true } hud) return false;
        var place = part.PlaceOnScreen();
        return Covers(hud.day, place) || Covers(hud.zone.Get<Widget>(), place) || Covers(GUIElements.me.quest_list.Alive()?.table.Get<Widget>(), place);
    }

    private static bool Covers(Widget? panel, Rect place) => panel is { Node.Active: true } && panel.PlaceOnScreen().Overlaps(place);
}
