using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// Through this the game tells an object's animation what to show. It remembers what it was told, and says it again when
/// the object is switched on or loaded. What the animation doesn't know is only remembered.
/// </summary>
public sealed class CustomNetworkAnimatorSync : Behaviour
{
    private Animator? _animator;

    public SerializableAnimatorParameters stored_state { get; private set; } = new();

    private Animator? animator => _animator.Alive() ?? (_animator = Node.GetBelow<Animator>());

    /// <summary>The one of an object, made when there is none.</summary>
    public static CustomNetworkAnimatorSync InitAnimator(Node go) => go.GetBelow<CustomNetworkAnimatorSync>() ?? go.Add<CustomNetworkAnimatorSync>();

    public bool ParamExists(string param_name) => animator is { Node.Active: true } && animator.Has(param_name);

    public int GetInteger(string param) => ParamExists(param) ? animator!.GetInt(param) : 0;
    public bool GetBool(string param) => ParamExists(param) && animator!.GetBool(param);

    public void SetInteger(string param, int v)
    {
        stored_state.Set(param, v);
        if (ParamExists(param)) animator!.SetInt(param, v);
    }

    public void SetBool(string param, bool v)
    {
        stored_state.Set(param, v);
        if (ParamExists(param)) animator!.SetBool(param, v);
    }

    public void SetFloat(string param, float v)
    {
        stored_state.Set(param, v);
        if (ParamExists(param)) animator!.SetFloat(param, v);
    }

    /// <summary>A trigger happens now or never.</summary>
    public void SetTrigger(string param)
    {
        if (ParamExists(param)) animator!.SetTrigger(param);
    }

    public void ResetTrigger(string param)
    {
        if (ParamExists(param)) animator!.ResetTrigger(param);
    }

    public void DeserializeFromSavedState(string? json)
    {
        stored_state = SerializableAnimatorParameters.FromJSON(json);
        if (Node.Active) TellAgain();
    }

    protected override void OnEnable() => TellAgain();

    private void TellAgain()
    {
        foreach (var par in stored_state.pars)
        {
            if (!ParamExists(par.param_name)) continue;
            switch ((SerializableAnimatorParameters.Kind)par.param_type)
            {
                case SerializableAnimatorParameters.Kind.Int: animator!.SetInt(par.param_name, par.int_v); break;
                case SerializableAnimatorParameters.Kind.Float: animator!.SetFloat(par.param_name, par.float_v); break;
                case SerializableAnimatorParameters.Kind.Bool: animator!.SetBool(par.param_name, par.bool_v); break;
            }
        }
    }
}
