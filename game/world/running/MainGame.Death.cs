/*
 * Takes the player from dying to getting up again at the respawn point. OnPlayerDied does the
 * immediate part: it lays the body down, takes the points and leaves a loaded dungeon. The rest
 * runs through callbacks: reading the tale starts a fade-out, ComeTo runs in the dark, and its
 * timer starts the fade-in that gives control back. The player counts as dead from LayDown until
 * that last callback.
 */
using Hollowmere.Engine;

namespace Hollowmere;

public partial class MainGame
{
    /// <summary>The share of the technology points that a death costs.</summary>
    private const float RES_DEATH_LOOSE = 0.1f;

    private const string RESPAWN_POINT = "gd_player_respawn";
    private const float FADE_OUT_TIME = 1.5f;
    private const float DARK_TIME = 0.5f;
    private const float FADE_IN_TIME = 0.8f;

    private static readonly string[] _points_lost = ["r", "g", "b"];

    /// <summary>The player comes to at the respawn point, a little less wise.</summary>
    public void OnPlayerDied()
    {
        Log.Info("OnPlayerDied");
        var target = FindRespawnTarget();
        LayDown(target);
        var message = TakePoints();
        if (dungeon_root is { dungeon_is_loaded_now: true })
        {
            LeaveLevel();
            StopDungeonSounds();
            EnvironmentEngine.me?.SetEngineGlobalState(EnvironmentEngine.State.Inside);
        }
        IWindows.me!.TellTale("tale_coughed", message, () => CameraTools.Fade(() => ComeTo(target), FADE_OUT_TIME));
    }

    /// <summary>Without a respawn point the player stays where they fell, and so does the light.</summary>
    private Node FindRespawnTarget()
    {
        if (WorldMap.GetGDPointByGDTag(RESPAWN_POINT, log_if_null: true, skip_disabled: true) is { } point)
        {
            EnvironmentEngine.me?.SetEngineGlobalState(EnvironmentEngine.State.Inside);
            return point.Node;
        }
        Log.Error($"Can't find GD point: {RESPAWN_POINT}");
        return player.Node;
    }

    private void LayDown(Node target)
    {
        player.is_dead = true;
        IWindows.me!.LeaveWhatIsAtHand();           // before his hands are tied: who leaves his rod has them free again
        // The camera lets go before the body is moved below, or it would follow to the respawn
        // point while the picture is still lit. ComeTo adds the player again.
        CameraTools.RemoveFromCameraTargets(player.Node, 0);
        GS.SetPlayerEnable(false, affect_cinematic: true);
        EffectBubblesManager.RemoveAllBubbles(stacked_too: true);
        player_char.SetAnimationState(CharAnimState.Idle);
        player_char.LookAt(Direction.Down);
        player.Node.Position = target.Position;
    }

    private string TakePoints()
    {
        var lost_points = "";
        foreach (var name in _points_lost)
        {
            // With 34 points the loss is 3; with 4 it rounds to 0, so nothing is taken and the
            // message leaves that kind out.
            var lost = (int)MathF.Round(player.GetParam(name) * RES_DEATH_LOOSE);
            if (lost == 0) continue;
            player.SubParam(name, lost);
            lost_points = lost_points.ConcatWithSeparator($"({name}){lost}", " ");
        }
        var message = NQL.L("player_died");
        return lost_points == "" ? message : $"{message}\n{NQL.L("you_lost")} {lost_points}";
    }

    private void ComeTo(Node target)
    {
        player.hp = save.max_hp;
        player.AddToParams("deaths_count", 1);
        // Read after the increase, so this death is counted, and the respawn keys below carry the
        // same number.
        var deaths = player.GetParamInt("deaths_count");
        RaiseQuestKey("player_dead", deaths);
        CameraTools.MoveToPos(target.Position);
        SetCameraPlayerFollow(player.Node);
        // The picture stays dark for another 0.5 seconds after the camera has moved; control
        // returns only when the 0.8 second fade-in has ended.
        NQTimer.AddTimer(DARK_TIME, () => CameraTools.UnFade(() =>
        {
            player.is_dead = false;
            GS.SetPlayerEnable(true, affect_cinematic: true);
            RaiseQuestKey("player_respawn", deaths);
        }, FADE_IN_TIME));
    }

    /// <summary>
    /// Quests can wait for any death or for a certain one: a count of 3 raises player_dead, then
    /// player_dead_3.
    /// </summary>
    private void RaiseQuestKey(string key, int number)
    {
        save.quests.CheckKeyQuests(key);
        save.quests.CheckKeyQuests($"{key}_{number}");
    }
}
