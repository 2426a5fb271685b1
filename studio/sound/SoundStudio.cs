/*
 * Renders effects and tunes to recordings, levels them and writes each as an .ogg file into one
 * folder. Effects run in parallel, which works because Effect.Record seeds a new Random from the
 * name and take, so the order of work does not change the sound. Tunes follow one after another,
 * in order of their paths.
 */
namespace Hollowmere.Studio.Sound;

/// <summary>Makes every file in <c>content/sounds</c>, or only those whose names begin with one of the given words.</summary>
public static class SoundStudio
{
    public static void Run(string content, string[] only)
    {
        string folder = Directory.CreateDirectory(Path.Combine(content, "sounds")).FullName;
        // Tests the effect's name without its take number: "crow" picks all the crow takes,
        // "crow_2" none of them.
        bool Wanted(string name) => only.Length == 0 || only.Any(name.StartsWith);

        // Math.Max keeps an effect with 0 variations in the list; an empty range would drop it.
        var effects = from effect in Effect.All
                      where Wanted(effect.Name)
                      from take in Enumerable.Range(1, Math.Max(1, effect.Variations))
                      select (name: effect.Variations == 0 ? effect.Name : $"{effect.Name}_{take}", effect, take);
        Parallel.ForEach(effects, x =>
            Save(folder, x.name, x.effect.Record(x.take).Levelled(loudness: 0.16f, peak: 0.85f), quality: 3));

        foreach (var file in Directory.GetFiles(Path.Combine(content, "..", "studio", "sound", "tunes"), "*.tune").Order())
        {
            string name = Path.GetFileNameWithoutExtension(file);
            if (!Wanted(name)) continue;
            var tune = new Tune(name, File.ReadAllText(file));
            Save(folder, name, Performance.Of(tune).Levelled(loudness: 0.2f, peak: 0.85f), quality: 2);
        }
    }

    private static void Save(string folder, string name, Recording recording, float quality)
    {
        OggFile.Write(Path.Combine(folder, name + ".ogg"), recording, quality);
        Console.WriteLine($"{name,-24} {recording.Left.Seconds,6:0.00} s   peak {recording.Peak:0.00}   loud {recording.Loudness:0.00}");
    }
}
