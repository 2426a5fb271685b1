using Hollowmere.Engine;
using SmartPools;

namespace Hollowmere;

/// <summary>The templates that the world makes its things from. It stands in the world scene and starts the pool of objects.</summary>
public sealed partial class Prefabs : Behaviour
{
    private const int WGO_POOL_SIZE = 10000;
    private const int WGO_COPIES_PER_FRAME = 40;

    private static Prefabs? _instance;

    public Node? movement_and_seeker_setup;
    public Node? dock_point;

    public static Prefabs? me => _instance != null ? _instance : _instance = Scenes.Find<Prefabs>();

    public static WorldGameObject? wgo_prefab => Load<WorldGameObject>("wgo prefab");
    public static DropResGameObject? drop_res_game_object => Load<DropResGameObject>("drops/drop");
    public static ProjectileObject? projectile_prefab => Load<ProjectileObject>("projectile prefab");
    public static WGOMark? mark_prefab => Load<WGOMark>("wgo mark", asleep: false);

    protected override void OnStart()
    {
        _instance = this;
        movement_and_seeker_setup.Deactivate();
        dock_point.Deactivate();
        if (wgo_prefab is { } template) SmartPooler.CreatePool(template, WGO_POOL_SIZE)?.ConfigurePool(WGO_COPIES_PER_FRAME, false);
    }

    /// <param name="asleep">Switches the template itself off, so that its copies begin so.</param>
    private static T? Load<T>(string name, bool asleep = true) where T : Behaviour
    {
        var template = Resources.Load<T>(name);
        if (template == null) Log.Error($"cannot load {name}");
        else if (asleep) template.Deactivate();
        return template;
    }
}
