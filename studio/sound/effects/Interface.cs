/*
 * Holds the recipes for the sounds of windows, bags and tools, layered from the knocks and rustles
 * of Materials. The private helpers make the longer textures that several recipes share, or, like
 * Page, a whole sound. Plus lays sounds over each other from the start, while Mix places one at a
 * given second and strength.
 */
using static Hollowmere.Studio.Sound.Materials;

namespace Hollowmere.Studio.Sound;

/// <summary>Windows, buttons and bags: parchment, leather and small pieces of wood, never louder than the world.</summary>
public static class Interface
{
    /// <summary>
    /// In win_close the speed-up comes before the Mix, so it leaves the pitch of the closing knock
    /// and its place at 0.19 s alone.
    /// </summary>
    public static IEnumerable<Effect> All =>
    [
        new("gui_click", 3, chance => Wood(1250, 0.035f, chance, 0.0008f) + Wood(420, 0.04f, chance) * 0.4f),
        new("gui_hover", 3, chance => Wood(880, 0.022f, chance, 0.002f)),
        new("gui_hover_light", 3, chance => Rustle(0.04f, 3200, 300, chance).Swell(0.01f) + Wood(1500, 0.012f, chance) * 0.25f),
        new("tab_click", 2, chance => Parchment(0.13f, chance) * 0.8f + Wood(760, 0.04f, chance) * 0.6f),
        new("win_open", 2, chance => Unroll(1100, 2900, chance).Mix(Wood(310, 0.07f, chance, 0.003f), 0.2f, 0.35f)),
        new("win_close", 2, chance => Unroll(2600, 900, chance).Speed(1.25f).Mix(Wood(240, 0.08f, chance, 0.003f), 0.19f, 0.5f)),
        new("bag_open", 2, chance => Leather(0.3f, chance).Mix(Metal(2900, 0.06f, chance), 0.05f, 0.18f)),
        new("bag_close", 2, chance => Leather(0.22f, chance).Mix(Thud(130, 0.09f, chance), 0.13f, 0.6f).Mix(Metal(2500, 0.05f, chance), 0.16f, 0.18f)),
        new("item_put", 3, chance => Wood(260, 0.06f, chance, 0.003f) + Rustle(0.09f, 1500, 150, chance).Decay(0.09f) * 0.35f),
        new("gui_item_pickup", 3, chance => Rustle(0.11f, 2100, 160, chance).Swell(0.04f) * 0.6f + Wood(540, 0.035f, chance) * 0.5f),
        new("equip_tool", 2, chance => Leather(0.16f, chance).Mix(Metal(1750, 0.22f, chance), 0.07f, 0.35f).Mix(Wood(330, 0.06f, chance), 0.07f, 0.7f)),
        new("unequip_tool", 2, chance => Wood(280, 0.07f, chance).Mix(Leather(0.2f, chance), 0.04f, 0.8f)),
        new("page_turn", 3, Page),
        new("write", 3, chance => Scatter(0.32f, 7, chance, () => Rustle(0.07f, 4100, 500, chance).Swell(0.03f))),
    ];

    private static Signal Parchment(float seconds, Random chance) =>
        Rustle(seconds, 2700, 120, chance).Swell(seconds * 0.3f) + Rustle(seconds, 900, 60, chance).Swell(seconds * 0.4f) * 0.4f;

    /// <summary>
    /// Sweeps the band across the rustle: upwards for opening, downwards for closing. The divisor
    /// must equal the rustle's 0.3 s for the sweep to arrive at its end; from 1100 to 2900 it
    /// passes 2000 halfway.
    /// </summary>
    private static Signal Unroll(float from, float to, Random chance) =>
        Rustle(0.3f, 2200, 90, chance).BandPass(t => float.Lerp(from, to, t / 0.3f), 1.1f).Swell(0.13f).Normal();

    /// <summary>
    /// The two creak numbers are slips per second, rising from 90 to 150, so fast that they blend
    /// into a low rasp under the rustle.
    /// </summary>
    private static Signal Leather(float seconds, Random chance) =>
        Rustle(seconds, 850, 70, chance).Swell(seconds * 0.35f) + Creak(seconds, 90, 150, chance).LowPass(1200) * 0.25f;

    /// <summary>
    /// The band climbs from 1500 to about 3270 Hz in 0.34 s. The second rustle starts at 0.27 s,
    /// before the first has ended, so the page lands without a gap.
    /// </summary>
    private static Signal Page(Random chance) =>
        Rustle(0.34f, 3000, 100, chance).BandPass(t => 1500 + 5200 * t, 0.9f).Swell(0.2f).Normal()
            .Mix(Rustle(0.1f, 1600, 200, chance).Decay(0.08f), 0.27f, 0.5f);
}
