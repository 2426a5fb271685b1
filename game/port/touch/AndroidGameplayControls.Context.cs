/*
 * Decides which controls exist at the moment, where they lie and which one a point means.
 * FindContext sets the fishing state and the available flags, SetLayout the rectangles;
 * FindControl then turns a touch into a key, and IsAvailable tells whether a key already held
 * still counts. Buttons, available and Actions share one index, which is also the number of the
 * Control, so their orders must agree. While fishing, the two fishing buttons replace all of these
 * in FindControl and IsAvailable.
 */
using System.Numerics;
using Hollowmere;
using Hollowmere.Engine;
using Control = Kestrune.Port.AndroidControlLayout.Control;

namespace Kestrune.Port;

// Which buttons there are just now, and where.
public sealed partial class AndroidGameplayControls
{
    private const string DisabledInteractions = "disabled_interactions";

    private readonly Rect[] buttons = new Rect[Actions.Length];
    private readonly bool[] available = new bool[Actions.Length];
    private Rect layoutArea, movementZone, fixedJoystick, joystick;
    private int lastLayoutRevision = -1;

    public void FindContext(bool allowed)
    {
        // Set before the early return below, because fishing has its own buttons and does not
        // depend on visible.
        fishingState = allowed && BaseGUI.active_gui is FishingGUI window ? window.state : FishingGUI.FishingState.None;
        // Cleared even when nothing is shown: IsAvailable does not ask for visible, and a finger
        // still down must lose its key.
        Array.Clear(available);
        visible = allowed && AndroidCameraZoom.CanUse;
        if (!visible) return;
        var player = MainGame.me.player;
        available[(int)Control.Interact] = CanInteract(player);
        available[(int)Control.Work] = player.components.character.HasContextualWorkTarget;
        available[(int)Control.Attack] = player.GetEquippedWeaponType() == ItemDefinition.ItemType.Sword;
        available[(int)Control.Inventory] = available[(int)Control.Pause] = true;
    }

    private static bool CanInteract(WorldGameObject player)
    {
        // Any one of three reasons is enough: a near thing that wants the key and is not disabled,
        // a highlighted drop that can be picked up, or has_overhead.
        var character = player.components.character;
        var interaction = player.components.interaction;
        return interaction.nearest is { Node.Active: true } thing && thing.GetParamInt(DisabledInteractions) == 0 && interaction.nearest_wants_key
            || DropResGameObject.currently_higlighted_obj is { IsDestroyed: false, Node.Active: true } drop && drop.CanPickupWithInteraction(character)
            || character.has_overhead;
    }

    /// <summary>
    /// Narrows area sideways past each shown button that overlaps something. With the layout's
    /// middle at 500, a button from 100 to 200 moves the left edge to at least 200, and one from
    /// 800 to 900 moves the right edge to at most 800.
    /// </summary>
    public Rect BesideButtons(Rect area, Rect something)
    {
        for (int i = 0; visible && i < buttons.Length; i++)
        {
            if (!available[i] || !buttons[i].Overlaps(something)) continue;
            area = buttons[i].Center.X < layoutArea.Center.X
                ? Rect.Between(new(MathF.Max(area.X, buttons[i].Right), area.Y), area.Max)
                : Rect.Between(area.Min, new(MathF.Min(area.Right, buttons[i].X), area.Top));
        }
        return area;
    }

    private void SetLayout(Rect area)
    {
        area = area.OrWholeScreen();
        if (area == layoutArea && lastLayoutRevision == AndroidControlLayout.Revision) return;
        (layoutArea, lastLayoutRevision) = (area, AndroidControlLayout.Revision);
        // The ring and origin of a steering thumb belong to the old layout. Its finger stays
        // captured without effect until it is lifted.
        ReleaseJoystick();
        movementZone = area with { Width = area.Width / 2 };
        fixedJoystick = AndroidControlLayout.JoystickRect(area, AndroidControlLayout.Resolve(Control.Joystick, area));
        float unit = Math.Min(area.Width, area.Height);
        var side = new Vector2(AndroidControlLayout.HandleSize(area));
        // Measured by the shorter side: in an area of 2000 by 1000 the centres lie 130 in from the
        // sides and 190 from the edge at area.Y.
        fishingButton = Rect.Around(new(area.Right - unit * 0.13f, area.Y + unit * 0.19f), side);
        fishingExit = Rect.Around(new(area.X + unit * 0.13f, area.Y + unit * 0.19f), side);
        for (int i = 0; i < buttons.Length; i++) buttons[i] = Rect.Around(AndroidControlLayout.Resolve((Control)i, area), side);
    }

    /// <summary>Where no thumb steers, and nothing else can be meant, a button may be missed by a little: else it would be half a pinch.</summary>
    private GameKey FindControl(Vector2 point)
    {
        float reach = movementZone.Contains(point) || Pointer.Find(point) is not null ? 0 : Fingertip.Reach();
        // The exit is asked first and needs an exact hit, so the enlarged action button cannot
        // take a touch from it.
        if (fishing) return fishingExit.Contains(point) ? GameKey.Back : fishingButton.Grow(reach).Contains(point) ? FishingAction : GameKey.None;
        var nearest = GameKey.None;
        for (int i = 0; visible && i < buttons.Length; i++)
        {
            if (!available[i]) continue;
            if (buttons[i].Contains(point)) return Actions[i];
            float missed = Vector2.Distance(point, Vector2.Clamp(point, buttons[i].Min, buttons[i].Max));
            // Reach shrinks to the best miss so far: with a reach of 40, a miss by 30 is kept
            // until one by 20 replaces it. With a reach of 0 only a direct hit counts.
            if (missed < reach) (nearest, reach) = (Actions[i], missed);
        }
        return nearest;
    }

    /// <summary>
    /// Obey asks this for each held button. When fishing moves on to a state with another action,
    /// the old key fails here and its finger goes dead.
    /// </summary>
    private bool IsAvailable(GameKey key) =>
        fishing ? key == GameKey.Back || key == FishingAction : Array.IndexOf(Actions, key) is >= 0 and var index && available[index];
}
