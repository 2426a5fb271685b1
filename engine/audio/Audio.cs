using System.Numerics;

namespace Hollowmere.Engine;

/// <summary>
/// Everything that is heard. Sounds are played by the names of their groups in <c>content/sounds/groups.yaml</c>, long
/// pieces by <see cref="Playlist"/>s. Without a device all of it goes on in silence, with the same lengths and fades.
/// It runs on real time: a game that stands still can be heard.
/// </summary>
public static class Audio
{
    private static readonly HashSet<string> Missing = [];
    private static SoundBook? book;

    static Audio() => FrameLoop.On(Moment.AfterLate, Update);

    public static Mixer Mixer { get; } = new();

    /// <summary>All that can be heard, by name.</summary>
    public static SoundBook Book
    {
        get { lock (Missing) return book ??= SoundBook.Read(Path.Combine(Resources.Root, "sounds")); }
        set => book = value;
    }

    public static MixerChannel Master => Mixer.Master;

    public static MixerChannel Of(Channel channel) => Mixer.Channels[(int)channel];

    /// <summary>Whose ears these are; placed sounds get quieter with the distance from here and come from their side.</summary>
    public static Node? Listener { get; set; }

    /// <summary>Up to here a placed sound is heard in full, in world units, and from <see cref="Far"/> on not at all.</summary>
    public static float Near { get; set; } = 336;
    public static float Far { get; set; } = 912;

    /// <param name="clip">One clip of the group; else one by chance, never the same twice in a row.</param>
    /// <param name="place">Where in the world it sounds; else everywhere.</param>
    public static Playing Play(string group, float volume = 1, string? clip = null, Vector2? place = null) =>
        Find(group) is { } found && found.Pick(clip) is { } picked
            ? Mixer.Start(picked, found, volume, found.PickPitch(), found.Loop, place)
            : default;

    /// <summary>Stops all that plays of a group, at once or with a fade.</summary>
    public static void Stop(string group, float seconds = 0)
    {
        if (Find(group) is { } found) Mixer.Stop(found, seconds);
    }

    /// <summary>A group's own volume, which it keeps: for what plays of it now and later.</summary>
    public static void SetVolume(string group, float volume, float seconds = 0) => Find(group)?.FadeTo(volume, seconds);

    public static bool IsPlaying(string group) => CountPlaying(group) > 0;

    /// <summary>How often a group sounds at once.</summary>
    public static int CountPlaying(string group) => Find(group) is { } found ? Mixer.Count(found) : 0;

    /// <summary>How loud the loudest of a group is played, before the group's own volume and any distance.</summary>
    public static float VolumeOf(string group) => Find(group) is { } found ? Mixer.VolumeOf(found) : 0;

    /// <summary>The playlist of this name; an unknown one is empty, but can play any clip.</summary>
    public static Playlist Playlist(string name)
    {
        if (Book.Playlists.TryGetValue(name, out var known)) return known;
        Log.Warning($"There is no playlist \"{name}\".");
        return Book.Playlists[name] = new Playlist();
    }

    public static void StopPlaylists(float seconds = 0)
    {
        foreach (var playlist in Book.Playlists.Values) playlist.Stop(seconds);
    }

    /// <summary>Moves all channels to the levels of a snapshot; false when there is none of this name.</summary>
    public static bool TransitionTo(string snapshot, float seconds)
    {
        if (!Book.Snapshots.TryGetValue(snapshot, out var levels)) return false;
        foreach (var channel in Enum.GetValues<Channel>())
            Of(channel).MoveTo(levels.GetValueOrDefault(channel) ?? new ChannelLevel(), seconds);
        return true;
    }

    private static SoundGroup? Find(string name)
    {
        if (Book.Groups.TryGetValue(name, out var group)) return group;
        if (name is not ("" or "[None]") && Missing.Add(name)) Log.Warning($"There is no sound \"{name}\".");
        return null;
    }

    private static void Update()
    {
        if (book is null) return;                           // nobody has made a sound yet
        float seconds = Time.UnscaledDelta;
        foreach (var group in book.Groups.Values) group.Level.Step(seconds);
        foreach (var playlist in book.Playlists.Values) playlist.Level.Step(seconds);
        Mixer.Update(seconds);
        if (!Speakers.AreOpen) Mixer.Skip(seconds);
    }

    /// <summary>Silence, and all levels as they were in the beginning.</summary>
    internal static void Reset()
    {
        Listener = null;
        Mixer.Reset();
        if (book is null) return;
        foreach (var group in book.Groups.Values) group.Level.Set(1);
        foreach (var playlist in book.Playlists.Values) playlist.Forget();
    }
}
