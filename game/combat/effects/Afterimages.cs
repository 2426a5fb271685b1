/*
 * Trails two fainter copies behind a moving picture. OnWake makes them as child nodes, and _places
 * remembers where each was left. Every late update pulls a place along only when it is too far
 * from the one before it, then copies the sprite and sets the strength.
 */
using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Two older pictures of the same figure, fainter and a little behind.</summary>
public sealed class Afterimages : Behaviour
{
    private const int COUNT = 2;
    private const float APART = 52;
    private const float NEARLY = 2;

    private static readonly float[] _strengths = [0.45f, 0.2f];

    public SpriteView picture = null!;

    private readonly SpriteView[] _images = new SpriteView[COUNT];
    private readonly Vector2[] _places = new Vector2[COUNT];

    protected override void OnWake()
    {
        for (var i = 0; i < COUNT; i++) _images[i] = Node.Create("image", Node).Add<SpriteView>();
    }

    /// <summary>
    /// Both start at the figure; otherwise they would trail in from where they were last left.
    /// </summary>
    protected override void OnEnable() => Array.Fill(_places, Node.Position);

    /// <summary>Each is drawn along by the one before it, like beads on a string.</summary>
    protected override void OnLateUpdate()
    {
        var before = picture.Node.Position;
        for (var i = 0; i < COUNT; i++)
        {
            var way = _places[i] - before;
            // With the picture at 0 and a place at 100, the place moves to 52; the second is then
            // measured from 52.
            if (way.Length() > APART) _places[i] = before + Vector2.Normalize(way) * APART;
            var image = _images[i];
            image.Node.Position = _places[i];
            image.Node.LocalDepth = 0.01f * (i + 1);
            if (!ReferenceEquals(image.Sprite, picture.Sprite)) image.Sprite = picture.Sprite;
            // Hidden while it all but covers the one before it.
            image.Alpha = Vector2.Distance(before, _places[i]) < NEARLY ? 0 : _strengths[i] * picture.Alpha;
            before = _places[i];
        }
    }
}
