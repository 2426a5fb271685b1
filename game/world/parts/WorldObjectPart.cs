using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Stands at the top of a look (content/templates/objects and mobs) and says what the object can do with it.</summary>
public partial class WorldObjectPart : Behaviour
{
    /// <summary>Moves the line on which the object stands, in world units.</summary>
    public int floor_line;

    /// <summary>One picture for each bit of the object's variation.</summary>
    public List<Node> variations = [];

    /// <summary>Only one of them at a time: building turns through them.</summary>
    public bool variations_are_radiobutton = true;

    public bool variation_can_be_none;

    /// <summary>A second set, of several nodes a bit.</summary>
    public List<GOsList> variations_2 = [];

    public bool variation_2_can_be_none = true;

    /// <summary>The skin that the object wears from the start.</summary>
    public string skin_id = "";

    /// <summary>The middle of the footprint, where the bounds don't tell it.</summary>
    public Node? center;

    /// <summary>Where a character shows what it carries overhead.</summary>
    public SpriteView? carrying_item_sprite;

    [Content] private MovementCurve? _curve_idle;
    [Content] private MovementCurve? _curve_movement;
    [Content] private MovementCurve? _curve_attack;
    [Content] private MovementCurve? _curve_jump;

    private WorldGameObject? _parent;
    private VisibilitySector[] _visibility_sectors = [];

    /// <summary>The object that looks like this.</summary>
    public WorldGameObject? parent => _parent.Alive() ?? (_parent = Node.GetAbove<WorldGameObject>());

    public VisibilitySector[] visibility_sectors => _visibility_sectors.Length > 0 ? _visibility_sectors : CacheSectors();

    public VisibilitySector[] CacheSectors()
    {
        _visibility_sectors = [.. Node.GetAllBelow<VisibilitySector>()];
        if (parent is { } owner) foreach (var sector in _visibility_sectors) sector.Init(owner.components.character);
        return _visibility_sectors;
    }

    public Curve? GetCurve(CharAnimState anim_state) => (anim_state switch
    {
        CharAnimState.Walking => _curve_movement,
        CharAnimState.Idle => _curve_idle,
        CharAnimState.Attack => _curve_attack,
        CharAnimState.Jump => _curve_jump,
        _ => null,
    })?.curve;

    public Curve? GetCurve(string curve_name) => curve_name switch
    {
        "idle" => _curve_idle?.curve,
        "movement" => _curve_movement?.curve,
        "attack" => _curve_attack?.curve,
        "jump" => _curve_jump?.curve,
        _ => null,
    };
}
