/*
 * Carries a picture from a point of the world to a node of the interface, and hands over what it
 * brings on landing. A Create method copies the template and places the copy; the caller must then
 * start it with one of the StartSmooth methods, or nothing is ever delivered. The flight runs
 * through Fly, at once or after Bounce, and ends in OnReachedDestination. _active, set on creation
 * and cleared on arrival or destruction, lets only the first arrival count.
 */
using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// A picture that flies from a place of the world to a place of the HUD. What it brings is only there when it arrives, and
/// it arrives exactly once.
/// </summary>
public sealed class FlyingObject : Behaviour
{
    /// <summary>In units of the interface.</summary>
    private const float OVERHEAD_Y_BOUNCE_HEIGHT = 15;
    private const float BOUNCE_TIME = 1;
    private const float PANEL_FADE_TIME = 0.6f;

    public Picture gui_spr = null!;

    [Runtime] public Action? on_reached_dest;

    private BuffDefinition? _buff;
    private float? _override_duration;
    private Func<Node?>? _get_target;
    /// <summary>
    /// Bounce keeps a local position here, Fly a world position; Fly overwrites it once the bounce
    /// has ended.
    /// </summary>
    private Vector2 _start;
    private Vector2 _last_target;
    private bool _active;

    /// <summary>The buff is given when its icon arrives.</summary>
    public static FlyingObject? CreateBuffFlyingObject(BuffDefinition buff, Vector2 world_pos, float? duration = null)
    {
        Log.Info($"CreateBuffFlyingObject buff_id = {buff.id}");
        // Without a custom icon the name comes from the id: "rest" gives "b_rest". If there is no
        // template, null comes back and the buff is not given here.
        if (Create(buff.custom_icon != "" ? buff.custom_icon : "b_" + buff.id, world_pos) is not { } flying) return null;
        (flying._buff, flying._override_duration) = (buff, duration);
        if (GUIElements.me.buffs_panel.Alive() is { Node.ActiveSelf: false } panel)
        {
            panel.Node.SetActive(true);
            WidgetExtensions.ChangeAlpha(panel, 0, 1, PANEL_FADE_TIME);
        }
        return flying;
    }

    public static FlyingObject? CreateFlyingGUISprite(string gui_sprite_name, Node start_pos) => Create(gui_sprite_name, start_pos.Position);

    public void StartSmoothFly(Node destination, float fly_duration = 1) => Fly(() => destination, fly_duration);

    public void StartSmoothFlyAndBounce(Node destination, float fly_duration = 1) => Bounce(() => Fly(() => destination, fly_duration));

    /// <summary>The target is asked again all the way. Without a HUD to fly to, it arrives after the bounce.</summary>
    public void StartSmoothFlyAndBounceToAMovingObject(Func<Node?> get_target, float fly_duration = 1) => Bounce(() =>
    {
        // Asked when the bounce ends, so a HUD switched off meanwhile counts.
        if (GUIElements.me.hud_enabled) Fly(get_target, fly_duration);
        else OnReachedDestination();
    });

    protected override void OnDestroy() => _active = false;

    private static FlyingObject? Create(string sprite_name, Vector2 world_pos)
    {
        if (GUIElements.me.flying_buff_prefab.Alive() is not { } prefab) return null;
        var flying = prefab.Node.Copy(prefab.Node.Parent, active: true).Get<FlyingObject>()!;
        flying.Node.PlaceOverWorld(world_pos);
        flying.gui_spr.Sprite = sprite_name == "" ? null : EasySpritesCollection.GetSprite(sprite_name);
        flying.gui_spr.FitSprite();
        flying._active = true;
        return flying;
    }

    private void Bounce(Action then)
    {
        _start = Node.LocalPosition;
        // The elastic ease swings past the full height before it settles there.
        Tween.Value(this, 0f, OVERHEAD_Y_BOUNCE_HEIGHT, BOUNCE_TIME, static (f, height) => f.Node.LocalPosition = (f._start + new Vector2(0, height)).Round(1))
            .Ease(Ease.OutElastic).OnEnd(then);
    }

    private void Fly(Func<Node?> get_target, float duration)
    {
        (_get_target, _start, _last_target) = (get_target, Node.Position, Node.Position);
        Tween.Value(this, 0f, 1f, duration, static (f, way) => f.MoveOn(way)).Ease(Ease.InOutQuad).OnEnd(OnReachedDestination);
    }

    private void MoveOn(float way)
    {
        // A target that has gone leaves its last known place as the goal. Since way is measured
        // from the fixed start, 0.5 is halfway to where the target is now, and 1 meets it even if
        // it moved.
        if (_get_target!().Alive() is { } target) _last_target = target.Position;
        Node.Position = Vector2.Lerp(_start, _last_target, way);
        Node.LocalPosition = Node.LocalPosition.Round(1);
    }

    private void OnReachedDestination()
    {
        if (!_active) return;
        // Cleared before the callbacks run, so none of them can cause a second delivery. The buff
        // is added first, and listeners already find it.
        _active = false;
        Node.Destroy();
        if (_buff is not null) BuffsLogics.AddBuff(_buff.id, _override_duration);
        on_reached_dest?.Invoke();
    }
}
