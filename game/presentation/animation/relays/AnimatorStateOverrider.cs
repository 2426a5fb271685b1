/*
 * Copies chosen parameters from the animator on this node to the animators below it, every update.
 * OnWake gathers the source and destinations once, so an animator added below later is not
 * reached. The parameters_list pairs a source name with a destination name, which may differ, and
 * gives the type to copy.
 */
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Keeps parameters of all animators below in step with the one on its own node.</summary>
public sealed class AnimatorStateOverrider : Behaviour
{
    public sealed class AnimatorStateOverriderAtom
    {
        public enum AnimatorStates
        {
            FLOAT = 0,
            INT = 1,
            BOOL = 2,
        }

        public AnimatorStates animator_source_state_type;
        public string source_state_name = "";
        public string destination_state_name = "";
    }

    public List<AnimatorStateOverriderAtom> parameters_list = [];

    private Animator? _source_animator;
    private List<Animator> _destination_animators = [];

    protected override void OnWake()
    {
        _source_animator = Get<Animator>();
        // Inactive ones are gathered too, since the search is not repeated when they are switched
        // on.
        _destination_animators = Node.GetAllBelow<Animator>(inactiveToo: true);
        // The source must not be among its own destinations, or a pair with two different names
        // would write back into it.
        _destination_animators.RemoveAll(animator => ReferenceEquals(animator, _source_animator));
        if (_source_animator is null || _destination_animators.Count == 0)
            Log.Error($"AnimatorStateOverrider:Update, some problems with source or(and) destination animators: source is null({_source_animator is null}), destinationanimtaors count({_destination_animators.Count})");
    }

    protected override void OnUpdate()
    {
        if (_source_animator == null) return;
        // Destinations may be destroyed after waking, so each is checked before it is written to.
        foreach (var atom in parameters_list)
            foreach (var animator in _destination_animators) if (animator != null) Copy(atom, _source_animator, animator);
    }

    private static void Copy(AnimatorStateOverriderAtom atom, Animator from, Animator to)
    {
        switch (atom.animator_source_state_type)
        {
            case AnimatorStateOverriderAtom.AnimatorStates.FLOAT: to.SetFloat(atom.destination_state_name, from.GetFloat(atom.source_state_name)); break;
            case AnimatorStateOverriderAtom.AnimatorStates.INT: to.SetInt(atom.destination_state_name, from.GetInt(atom.source_state_name)); break;
            case AnimatorStateOverriderAtom.AnimatorStates.BOOL: to.SetBool(atom.destination_state_name, from.GetBool(atom.source_state_name)); break;
        }
    }
}
