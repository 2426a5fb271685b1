/*
 * Keeps the chosen zoom as a percentage and turns it into the half height of the world's camera.
 * NotifyNativeSize has to come first, as it supplies the camera and its usual size; Tick then
 * brings the shown size towards the wanted one, and Show hands the ratio to CameraNearness.
 * Buttons change the percentage through Set, while a pinch changes the same field directly and
 * stores it when it ends.
 */
using Hollowmere;
using Hollowmere.Engine;
using static Kestrune.Port.AndroidZoomMath;

namespace Kestrune.Port;

/// <summary>
/// How close the player sees the world: by two fingers or by buttons, kept for the next run. The world's camera has one
/// master, <see cref="CameraNearness"/>; a scene is set for its own view, so the zoom gives way to it.
/// </summary>
public static partial class AndroidCameraZoom
{
    /// <summary>
    /// The stored zoom counts only while ChosenKey is 1; otherwise the device's default applies.
    /// </summary>
    private const string ZoomKey = "kestrune.camera.zoom.v2", ChosenKey = "kestrune.camera.zoom.v2.userset",
        PinchKey = "kestrune.camera.pinch.v1", ButtonsKey = "kestrune.camera.zoom.buttons.v1";

    /// <summary>
    /// Unread must stay outside the values that Clamp can return, or a real zoom would be read anew
    /// each time.
    /// </summary>
    private const int Unread = -1, StepPercent = 10;
    private const float Close = 0.005f;

    /// <summary>
    /// Null means not read yet. The first reader fills it from the settings, and it holds until a
    /// setter or Forget changes it.
    /// </summary>
    private static bool? pinchEnabled, buttonsEnabled;
    private static int percent = Unread;
    private static Camera? camera;
    private static (int, int) chunkWindow;
    /// <summary>
    /// Both are half heights: the usual one without zoom, and the one shown at present.
    /// </summary>
    private static float nativeSize, size;

    public static bool PinchEnabled => pinchEnabled ??= Settings.Get(PinchKey, 1) != 0;
    public static bool ButtonsEnabled => buttonsEnabled ??= Settings.Get(ButtonsKey, 1) != 0;
    public static int DeviceDefault => Default;

    public static int Percent
    {
        get
        {
            if (percent == Unread) percent = IsChosen ? Clamp(Settings.Get(ZoomKey, Default)) : DeviceDefault;
            return percent;
        }
    }

    private static bool IsChosen => Settings.Get(ChosenKey, 0) == 1;

    /// <summary>
    /// A letterbox that is wanted marks a scene, even before its bars are seen.
    /// </summary>
    private static bool IsScene => camera.Alive()?.Get<CameraLetterbox>() is { is_wanted: true };

    /// <summary>The player himself looks at the world.</summary>
    public static bool CanUse =>
        MainGame.game_started && !MainGame.paused && !LoadingGUI.is_shown && BaseGUI.all_guis_closed
        && MainGame.me.Alive()?.player.Alive() is { components.character: { control_enabled: true, can_be_locally_controlled: true } }
        && MainGame.me.build_mode_logics?.IsBuilding() != true;

    public static void SetPinchEnabled(bool enabled)
    {
        // Ending the pinch first stores the zoom that it has reached.
        if (!enabled) EndPinch();
        pinchEnabled = enabled;
        Settings.Switch(PinchKey, enabled);
    }

    public static void SetButtonsEnabled(bool enabled)
    {
        buttonsEnabled = enabled;
        Settings.Switch(ButtonsKey, enabled);
    }

    public static void Set(int value)
    {
        // Clamping comes before the comparison, so pressing on at the limit writes no settings.
        value = Clamp(value);
        if (!CanUse || value == Percent) return;
        percent = value;
        Store();
    }

    /// <summary>
    /// Any direction that is not above zero steps down. From 100 the steps lead to 110 or 90,
    /// before Set clamps them.
    /// </summary>
    public static void Step(int direction) => Set(Percent + (direction > 0 ? StepPercent : -StepPercent));

    public static void Reset()
    {
        if (!CanUse) return;
        // Both keys go, so the next run also finds no choice and takes the default.
        Settings.Delete(ChosenKey);
        Settings.Delete(ZoomKey);
        Settings.Flush();
        percent = DeviceDefault;
    }

    /// <summary>The window has another size, so the world's camera has, too.</summary>
    public static void NotifyNativeSize(Camera of, float usual)
    {
        // Show divides by the usual size, so zero must not get in.
        if (usual <= 0) return;
        (camera, nativeSize, chunkWindow) = (of, usual, default);
        if (!IsChosen) percent = Unread;
        // Shown at once, without the gradual movement of Tick.
        Show(of, IsScene ? usual : LensSize(usual, Percent));
    }

    /// <summary>The camera goes to the wanted size within a moment. The world that comes into sight is made ready before.</summary>
    public static void Tick(float frameTime)
    {
        bool scene = IsScene;
        // While the player cannot use the zoom, a pinch ends and the size stays where it is. Only
        // a scene goes on, to bring the camera back to its usual size.
        if (!CanUse)
        {
            EndPinch();
            if (!scene) return;
        }
        if (camera.Alive() is not { Running: true } lens) return;
        float target = scene ? nativeSize : BoundSize(nativeSize, LensSize(nativeSize, Percent), LargestSceneSize(lens));
        // The larger of both sizes counts: zooming out, the new chunks are ready before they are
        // seen, and zooming in, the old ones stay while still in sight.
        ShowChunks(Math.Max(size, target));
        bool moves = size != target;
        // Taken from the minimum and not from the present zoom, so it stays the same throughout a
        // movement. It returns to 0 at rest.
        lens.RoomFor = pinching || moves ? LensSize(nativeSize, Minimum) : 0;
        // Within 0.005 the target itself is taken, so that the two sizes become exactly equal and
        // the movement ends.
        if (moves) Show(lens, Math.Abs(size - target) > Close ? Smooth(size, target, frameTime) : target);
    }

    private static void Show(Camera lens, float halfHeight)
    {
        size = halfHeight;
        lens.Node.GetOrAdd<CameraNearness>().Zoom(size / nativeSize);
    }

    private static void Store()
    {
        Settings.Set(ZoomKey, percent);
        Settings.Set(ChosenKey, 1);
        Settings.Flush();
    }

    private static float LargestSceneSize(Camera lens)
    {
        // Without bounds at the player's place, infinity stands for no limit.
        if (CameraBounds.At(MainGame.me.player.Node.Position) is not { area: var area }) return float.PositiveInfinity;
        // The view must fit both ways. With an area 32 wide and 30 high and a lens of 16 to 9, the
        // width allows a height of 18, so the half height is 9.
        return Math.Min(area.Height, area.Width * lens.HalfHeight / lens.HalfWidth) / 2;
    }

    private static void ShowChunks(float largest)
    {
        var window = ChunkWindow(Screen.Width, Screen.Height, nativeSize, largest);
        var pixels = ((int)MathF.Ceiling(window.X), (int)MathF.Ceiling(window.Y));
        // Compared after rounding up to whole pixels, so that the chunks are not recalculated for
        // a change too small to matter.
        if (pixels == chunkWindow) return;
        chunkWindow = pixels;
        ChunkManager.RecalculateResolution(pixels.Item1, pixels.Item2);
    }

    /// <summary>Lets the next reader read the settings again.</summary>
    public static void Forget() => (pinchEnabled, buttonsEnabled, percent, camera, ownsGesture, pinching) = (null, null, Unread, null, false, false);
}
