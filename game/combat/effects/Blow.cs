using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>What is seen and heard of a blow: light, sparks, a sound, and the world holds its breath.</summary>
public static class Blow
{
    private const float SPARK_HEIGHT = 34;
    private const float SPARK_DISTANCE = 12;
    private const float LEAP = 0.5f;
    private const float GLINT_HEIGHT = 16;
    private const float SHAKE = 3;
    private const float SHAKE_TIME = 0.16f;

    public static void Show(WorldGameObject hurt_one, Vector2 from, bool rings)
    {
        hurt_one.Node.GetBelow<BlowFlash>()?.Begin();
        var way = from - hurt_one.pos;
        var between = way == Vector2.Zero ? hurt_one.pos : hurt_one.pos + Vector2.Normalize(way) * SPARK_DISTANCE;
        Flourish.Show("fight_hit", between, SPARK_HEIGHT);
        if (rings) Flourish.Show("fight_chips", between, SPARK_HEIGHT);
        Audio.Play(rings ? "hit_armour" : hurt_one.is_player ? "hurt" : "hit", place: hurt_one.pos);
        if (hurt_one.is_player) CameraTools.Shake(SHAKE, SHAKE_TIME);
        HitStop.Begin();
    }

    /// <summary>What the beaten leave shines once it has leapt out and lies there.</summary>
    public static void LetGlint(DropResGameObject find) => NQTimer.AddTimer(LEAP, () =>
    {
        if (find != null) Flourish.Show("fight_gleam", find.Node.Position, GLINT_HEIGHT);
    });
}
