/*
 * Holds the tints that a cell reads for its icon, its ingredient counts and its faint state.
 */
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>What an item cell looks like in its states.</summary>
public sealed class ItemCellColors
{
    public const float BROKEN_ALPHA = 0.75f;

    public Color normal = Color.White;
    public Color mouse_overed = Color.White;
    public Color gamepad_overed = Color.White;
    public Color wrong = Color.White;
    public Color inactive = Color.White;
    public Color enough_res = Color.White;
    public Color not_enough_res = Color.White;
    public Color money = Color.White;

    /// <summary>
    /// Worked out at each read, so it follows wrong and replaces only the alpha.
    /// </summary>
    public Color broken => wrong.WithAlpha(BROKEN_ALPHA);
}
