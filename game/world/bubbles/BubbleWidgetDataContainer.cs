namespace Hollowmere;

/// <summary>The lines of a bubble. An object's own lines have a role each, and its components replace only theirs.</summary>
public sealed class BubbleWidgetDataContainer
{
    public WidgetsBubbleGUI.Alignment alignment;
    public List<BubbleWidgetData> data_list = [];

    public BubbleWidgetDataContainer(WorldGameObject linked_wgo) => this.linked_wgo = linked_wgo;

    public BubbleWidgetDataContainer(WidgetsBubbleGUI.Alignment alignment, params BubbleWidgetData[] data_params)
    {
        this.alignment = alignment;
        data_list.AddRange(data_params);
    }

    /// <summary>None for tooltips and menus.</summary>
    public WorldGameObject? linked_wgo { get; }

    public bool has_data => data_list.Count > 0;

    public BubbleWidgetDataContainer GetCopy()
    {
        var copy = linked_wgo is null ? new BubbleWidgetDataContainer(alignment) : new(linked_wgo) { alignment = alignment };
        copy.data_list.AddRange(data_list);
        return copy;
    }

    public void SetData(params BubbleWidgetData[] data_params) => data_list = [.. data_params];

    /// <summary>Takes the list as its own.</summary>
    public void SetData(List<BubbleWidgetData>? list)
    {
        if (list is null) data_list.Clear();
        else data_list = list;
    }

    /// <summary>The first line of exactly this class.</summary>
    public T? GetData<T>() where T : BubbleWidgetData => data_list.Find(static line => line.GetType() == typeof(T)) as T;

    public void RemoveData<T>() where T : BubbleWidgetData => data_list.RemoveAll(static line => line.GetType() == typeof(T));

    public void AddData(params ReadOnlySpan<BubbleWidgetData?> data_params)
    {
        foreach (var line in data_params) if (line is not null) data_list.Add(line);
    }

    public void AddInteractionHint(string hint)
    {
        if (hint != "") data_list.Add(new BubbleWidgetTextData(hint, UITextStyles.TextStyle.InteractionHint));
    }

    public void ClearData() => data_list.Clear();

    public bool DoesContainWidgetDataWithID(BubbleWidgetData.WidgetID widget_id) => FindRole(widget_id) >= 0;

    /// <summary>Each role has one line at most, which keeps its place when it is replaced. Without data the line goes.</summary>
    public void SetWidgetDataWithID(BubbleWidgetData? wdata, BubbleWidgetData.WidgetID widget_id)
    {
        var at = FindRole(widget_id);
        if (wdata is not null) wdata.widget_id = widget_id;
        if (at < 0) AddData(wdata);
        else if (wdata is null) data_list.RemoveAt(at);
        else data_list[at] = wdata;
    }

    /// <summary>Shows, refreshes or removes the object's bubble. Where it offers no work any more, the work key is free for what stands beside it.</summary>
    public void Redraw()
    {
        if (linked_wgo is null) return;
        var offers_work = IWindows.me?.DrawBubble(linked_wgo, this) == true && DoesContainWidgetDataWithID(BubbleWidgetData.WidgetID.Work);
        if (!offers_work && MainGame.game_started) MainGame.me.player_char?.ForgetWorkAt(linked_wgo);
    }

    private int FindRole(BubbleWidgetData.WidgetID widget_id)
    {
        for (var i = 0; i < data_list.Count; i++) if (data_list[i].widget_id == widget_id) return i;
        return -1;
    }
}
