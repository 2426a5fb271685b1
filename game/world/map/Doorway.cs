using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// One side of a door between two places. The player who walks into it comes out at the other side, which is the next
/// point of the one beside it. Tags tell how the place looks: "tp_church_b" leads into "church", "tp_church_a" out of it.
/// </summary>
public sealed class Doorway : Behaviour, ITriggerListener
{
    private const char SEPARATOR = '_';

    /// <summary>How far before the door one comes out, in tiles.</summary>
    public Vector2 step = new(0, -0.8f);

    public string sound = "door";

    /// <summary>Somebody is on their way through a door.</summary>
    private static bool _is_passing;

    /// <summary>Where one stands after coming out here.</summary>
    public Vector2 doorstep => Node.Position + step * SnorvConsts.GRID_SIZE;

    void ITriggerListener.OnTriggerEnter(Collider other)
    {
        if (_is_passing || !MainGame.game_started || other.Node.GetAbove<WorldGameObject>() is not { is_player: true } player) return;
        if (Get<GDPoint>()?.next_gd_points.Find(static point => point != null)?.Get<Doorway>() is { } other_side) Pass(player, other_side);
        else Log.Error($"The door {Node.Path} leads nowhere");
    }

    private static void Pass(WorldGameObject player, Doorway to)
    {
        _is_passing = true;
        MainGame.me.player_char!.control_enabled = false;
        Sounds.PlaySound(to.sound);
        CameraTools.Fade(() =>
        {
            player.Node.Position = to.doorstep;
            CameraTools.MoveToPos(to.doorstep);
            to.ShowPlace();
            CameraTools.UnFade();
            MainGame.me.player_char!.control_enabled = true;
            _is_passing = false;
        });
    }

    private void ShowPlace()
    {
        var parts = Get<GDPoint>()!.gd_tag.Split(SEPARATOR);
        if (parts.Length >= 3 && parts[0] == "tp") MainGame.me.save.SetEnvironmentPreset(parts);
    }
}
