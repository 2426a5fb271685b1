using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// Walks a figure by the ground that it covers, however fast and in whatever direction it goes. The animation shows the
/// body; the two legs are pictures of their own below it, and a foot that has been set down stays where it is until the
/// body has passed it. Without legs it only turns the pages in time, as for a hen.
/// </summary>
public sealed class Gait : Behaviour
{
    private const string WALK = "walk";

    /// <summary>The longest part of a round that a foot stays on the ground: nobody stands on both for long.</summary>
    private const float MOST_STANDING = 0.62f;

    private const float LEAST_STANDING = 0.15f;

    /// <summary>Seconds for each pixel of reach. Who hurries makes no quicker steps but longer ones, and touches the ground only in passing.</summary>
    private const float LEAST_ROUND = 0.044f;

    /// <summary>Rounds a second of somebody who walks against a wall.</summary>
    private const float TREADING = 1.2f;

    private const float AGILITY = 15;
    private const float ART_PIXEL = 2;
    private const float JUMP = 40;

    /// <summary>How much shorter the steps of somebody look who comes towards us.</summary>
    private const float FORESHORTENED = 0.4f;

    /// <summary>How far ahead of the body a foot is set down, and how far behind it leaves the ground, in art pixels.</summary>
    public float reach = 9;

    public SpriteView? right;
    public SpriteView? left;

    private readonly Foot[] _feet = [new(), new()];
    private Animator? _figure;
    private Footsteps? _sound;
    private Vector2 _last;
    private Vector2 _velocity;
    private bool _walks;

    protected override void OnWake()
    {
        _figure = Node.Parent?.GetBelow<Animator>(inactiveToo: true);
        _sound = Node.Parent?.Get<Footsteps>();
        (_feet[0].view, _feet[1].view) = (right, left);
    }

    protected override void OnEnable() => Stand();

    protected override void OnLateUpdate()
    {
        var place = Node.Position;
        var moved = Flat(place - _last);
        _last = place;
        if (_figure is not { State: WALK } figure || Time.Delta <= 0)
        {
            if (_walks && Time.Delta > 0) Stand();
            return;
        }
        if (moved.Length() > JUMP) Stand();
        var now = moved / Time.Delta;
        _velocity = _walks ? Vector2.Lerp(now, _velocity, MathF.Exp(-AGILITY * Time.Delta)) : now;
        var stride = MathF.Max(2 * reach / MOST_STANDING, _velocity.Length() * LEAST_ROUND * reach);
        figure.Speed = 0;
        figure.Progress += MathF.Max(moved.Length() / stride, TREADING * Time.Delta);
        if (right is not null) Step(figure, place, stride);
        _walks = true;
    }

    private void Step(Animator figure, Vector2 body, float stride)
    {
        var ahead = _velocity / MathF.Max(_velocity.Length(), reach);
        ahead *= reach * (1 - FORESHORTENED * MathF.Abs(ahead.Y));
        var standing = Math.Max(2 * ahead.Length() / stride, LEAST_STANDING);
        var looks_aside = MathF.Abs(MathF.Cos(figure.GetFloat(BaseCharacterComponent.DIRECTION_ANGLE) * MathF.PI / 180)) > 0.5f;
        for (var i = 0; i < _feet.Length; i++)
        {
            var foot = _feet[i];
            var hip = looks_aside ? new Vector2(0, i == 0 ? -1 : 1) : new Vector2(i == 0 ? 4 : -4, 0);
            if (!_walks) foot.PutDown(body + Aslant(hip));
            // 0 is the moment at which the body is just above the foot.
            var moment = MathF.IEEERemainder(figure.Progress + i * 0.5f, 1);
            if (foot.Move(body, hip, ahead, moment, standing)) _sound?.OnStep(foot.place);
            foot.Show(figure);
        }
    }

    private void Stand()
    {
        _walks = false;
        _last = Node.Position;
        _figure?.Speed = 1;
        foreach (var foot in _feet) foot.view?.Sprite = null;
    }

    /// <summary>From the world to art pixels of ground that isn't seen aslant.</summary>
    private static Vector2 Flat(Vector2 way) => new(way.X / ART_PIXEL, way.Y / ART_PIXEL / MovementComponent.VERTICAL_K);

    private static Vector2 Aslant(Vector2 way) => new(way.X * ART_PIXEL, way.Y * ART_PIXEL * MovementComponent.VERTICAL_K);

    private sealed class Foot
    {
        private const int STANDING_PICTURES = 5;
        private const int SWINGING_PICTURES = 3;
        private const float LIFT = 3;

        /// <summary>How far a leg reaches in the world. Who leaps drags his feet along.</summary>
        private const float LEG = 26;

        public SpriteView? view;

        /// <summary>In the world.</summary>
        public Vector2 place;

        private Vector2 _left_at;
        private bool _is_down;
        private float _height;
        private int _picture;

        public void PutDown(Vector2 at) => (place, _is_down, _height) = (at, true, 0);

        /// <summary>True when it comes down. The moment runs from -0.5 to 0.5.</summary>
        public bool Move(Vector2 body, Vector2 hip, Vector2 ahead, float moment, float standing)
        {
            if (MathF.Abs(moment) < standing / 2)
            {
                var lands = !_is_down;
                if (lands) PutDown(body + Aslant(hip - ahead * (moment / standing * 2)));
                place = body + WithinReach(place - body);
                _picture = (int)((moment / standing + 0.5f) * STANDING_PICTURES);
                return lands;
            }
            if (_is_down) (_left_at, _is_down) = (WithinReach(place - body), false);
            var swing = ((moment < 0 ? moment + 1 : moment) - standing / 2) / (1 - standing);
            place = body + Vector2.Lerp(_left_at, Aslant(hip + ahead), swing * swing * (3 - 2 * swing));
            _height = MathF.Sin(swing * MathF.PI) * LIFT * ART_PIXEL;
            _picture = STANDING_PICTURES + (int)(swing * SWINGING_PICTURES);
            return false;
        }

        private static Vector2 WithinReach(Vector2 way) => way.Length() > LEG ? Vector2.Normalize(way) * LEG : way;

        public void Show(Animator figure)
        {
            if (view is not { } shown) return;
            shown.Node.Position = place + new Vector2(0, _height);
            shown.Sprite = figure.PictureOf("leg", Math.Min(_picture, STANDING_PICTURES + SWINGING_PICTURES - 1));
        }
    }
}
