namespace Hollowmere;

/// <summary>A craft of the build desk: it puts up an object or takes it down.</summary>
public sealed partial class ObjectCraftDefinition : CraftDefinition
{
    public enum BuildType
    {
        Put,
        Remove,
        None,
    }

    [Names(Target.Object)] public string out_obj = "";
    public BuildType build_type;

    /// <summary>The build desks whose catalogue lists the craft.</summary>
    [Names(Target.Object)] public List<string> builder_ids = [];
    [Names(Target.Object)] public List<string> locked_builders_ids = [];
    public bool enabled = true;
    public string sub_zone_id = "";
    public bool is_remove_without_hp_work;
    public bool is_destroy_worker_on_remove;
    public bool wait_script_callback;
    public bool has_variations;

    public override string GetCraftIcon() => icon != "" ? icon : "i_b_" + out_obj;

    /// <summary>The picture in the catalogue.</summary>
    public string GetPlan() => out_obj == "" ? icon : "plan_" + out_obj;
}
