/*
 * Nodes that unlock, reveal, lock and look up technologies and crafts in the current save. Those
 * that announce something hand next.Fire to the technology dialog and return, so the story goes on
 * when the dialog calls back; their silent way changes the save and fires at once. CraftIdNode and
 * IsLearntNode hold the shared flow, and their subclasses supply only the change or the list to
 * search. The save is fetched through MainGame.me at each entry and not kept in the nodes.
 */
using Hollowmere;
using Hollowmere.Engine;

namespace Flowloom.Nodes;

/// <summary>A node about a technology. What there is to tell, a dialog tells, unless the story wants to be silent.</summary>
public abstract class TechNode : MyFlowNode
{
    /// <summary>
    /// Opens the dialog for a known technology and leaves it to the dialog to fire next. An unknown
    /// or null id is logged and next fires here, so that a wrong id does not halt the story.
    /// </summary>
    protected static void Announce(string? tech_id, FlowOutput next, bool reveal, bool show_tech = false)
    {
        if (GameBalance.me.GetDataOrNull<TechDefinition>(tech_id ?? "") is { } tech) GUIElements.me.tech_dialog.Open(tech, next.Fire, forced_unlock: true, reveal, show_tech);
        else
        {
            Log.Error($"No such tech: {tech_id}");
            next.Fire();
        }
    }
}

public sealed class Flow_UnlockTech : TechNode
{
    protected override void RegisterPorts()
    {
        var next = Exit();
        var (id, silent, show_tech) = (In<string>("tech id").Naming(Target.Technology), In<bool>("silent?"), In<bool>("show tech"));
        Enter(() =>
        {
            if (!silent)
            {
                Announce(id, next, reveal: false, show_tech);
                // Without this return the silent way would run as well: the save would be changed
                // here and next would fire without waiting for the dialog.
                return;
            }
            MainGame.me.save.UnlockTech(id.Value ?? "");
            next.Fire();
        });
    }
}

public sealed class Flow_RevealTech : TechNode
{
    protected override void RegisterPorts()
    {
        var next = Exit();
        var (id, silent) = (In<string>("tech id").Naming(Target.Technology), In<bool>("silent?"));
        Enter(() =>
        {
            if (!silent)
            {
                Announce(id, next, reveal: true);
                return;
            }
            MainGame.me.save.RevealHiddenTech(id.Value ?? "");
            next.Fire();
        });
    }
}

/// <summary>Asks whether something has been learnt.</summary>
public abstract class IsLearntNode(string port) : MyFlowNode
{
    protected override void RegisterPorts()
    {
        var id = In<string>(port);
        var (no, yes) = (Exit("Not unlocked"), Exit("Unlocked"));
        // A null or empty id counts as not learnt and is not logged.
        Enter(() => (!string.IsNullOrEmpty(id) && Learnt.Contains(id) ? yes : no).Fire());
    }

    /// <summary>
    /// Read anew at each question, so an answer follows what was learnt since the last one.
    /// </summary>
    protected abstract List<string> Learnt { get; }
}

public sealed class Flow_IsTechUnlocked() : IsLearntNode("tech id")
{
    protected override List<string> Learnt => MainGame.me.save.unlocked_techs;
}

public sealed class Flow_IsCraftUnlocked() : IsLearntNode("craft id")
{
    protected override List<string> Learnt => MainGame.me.save.unlocked_crafts;
}

public sealed class Flow_UnlockTechBranch : MyFlowNode
{
    protected override void RegisterPorts()
    {
        var branch = In<int>("Branch Type");
        Do(() => MainGame.me.save.UnlockTechBranch(branch));
    }
}

public abstract class CraftIdNode : MyFlowNode
{
    protected override void RegisterPorts()
    {
        var next = Exit();
        var id = In<string>("Craft id").Naming(Target.Craft);
        Enter(() =>
        {
            // The change comes before next fires, so the nodes that follow already see it. A
            // missing id arrives as an empty string, not as null.
            Change(MainGame.me.save, id.Value ?? "");
            next.Fire();
        });
    }

    protected abstract void Change(GameSave save, string craft_id);
}

public sealed class Flow_UnlockCraft : CraftIdNode
{
    protected override void Change(GameSave save, string craft_id) => save.UnlockCraft(craft_id);
}

public sealed class Flow_LockCraft : CraftIdNode
{
    protected override void Change(GameSave save, string craft_id) => save.LockCraft(craft_id);
}

/// <summary>What was made once can be made again.</summary>
public sealed class Flow_RemoveOneTimeCraft : CraftIdNode
{
    /// <summary>
    /// Removing an id that is not recorded changes nothing.
    /// </summary>
    protected override void Change(GameSave save, string craft_id) => save.completed_one_time_crafts.Remove(craft_id);
}

public sealed class Flow_LockCraftList : MyFlowNode
{
    /// <summary>
    /// Filled from outside through the public field, not through a port. While it is empty the node
    /// locks nothing and just passes on.
    /// </summary>
    public List<string> craft_ids = [];

    protected override void RegisterPorts() => Do(() => craft_ids.ForEach(MainGame.me.save.LockCraftForever));
}

/// <summary>Announces a recipe as if it were a technology.</summary>
public sealed class Flow_RevealCrafth : MyFlowNode
{
    protected override void RegisterPorts()
    {
        var next = Exit();
        var (craft_id, silent, not_one_time) = (In<string>("craft_id").Naming(Target.Craft), In<bool>("silent?"), In<bool>("not_add_to_one_time?"));
        Enter(() =>
        {
            // An id that finds no craft has been logged by Find; the story then goes straight to
            // next.
            if (Find(craft_id) is { } craft)
            {
                // The port is a negation: the craft is recorded as made unless the flag is set.
                // This happens for silent and announced crafts alike.
                if (!not_one_time) MainGame.me.save.completed_one_time_crafts.Add(craft.id);
                if (!silent)
                {
                    GUIElements.me.tech_dialog.Open(Describe(craft), next.Fire, forced_unlock: true, pseudotech: true);
                    // The dialog now holds next.Fire; falling through would fire it a second time.
                    return;
                }
            }
            next.Fire();
        });
    }

    /// <summary>
    /// Searches the plain crafts first and the object crafts only if that fails, so a plain craft
    /// wins when both have the id. Null means that the reason is already in the log.
    /// </summary>
    private static CraftDefinition? Find(string? id)
    {
        if (string.IsNullOrEmpty(id)) Log.Error("Can not reveal craft: craft_id is null!");
        else if ((GameBalance.me.GetDataOrNull<CraftDefinition>(id) ?? GameBalance.me.GetDataOrNull<ObjectCraftDefinition>(id)) is { } craft) return craft;
        else Log.Error($"Can not reveal craft: craft with id \"{id}\" not found!");
        return null;
    }

    /// <summary>
    /// Builds a technology just for the dialog, with this one craft in it. Its id is that of the
    /// last output that is no technology point: for outputs A, B and then a point, it is B. If
    /// there is no such output, or its id is empty, the craft's own id serves.
    /// </summary>
    private static TechDefinition Describe(CraftDefinition craft)
    {
        var product = craft.output.FindLast(static item => !TechDefinition.TECH_POINTS.Contains(item.id));
        return new TechDefinition { id = product is { id: not "" } ? product.id : craft.id, crafts = [craft.id] };
    }
}
