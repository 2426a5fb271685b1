/*
 * Interleaves the channels as 16-bit samples and pipes them into an encoder process, which writes
 * the file itself; a non-zero exit becomes an IOException carrying the encoder's error text.
 */
using System.Diagnostics;
using System.Globalization;

namespace Hollowmere.Studio.Sound;

/// <summary>Writes Ogg Vorbis through <c>oggenc</c> (Debian: vorbis-tools). The same sound gives the same bytes.</summary>
public static class OggFile
{
    public static void Write(string path, Recording recording, float quality)
    {
        int channels = recording.Right is null ? 1 : 2;
        var start = new ProcessStartInfo("oggenc")
        {
            RedirectStandardInput = true,
            RedirectStandardError = true,
            ArgumentList =
            {
                "--quiet", "--raw", "--raw-bits", "16", "--raw-rate", $"{Signal.Rate}", "--raw-chan", $"{channels}",
                "--serial", "1", "--quality", quality.ToString(CultureInfo.InvariantCulture), "--output", path, "-",
            },
        };
        using var encoder = Process.Start(start)!;
        // Disposing the writer closes the encoder's input, which tells it that the sound is over;
        // waiting for its exit any earlier would never end.
        using (var raw = new BinaryWriter(encoder.StandardInput.BaseStream))
            for (int i = 0; i < recording.Left.Samples.Length; i++)
            {
                raw.Write(Whole(recording.Left.Samples[i]));
                if (recording.Right is { } right) raw.Write(Whole(right.Samples[i]));
            }
        encoder.WaitForExit();
        if (encoder.ExitCode != 0) throw new IOException(encoder.StandardError.ReadToEnd());
    }

    /// <summary>
    /// Clamping comes first because a louder sample would not fit a short; -1 becomes -32767.
    /// </summary>
    private static short Whole(float sample) => (short)MathF.Round(Math.Clamp(sample, -1, 1) * short.MaxValue);
}
