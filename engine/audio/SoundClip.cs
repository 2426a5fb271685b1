using System.Buffers.Binary;
using Raylib_cs;

namespace Hollowmere.Engine;

/// <summary>
/// A sound file. Its length is known at once; its samples are unpacked in the background when somebody is to hear them.
/// Short clips then stay, long ones go when nobody plays them any more.
/// </summary>
public sealed class SoundClip
{
    private const float LongSeconds = 8;
    private const int MostFrames = 1 << 28;         // more than an hour
    private const int MostRooms = 2;

    /// <summary>What long clips have left. The music changes with every place, and each piece fills many megabytes.</summary>
    private static readonly List<short[]> Rooms = [];

    private readonly string? path;
    private readonly Lock gate = new();
    private int players;
    private bool unwanted;
    private volatile bool loading;
    private volatile short[]? samples;

    private SoundClip(string? path, string name, int rate, int channels, long frames) =>
        (this.path, Name, Rate, Channels, Frames) = (path, name, rate, channels, (int)frames);

    /// <summary>A clip from memory.</summary>
    public SoundClip(string name, short[] samples, int channels = 1) : this(null, name, Mixer.Rate, channels, samples.Length / channels) =>
        this.samples = samples;

    public string Name { get; }
    public int Rate { get; }
    public int Channels { get; }
    public int Frames { get; }
    public float Seconds => Frames / (float)Rate;
    public bool IsLong => Seconds > LongSeconds;

    /// <summary>Somebody plays it, though perhaps no device is open yet.</summary>
    internal bool IsPlayed
    {
        get { lock (gate) return players > 0; }
    }

    /// <summary>Null until they are unpacked.</summary>
    public short[]? Samples => samples;

    /// <summary>Reads the first and the last page of an Ogg Vorbis file; null when it is none.</summary>
    public static SoundClip? Open(string path)
    {
        if (!File.Exists(path)) return null;
        using var file = File.OpenRead(path);
        Span<byte> start = stackalloc byte[48];
        if (file.ReadAtLeast(start, 48, throwOnEndOfStream: false) < 48 || !start[29..35].SequenceEqual("vorbis"u8)) return null;
        var end = new byte[Math.Min(file.Length, 1 << 16)];
        file.Seek(-end.Length, SeekOrigin.End);
        file.ReadExactly(end);
        int page = end.AsSpan().LastIndexOf("OggS"u8);
        if (page < 0 || OggPages.SizeOf(end.AsSpan(page)) == 0) return null;
        int channels = start[39], rate = BinaryPrimitives.ReadInt32LittleEndian(start[40..]);
        long frames = BinaryPrimitives.ReadInt64LittleEndian(end.AsSpan(page + 6));
        return rate > 0 && frames is > 0 and < MostFrames && channels is 1 or 2 ? new SoundClip(path, Path.GetFileNameWithoutExtension(path), rate, channels, frames) : null;
    }

    internal void Hold()
    {
        lock (gate) (players, unwanted) = (players + 1, false);
        if (Speakers.AreOpen) Load();
    }

    internal void Release()
    {
        lock (gate)
        {
            unwanted = --players == 0;
            LetGo();
        }
    }

    /// <summary>When the last one stops, or later when he stopped while it was still being unpacked.</summary>
    private void LetGo()
    {
        if (!unwanted || !IsLong || loading || path is null || samples is not { } room) return;
        samples = null;
        lock (Rooms) if (Rooms.Count < MostRooms) Rooms.Add(room);
    }

    /// <summary>Silence, at least as long as the clip.</summary>
    private short[] FindRoom()
    {
        int size = Frames * Channels;
        if (!IsLong) return new short[size];
        lock (Rooms)
        {
            if (Rooms.Find(room => room.Length >= size) is not { } found)
            {
                Rooms.Clear();                      // too small for this one, and so for others
                return new short[size];
            }
            Rooms.Remove(found);
            Array.Clear(found);
            return found;
        }
    }

    /// <summary>Begins to unpack the samples, if that has not happened yet.</summary>
    public void Load()
    {
        if (MayBegin()) ThreadPool.UnsafeQueueUserWorkItem(static clip => clip.Unpack(), this, preferLocal: false);
    }

    /// <summary>The same on the caller's thread.</summary>
    internal void LoadHere()
    {
        if (MayBegin()) Unpack();
    }

    private bool MayBegin() => samples is null && !Interlocked.Exchange(ref loading, true);

    private void Unpack()
    {
        var unpacked = FindRoom();
        try
        {
            var file = File.ReadAllBytes(path!);
            if (OggPages.AreWhole(file)) Decode(file, unpacked);
            else Log.Error($"{path}: is damaged, so it stays silent.");
        }
        catch (Exception error) { Log.Error($"{path}: cannot be read, so it stays silent: {error.Message}"); }
        lock (gate)
        {
            (samples, loading) = (unpacked, false);
            LetGo();
        }
    }

    private unsafe void Decode(byte[] file, short[] unpacked)
    {
        var wave = Raylib.LoadWaveFromMemory(".ogg", file);
        if (wave.Data != null && wave.SampleSize == 16 && wave.Channels == Channels)
            new ReadOnlySpan<short>(wave.Data, Math.Min(Frames, (int)wave.SampleCount) * Channels).CopyTo(unpacked);
        else Log.Error($"{path}: cannot be unpacked, so it stays silent.");
        Raylib.UnloadWave(wave);
    }
}
