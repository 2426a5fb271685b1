/*
 * Pairs a type name with a float, both open to change after construction, so the copying
 * constructor is how a holder gets an atom of its own.
 */
using System.Globalization;

namespace Hollowmere;

/// <summary>One named number.</summary>
public sealed class GameResAtom
{
    private const string EMPTY_TYPE = "empty";

    public string type = "";
    public float value;

    public GameResAtom()
    {
    }

    public GameResAtom(string type, float value)
    {
        this.type = type;
        this.value = value;
    }

    public GameResAtom(GameResAtom source) : this(source.type, source.value)
    {
    }

    public static GameResAtom empty => new(EMPTY_TYPE, -1);

    /// <summary>
    /// Zero of any type counts as empty; the type test catches the empty atom, whose value is -1.
    /// </summary>
    public bool IsEmpty() => type == EMPTY_TYPE || GameRes.IsZero(value);

    public bool IsNotEmpty() => !IsEmpty();

    public override string ToString() => string.Create(CultureInfo.InvariantCulture, $"[t={type}, v={value}]");
}
