namespace Hollowmere;

// Work that is ordered from afar is paid with the gratitude of the souls, once it begins.
public sealed partial class CraftComponent
{
    public bool is_gratitude_points_spent_for_craft;

    public static bool CanSpendPlayerGratitudePoints(float value) => value <= MainGame.me.player.gratitude_points;

    public bool TrySpendPlayerGratitudePoints(float value)
    {
        if (!CanSpendPlayerGratitudePoints(value)) return false;
        MainGame.me.player.gratitude_points -= value;
        return is_gratitude_points_spent_for_craft = true;
    }

    /// <summary>As much of the payment as the running craft has not used up; nothing when nothing was paid.</summary>
    public void ReturnPlayerGratitudePoints()
    {
        if (!is_gratitude_points_spent_for_craft || current_craft is not { } craft) return;
        is_gratitude_points_spent_for_craft = false;
        MainGame.me.player.gratitude_points += GetGratitudeCost(craft);
    }

    private bool TryPayGratitude(CraftDefinition craft)
    {
        if (is_gratitude_points_spent_for_craft) return true;
        if (!TrySpendPlayerGratitudePoints(GetGratitudeCost(craft))) return false;
        wgo.RedrawBubble();
        return true;
    }

    private float GetGratitudeCost(CraftDefinition craft) =>
        MathF.Round(craft.gratitude_points_craft_cost.EvaluateFloat(MainGame.me.player) * (1 - wgo.progress));
}
