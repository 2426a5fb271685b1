/*
 * Paints the wheel from what UpdateLayout and Route leave behind: visible, open, openTime, Pressed
 * and the slot rectangles. Draw belongs between Overlay.Begin and Overlay.End, as the gameplay
 * controls call it. The slots take icon, alpha and count from the native toolbar's cells on each
 * draw. Where a picture is missing, a filled square or an item sprite takes its place.
 */
using System.Numerics;
using Hollowmere;
using Hollowmere.Engine;
using static Kestrune.Port.AndroidGameplayControls;

namespace Kestrune.Port;

public sealed partial class AndroidConsumablesWheel
{
    private Sprite? foodIcon;
    private bool lookedForFallbackGlyph;

    public void Draw()
    {
        if (!visible) return;
        LoadArt();
        // Slots go first, so the middle button covers them while they still lie beneath it.
        if (open) DrawSlots();
        var middle = VisibleCenter;
        DrawFrame(middle, 1, Pressed == CenterButton);
        float side = middle.Width * GlyphPart;
        if (FoodGlyph is { } glyph) ControlArt.Draw(glyph, glyph.Whole, Rect.Around(middle.Center, Fit(new(glyph.Width, glyph.Height), side)), Fade(1));
        else if (FindFoodIcon() is { } icon) DrawIcon(middle.Center, icon, side, Fade(1));
    }

    /// <summary>They come out of the middle within a blink.</summary>
    private void DrawSlots()
    {
        // Eases in and out: 0.03 s after opening, time is 0.25 and reveal about 0.16; at 0.06 s
        // both are 0.5. Hit tests the resting slots, not these moving squares.
        float time = Math.Clamp((float)(Time.UnscaledNow - openTime) / RevealTime, 0, 1), reveal = time * time * (3 - 2 * time);
        for (int i = 0; i < slots.Length; i++)
        {
            // Not null here: UpdateLayout sets visible only together with nativeToolbar, and Draw
            // has checked visible.
            var cell = nativeToolbar!.cells[i];
            var icon = cell.icon.Sprite;
            float side = (0.9f + 0.1f * reveal) * slots[i].Width * (i == Pressed ? 1.08f : 1);
            var place = Rect.Around(Vector2.Lerp(popupCenter, slots[i].Center, reveal), new(side));
            DrawFrame(place, reveal * (icon is null ? 0.4f : 1), i == Pressed);
            if (icon is null) continue;
            bool full = cell.icon.Alpha > 0.5f;
            DrawIcon(place.Center, icon, side * IconPart, Fade(reveal * (full ? 1 : 0.5f)));
            if (cell.counter.Text is { Length: > 0 } count && cell.counter.Font is { } font)
                Overlay.Write(count, font, new(place.Right - side * 0.2f, place.Y + side * 0.2f), full ? Fade(reveal, 1, 0.78f, 0.35f) : Fade(reveal, 1, 0.4f, 0.32f));
        }
    }

    private static void DrawFrame(Rect place, float opacity, bool down)
    {
        var color = down ? Fade(opacity, 1, 0.89f, 0.7f) : Fade(opacity);
        if (Frame is { } frame) ControlArt.Draw(frame, frame.Whole, place, color);
        else Overlay.Fill(place, Fade(opacity * 0.85f, 0.37f, 0.27f, 0.17f));
    }

    /// <summary>What is painted of it, as large as there is room for in whole pixels.</summary>
    private static void DrawIcon(Vector2 middle, Sprite icon, float side, Color color)
    {
        AndroidItemIconBounds.TryGetVisiblePixels(icon, out var painted);
        // Painted pixels count from below, the sprite's source from above. With a source from 100
        // to 132 and paint from 4 to 24, the piece starts at 132 - 24 = 108.
        var piece = painted with { X = icon.Source.X + painted.X, Y = icon.Source.Top - painted.Top };
        // A whole factor keeps pixels even: 32 pixels in a side of 100 give 3, so 96. Rounding up
        // may pass the side a little, and an icon is never shrunk below its own size.
        var size = piece.Size * MathF.Max(1, MathF.Round(side / Math.Max(piece.Width, piece.Height)));
        var corner = (middle - size / 2).Round(1);
        Overlay.Draw(icon.Texture, piece, Rect.Between(corner, corner + size), color);
    }

    private static Vector2 Fit(Vector2 size, float side) => size * side / Math.Max(size.X, size.Y);

    private Sprite? FindFoodIcon()
    {
        if (lookedForFallbackGlyph) return foodIcon;
        // Set before the search, so that a missing sprite is not looked for again on each draw.
        lookedForFallbackGlyph = true;
        return foodIcon = Sprites.Get(FallbackGlyph);
    }
}
