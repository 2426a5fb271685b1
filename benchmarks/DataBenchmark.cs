/*
 * Times the loading of the balance and then the evaluation of formulas. The cold load is taken by
 * a bare stopwatch and must come first, since the warm-up runs of Measure would leave nothing
 * cold. The formulas follow, with a player made by hand in place of a whole game.
 */
using System.Diagnostics;
using Hollowmere;
using Hollowmere.Engine;

/// <summary>Aims: a formula in well under a microsecond and without garbage, and the balance in under 200 ms from cold.</summary>
internal static class DataBenchmark
{
    private const int Evaluations = 1000;

    public static void Run()
    {
        Log.ConsoleLevel = LogLevel.Error;
        var loading = Stopwatch.StartNew();
        GameBalance.LoadGameBalance();
        Console.WriteLine($"{"first load of the balance",-60} {loading.Elapsed.TotalMicroseconds,9:0} us");
        Measure.Print("another load of the balance", () =>
        {
            Resources.Forget();
            GameBalance.LoadGameBalance();
        }, runs: 20, warmUp: 20);

        var player = new WorldGameObject();
        player.SetParam("faith", 12);
        player.SetParam("graves", 7);
        MainGame.me = new MainGame { player = player };
        // With faith 12 and graves 7 both halves hold (12 > 10, 7 * 2 + 5 = 19 >= 12), so the
        // first never settles the answer alone.
        Time("a condition over two parameters", "$faith > 10 and $graves * 2 + 5 >= 12");
        Time("the same with a decimal fraction", "$faith > 10 and $graves * 1.5 + 5 >= 12");
        Time("a plain number", "2.5");
        Measure.Print("compiling a condition", () => SmartExpression.ParseExpression("$faith > 10 and $graves * 2 + 5 >= 12")!.EvaluateBoolean());
    }

    private static void Time(string what, string formula)
    {
        // Parsed once, outside the timed work. As a run makes 1000 evaluations, its microseconds
        // read as nanoseconds for one.
        var expression = SmartExpression.ParseExpression(formula)!;
        Measure.Print($"{Evaluations} x {what}", warmUp: 3000, work: () =>
        {
            for (int i = 0; i < Evaluations; i++) expression.EvaluateBoolean();
        });
    }
}
