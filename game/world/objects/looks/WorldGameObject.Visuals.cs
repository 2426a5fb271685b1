using Hollowmere.Engine;

namespace Hollowmere;

// The look: a part from the templates, chosen by the object's id.
public partial class WorldGameObject
{
    public const string ID_NOT_SET = "_not_set_";

    private const string CHARACTERS = "mobs/";
    private const string THINGS = "objects/";

    [Runtime] public WorldObjectPart? wop;

    /// <summary>Further looks that the object's drawers have added.</summary>
    [Runtime] public List<WorldObjectPart> additional_wops = [];

    private string _obj_id = ID_NOT_SET;

    public WorldObjectPart? GetWOP() => wop.Alive() ?? (wop = Node.GetBelow<WorldObjectPart>(inactiveToo: true));

    /// <summary>Draws the object anew where something has changed. Another look comes with a puff, except for the first one.</summary>
    public virtual void Redraw(bool force_redraw = false, bool force_redraw_part = false, bool draw_puff = false)
    {
        if (obj_def is null)
        {
            InitDockPoints();
            return;
        }
        GetWOP();
        if (!is_player && (force_redraw_part || _obj_id != obj_id))             // the player keeps the look of his own template
        {
            draw_puff |= _obj_id is not (ID_NOT_SET or "");
            var bounds = GetTotalBounds();
            RedrawPart(ref wop, obj_id, obj_def.IsCharacter() ? CHARACTERS : THINGS, 0);
            _obj_id = obj_id;
            if (draw_puff && MainGame.game_started) DrawPuffFX(bounds);
        }
        playing_disappearing_anim = false;
        custom_drawers.OnObjectRedraw(force_redraw);
        components.UpdateComponentsSet();
        if (components.craft.enabled) components.craft.FillCraftsList();
        InitDockPoints();
        RedrawVariation();
        RedrawGroundSprites();
        ForceRedrawInSmartDrawer();
        if (MainGame.game_started) BuffsLogics.CheckBuffsGiveConditions();
    }

    /// <summary>What shows the object's state is right at once, not at its next look.</summary>
    public void ForceRedrawInSmartDrawer()
    {
        foreach (var drawer in Node.GetAllBelow<SmartDrawer>()) drawer.Redraw(force: true);
    }

    /// <summary>The template of how the object looks.</summary>
    public WorldObjectPart? FindLook() =>
        (obj_def ??= GameBalance.me.GetDataOrNull<ObjectDefinition>(obj_id)) is { } kind ? FindLook(obj_id, kind.IsCharacter() ? CHARACTERS : THINGS) : null;

    internal static WorldObjectPart? FindThing(string object_id) => FindLook(object_id, THINGS);

    private static WorldObjectPart? FindLook(string object_id, string path_prefix) =>
        object_id is "" or "0" ? null : SmartResourceHelper.GetResource<WorldObjectPart>(GameBalance.me.GetDataOrNull<ObjectDefinition>(object_id) is { look: not "" } kind ? kind.look : path_prefix + object_id);

    /// <summary>Puts another template into a slot. An empty id leaves it empty.</summary>
    public void RedrawPart(ref WorldObjectPart? slot, string object_id, string path_prefix, float z)
    {
        if (slot.Alive() is { } old) TakeAway(old.Node);
        slot = null;
        if (FindLook(object_id, path_prefix) is not { } template) return;
        slot = SmartInstantiate(template, z);
        if (obj_def?.IsCharacter() == true) slot.Node.Layer = ComponentsManager.CHAR_LAYER;
    }

    /// <summary>It ends with the frame, but from now on nobody finds it below the object.</summary>
    private static void TakeAway(Node part)
    {
        part.SetActive(false);
        part.SetParent(null, keepWorld: false);
        part.Destroy();
    }

    public WorldObjectPart SmartInstantiate(WorldObjectPart template, float z)
    {
        var part = template.Node.Copy(Node, active: true).Get<WorldObjectPart>()!;
        part.Node.LocalDepth = z;
        part.CacheSectors();
        return part;
    }

    /// <summary>Around all colliders of the object, in world units.</summary>
    public Rect GetTotalBounds()
    {
        Rect? bounds = null;
        foreach (var collider in Node.GetAllBelow<Collider>(inactiveToo: true)) bounds = bounds?.Union(collider.Bounds) ?? collider.Bounds;
        return bounds ?? default;
    }

    public void ApplySkin(string skin_id)
    {
        if (GetWOP() is not { } part) return;
        part.skin_id = skin_id;
        ApplyCurrentSkin();
    }
}
