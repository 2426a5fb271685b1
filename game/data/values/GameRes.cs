/*
 * Stores numbers by name and does the sums, checks and clean-up on them. The four fixed values sit
 * in fields and all others in two lists, where the same index holds a name and its value; Get and
 * Set choose between the two stores, and Add, Sub and Multiply go through them. ToAtomList
 * flattens both stores into one list for copying and arithmetic. Named entries that reach 0 stay
 * until RemoveZeroValues, which IsEmpty also calls.
 */
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// A bag of named numbers: the parameters of items and objects, costs, rewards and effects.
/// Every bag has hp, progress, money and durability; any other name enters it with its first value.
/// </summary>
#pragma warning disable CS0660, CS0661 // A bag changes, so it is compared with == but is never a key.
public sealed partial class GameRes : INamedNumbers, ISmartCustomSerialize
#pragma warning restore CS0660, CS0661
{
    /// <summary>
    /// IsZero uses this to decide which fixed values count at all; NEGLIGIBLE governs named entries
    /// and ALMOST_NOTHING the fixed values in IsEmpty. A named 0.00005 thus isn't zero to IsZero,
    /// yet RemoveZeroValues drops it.
    /// </summary>
    private const float ZERO = 0.00001f;
    private const double NEGLIGIBLE = 0.0001;
    private const float ALMOST_NOTHING = 0.001f;

    /// <summary>
    /// Adding or removing must touch both lists at the same index. Set keeps names unique,
    /// non-empty and apart from the fixed ones.
    /// </summary>
    [Content] private List<string> _res_type = [];
    [Content] private List<float> _res_v = [];
    [Content] private float _hp;
    [Content] private float _progress;
    [Content] private float _money;
    [Content] private float _durability;

    public GameRes()
    {
    }

    public GameRes(string stype, float value) => Set(stype, value);

    /// <summary>A copy without what is zero and with hp cut to a whole number; <see cref="Clone"/> keeps everything.</summary>
    public GameRes(GameRes r)
    {
        foreach (var atom in r.ToAtomList()) Add(atom);
    }

    public float hp { get => _hp; set => _hp = value; }
    public float progress { get => _progress; set => _progress = value; }
    public float money { get => _money; set => _money = value; }
    public float durability { get => _durability; set => _durability = value; }

    /// <summary>The names beside the four fixed ones.</summary>
    public List<string> Types => _res_type;

    /// <summary>
    /// default_value serves only a name that isn't in the lists: a stored 0 comes back as 0, and so
    /// does a fixed value of 0.
    /// </summary>
    public float Get(string stype, float default_value = 0)
    {
        if (IsFixed(stype)) return Fixed(stype);
        var index = _res_type.IndexOf(stype);
        return index < 0 ? default_value : _res_v[index];
    }

    public int GetInt(string stype) => (int)Get(stype);

    /// <summary>
    /// True for a fixed name even at 0, and for a named entry at 0 that hasn't been removed yet.
    /// </summary>
    public bool Has(string stype) => IsFixed(stype) || _res_type.Contains(stype);

    public void Set(string type, float value)
    {
        if (IsFixed(type))
        {
            Fixed(type) = value;
            return;
        }
        if (string.IsNullOrEmpty(type))
        {
            Log.Error($"A parameter needs a name; its value {value} is dropped");
            return;
        }
        var index = _res_type.IndexOf(type);
        if (index >= 0)
        {
            _res_v[index] = value;
            return;
        }
        _res_type.Add(type);
        _res_v.Add(value);
    }

    /// <summary>
    /// A missing name starts from 0 and is created, even when 0 is added.
    /// </summary>
    public void Add(string stype, float value) => Set(stype, Get(stype) + value);

    public void Sub(string stype, float value) => Add(stype, 0 - value);

    public void Add(GameResAtom game_res_atom)
    {
        if (game_res_atom.IsNotEmpty()) Add(game_res_atom.type, game_res_atom.value);
    }

    public void Sub(GameResAtom game_res_atom)
    {
        if (game_res_atom.IsNotEmpty()) Sub(game_res_atom.type, game_res_atom.value);
    }

    /// <summary>The product is a whole number.</summary>
    public void Multiply(string stype, float value)
    {
        var current = Get(stype);
        // A missing or negligible entry is left alone, so no new name appears. Halves round to the
        // even number: 5 times 0.5 gives 2.
        if (Math.Abs(current) > NEGLIGIBLE) Set(stype, MathF.Round(current * value));
    }

    /// <summary>Leaves durability at 1, as of something new.</summary>
    public void Clear()
    {
        _res_type.Clear();
        _res_v.Clear();
        _hp = _progress = _money = 0;
        _durability = 1;
    }

    public void RemoveZeroValues()
    {
        // Runs backwards so that a removal doesn't shift entries still to be checked.
        for (var i = _res_v.Count - 1; i >= 0; i--)
        {
            if (Math.Abs(_res_v[i]) >= NEGLIGIBLE) continue;
            _res_type.RemoveAt(i);
            _res_v.RemoveAt(i);
        }
    }

    public void RemoveAllBut(List<string> exceptions)
    {
        for (var i = 0; i < _res_v.Count; i++)
        {
            if (!exceptions.Contains(_res_type[i])) _res_v[i] = 0;
        }
        foreach (var name in fixed_names)
        {
            if (!exceptions.Contains(name)) Fixed(name) = 0;
        }
        // Removes what was zeroed above, and a kept entry too if it is negligible.
        RemoveZeroValues();
    }

    /// <summary>An exact copy, with the named entries in reverse order.</summary>
    public GameRes Clone()
    {
        var copy = new GameRes { _hp = _hp, _progress = _progress, _money = _money, _durability = _durability };
        for (var i = _res_type.Count - 1; i >= 0; i--) copy.Set(_res_type[i], _res_v[i]);
        return copy;
    }

    /// <summary>All named entries and the fixed values that aren't zero; hp is cut to a whole number.</summary>
    public List<GameResAtom> ToAtomList()
    {
        var atoms = new List<GameResAtom>(_res_type.Count + fixed_names.Length);
        for (var i = 0; i < _res_type.Count; i++) atoms.Add(new GameResAtom(_res_type[i], _res_v[i]));
        foreach (var name in fixed_names)
        {
            var value = Fixed(name);
            // The zero test comes before the cut, so hp 0.5 yields an atom with value 0.
            if (!IsZero(value)) atoms.Add(new GameResAtom(name, name == HP ? MathF.Truncate(value) : value));
        }
        return atoms;
    }

    /// <summary>
    /// This bag is what is available and sub what is needed; each entry is judged alone and nothing
    /// is taken.
    /// </summary>
    public bool IsEnough(GameRes sub)
    {
        for (var i = 0; i < sub._res_type.Count; i++)
        {
            if (!IsEnough(sub._res_type[i], sub._res_v[i])) return false;
        }
        // hp needs only its whole part: a cost of 3.7 is met by 3.
        return HasFixed(MathF.Truncate(sub._hp), sub._hp, _hp)
            && HasFixed(sub._progress, sub._progress, _progress)
            && HasFixed(sub._money, sub._money, _money)
            && HasFixed(sub._durability, sub._durability, _durability);

        // A fixed value of 0 asks for nothing, even if the available one is negative.
        static bool HasFixed(float needed, float exact, float available) => IsZero(exact) || !(needed > available);
    }

    public bool IsEnough(string type, float value) => !(value > Get(type));

    public bool IsEnough(GameResAtom r) => IsEnough(r.type, r.value);

    /// <summary>Drops the negligible entries of this very bag first.</summary>
    public bool IsEmpty()
    {
        RemoveZeroValues();
        // A bag fresh from Clear isn't empty, since its durability is 1.
        return _res_type.Count == 0
            && Math.Abs(_hp) < ALMOST_NOTHING
            && Math.Abs(_money) < ALMOST_NOTHING
            && Math.Abs(_progress) < ALMOST_NOTHING
            && Math.Abs(_durability) < ALMOST_NOTHING;
    }

    void ISmartCustomSerialize.OnSmartPostDeserialize()
    {
        SaveReader.CheckPair(_res_type, _res_v, "a thing's parameters");
        for (var i = _res_type.Count - 1; i >= 0; i--)
        {
            // Loaded lists haven't gone through Set, so its ban on empty names is applied here.
            if (!string.IsNullOrEmpty(_res_type[i])) continue;
            _res_type.RemoveAt(i);
            _res_v.RemoveAt(i);
        }
    }

    internal static bool IsZero(float value) => Math.Abs(value) < ZERO;
}
