/*
 * Sets a prepared parameter on another animator when an animation event names one of the numbered
 * methods. The number picks an atom from event_caller_atoms by its place in the list, and
 * CallTrigger writes the value that fits the atom's type.
 */
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Lets an animation set parameters of other animators: its events call these methods by name.</summary>
public sealed class AnimatorEventCaller : Behaviour
{
    public enum AnimatorParamType
    {
        Integer = 0,
        Trigger = 1,
        Bool = 2,
        Float = 3,
    }

    /// <summary>
    /// Only the value field that matches anim_type is read, and a trigger needs none of them.
    /// </summary>
    public sealed class AnimatorEventCallerAtom
    {
        public Animator? animator;
        public AnimatorParamType anim_type;
        public string anim_param_name = "";
        public int anim_int;
        public bool anim_bool;
        public float anim_float;
    }

    public List<AnimatorEventCallerAtom> event_caller_atoms = [];

    public void SetTrigger_1() => Call(1);
    public void SetTrigger_2() => Call(2);
    public void SetTrigger_3() => Call(3);
    public void SetTrigger_4() => Call(4);
    public void SetTrigger_5() => Call(5);
    public void SetTrigger_6() => Call(6);
    public void SetTrigger_7() => Call(7);
    public void SetTrigger_8() => Call(8);

    public static void CallTrigger(AnimatorEventCallerAtom caller_atom)
    {
        if (caller_atom.animator.Alive() is not { } animator)
        {
            Log.Error("CallTrigger error: animator is null!");
            return;
        }
        switch (caller_atom.anim_type)
        {
            case AnimatorParamType.Integer: animator.SetInt(caller_atom.anim_param_name, caller_atom.anim_int); break;
            case AnimatorParamType.Trigger: animator.SetTrigger(caller_atom.anim_param_name); break;
            case AnimatorParamType.Bool: animator.SetBool(caller_atom.anim_param_name, caller_atom.anim_bool); break;
            case AnimatorParamType.Float: animator.SetFloat(caller_atom.anim_param_name, caller_atom.anim_float); break;
        }
    }

    private void Call(int number)
    {
        // Methods count from 1 and the list from 0: SetTrigger_3 uses atom 2, and with only two
        // atoms it logs an error. Reordering the list therefore changes what existing animation
        // events do.
        if (number <= event_caller_atoms.Count) CallTrigger(event_caller_atoms[number - 1]);
        else Log.Error($"SetTrigger_{number} error!");
    }
}
