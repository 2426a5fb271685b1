/*
 * Each late frame reads the held flag, the picture, the facing angle and the state from the
 * parent's Animator, then shows or clears the sprite on its own node. Only the two references
 * found on waking are kept, so a changed state or picture needs no notice.
 */
using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Shows what a character holds, if anything, where his hands are just now.</summary>
public sealed class InHands : Behaviour
{
    private const string HOLDS = "holds";
    private const string PICTURE = "held";
    private const float ART_PIXEL = 1f / 48;

    /// <summary>From between the feet, in art pixels: facing us, and to the right.</summary>
    private static readonly (Vector2 Front, Vector2 Side) _before_the_chest = (new(0, 19), new(9, 19));
    private static readonly (Vector2 Front, Vector2 Side) _on_the_lap = (new(0, 14), new(4, 15));
    private static readonly (Vector2 Front, Vector2 Side) _held_out = (new(15, 21), new(14, 21));

    private Animator? _figure;
    private SpriteView? _view;

    protected override void OnWake() => (_figure, _view) = (Node.Parent?.GetBelow<Animator>(inactiveToo: true), Node.Get<SpriteView>());

    protected override void OnLateUpdate()
    {
        if (_view is null || _figure is null) return;
        var thing = _figure.GetInt(HOLDS) == 0 ? null : _figure.PictureOf(PICTURE, 0);
        var angle = _figure.GetFloat(BaseCharacterComponent.DIRECTION_ANGLE) * MathF.PI / 180;
        // Angles are in degrees, so a sine above 0.5 means between 30 and 150: he faces away and
        // his body would hide the thing.
        if (thing is null || MathF.Sin(angle) > 0.5f || Place(_figure.State) is not { } place)
        {
            _view.Sprite = null;
            return;
        }
        var aside = MathF.Cos(angle);
        // The cosine mirrors the side offset: at 180 degrees (9, 19) becomes (-9, 19), then
        // shrinks by 48.
        Node.LocalPosition = (MathF.Abs(aside) > 0.5f ? place.Side * new Vector2(aside, 1) : place.Front) * ART_PIXEL;
        _view.Sprite = thing;
    }

    private static (Vector2 Front, Vector2 Side)? Place(string state) => state switch
    {
        "idle" or "walk" or "hold" or "look" or "bow" => _before_the_chest,
        "sit" or "kneel" => _on_the_lap,
        "give" => _held_out,
        _ => null,
    };
}
