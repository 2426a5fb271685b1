/*
 * Runs the editing screen from OnLateUpdate, which follows AndroidControlLayout.Editing: it builds
 * the nodes when editing is on, and takes them down when it is off. The buttons and handles only
 * change AndroidControlLayout or the preview mode and then call LayOut, which draws the new state.
 * The button that finishes merely ends the editing, and the next update closes the screen.
 */
using System.Numerics;
using Hollowmere;
using Hollowmere.Engine;
using Control = Kestrune.Port.AndroidControlLayout.Control;

namespace Kestrune.Port;

/// <summary>
/// Where the player moves the controls about: each is dragged to its new place, which holds at once. The windows that were
/// open stay out of sight meanwhile, so without an interface to draw on the editing ends by itself.
/// </summary>
public sealed partial class AndroidControlLayoutEditor : Behaviour
{
    private const int Depth = 96;
    private const float Step = 0.1f;

    private static readonly Color Dimmed = new(0.05f, 0.04f, 0.06f, 0.62f), Grabbed = new(1, 0.8f, 0.3f, 0.95f);

    /// <summary>
    /// Indexed by the number of the Control, so the order must match that enum; filled anew at each
    /// opening.
    /// </summary>
    private readonly ScreenButton[] handles = new ScreenButton[AndroidControlLayout.Count];
    private Node? root;
    private Picture dim = null!;
    private Label title = null!, hint = null!, opacityValue = null!, scaleValue = null!;
    private ScreenButton opacityMinus = null!, opacityPlus = null!, scaleMinus = null!, scalePlus = null!, resetFrame = null!, doneFrame = null!, modeFrame = null!;
    /// <summary>
    /// Chooses which set of controls is shown for moving. Close leaves it alone, so the next
    /// opening starts in the same mode.
    /// </summary>
    private bool buildPreview;
    private (Rect, int, int) laidOutFor;
    /// <summary>
    /// From the control's middle to where the finger went down; null until the first movement of a
    /// touch.
    /// </summary>
    private Vector2? dragOffset;

    /// <summary>Which controls are there in a moment of play.</summary>
    public static bool ShowsHandle(Control control, bool build, bool zoom, bool wheel) => control switch
    {
        Control.ZoomIn or Control.ZoomOut or Control.ZoomReset => zoom && !build,
        Control.BuildOk or Control.BuildRotate or Control.BuildCancel => build,
        Control.Consumables => wheel && !build,
        _ => !build,
    };

    protected override void OnLateUpdate()
    {
        if (!AndroidControlLayout.Editing)
        {
            Close();
            return;
        }
        // The interface is looked up here because Open needs its node: past this condition gui is
        // certain to be set.
        if (SnorvInput.GetKeyDown(GameKey.Back) || Input.WasPressed(Key.Escape) || GUIElements.me.Alive() is not { } gui || IsAsked)
        {
            SnorvInput.ClearKeyDown(GameKey.Back);
            AndroidControlLayout.EndEditing();
            Close();
            return;
        }
        // Also true when the root was destroyed from outside, for instance along with the
        // interface above it; the editor is then built again.
        if (root.Alive() is null) Open(gui.Node);
        AndroidControlLayout.HideWindowsForEditor();
        if (laidOutFor != (Screen.SafeArea, Screen.Width, Screen.Height)) LayOut();
    }

    protected override void OnDestroy() => Close();

    /// <summary>Somebody wants an answer, such as when the program is to be closed.</summary>
    private static bool IsAsked => BaseGUI.active_gui is DialogGUI;

    private void Open(Node gui)
    {
        root = Node.Create("QH1 layout editor", gui);
        root.Add<Panel>().Depth = Depth;
        dim = Node.Create("Dim", root).Add<Picture>();
        (dim.Plain, dim.Color) = (true, Dimmed);
        dim.Node.Add<HitArea>();
        MakeHandles();
        (title, hint, opacityValue, scaleValue) = (ScreenButton.WriteOn(root, ""), ScreenButton.WriteOn(root, ""), ScreenButton.WriteOn(root, ""), ScreenButton.WriteOn(root, ""));
        opacityMinus = MakeButton("-", () => StepOpacity(-Step));
        opacityPlus = MakeButton("+", () => StepOpacity(Step));
        scaleMinus = MakeButton("-", () => StepScale(-Step));
        scalePlus = MakeButton("+", () => StepScale(Step));
        resetFrame = MakeButton(AndroidPortText.Get("Redefinir", "Reset"), ResetLayout);
        doneFrame = MakeButton(AndroidPortText.Get("Concluir", "Done"), AndroidControlLayout.EndEditing);
        modeFrame = MakeButton("", () =>
        {
            buildPreview = !buildPreview;
            LayOut();
        });
        // Comes last, since it places and captions nodes that must all exist by now.
        LayOut();
    }

    /// <summary>
    /// Runs on every update without editing and again on destruction, so it has to do no harm when
    /// nothing is open. Forgetting the offset keeps a drag that was cut short from shifting the
    /// next one.
    /// </summary>
    private void Close()
    {
        root.Alive()?.Destroy();
        (root, dragOffset, laidOutFor) = (null, null, default);
    }

    private ScreenButton MakeButton(string caption, Action act)
    {
        // Needs the root, so Open creates that before any button.
        var button = ScreenButton.Make(caption, root!);
        button.Caption = caption;
        button.Clicked = () =>
        {
            AndroidHaptics.Light();
            act();
        };
        return button;
    }

    /// <summary>They lie over the editor's own buttons, so that none is lost under one.</summary>
    private void MakeHandles()
    {
        var layer = Node.Create("Controles", root);
        layer.Add<Panel>().Depth = Depth + 1;
        for (int i = 0; i < handles.Length; i++) handles[i] = MakeHandle((Control)i, layer);
    }

    private ScreenButton MakeHandle(Control control, Node layer)
    {
        // Relies on the numeric order of Control: values up to Pause take a gameplay tile, those
        // after it up to BuildCancel a world tile, and later ones none. A new value in between
        // would change which art is asked for.
        ControlArt? art = control <= Control.Pause ? AndroidGameplayControls.ControlTile((int)control) : control <= Control.BuildCancel ? AndroidWorldControls.ControlTile(control) : null;
        var handle = ScreenButton.Make($"Controle {(int)control}", layer, art is null ? null : ControlArt.AtlasOf(control), art ?? default);
        handle.Caption = ControlLabel((int)control);
        if (control == Control.Joystick) ShowJoystick(handle);
        if (control == Control.Consumables) ShowWheel(handle);
        handle.Touched = Grab;
        handle.Dragged = finger => Drag(control, finger);
        return handle;
    }

    private static void ShowJoystick(ScreenButton handle)
    {
        // Without the texture the handle stays as it was made, with its caption, and can still be
        // dragged.
        if (Resources.Load<Texture>(AndroidGameplayControls.JoystickAtlas) is not { } art) return;
        handle.Show(Cut(AndroidControlLayout.JoystickRingUv), Cut(AndroidControlLayout.JoystickThumbUv), AndroidControlLayout.JoystickThumbScale);

        Sprite Cut(Rect part) => ControlArt.Cut(art, AndroidGameplayControls.Piece(art, part));
    }

    private static void ShowWheel(ScreenButton handle)
    {
        AndroidConsumablesWheel.LoadArt();
        // Both pictures are needed, and are read only after LoadArt has run.
        if (AndroidConsumablesWheel.Frame is { } frame && AndroidConsumablesWheel.FoodGlyph is { } food)
            handle.Show(ControlArt.Cut(frame, frame.Whole), ControlArt.Cut(food, food.Whole), AndroidConsumablesWheel.GlyphPart);
    }

    private void Grab(bool down)
    {
        // Cleared on press and on release alike, so each touch measures its own offset.
        dragOffset = null;
        if (down) AndroidHaptics.Light();
        else AndroidControlLayout.Save();
        // Needed even when nothing moved, because the tint depends on whether the handle is held.
        LayOut();
    }

    /// <summary>The control keeps its place under the finger.</summary>
    private void Drag(Control control, Vector2 finger)
    {
        var safe = Screen.SafeArea.OrWholeScreen();
        // Measured once per touch, from its start and not from the present finger, so the first
        // movement is not lost. A touch starting at (110, 50) on a control centred at (100, 40)
        // gives (10, 10); with the finger at (130, 60) the middle goes to (120, 50).
        dragOffset ??= Pointer.Current.Start - AndroidControlLayout.Resolve(control, safe);
        AndroidControlLayout.Set(control, AndroidControlLayoutMath.ToNormalized(finger - dragOffset.Value, safe));
        LayOut();
    }

    private void StepOpacity(float by)
    {
        AndroidControlLayout.SetOpacity(AndroidControlLayout.Opacity + by);
        // A step is saved at once, as these buttons have no release that passes through Grab.
        AndroidControlLayout.Save();
        LayOut();
    }

    private void StepScale(float by)
    {
        AndroidControlLayout.SetScale(AndroidControlLayout.Scale + by);
        AndroidControlLayout.Save();
        LayOut();
    }

    private void ResetLayout()
    {
        AndroidControlLayout.ResetAll();
        LayOut();
    }
}
