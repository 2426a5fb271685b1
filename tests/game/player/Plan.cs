using YamlDotNet.Serialization;
using YamlDotNet.Serialization.NamingConventions;

namespace Hollowmere.Tests;

/// <summary>
/// What he knows of the way: for each errand on his list what to do for it, and what he does on any day besides. A deed is a
/// word of <see cref="Deeds"/> and what it is about: "have gravecross_wood".
/// </summary>
internal sealed class Plan
{
    public Dictionary<string, List<string>> Errands { get; set; } = [];
    public List<string> EveryDay { get; set; } = [];

    public static Plan Read(string file) =>
        new DeserializerBuilder().WithNamingConvention(UnderscoredNamingConvention.Instance).Build().Deserialize<Plan>(File.ReadAllText(Path.Combine(AppContext.BaseDirectory, "player", file)));
}
