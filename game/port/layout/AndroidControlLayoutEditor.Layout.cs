/*
 * Places all that the editor shows, from the screen's safe area and the values held by
 * AndroidControlLayout. A full pass covers the screen with the dimming, sets the handles, then
 * builds the panel in fractions of the safe area's shorter side, so its proportions stay the same
 * on any screen. Whoever changes a position, the opacity, the scale or the mode has to run the
 * pass again to make it visible.
 */
using System.Numerics;
using Hollowmere.Engine;
using Control = Kestrune.Port.AndroidControlLayout.Control;

namespace Kestrune.Port;

// The panel lies in the middle, where no control is by itself.
public sealed partial class AndroidControlLayoutEditor
{
    private void LayOut()
    {
        // OnLateUpdate compares this with the present screen and repeats the pass only when they
        // differ, as after a rotation.
        laidOutFor = (Screen.SafeArea, Screen.Width, Screen.Height);
        var safe = Screen.SafeArea.OrWholeScreen();
        ScreenButton.Place(dim, new(0, 0, Screen.Width, Screen.Height));
        for (int i = 0; i < handles.Length; i++) LayOut((Control)i, safe);
        LayOutPanel(safe, Math.Min(safe.Width, safe.Height));
    }

    private void LayOut(Control control, Rect safe)
    {
        var handle = handles[(int)control];
        handle.Node.SetActive(ShowsHandle(control, buildPreview, AndroidCameraZoom.ButtonsEnabled, AndroidConsumablesWheel.Enabled));
        float side = AndroidControlLayout.Side(control, safe);
        var middle = AndroidControlLayout.Resolve(control, safe);
        bool painted = control is not (Control.ZoomReset or Control.Consumables or Control.Joystick);
        // A painted tile keeps the proportions of its art, so its height follows from the side;
        // the other two are square, and the joystick has a rectangle worked out for it.
        handle.Place(control == Control.Joystick ? AndroidControlLayout.JoystickRect(safe, middle) : Rect.Around(middle, new(side, painted ? side * ControlArt.Height / ControlArt.Width : side)));
        // A held handle is tinted to stand out; the others wear the chosen opacity, so a step of
        // it is seen at once.
        if (handle.Down) handle.Fade(Grabbed.A, Grabbed);
        else handle.Fade(AndroidControlLayout.Opacity);
    }

    private void LayOutPanel(Rect safe, float unit)
    {
        float middle = safe.Center.X, top = safe.Top - 0.03f * unit, row = 0.11f * unit, wide = 0.26f * unit;
        Write(title, AndroidPortText.Get("Editar controles", "Edit controls"), new(middle, top - 0.55f * row), 0.8f * unit, row);
        Write(hint, AndroidPortText.Get("Arraste os botões para mover.", "Drag the buttons to move them."), new(middle, top - 1.2f * row), 0.85f * unit, row);
        modeFrame.Place(new(middle - 0.7f * wide, top - 2.7f * row, 1.4f * wide, row));
        modeFrame.Caption = buildPreview ? AndroidPortText.Get("Construção", "Building") : AndroidPortText.Get("Jogo", "Gameplay");

        float side = 0.09f * unit, first = safe.Center.Y - 0.12f * side, second = first - 1.5f * side;
        LayOutSteps(opacityMinus, opacityValue, opacityPlus, AndroidPortText.Get("Opacidade", "Opacity"), AndroidControlLayout.Opacity, new(middle - 0.4f * unit, first), side, 0.32f * unit);
        LayOutSteps(scaleMinus, scaleValue, scalePlus, AndroidPortText.Get("Tamanho", "Size"), AndroidControlLayout.Scale, new(middle - 0.4f * unit, second), side, 0.32f * unit);
        float third = second - 1.7f * side;                 // beside the steps there are controls to be moved
        resetFrame.Place(new(middle - 1.1f * wide, third, wide, row));
        doneFrame.Place(new(middle + 0.1f * wide, third, wide, row));
    }

    private static void LayOutSteps(ScreenButton less, Label value, ScreenButton more, string name, float now, Vector2 corner, float side, float width)
    {
        less.Place(new(corner.X, corner.Y, side, 1.1f * side));
        more.Place(new(corner.X + 1.5f * side + width, corner.Y, side, 1.1f * side));
        // With a unit of 1000, side is 90 and width 320: the left button covers 0 to 90, the right
        // one 455 to 545, and the text is centred at 272.5, which leaves 22.5 on either side.
        Write(value, $"{name} {MathF.Round(now * 100)}%", corner + new Vector2(1.25f * side + width / 2, 0.55f * side), width, side);
    }

    private static void Write(Label label, string text, Vector2 middle, float width, float height)
    {
        label.Text = text;
        ScreenButton.Place(label, Rect.Around(middle, new(width, height)));
    }
}
