/*
 * Shows the zoom and build buttons over the interface and turns their presses into camera steps or
 * into flags for the building. OnLateUpdate decides which group is wanted, makes the buttons when
 * they are first needed, lays them out if something changed, and then shows and fades them. Clicks
 * and near misses found by FollowFinger both go through Activate. Zoom acts at once, while
 * confirm, rotate and cancel wait for the Consume methods.
 */
using Hollowmere;
using Hollowmere.Engine;
using Control = Kestrune.Port.AndroidControlLayout.Control;

namespace Kestrune.Port;

/// <summary>
/// Buttons over the world: three bring it closer or farther, three more are there while the player builds. See
/// AndroidWorldControls.Building.cs for the cursor that a finger drags.
/// </summary>
public sealed partial class AndroidWorldControls : Behaviour
{
    private const int Depth = 95, ZoomButtons = 3;
    private const float Side = 0.105f, Unusable = 0.45f, AtRest = 0.84f;

    /// <summary>
    /// Controls, ActionTiles and buttons share one index, and the first ZoomButtons entries are
    /// those for zoom. ControlTile counts from ZoomIn instead, so the enum must have these values
    /// in the same order.
    /// </summary>
    private static readonly Control[] Controls = [Control.ZoomIn, Control.ZoomOut, Control.ZoomReset, Control.BuildOk, Control.BuildRotate, Control.BuildCancel];

    /// <summary>The sign for "as usual" is its caption.</summary>
    private static readonly ControlArt?[] ActionTiles = [new(892, 1105, 645), new(1322, 1535, 645), null, new(462, 674, 244), new(1322, 1535, 244), new(892, 1105, 244)];

    private readonly ScreenButton[] buttons = new ScreenButton[Controls.Length];
    private Node? layer;
    private (Rect, int, int, int, string) laidOutFor;

    public static ControlArt? ControlTile(Control control) => ActionTiles[control - Control.ZoomIn];

    protected override void OnEnable() => BuildModeLogics.phone = this;

    protected override void OnDisable() => BuildModeLogics.phone = null;

    protected override void OnUpdate() => AndroidCameraZoom.Tick(Time.UnscaledDelta);

    protected override void OnLateUpdate()
    {
        bool zooms = !AndroidControlLayout.Editing && AndroidCameraZoom.ButtonsEnabled && AndroidCameraZoom.CanUse;
        bool builds = !AndroidControlLayout.Editing && IsBuildActive;
        // Comes before the early return, so old presses are dropped even when there are no buttons
        // to update.
        if (!builds) ForgetBuilding();
        // Nothing is made until a group is wanted. Once the layer exists the method goes on even
        // if neither is, because the buttons must still be hidden.
        if (layer.Alive() is null && !zooms && !builds || GUIElements.me.Alive() is not { } gui) return;
        if (layer.Alive() is null) MakeButtons(gui.Node);
        LayOut();
        for (int i = 0; i < buttons.Length; i++)
        {
            bool shown = i < ZoomButtons ? zooms : builds;
            if (buttons[i].Node.ActiveSelf != shown) buttons[i].Node.SetActive(shown);
            // At rest with an opacity of 0.5 a button gets 0.84 * 0.5 = 0.42; one that can't be
            // used gets 0.225, even while it is held down.
            if (shown) buttons[i].Fade((!IsUsable(i) ? Unusable : buttons[i].Down ? 1 : AtRest) * AndroidControlLayout.Opacity);
        }
    }

    protected override void OnDestroy() => layer.Alive()?.Destroy();

    private void MakeButtons(Node gui)
    {
        layer = Node.Create("Kestrune mobile actions", gui);
        layer.Add<Panel>().Depth = Depth;
        for (int i = 0; i < buttons.Length; i++)
        {
            // A copy for each button: the lambda would otherwise see the loop's own variable,
            // which has run past the last index by the time of a click.
            int index = i;
            buttons[i] = ScreenButton.Make($"Kestrune mobile action {i}", layer, ActionTiles[i] is null ? null : ControlArt.AtlasOf(Controls[i]), ActionTiles[i] ?? default);
            buttons[i].Clicked = () => Activate(index);
            buttons[i].Touched = static _ => BlockWorldPress();
            buttons[i].Node.SetActive(false);
        }
        // New buttons have no place yet, so LayOut must run for them even on an unchanged screen.
        laidOutFor = default;
    }

    private void LayOut()
    {
        var safe = Screen.SafeArea;
        // Whatever the places, sizes and captions depend on; the language is here because of the
        // captions.
        var now = (safe, Screen.Width, Screen.Height, AndroidControlLayout.Revision, NQL.ActiveLocale);
        if (now == laidOutFor) return;
        laidOutFor = now;
        float side = Math.Min(safe.Width, safe.Height) * Side * AndroidControlLayout.Scale;
        for (int i = 0; i < buttons.Length; i++)
        {
            // With a shorter safe side of 1080 and a scale of 1, side is 113.4. A button with a
            // tile is then about 106.9 high, to keep the shape of its art, and the one with only a
            // caption about 68.
            var size = new System.Numerics.Vector2(side, ActionTiles[i] is null ? side * 0.6f : side * ControlArt.Height / ControlArt.Width);
            buttons[i].Place(Rect.Around(AndroidControlLayout.Resolve(Controls[i], safe), size));
            buttons[i].Caption = AndroidControlLayoutEditor.ControlLabel((int)Controls[i]);
        }
    }

    private bool IsUsable(int index) => Controls[index] switch
    {
        Control.ZoomIn => AndroidCameraZoom.Percent < AndroidZoomMath.Maximum,
        Control.ZoomOut => AndroidCameraZoom.Percent > AndroidZoomMath.Minimum,
        Control.BuildOk => canConfirm,
        Control.BuildRotate => canRotate,
        _ => true,
    };

    /// <summary>
    /// A near miss comes here without the button's Touched, so the world's press is blocked here as
    /// well.
    /// </summary>
    private void Activate(int index)
    {
        if (!IsUsable(index)) return;
        BlockWorldPress();
        AndroidHaptics.Light();
        switch (Controls[index])
        {
            case Control.ZoomIn: AndroidCameraZoom.Step(1); break;
            case Control.ZoomOut: AndroidCameraZoom.Step(-1); break;
            case Control.ZoomReset: AndroidCameraZoom.Reset(); break;
            // A press that arrives when the building is already over stores false, so it can't
            // confirm anything later.
            case Control.BuildOk: confirm = IsBuildActive; break;
            case Control.BuildRotate: rotate = IsBuildActive; break;
            case Control.BuildCancel: cancel = IsBuildActive; break;
        }
    }

    /// <summary>The world behind the button has not been touched.</summary>
    private static void BlockWorldPress()
    {
        SnorvInput.ClearKeyDown(GameKey.LeftClick);
        SnorvInput.ClearKeyDown(GameKey.Select);
        SnorvInput.ClearKeyDown(GameKey.Interaction);
    }
}
