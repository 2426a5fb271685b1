namespace Hollowmere;

/// <summary>A lasting skill.</summary>
public sealed class PerkDefinition : BalanceBaseObject
{
    /// <summary>Added to the player's parameters once.</summary>
    public GameRes output_res = new();
    [Names(Target.Sprite)] public string icon = "";

    /// <summary>What it adds to the quality of the crafts that it belongs to.</summary>
    public float stars;
    public bool show = true;

    public string GetIcon() => icon != "" ? icon : "i_" + id;

    public string GetDescriptionIfExists() => NQL.Describe(id);
}
