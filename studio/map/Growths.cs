/*
 * Holds the planting rules that Strewing.Run walks through from first to last. Plants set down by
 * one rule take up ground for the rules after it, so the old trees claim their places before the
 * trees to fell, and bracken and ferns get what is left. A rule's Name becomes the name of its
 * file and its Seed starts the random numbers, so the same rule in the same surroundings gives the
 * same plants. KeptFree holds back only growths made anew; plants already in a file are not weeded
 * for it. Thickets turns each line it is given into a rule of its own, here five with seeds 30 to
 * 34.
 */
using System.Numerics;

namespace Hollowmere.Studio.Map;

/// <summary>What grows where, in the order in which it takes its place.</summary>
internal static class Growths
{
    /// <summary>
    /// The number is a share, not a percentage: Strewing.Pick draws a ticket between 0 and the sum,
    /// here 15, and takes off one share after another until it falls below zero. Each tree with a 3
    /// thus comes up once in five, each with a 1 once in fifteen. This and the next two lists must
    /// stay above All, because static initialisers run from top to bottom and All would otherwise
    /// take in null.
    /// </summary>
    private static readonly (string, float)[] Pines = [("wgo/tree_3_1", 3), ("wgo/tree_3_2", 3), ("wgo/tree_3_3", 3), ("wgo/tree_3_4", 3), ("wgo/tree_2_1", 1), ("wgo/tree_2_2", 1), ("wgo/tree_1_3", 1)];

    /// <summary>
    /// These shares add up to 15 as well. A ticket of 9 goes down to 7, 5, 3, 1 and 0, which is not
    /// yet below zero, and so ends at tree_2_2. Changing the order or a share therefore changes
    /// which plants a seed gives, even where the sum stays the same.
    /// </summary>
    private static readonly (string, float)[] Mixed =
    [
        ("wgo/tree_1_1", 2), ("wgo/tree_1_2", 2), ("wgo/tree_1_3", 2), ("wgo/tree_1_4", 2), ("wgo/tree_2_1", 1), ("wgo/tree_2_2", 1), ("wgo/tree_2_3", 1), ("wgo/tree_2_4", 1), ("wgo/tree_2_5", 1), ("wgo/tree_2_6", 2),
    ];

    /// <summary>
    /// The shares add up to 22.2: a little over half of the far trees are pines, about a third are
    /// oaks, and each birch comes up roughly once in 37. Used by far_woods, which is Simplified, so
    /// Strewing.Write puts these down as templates of a SimplifiedNonWGO and not with "use".
    /// </summary>
    private static readonly (string, float)[] Distant =
    [
        ("scenery/pine_1", 3), ("scenery/pine_2", 3), ("scenery/pine_3", 3), ("scenery/pine_4", 3), ("scenery/oak_1", 2), ("scenery/oak_2", 2), ("scenery/oak_3", 2), ("scenery/oak_4", 2),
        ("scenery/autumn_1", 1), ("scenery/birch_1", 0.6f), ("scenery/birch_3", 0.6f),
    ];

    /// <summary>Ground on which feasts and stories put things later.</summary>
    public static Vector2[] KeptFree { get; } = [new(37, -18), new(35, -18), new(45, -1), new(40, -3), new(45, -7), new(55, -15), new(51, -19), new(71, 3), new(38, 12), new(-28, 0.6f)];

    /// <summary>
    /// While a growth's file exists, Run only weeds it: a new outline, Apart or AtMost shows no
    /// effect until the file is gone or its name is passed to Run to begin anew. An empty outline
    /// goes with Along, where plants follow a line instead. Leaves are given as x, y, width and
    /// height, so the first clearing of north_wood spans x 26 to 37 and y 28.4 to 35.4. Its Apart
    /// of 2.5 holds sideways, but up the screen 2 tiles are enough, since Grow stretches y by 1.25
    /// before it measures.
    /// </summary>
    public static Growth[] All { get; } =
    [
        new("old_trees", 22, 5.6f, "Beeches, Scots pines and hazels that nobody fells.", [new(8, 24.8f), new(46, 24.8f), new(46, 44), new(8, 44)],
            [("scenery/beech_1", 1), ("scenery/beech_2", 1), ("scenery/beech_3", 1), ("scenery/scots_2", 1), ("scenery/scots_3", 1), ("scenery/hazel_1", 0.7f), ("scenery/hazel_2", 0.7f)]) { Room = 1, AtMost = 34, Simplified = true, GrowsOn = ["moss", "needles"] },
        new("north_wood", 11, 2.5f, "Trees to fell: pines above the ridge, old oaks below it.",
            [new(7, 24.6f), new(46, 24.6f), new(46, 45), new(7.4f, 45)], Pines) { Room = 0.9f, AtMost = 100, Leaves = [new(26, 28.4f, 11, 7), new(35.6f, 37.4f, 7.6f, 3.2f), new(15, 34, 10.6f, 4), new(38.8f, 29.8f, 5.6f, 3)] },
        new("foot_of_the_ridge", 12, 2.7f, "Trees to fell, between the churchyard wall and the ridge.", [new(0, 15.6f), new(46, 15.6f), new(46, 21), new(-1, 21)], Mixed) { Room = 0.8f, AtMost = 34 },
        new("meadow_trees", 13, 5.4f, "Single trees in the meadows and the village.",
            [new(-40, 1.6f), new(-13, 0), new(26, -1), new(36, -1), new(36, -20), new(74, -20), new(74, 12.6f), new(45, 13), new(44, 5), new(18, 5), new(14, 8.6f), new(0, 13), new(-41, 18.6f)], Mixed)
            { Room = 1.1f, AtMost = 46, Leaves = [new(-28, 11.6f, 11, 6), new(27.6f, 1.8f, 7, 6), new(-9, 11.6f, 10, 8)] },
        new("bushes", 14, 5, "Berries, and bushes without.",
            [new(-41, 0), new(-9, -2), new(35, -1), new(37, -20), new(74, -20), new(74, 13), new(46, 13), new(46, 45), new(-13, 45), new(-13, 20), new(-41, 19)],
            [("wgo/bush_berry", 2), ("scenery/bush_1", 1), ("scenery/bush_2", 1), ("scenery/bush_3", 1), ("scenery/bush_4", 1)]) { Room = 0.8f, AtMost = 95, Leaves = [new(-28, 11.6f, 11, 6), new(20, 5.8f, 24, 8.4f), new(-15, 41.6f, 22, 5), new(15, 5, 5, 3)] },
        new("mushrooms", 15, 3.4f, "Mushrooms of the wood.", [new(8, 24.8f), new(45, 24.8f), new(45, 44), new(8, 44)], [("wgo/mushroom_1", 1), ("wgo/mushroom_2", 1)]) { Room = 0.5f, AtMost = 16 },
        new("herbs", 16, 4.4f, "Herbs along the verges.",
            [new(-12, 0), new(30, -2), new(44, 4), new(44, 0), new(73, 5), new(60, 12), new(20, 5), new(0, 13), new(-12, 19)], [("wgo/flower_small_1", 1), ("wgo/flower_small_2", 1), ("wgo/flower_small_3", 1)]) { Room = 0.5f, AtMost = 24 },
        new("bracken", 21, 1.7f, "Bracken under the trees of North Wood.", [new(8, 24.8f), new(45, 24.8f), new(45, 44), new(8, 44)],
            [("scenery/bracken_1", 2), ("scenery/bracken_2", 2), ("scenery/bracken_3", 0.5f)]) { Room = 0.5f, AtMost = 90, Simplified = true, GrowsOn = ["moss", "needles"] },
        new("hay", 23, 0.5f, "High grass on Ferring Field, and tussocks.", [new(-42, -3), new(-21, -1.6f), new(-19.6f, 6), new(-20.6f, 17), new(-42, 18.4f)],
            [("scenery/hay_grass_1", 2), ("scenery/hay_grass_2", 2), ("scenery/hay_grass_3", 2), ("scenery/hay_grass_4", 2), ("scenery/tussock_1", 0.4f), ("scenery/tussock_3", 0.4f), ("scenery/dock_thistle_1", 0.2f), ("scenery/cornflowers_1", 0.9f), ("scenery/cornflowers_2", 0.6f)])
            { Room = 0.3f, AtMost = 260, Drifts = 5.2f, Simplified = true, GrowsOn = ["straw", "heath"], Leaves = [new(-39, 3.6f, 14, 6.4f), new(-40, 12.6f, 18, 3.4f)] },
        new("ferns", 17, 1.9f, "Ferns.", [new(-2, 15.6f), new(46, 15.6f), new(46, 45), new(8, 45), new(8, 21), new(-2, 21)],
            [("scenery/fern", 6), ("scenery/sapling_1", 1), ("scenery/stump", 0.5f)]) { Room = 0.4f, AtMost = 190, Simplified = true },
        .. Thickets([new(-43.6f, -3), new(-43.6f, 20.6f), new(-16, 20.6f)], [new(-15.6f, 23.6f), new(-15.6f, 38)], [new(7, 45.8f), new(46.9f, 45.8f), new(46.9f, 24.6f)],
            [new(47, 21), new(47, 14), new(76.2f, 13.8f), new(76.3f, -2.6f)], [new(76.3f, -5.4f), new(76.3f, -21.3f), new(35.8f, -21.3f)]),
        new("far_woods", 18, 1.75f, "Wood beyond the ends of the world, for the eye only.",
            [new(-52, 0), new(-43.6f, 0), new(-43.6f, 20.8f), new(-16, 20.8f), new(-16, 42.7f), new(6.6f, 42.7f), new(7, 45.9f), new(47, 45.9f), new(47, 14.4f), new(76.6f, 14.4f), new(76.6f, -21.8f), new(36, -21.8f), new(36.4f, -30), new(86, -30), new(86, 54), new(-26, 54), new(-26, 30), new(-52, 30)],
            Distant) { Room = 0.3f, Simplified = true },
        new("shore", 20, 0.62f, "Reeds along the shore.", [], [("scenery/reeds_1", 2), ("scenery/reeds_2", 2), ("scenery/reeds_3", 2)])
        {
            Along = [new(-10.6f, -4), new(-6, -3.5f), new(-2.5f, -4.6f), new(1.5f, -3.9f), new(5, -3.2f), new(9, -3.8f), new(13, -5), new(17, -4.5f), new(20, -3.5f), new(23.5f, -3.9f), new(26.5f, -4.8f), new(29.5f, -4.6f), new(32, -5.5f), new(33.5f, -7.6f), new(33, -10.5f), new(34.1f, -13), new(34.2f, -19)],
            Room = 0.1f, Simplified = true, GrowsOn = ["water", "litter", "lush", "earth", "heath", "straw"], AtMost = 62, Leaves = [new(29, -9, 2, 6), new(-9.2f, -9.6f, 5.4f, 7)],
        },
        new("reeds", 19, 0.5f, "Reeds in the shallows of the west.",
            [new(-44, -6.4f), new(-36, -5), new(-29, -5.4f), new(-23, -3.8f), new(-18, -4), new(-14, -5.2f), new(-10.6f, -4.2f), new(-10.4f, -7), new(-15, -10), new(-22, -8), new(-30, -11), new(-38, -8.4f), new(-46, -11)],
            [("scenery/reeds_1", 1), ("scenery/reeds_2", 1), ("scenery/reeds_3", 1)]) { Room = 0.1f, Simplified = true, GrowsOn = ["water", "litter", "lush", "heath", "straw"], AtMost = 240, Drifts = 4.4f },
    ];

    /// <summary>Bushes and young trees so close that nobody asks why there is no way through: along the ends of the world.</summary>
    private static IEnumerable<Growth> Thickets(params Vector2[][] lines) => lines.Select((line, i) =>
        new Growth($"thicket_{i + 1}", 30 + i, 0.85f, "A thicket along the end of the world.", [],
            [("scenery/bush_1", 2), ("scenery/bush_2", 2), ("scenery/bush_3", 2), ("scenery/bush_4", 2), ("scenery/young_1", 1), ("scenery/young_3", 1), ("scenery/sapling_1", 1), ("scenery/fern", 2)])
        { Along = line, Room = 0.2f, Simplified = true });
}
