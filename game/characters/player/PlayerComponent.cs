using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// Makes a character the player: where he comes into the world, which zone he stands in, what he gathers, and what his
/// doings cost him. How he walks and works is his character component's.
/// </summary>
public sealed partial class PlayerComponent : Behaviour, ITriggerListener
{
    /// <summary>A mark beside the player at which a story may take place.</summary>
    public Node? garry_wash_talk_pos;

    public const string DO_NOT_SHOW_WGO_QUALITIES = "do_not_show_wgo_qualities";

    private const float PLAYER_ZONE_UPDATE_PERIOD = 0.5f;
    private const string TEMPLATE = "characters/player";
    [Names(Target.Object)] private const string PLAYER = "player";
    private const string GLOW = "glow_thing";
    private const string TORCH_BURNS = "torch_burns";
    internal const string NOWHERE = "...";

    // Parts of the template.
    public SpriteView? spr_overhead_obj, spr_tool, spr_tool_2;
    public SpriteView? fish, fishadow;
    public Node? light_go;

    /// <summary>Shines from within him, as when he learns something.</summary>
    [Runtime] public Color player_additional_color = Color.Black;

    [Runtime] public bool is_local_player;
    [Runtime] public WorldZone? current_zone;
    [Runtime] public bool show_wgo_qualities;

    private Color _shown_color = Color.Black;
    private SpriteView? _figure;
    private WorldGameObject? _wgo;
    private DropCollectorComponent? _drop_collector;

    /// <summary>His footprints.</summary>
    public LeaveTrailComponent? trail { get; private set; }

    private float _time_passed_after_zone_update;

    /// <summary>One that he has lit is a buff, which also tells how long it will last; one in his hand burns as long as it is there.</summary>
    public bool has_burning_torch => wgo.GetParam(TORCH_BURNS) > 0 || wgo.GetCurrentItemType() == ItemDefinition.ItemType.Torch;

    public WorldGameObject wgo => _wgo ??= Node.GetAbove<WorldGameObject>()!;

    /// <summary>His boots are covered with something.</summary>
    public void ForceTrailChange(Ground.GroudType type) => trail?.SteppedOnANewSurface(type);

    /// <summary>Something is handed to him. If he has no room for it, he says so.</summary>
    public void Expect(string gift) => _drop_collector?.Expect(gift);

    public static PlayerComponent SpawnPlayer(bool is_local_player, Item? inventory)
    {
        var player = Resources.Load<PlayerComponent>(TEMPLATE)!.Copy(MainGame.me.world_root)!;
        var wgo = player.wgo;
        (wgo.is_player, wgo.obj_id) = (true, PLAYER);
        wgo.obj_def = GameBalance.me.GetData<ObjectDefinition>(PLAYER);
        // Before the components start, as they read it.
        if (inventory is not null) wgo.data = inventory;
        player.ResetPlayerPosition();
        if (is_local_player)
        {
            MainGame.me.player = wgo;
            player.InitLocalPlayer();
            MainGame.me.player_char = wgo.components.character;
        }
        wgo.components.character.SetLocalPlayerState(is_local_player);
        player.show_wgo_qualities = true;
        Log.Info($"Spawning player, is_local_player = {is_local_player}");
        return player;
    }

    public void InitLocalPlayer()
    {
        MainGame.SetCameraPlayerFollow(Node);
        is_local_player = wgo.is_player = true;
        ResetPlayerPosition();
        CameraTools.MoveToPos(Node.Position);
        wgo.components.character.control_enabled = true;
        wgo.components.InitAllComponents();
        trail = new(wgo.components.character, "human");
        Get<Footsteps>()?.on_step += trail.OnStep;
        _drop_collector = new DropCollectorComponent();
        _drop_collector.Init(wgo);
        _drop_collector.StartComponent();
    }

    public void ResetPlayerPosition()
    {
        var place = MainGame.loaded_from_scene_main ? MainGame.me.save.player_position : World.player_default_pos;
        Log.Info($"ResetPlayerPosition: {place}, loaded_from_scene_main = {MainGame.loaded_from_scene_main}");
        Node.SetParent(MainGame.me.world_root, keepWorld: false);
        Node.LocalPosition3 = place;
    }

    /// <summary>What the keeper knows: red for the hand, green for the earth, blue for the spirit.</summary>
    public static string GetTechPointsString(string separator)
    {
        var player = MainGame.me.player;
        return FormattableString.Invariant($"(r){player.GetParam("r")}{separator}(g){player.GetParam("g")}{separator}(b){player.GetParam("b")}");
    }

    // The two are part of the game's rules, though nothing makes him forget or stammer.
    public static float GetTextObfuscationChance() => 0;

    public static float GetTechPointsLoseChance() => 0;

    void ITriggerListener.OnTriggerEnter(Collider other) => Touch(other);

    void ITriggerListener.OnTriggerStay(Collider other) => Touch(other);

    protected override void OnUpdate()
    {
        if (MainGame.paused || !is_local_player) return;
        MainGame.me.player_pos = Node.Position3;
        light_go?.SetActive(has_burning_torch);
        Conversation.EndIfLeft();
        _drop_collector?.UpdateComponent(Time.Delta);
        _time_passed_after_zone_update += Time.Delta;
        if (_time_passed_after_zone_update > PLAYER_ZONE_UPDATE_PERIOD) UpdateZone();
    }

    /// <summary>After everything that may have coloured him in this frame.</summary>
    protected override void OnLateUpdate()
    {
        if (player_additional_color == _shown_color || (_figure ??= Node.GetBelow<Animator>()?.Get<SpriteView>()) is not { } figure) return;
        _shown_color = player_additional_color;
        figure.Shader = _shown_color == Color.Black ? null : Shader.Named(GLOW);
        figure.Values = new(_shown_color.R, _shown_color.G, _shown_color.B, 0);
    }

    private void Touch(Collider other)
    {
        if (!MainGame.paused) _drop_collector?.OnTouched(other);
    }
}
