/*
 * Keeps an animator's parameters as a list of name, kind and value, which goes into the save as
 * JSON and comes back through FromJSON. The Set overloads go through Get, which finds or adds the
 * entry, so they make at most one per name and kind. The readers go by the name alone.
 */
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>What a character's animation was last told, to be told again after loading. The names are the file's.</summary>
public class SerializableAnimatorParameters
{
    public enum Kind
    {
        /// <summary>
        /// These numbers are stored in param_type and so in the save; with a changed one, Get would
        /// no longer match older entries.
        /// </summary>
        Float = 1,
        Int = 3,
        Bool = 4,
        Trigger = 9,
    }

    public class SerializableAnimatorParameter
    {
        public int int_v;
        public bool bool_v;
        public float float_v;
        public bool trigger_v;
        public int param_type;
        public string param_name = "";
    }

    public List<SerializableAnimatorParameter> pars = [];

    public SerializableAnimatorParameters()
    {
        Set("global_state", 0);
        Set("direction_angle", -90f);
    }

    public void Set(string name, int value) => Get(name, Kind.Int).int_v = value;
    public void Set(string name, bool value) => Get(name, Kind.Bool).bool_v = value;
    public void Set(string name, float value) => Get(name, Kind.Float).float_v = value;

    public bool HasParameter(string name) => pars.Exists(par => par.param_name == name);

    /// <summary>
    /// The first entry of that name counts, whatever its kind: one that was set as an int gives 0,
    /// as does a missing name.
    /// </summary>
    public float GetParameterFloat(string name) => pars.Find(par => par.param_name == name)?.float_v ?? 0;

    public string ToJSON() => PlainJson.Write(this);

    /// <summary>Replaces what a fresh record begins with.</summary>
    public static SerializableAnimatorParameters FromJSON(string? text) =>
        string.IsNullOrEmpty(text) ? new() : PlainJson.Read<SerializableAnimatorParameters>(text) ?? new();

    private SerializableAnimatorParameter Get(string name, Kind kind)
    {
        foreach (var known in pars) if (known.param_type == (int)kind && known.param_name == name) return known;
        var par = new SerializableAnimatorParameter { param_name = name, param_type = (int)kind };
        pars.Add(par);
        return par;
    }
}
