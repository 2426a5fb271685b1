namespace Hollowmere;

/// <summary>An item, or a picture of its own in the place of one.</summary>
public sealed class BubbleWidgetItemData(string item_id = "", bool show_back = true, bool show_quality = true, int counter = 1, bool infinity_counter = false) : BubbleWidgetData
{
    public string item_id = item_id;
    public string icon_id = "";
    public bool show_back = show_back;
    public bool show_quality = show_quality;
    public int counter = counter;

    /// <summary>The work rests since enough is there.</summary>
    public bool cap_limit;
    public bool is_gratitude;
    public bool is_enough_gratitude;
    public bool infinity_counter = infinity_counter;

    public override bool IsEmpty() => string.IsNullOrEmpty(item_id) && string.IsNullOrEmpty(icon_id);
}
