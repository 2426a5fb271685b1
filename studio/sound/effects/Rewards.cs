/*
 * Builds short cues for gains, rites and failure out of struck metal, plucked strings, pipes,
 * bells and voices. An entry of All pairs a name with a recipe that takes a Random and returns a
 * finished Signal. Tunes go through Phrase, which lays single notes on a time line, while Coin,
 * Key and Leather shape the noises.
 */
using static Hollowmere.Studio.Sound.Materials;

namespace Hollowmere.Studio.Sound;

/// <summary>Small pieces of music that tell of something gained.</summary>
public static class Rewards
{
    /// <summary>
    /// Method calls bind before "+", so in level_up the bell is mixed into the second Phrase only,
    /// at 0.9 s, just where its four-note chord starts; the outer brackets then put both phrases in
    /// the church.
    /// </summary>
    public static IEnumerable<Effect> All =>
    [
        new("coins_sound", 3, chance => Scatter(0.38f, 8, chance, () => Coin(chance)) + Leather(chance)),
        new("pickup1", 0, chance => Phrase(Plucked.Harp, chance, (0, 81), (0.06f, 86)).Cut(0.7f).Fade(0, 0.3f)),
        new("pickup_coin", 0, chance => Coin(chance).Mix(Coin(chance), 0.07f, 0.7f)),
        new("donations_coin", 3, chance => (Coin(chance).Mix(Wood(300, 0.08f, chance), 0, 0.6f).Mix(Coin(chance), 0.11f, 0.5f)).In(Room.Church, 0.3f, 1)),
        new("tech_pickup", 2, chance => Phrase(Struck.Bell, chance, (0, 86), (0.05f, 93)).Cut(0.9f).Fade(0, 0.5f)),
        new("unlock", 0, chance => Key(chance).Mix(Phrase(Plucked.Harp, chance, (0, 69), (0.09f, 74), (0.18f, 77), (0.27f, 81)), 0.22f, 2).In(Room.Hall, 0.25f, 1)),
        new("quest_done", 0, chance => Phrase(Plucked.Lute, chance, (0, 62), (0.02f, 69), (0.16f, 74), (0.32f, 76), (0.48f, 77), (0.72f, 81), (0.74f, 74), (0.76f, 69))
            .Mix(Struck.Bell(587, 2, 0.35f, chance), 0.72f, 0.5f).In(Room.Hall, 0.3f, 1.2f)),
        new("quest_new", 0, chance => Phrase(Plucked.Lute, chance, (0, 57), (0.17f, 64), (0.34f, 69), (0.37f, 72)).In(Room.Hall, 0.3f, 1)),
        new("research_done", 0, chance => Phrase(Plucked.Harp, chance, (0, 62), (0.08f, 65), (0.16f, 69), (0.24f, 72), (0.32f, 76), (0.46f, 81)).In(Room.Hall, 0.35f, 1.2f)),
        new("level_up", 0, chance => (Phrase(Pipes.Principal, chance, 0.3f, (0, 62), (0.3f, 65), (0.6f, 67))
            + Phrase(Pipes.Principal, chance, 1.3f, (0.9f, 57), (0.9f, 62), (0.9f, 69), (0.9f, 74))
            .Mix(Struck.Bell(587, 2, 0.6f, chance), 0.9f, 0.5f)).In(Room.Church, 0.3f, 2)),
        new("failure", 0, chance => Phrase(Plucked.BassLute, chance, (0, 50), (0.22f, 49), (0.46f, 45)).Cut(2).Fade(0, 0.8f).In(Room.Hall, 0.3f, 0.8f)),
        new("prayer_choir", 2, chance => Phrase(Sung.Choir, chance, 3.4f, (0, 45), (0, 52), (0.1f, 57), (0.15f, chance.Next(2) == 0 ? 60 : 62)).In(Room.Church, 0.5f, 3)),
        new("church_bell", 2, chance => Struck.Bell(chance.About(262, 0.01f), 5, 1, chance).Cut(6).In(Room.Church, 0.15f, 0.5f)),
        new("hand_bell", 2, chance => Struck.Bell(1180, 1, 1, chance).Mix(Struck.Bell(1180, 1, 0.7f, chance), 0.17f).Cut(1.4f).Fade(0, 0.6f)),
    ];

    /// <summary>
    /// Pitch and ring are drawn anew on each call, so the two strikes of pickup_coin differ.
    /// </summary>
    public static Signal Coin(Random chance) => Metal(chance.Between(2900, 3900), chance.Between(0.12f, 0.26f), chance);

    private static Signal Leather(Random chance) => Rustle(0.25f, 900, 70, chance).Swell(0.08f) * 0.3f;

    /// <summary>
    /// Three strikes at 0, 0.09 and 0.1 s; the harp in unlock waits until 0.22 s to come after
    /// them.
    /// </summary>
    private static Signal Key(Random chance) =>
        (Metal(1500, 0.05f, chance) * 0.4f).Mix(Wood(520, 0.05f, chance), 0.09f, 0.6f).Mix(Metal(1100, 0.08f, chance), 0.1f, 0.5f);

    /// <summary>
    /// Plucked strings and bells ignore the length they are given and ring by their own rule, which
    /// is why such recipes shorten them with Cut.
    /// </summary>
    private static Signal Phrase(Player player, Random chance, params ReadOnlySpan<(float At, int Key)> notes) =>
        Phrase(player, chance, 1, notes);

    /// <summary>
    /// The length holds for each note, not for the whole phrase, and notes with the same At sound
    /// as a chord.
    /// </summary>
    private static Signal Phrase(Player player, Random chance, float seconds, params ReadOnlySpan<(float At, int Key)> notes)
    {
        // Starting from nothing lets the notes alone decide how long the phrase is.
        var sum = Signal.Silence(0);
        foreach (var (at, key) in notes)
            sum = sum.Mix(player(Mode.Hertz(key), seconds, 0.75f, chance), at);
        return sum;
    }
}
