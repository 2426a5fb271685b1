using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// Explains a part of a window that the pointer or the focus is on. <see cref="TooltipsManager"/> shows it; who changes
/// what is under the pointer calls <see cref="TooltipsManager.Redraw"/>.
/// </summary>
public sealed class Tooltip : Behaviour
{
    private const float HIDDEN_PART = 1 / 3f;

    public bool available = true;
    public WidgetsBubbleGUI.Alignment alignment = WidgetsBubbleGUI.Alignment.Left;

    /// <summary>Explains a mere part of what the focus is on.</summary>
    public bool for_mouse_only;

    /// <summary>Explains at once all the parts that a mouse can point at one by one.</summary>
    public bool for_focus_only;

    /// <summary>What lies below it must stay in sight.</summary>
    public bool stands_above;

    /// <summary>Id of a fixed text.</summary>
    public string init_text = "";

    private readonly BubbleWidgetDataContainer _data = new(WidgetsBubbleGUI.Alignment.Center);
    private Widget? _widget;
    private ScrollView? _scroll_view;
    private bool _initialized;
    private Func<List<BubbleWidgetData>?>? _source;

    public TooltipBubbleGUI? linked_tooltip { get; private set; }
    public bool has_info => data.has_data;
    public Widget? widget => _widget;

    public BubbleWidgetDataContainer data
    {
        get
        {
            if (_source is not { } source) return _data;
            _source = null;
            _data.SetData(source());
            return _data;
        }
    }

    public void Init()
    {
        if (_initialized) return;
        _initialized = true;
        _widget = Get<Widget>();
        _scroll_view = Node.GetAbove<ScrollView>();
    }

    public void SetText(string text, UITextStyles.TextStyle style = UITextStyles.TextStyle.Usual) => SetData(new BubbleWidgetTextData(text, style));

    public void SetData(params BubbleWidgetData[] data_params) => SetData(data_params.ToList());

    /// <summary>Takes the list as its own; none leaves nothing to say.</summary>
    public void SetData(List<BubbleWidgetData>? tooltip_datas)
    {
        Prepare();
        _source = null;
        _data.SetData(tooltip_datas);
    }

    /// <summary>Asks only when somebody wants to know: a window draws many cells, and the pointer is on one.</summary>
    public void SetSource(Func<List<BubbleWidgetData>?> source)
    {
        Prepare();
        _source = source;
    }

    public void AddData(BubbleWidgetData tooltip_data)
    {
        Prepare();
        data.AddData(tooltip_data);
    }

    public void ClearData()
    {
        _source = null;
        _data.ClearData();
    }

    /// <summary>A recipe in the catalogue explains itself beside the list.</summary>
    public void SetCraftDefinition(CraftDefinition definition)
    {
        available = true;
        ClearData();
    }

    public void Show(bool for_gamepad)
    {
        if (linked_tooltip != null || !available || !has_info) return;
        _data.alignment = alignment;
        if (alignment == WidgetsBubbleGUI.Alignment.Left) foreach (var line in _data.data_list) line.TrySetAlign(TextAlignment.Left);
        linked_tooltip = TooltipBubbleGUI.Show(_data, for_gamepad, Get<Box>(), stands_above);
    }

    public void Hide()
    {
        linked_tooltip.Alive()?.DestroyBubble();
        linked_tooltip = null;
    }

    /// <summary>The list around it is on its way to another place.</summary>
    public bool IsScrolling() => _scroll_view.Alive() is { } view && Tweens.IsRunning(view.Node);

    public bool IsClippedByScrollView()
    {
        if (_scroll_view.Alive() is not { } view || _widget.Alive() is not { } own) return false;
        var (area, region) = (own.AreaIn(view.Node), view.Panel.Area);
        return Outside(area.X, area.Right, region.X, region.Right) > area.Width * HIDDEN_PART
            || Outside(area.Y, area.Top, region.Y, region.Top) > area.Height * HIDDEN_PART;
    }

    protected override void OnEnable()
    {
        if (init_text != "") SetText(NQL.L(init_text));
    }

    protected override void OnDestroy() => Hide();

    private void Prepare()
    {
        Init();
        available = true;
    }

    private static float Outside(float low, float high, float lower_limit, float upper_limit) => MathF.Max(MathF.Max(lower_limit - low, high - upper_limit), 0);
}
