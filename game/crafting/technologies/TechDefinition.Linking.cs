using Hollowmere.Engine;

namespace Hollowmere;

// Technologies name their parents; linking ties them to each other once a run.
public sealed partial class TechDefinition
{
    private static GameBalance? _linked;

    public static void LinkTechs()
    {
        if (ReferenceEquals(_linked, GameBalance.me)) return;
        _linked = GameBalance.me;
        foreach (var tech in _linked.techs_data)
        {
            tech.InitParentsAndChildren();
            tech.GetUnlocksList();
        }
    }

    /// <summary>Nothing may stand above itself: who asks for its state would never get an answer.</summary>
    public void InitParentsAndChildren()
    {
        foreach (var parent_id in _parents)
        {
            if (string.IsNullOrEmpty(parent_id)) continue;
            if (GameBalance.me.GetDataOrNull<TechDefinition>(parent_id) is not { } parent) Log.Error($"no tech definition with id: {parent_id}");
            else if (parent.ComesAfter(this)) Log.Error($"The technologies {id} and {parent_id} ask for each other");
            else
            {
                parent.AddChild(this);
                AddParent(parent);
            }
        }
    }

    public void AddParent(TechDefinition tech)
    {
        if (!parents.Contains(tech)) parents.Add(tech);
    }

    public void AddChild(TechDefinition tech)
    {
        if (!children.Contains(tech)) children.Add(tech);
    }

    private bool ComesAfter(TechDefinition tech) => this == tech || parents.Exists(parent => parent.ComesAfter(tech));
}
