namespace Hollowmere;

// What the object is worth to its zone.
public partial class WorldGameObject
{
    private const float NO_QUALITY = 0.001f;

    public float quality
    {
        get
        {
            if (obj_def is null || Math.Abs(obj_def.quality_multiplier) < NO_QUALITY) return 0;
            return obj_def.quality_type == ObjectDefinition.QualityType.Grave ? GetGraveQuality() : GetOwnQuality();
        }
    }

    public float GetDecayFactor() => Math.Clamp(GetParam("decay") / 100, 0, 1);

    public string GetObjectConditionString(string separator) => "(hp)" + separator + Item.FloatNumberToPercentString(1 - GetDecayFactor());

    /// <summary>It can be taken down, and the player knows how.</summary>
    public bool has_removal_craft => BuildModeLogics.GetObjectRemoveCraftDefinition(obj_id) is { } craft && !craft.IsLocked();

    private float GetOwnQuality()
    {
        var contents = (1 - GetDecayFactor()) * data.GetInventoryQuality() * data.GetInventoryQualityMultiplier();
        var all = (obj_def!.quality.EvaluateFloat(this) + contents) * obj_def.quality_multiplier * quality_k;
        return MathF.Round(all * 10) / 10;
    }

    /// <summary>Stone and fence count as far as the dead has white skulls for them. Red ones take away.</summary>
    private float GetGraveQuality()
    {
        if (GetBodyFromInventory() is not { } body) return obj_def!.quality.EvaluateFloat(this);
        body.GetBodySkulls(out var negative, out _, out var positive_available);
        return Math.Min(MathF.Floor(data.GetInventoryQuality(GetPartInWork())) - negative, positive_available);
    }

    /// <summary>The part of the grave that is being set up or taken away just now.</summary>
    private string? GetPartInWork()
    {
        if (components.craft is not { enabled: true, is_crafting: true, current_craft: { } craft }) return null;
        if (craft.id.StartsWith("set_")) return craft.needs.FirstOrDefault()?.id;
        return craft.id.Contains(":r:") ? craft.output.FirstOrDefault()?.id : null;
    }
}
