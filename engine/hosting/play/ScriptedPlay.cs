using System.Numerics;

namespace Hollowmere.Engine;

/// <summary>
/// Plays the real game in its window by a script, for automatic checks: a YAML list of <see cref="PlayStep"/>s whose
/// path is in the environment variable <see cref="Variable"/>. At its end the program quits, and it returns 1 when
/// there was an error line or a black picture.
/// </summary>
internal sealed class ScriptedPlay : Behaviour
{
    public const string Variable = "HOLLOWMERE_PLAY";
    public const string ShotsFolder = "shots";

    private const float LongestWait = 60, LongestWalk = 20, Near = 0.12f;

    private static string? shotWanted;

    internal static bool IsFilming { get; private set; }

    /// <summary>Something that a step waited for has not come.</summary>
    private static bool lost;

    private readonly List<string> lines = [];
    private List<PlayStep> steps = [];

    public static void StartIfAsked()
    {
        if (Environment.GetEnvironmentVariable(Variable) is not { Length: > 0 } path) return;
        var node = Node.Create("~ scripted play");
        Scenes.Keep(node);
        var play = node.Add<ScriptedPlay>();
        Log.Written += play.Hear;
        try { play.steps = ContentReader.Read<List<PlayStep>>(path); }
        catch (Exception error) { Log.Error(error.Message); }
        play.StartRoutine(play.Play());
    }

    /// <summary>Pictures are taken when the frame is drawn and not yet shown.</summary>
    public static void AfterDrawing()
    {
        if (shotWanted is not { } name) return;
        shotWanted = null;
        string path = Path.Combine(ShotsFolder, name + ".png");
        if (Screenshot.Take(path)) Log.Info($"Picture taken: {path}");
        else Log.Error($"The picture {path} is black.");
    }

    private void Hear(string text, LogLevel level, string? stack)
    {
        if (level == LogLevel.Error) Host.ExitCode = 1;
        lock (lines) lines.Add(text);
    }

    private IEnumerator<Wait> Play()
    {
        yield return Wait.NextFrame;
        foreach (var step in steps)
        {
            foreach (var wait in Carry(step)) yield return wait;
            if (!lost) continue;
            shotWanted = "lost";                        // what follows would only go astray
            yield return Wait.Until(() => shotWanted is null);
            break;
        }
        Host.Quit();
    }

    private IEnumerable<Wait> Carry(PlayStep step)
    {
        int heard = lines.Count;
        if (step.Until is { } name) foreach (var wait in WaitFor(name)) yield return wait;
        if (step.Till is { } goal) foreach (var wait in TapTill(step.Press, goal)) yield return wait;
        else if (step.Press != Key.None) foreach (var wait in Tap(step.Press)) yield return wait;
        if (step.Hold != Key.None) Input.Hold(step.Hold);
        if (step.Release != Key.None) Input.Release(step.Release);
        if ((step.Move ?? step.Click ?? step.RightClick) is { } point)
        {
            Input.MovePointer(point * new Vector2(Screen.Width, Screen.Height));
            yield return Wait.RealSeconds(0.1f);        // hovering comes before clicking
        }
        if (step.ClickOn is { } button) foreach (var wait in ClickOn(button)) yield return wait;
        if (step.Click != null) foreach (var wait in Tap(Key.MouseLeft)) yield return wait;
        if (step.RightClick != null) foreach (var wait in Tap(Key.MouseRight)) yield return wait;
        if (step.Type is { } text) Input.Type(text);
        if (step.Stick is { } stick) Input.Push(stick);
        if (step.Walk is { } place) foreach (var wait in Walk(step.Who, place)) yield return wait;
        if (step.Hear is { } news) foreach (var wait in Listen(news, heard)) yield return wait;
        if (step.Wait > 0) yield return Wait.RealSeconds(step.Wait);
        if (step.Expect is { } expected && !Heard(expected)) Log.Error($"No log line says \"{expected}\".");
        if (step.Shot is null) yield break;
        if (step.Film == 0) shotWanted = step.Shot;
        IsFilming = step.Film > 0;
        for (int i = 0; i < step.Film; i++)
        {
            shotWanted = $"{step.Shot}_{i:000}";
            yield return Wait.NextFrame;
        }
        IsFilming = false;
        yield return Wait.Until(() => shotWanted is null);
    }

    private static void Lose(string complaint)
    {
        Log.Error(complaint);
        lost = true;
    }

    private static IEnumerable<Wait> WaitFor(string name)
    {
        double limit = Time.Real + LongestWait;
        while (Scenes.FindNode(name) is null && Time.Real < limit) yield return Wait.NextFrame;
        if (Scenes.FindNode(name) is null) Lose($"There is still no \"{name}\" after {LongestWait} seconds.");
    }

    private static IEnumerable<Wait> Walk(string who, Vector2 goal)
    {
        double limit = Time.Real + LongestWalk;
        while (Scenes.FindNode(who) is { } walker && Time.Real < limit)
        {
            var way = goal - walker.Position / Physics.Tile;
            if (way.Length() < Near) break;
            Input.Push(Vector2.Normalize(way) * Math.Clamp(way.Length() * 2, 0.4f, 1));
            yield return Wait.NextFrame;
        }
        Input.Push(Vector2.Zero);
        if (Time.Real >= limit) Lose($"\"{who}\" does not come to {goal}, but stands at {Scenes.FindNode(who)?.Position / Physics.Tile}.");
    }

    private IEnumerable<Wait> Listen(string news, int since)
    {
        double limit = Time.Real + LongestWait;
        while (!Heard(news, since) && Time.Real < limit) yield return Wait.NextFrame;
        if (Time.Real >= limit) Lose($"For {LongestWait} seconds no log line said \"{news}\".");
    }

    private static IEnumerable<Wait> ClickOn(string name)
    {
        foreach (var wait in WaitFor(name)) yield return wait;
        if (Scenes.FindNode(name) is not { } node) yield break;
        if (node.GetAbove<InterfaceRoot>() is not { } root)
        {
            Log.Error($"\"{name}\" is no part of the interface.");
            yield break;
        }
        Input.MovePointer(root.ToScreen(node.ToWorld(node.GetBelow<Box>()?.Area.Center ?? Vector2.Zero)));
        yield return Wait.RealSeconds(0.1f);
        foreach (var wait in Tap(Key.MouseLeft)) yield return wait;
    }

    private static IEnumerable<Wait> Tap(Key key)
    {
        Input.Hold(key);
        yield return Wait.RealSeconds(0.08f);
        Input.Release(key);
        yield return Wait.RealSeconds(0.08f);
    }

    private static IEnumerable<Wait> TapTill(Key key, string name)
    {
        double limit = Time.Real + LongestWait;
        while (Scenes.FindNode(name) is null && Time.Real < limit)
        {
            foreach (var wait in Tap(key)) yield return wait;
            yield return Wait.RealSeconds(0.15f);
        }
        if (Scenes.FindNode(name) is null) Lose($"{key} was pressed for {LongestWait} seconds, and there is still no \"{name}\".");
    }

    private bool Heard(string text, int since = 0)
    {
        lock (lines) return lines.FindIndex(since, line => line.Contains(text)) >= 0;
    }
}
