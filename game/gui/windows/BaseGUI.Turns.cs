namespace Hollowmere;

// Questions, news and lessons: somebody waits for each of them to be read.
public abstract partial class BaseGUI
{
    private static readonly List<(BaseGUI window, Action open)> _waiting = [];

    /// <summary>What they were about is gone.</summary>
    internal static void ForgetWaiting() => _waiting.Clear();

    /// <summary>Nobody's question takes another's place: it is asked when that one has been answered.</summary>
    protected void TakeTurn(Action open)
    {
        if (is_shown) _waiting.Add((this, open));
        else open();
    }

    /// <summary>First whoever was answered goes on, perhaps with another question, or out of the game.</summary>
    private void LetNextOneIn()
    {
        if (!_waiting.Exists(next => next.window == this)) return;
        NQTimer.AddConditionalChecker(static () => !LoadingGUI.is_shown, null, () =>
        {
            var next = is_shown ? -1 : _waiting.FindIndex(next => next.window == this);
            if (next < 0) return;
            var open = _waiting[next].open;
            _waiting.RemoveAt(next);
            open();
        });
    }
}

internal sealed class WaitingQuestions : GamePart
{
    public override void Stop() => BaseGUI.ForgetWaiting();
}
