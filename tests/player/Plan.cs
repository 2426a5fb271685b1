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

    /// <summary>Who wants to be listened to, and when.</summary>
    public List<Appointment> Appointments { get; set; } = [];

    /// <summary>What he lives on, until noon.</summary>
    public List<string> Mornings { get; set; } = [];

    /// <summary>What follows once a day, however late he got up.</summary>
    public List<string> Graves { get; set; } = [];

    /// <summary>Technologies, each as soon as he can pay it; the first one first.</summary>
    public string Learns { get; set; } = "";

    /// <summary>What is done as soon as somebody has come to be buried, and what after all errands.</summary>
    public string Tidy { get; set; } = "";
    public List<string> Duties { get; set; } = [];
    public List<string> EveryDay { get; set; } = [];

    /// <summary>What somebody who is new here looks at on his way to an errand.</summary>
    public Dictionary<string, List<string>> Sights { get; set; } = [];

    /// <summary>In which minute the first hour should bring what his diary notes.</summary>
    public Dictionary<string, float> Minutes { get; set; } = [];

    /// <summary>On a day of the week, or on any.</summary>
    internal sealed class Appointment
    {
        public string Errand { get; set; } = "";
        public string Place { get; set; } = "";
        public int? Weekday { get; set; }
        public float From { get; set; }
        public float Until { get; set; }

        /// <summary>What he should have with him; without it he needn't go.</summary>
        public List<string> Bring { get; set; } = [];
        public string Talk { get; set; } = "";
    }

    /// <summary>What his own plan doesn't know he does as anybody would.</summary>
    public static Plan Read(string file)
    {
        var (plan, anybody) = (ReadOne(file), ReadOne("anybody.yaml"));
        foreach (var (errand, deeds) in anybody.Errands) plan.Errands.TryAdd(errand, deeds);
        plan.Appointments.AddRange(anybody.Appointments);
        return plan;
    }

    private static Plan ReadOne(string file) =>
        new DeserializerBuilder().WithNamingConvention(UnderscoredNamingConvention.Instance).Build().Deserialize<Plan>(File.ReadAllText(Path.Combine(AppContext.BaseDirectory, "plans", file)));
}
