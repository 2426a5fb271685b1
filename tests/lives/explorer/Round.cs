using Hollowmere.Engine;

namespace Hollowmere.Tests.Exploration;

/// <summary>Some deeds in a row, with the questions after each of them and those that come at the end.</summary>
internal sealed class Round(List<string> errors)
{
    private readonly Ledger _ledger = new();

    /// <summary>What he has tried to do.</summary>
    public List<string> Done { get; } = [];

    /// <summary>Returns the fault that it ends in.</summary>
    public Fault? Play(IEnumerable<string> deeds)
    {
        Thing.Forget();
        Stations.Remember();
        _ledger.Begin();
        try
        {
            foreach (var deed in deeds) Do(deed);
            Ask(Questions.MustComeFree);
            foreach (var thing in Stations.Changed) Ask(() => LookAt(thing));
            Ask(Questions.MustOpenPages);
            return null;
        }
        catch (Fault fault) { return fault; }
        finally { _ledger.Dispose(); }
    }

    private void Do(string deed)
    {
        Chance.Seed(deed.Sum(static letter => letter));         // the same deed has the same luck, whatever is left out before it
        Done.Add(deed);
        var gives = MayGive;
        try { Ask(() => Deeds.Do(deed)); }
        catch (Cannot why) { Log.Info($"He can't {deed}: {why.Message}"); }          // though it may have changed something
        if (Thing.IsThere) Stations.Watch(Thing.It);
        if (gives || Deeds.IsGift(deed)) _ledger.Begin();
        else _ledger.Check();
    }

    /// <summary>People give and take, and he can throw away what is in his pockets.</summary>
    private static bool MayGive =>
        Conversation.is_going_on || MultiAnswerGUI.HasVisibleChoices || Borrowed.is_control_taken || GUIElements.me.vendor.is_shown || GUIElements.me is { inventory.is_shown: true, dialog.is_shown: true };

    private static void LookAt(WorldGameObject thing)
    {
        if (thing == null || thing.is_removed) return;
        try { Stations.Ask(thing); }
        catch (Cannot) { }                              // somebody stands there, or it is out of his reach
        Questions.MustComeFree();
    }

    private void Ask(Action question)
    {
        try { question(); }
        finally
        {
            if (errors is [var first, ..]) throw new Fault("log", first);
        }
    }
}
