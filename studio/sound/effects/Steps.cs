/*
 * Makes a footstep for each kind of ground from a low thud and a sound of the surface. The recipes
 * in All differ in the pitch and level of the thud and in the ground they hand to Step, which does
 * the timing for them.
 */
using static Hollowmere.Studio.Sound.Materials;

namespace Hollowmere.Studio.Sound;

/// <summary>Boots on everything there is to walk on: a heel, then a sole.</summary>
public static class Steps
{
    public static IEnumerable<Effect> All =>
    [
        new("step_grass", 4, chance => Step(chance, 85, 0.35f, () => Rustle(0.11f, 2600, 130, chance).Swell(0.04f) * 0.7f)),
        new("step_dirt", 4, chance => Step(chance, 95, 0.6f, () => Rustle(0.08f, 1100, 220, chance).Swell(0.02f) * 0.6f)),
        new("step_sand", 4, chance => Step(chance, 80, 0.3f, () => Rustle(0.13f, 3600, 420, chance).Swell(0.05f) * 0.5f)),
        new("step_swamp", 4, chance => Step(chance, 75, 0.5f, () => Rustle(0.12f, 700, 60, chance).Swell(0.06f)
            + Scatter(0.12f, 4, chance, () => Bubble(chance)) * 0.5f)),
        new("step_stone", 4, chance => Step(chance, 120, 0.3f, () => Stone(chance.Between(900, 1150), chance) * 0.7f
            + Rustle(0.05f, 3000, 300, chance).Decay(0.05f) * 0.25f)),
        new("step_wood", 4, chance => Step(chance, 100, 0.4f, () => Wood(chance.Between(150, 185), 0.09f, chance, 0.004f))),
        new("step_rug", 4, chance => Step(chance, 80, 0.7f, () => Rustle(0.06f, 600, 90, chance).Swell(0.02f) * 0.3f)),
    ];

    /// <summary>
    /// The ground is a function because it is called twice: a fresh sound 4 ms after the thud, and
    /// another 45 to 65 ms in at 0.4 of the level.
    /// </summary>
    private static Signal Step(Random chance, float weight, float heel, Func<Signal> ground) =>
        (Thud(chance.About(weight, 0.08f), 0.07f, chance) * heel).Mix(ground(), 0.004f)
            .Mix(ground(), chance.Between(0.045f, 0.065f), 0.4f);
}
