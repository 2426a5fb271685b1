/*
 * Gives access to the named numbers kept in data and applies the player's limits on some of the
 * ways in. The energy property and the AddToParams overload for a GameRes enforce the maxima from
 * the save and turn spent energy into tiredness. ReplaceStringParams puts the same numbers into
 * texts.
 */
using Hollowmere.Engine;

namespace Hollowmere;

// The named numbers of an object. Those of the player have limits.
public partial class WorldGameObject
{
    private const string HP = "hp";
    private const string ENERGY = "energy";
    private const string TIREDNESS = "tiredness";
    private const float MAX_TIREDNESS = 300;

    public float hp { get => data.hp; set => data.hp = value; }

    /// <summary>What the player spends makes him tired.</summary>
    public float energy
    {
        get => GetParam(ENERGY);
        set
        {
            // Read before the new value is stored, or the difference would be lost. Going from 50
            // to 42 spends 8, which lifts a tiredness of 295 only to 300. A rise gives a negative
            // number and leaves tiredness alone.
            var spent = energy - value;
            SetParam(ENERGY, Math.Min(value, MainGame.me.save.max_energy));
            if (is_player && spent > 0) SetParam(TIREDNESS, Math.Min(MAX_TIREDNESS, GetParam(TIREDNESS) + spent));
        }
    }

    public float GetParam(string param_name, float default_value = 0) => data.GetParam(param_name, default_value);

    /// <summary>Rounded; what is no number at all gives the smallest one.</summary>
    public int GetParamInt(string param_name) => GetParam(param_name) is var value && float.IsFinite(value) ? (int)MathF.Round(value) : int.MinValue;

    /// <summary>
    /// These three write straight to data: energy changed through them is not capped and does not
    /// tire the player.
    /// </summary>
    public void SetParam(string param_name, float value) => data.SetParam(param_name, value);
    public void AddToParams(string param_name, float value) => data.AddToParams(param_name, value);
    public void SubParam(string param_name, float value) => data.SubFromParams(param_name, value);

    public void AddToParams(GameRes game_res)
    {
        // Read once before the loop, so a change to this parameter within the same game_res does
        // not affect the other atoms.
        var is_invulnerable = IsPlayerInvulnerable();
        foreach (var atom in game_res.ToAtomList())
        {
            var change = is_invulnerable ? Math.Max(0, atom.value) : atom.value;
            // With 90 hp of at most 100, a gain of 20 ends at 100; there is no lower limit here.
            // Energy goes through its property to get its cap and its tiredness.
            if (is_player && atom.type == HP) hp = Math.Min(hp + change, MainGame.me.save.max_hp);
            else if (is_player && atom.type == ENERGY) energy += change;
            else data.AddToParams(atom);
        }
    }

    /// <summary>Puts the object's whole numbers where a text names them in braces.</summary>
    public string ReplaceStringParams(string s)
    {
        // Starting from the last brace resolves inner names first: with size at 2, "{tree_{size}}"
        // becomes "{tree_2}" and then the value of tree_2.
        while (s.LastIndexOf('{') is >= 0 and var start)
        {
            var end = s.IndexOf('}', start);
            // Catches both a missing closing brace, where end is -1, and an empty pair. The text
            // returned then keeps the replacements made so far.
            if (end <= start + 1)
            {
                Log.Error($"Syntax error in obj_id: {s}");
                return s;
            }
            s = s[..start] + data.GetParamAsString(s[(start + 1)..end]) + s[(end + 1)..];
        }
        return s;
    }

    public bool IsPlayerInvulnerable() => is_player && GetParamInt("is_invulnerable") == 1;
}
