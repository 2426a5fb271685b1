using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// The water along the line: three zones with who bites there. The near one lies on the player's side, whichever way he
/// throws. While he holds the key, a float runs to and fro over them.
/// </summary>
public sealed class FishingDistanceChoosingBarGUI : Behaviour
{
    private const int MARGINS = 30;

    /// <summary>Its children are the pictures of the waters, named like them.</summary>
    public Node backs_gfx = null!;
    public Node marker = null!;
    public FishingDistanceChoosingBarSelectionGUI selection_left = null!, selection_center = null!, selection_right = null!;
    public FishingDistanceChoosingBarItemGUI fish_item_prefab = null!;

    private bool _is_to_right;
    private float _bar_length;
    private bool _marker_is_active;
    private int _prev_zone = -1;

    private static FishingGUI window => GUIElements.me.fishing;

    public void Init()
    {
        _is_to_right = window.is_to_right;
        _bar_length = Get<Widget>()!.Width - MARGINS;
        foreach (var back in backs_gfx.GetAllBelow<Picture>(true))
        {
            back.Node.SetActive(back.Node.Name == window.reservoir_data!.id);
            back.Flip = _is_to_right ? Flip.None : Flip.X;
        }
        fish_item_prefab.Node.SetActive(true);
        selection_left.Init(_is_to_right ? 0 : 2);
        selection_center.Init(1);
        selection_right.Init(_is_to_right ? 2 : 0);
        fish_item_prefab.Node.SetActive(false);
        marker.SetActive(_marker_is_active = false);
        _prev_zone = -1;
    }

    public void SetMarkerActive(bool active)
    {
        if (_marker_is_active != active) marker.SetActive(_marker_is_active = active);
    }

    /// <summary>From 0, the nearest, to 1.</summary>
    public void SetMarkerPos(float pos)
    {
        var offset = _is_to_right ? pos - 0.5f : 0.5f - pos;
        marker.LocalPosition = new(MathF.Round(offset * _bar_length), marker.LocalPosition.Y);
        var zone = Math.Clamp((int)MathF.Ceiling(3 * (offset + 0.5f)), 1, 3);
        selection_left.SetSelected(zone == 1);
        selection_center.SetSelected(zone == 2);
        selection_right.SetSelected(zone == 3);
        if (zone == _prev_zone) return;
        _prev_zone = zone;
        Sounds.OnGUITabClick();
    }

    public void UpdateBar()
    {
        selection_left.UpdateFishItems(false);
        selection_center.UpdateFishItems(false);
        selection_right.UpdateFishItems(false);
    }
}
