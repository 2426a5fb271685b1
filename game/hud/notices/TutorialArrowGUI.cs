using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Points at what the tracked quest is about, until the player has got there. What is off the screen it points at from the edge.</summary>
public sealed class TutorialArrowGUI : Behaviour, IGUIElement
{
    private const float ARRIVAL_DISTANCE = SnorvConsts.GRID_SIZE;

    /// <summary>So near to a door one reads its hint instead.</summary>
    private const float AT_THE_DOOR = 1.4f * SnorvConsts.GRID_SIZE;

    /// <summary>From here on he has plainly something else in mind.</summary>
    private const float WENT_AWAY = 8 * SnorvConsts.GRID_SIZE;

    private const float TURN_STEP = 45;

    private const float BOB_SPEED = 7;
    private const float BOB_HEIGHT = 3;
    private const float HALF_WIDTH = 14;
    private const float HEIGHT = 24;

    /// <summary>The round middle of the screen in which it stands over its goal. The corners belong to the HUD.</summary>
    private static readonly Vector2 _room = new(0.44f, 0.38f);

    private static readonly Vector2 _over_a_door = new(0, SnorvConsts.GRID_SIZE);
    private static readonly Vector2 _over_the_way_out = new(0, 0.3f * SnorvConsts.GRID_SIZE);
    private static readonly Vector2 _over_the_ground = new(0, SnorvConsts.GRID_SIZE);

    private static TutorialArrowGUI? _me;

    /// <summary>The arrow's picture, which bobs.</summary>
    public Node inside_obj = null!;

    private Node? _goal;

    /// <summary>The same one, if it is an object with rules.</summary>
    private WorldGameObject? _attached_wgo;

    private string? _tracked_quest_id;
    private string _kind = "";
    private bool _arrived_at_target;
    private Doorway? _door;
    private bool _leads_out;
    private Vector2 _was_at;

    /// <summary>The player has been at the goal and has gone on without an end to the quest.</summary>
    public bool was_left =>
        _arrived_at_target && _goal.Alive() is { } target && MainGame.me.player.Alive() is { } player && Vector2.Distance(player.pos, target.Position) > WENT_AWAY;

    public void Init()
    {
        _me = this;
        Node.SetActive(false);
    }

    public WorldGameObject? goal => _attached_wgo.Alive();
    public Node? target => _goal.Alive();

    /// <summary>Who has arrived once is not led there again for the same quest, nor to another thing of the kind that has come nearer.</summary>
    public static void AttachToWGO(WorldGameObject? wgo, string? quest_id) => Attach(wgo.Alive()?.Node, quest_id);

    /// <summary>Also to a guest on the ground, or to a marked place.</summary>
    public static void Attach(Node? goal, string? quest_id)
    {
        if (_me.Alive() is not { } arrow) return;
        var kind = QuestGoals.KindOf(goal);
        if (kind != arrow._kind || quest_id != arrow._tracked_quest_id) arrow._arrived_at_target = false;
        (arrow._goal, arrow._attached_wgo, arrow._kind, arrow._tracked_quest_id, arrow._door) = (goal, goal.Alive()?.Get<WorldGameObject>(), kind, quest_id, null);
        arrow.Node.SetActive(goal != null && !arrow._arrived_at_target);
    }

    protected override void OnLateUpdate()
    {
        if (_goal.Alive() is not { } target)
        {
            Node.SetActive(false);
            return;
        }
        if (!MainGame.game_started || MainGame.me.player.Alive() is not { } player) return;
        if (Vector2.Distance(player.pos, target.Position) <= ARRIVAL_DISTANCE || (_attached_wgo is not null && ReferenceEquals(player.components.interaction.nearest, _attached_wgo)))
        {
            _arrived_at_target = true;
            Node.SetActive(false);
            return;
        }
        var is_below = MainGame.me.dungeon_root.Alive() is { dungeon_is_loaded_now: true };        // he went down to search, not to be led out
        var goal = WayTo(target, player);
        Node.PlaceOverWorld(goal);
        PointFromTheEdge();
        inside_obj.LocalPosition = new(0, MathF.Round((MathF.Sin((float)Time.Now * BOB_SPEED) + 1) * BOB_HEIGHT));
        inside_obj.SetActive(!is_below && Vector2.Distance(player.pos, goal) > AT_THE_DOOR && BaseGUI.all_guis_closed && player.components.character.control_enabled && !CameraTools.is_fading);
    }

    /// <summary>The goal, or the door that leads there: rooms lie somewhere else than their houses.</summary>
    private Vector2 WayTo(Node target, WorldGameObject player)
    {
        var is_inside = WorldMap.IsIndoors(player.pos);
        if (is_inside == WorldMap.IsIndoors(target.Position) && (!is_inside || Vector2.Distance(player.pos, target.Position) < Doorway.ROOM))
        {
            _door = null;       // he may enter another house next
            return Over(target);
        }
        if (Vector2.Distance(player.pos, _was_at) > SnorvConsts.GRID_SIZE) _door = null;       // stairs lead from one room to another, and that one has its own way out
        _was_at = player.pos;
        if (_door == null || _leads_out != is_inside) (_door, _leads_out) = (Doorway.Find(target.Position, player.pos, is_inside), is_inside);
        return _door != null ? _door.Node.Position + (is_inside ? _over_the_way_out : _over_a_door) : Over(target);
    }

    private Vector2 Over(Node target) => _attached_wgo.Alive()?.bubble_pos_tf.Position ?? DropResHint.PlaceOver(target) ?? target.Position + _over_the_ground;

    private void PointFromTheEdge()
    {
        var (at, room) = (Node.LocalPosition, InterfaceRoot.ScreenSize * _room);
        var inside = BesideButtons(Beside(GUIElements.me.hud.day, Beside(GUIElements.me.quest_list.table, at / MathF.Max(1, (at / room).Length()))));
        Node.LocalPosition = inside.Round(1);
        Node.LocalRotation = inside == at ? 0 : MathF.Round((MathF.Atan2(at.Y, at.X) * 180 / MathF.PI + 90) / TURN_STEP) * TURN_STEP;
    }

    /// <summary>
    /// What reaches into the picture from an upper corner would cover it, as the list of errands does, and on a small phone
    /// the day. It stands below that or nearer to the middle, whichever is less of a way: else it comes to lie on the hints
    /// beside the player.
    /// </summary>
    private static Vector2 Beside(Behaviour corner, Vector2 at)
    {
        if (!corner.Node.Active) return at;
        var (unit, middle, place) = (InterfaceRoot.UnitPixels, new Vector2(Screen.Width, Screen.Height) / 2, corner.Get<Widget>()!.PlaceOnScreen());
        var side = place.Center.X < middle.X ? -1 : 1;
        var inner = ((side < 0 ? place.Right : place.X) - middle.X) / unit - side * HALF_WIDTH;
        var (inwards, down) = ((at.X - inner) * side, at.Y - (place.Y - middle.Y) / unit + HEIGHT);
        if (inwards <= 0 || down <= 0) return at;
        return inwards < down ? at with { X = inner } : at - new Vector2(0, down);
    }

    /// <summary>Next to a phone's button it would seem to mean that one.</summary>
    private static Vector2 BesideButtons(Vector2 at)
    {
        if (SnorvInput.phone is not { } phone) return at;
        var (unit, middle) = (InterfaceRoot.UnitPixels, new Vector2(Screen.Width, Screen.Height) / 2);
        var free = phone.BesideButtons(Rect.Between(Vector2.Zero, middle * 2), Rect.Around(at * unit + middle, new Vector2(2 * HEIGHT * unit)));
        var (left, right) = (((free.X - middle.X) / unit) + HEIGHT, ((free.Right - middle.X) / unit) - HEIGHT);
        return left > right ? at : at with { X = Math.Clamp(at.X, left, right) };           // a player may lay his buttons side by side
    }
}
