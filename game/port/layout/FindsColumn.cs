using Hollowmere;
using Hollowmere.Engine;

namespace Kestrune.Port;

/// <summary>
/// What was just picked up stands where no thumb is: below the name of the place, beside day and acquaintances, and no lower
/// than the buttons at the right begin. What has no room there goes, the oldest first.
/// </summary>
internal sealed class FindsColumn : Behaviour
{
    private const float Gap = 6, Lowest = 0.45f;
    private const double Pause = 0.2;

    private DropCollectGUI list = null!;
    private int rows;
    private double next;

    public static void Arrange(DropCollectGUI list)
    {
        list.Node.GetOrAdd<FindsColumn>().list = list;
        if (list.root_for_items.Get<Widget>() is { } free) (free.Left, free.Right, free.Bottom, free.Top) = (null, null, null, null);
    }

    /// <summary>At once when there is something new, and now and then, as what lies around it changes.</summary>
    protected override void OnLateUpdate()
    {
        if (list.items.Count == 0 || (list.items.Count == rows && Time.UnscaledNow < next)) return;
        var space = list.root_for_items.Parent!;
        var safe = space.ToUnits(Screen.SafeArea);
        var hud = GUIElements.me.hud;
        float top = (Seen(hud.zone.Node, space)?.Y ?? safe.Top) - Gap, bottom = safe.Y + safe.Height * Lowest;
        float right = MathF.Min(Seen(hud.day.Node, space)?.X ?? safe.Right, Seen(GUIElements.me.relation.Node, space)?.X ?? safe.Right) - Gap;
        var button = space.ToUnits(AndroidControlLayout.ButtonRect(AndroidControlLayout.Control.Inventory, Screen.SafeArea));
        if (button.X < right && button.Right > right - list.grid.Cell.X && button.Y < top) bottom = MathF.Max(bottom, button.Top + Gap);
        list.KeepRoomFor(Math.Max(1, (int)((top - bottom) / list.grid.Cell.Y)));
        if (Bounds.Below(list.root_for_items, space) is { } column)
            list.root_for_items.LocalPosition += new System.Numerics.Vector2(MathF.Round(right - column.Right), MathF.Round(top - column.Top));
        (rows, next) = (list.items.Count, Time.UnscaledNow + Pause);
    }

    private static Rect? Seen(Node node, Node space) => node.Active ? Bounds.Of(node, space) : null;
}
