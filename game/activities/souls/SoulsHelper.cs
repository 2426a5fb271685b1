namespace Hollowmere;

/// <summary>What a soul thanks for, and what a healing costs it.</summary>
public static class SoulsHelper
{
    public const string SOULS_SINS_COUNT_RES = "sins_count";
    public const int BASE_SOUL_REWARD = 5;
    public const int BASE_SIN_REWARD = 5;

    private const float AS_GOOD_AS_WHOLE = 0.9f;
    private const float WORST_LOSS = 0.5f;

    public static float CalculatePointsAfterSoulRelease(Item healed_soul) =>
        (healed_soul.durability > AS_GOOD_AS_WHOLE ? BASE_SOUL_REWARD : healed_soul.durability * BASE_SOUL_REWARD) + (BASE_SIN_REWARD * healed_soul.GetParam(SOULS_SINS_COUNT_RES));

    /// <summary>Organs that fit cost nothing; without any, half of the soul is lost.</summary>
    public static float GetLoss(float heal_rate) => heal_rate.EqualsTo(-1) ? 0 : (1 - heal_rate) * WORST_LOSS;

    /// <summary>What comes of a soul. It keeps its parameters, so that it still knows its last words.</summary>
    public static Item Heal(Item soul, float heal_rate)
    {
        var healed = new Item("soul_healed", 1) { durability = Math.Clamp(soul.durability - GetLoss(heal_rate), 0, 1) };
        healed.SetParam(SOULS_SINS_COUNT_RES, soul.GetParam(SOULS_SINS_COUNT_RES));
        return healed;
    }

    /// <summary>A soul that doesn't survive its healing leaves nothing.</summary>
    public static int CountShards(Item soul, Item healed)
    {
        var sins = healed.durability > 0 ? soul.GetParamInt(SOULS_SINS_COUNT_RES) : 0;
        return sins + (sins * MainGame.me.player.GetParamInt("increase_sin_shard_drop"));
    }
}
