/*
 * Plays rounds of improvised deeds and, when one ends in a fault, looks for the shortest list of
 * deeds that brings it back. Play returns to the beginning, lets a Round do what Improvise yields,
 * and passes a fault to Report. Report replays the deeds from a fresh start before it shortens
 * them. One set of whims serves all rounds, so a later round depends on the luck and on the rounds
 * before it.
 */
namespace Hollowmere.Tests.Exploration;

/// <summary>Plays round after round, and makes short what has led to a fault.</summary>
internal sealed class Explorer(Beginning beginning, int luck)
{
    private const int THINGS_OF_A_ROUND = 2, IDEAS_AT_A_THING = 14, TRIES = 9;

    private readonly Whims _whims = new(new(luck));

    public int Deeds { get; private set; }

    /// <summary>True when the round has ended well.</summary>
    public bool Play()
    {
        beginning.Return();
        var round = new Round(beginning.Errors);
        var fault = round.Play(Improvise());
        Deeds += round.Done.Count;
        if (fault is null) return true;
        Report(fault, round.Done);
        return false;
    }

    /// <summary>The same deeds once more, in a program that has just been started.</summary>
    public Fault? Replay(IEnumerable<string> deeds)
    {
        beginning.Restart();
        return new Round(beginning.Errors).Play(deeds);
    }

    private void Report(Fault fault, List<string> deeds)
    {
        Console.WriteLine($"FAULT {fault}");
        // Shortening makes sense only if the whole list brings a like fault again; otherwise the
        // list is printed as it is, with a remark.
        var again = fault.IsLike(Replay(deeds));
        if (again) deeds = Shrinking.Shorten(deeds, fewer => fault.IsLike(Replay(fewer)));
        Console.WriteLine($"{(again ? "" : "(It doesn't come again by these deeds alone.) ")}deeds=\"{string.Join("; ", deeds)}\"");
        // The last replay may have left a broken game behind, and the next round mustn't begin in
        // it.
        beginning.Restart();
    }

    /// <summary>
    /// It goes on only when the next deed is asked for, so each look at Thing.IsThere can see what
    /// the deed before has done.
    /// </summary>
    private IEnumerable<string> Improvise()
    {
        for (var thing = 0; thing < THINGS_OF_A_ROUND; thing++)
        {
            yield return "free";
            for (var tries = 0; tries < TRIES; tries++)
            {
                yield return _whims.Begin();
                if (Thing.IsThere) break;
            }
            for (var idea = 0; idea < IDEAS_AT_A_THING && Thing.IsThere; idea++)
            {
                // Noted before the deeds, because a thing that is gone can't be asked what it was,
                // and "build_again" needs the word.
                var kind = Thing.Kind;
                foreach (var deed in _whims.Next()) yield return deed;
                if (Thing.IsThere) continue;
                yield return "free";
                yield return "build_again " + kind;
            }
        }
    }
}
