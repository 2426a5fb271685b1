using System.Globalization;

namespace Hollowmere.Engine;

/// <summary>One thing a figure does: pictures in a row, and what happens meanwhile. All times are counted in frames.</summary>
public sealed class AnimationState
{
    /// <summary>Names of sprites, separated by commas. "walk_0..3" means four, "stand_0 x5" is shown five times, "{facing}" is a word chosen by parameters.</summary>
    public string Frames = "";

    public float Fps = 8;
    public bool Loop = true;

    /// <summary>In frames, where it is not simply the number of pictures.</summary>
    public float? Length;

    public List<AnimationEvent> Events = [];

    /// <summary>Move the picture's node while the state plays: x, y, rotation and scale beside where it rests, and alpha. Time runs from 0 to 1.</summary>
    public Dictionary<Track, Curve> Curves = [];

    /// <summary>Objects that are told of beginning, each frame and end: <c>[!DyingState { Fast: true }]</c>.</summary>
    public List<StateBehaviour> Behaviours = [];

    public List<Transition> Ways = [];

    public string Name { get; private set; } = "";

    /// <summary>In seconds, at normal speed.</summary>
    public float Seconds => FrameCount / Fps;

    internal float FrameCount { get; private set; }

    /// <summary>Its curves carry the picture's node to and fro.</summary>
    internal bool Moves { get; private set; }

    private Choice[] choices = [];
    private Sprite?[][] pictures = [];      // for each combination of choices, filled when first shown

    /// <summary>Takes the place of a state that it differs from: its ways come first, and its pictures if it has any.</summary>
    internal AnimationState Instead(AnimationState old)
    {
        if (Frames == "") (Frames, Fps, Loop, Length, Events, Curves) = (old.Frames, old.Fps, old.Loop, old.Length, old.Events, old.Curves);
        Ways.AddRange(old.Ways);
        Behaviours.AddRange(old.Behaviours);
        return this;
    }

    internal void Link(StateMachine machine, string name)
    {
        Name = name;
        if (Fps <= 0) throw new InvalidDataException($"\"{name}\" needs more than {Fps} frames a second");
        choices = [.. machine.Choices.Where(c => Frames.Contains($"{{{c.Key}}}")).Select(c => c.Value)];
        pictures = new Sprite?[choices.Aggregate(1, (n, c) => n * c.Words.Length)][];
        FrameCount = Length ?? Math.Max(FrameNames(machine, 0).Count, 1);
        if (FrameCount <= 0) throw new InvalidDataException($"\"{name}\" needs more than {FrameCount} frames");
        Moves = Curves.ContainsKey(Track.X) || Curves.ContainsKey(Track.Y);
        Events.Sort(static (a, b) => a.Frame.CompareTo(b.Frame));
        foreach (var way in Ways) way.Link(machine, name);
    }

    /// <summary>The picture for a frame, by the parameters' present values; null when the state has none.</summary>
    internal Sprite? PictureAt(double frame, StateMachine machine, float[] values)
    {
        if (Frames.Length == 0) return null;
        int combination = 0;
        foreach (var choice in choices) combination = combination * choice.Words.Length + choice.Pick(values);
        var row = pictures[combination] ??= [.. FrameNames(machine, combination).Select(FindSprite)];
        int index = (int)frame;
        return row.Length == 0 ? null : row[Loop ? index % row.Length : Math.Min(index, row.Length - 1)];
    }

    private Sprite? FindSprite(string name)
    {
        if (Sprites.Get(name) is { } sprite) return sprite;
        Log.Error($"The animation state \"{Name}\" shows a sprite \"{name}\" that is not there.");
        return null;
    }

    private List<string> FrameNames(StateMachine machine, int combination)
    {
        string text = Frames;
        for (int i = choices.Length - 1; i >= 0; i--)
        {
            string key = machine.Choices.First(c => ReferenceEquals(c.Value, choices[i])).Key;
            text = text.Replace($"{{{key}}}", choices[i].Words[combination % choices[i].Words.Length]);
            combination /= choices[i].Words.Length;
        }
        return [.. text.Split(',', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries).SelectMany(Expand)];
    }

    /// <summary>"walk_0..3" becomes walk_0, walk_1, walk_2 and walk_3; "3..0" runs backwards.</summary>
    private static IEnumerable<string> Expand(string name)
    {
        if (name.LastIndexOf(" x", StringComparison.Ordinal) is > 0 and var end)
        {
            int times = int.Parse(name[(end + 2)..], CultureInfo.InvariantCulture);
            return Enumerable.Repeat(Expand(name[..end]), times).SelectMany(static names => names);
        }
        int dots = name.IndexOf("..", StringComparison.Ordinal);
        if (dots < 0) return [name];
        int digits = dots;
        while (digits > 0 && char.IsAsciiDigit(name[digits - 1])) digits--;
        int from = int.Parse(name[digits..dots], CultureInfo.InvariantCulture), to = int.Parse(name[(dots + 2)..], CultureInfo.InvariantCulture);
        return Enumerable.Range(0, Math.Abs(to - from) + 1).Select(i => name[..digits] + (from + Math.Sign(to - from) * i).ToString(CultureInfo.InvariantCulture));
    }
}

public enum Track { X, Y, Rotation, Scale, Alpha }
