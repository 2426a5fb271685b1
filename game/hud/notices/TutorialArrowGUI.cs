using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Points at what the tracked quest is about, until the player has got there. What is off the screen it points at from the edge.</summary>
public sealed class TutorialArrowGUI : Behaviour, IGUIElement
{
    private const float ARRIVAL_DISTANCE = SnorvConsts.GRID_SIZE;
    private const float TURN_STEP = 45;
    private const float BOB_SPEED = 7;
    private const float BOB_HEIGHT = 3;

    /// <summary>The round middle of the screen in which it stands over its goal. The corners belong to the HUD.</summary>
    private static readonly Vector2 _room = new(0.44f, 0.38f);

    private static TutorialArrowGUI? _me;

    /// <summary>The arrow's picture, which bobs.</summary>
    public Node inside_obj = null!;

    private WorldGameObject? _attached_wgo;
    private string? _tracked_quest_id;
    private bool _arrived_at_target;

    public void Init()
    {
        _me = this;
        Node.SetActive(false);
    }

    /// <summary>Who has arrived once is not led there again for the same quest.</summary>
    public static void AttachToWGO(WorldGameObject? wgo, string? quest_id)
    {
        if (_me.Alive() is not { } arrow) return;
        if (wgo == null || !ReferenceEquals(wgo, arrow._attached_wgo) || quest_id != arrow._tracked_quest_id) arrow._arrived_at_target = false;
        (arrow._attached_wgo, arrow._tracked_quest_id) = (wgo, quest_id);
        arrow.Node.SetActive(wgo != null && !arrow._arrived_at_target);
    }

    protected override void OnLateUpdate()
    {
        if (_attached_wgo.Alive() is not { } target)
        {
            AttachToWGO(null, null);
            return;
        }
        if (!MainGame.game_started || MainGame.me.player.Alive() is not { } player) return;
        if (Vector2.Distance(player.pos, target.pos) <= ARRIVAL_DISTANCE || ReferenceEquals(player.components.interaction.nearest, target))
        {
            _arrived_at_target = true;
            Node.SetActive(false);
            return;
        }
        Node.PlaceOverWorld(target.bubble_pos_tf.Position);
        var is_near = PointFromTheEdge();
        inside_obj.LocalPosition = new(0, MathF.Round((MathF.Sin((float)Time.Now * BOB_SPEED) + 1) * BOB_HEIGHT));
        // Indoors no direction leads to what is outside.
        inside_obj.SetActive((is_near || EnvironmentEngine.cur_preset is null) && BaseGUI.all_guis_closed && player.components.character.control_enabled);
    }

    /// <summary>False when the goal is farther away than the arrow may go.</summary>
    private bool PointFromTheEdge()
    {
        var (at, room) = (Node.LocalPosition, InterfaceRoot.ScreenSize * _room);
        var inside = at / MathF.Max(1, (at / room).Length());
        Node.LocalPosition = inside.Round(1);
        Node.LocalRotation = inside == at ? 0 : MathF.Round((MathF.Atan2(at.Y, at.X) * 180 / MathF.PI + 90) / TURN_STEP) * TURN_STEP;
        return inside == at;
    }
}
