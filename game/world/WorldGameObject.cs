using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>A live object of the world. Its parameters and its inventory are one item.</summary>
public partial class WorldGameObject : Behaviour
{
    public string obj_id = "";
    public string custom_tag = "";

    [Runtime] public Item data = new();
    [Runtime] public ObjectDefinition? obj_def;
    [Runtime] public bool is_player;

    /// <summary>-1 until the world map registers the object.</summary>
    [Runtime] public long unique_id = -1;

    /// <summary>The zombie worker that this object is, if any.</summary>
    [Runtime] public long worker_unique_id = -1;

    public float GetParam(string param_name, float default_value = 0) => data.GetParam(param_name, default_value);

    public void SetParam(string param_name, float value) => data.SetParam(param_name, value);

    public bool is_removing => GetParam("_removing") > 0.1f;

    public bool IsEnough(GameRes? res) => res is null || res.IsEmpty() || data.GetParams().IsEnough(res);
}
