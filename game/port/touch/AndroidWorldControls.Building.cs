/*
 * Keeps the cursor that a finger drags while the player builds, and holds the presses of the build
 * buttons until they are asked for. UpdateBuildCursor remembers a place in the world and returns
 * it as a point on the screen, so the thing stays where it was put while the camera moves.
 * Activate sets confirm, cancel and rotate, and the Consume methods take each press once.
 * OnLateUpdate calls ForgetBuilding whenever no building goes on, so nothing is carried into the
 * next one.
 */
using System.Numerics;
using Hollowmere;
using Hollowmere.Engine;

namespace Kestrune.Port;

// Whoever builds drags the thing to its place and then presses a button: a tap on that must not move it again.
public sealed partial class AndroidWorldControls : IPhoneBuilding
{
    private const int None = -1;

    private bool confirm, cancel, rotate, canConfirm, canRotate, hadBuildCursor;

    /// <summary>In the world: the camera still glides when the building begins.</summary>
    private Vector2 buildPlace;

    private int buildFinger = None;

    public bool CanPanBuildCamera { get; private set; }

    public static bool IsBuildActive =>
        MainGame.game_started && !LoadingGUI.is_shown && !SnorvInput.gamepad_active
        && GUIElements.me.Alive()?.build_mode_gui is { is_shown: true } window && ReferenceEquals(BaseGUI.active_gui, window);

    public void SetBuildAvailability(bool allowed, bool rotation) => (canConfirm, canRotate) = (allowed, rotation);

    public bool ConsumeConfirm() => Consume(ref confirm);
    public bool ConsumeCancel() => Consume(ref cancel);
    public bool ConsumeRotate() => Consume(ref rotate);

    /// <summary>
    /// Marks the place as known, so the next UpdateBuildCursor keeps it instead of working one out.
    /// It lasts only while IsBuildActive holds.
    /// </summary>
    public void BeginAt(Vector2 place) => (buildPlace, hadBuildCursor) = (place, true);

    public Vector2 UpdateBuildCursor(Vector2 pointer)
    {
        CanPanBuildCamera = false;
        if (!IsBuildActive)
        {
            ForgetCursor();
            return pointer;
        }
        var camera = MainGame.me.world_cam!;
        // The first time, the place is that of the floating object or, without one, the spot under
        // the pointer.
        if (!hadBuildCursor) buildPlace = FloatingWorldGameObject.cur_floating.Alive()?.pos ?? camera.ToWorld(pointer);
        hadBuildCursor = true;
        FollowFinger(camera);
        return camera.ToScreen(buildPlace);
    }

    /// <summary>
    /// One finger owns the cursor until it lifts; others are passed over meanwhile.
    /// </summary>
    private void FollowFinger(Camera camera)
    {
        int touches = Pointer.TouchCount();
        for (int i = 0; i < touches; i++)
        {
            var touch = Pointer.GetTouch(i);
            // Only a finger that comes down in this frame, and on no widget, can take the cursor.
            // One that slides off a button later moves nothing.
            if (buildFinger == None && touch.Phase == TouchPhase.Began && Pointer.Find(touch.Position) is null)
            {
                if (FindMissed(touch.Position) is >= 0 and var missed) Activate(missed);
                else buildFinger = touch.Id;
            }
            if (touch.Id != buildFinger) continue;
            // Lifting leaves the place as it is. Over a widget the place stands still too, but the
            // finger keeps the cursor.
            if (!touch.IsDown) buildFinger = None;
            else if (Pointer.Find(touch.Position) is null) (buildPlace, CanPanBuildCamera) = (camera.ToWorld(touch.Position), true);
            return;
        }
        // The owner is no longer among the touches; if it were kept, no new finger could take
        // over.
        buildFinger = None;
    }

    /// <summary>The button beside which a finger came down: whoever misses it by a hair doesn't want his grave there.</summary>
    private int FindMissed(Vector2 point) =>
        Array.FindIndex(buttons, button => button is { Node.Active: true } && button.Get<Widget>()!.PlaceOnScreen().Grow(Fingertip.Reach() / 2).Contains(point));

    private void ForgetBuilding()
    {
        confirm = cancel = rotate = false;
        ForgetCursor();
    }

    private void ForgetCursor() => (hadBuildCursor, buildFinger, CanPanBuildCamera) = (false, None, false);

    private static bool Consume(ref bool press)
    {
        bool was = press;
        press = false;
        return was;
    }
}
