using System.Numerics;
using Hollowmere.Engine;
using Kestrune.Port;

namespace Hollowmere;

/// <summary>
/// What an object of the world says about itself: the keys it can be used with, how worn it is, what is made in it. Each
/// object with something to say has a copy of one template. All hide while the player can do nothing.
/// </summary>
public sealed class InteractionBubbleGUI : WidgetsBubbleGUI
{
    private static readonly Dictionary<long, InteractionBubbleGUI> _bubbles = [];
    private static readonly Comparison<BubbleWidgetData> _by_role = static (a, b) => a.widget_id.CompareTo(b.widget_id);
    private static readonly Vector2 _over_what_he_carries = new(0, 22);
    private static InteractionBubbleGUI? _prefab;
    private static bool _available = true;

    /// <summary>For factors behind the quality.</summary>
    public Color quality_color = new(0, 1, 1);

    private long _instance_id;

    public static Color quality_k_color => _prefab.Alive()?.quality_color ?? new(0, 1, 1);

    public override void Init()
    {
        _prefab = this;
        base.Init();
    }

    public static InteractionBubbleGUI? Show(WorldGameObject wgo, BubbleWidgetDataContainer data)
    {
        if (GetBubble(wgo.unique_id, true) is not { } bubble) return null;
        bubble.try_bottom_center = true;
        bubble.Show(data);
        bubble.Link();
        if (!MainGame.game_starting) bubble.ShowIfWanted();         // no hint flashes up in a scene
        bubble.OnLateUpdate();
        return bubble;
    }

    /// <summary>An object that changes its look changes its mark, too.</summary>
    private void Link()
    {
        if (linked_tf != null || data?.linked_wgo.Alive() is not { } wgo) return;
        var above_player = wgo.obj_def is { hint_pos: ObjectDefinition.HintPos.AbovePlayer } && MainGame.me.player != null;
        linked_tf = (above_player ? MainGame.me.player! : wgo).bubble_pos_tf;
    }

    public static InteractionBubbleGUI? GetBubble(long instance_id, bool create_if_null = false)
    {
        if (_prefab == null) return null;
        if (_bubbles.TryGetValue(instance_id, out var known) && known != null) return known;
        if (!create_if_null) return null;
        var bubble = _prefab!.Node.Copy(_prefab.Node.Parent, active: true).Get<InteractionBubbleGUI>()!;
        bubble._instance_id = instance_id;
        return _bubbles[instance_id] = bubble;
    }

    /// <summary>Where the screen tells what the player can do with what he stands before.</summary>
    public static Rect? FindHint() =>
        MainGame.me.player.Alive()?.components.interaction.nearest.Alive() is { } thing && GetBubble(thing.unique_id) is { widget.Alpha: > 0 } hint ? hint.Bounds : null;

    public static void RemoveBubble(WorldGameObject wgo) => RemoveBubble(wgo.unique_id);

    public static void RemoveBubble(long instance_id) => GetBubble(instance_id)?.DestroyMe();

    /// <summary>For scripts: a fade, a journey.</summary>
    public static void ChangeBubblesVisibility(bool should_be_active) => _available = should_be_active;

    public static void DestroyAll()
    {
        foreach (var bubble in _bubbles.Values.ToArray()) bubble.DestroyMe();
        _bubbles.Clear();
    }

    public void DestroyMe()
    {
        _bubbles.Remove(_instance_id);
        if (this == null) return;
        Node.Remove();
    }

    /// <summary>The lines stand on the object's mark, unless the mark says otherwise.</summary>
    protected override void AlignTable()
    {
        var align = data?.linked_wgo.Alive()?.bubble_pos_tf.Get<BubbleCornerPoint>()?.bubble_custom_align ?? -1;
        simple_table.alignment = align == -1 ? SimpleUITable.Alignment.Bottom : (SimpleUITable.Alignment)align;
    }

    protected override void SortWidgets() => data!.data_list.Sort(_by_role);

    protected override void OnUpdate()
    {
        if (MainGame.game_starting) return;
        Link();
        ShowIfWanted();
        if (widget.Alpha > 0) base.OnUpdate();
    }

    private void ShowIfWanted() => widget.Alpha = IsVisible() ? 1 : 0;

    protected override void OnLateUpdate()
    {
        if (widget.Alpha <= 0) return;
        base.OnLateUpdate();
        if (data!.DoesContainWidgetDataWithID(BubbleWidgetData.WidgetID.Carrying)) Node.LocalPosition += _over_what_he_carries;
        // What would lie on the player stands over the hat instead, and over what he says to himself.
        if (MainGame.me.player.Alive() is not { } player || !ReferenceEquals(player.components.interaction.nearest, data?.linked_wgo)) return;
        StandOver(WithAllAbove(player));
        if (DropResHint.before_player is { } name) StandOver(name);
        if (SpeechBubbleGUI.all.TryGetValue(player.unique_id, out var remark)) StandOver(remark.Bounds);
    }

    /// <summary>A phone's errands reach nearly to the keeper. They would fade for every hint, so it stands beside them.</summary>
    protected override Rect KeepClear(Rect area) =>
        base.KeepClear(HostProfile.IsPhone && ReferenceEquals(MainGame.me.player.Alive()?.components.interaction.nearest, data?.linked_wgo) ? BesideErrands(area) : area);

    /// <summary>The player with what he carries, and with his health while it hangs over him.</summary>
    private static Rect WithAllAbove(WorldGameObject player)
    {
        var figure = player.FigureOnScreen();
        if (player.components.character.has_overhead) figure = figure with { Height = figure.Height + (_over_what_he_carries.Y * InterfaceRoot.UnitPixels) };
        return GUIElements.me.overhead.Alive() is { Node.Active: true } health ? figure.Union(health.place) : figure;
    }

    /// <summary>What lies ready to be lifted has the interaction key for itself. A grave beside it can still be dug with the other.</summary>
    private bool IsBehindDrop() =>
        DropResGameObject.currently_higlighted_obj != null && data!.DoesContainWidgetDataWithID(BubbleWidgetData.WidgetID.Interaction)
        && MainGame.me.player.Alive() is { } player && ReferenceEquals(player.components.interaction.nearest, data.linked_wgo);

    /// <summary>The key that puts down what he carries does so only where it does nothing else. What has a hint of its own leaves no room, and a walker wants to get on.</summary>
    private static bool CanPutDown() =>
        MainGame.me.player.components is { interaction.nearest: not { bubble.has_data: true }, character.is_listening: false }
        && DropResGameObject.currently_higlighted_obj == null && SnorvInput.GetDirection() == Vector2.Zero;

    /// <summary>The keys can wait until he has listened; what he is doing meanwhile can be seen.</summary>
    private bool IsBesideTheTalk() =>
        MainGame.me.player_char is { is_listening: true, anim_state: not CharAnimState.Tool }
        && (data!.DoesContainWidgetDataWithID(BubbleWidgetData.WidgetID.Interaction) || data.DoesContainWidgetDataWithID(BubbleWidgetData.WidgetID.Work));

    /// <summary>A worth or a progress that would show through the errands or the day is left out; what he can do never is.</summary>
    private bool IsBehindPanel() =>
        MainGame.me.world_cam.Alive() is { } camera && !ReferenceEquals(MainGame.me.player.Alive()?.components.interaction.nearest, data?.linked_wgo)
        && HudPlaces.IsBehindHud(Rect.Around(camera.ToScreen(linked_tf!.Position), Size));

    /// <summary>The progress of what is going on, and what things are worth once the catalogue is out of the way.</summary>
    private bool MattersToBuilder() =>
        GetWidget<BubbleWidgetProgress>() is not null || (MainGame.me.build_mode_logics.IsNowActive() && data!.DoesContainWidgetDataWithID(BubbleWidgetData.WidgetID.Quality));

    /// <summary>Who speaks needs no hint.</summary>
    private bool IsVisible()
    {
        if (linked_tf == null || !AndroidBubbleLayout.IsWorldAnchorVisible(MainGame.me.world_cam, linked_tf!.Position)) return false;
        if (SpeechBubbleGUI.all.ContainsKey(_instance_id) || IsBehindDrop() || IsBesideTheTalk()) return false;
        if (MainGame.me.build_mode_logics.IsBuilding()) return MattersToBuilder();
        if (IsBehindPanel()) return false;
        if (data!.DoesContainWidgetDataWithID(BubbleWidgetData.WidgetID.Fishing)) return true;
        if (data.DoesContainWidgetDataWithID(BubbleWidgetData.WidgetID.Carrying) && !CanPutDown()) return false;
        return _available && BaseGUI.all_guis_closed && MainGame.me.player_char is { control_enabled: true };
    }
}
