using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>The line from the rod's tip to a float on the water. The float rests, dips at a bite, and comes nearer in a fight.</summary>
public sealed class FishingLine : Behaviour
{
    private const string TEMPLATE = "effects/fishing_line";
    private const float NEAREST = 1.1f;
    private const float FARTHER = 0.75f;
    private const float FLIGHT = 0.5f;
    private const float ARC = 1.2f;

    /// <summary>The rod's tip when he throws to the right: from his feet, in tiles.</summary>
    private static readonly Vector2 _tip = new(0.62f, 0.72f);

    public Node thread = null!;
    public Node bob = null!;
    public Node rings = null!;

    private Vector2 _from;
    private Vector2 _to;
    private float _time;
    private float _nearer;
    private bool _bites;

    /// <summary>The float lies as far down the picture as the water does, which may begin below his feet.</summary>
    public static FishingLine? Throw(WorldGameObject keeper, WorldGameObject water, bool to_right, int distance)
    {
        if (Resources.Load<FishingLine>(TEMPLATE).Copy(MainGame.me.world_root) is not { } line) return null;
        var side = new Vector2(to_right ? SnorvConsts.GRID_SIZE : -SnorvConsts.GRID_SIZE, SnorvConsts.GRID_SIZE);
        line._from = keeper.pos + (_tip * side);
        line._to = new(line._from.X + ((NEAREST + (FARTHER * (distance - 1))) * side.X), water.pos.Y);
        Sounds.PlaySound("fishing_cast");
        line.OnUpdate();
        return line;
    }

    public void Rest()
    {
        (_bites, _nearer) = (false, 0);
        bob.SetActive(true);
    }

    /// <summary>It goes under, and only the rings tell where.</summary>
    public void Bite()
    {
        _bites = true;
        bob.SetActive(false);
        Sounds.PlaySound("splash");
    }

    /// <summary>From 0, where it bit, to 1, at his feet.</summary>
    public void Pull(float progress)
    {
        _nearer = progress * 0.6f;
        bob.SetActive(true);
    }

    protected override void OnUpdate()
    {
        _time += Time.Delta;
        var flight = Math.Clamp(_time / FLIGHT, 0, 1);
        var place = Vector2.Lerp(_from, _to, flight < 1 ? flight : 1 - _nearer);
        place.Y += flight < 1 ? MathF.Sin(flight * MathF.PI) * ARC * SnorvConsts.GRID_SIZE : MathF.Sin(_time * (_bites ? 18 : 2.4f)) * (_bites ? 7 : 2);
        bob.Position = place;
        rings.Position = place;
        rings.SetActive(flight >= 1);
        var way = place - _from;
        thread.Position = _from;
        thread.LocalRotation = MathF.Atan2(way.Y, way.X) * 180 / MathF.PI;
        thread.LocalScale = new(way.Length() / SnorvConsts.GRID_SIZE, 1);
    }
}
