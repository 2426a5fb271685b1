/*
 * Named numbers are stored in data, and GetParam joins them with totem_effect when they are read.
 * Writing goes to data, either through SetParam, which lets the player's quests look again, or
 * directly. The properties add limits for the player's values, and spending energy leads on to
 * tiredness and its buff. Which way a change takes therefore decides whether limits, quests and
 * tiredness are heeded.
 */
using Hollowmere.Engine;

namespace Hollowmere;

// The named numbers of an object. Totems change what is read; those of the player have limits.
public partial class WorldGameObject
{
    private const string HP = "hp";
    private const string ENERGY = "energy";
    private const string SANITY = "sanity";
    private const string GRATITUDE = "gratitude_points";
    private const string TIREDNESS = "tiredness";
    private const string TIRED = "tired";
    [Names(Target.Buff)] private const string TIRED_BUFF_NAME = "buff_tired";
    private const string REMOVING = "_removing";
    private const float MAX_TIREDNESS = 300;

    public float hp { get => data.hp; set => data.hp = value; }
    public float progress { get => data.GetParams().progress; set => data.GetParams().progress = value; }

    /// <summary>What the player spends makes him tired.</summary>
    public float energy
    {
        get => GetParam(ENERGY);
        set
        {
            // Taken before the write, or there would be no difference left. Going from 50 to 30
            // spends 20; a gain is negative and tires nobody.
            var spent = energy - value;
            SetParam(ENERGY, Math.Min(value, MainGame.me.save.max_energy));
            if (is_player && spent > 0) GetTired(spent);
        }
    }

    /// <summary>
    /// Sanity is limited from above, gratitude in the next line from below.
    /// </summary>
    public float sanity { get => GetParam(SANITY); set => SetParam(SANITY, Math.Min(value, MainGame.me.save.max_sanity)); }
    public float gratitude_points { get => GetParam(GRATITUDE); set => SetParam(GRATITUDE, Math.Max(0, value)); }
    public float quality_k => GetParam("quality_k", 1);

    /// <summary>The object is marked to be taken down.</summary>
    public bool is_removing { get => data.GetParam(REMOVING) > 0.1f; set => data.SetParam(REMOVING, value ? 1 : 0); }

    /// <summary>
    /// An object marked to be taken down can be worked on even if its definition forbids it.
    /// </summary>
    public bool player_cant_work => !is_removing && obj_def?.player_cant_work == true;

    /// <summary>What is 1 by default is a factor; totems multiply it. To all else they add.</summary>
    public float GetParam(string param_name, float default_value = 0)
    {
        // The default goes to both sides so that a missing number changes nothing. With default 1,
        // 1.2 and 1.5 give 1.8; with default 0, 5 and 2 give 7.
        var (own, totems) = (data.GetParam(param_name, default_value), totem_effect.Get(param_name, default_value));
        return default_value.EqualsTo(1) ? own * totems : own + totems;
    }

    /// <summary>Rounded; what is no number at all gives the smallest one.</summary>
    public int GetParamInt(string param_name) => GetParam(param_name) is var value && float.IsFinite(value) ? (int)MathF.Round(value) : int.MinValue;

    public void SetParam(string param_name, float value)
    {
        data.SetParam(param_name, value);
        // Comes after the write, so that the quests see the new value.
        if (is_player) MainGame.me.save.quests.CheckQuestsState();
    }

    /// <summary>
    /// Straight to data: neither limits nor the quest check of SetParam apply here.
    /// </summary>
    public void AddToParams(string param_name, float value) => data.AddToParams(param_name, value);
    public void SubParam(string param_name, float value) => data.SubFromParams(param_name, value);

    public void AddToParams(GameRes game_res)
    {
        var is_invulnerable = IsPlayerInvulnerable();
        foreach (var atom in game_res.ToAtomList())
        {
            // Losses turn to 0 and gains stay, for every parameter in the list: -5 becomes 0, 5
            // remains 5.
            var change = is_invulnerable ? Math.Max(0, atom.value) : atom.value;
            if (is_player && atom.type == HP) hp = Math.Min(hp + change, MainGame.me.save.max_hp);
            else if (is_player && atom.type == ENERGY) energy += change;
            else data.AddToParams(atom);
        }
    }

    /// <summary>"dur_cross" and "dur_fence" are no parameters: they mend the stone and the fence of a grave.</summary>
    public void SetParam(GameRes game_res)
    {
        data.SetParam(game_res);
        foreach (var atom in game_res.ToAtomList())
        {
            if (atom.type == "dur_cross") MendGrave(ItemDefinition.ItemType.GraveStone, atom);
            else if (atom.type == "dur_fence") MendGrave(ItemDefinition.ItemType.GraveFence, atom);
        }
    }

    /// <summary>
    /// No demand at all counts as met.
    /// </summary>
    public bool IsEnough(GameRes? res) => res is null || data.IsEnoughParams(res);

    /// <summary>Puts the object's whole numbers where a text names them in braces.</summary>
    public string ReplaceStringParams(string s)
    {
        // Starts from the last brace, so an inner name is filled in before the outer one: if b is
        // 1, "{a{b}}" becomes "{a1}" and is then looked up.
        while (s.LastIndexOf('{') is >= 0 and var start)
        {
            var end = s.IndexOf('}', start);
            // Catches a missing end and an empty "{}". What stood further right has been replaced
            // by then and stays so.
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

    public void ClearTiredness() => SetParam(TIREDNESS, 0);

    private void GetTired(float spent)
    {
        data.AddToParams(TIREDNESS, spent);
        // Exactly 300 is still bearable. From 295, spending 10 gives 305 without totems, which is
        // set back to 300 and brings the buff unless "tired" is already there.
        if (GetParam(TIREDNESS) <= MAX_TIREDNESS) return;
        SetParam(TIREDNESS, MAX_TIREDNESS);
        if (GetParamInt(TIRED) == 0) BuffsLogics.AddBuff(TIRED_BUFF_NAME);
    }

    private void MendGrave(ItemDefinition.ItemType type, GameResAtom atom)
    {
        if (GetItemOfType(type) is { } item) item.durability = atom.value;
        // The number was only a message, so it is cleared even when the grave has no such part.
        data.SetParam(atom.type, 0);
        Redraw(force_redraw: true);
    }
}
