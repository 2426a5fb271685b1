using System.Globalization;
using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Some pictures in a row, shown once at a place of the world. They rest afterwards and are used again.</summary>
public sealed class Flourish : Behaviour
{
    private const string TEMPLATE = "effects/flourish";

    /// <summary>Decides who hides whom.</summary>
    private const float BEFORE = 3;

    private static readonly Dictionary<string, Sprite[]> _known = [];
    private static readonly Stack<Flourish> _resting = [];

    public SpriteView picture = null!;

    private Sprite[] _frames = [];
    private float _frame_time;
    private float _time;

    /// <summary>The sprites are called name_0, name_1 ... They stand on the ground at a place, some units above it.</summary>
    public static Flourish? Show(string name, Vector2 at, float height = 0, float frame_time = 0.06f, bool flipped = false, bool behind = false)
    {
        if (FramesOf(name) is not { Length: > 0 } frames || Take() is not { } shown) return null;
        (shown._frames, shown._frame_time, shown._time) = (frames, frame_time, 0);
        shown.Node.Position = at + new Vector2(0, behind ? BEFORE : -BEFORE);
        var picture = shown.picture;
        picture.Node.Position = at + new Vector2(0, height);
        picture.Flip = flipped ? Flip.X : Flip.None;
        picture.Sprite = frames[0];
        shown.Node.SetActive(true);
        return shown;
    }

    protected override void OnUpdate()
    {
        _time += Time.UnscaledDelta;                // a blow stops everything but its own spark
        var frame = (int)(_time / _frame_time);
        if (frame < _frames.Length) picture.Sprite = _frames[frame];
        else
        {
            Node.SetActive(false);
            _resting.Push(this);
        }
    }

    private static Flourish? Take() => _resting.TakeAlive() ?? Resources.Load<Flourish>(TEMPLATE)?.Copy(MainGame.me.world_root);

    private static Sprite[] FramesOf(string name)
    {
        if (_known.TryGetValue(name, out var frames)) return frames;
        var found = new List<Sprite>();
        while (Sprites.Get(string.Create(CultureInfo.InvariantCulture, $"{name}_{found.Count}")) is { } sprite) found.Add(sprite);
        if (found.Count == 0) Log.Error($"There are no pictures \"{name}_0\" ...");
        return _known[name] = [.. found];
    }
}
