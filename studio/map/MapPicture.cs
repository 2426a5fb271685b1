/*
 * Paints a template into a bitmap and writes it out as a PNG: first the ground, then the things,
 * then the marks if asked for. Collect walks the tree of nodes and flattens it into pieces, each
 * with its full transform and the height at which its thing stands; Draw sorts all pieces together
 * and only then paints them, so that things from different branches can cover each other rightly.
 * The pictures come from Atlas, which keeps them between calls.
 */
using System.Numerics;
using Hollowmere.Engine;
using SkiaSharp;

namespace Hollowmere.Studio.Map;

/// <summary>
/// A picture of a place's template as it lies there by day, without light: for judging a layout at a glance.
/// With marks it also shows what blocks the way (red), the marked points, and darkens where nobody can get to.
/// </summary>
public static class MapPicture
{
    public const string World = "places/outdoors";

    private readonly record struct Piece(SpriteView View, Matrix3x2 At, float Foot);

    /// <param name="area">In tiles; nothing for all the ground there is.</param>
    public static void Save(string file, string template, float pixelsPerTile, Rect? area, bool marks)
    {
        GameBalance.LoadGameBalance();                  // places name objects by their definitions
        var place = Resources.Load(template) as Node ?? throw new ArgumentException($"there is no template \"{template}\"");
        // A place without ground of its own borrows that of places/ground; if there is none
        // either, the picture shows 40 by 30 tiles from the origin.
        var ground = place.GetBelow<GroundView>(inactiveToo: true) ?? (Resources.Load("places/ground") as Node)?.Get<GroundView>();
        var shown = area ?? (ground is null ? new(0, 0, 40, 30) : new(ground.Corner.X, ground.Corner.Y, ground.Width, ground.Height));
        using var canvas = new SKBitmap((int)(shown.Width * pixelsPerTile), (int)(shown.Height * pixelsPerTile), SKColorType.Bgra8888, SKAlphaType.Premul);
        if (ground != null) GroundPicture.Paint(canvas, ground, shown, pixelsPerTile);
        using (var pen = new SKCanvas(canvas))
        {
            pen.Scale(pixelsPerTile, -pixelsPerTile);   // from here on in tiles, y up
            // A point is first moved, then scaled. With an area from (10, 5) that is 40 by 30
            // tiles, Top is 35, so at 16 pixels per tile the point (12, 34) lands on pixel (32,
            // 16).
            pen.Translate(-shown.X, -shown.Top);
            Draw(pen, [(place, Vector2.Zero)]);
            if (marks) MapMarks.Draw(pen, place, shown);
        }
        using var png = canvas.Encode(SKEncodedImageFormat.Png, 100);
        using var stream = File.Create(file);
        png.SaveTo(stream);
    }

    /// <summary>Things and where they stand, the farther ones first.</summary>
    internal static void Draw(SKCanvas pen, IEnumerable<(Node Thing, Vector2 Place)> things)
    {
        var pieces = new List<Piece>();
        foreach (var (thing, place) in things) Collect(thing, Matrix3x2.CreateTranslation(place), place.Y, pieces);
        // A higher foot is farther away and is painted earlier. The sort is stable, so pieces of
        // one thing with equal layer, order and foot keep the order of Collect, parents before
        // children.
        foreach (var piece in pieces.OrderBy(p => p.View.Layer.Index).ThenBy(p => p.View.Order).ThenByDescending(p => p.Foot)) Draw(pen, piece);
    }

    /// <param name="foot">Where the thing stands that the node is a part of.</param>
    private static void Collect(Node node, Matrix3x2 above, float foot, List<Piece> pieces)
    {
        if (!node.ActiveSelf) return;
        var here = Matrix3x2.CreateScale(node.LocalScale) * Matrix3x2.CreateTranslation(node.LocalPosition) * above;
        // From here down all parts share this foot, so that a crown high up is sorted by where its
        // trunk stands.
        if (node.Get<Standing>() != null || node.Get<WorldGameObject>() != null) foot = here.Translation.Y;
        foreach (var behaviour in node.Behaviours) if (behaviour is SpriteView { Sprite: not null } view) pieces.Add(new(view, here, foot));
        var variations = node.Get<WorldObjectPart>()?.variations ?? [];
        // Of the variations only the first is drawn, as they would otherwise lie on top of each
        // other; other children all are. With no variations Contains is false, so the index is not
        // reached.
        foreach (var child in node.Children)
            if (!variations.Contains(child) || child == variations[0]) Collect(child, here, foot, pieces);
        if (node.Get<SimplifiedNonWGO>()?.template is { } plant) Collect(plant, here, here.Translation.Y, pieces);
        // An object's look is in a template named after its id; if there is none, the cast gives
        // nothing and only the node's own sprites are drawn.
        if (node.Get<WorldGameObject>() is { } thing && Resources.Load("objects/" + thing.obj_id) is Node look) Collect(look, here, foot, pieces);
    }

    private static void Draw(SKCanvas pen, Piece piece)
    {
        var sprite = piece.View.Sprite!;
        var at = piece.At;
        pen.Save();
        // Matrix3x2 multiplies row vectors and SKMatrix column vectors, so the entries go in
        // transposed.
        pen.Concat(new SKMatrix(at.M11, at.M21, at.M31, at.M12, at.M22, at.M32, 0, 0, 1));
        float unit = 1 / sprite.PixelsPerUnit;
        // Turns y down again, as the rows of a picture run. The pivot lies at the origin, so a
        // flip mirrors around it.
        pen.Scale(piece.View.Flip == Flip.X ? -unit : unit, -unit);
        var source = new SKRect(sprite.Source.X, sprite.Source.Y, sprite.Source.Right, sprite.Source.Top);
        var (left, top, width, height) = (-sprite.Pivot.X, -sprite.Pivot.Y, sprite.Width, sprite.Height);
        // The pivot keeps its relative place in the larger field: with a sprite 32 wide, pivot 16
        // and a field 128 wide, left becomes -64.
        if (piece.View is { Fill: SpriteFill.Tiled, Size: var size } && size != default)
        {
            (width, height) = (size.X * sprite.PixelsPerUnit, size.Y * sprite.PixelsPerUnit);
            (left, top) = (left * width / sprite.Width, top * height / sprite.Height);
            pen.ClipRect(SKRect.Create(left, top, width, height));
        }
        // An untiled sprite gets exactly one round. A field 100 wide with a sprite of 32 gets
        // copies at 0, 32, 64 and 96, and the clip cuts the last to 4 pixels.
        for (float y = 0; y < height; y += sprite.Height)
            for (float x = 0; x < width; x += sprite.Width)
                pen.DrawImage(Atlas.Image(sprite.Texture.Path), source, SKRect.Create(left + x, top + y, sprite.Width, sprite.Height), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        pen.Restore();
    }
}

/// <summary>The atlases' pictures, each read once.</summary>
internal static class Atlas
{
    /// <summary>
    /// Keyed by path, so a file that changes while the program runs is not read again.
    /// </summary>
    private static readonly Dictionary<string, (SKBitmap Pixels, SKImage Image)> read = [];

    public static SKImage Image(string path) => Get(path).Image;
    public static SKBitmap Pixels(string path) => Get(path).Pixels;

    private static (SKBitmap Pixels, SKImage Image) Get(string path)
    {
        if (read.TryGetValue(path, out var known)) return known;
        var pixels = SKBitmap.Decode(path);
        return read[path] = (pixels, SKImage.FromBitmap(pixels));
    }
}
