/*
 * Loads and unloads extra scenes for a story, with or without darkness around the change. The
 * nodes with a fade are chains of callbacks: fade out, change the scene, move the camera, fade in.
 * An exit fires at each stage, so the graph can act while the screen is still dark. The other two
 * call SubsceneLoadManager straight away. Unloading takes no name, since it is the last scene that
 * goes.
 */
using Hollowmere;
using Hollowmere.Engine;

namespace Flowloom.Nodes;

/// <summary>Brings in a place that belongs to a story, and the camera with it, in the dark.</summary>
public sealed class Flow_LoadSubscene : MyFlowNode
{
    private const float FADE = 2;

    protected override void RegisterPorts()
    {
        var name = In<string>("Scene name");
        var (loaded, unfaded) = (Exit("On loaded"), Exit("On unfaded"));
        Enter(() =>
        {
            // Read before the fade, so a change of the input during it doesn't alter which scene
            // is loaded.
            var place = name.Value ?? "";
            GUIElements.ChangeBubblesVisibility(false);
            CameraTools.Fade(() => SubsceneLoadManager.Load(place, () =>
            {
                loaded.Fire();
                SubsceneLoadManager.CameraFlyToLastScene(() => CameraTools.UnFade(() =>
                {
                    // Bubbles return only if the player is enabled by now; the story may still
                    // hold him.
                    GUIElements.ChangeBubblesVisibility(GS.IsPlayerEnable());
                    unfaded.Fire();
                }, FADE));
            }), FADE);
        });
    }
}

public sealed class Flow_LoadSubsceneInBackGround : MyFlowNode
{
    protected override void RegisterPorts()
    {
        var name = In<string>("Scene name");
        var (next, loaded) = (Exit(), Exit("On loaded"));
        Enter(() =>
        {
            // The plain exit doesn't wait for the scene; whatever needs it belongs on "On loaded".
            SubsceneLoadManager.Load(name.Value ?? "", loaded.Fire);
            next.Fire();
        });
    }
}

/// <summary>Takes the last place away and sends the camera somewhere else. Without a goal it stays where it is.</summary>
public sealed class Flow_UnloadLastSubscene : FlowNode
{
    private const float FADE = 2;
    private const float UNFADE = 1;
    private const float FLIGHT = 0.7f;

    protected override void RegisterPorts()
    {
        var (camera_pos, to_player) = (In<Node>("Camera pos"), In<bool>("Camera to player"));
        var (faded, started, unfaded) = (Exit("On fade"), Exit("On unload started"), Exit("On unfaded"));
        Enter(() =>
        {
            var (goal, goes_back) = (camera_pos.Value.Alive(), to_player.Value);
            // With nowhere to send the camera there is no fade, but the three exits still fire in
            // their usual order, so the graph goes on.
            if (goal is null && !goes_back)
            {
                Log.Info("Target GO is NULL");
                faded.Fire();
                SubsceneLoadManager.UnloadLastScene();
                started.Fire();
                unfaded.Fire();
                return;
            }
            CameraTools.Fade(() =>
            {
                faded.Fire();
                // The player wins if both goals are given. In the else branch the goal can't be
                // null, as that case has returned above.
                if (goes_back) CameraTools.CameraFlyBack(ArriveAtPlayer, 0);
                else CameraTools.CameraFlyTo(goal!, Arrive, FLIGHT);
                SubsceneLoadManager.UnloadLastScene();
                started.Fire();
            }, FADE);
        });

        void ArriveAtPlayer()
        {
            MainGame.me.player.Alive()?.chunk.active_now_because_of_events = true;
            Arrive();
        }

        void Arrive() => CameraTools.UnFade(unfaded.Fire, UNFADE);
    }
}

public sealed class Flow_UnloadLastSubsceneWithoutFade : FlowNode
{
    protected override void RegisterPorts()
    {
        var next = Exit();
        Enter(() =>
        {
            SubsceneLoadManager.UnloadLastScene();
            next.Fire();
        });
    }
}
