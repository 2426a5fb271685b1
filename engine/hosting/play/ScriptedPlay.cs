/*
 * Runs a list of steps from a YAML file against the running game, feeding it keys, pointer and
 * touches and judging it by its log and pictures. StartIfAsked sets the frame time, listens to the
 * log and starts Play, which passes each step to Carry; the helpers there are mostly routines that
 * yield while the game goes on. A picture is asked for by setting shotWanted, and AfterDrawing
 * takes it and clears the field. An error line sets the exit code through Hear, and Lose also sets
 * lost, at which Play ends early.
 */
using System.Numerics;
using YamlDotNet.RepresentationModel;

namespace Hollowmere.Engine;

/// <summary>
/// Plays the real game in its window by a script, for automatic checks: a YAML list of <see cref="PlayStep"/>s whose
/// path is in the environment variable <see cref="Variable"/>. At its end the program quits, and it returns 1 when
/// there was an error line or a black picture.
/// </summary>
internal sealed partial class ScriptedPlay : Behaviour
{
    public const string Variable = "HOLLOWMERE_PLAY";
    public const string ShotsFolder = "shots";

    private const string Fingertip = "fingertip";

    /// <summary>
    /// Near is in tiles; the others are seconds, with Playing and Filming the length of one frame.
    /// </summary>
    private const float LongestWait = 120, LongestWalk = 20, Near = 0.12f, Patience = 0.3f, Unhurried = 0.8f, Playing = 1 / 30f, Filming = 1 / 60f;

    private const int TellingLines = 10;

    private static readonly (Key Key, Vector2 Way)[] WalkingKeys = [(Key.W, Vector2.UnitY), (Key.A, -Vector2.UnitX), (Key.S, -Vector2.UnitY), (Key.D, Vector2.UnitX)];

    /// <summary>
    /// The picture asked for, relative to ShotsFolder and without its ending. Null means that none
    /// is pending, and that is what the routines wait for.
    /// </summary>
    private static string? shotWanted;

    /// <summary>Every frame counts for the same time, so that a fast machine plays fast and a slow one plays no worse.</summary>
    public static float? FrameTime { get; private set; }

    /// <summary>Drawing costs most of the time, and nobody watches: every fourth frame will do, and each that is kept.</summary>
    public static bool LooksAway => FrameTime != null && shotWanted is null && Time.Frame % 4 != 0;

    /// <summary>Something that a step waited for has not come.</summary>
    private static bool lost;

    private readonly List<string> lines = [];

    /// <summary>The script's last press was one of the keyboard.</summary>
    private bool byKeys;
    private string script = "";
    private List<PlayStep> steps = [];

    /// <summary>A step has brought an error line.</summary>
    private volatile bool troubled;

    public static bool StartIfAsked()
    {
        if (Environment.GetEnvironmentVariable(Variable) is not { Length: > 0 } path) return false;
        FrameTime = Playing;
        Chance.Seed(7);
        var node = Node.Create("~ scripted play");
        Scenes.Keep(node);
        var play = node.Add<ScriptedPlay>();
        // Attached before the script is read, so that a file that can't be read sets the exit code
        // too; the steps then stay empty and Play just quits.
        Log.Written += play.Hear;
        play.script = path;
        try { play.steps = ContentReader.Read<List<PlayStep>>(path); }
        catch (Exception error) { Log.Error(error.Message); }
        play.StartRoutine(play.Play());
        return true;
    }

    /// <summary>Pictures are taken when the frame is drawn and not yet shown.</summary>
    public static void AfterDrawing()
    {
        if (shotWanted is not { } name) return;
        shotWanted = null;
        string path = Path.Combine(ShotsFolder, name + ".png");
        if (Screenshot.Take(path)) Log.Info($"Picture taken: {path}");
        else if (keepsReel) Log.Info($"It is dark: {path}");
        else Log.Error($"The picture {path} is black.");
    }

    /// <summary>
    /// Lines are only added, so an index into them stays valid. The lock and the volatile flag let
    /// a line come from another thread.
    /// </summary>
    private void Hear(string text, LogLevel level, string? stack)
    {
        if (level == LogLevel.Error) (Host.ExitCode, troubled) = (1, true);
        lock (lines) lines.Add(text);
    }

    protected internal override void OnLateUpdate() => PlayedFingers.Act();

    private IEnumerator<Wait> Play()
    {
        yield return Wait.NextFrame;
        foreach (var (number, step) in steps.Index())
        {
            troubled = false;
            foreach (var wait in Carry(step)) yield return wait;
            if (troubled) Explain(number);
            if (step.HandOver)
            {
                Log.Info("By hand from now on.");
                Input.MovePointer(null);                 // the real mouse again
                FrameTime = null;
                Host.GiveToPlayer();
                yield break;
            }
            // Only a lost step ends the script early; after a plain error line the next step still
            // runs.
            if (!lost) continue;
            shotWanted = "lost";                        // what follows would only go astray
            yield return Wait.Until(() => shotWanted is null);
            break;
        }
        Host.Quit();
    }

    private IEnumerable<Wait> Carry(PlayStep step)
    {
        // Taken before the step acts, so that Hear and Reel also find lines that its own order or
        // key brought. Expect searches from the script's beginning.
        int heard = lines.Count;
        if (step.Until is { } name) foreach (var wait in WaitFor(name)) yield return wait;
        if (step.Aloud) Speakers.Open();
        if (step.Order is { } order) PlayOrders.CarryOut(order);
        if (step.Till is { } goal) foreach (var wait in TapTill(step.Press, step.TapTill, goal)) yield return wait;
        else if (step.Press != Key.None) foreach (var wait in Tap(step.Press)) yield return wait;
        if (step.Hold != Key.None) Input.Hold(step.Hold);
        if (step.Release != Key.None) Input.Release(step.Release);
        if (step.ClickOn is { } button) foreach (var wait in ClickOn(button)) yield return wait;
        if (step.Move is { } there) foreach (var wait in PointTo(FromFraction(there))) yield return wait;
        if (step.Click is { } point) foreach (var wait in ClickAt(FromFraction(point), Key.MouseLeft)) yield return wait;
        if (step.RightClick is { } other) foreach (var wait in ClickAt(FromFraction(other), Key.MouseRight)) yield return wait;
        if (step.Type is { } text) Input.Type(text);
        if (step.Stick is { } stick && !PlayedFingers.Steer(stick)) Input.Push(stick);
        // Beside shifts the goal: a place of (2, 0) beside a node at tile (10, 5) is (12, 5). When
        // that node is missing, PlaceOf sets lost, and Walk then ends without a step.
        if (step.Walk is { } place) foreach (var wait in Walk(step.Who, place + PlaceOf(step.Beside))) yield return wait;
        if (step.Reel is { } end) foreach (var wait in KeepReel(step, end, heard)) yield return wait;
        if (step.Hear is { } news) foreach (var wait in Listen(news, heard)) yield return wait;
        if (step.Wait > 0) yield return Wait.RealSeconds(step.Wait);
        if (step.Expect is { } expected && !Heard(expected)) Log.Error($"No log line says \"{expected}\".");
        if (step.Shot is null) yield break;
        if (step.Film == 0) shotWanted = step.Shot;
        // Film asks for a picture in each frame, and LooksAway is false while one is pending, so
        // these frames are drawn.
        if (step.Film > 0) FrameTime = Filming;
        for (int i = 0; i < step.Film; i++)
        {
            shotWanted = $"{step.Shot}_{i:000}";
            yield return Wait.NextFrame;
        }
        FrameTime = Playing;
        yield return Wait.Until(() => shotWanted is null);
    }

    /// <summary>For whoever has nothing but this output.</summary>
    private void Explain(int step)
    {
        int line = (int)((YamlSequenceNode)ContentReader.ParseFile(script)!)[step].Start.Line;
        string[] last;
        lock (lines) last = [.. lines.TakeLast(TellingLines)];
        string text = $"{script}:{line}: {File.ReadLines(script).ElementAt(line - 1)}\nOpen windows: {PlayOrders.OpenWindows()}\nThe log said last:\n\t{string.Join("\n\t", last)}";
        Console.Error.WriteLine(Log.ToLine(text, LogLevel.Information, null));
    }

    /// <summary>
    /// The error line makes Hear set the exit code and has Play call Explain; lost then stops the
    /// script.
    /// </summary>
    private static void Lose(string complaint)
    {
        Log.Error(complaint);
        lost = true;
    }

    private static IEnumerable<Wait> WaitFor(string name)
    {
        var limit = new Limit(LongestWait);
        while (Scenes.FindNode(name) is null && !limit.Passed) yield return Wait.NextFrame;
        if (Scenes.FindNode(name) is null) Lose($"There is still no \"{name}\" after {LongestWait} seconds.");
    }

    /// <summary>Who is held up steps aside for a moment, to one side and then to the other: people stand about.</summary>
    private IEnumerable<Wait> Walk(string who, Vector2 goal)
    {
        var limit = new Limit(LongestWalk);
        var (last, side, heldUp) = (Vector2.Zero, 1, 0f);
        Wayfinder? finder = null;
        while (Scenes.FindNode(who) is { } walker && !limit.Passed && !lost)
        {
            PlayOrders.ClearTheWay();
            var at = walker.Position / Physics.Tile;
            if (Vector2.Distance(at, goal) < Near) break;
            finder ??= new Wayfinder(at, goal);
            var way = finder.Next(at) - at;
            // Progress resets heldUp only until it has passed Patience. From then on it just
            // grows, so a sidestep lasts from about 0.3 to 0.9 seconds even though the walker
            // moves again.
            heldUp = heldUp < Patience && Vector2.Distance(at, last) > 0.01f ? 0 : heldUp + Time.UnscaledDelta;
            // A quarter turn: a way up, (0, 1), becomes (1, 0) to the right, and the next time
            // left, as side has changed its sign.
            if (heldUp > Patience) way = new Vector2(way.Y, -way.X) * side;
            bool anew = heldUp > Patience * 3;          // a thumb, too, has to be laid down anew after a scene
            if (anew) (heldUp, side, finder) = (0, -side, new Wayfinder(at, goal, walker));
            last = at;
            Push(anew ? Vector2.Zero : way);
            yield return Wait.NextFrame;
        }
        Push(Vector2.Zero);
        if (limit.Passed) Lose($"\"{who}\" does not come to {goal}, but stands at {Scenes.FindNode(who)?.Position / Physics.Tile}.");
    }

    private static Vector2 PlaceOf(string? name)
    {
        if (name is null) return Vector2.Zero;
        if (Scenes.FindNode(name) is { } node) return node.Position / Physics.Tile;
        Lose($"There is no \"{name}\" to walk to.");
        return Vector2.Zero;
    }

    private void Push(Vector2 way)
    {
        if (byKeys)
        {
            HoldWalkingKeys(way);
            return;
        }
        // Weaker near the goal, but at least 0.4: a way of 0.1 tiles gives 0.4, 0.3 gives 0.6, and
        // half a tile or more gives the full push. Zero is kept apart because normalizing it gives
        // NaN.
        var push = way == Vector2.Zero ? way : Vector2.Normalize(way) * Math.Clamp(way.Length() * 2, 0.4f, 1);
        if (!PlayedFingers.Steer(push)) Input.Push(push);
    }

    private static void HoldWalkingKeys(Vector2 way)
    {
        // The threshold, 0.078, lies below Near divided by the square root of 2, about 0.085, so a
        // way longer than Near holds at least one key even on a diagonal. A zero way releases all
        // four.
        foreach (var (key, there) in WalkingKeys)
            if (Vector2.Dot(way, there) > Near * 0.65f) Input.Hold(key);
            else Input.Release(key);
    }

    private IEnumerable<Wait> Listen(string news, int since)
    {
        var limit = new Limit(LongestWait);
        while (!Heard(news, since) && !limit.Passed) yield return Wait.NextFrame;
        if (limit.Passed) Lose($"For {LongestWait} seconds no log line said \"{news}\".");
    }

    private IEnumerable<Wait> ClickOn(string name)
    {
        foreach (var wait in WaitFor(name)) yield return wait;
        if (Scenes.FindNode(name) is not { } node) yield break;
        if (node.GetAbove<InterfaceRoot>() is not { } root)
        {
            Log.Error($"\"{name}\" is no part of the interface.");
            yield break;
        }
        // Without a Box the node's own origin is clicked.
        var middle = root.ToScreen(node.ToWorld(node.GetBelow<Box>()?.Area.Center ?? Vector2.Zero));
        foreach (var wait in ClickAt(middle, Key.MouseLeft)) yield return wait;
    }

    /// <summary>
    /// In a window of 1280x720, (0.5, 0.25) is the pixel (640, 180), counted from the lower left.
    /// </summary>
    private static Vector2 FromFraction(Vector2 point) => point * new Vector2(Screen.Width, Screen.Height);

    /// <summary>Hovering comes before clicking.</summary>
    private static IEnumerable<Wait> PointTo(Vector2 place)
    {
        Input.MovePointer(place);
        yield return Wait.RealSeconds(0.1f);
    }

    private IEnumerable<Wait> ClickAt(Vector2 place, Key button) => HostProfile.IsPhone ? Touch(place) : PointTo(place).Concat(Tap(button));

    /// <summary>
    /// The second pause leaves Act time to send the finger's end; a later touch then gets a new
    /// finger with a new id.
    /// </summary>
    private static IEnumerable<Wait> Touch(Vector2 place)
    {
        PlayedFingers.Put(Fingertip, place);
        yield return Wait.RealSeconds(0.08f);
        PlayedFingers.Lift(Fingertip);
        yield return Wait.RealSeconds(0.08f);
    }

    private IEnumerable<Wait> Tap(Key key)
    {
        // A mouse button leaves byKeys alone, so a click between two walks doesn't change how the
        // second is steered.
        if (key < Key.MouseLeft) byKeys = true;
        else if (key >= Key.PadA) byKeys = false;
        Input.Hold(key);
        yield return Wait.RealSeconds(0.08f);
        Input.Release(key);
        yield return Wait.RealSeconds(0.08f);
    }

    private IEnumerable<Wait> TapTill(Key key, Vector2? point, string name)
    {
        var limit = new Limit(LongestWait);
        // Looks before the first press, so nothing is pressed when the node is already there. The
        // pause after each press gives the game time to show it.
        while (Scenes.FindNode(name) is null && !limit.Passed)
        {
            foreach (var wait in point is { } place ? ClickAt(FromFraction(place), Key.MouseLeft) : Tap(key)) yield return wait;
            yield return Wait.RealSeconds(Unhurried);
        }
        if (Scenes.FindNode(name) is null) Lose($"{key} was pressed for {LongestWait} seconds, and there is still no \"{name}\".");
    }

    /// <summary>
    /// A start equal to the count is allowed and finds nothing, as when a step has brought no line
    /// yet.
    /// </summary>
    private bool Heard(string text, int since = 0)
    {
        lock (lines) return lines.FindIndex(since, line => line.Contains(text)) >= 0;
    }

    /// <summary>Time is up when the game's clock says so, and the real one too: loading takes as long as it takes.</summary>
    private readonly struct Limit(float seconds)
    {
        /// <summary>
        /// Both clocks start here. When the game runs ten times as fast, 120 of its seconds pass in
        /// 12 real ones, and the wait still lasts 120 real seconds.
        /// </summary>
        private readonly double played = Time.UnscaledNow + seconds, real = Time.Real + seconds;

        public bool Passed => Time.UnscaledNow > played && Time.Real > real;
    }
}
