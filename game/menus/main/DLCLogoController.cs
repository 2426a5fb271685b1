/*
 * Shows or hides the column of expansion logos as one node, and an empty list hides it too.
 */
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>The expansions' logos, one below the other, joined by "&amp;".</summary>
public sealed class DLCLogoController : Behaviour
{
    public List<DLCLogoElement> dlc_logos = [];

    /// <summary>Frames the logos.</summary>
    [Content] private Widget? _ui_widget;
    [Content] private Table? _ui_table;

    public void Show()
    {
        Node.SetActive(dlc_logos.Count > 0);
        if (dlc_logos.Count == 0) return;
        // Of three logos the first two get the ampersand; nothing follows the last.
        for (var i = 0; i < dlc_logos.Count; i++) dlc_logos[i].Show(i < dlc_logos.Count - 1);
        _ui_table?.Reposition();
        // Needs the positions just set by the table.
        if (_ui_widget != null) _ui_widget.Height = (int)MathF.Round(MathF.Abs(dlc_logos[^1].Node.LocalPosition.Y));
    }

    public void Hide() => Node.SetActive(false);
}
