namespace Hollowmere.Engine;

/// <summary>
/// What a figure can do and when it changes from one thing to the next, as content: <c>animations/*.yaml</c>.
/// Any number of <see cref="Animator"/>s play it, each with its own parameters.
/// </summary>
[Shared]
public sealed class StateMachine
{
    /// <summary>The parameters of each kind with their first values.</summary>
    public Dictionary<string, int> Ints = [];
    public Dictionary<string, float> Floats = [];
    public Dictionary<string, bool> Bools = [];
    public List<string> Triggers = [];

    /// <summary>Words that stand in curly brackets in the states' frames, chosen by parameters: one state for all directions.</summary>
    public Dictionary<string, Choice> Choices = [];

    /// <summary>Another machine beside this one that it is a copy of, but for what it says itself: all people walk alike.</summary>
    public string Like = "";

    /// <summary>Words in curly brackets that are the same throughout, such as who it is.</summary>
    public Dictionary<string, string> Words = [];

    /// <summary>The first one is where it begins.</summary>
    public Dictionary<string, AnimationState> States = [];

    /// <summary>Transitions out of whatever state it is in. One's own to a state take the place of the copied ones.</summary>
    public List<Transition> Any = [];

    private readonly List<AnimatorParameter> parameters = [];
    private readonly Dictionary<string, int> places = [];

    public IReadOnlyList<AnimatorParameter> Parameters => parameters;

    internal AnimationState Start { get; private set; } = null!;

    /// <summary>The place of a parameter among the values; -1 when there is none of this name.</summary>
    internal int Find(string parameter) => places.GetValueOrDefault(parameter, -1);

    internal static void Register() => Resources.Room("animations", ".yaml", static file =>
    {
        var machine = Read(file.Path);
        machine.Link();
        return machine;
    });

    private static StateMachine Read(string path)
    {
        var machine = ContentReader.Read<StateMachine>(path);
        if (machine.Like == "") return machine;
        var copied = Read(Path.Combine(Path.GetDirectoryName(path)!, machine.Like + ".yaml"));
        foreach (var (name, word) in machine.Words) copied.Words[name] = word;
        foreach (var (name, value) in machine.Ints) copied.Ints[name] = value;
        foreach (var (name, value) in machine.Floats) copied.Floats[name] = value;
        foreach (var (name, value) in machine.Bools) copied.Bools[name] = value;
        copied.Triggers.AddRange(machine.Triggers.Except(copied.Triggers));
        foreach (var (name, choice) in machine.Choices) copied.Choices[name] = choice;
        foreach (var (name, state) in machine.States)
            copied.States[name] = copied.States.TryGetValue(name, out var old) ? state.Instead(old) : state;
        copied.Any.RemoveAll(way => machine.Any.Exists(own => own.To == way.To));
        copied.Any.InsertRange(0, machine.Any);
        return copied;
    }

    /// <summary>Connects what is said by names, and reports what leads nowhere. Needed after making one in code.</summary>
    public void Link()
    {
        foreach (var (name, value) in Ints) Add(name, ParameterType.Int, value);
        foreach (var (name, value) in Floats) Add(name, ParameterType.Float, value);
        foreach (var (name, value) in Bools) Add(name, ParameterType.Bool, value ? 1 : 0);
        foreach (var name in Triggers) Add(name, ParameterType.Trigger, 0);
        foreach (var state in States.Values) foreach (var (name, word) in Words) state.Frames = state.Frames.Replace($"{{{name}}}", word);
        if (States.Count == 0) throw new InvalidDataException("it has no states");
        Start = States.First().Value;
        foreach (var choice in Choices.Values) choice.Link(this);
        foreach (var (name, state) in States) state.Link(this, name);
        foreach (var transition in Any) transition.Link(this, "any");
    }

    internal AnimationState GetState(string name, string from) =>
        States.GetValueOrDefault(name) ?? throw new InvalidDataException($"\"{from}\" leads to a state \"{name}\" that is not there");

    private void Add(string name, ParameterType type, float start)
    {
        if (!places.TryAdd(name, parameters.Count)) throw new InvalidDataException($"there are two parameters \"{name}\"");
        parameters.Add(new(name, type, start));
    }
}

/// <summary>The numbers are those that saves store.</summary>
public enum ParameterType { Float = 1, Int = 3, Bool = 4, Trigger = 9 }

public sealed record AnimatorParameter(string Name, ParameterType Type, float Start);
