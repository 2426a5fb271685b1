namespace Hollowmere.Engine;

/// <summary>What <c>groups.yaml</c> says: the sounds, playlists and snapshots by name.</summary>
public sealed class SoundBook
{
    public Dictionary<string, SoundGroup> Groups = [];
    public Dictionary<string, Playlist> Playlists = [];
    public Dictionary<string, Dictionary<Channel, ChannelLevel>> Snapshots = [];

    private readonly Dictionary<string, SoundClip?> clips = [];
    private string folder = "";

    public static SoundBook Read(string folder)
    {
        var file = Path.Combine(folder, "groups.yaml");
        var book = File.Exists(file) ? ContentReader.Read<SoundBook>(file) : new SoundBook();
        book.folder = folder;
        foreach (var (name, group) in book.Groups)
        {
            if (group.Clips.Count == 0) group.Clips.Add(name);
            group.Sounds = [.. group.Clips.Select(book.Find).OfType<SoundClip>()];
        }
        return book;
    }

    /// <summary>Those that are known by now; more may be found while somebody goes through them on another thread.</summary>
    internal SoundClip[] Clips { get { lock (clips) return [.. clips.Values.OfType<SoundClip>()]; } }

    /// <summary>For a device that has just opened: all short sounds, and whatever long piece has begun without it.</summary>
    public void Load()
    {
        foreach (var clip in Clips)
        {
            if (!clip.IsLong) clip.LoadHere();
            else if (clip.IsPlayed) clip.Load();
        }
    }

    public void Add(SoundClip clip)
    {
        lock (clips) clips[clip.Name] = clip;
    }

    /// <summary>A clip by its file's name; one that is missing or broken is reported once.</summary>
    public SoundClip? Find(string name)
    {
        lock (clips)
        {
            if (clips.TryGetValue(name, out var known)) return known;
            var clip = SoundClip.Open(Path.Combine(folder, name + ".ogg"));
            if (clip is null) Log.Error($"There is no sound file \"{name}.ogg\" that can be read.");
            return clips[name] = clip;
        }
    }
}
