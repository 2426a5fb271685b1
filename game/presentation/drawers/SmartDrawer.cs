using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Shows parts of an object while something is so: fire while it works, a lamp at night, logs while there are any.</summary>
public sealed class SmartDrawer : Behaviour
{
    public List<SmartDrawerAtom> smart_drawer_atoms = [];

    private WorldGameObject? _wgo;

    public void Redraw(bool force = false)
    {
        if ((_wgo ??= Node.GetAbove<WorldGameObject>()) is not { } owner) return;
        foreach (var atom in smart_drawer_atoms)
        {
            if (force || atom.CheckNeedRecalc(Time.Delta)) atom.obj.SetActive(atom.HoldsForAll() ?? atom.HoldsFor(owner));
        }
    }

    protected override void OnUpdate() => Redraw();
}

/// <summary>The same for scenery: only the hour, the weather and the player count.</summary>
public sealed class SmartDrawerNonWGO : Behaviour
{
    public List<SmartDrawerAtom> smart_drawer_atoms = [];

    public void Redraw(bool force = false)
    {
        foreach (var atom in smart_drawer_atoms)
        {
            if (!force && !atom.CheckNeedRecalc(Time.Delta)) continue;
            if (atom.HoldsForAll() is not { } holds)
            {
                Log.Info("ERROR TRYING TO USE WGO CONDITION IN NON WGO SMART DRAWER");
                holds = false;
            }
            atom.obj.SetActive(holds);
        }
    }

    protected override void OnUpdate() => Redraw();
}
