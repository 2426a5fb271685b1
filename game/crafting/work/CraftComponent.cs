using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// The work at one workstation. What a craft needs is taken before it begins and given up when it is done; whatever ends
/// it earlier gives back exactly what has not been used up. The player, a worker or the station itself do the work.
/// </summary>
public sealed partial class CraftComponent : WorldGameObjectComponent
{
    /// <summary>What the station offers.</summary>
    public List<CraftDefinition> crafts = [];

    public CraftDefinition? current_craft { get; private set; }
    public bool is_crafting;

    /// <summary>Who works here, or did last.</summary>
    public WorldGameObject? other_obj;

    /// <summary>How often the craft is still to be done, this time included. All of it is paid.</summary>
    public int craft_amount = 1;

    /// <summary>The first belongs to the repetition that is going on.</summary>
    private List<CraftReserve> _reserves = [];

    private CraftDefinition.MultiqualityCraftResult? _multiquality_craft_result;

    /// <summary>The chosen qualities of what it is made of, by the places of the needs; none when any will do.</summary>
    private List<string> _qualities = [];

    /// <summary>The thing that is worked on.</summary>
    public Item? current_item => _reserves is [{ } now, ..] ? now.subject : null;

    /// <summary>Where the worker takes his things from.</summary>
    public MultiInventory? used_multi_inventory => other_obj.Alive()?.GetMultiInventory(player_mi: MultiInventory.PlayerMultiInventory.DontChange);

    public int craft_index => current_craft is null ? -1 : crafts.IndexOf(current_craft);
    public bool has_visible_crafts => crafts.Exists(static craft => !craft.hidden);

    /// <summary>Not while the station waits for an order.</summary>
    public bool has_nothing_to_do => enabled && !is_crafting && IsCraftQueueEmpty();

    public WorldGameObject? GetOtherObj() => other_obj;

    /// <summary>Work that goes on, and the removal of the object, need it also where nothing is offered.</summary>
    public override void UpdateEnableState(ObjectDefinition.ObjType obj_type) => enabled = wgo.obj_def!.has_craft || wgo.is_removing || is_crafting;

    public override void InitComponent() => FillCraftsList();

    /// <summary>The look has only just been made, and has to learn that work goes on.</summary>
    public override void StartComponent()
    {
        base.StartComponent();
        if (is_crafting) wgo.UpdateCraftStateAnim();
    }

    public void FillCraftsList()
    {
        crafts.Clear();
        crafts.AddRange(GameBalance.me.GetCraftsForObject(wgo.obj_id));
    }

    /// <summary>Whoever takes the station away leaves what lies ready for the work.</summary>
    public override void OnDisabled()
    {
        if (is_crafting) GiveBackAll();
    }
}
