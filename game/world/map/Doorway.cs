using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// One side of a door between two places. The player who walks into it comes out at the other side, which is the next
/// point of the one beside it. Tags tell how the place looks: "tp_inside_church_b" looks like "inside", "tp_church_a" like outdoors.
/// </summary>
public sealed partial class Doorway : Behaviour, ITriggerListener
{
    private const char SEPARATOR = '_';
    private const string OUTER_SIDE = "a";
    private const float DAWN = 0.2f;

    /// <summary>Whoever walks along the wall with so little of a turn to the door doesn't mean it.</summary>
    private const float SIDEWAYS = 0.3f;

    /// <summary>How far before the door one comes out, in tiles.</summary>
    public Vector2 step = new(0, -0.8f);

    /// <summary>Whoever treads on its mat goes through, whichever way he walks.</summary>
    public bool has_mat;

    public string sound = "door";

    /// <summary>The hours of the house, as shares of the day, and what is said to whoever comes at another time. Nobody is kept in.</summary>
    public float opens;
    public float closes = 1;
    public string shut = "";

    /// <summary>What is said instead from the closing hour until dawn.</summary>
    public string shut_late = "";

    private bool _is_passed;

    /// <summary>He has been told the hours, and may wait until it opens.</summary>
    private bool _was_turned_away;

    /// <summary>Where one stands after coming out here.</summary>
    public Vector2 doorstep => Node.Position + step * SnorvConsts.GRID_SIZE;

    internal Doorway? other_side => Get<GDPoint>()?.next_gd_points.Find(static point => point != null)?.Get<Doorway>();

    internal bool is_open => TimeOfDay.GetTimeK() >= opens && TimeOfDay.GetTimeK() <= closes;
    private bool is_late => TimeOfDay.GetTimeK() > closes || TimeOfDay.GetTimeK() < DAWN;

    void ITriggerListener.OnTriggerEnter(Collider other)
    {
        if (FindVisitor(other) is not { } player) return;
        _is_passed = !MeansToGo(player);
        if (!_is_passed) Receive(player);
    }

    /// <summary>He may turn to the door when he stands before it, and walk in when it opens.</summary>
    void ITriggerListener.OnTriggerStay(Collider other)
    {
        if (!(_is_passed || (_was_turned_away && is_open)) || FindVisitor(other) is not { } player || !LeadsIn(FindWay(player))) return;
        _is_passed = false;
        Receive(player);
    }

    private static WorldGameObject? FindVisitor(Collider other) =>
        MainGame.game_started && other.Node.GetAbove<WorldGameObject>() is { is_player: true, dont_update: false, components.character.can_be_locally_controlled: true } player ? player : null;

    /// <summary>Whoever a story leads past a door isn't taken in.</summary>
    private static bool IsLed(WorldGameObject player) => player.components.character.player_controlled_by_script;

    /// <summary>Not when a bite throws him back, a stroke of his own carries him along, or whoever goes home pushes him onto the mat.</summary>
    private bool MeansToGo(WorldGameObject player)
    {
        var (way, character) = (FindWay(player), player.components.character);
        if (LeadsIn(way)) return true;
        if (player.components.kick.in_process || character.attack is { performing: true }) return false;
        if (way == Vector2.Zero) return !has_mat || character.movement_state != MovementComponent.MovementState.None;
        return has_mat && !IsLed(player);
    }

    private static Vector2 FindWay(WorldGameObject player) => IsLed(player) ? player.components.character.movement_dir : SnorvInput.GetDirection();

    private bool LeadsIn(Vector2 way) => Vector2.Dot(way, Vector2.Normalize(step)) < -SIDEWAYS;

    private void Receive(WorldGameObject player)
    {
        _was_turned_away = !is_open;
        if (_was_turned_away)
        {
            player.Say(shut_late != "" && is_late ? shut_late : shut);
            return;
        }
        if (other_side is not { } exit)
        {
            Log.Warning($"The door {Node.Path} leads nowhere");
            return;
        }
        Sounds.PlaySound(sound);
        player.components.character.TeleportWithFade(exit.doorstep / SnorvConsts.GRID_SIZE, exit.ShowPlace);
    }

    private void ShowPlace()
    {
        var parts = Get<GDPoint>()!.gd_tag.Split(SEPARATOR);
        if (parts is not ["tp", _, .., var side]) return;
        EnvironmentEngine.me?.SetEngineGlobalState(side == OUTER_SIDE ? EnvironmentEngine.State.RealTime : EnvironmentEngine.State.Inside);
        MainGame.me.save.SetEnvironmentPreset(parts);
    }
}
