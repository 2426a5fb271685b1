using System.Numerics;
using Hollowmere;
using Hollowmere.Engine;

namespace Kestrune.Port;

/// <summary>What the player always sees makes way for the controls under his thumbs.</summary>
internal static class PhoneHud
{
    /// <summary>Right of health and strength; below them is the button that pauses.</summary>
    private static readonly (Side Left, Side Top) Errands = (new(0, 125), new(1, -5));

    /// <summary>Over the toolbar; at the left the thumb steers.</summary>
    private static readonly (Side Left, Side Bottom) Unease = (new(0.5f, -130), new(0, 46));

    /// <summary>Beside the buttons at the right.</summary>
    private static readonly Side Finds = new(1, -132);

    /// <summary>Around the signs beside the bait.</summary>
    private static readonly Vector2 Thumb = new(44, 46);

    public static void Arrange(Node root)
    {
        var gui = GUIElements.me;
        if (gui.quest_list.Alive()?.Get<Widget>() is { } errands) (errands.Left, errands.Top) = Errands;
        if (gui.buffs_bar.Alive()?.label is { } unease) (unease.Left, unease.Bottom, unease.Alignment) = (Unease.Left, Unease.Bottom, TextAlignment.Center);
        if (gui.drop_collect.Alive()?.root_for_items.Get<Widget>() is { } finds) finds.Right = Finds;
        if (gui.fishing is not { } fishing) return;
        TapArea.Lay(fishing.txt_prev_bait.Node, Thumb, fishing.OnPrevBait);
        TapArea.Lay(fishing.txt_next_bait.Node, Thumb, fishing.OnNextBait);
    }
}
