using System.Numerics;
using Hollowmere.Engine;

namespace Kestrune.Port;

/// <summary>Lets a finger press what the desktop only shows, with room around it for a thumb.</summary>
internal sealed class TapArea : Control
{
    private Action? tapped;

    /// <summary>The size is in units of the interface.</summary>
    public static void Lay(Node on, Vector2 size, Action tapped)
    {
        on.GetOrAdd<TapArea>().tapped = tapped;
        var area = on.GetOrAdd<HitArea>();
        (area.FitsWidget, area.Size) = (false, size);
    }

    protected override void OnClick() => tapped?.Invoke();
}
