/*
 * Checks sounds, playlists, channels and the mixer without a device, by rendering buffers and
 * looking at the level they end on. The constructor swaps the global sound book for one whose
 * clips stay at the highest level, so the number heard is the product of the volumes involved. A
 * test plays something, moves time on with Headless and then calls Hear. Dispose puts the former
 * book back. The last tests read the game's real sound files instead.
 */
using System.Numerics;

namespace Hollowmere.Engine.Tests;

public class AudioTests : IDisposable
{
    /// <summary>
    /// Taken before the constructor's body replaces the global book, so that Dispose can return it.
    /// </summary>
    private readonly SoundBook ours = Audio.Book;

    public AudioTests()
    {
        FrameLoop.Reset();
        Audio.Book = new SoundBook
        {
            Groups =
            {
                ["knock"] = Group("a", "b", "c"),
                ["hum"] = Group("hum"),
                ["fanfare"] = Group("fanfare"),
            },
            Playlists = { ["music"] = new Playlist { Crossfade = 2 } },
            Snapshots = { ["under water"] = new() { [Channel.Music] = new ChannelLevel { Decibels = -20, CutOff = 200 } } },
        };
        // Its clip lasts only half a second, so whatever is heard of it later is heard because it
        // loops.
        Audio.Book.Groups["hum"].Loop = true;
        Audio.Book.Groups["fanfare"].Ducks = 0.5f;
        // The playlist lists no clips; the tests ask for these tunes by name, and so they must be
        // in the book.
        foreach (var tune in new[] { "day", "night" }) Audio.Book.Add(Steady(tune, seconds: 3));
    }

    public void Dispose()
    {
        FrameLoop.Reset();
        Audio.Book = ours;
    }

    /// <summary>Half a second of the highest level, so that what is heard is the volume.</summary>
    private static SoundClip Steady(string name, float seconds = 0.5f) =>
        new(name, [.. Enumerable.Repeat(short.MaxValue, (int)(seconds * Mixer.Rate))]);

    private static SoundGroup Group(params string[] clips) => new() { Sounds = [.. clips.Select(clip => Steady(clip))] };

    /// <summary>What a device would hear now.</summary>
    private static Vector2 Hear(int frames = 512)
    {
        var buffer = new float[frames * 2];
        Audio.Mixer.Render(buffer);
        return new(MathF.Round(buffer[^2], 2), MathF.Round(buffer[^1], 2));
    }

    [Fact]
    public void A_sound_lives_as_long_as_its_clip_and_its_handle_never_reaches_another()
    {
        var first = Audio.Play("knock");
        // The clip lasts 0.5 s: it still plays after 0.4 s and has ended after 0.6 s.
        Headless.Seconds(0.4f);
        Assert.True(first.IsPlaying);
        Headless.Seconds(0.2f);
        Assert.False(first.IsPlaying);
        var second = Audio.Play("knock");
        // An old handle must do nothing, even if the new sound has taken the place of the old one.
        first.Stop();
        first.Volume = 0;
        Assert.True(second.IsPlaying);
        Assert.Equal(1, second.Volume);
        // At double pitch the half second is over after 0.25 s.
        second.Pitch = 2;
        Headless.Seconds(0.3f);
        Assert.False(second.IsPlaying);
        // An empty handle and an unknown name must be harmless too.
        default(Playing).Stop();
        Assert.False(Audio.Play("no such sound").IsPlaying);
    }

    [Fact]
    public void Variations_never_come_twice_in_a_row_and_all_come()
    {
        var group = Audio.Book.Groups["knock"];
        var heard = Enumerable.Range(0, 60).Select(_ => group.Pick(null)!.Name).ToList();
        // Compares every pick with the one after it, 59 pairs in all.
        Assert.DoesNotContain(heard.Zip(heard.Skip(1)), pair => pair.First == pair.Second);
        Assert.Equal(3, heard.Distinct().Count());
        Assert.Equal("b", group.Pick("b")!.Name);
    }

    [Fact]
    public void Loops_go_on_until_they_are_stopped_by_name_also_while_the_game_stands_still()
    {
        // Game time stands still, so only sounds and fades that run on another clock get any
        // further here.
        Time.Scale = 0;
        var hum = Audio.Play("hum");
        Headless.Seconds(2);
        Assert.True(Audio.IsPlaying("hum"));
        Assert.Equal(new(1, 1), Vector2.Round(Hear()));
        Audio.SetVolume("hum", 0.2f, seconds: 1);
        // Halfway from 1 to 0.2 is 0.6.
        Headless.Seconds(0.5f);
        Assert.Equal(new(0.6f, 0.6f), Hear());
        Audio.Stop("hum", seconds: 1);
        Headless.Seconds(0.8f);
        Assert.False(hum.IsPlaying);
        Assert.InRange(Hear().X, 0.01f, 0.1f);                 // fading, though nobody can reach it any more
        // 1.1 s after the stop the fade of one second is over.
        Headless.Seconds(0.3f);
        Assert.Equal(Vector2.Zero, Hear());
    }

    [Fact]
    public void Placed_sounds_fade_with_the_distance_and_come_from_their_side()
    {
        (Audio.Near, Audio.Far) = (100, 300);
        // Distances count from this node, which stands at the origin: 200 lies halfway between
        // near and far, and to the right.
        Audio.Listener = Node.Create("ears");
        var hum = Audio.Play("hum", volume: 0.5f, place: new(200, 0));
        var right = Hear();
        Assert.True(right.Y > right.X && right.X > 0, $"{right}");
        // 50 is nearer than Near and on neither side, so both ears get the full 0.5.
        hum.Place = new(0, 50);
        Headless.Frames(1);
        Assert.Equal(new(0.5f, 0.5f), Hear());
        // Now the sound is 350 away, beyond Far. It falls silent but goes on playing, and so can
        // be heard again later.
        Audio.Listener!.Position = new(0, 400);
        Headless.Frames(1);
        Hear();
        Assert.Equal(Vector2.Zero, Hear());
        Assert.True(hum.IsPlaying);
    }

    [Fact]
    public void Playlists_melt_one_piece_into_the_next_and_can_pause()
    {
        var music = Audio.Playlist("music");
        music.Play("day");
        // The tune lasts 3 s, so after 10 s it has begun again several times.
        Headless.Seconds(10);
        Assert.Equal("day", music.Current);
        music.Play("night");
        Headless.Seconds(1);
        Assert.Equal("night", music.Current);
        // One second into a crossfade of two, both tunes sound. Together they must stay near full
        // level, without a hole in the middle.
        Assert.InRange(Hear().X, 0.8f, 1);                      // half and half
        music.FadeTo(0, 2);
        Headless.Seconds(2);
        Hear();
        Assert.Equal(Vector2.Zero, Hear());
        Assert.True(music.IsPlaying);
        // Full volume again at once, so that the silence which follows comes from the pause alone.
        music.FadeTo(1, 0);
        music.Paused = true;
        Headless.Frames(1);
        Hear();
        Assert.Equal((Vector2.Zero, "night"), (Hear(), music.Current));
        Audio.StopPlaylists();
        Assert.Null(music.Current);
    }

    [Fact]
    public void Channels_have_volumes_make_room_and_follow_snapshots()
    {
        Audio.Playlist("music").Play("day");
        Audio.Of(Channel.Music).Volume = 50;
        Headless.Frames(1);
        Hear();
        // The first buffer after the change is thrown away; the level is judged on the next.
        Assert.Equal(0.5f, Hear().X);
        // Half the amplitude is 20 * log10(0.5), about -6.02 decibels.
        Assert.Equal(-6, Audio.Of(Channel.Music).Decibels, 0.1f);

        Audio.Master.Decibels = MixerChannel.Silence;
        Headless.Frames(1);
        Assert.Equal(0, Hear().X);
        Audio.Master.Volume = 100;

        // Played at volume 0, it adds nothing itself and only its ducking is heard: 0.5 * 0.5 =
        // 0.25.
        var fanfare = Audio.Play("fanfare", volume: 0);
        Headless.Seconds(0.2f);
        Assert.Equal(0.25f, Hear().X);
        fanfare.Stop();
        Headless.Seconds(2);
        Assert.Equal(0.5f, Hear().X);

        Assert.False(Audio.TransitionTo("on the moon", 1));
        Assert.True(Audio.TransitionTo("under water", 1));
        Headless.Seconds(1.1f);
        // -20 decibels is a tenth, and the channel's own volume still counts: 0.5 * 0.1 = 0.05.
        // The low-pass doesn't alter this, as a steady level has no high tones.
        Assert.Equal((0.05f, 200), (Hear().X, MathF.Round(Audio.Of(Channel.Music).HeardCutOff)));
    }

    [Fact]
    public void Muffling_takes_the_high_tones_and_leaves_the_low_ones()
    {
        // Gives the peak of a sine wave of level 1 after the filter, so the result is the share
        // that comes through. i / 2 is a whole-number division: both ears get the same sample. The
        // first 4000 values are skipped while the filter settles.
        static float Loudness(float hertz, float cutOff)
        {
            var stereo = new float[Mixer.Rate];
            for (int i = 0; i < stereo.Length; i++) stereo[i] = MathF.Sin(2 * MathF.PI * hertz * (i / 2) / Mixer.Rate);
            new LowPass().Apply(stereo, cutOff);
            return stereo.Skip(4000).Max();
        }
        Assert.InRange(Loudness(100, 900), 0.95f, 1);
        Assert.InRange(Loudness(5000, 900), 0, 0.08f);
        Assert.InRange(Loudness(15000, MixerChannel.Open), 0.95f, 1.01f);
    }

    [Fact]
    public void A_hundred_sounds_at_once_neither_fail_nor_leave_garbage()
    {
        // A hundred loops of level 0.1 would add up to 10, yet the samples at the end must lie
        // within -1 and 1.
        for (int i = 0; i < 100; i++) Audio.Play("hum", 0.1f);
        Headless.Frames(5);
        var buffer = new float[1024];
        long before = GC.GetAllocatedBytesForCurrentThread();
        // 100 steps of 0.016 s are 1.6 s, longer than a knock lasts, so sounds also end and make
        // room while memory is measured.
        for (int i = 0; i < 100; i++)
        {
            Audio.Play("knock", 0.5f);
            FrameLoop.Step(0.016f);
            Audio.Mixer.Render(buffer);
        }
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
        Assert.All(buffer, sample => Assert.InRange(sample, -1, 1));
    }

    [Fact]
    public void A_new_sound_is_heard_however_many_there_are()
    {
        // More sounds than may fit at once; the newest must get a place all the same.
        for (int i = 0; i < 100; i++) Audio.Play("knock", 0.1f);
        Headless.Frames(2);
        Assert.True(Audio.Play("fanfare").IsPlaying);
    }

    [Fact]
    public void The_games_own_sounds_are_all_there()
    {
        var errors = new List<string>();
        // Reading reports mistakes to the log and doesn't throw, so the errors are gathered here.
        void Listen(string text, LogLevel level, string? stack) { if (level == LogLevel.Error) errors.Add(text); }
        Log.Written += Listen;
        var book = SoundBook.Read(Path.Combine(Resources.Root, "sounds"));
        foreach (var tune in book.Playlists.Values.SelectMany(playlist => playlist.Clips)) Assert.NotNull(book.Find(tune));
        Log.Written -= Listen;
        Assert.Empty(errors);
        Assert.NotEmpty(book.Groups);
        Assert.InRange(book.Find("main")!.Seconds, 60, 121);
    }

    [Fact]
    public void Music_that_has_begun_before_a_slow_device_opens_is_heard_from_then_on()
    {
        Audio.Book.Add(SoundClip.Open(Path.Combine(Resources.Root, "sounds", "main.ogg"))!);
        Audio.Playlist("music").Play("main");
        Headless.Seconds(3);
        // The clip is opened but not unpacked: the playlist runs, though there is nothing to hear
        // yet.
        Assert.Equal(Vector2.Zero, Hear());
        Audio.Book.Load();
        Assert.True(SpinWait.SpinUntil(() => Hear() != Vector2.Zero, TimeSpan.FromMinutes(1)));       // it is unpacked meanwhile
    }

    [Fact]
    public void A_damaged_file_stays_silent_and_harms_nobody()
    {
        var whole = File.ReadAllBytes(Path.Combine(Resources.Root, "sounds", "anvil_1.ogg"));
        string file = Path.GetTempFileName();
        // A fixed seed, so the damage is the same in every run.
        var random = new Random(3);
        try
        {
            Assert.Contains(Unpack(whole)!, sample => sample != 0);
            for (int i = 0; i < 60; i++)
            {
                // Every tenth file is cut short, possibly to nothing; the others keep their
                // length. XOR with 1 to 255 always alters the byte it meets.
                var damaged = i % 10 == 0 ? whole[..random.Next(whole.Length)] : [.. whole];
                for (int k = 0; k < 3 && damaged.Length > 0; k++) damaged[random.Next(damaged.Length)] ^= (byte)random.Next(1, 256);
                // Either the file isn't opened at all or the whole clip is silent; a clip that is
                // partly right counts as a failure.
                if (Unpack(damaged) is { } samples) Assert.DoesNotContain(samples, sample => sample != 0);
            }
        }
        finally { File.Delete(file); }

        // Gives null if the file can't be opened. Otherwise it waits for the samples, which
        // needn't be there when Load returns; a clip that can't be unpacked must get samples too,
        // or the wait wouldn't end.
        short[]? Unpack(byte[] bytes)
        {
            File.WriteAllBytes(file, bytes);
            var clip = SoundClip.Open(file);
            clip?.Load();
            while (clip is { Samples: null }) Thread.Sleep(1);
            return clip?.Samples;
        }
    }
}
