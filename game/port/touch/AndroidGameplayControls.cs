using System.Numerics;
using Hollowmere;
using Hollowmere.Engine;
using Control = Kestrune.Port.AndroidControlLayout.Control;

namespace Kestrune.Port;

/// <summary>
/// Makes game keys and a direction of the fingers on the screen. Each finger belongs to one consumer from the moment it
/// comes down: the wheel, a button, the joystick, a pinch, the tap beside a window, or the interface. See
/// AndroidGameplayControls.Fingers.cs for that, .Context.cs for what can be pressed where, .Fishing.cs for the buttons of
/// those who fish, and .Drawing.cs for the looks.
/// </summary>
public sealed partial class AndroidGameplayControls : IPhoneInput
{
    private static readonly GameKey[] Actions = [GameKey.Interaction, GameKey.Work, GameKey.Attack, GameKey.Inventory, GameKey.IngameMenu];

    private readonly AndroidConsumablesWheel wheel = new();
    private readonly List<Touch> uiTouches = new(6);
    private bool visible;
    private int readFrame = -1;
    private Rect screen;

    /// <summary>Fingers that are down already steer nothing in what begins now.</summary>
    private bool forgets;

    /// <summary>What went down in this frame, and what is down.</summary>
    public List<GameKey> Pressed { get; } = new(5);
    public List<GameKey> Held { get; } = new(5);

    public Vector2 Direction { get; private set; }
    public bool CapturedTouch { get; private set; }

    public bool RouteCapture(GamePadController gamepad) => AndroidPhysicalControls.RouteCapture(gamepad);

    /// <summary>
    /// Reads the fingers once a frame, for whoever asks first. The interface does so before the input hub, and would
    /// otherwise see in each frame the touches of the last one.
    /// </summary>
    public void ReadFrame(bool touched)
    {
        if (readFrame == Time.Frame) return;
        readFrame = Time.Frame;
        FindContext(touched && MainGame.game_started && !LoadingGUI.is_shown && !AndroidControlLayout.Editing);
        Pressed.Clear();
        Held.Clear();
        uiTouches.Clear();
        (CapturedTouch, Direction) = (false, Vector2.Zero);
        if (visible || fishing) SetLayout(Screen.SafeArea);
        wheel.UpdateLayout(layoutArea, visible);
        if (screen != Screen.SafeArea) (screen, forgets) = (Screen.SafeArea, true);        // the phone was turned
        if (forgets) Swallow(Input.Touches);
        ReadFingers(Input.Touches);
    }

    /// <summary>The touches that the controls leave to the interface.</summary>
    public int GetGameTouchCount()
    {
        ReadFrame(Input.Touches.Count > 0 || SnorvInput.touch_controls_active);
        return uiTouches.Count;
    }

    public Touch GetGameTouch(int index) => uiTouches[index];

    /// <summary>The player looks at something else: whatever he was about ends here.</summary>
    public void Reset()
    {
        AndroidPhysicalControls.ClosePrompt();
        AndroidControlLayout.EndEditing();
        AndroidCameraZoom.EndPinch();
        (visible, fishingState, CapturedTouch, Direction) = (false, FishingGUI.FishingState.None, false, Vector2.Zero);
        Array.Clear(available);
        ForgetFingers();
        forgets = true;
        wheel.UpdateLayout(default, false);
        Pressed.Clear();
        Held.Clear();
        uiTouches.Clear();
    }

    /// <summary>What a key is called on this screen; empty when no finger reaches it.</summary>
    public string NameOf(GameKey key)
    {
        bool builds = AndroidWorldControls.IsBuildActive;
        var water = BaseGUI.active_gui as FishingGUI;           // it asks before the next frame knows of it
        return key switch
        {
            GameKey.Select or GameKey.LeftClick or GameKey.Interaction when builds => AndroidControlLayoutEditor.ControlLabel((int)Control.BuildOk),
            GameKey.RotateLeft or GameKey.RotateRight when builds => AndroidControlLayoutEditor.ControlLabel((int)Control.BuildRotate),
            GameKey.Back when builds => AndroidControlLayoutEditor.ControlLabel((int)Control.BuildCancel),
            GameKey.Left when water is not null => "LeftArrow",            // hints show them as pictures
            GameKey.Right when water is not null => "RightArrow",
            GameKey.Interaction when water is not null => FishingLabel(water.state),
            GameKey.MiniGameAction when water is not null => FishingLabel(FishingGUI.FishingState.Pulling),
            GameKey.Interaction when IsFishingTaught => FishingLabel(FishingGUI.FishingState.BaitChoosing),
            GameKey.MiniGameAction => FishingLabel(FishingGUI.FishingState.WaitingForPulling),
            GameKey.Select or GameKey.LeftClick => AndroidPortText.Get("Toque", "Tap"),
            GameKey.Move => AndroidControlLayoutEditor.ControlLabel((int)Control.Joystick),
            GameKey.GameGUI => AndroidControlLayoutEditor.ControlLabel((int)Control.Inventory),
            _ => Array.IndexOf(Actions, key) is >= 0 and var index ? AndroidControlLayoutEditor.ControlLabel(index) : "",
        };
    }
}
