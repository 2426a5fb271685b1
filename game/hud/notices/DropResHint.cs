using System.Numerics;
using Hollowmere.Engine;
using Kestrune.Port;

namespace Hollowmere;

/// <summary>Hangs over a body on the ground and tells who it is, and how fresh he still is.</summary>
public sealed class DropResHint : Behaviour, IGUIElement
{
    private const int FRAMES_BETWEEN_TEXTS = 5;
    private const float BESIDE = 1.2f * SnorvConsts.GRID_SIZE;
    private static readonly Vector2 _above = new(0, 30), _above_the_lying = new(0, 58), _above_the_name = new(0, 38);
    private static readonly List<DropResHint> _list = [];

    public Label? label;

    private DropResGameObject? _drop;
    private bool _enabled;
    private int _update_text_counter = FRAMES_BETWEEN_TEXTS;
    private (string name, float percent, bool is_before_player, bool by_gamepad, NQL? language) _told;

    private bool is_before_player => ReferenceEquals(_drop, DropResGameObject.currently_higlighted_obj);

    /// <summary>Where the screen names what the player would lift.</summary>
    public static Rect? before_player
    {
        get
        {
            foreach (var hint in _list) if (hint.is_before_player && hint.label is { Alpha: > 0 } label) return label.PlaceOnScreen();
            return null;
        }
    }

    public void Init()
    {
        label = label.Alive() ?? Node.GetBelow<Label>(inactiveToo: true);
        Node.SetActive(false);
    }

    /// <summary>Nothing where the interface has no such hint.</summary>
    public static void Show(DropResGameObject drop_res)
    {
        if (GUIElements.me.Alive()?.drop_res_hint.Alive() is not { } template) return;
        var hint = template.Node.Copy(template.Node.Parent, active: true).Get<DropResHint>()!;
        (hint._drop, hint._enabled) = (drop_res, true);
        hint.UpdateText();
        if (hint.label.Alive() is { } label) label.Alpha = 0;            // until it has found its place
        _list.Add(hint);
    }

    public static void Remove(DropResGameObject drop)
    {
        for (var i = _list.Count - 1; i >= 0; i--) if (ReferenceEquals(_list[i]._drop, drop)) _list[i].DestroyMe();
    }

    public static void DestroyAll()
    {
        while (_list.Count > 0) _list[0].DestroyMe();
    }

    /// <summary>Where there is room over the name of who lies there. Nothing for any other node.</summary>
    public static Vector2? PlaceOver(Node lying)
    {
        foreach (var hint in _list) if (hint._drop != null && hint._drop.Node == lying) return hint.Place() + _above_the_name;
        return null;
    }

    public void UpdateText()
    {
        if (!_enabled || label == null) return;
        var item = _drop!.res;
        var text = item.definition is { has_durability: true } ? NQL.L("drop_condition", Item.FloatNumberToPercentString(item.durability)) : item.GetItemName();
        if ((item.worker?.name ?? item.sub_name) is not "" and var who) text = $"{NQL.L(who)}\n{text}";
        // Before the player's hands, it also tells which key lifts it.
        label.Text = is_before_player ? GameKeyTip.Get(GameKey.Interaction, text, translate: false) : text;
    }

    public void DestroyMe()
    {
        _list.Remove(this);
        if (!_enabled) return;
        _enabled = false;
        if (this != null) Node.Destroy();
    }

    protected override void OnDestroy() => _list.Remove(this);

    /// <summary>Over the body, or over the hat of the player who stands beside it.</summary>
    private Vector2 Place()
    {
        var place = _drop!.object_transform!.Position + _above_the_lying;
        return MainGame.me.player.Alive() is { } player && DistanceTo(player) < BESIDE * BESIDE ? place with { Y = MathF.Max(place.Y, player.bubble_pos_tf.Position.Y + _above.Y) } : place;
    }

    private void StandOver(Rect health)
    {
        var own = label!.PlaceOnScreen();
        if (own.Overlaps(health)) Node.LocalPosition += new Vector2(0, MathF.Ceiling((health.Top - own.Y) / InterfaceRoot.UnitPixels));
    }

    /// <summary>Where several lie side by side, only one can be read, and none behind the hint of what the player stands before or carries.</summary>
    private bool IsNearest()
    {
        if (is_before_player || MainGame.me.player.Alive() is not { } player) return true;
        if (player.components.interaction.nearest is not null || player.components.character.has_overhead) return false;
        var is_older = true;
        foreach (var other in _list)
        {
            if (other == this) is_older = false;
            else if (other.is_before_player || other.DistanceTo(player) < DistanceTo(player)) return false;
            else if (is_older && other.DistanceTo(player) == DistanceTo(player)) return false;        // they lie on one heap
        }
        return true;
    }

    private float DistanceTo(WorldGameObject somebody) => _drop != null ? Vector2.DistanceSquared(_drop!.object_transform!.Position, somebody.pos) : float.MaxValue;

    protected override void OnLateUpdate()
    {
        if (!_enabled || _drop == null || label == null) return;
        Node.PlaceOverWorld(Place());
        if (GUIElements.me.overhead.Alive() is { Node.Active: true } health) StandOver(health.place);
        if (AndroidBubbleLayout.IsWorldAnchorVisible(MainGame.me.world_cam, _drop!.object_transform!.Position)) Node.KeepOnScreen(label!);
        label!.Alpha = IsNearest() && !Borrowed.is_control_taken && !(is_before_player ? MainGame.me.player_char is { is_listening: true } : label.IsBehindHud()) ? 1 : 0;
        if (--_update_text_counter > 0) return;
        _update_text_counter = FRAMES_BETWEEN_TEXTS;
        var news = (_drop!.res.sub_name, MathF.Round(_drop.res.durability * 100), is_before_player, SnorvInput.gamepad_active, NQL.cur_lng);
        if (news == _told) return;
        _told = news;
        UpdateText();
    }
}
