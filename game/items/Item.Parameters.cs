/*
 * Keeps an item's numbers in one GameRes, _params, which the properties and the methods taking a
 * name both work on. Even the inventory size is such a number, so it is stored with the rest. The
 * overloads for a whole GameRes go through its atoms and leave parameters it does not name as they
 * are. GetCalculatedParam adds what the definition gives; the plain getters see the item's own
 * share.
 */
namespace Hollowmere;

// The named numbers that an item carries.
public partial class Item
{
    /// <summary>
    /// The bounds for full and broken are inclusive and lie just inside 1 and 0, so 0.999995 still
    /// counts as full and 0.00005 already as broken.
    /// </summary>
    private const float FULL = 0.99999f;
    private const float WORN = 0.2f;
    private const float BROKEN = 0.0001f;

    /// <summary>
    /// Unlike durability, these three pass the value on without limiting it.
    /// </summary>
    public float hp { get => _params.hp; set => _params.hp = value; }
    public float progress { get => _params.progress; set => _params.progress = value; }
    public float money { get => _params.money; set => _params.money = value; }

    /// <summary>1 is new, 0 is broken or rotten.</summary>
    public float durability { get => _params.durability; set => _params.durability = Math.Clamp(value, 0, 1); }

    /// <summary>
    /// The order matters: a broken item is also below WORN, so Broken has to be tested before
    /// PreBroken. 0.1 gives PreBroken, while exactly 0.2 gives Used.
    /// </summary>
    public DurabilityState durability_state => durability switch
    {
        >= FULL => DurabilityState.Full,
        <= BROKEN => DurabilityState.Broken,
        < WORN => DurabilityState.PreBroken,
        _ => DurabilityState.Used,
    };

    /// <summary>How many stacks fit inside.</summary>
    public int inventory_size { get => GetParamInt(INVENTORY_SIZE); set => SetInventorySize(value); }

    /// <summary>
    /// Changes the number alone. Entries beyond a smaller size stay in the inventory, though
    /// HasSlot then refuses their indexes.
    /// </summary>
    public bool SetInventorySize(int size)
    {
        SetParam(INVENTORY_SIZE, size);
        return true;
    }

    /// <summary>
    /// Hands out the item's own object, so changes made through it change the item.
    /// </summary>
    public GameRes GetParams() => _params;
    public bool HasParam(string param_name) => _params.Has(param_name);
    public float GetParam(string param_name, float default_value = 0) => _params.Get(param_name, default_value);
    public int GetParamInt(string param_name) => _params.GetInt(param_name);
    public string GetParamAsString(string param_name) => GetParamInt(param_name).ToString();

    /// <summary>What its kind gives and what this one has on top.</summary>
    public float GetCalculatedParam(string param_name) => (definition?.parameters.Get(param_name) ?? 0) + GetParam(param_name);

    public void SetParam(string param_name, float value) => _params.Set(param_name, value);
    public void SetParam(GameResAtom atom) => _params.Set(atom.type, atom.value);

    public void SetParam(GameRes res)
    {
        foreach (var atom in res.ToAtomList()) SetParam(atom);
    }

    public void AddToParams(string param_name, float value) => _params.Add(param_name, value);
    public void AddToParams(GameResAtom atom) => _params.Add(atom);

    public void AddToParams(GameRes res)
    {
        foreach (var atom in res.ToAtomList()) AddToParams(atom);
    }

    public void SubFromParams(string param_name, float param_value) => _params.Sub(param_name, param_value);
    public void SubFromParams(GameResAtom atom) => _params.Sub(atom);

    public void SubFromParams(GameRes res)
    {
        foreach (var atom in res.ToAtomList()) SubFromParams(atom);
    }

    /// <summary>
    /// Null means that nothing is demanded, which is met; an empty atom below counts the same way.
    /// </summary>
    public bool IsEnoughParams(GameRes? pars) => pars is null || _params.IsEnough(pars);
    public bool IsEnoughParam(GameResAtom? par) => par is null || par.IsEmpty() || _params.IsEnough(par);

    public void RemoveZeroParams() => _params.RemoveZeroValues();
    public bool ParsIsEmpty() => _params.IsEmpty();
}
