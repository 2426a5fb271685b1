/*
 * Builds the parser with which formulas are tried out. Parameter, progress and item functions run
 * as they are behind a check of the argument count, while a world function is swapped for
 * OnlyRead, which evaluates its arguments but doesn't act. If3 is swapped for TryBothWays, so that
 * neither branch escapes the trial.
 */
namespace Hollowmere;

// How the check of the content evaluates formulas: on samples, both ways of a choice, and with an eye on the arguments.
internal static partial class GameFunctions
{
    /// <summary>Functions that take something; the others take nothing.</summary>
    private static readonly Dictionary<string, int> argumentCounts = new()
    {
        ["WGOpar"] = 1, ["Ppar"] = 1, ["SetPpar"] = 2, ["AddPpar"] = 2, ["DecPpar"] = 2, ["MultiplyPpar"] = 2, ["DividePpar"] = 2,
        ["Ife"] = 2, ["Ifn"] = 1, ["GetZoneQ"] = 1, ["GraveIsWorthy"] = 4, ["HasErrand"] = 1, ["Pockets"] = 1, ["IsBuried"] = 1, ["PlayerIsNear"] = 2, ["AddBuff"] = 1, ["AddBuffLen"] = 2, ["RemoveBuff"] = 1,
        ["BlackList"] = 1, ["ForceExecute"] = 1, ["ForceExecuteCond"] = 1,
        ["StartCraft"] = 1, ["UnlockTech"] = 1, ["UnlockCraft"] = 1, ["IsCraftUnlocked"] = 1, ["UnlockAlchemy"] = 1,
        ["GetItemPar"] = 2, ["SetItemPar"] = 3, ["GetItemRS"] = 1, ["GetItemWS"] = 1,
        ["PlayerHasOverheadItem"] = 1, ["StartEvent"] = 1, ["IsTagged"] = 1,
    };

    internal static ExpressionParser CreateTrialParser()
    {
        var parser = new ExpressionParser(CalcwrightOptions.None);
        foreach (var (name, function) in ParameterFunctions.Concat(ProgressFunctions).Concat(ItemFunctions))
            parser.RegisterFunction(name, Counted(name, function));
        // HasItemInWGO goes without the count, so any number of arguments passes.
        foreach (var (name, _) in WorldFunctions) parser.RegisterFunction(name, name == "HasItemInWGO" ? OnlyRead : Counted(name, OnlyRead));
        parser.UnregisterFunction("If3");
        parser.RegisterFunction("If3", TryBothWays);
        return parser;
    }

    /// <summary>
    /// The check runs at each call, before the wrapped function can reach for a missing argument. A
    /// name without an entry in argumentCounts gets 0, so GetDay(1) throws; a new function that
    /// takes arguments needs an entry there.
    /// </summary>
    private static ExpressionFunction Counted(string name, ExpressionFunction function) => (a, v) =>
    {
        var count = argumentCounts.GetValueOrDefault(name);
        if (a.Length != count) throw new ParameterCountMismatchException($"{name} takes {count} argument(s), not {a.Length}");
        return function(a, v);
    };

    /// <summary>
    /// If3(1, 2, x) answers 2, yet x is evaluated too, and a failure in it surfaces.
    /// </summary>
    private static Value TryBothWays(IExpression[] a, IDictionary<string, Value>? v)
    {
        if (a.Length != 3) throw new ParameterCountMismatchException($"If3 takes 3 argument(s), not {a.Length}");
        var (condition, yes, no) = (a[0].EvaluateAsBoolean(v), a[1].Evaluate(v), a[2].Evaluate(v));
        return condition ? yes : no;
    }

    /// <summary>Evaluates the arguments and nothing more.</summary>
    private static Value OnlyRead(IExpression[] a, IDictionary<string, Value>? v)
    {
        foreach (var argument in a) argument.Evaluate(v);
        // 1 counts as true and can stand as a divisor: 10 / GetFloor() gives 10 here.
        return 1;
    }
}
