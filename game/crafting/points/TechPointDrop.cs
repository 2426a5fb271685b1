/*
 * Carries one technology point from the ground to the player. Spawn copies a prefab into the world
 * root and Init gives the copy its kind and starts its clock. OnUpdate then waits out a delay,
 * pulls the drop towards the player once he is within the magnet radius, and calls Collect when he
 * is close enough. Spawn adds each drop to the shared list, and OnDestroy takes it out again.
 */
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>A technology point that lies in the world. It comes to the player when he is near.</summary>
public sealed class TechPointDrop : Behaviour
{
    private const float MAGNET_K = 1.2f;
    private const float FLASH_TIME = 0.03f, FLASH_END_TIME = 0.05f;

    public static readonly List<TechPointDrop> all = [];

    public RigidBody rigid_body = null!;
    public SpriteView picture = null!;

    /// <summary>The looks of the kinds, in the order of their names.</summary>
    public List<string> sprites = [];

    public float collect_radius = 10;
    public float magnet_force = 5;

    private Collider? _collider;
    private float _cur_time;
    /// <summary>
    /// True from Init until Collect. Both OnUpdate and Collect do nothing while it is false, so one
    /// drop pays out only once.
    /// </summary>
    private bool _inited;

    /// <summary>"r", "g", "b" ...</summary>
    public string type { get; private set; } = "";

    public static TechPointDrop? Spawn(TechPointDrop? prefab, int type)
    {
        if (prefab == null || MainGame.me.world_root.Alive() is not { } root) return null;
        var drop = prefab!.Node.Copy(root, active: true).Get<TechPointDrop>()!;
        drop.Init(TechDefinition.TECH_POINTS[type]);
        all.Add(drop);
        return drop;
    }

    public static void DestroyAll()
    {
        // Goes over a copy, because OnDestroy removes the drop from the list, and a list must not
        // change during its own foreach.
        foreach (var drop in all.ToArray()) drop.Node.Destroy();
        all.Clear();
    }

    public void Init(string type)
    {
        this.type = type;
        _collider = Get<Collider>();
        var kind = TechDefinition.TECH_POINTS.IndexOf(type);
        if (kind >= 0 && kind < sprites.Count) picture.Sprite = Sprites.Get(sprites[kind]);
        (_cur_time, _inited) = (0, true);
    }

    public void Collect()
    {
        if (!_inited) return;
        _inited = false;
        if (MainGame.me.player_component is { } player) Flash(player, type switch
        {
            "r" => new Color(1, 0, 0),
            "g" => new Color(0, 1, 0),
            "b" => new Color(0, 0, 1),
            _ => Color.Black,
        });
        // Without windows there is no counter to fly to, so the point is credited at once.
        if (IWindows.me is { } windows) windows.FlyPoint(MainGame.me.player.Node.Position3, type);
        else TechPointsDrop.Give(type);
        DestroyMe();
        Sounds.PlaySound("tech_pickup");
    }

    public void DestroyMe() => Node.Destroy();

    protected override void OnDestroy() => all.Remove(this);

    protected override void OnUpdate()
    {
        if (!_inited || MainGame.me.player.Alive() is not { } player) return;
        _cur_time += Time.Delta;
        if (_cur_time < SnorvConsts.TECHPOINT_COLLECT_DELAY) return;
        var way = player.pos - Node.Position;
        var distance = way.Length();
        // Within the radius the collider stops being solid, so nothing blocks the drop on its way.
        // It turns solid again if the player walks off.
        _collider!.IsTrigger = distance <= SnorvConsts.TECH_POINTS_MAGNET_RADIUS;
        if (distance > SnorvConsts.TECH_POINTS_MAGNET_RADIUS) return;
        // The way is not normalised, so the pull grows with distance: with the defaults 5 and 1.2,
        // a way of 20 gives a force of 120.
        if (distance < collect_radius) Collect();
        else rigid_body.AddForce(way * magnet_force * MAGNET_K);
    }

    private static void Flash(PlayerComponent player, Color color) =>
        Tween.Value(player, Color.Black, color, FLASH_TIME, static (p, c) => p.player_additional_color = c)
            .OnEnd(() => Tween.Value(player, color, Color.Black, FLASH_END_TIME, static (p, c) => p.player_additional_color = c));
}
