namespace Hollowmere.Studio.Sound;

/// <summary>Plays a tune on its instruments in its room. What still rings at the end rings on at the start.</summary>
public static class Performance
{
    public static Recording Of(Tune tune)
    {
        int length = Signal.Count((float)(tune.Beats * tune.BeatSeconds));
        Signal left = new(new float[length]), right = new(new float[length]);
        var played = tune.Notes.Select((note, i) => (note, i)).AsParallel().AsOrdered()
            .Select(x => (x.note, sound: PlayNote(tune, x.note, x.i)));
        foreach (var (note, sound) in played)
        {
            var (gain, pan) = tune.Mix.GetValueOrDefault(note.Instrument, (1, 0));
            float angle = (pan + 1) * MathF.PI / 4;
            // Nobody plays exactly on the beat.
            var chance = new Random(note.Key + (int)(note.At * 97));
            int start = (int)(note.At * tune.BeatSeconds * Signal.Rate) + chance.Next(500);
            for (int i = 0; i < sound.Samples.Length; i++)
            {
                int at = (start + i) % length;
                left.Samples[at] += sound.Samples[i] * gain * MathF.Cos(angle);
                right.Samples[at] += sound.Samples[i] * gain * MathF.Sin(angle);
            }
        }
        return InRoom(Clear(left), Clear(right), tune.Room, tune.RoomShare);
    }

    /// <summary>Strings and breath live above two thousand hertz, where small loudspeakers are weakest.</summary>
    private static Signal Clear(Signal loop) => loop + loop.Twice.HighPass(2000).SecondHalf * 1.4f;

    /// <summary>Puts a loop into a room.</summary>
    public static Recording InRoom(Signal left, Signal right, Room room, float share)
    {
        var echo = room.Echo(left.Twice, right.Twice);
        return new(left + echo.Left.SecondHalf * share, right + echo.Right!.SecondHalf * share);
    }

    private static Signal PlayNote(Tune tune, Note note, int index)
    {
        var chance = new Random(index * 7919 + note.Key);
        float strength = (note.Accent ? 0.78f : 0.64f) + chance.NextSingle() * 0.12f;
        return Instrument.All[note.Instrument].Play(Mode.Hertz(note.Key), (float)(note.Beats * tune.BeatSeconds), strength, chance);
    }
}
