namespace Hollowmere.Studio.Sound;

/// <param name="Variations">How many different takes go to files named <c>name_1</c>, <c>name_2</c> ...; 0 makes a single file called just <c>name</c>.</param>
/// <param name="Wide">Record a second, different take for the right ear: for sounds that surround.</param>
public sealed record Effect(string Name, int Variations, Func<Random, Signal> Make, bool Wide = false)
{
    public static IEnumerable<Effect> All =>
        [.. Interface.All, .. Rewards.All, .. Steps.All, .. Work.All, .. Things.All, .. Nature.All, .. Creatures.All, .. Voices.All];

    public Recording Record(int take)
    {
        int seed = Name.Aggregate(17 + take, (hash, letter) => unchecked(hash * 31 + letter));
        var left = Make(new Random(seed));
        if (!Wide) return new(left);
        var right = Make(new Random(seed + 1));
        // Each ear also hears a little of the other side.
        return new(left + right * 0.35f, right + left * 0.35f);
    }
}
