/*
 * Runs one routine that looks at the game every two seconds and writes numbered JSON files into a
 * folder named after the time of its start. Observe gives a short summary that decides whether a
 * look is worth a file, and Write then has Capture take the full record. The routine ends at the
 * limit of looks, at the limit of files or at the first file that fails.
 */
using System.Globalization;
using Hollowmere;
using Hollowmere.Engine;

namespace Kestrune.Port;

/// <summary>
/// For a fault in the picture that nobody can catch: put it on a node of any scene, and for forty minutes it writes down what
/// cameras, sprites and fog are like, each time that something important changes and every half minute.
/// </summary>
public sealed partial class VisualRecoveryDiagnostics : Behaviour
{
    /// <summary>
    /// As a record it is compared by value, so a change in any one field causes a file. A field
    /// added here becomes a new cause.
    /// </summary>
    private readonly record struct Observed(bool IntroActive, bool GameStarted, bool Control, bool Letterbox, string Menu);

    private const float SecondsBetweenLooks = 2, FaintestLetterbox = 0.001f;
    /// <summary>
    /// Fifteen looks of two seconds make the half minute, and 1200 make 2400 seconds, the forty
    /// minutes. A quiet game gives 80 files; one with many changes can reach 160 and end sooner.
    /// </summary>
    private const int UsualLooks = 15, MostLooks = 1200, MostFiles = 160;

    protected override void OnStart() => StartRoutine(Watch());

    private static IEnumerator<Wait> Watch()
    {
        string folder = Path.Combine(UserData.Folder, "VisualRecovery", DateTime.UtcNow.ToString("yyyyMMdd-HHmmss", CultureInfo.InvariantCulture));
        var before = new Observed(false, false, false, false, "");
        for (int look = 0, written = 0; look < MostLooks && written < MostFiles; look++)
        {
            yield return Wait.RealSeconds(SecondsBetweenLooks);
            var roots = Scenes.Get("intro")?.RootNodes ?? [];
            var intro = FindIntro(roots);
            var now = Observe(intro);
            // The half minute is counted from the start, not from the last file: a change at look
            // 14 is written, and look 15 is written as well. Look 0 is always due.
            if (now == before && look % UsualLooks != 0) continue;
            before = now;
            // The number is that of the look, so gaps show where nothing changed: 007 was taken
            // about 16 seconds after the start.
            if (!Write(Path.Combine(folder, $"{look:D3}.json"), roots, intro)) yield break;
            written++;
        }
    }

    /// <summary>
    /// Covers the capture as well as the writing. An error is logged once, and the false result
    /// ends the watch, so it is not repeated every two seconds.
    /// </summary>
    private static bool Write(string path, IReadOnlyList<Node> roots, Intro? intro)
    {
        try
        {
            SafeFile.Write(path, System.Text.Encoding.UTF8.GetBytes(PlainJson.Write(Capture(roots, intro), indented: true)));
            return true;
        }
        catch (Exception error)
        {
            Log.Exception(error, "the record of the picture");
            return false;
        }
    }

    private static Intro? FindIntro(IReadOnlyList<Node> roots)
    {
        foreach (var root in roots) if (root.GetBelow<Intro>(true) is { } intro) return intro;
        return null;
    }

    private static Observed Observe(Intro? intro) => new(
        intro is { Node.Active: true },
        MainGame.game_started,
        MainGame.me.Alive()?.player.Alive() is { components.character.control_enabled: true },
        Camera.All.Any(static camera => camera.Get<CameraLetterbox>() is { Running: true, amount: > FaintestLetterbox }),
        BaseGUI.active_gui?.window_type_name ?? "");
}
