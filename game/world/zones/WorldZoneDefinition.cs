namespace Hollowmere;

public sealed partial class WorldZoneDefinition : BalanceBaseObject
{
    public enum QualityCalcMethod
    {
        None,
        Sum,
        Average,
    }

    public QualityCalcMethod calc_method;
    public string quality_icon = "";
    [Names(Target.Text)] public string hud_descr_str = "";
    [Names(Target.Text)] public string gui_descr_str = "";
    public string string_format = "";
    public string zone_group = "";

    /// <summary>Until this holds, the place is called "zone_..._ruin" and has no worth to speak of.</summary>
    public SmartExpression built = new();

    /// <summary>"dur_k_" and an item's id: how fast that item decays here.</summary>
    public GameRes zone_params = new();
}
