using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

// Jumping to another place; the player does it in the dark.
public sealed partial class BaseCharacterComponent
{
    /// <summary>To a place in tiles. Only the player's jump takes its time and calls back, at once when he is on such a way already.</summary>
    public void TeleportWithFade(Vector2 dest, Action? in_the_dark = null, Action? finished = null)
    {
        MainGame.me.save.quests.CheckKeyQuests("teleport");
        if (!wgo.is_player)
        {
            tf.Position = dest * SnorvConsts.GRID_SIZE;
            return;
        }
        if (wgo.dont_update)
        {
            finished?.Invoke();
            return;
        }
        wgo.dont_update = true;
        StopImmediate();
        components.kick.InterruptKick(call_on_stoped: true);
        IWindows.me?.ShowBubbles(false);
        CameraTools.Fade(() =>
        {
            tf.Position = dest * SnorvConsts.GRID_SIZE;
            wgo.chunk.RecalculateChunk();
            CameraTools.MoveToPos(tf.Position);
            in_the_dark?.Invoke();
            CameraTools.UnFade(() =>
            {
                wgo.dont_update = false;
                IWindows.me?.ShowBubbles(true);
                finished?.Invoke();
            });
        });
    }

    public void TeleportWithFade(WorldGameObject dest, Action? in_the_dark = null, Action? finished = null) => TeleportWithFade(dest.Node, in_the_dark, finished);

    public void TeleportWithFade(Node dest, Action? in_the_dark = null, Action? finished = null) =>
        TeleportWithFade(dest.Position / SnorvConsts.GRID_SIZE, in_the_dark, finished);
}
