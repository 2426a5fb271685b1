/*
 * Films a dialogue scene for a step with Reel: KeepReel repeats a round of waiting, taking a
 * picture and pressing on until the end text is logged, time runs out or the scene stays silent.
 * It follows the scene through the log lines that Hear collects, with one index for spoken lines
 * and another for questions. Pictures go through shotWanted, which AfterDrawing clears, so each
 * round waits for its picture before it presses a key.
 */
namespace Hollowmere.Engine;

/// <summary>Pictures of a whole scene, to be judged as a film would be.</summary>
internal sealed partial class ScriptedPlay
{
    private const float Settled = 1.5f, Silence = 3;

    /// <summary>Nothing more will come.</summary>
    private const int LongSilence = 20;

    /// <summary>A scene may be dark for a moment.</summary>
    private static bool keepsReel;

    private IEnumerable<Wait> KeepReel(PlayStep step, string end, int since)
    {
        // The folder is read before Shot is emptied; with Shot null, Carry ends after the reel
        // instead of taking one more picture.
        var folder = step.Shot ?? "reel";
        (step.Shot, keepsReel) = (null, true);
        var limit = new Limit(LongestWait * 6);
        int beat = since, question = since, silent = 0;
        var answers = new Queue<string>(step.Answers);
        for (int picture = 0; !Heard(end, since) && !limit.Passed && silent < LongSilence; picture++)
        {
            double silentUntil = Time.UnscaledNow + Silence;
            bool said = false;
            while (!said && !Asked(question) && !Heard(end, since) && Time.UnscaledNow < silentUntil)
            {
                yield return Wait.NextFrame;
                said = Comes(PlayOrders.Line, ref beat);
            }
            if (said || Asked(question)) yield return Wait.RealSeconds(Settled);
            shotWanted = $"{folder}/{picture:000}";
            yield return Wait.Until(() => shotWanted is null);
            silent = said || Asked(question) ? 0 : silent + 1;
            if (!Asked(question)) foreach (var wait in Tap(Key.PadA)) yield return wait;        // on with the line, or the page is read
            // A question that came along with a line waits for the next round, where it gets a
            // picture of its own.
            if (said || !Comes(PlayOrders.Question, ref question)) continue;
            // A reply that isn't offered stays in the queue for a later question, and this one is
            // answered by position: Answer 2 is down twice, then A.
            if (answers.TryPeek(out string? reply) && Gives(reply))
            {
                answers.Dequeue();
                continue;
            }
            for (int i = 0; i < Math.Abs(step.Answer); i++) foreach (var wait in Tap(step.Answer > 0 ? Key.PadDown : Key.PadUp)) yield return wait;
            foreach (var wait in Tap(Key.PadA)) yield return wait;
        }
        keepsReel = false;
        if (!Heard(end, since)) Lose($"The scene has not come to \"{end}\".");
    }

    /// <summary>Only what is offered can be answered.</summary>
    private bool Gives(string reply)
    {
        int before = lines.Count;
        PlayOrders.CarryOut($"reply {reply}");
        return Heard($"OnChosen: {reply}", before);
    }

    private bool Asked(int since) => Heard(PlayOrders.Question, since);

    /// <summary>
    /// Moves the index past the line it found, so that each line counts once; Asked only looks and
    /// leaves the question pending.
    /// </summary>
    private bool Comes(string news, ref int since)
    {
        int found;
        lock (lines) found = lines.FindIndex(since, line => line.Contains(news));
        if (found < 0) return false;
        since = found + 1;
        return true;
    }
}
