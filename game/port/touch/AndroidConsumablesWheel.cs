using System.Numerics;
using Hollowmere;
using Hollowmere.Engine;
using Control = Kestrune.Port.AndroidControlLayout.Control;

namespace Kestrune.Port;

/// <summary>
/// What the keeper has at hand, as a wheel in place of the toolbar: one button, from which four others come out. They
/// show the cells of the hidden toolbar and do what its keys do.
/// </summary>
public sealed partial class AndroidConsumablesWheel
{
    private const string Preference = "kestrune.touch.consumables-wheel", ArtPath = "Kestrune/QH2Touch/", FallbackGlyph = "i_bread";
    private const int CenterButton = 4, None = -1;
    private const float ButtonDp = 56, Distance = 1.15f, RevealTime = 0.12f, IconPart = 0.7f;
    internal const float GlyphPart = 0.6785714f;

    /// <summary>The open wheel is this many buttons wide.</summary>
    private const float OpenWidth = 3.6f;

    private static readonly Vector2[] SlotDirections = [Vector2.UnitY, Vector2.UnitX, -Vector2.UnitY, -Vector2.UnitX];
    private static bool? enabled;
    private static bool artLoaded;

    private readonly Rect[] slots = new Rect[4];
    private Vector2 popupCenter;
    private Rect center, safeArea;
    private ToolbarSetGUI? nativeToolbar;
    private bool open, visible;
    private int lastLayoutRevision = None;
    private double openTime;

    /// <summary>The finger that went down on it, and the button that it went down on: a slot, or the one in the middle.</summary>
    internal int Finger = None, Pressed = None;

    internal static Texture? Frame { get; private set; }
    internal static Texture? FoodGlyph { get; private set; }

    public static bool Enabled => enabled ??= Settings.Get(Preference, 0) == 1;

    public static void SetEnabled(bool value)
    {
        if (value == Enabled) return;
        enabled = ToolbarGUI.has_wheel = value;
        Settings.Switch(Preference, value);
        if (MainGame.game_started) GUIElements.me.Alive()?.hud.Alive()?.Redraw();
    }

    /// <summary>The side of the button in the middle.</summary>
    public static float ButtonSize(Rect safe, float dp, float scale) => Math.Min(dp * ButtonDp * scale, Math.Min(safe.Width, safe.Height) / OpenWidth);

    public static void LoadArt()
    {
        if (artLoaded) return;
        artLoaded = true;
        Frame = Resources.Load<Texture>(ArtPath + "Hotbar-Slot-Frame");
        FoodGlyph = Resources.Load<Texture>(ArtPath + "Food-Wheel-Glyph");
    }

    public void UpdateLayout(Rect safe, bool show)
    {
        nativeToolbar = show && Enabled && GUIElements.me.Alive()?.hud.Alive()?.toolbar is { Node.Active: true } toolbar ? toolbar.keyboard : null;
        visible = nativeToolbar is not null;
        bool changed = safe != safeArea || lastLayoutRevision != AndroidControlLayout.Revision;
        if (!visible || changed) (open, Pressed) = (false, None);
        if (!visible || !changed) return;
        (safeArea, lastLayoutRevision) = (safe, AndroidControlLayout.Revision);
        float side = AndroidControlLayout.Side(Control.Consumables, safe);
        center = Rect.Around(AndroidControlLayout.Resolve(Control.Consumables, safe), new(side));
        LayoutSlots(safe, side);
    }

    /// <summary>The open wheel moves inwards, so that all of it can be seen.</summary>
    private void LayoutSlots(Rect safe, float side)
    {
        side = Math.Min(side, Math.Min(safe.Width, safe.Height) / OpenWidth);
        var room = new Vector2(side * OpenWidth / 2);
        popupCenter = Vector2.Max(safe.Min + room, Vector2.Min(safe.Max - room, center.Center));
        for (int i = 0; i < slots.Length; i++) slots[i] = Rect.Around(popupCenter + SlotDirections[i] * side * Distance, new(side));
    }

    private Rect VisibleCenter => open ? Rect.Around(popupCenter, center.Size) : center;

    public int Hit(Vector2 point)
    {
        if (visible && VisibleCenter.Contains(point)) return CenterButton;
        for (int i = 0; visible && open && i < slots.Length; i++) if (slots[i].Contains(point)) return i;
        return None;
    }

    /// <summary>True when the finger is the wheel's. A button counts when the finger is lifted where it went down.</summary>
    public bool Route(in Touch touch, out GameKey key)
    {
        key = GameKey.None;
        if (touch.Id != Finger) return Begin(touch);
        if (touch.IsDown) return true;
        if (touch.Phase == TouchPhase.Ended && visible && Pressed >= 0 && Hit(touch.Position) == Pressed)
        {
            if (Pressed == CenterButton) (open, openTime) = (!open, Time.UnscaledNow);
            else if (HasStock(Pressed)) key = SnorvInput.toolbar_keys[Pressed];
        }
        Finger = Pressed = None;
        return true;
    }

    private bool Begin(in Touch touch)
    {
        if (Finger != None || !visible || touch.Phase != TouchPhase.Began) return false;
        int hit = Hit(touch.Position);
        if (hit < 0) open = false;
        else (Finger, Pressed) = (touch.Id, hit);
        return hit >= 0;
    }

    private static bool HasStock(int index) =>
        MainGame.me.save.GetEquippedItem(index) is { Length: > 0 } id && MainGame.me.player.data.GetTotalCount(id, true) > 0;
}
