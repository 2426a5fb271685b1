/*
 * Keeps one dictionary from names to sprites for the whole program. The first Get or All fills it
 * through ReadAll, which hands each file to ReadAtlas; it then answers lookups until Forget drops
 * it, and the next request reads everything again.
 */
using System.Numerics;
using YamlDotNet.RepresentationModel;

namespace Hollowmere.Engine;

/// <summary>All sprites of all atlases, by name. The atlases' descriptions are read on first use, their pictures when drawn.</summary>
public static class Sprites
{
    private static Dictionary<string, Sprite>? all;

    internal static void Register()
    {
        Resources.Room("sprites", ".yaml", file => file);
        Resources.Provide(Get);
    }

    public static Sprite? Get(string name) => (all ??= ReadAll()).GetValueOrDefault(name);

    public static IEnumerable<Sprite> All => (all ??= ReadAll()).Values;

    internal static void Forget() => all = null;

    private static Dictionary<string, Sprite> ReadAll()
    {
        var found = new Dictionary<string, Sprite>();
        foreach (var file in Resources.InRoom("sprites"))
        {
            // A failing atlas is logged and the others still load; sprites it added before the
            // error stay in found.
            try { ReadAtlas(file, found); }
            catch (ContentException error) { Log.Error(error.Message); }
            catch (Exception error) { Log.Error($"{file.Path}: {error.Message}"); }
        }
        return found;
    }

    private static void ReadAtlas(ResourceFile file, Dictionary<string, Sprite> found)
    {
        var reader = new ContentReader(file.Path);
        var texture = Texture.FromFile(file.Beside(".png"));
        if (reader.Parse() is not YamlMappingNode top || !top.Children.TryGetValue("sprites", out var list)) return;
        foreach (var (key, value) in ((YamlMappingNode)list).Children)
        {
            string name = ((YamlScalarNode)key).Value!;
            // An entry is either the six numbers themselves or a map that has them under "rect".
            var rect = value is YamlMappingNode map ? map.Children["rect"] : value;
            var v = (float[])reader.ReadValue(rect, typeof(float[]))!;
            // For instance 0, 16, 32, 48, 16, 48 is a piece 32 wide and 48 high at (0, 16),
            // standing on the middle of its lower edge.
            if (v.Length != 6) throw new ContentException(file.Path, value, $"sprite \"{name}\" needs x, y, width, height and the pivot's x and y");
            var border = value is YamlMappingNode m && m.Children.TryGetValue("border", out var edges) ? (Vector4)reader.ReadValue(edges, typeof(Vector4))! : default;
            // The first sprite of a name stays, across atlases too, as they share found.
            if (!found.TryAdd(name, new(name, texture, new(v[0], v[1], v[2], v[3]), new(v[4], v[5]), border)))
                reader.Report(value, $"sprite \"{name}\" exists already");
        }
    }
}
