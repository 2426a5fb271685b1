using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// Looks that depend on what lies in an object: graves show their stone, fence and cover, and how worn they are, an
/// open grave and the tables of the cold room who lies there. The parts are templates in content/templates/objects/grave parts.
/// </summary>
public partial class CustomDrawers(WorldGameObject wgo)
{
    public const string GRAVE_PATH_PREFIX = "objects/grave parts/";

    private const string DECAY = "decay";
    private const string VEGETATION = "vegetation";
    private const string HERB = "_herb";
    private const float DECAY_PER_STAGE = 35;

    private GardenCustomDrawer? _garden_drawer;
    private List<WOPPrefabName> _wop_prefabs_names = [];

    public WorldGameObject wobj { get; private set; } = wgo;

    /// <summary>1 to 3: how far the bed itself has sunk in.</summary>
    public int grave_stage_decay => (int)MathF.Floor(wobj.GetDecayFactor() * 100 / DECAY_PER_STAGE) + 1;

    public void SetWobj(WorldGameObject wgo) => wobj = wgo;

    /// <summary>Comes after the object's own part was drawn.</summary>
    public void OnObjectRedraw(bool force_redraw)
    {
        if (wobj.obj_def is not { } definition)
        {
            Log.Info($"OnObjectRedraw: no obj definition for id = {wobj.obj_id}");
            return;
        }
        if (definition.id == Churchyard.GRAVE) OnDrawGrave(force_redraw);
        else if (definition.id == Churchyard.OPEN_GRAVE) DrawTheDead("body_in_pit", "bones_in_pit");
        else if (definition.shows_guest) DrawTheDead("body_autopsi", "bones_autopsi");
        else DrawByItsPart();
    }

    /// <summary>Comes after each step of a craft, so that beds are seen growing.</summary>
    public void FastRedraw() => _garden_drawer.Alive()?.Redraw(wobj);

    /// <summary>Beds and piles bring their drawer with their look.</summary>
    private void DrawByItsPart()
    {
        if (wobj.wop.Alive() is not { } part) return;
        _garden_drawer = part.Node.GetBelow<GardenCustomDrawer>(true);
        _garden_drawer?.Redraw(wobj);
        part.Node.GetBelow<StoneStockpileCustomDrawer>(true)?.Redraw(wobj);
    }

    private void OnDrawGrave(bool forced)
    {
        if (wobj.GetParamInt(DECAY) < 0) wobj.SetParam(DECAY, 0);
        if (wobj.GetParamInt(VEGETATION) < 0) wobj.SetParam(VEGETATION, 0);
        if (!NeedRedrawGrave(GetNewWOPPrefabsNames()) && !forced) return;
        RemoveParts();
        foreach (var name in _wop_prefabs_names)
        {
            // A part that doesn't show its wear keeps the look of an earlier stage.
            bool drawn;
            while (!(drawn = TryAddPart(name.GetName())) && name.stage > 1) name.stage--;
            if (drawn && name.need_herb) TryAddPart(name.GetName() + HERB);
        }
    }

    private void DrawTheDead(string guest, string bones)
    {
        RemoveParts();
        foreach (var item in wobj.data.inventory) if (item?.definition is { type: ItemDefinition.ItemType.Body } kind) TryAddPart(kind.is_bones ? bones : guest);
    }

    private bool NeedRedrawGrave(List<WOPPrefabName> names)
    {
        var changed = names.Count != _wop_prefabs_names.Count;
        for (var i = 0; !changed && i < names.Count; i++) changed = !names[i].EqualsTo(_wop_prefabs_names[i]);
        _wop_prefabs_names = names;
        return changed;
    }

    private List<WOPPrefabName> GetNewWOPPrefabsNames()
    {
        var names = new List<WOPPrefabName>();
        foreach (var item in wobj.data.inventory)
        {
            if (item?.definition is { } definition)
            {
                if (NamePart(item, definition.type) is { } name) names.Add(name);
                continue;
            }
            Log.Warning($"WGO has an item without a definition, id = {item?.id}");
        }
        return names;
    }

    /// <summary>While a part is being set up or taken down, its parameter is below 1 and the grave shows the work.</summary>
    private WOPPrefabName? NamePart(Item item, ItemDefinition.ItemType type)
    {
        if (type is not (ItemDefinition.ItemType.GraveStone or ItemDefinition.ItemType.GraveFence or ItemDefinition.ItemType.GraveCover)) return null;
        if (wobj.GetParamInt(item.id) >= 1)
            return new() { part_1 = item.id + "_stg_", stage = Math.Min(4 - (int)MathF.Ceiling(item.durability * 3), 3), need_herb = wobj.GetParamInt(VEGETATION) != 0 };
        return type switch
        {
            ItemDefinition.ItemType.GraveStone => new() { part_1 = "grave_top_building_1_stg_1" },
            ItemDefinition.ItemType.GraveFence => new() { part_1 = "grave_bot_building_1_stg_1" },
            _ => null,
        };
    }

    private bool TryAddPart(string name)
    {
        WorldObjectPart? part = null;
        wobj.RedrawPart(ref part, name, GRAVE_PATH_PREFIX, 0);
        if (part is null) return false;
        wobj.additional_wops.Add(part);
        return true;
    }

    private void RemoveParts()
    {
        foreach (var part in wobj.additional_wops) part.Alive()?.Node.Remove();
        wobj.additional_wops.Clear();
    }
}
