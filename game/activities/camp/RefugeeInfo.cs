namespace Hollowmere;

/// <summary>A refugee before it is in the world.</summary>
public class RefugeeInfo(string obj_id, string custom_tag)
{
    public string obj_id = obj_id;
    public string custom_tag = custom_tag;

    public RefugeeInfo() : this("", "")
    {
    }
}
