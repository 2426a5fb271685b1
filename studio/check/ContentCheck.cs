using Hollowmere.Engine;

namespace Hollowmere.Studio.Check;

/// <summary>
/// Reads all definition records and looks for what would fail quietly in the game: references into nowhere,
/// formulas that don't evaluate, items without an icon or a text, recipes that nobody can ever make. Each finding is a line with file, line and field.
/// </summary>
public static class ContentCheck
{
    private const string Language = "en";

    /// <param name="unwritten">Receives the scripts that records name and that nobody has written.</param>
    /// <param name="notices">Receives what is no mistake, but unfinished: texts that a language lacks.</param>
    public static IReadOnlyList<string> Run(ICollection<string>? unwritten = null, List<string>? notices = null)
    {
        var findings = new List<string>();
        Log.Written += Listen;
        try
        {
            Resources.Forget();
            GameBalance.LoadGameBalance();
            findings.Clear();               // the walk below reads everything once more and finds the same
            NQL.LoadLanguageResource(Language);
            var reader = new BalanceReader();
            if (!reader.ReadAll()) findings.Add("there is no balance");
            FileCheck.Run();
            Known.Read();
            findings.AddRange(LanguageCheck.Run(notices).ToList());
            NQL.LoadLanguageResource(Language);
            findings.AddRange(PlaceCheck.Run());
            findings.AddRange(PlanCheck.Run());
            findings.AddRange(CodeCheck.Run());
            findings.AddRange(PhoneCheck.Run());
            findings.AddRange(StoryCheck.Run().ToList());
            TechDefinition.LinkTechs();
            findings.AddRange(Reach.Run());
            Log.Written -= Listen;

            MainGame.me = new MainGame { player = new WorldGameObject() };
            foreach (var source in reader.sources) new RecordCheck(source, findings, unwritten).Check();
        }
        finally
        {
            Log.Written -= Listen;
            MainGame.me = null!;
        }
        return [.. findings.Select(WriteAlike).Distinct()];

        void Listen(string text, LogLevel level, string? stack)
        {
            if (level == LogLevel.Error) findings.Add(text.Replace(Resources.Root + Path.DirectorySeparatorChar, ""));
        }
    }

    /// <summary>Windows parts the folders of a file in its own way.</summary>
    private static string WriteAlike(string finding) =>
        finding.IndexOf(':') is > 0 and var end ? finding[..end].Replace('\\', '/') + finding[end..] : finding;
}
