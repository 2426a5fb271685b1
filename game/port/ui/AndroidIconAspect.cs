using System.Numerics;
using System.Runtime.CompilerServices;
using Hollowmere;
using Hollowmere.Engine;

namespace Kestrune.Port;

/// <summary>
/// Icons on a phone grow with their frames, in whole steps so that they stay crisp, and stand in the middle by what is
/// painted of them. The icon's widget keeps its size; only what it shows is moved.
/// </summary>
public static class AndroidIconAspect
{
    private const float PlateInset = 0.07f, WornInset = 0.11f, PortraitInset = 0.13f;

    private static readonly ConditionalWeakTable<Picture, Placement> placements = [];
    private static readonly Action<Widget, Span<Quad>> fit = FitQuad;

    /// <summary>In this frame, with so much of it left free at each side, and no larger than Side, if that is set.</summary>
    private sealed record Placement(Widget? Frame, float Inset, int Side, bool UseItemCellScale);

    /// <summary>From now on, icons lie so.</summary>
    public static void Begin() => (IconFit.on_plate, IconFit.in_cell, IconFit.within, IconFit.portrait) = (Apply, ApplyItemCell, Constrain, FitHeaderPortrait);

    public static void Apply(Picture icon, Widget? frame) => Configure(icon, new(frame, PlateInset, 0, false));

    /// <summary>All things in cells have one scale, so that small ones look small; what is worn fills its cell.</summary>
    public static void ApplyItemCell(Picture icon, Widget frame, bool equipment) =>
        Configure(icon, new(frame, equipment ? WornInset : 0, 0, !equipment));

    public static void Constrain(Picture icon, int side)
    {
        if (side > 0) Configure(icon, new(null, 0, side, false));
    }

    public static void FitHeaderPortrait(Picture icon) => Configure(icon, new(icon.Node.Parent?.Get<Picture>(), PortraitInset, 0, false));

    /// <summary>
    /// Where a picture of some size lies so that a part of it fits into the target, and a point of it in the middle. False
    /// when there is nothing to fit.
    /// </summary>
    public static bool TryFit(Rect target, Vector2 size, Vector2 part, Vector2 middle, out Rect art)
    {
        art = default;
        if (target.Width <= 0 || target.Height <= 0 || size.X <= 0 || size.Y <= 0 || part.X <= 0 || part.Y <= 0) return false;
        float scale = MathF.Min(target.Width / part.X, target.Height / part.Y);
        if (scale > 1) scale = MathF.Floor(scale);
        var corner = target.Center - middle * scale;
        art = new(MathF.Round(corner.X), MathF.Round(corner.Y), size.X * scale, size.Y * scale);
        return true;
    }

    private static void Configure(Picture icon, Placement placement)
    {
        icon.FitSprite();
        if (icon.Style != PictureStyle.Simple) return;
        bool known = placements.TryGetValue(icon, out var before);
        if (before == placement) return;
        placements.AddOrUpdate(icon, placement);
        if (!known) icon.Filled += fit;
        icon.Refresh();
    }

    private static void FitQuad(Widget widget, Span<Quad> quads)
    {
        if (widget is not Picture { Sprite: { } sprite, Style: PictureStyle.Simple } icon || quads.Length != 1 || !placements.TryGetValue(icon, out var placement)) return;
        var size = new Vector2(sprite.Width, sprite.Height);
        AndroidItemIconBounds.TryGetVisiblePixels(sprite, out var painted);
        var (part, middle) = placement.UseItemCellScale ? (size, size / 2) : (painted.Size, painted.Center);
        if ((icon.Flip & Flip.X) != 0) middle.X = size.X - middle.X;
        if ((icon.Flip & Flip.Y) != 0) middle.Y = size.Y - middle.Y;
        if (!TryFit(Target(icon, placement), size, part, middle, out var art)) return;
        var (area, grow) = (icon.Area, art.Size / icon.Area.Size);
        ref var quad = ref quads[0];
        (quad.A, quad.B, quad.C, quad.D) = (Move(quad.A), Move(quad.B), Move(quad.C), Move(quad.D));

        Vector2 Move(Vector2 corner) => art.Min + (corner - area.Min) * grow;
    }

    /// <summary>The room that it has, in its own units.</summary>
    private static Rect Target(Picture icon, Placement placement)
    {
        var target = icon.Area;
        if (placement.Frame.Alive() is { } frame && frame.AreaIn(icon.Node) is { Width: > 0 } room) target = Rect.Around(room.Center, room.Size * (1 - 2 * placement.Inset));
        return placement.Side < 1 ? target : Rect.Around(target.Center, Vector2.Min(target.Size, new(placement.Side)));
    }
}
