/*
 * Offers a list of choices inside a bubble. The data pairs names with callbacks; Draw makes a copy
 * of item_prefab for each, gives them one width and stacks them in the table. A choice travels
 * from OnItemSelect through OnOptionSelected to the option's own callback, and then to on_hide.
 */
using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Things to choose from, below each other.</summary>
public sealed class BubbleWidgetDataOptions : BubbleWidgetData
{
    public readonly List<OptionData> options = [];

    /// <summary>Called after any choice.</summary>
    public Action? on_hide;

    public BubbleWidgetDataOptions()
    {
    }

    public BubbleWidgetDataOptions(string name, Action? callback, bool enabled = true) => AddOption(name, callback, enabled);

    public BubbleWidgetDataOptions(string[] names, Action[] callbacks)
    {
        // Paired by index, so there must be at least as many callbacks as names.
        for (var i = 0; i < names.Length; i++) AddOption(names[i], callbacks[i]);
    }

    public void AddOption(string name, Action? callback, bool enabled = true) => options.Add(new(name, callback, enabled));

    public readonly record struct OptionData(string name, Action? callback, bool enabled);
}

public sealed class BubbleWidgetOptions : BubbleWidget<BubbleWidgetDataOptions>
{
    /// <summary>Of a line that a fingertip has to hit.</summary>
    private const int FINGER_HEIGHT = 28;

    public SimpleUITable table = null!;
    public BubbleWidgetOptionsItem item_prefab = null!;

    [Runtime] public readonly List<BubbleWidgetOptionsItem> options = [];

    public override Vector2 GetSize()
    {
        if (!initialized) Init();
        // As wide as the widest option, as high as all together. Max throws on an empty list, so a
        // line needs at least one option.
        ui_widget.Resize(options.Max(static option => option.widget.Width), options.Sum(static option => option.widget.Height));
        return base.GetSize();
    }

    protected override void Draw(BubbleWidgetDataOptions line)
    {
        foreach (var old in options) old.Node.DestroyNow();
        options.Clear();
        foreach (var option in line.options)
        {
            var item = item_prefab.Node.Copy(table.Node, active: true).Get<BubbleWidgetOptionsItem>()!;
            item.Draw(option.name, () => OnOptionSelected(option.callback), option.enabled);
            // Set before Reposition, and GetSize adds up these heights.
            if (SnorvInput.touch_controls_active) item.widget.Height = FINGER_HEIGHT;
            options.Add(item);
        }
        // The template is only copied, never chosen; the copies are made active on their own.
        item_prefab.Node.SetActive(false);
        // Two passes, because the widest label is known only when all are drawn: labels of 40 and
        // 55 with a margin of 12 both become 67 wide.
        var widest = options.Max(static option => option.label.Width);
        foreach (var option in options) option.widget.Width = widest + option.margin;
        table.Reposition();
    }

    private void OnOptionSelected(Action? callback)
    {
        // Taken before the callback runs, which may draw other data into this widget and so change
        // what data refers to.
        var on_hide = data?.on_hide;
        callback?.Invoke();
        on_hide?.Invoke();
    }
}

public sealed class BubbleWidgetOptionsItem : Behaviour
{
    public Label label = null!;
    public Button button = null!;
    public int margin = 12;
    public Color color_disabled = Color.White;

    private Action? _callback;

    public Widget widget => Get<Widget>()!;

    public void Draw(string name, Action callback, bool enabled)
    {
        Node.Name = name;
        label.Text = NQL.L(name);
        _callback = callback;
        button.Usable = enabled;
        // Only a disabled option is recoloured; others keep the template's colour.
        if (!enabled) label.Color = color_disabled;
    }

    public void OnItemSelect() => _callback?.Invoke();

    public void OnItemOver()
    {
        if (button.Usable) Sounds.OnGUIHover(Sounds.ElementType.ItemCell);
    }
}
