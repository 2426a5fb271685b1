using System.Globalization;
using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// An item that lies on the ground: it hops out of its place, rests, merges with its like, and flies to whoever
/// collects it. Big things wait to be lifted. <see cref="DropsList"/> drives all of them.
/// </summary>
public sealed partial class DropResGameObject : Behaviour
{
    public const float K = SnorvConsts.GRID_SIZE;
    public const float DROP_OFFSET = 28.8f;

    private const int POSSIBLE_MASK = SnorvConsts.WALLS_MASK | SnorvConsts.CHAR_MASK;

    /// <summary>The drop that the interaction key would lift.</summary>
    public static DropResGameObject? currently_higlighted_obj;

    [Runtime] public Item res = new();
    [Runtime] public string zone_id = "";

    // Set in the template.
    public float position_randomization = 0.4f;
    public float speed = 6;
    public float collect_delay = 0.7f;
    public float bounce_time = 0.7f;
    public float bounce_height = 0.6f;
    public float shadow_size_k = 0.4f;
    public float shadow_alfa_k = 0.25f;
    public List<DropResCurve> anim_curves = [];
    public bool small_collider_at_start = true;
    public SpriteView? sprite, sprite_x2_item, sprite_res_item;
    public Node? go_small_drop, go_x2_item;
    public Node? shdw_cont_x2;
    public SpriteView? shdw_spr_x1, shdw_spr_x2;
    public TextView? stack_label;
    public Color c_hilighted = new(1, 235 / 255f, 4 / 255f);
    public Color c_normal = Color.White;

    [Runtime] public bool is_collected;

    /// <summary>In tiles, at the last look of the player's collector.</summary>
    [Runtime] public float dist_sqr_to_player;

    /// <summary>The hint hangs over it.</summary>
    [Runtime] public Node? object_transform;

    private CircleCollider? _collider;
    private RigidBody _body = null!;
    private KickComponent? _kick_component;

    public Vector3 pos => Node.Position3;
    public CircleCollider col => _collider ??= Get<CircleCollider>()!;
    public float collider_radius { get; private set; }
    public float bounce_curve_factor => _chosen_curve?.duration_factor ?? 0;
    public bool is_big => res.definition is { is_big: true };
    private bool is_body => res.definition is { type: ItemDefinition.ItemType.Body };
    private bool is_somebody => is_body || res.is_worker;

    /// <summary>Slides the drop when it has just been dropped.</summary>
    public KickComponent kick_component
    {
        get
        {
            if (_kick_component is not null) return _kick_component;
            _kick_component = new KickComponent();
            _kick_component.Init(null);
            _kick_component.SetDropResGameObject(this);
            return _kick_component;
        }
    }

    public void RedrawStackCounter()
    {
        if (stack_label == null) return;
        stack_label.SetActive(res.value > 1);
        if (res.value > 1) stack_label.Text = res.value.ToString(CultureInfo.InvariantCulture);
    }

    public void DestroyLinkedHint() => IWindows.me?.HideHint(this);

    public void SetInteractionHilight(bool interaction)
    {
        if (sprite_x2_item != null) sprite_x2_item.Tint = interaction ? c_hilighted : c_normal;
        ShowKey(interaction);
        if (interaction) currently_higlighted_obj = this;
        else if (ReferenceEquals(currently_higlighted_obj, this)) currently_higlighted_obj = null;
    }

    /// <summary>A guest always says who he is; logs and stones only speak up when they can be lifted.</summary>
    private void ShowKey(bool can_lift)
    {
        if (!is_big || is_body) return;
        DestroyLinkedHint();
        if (can_lift) IWindows.me?.ShowHint(this);
    }

    protected override void OnDestroy()
    {
        SetInteractionHilight(false);
        if (_kick_component is { } kick) ChangeKickableState(kick, false);
    }
}
