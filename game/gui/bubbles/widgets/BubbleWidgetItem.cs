/*
 * Shows one item cell as a line of a bubble. Init finds the cell, Draw fills it from the data, and
 * GetSize sets the side by whether the back is shown.
 */
using System.Numerics;

namespace Hollowmere;

public sealed class BubbleWidgetItem : BubbleWidget<BubbleWidgetItemData>
{
    private const int SIZE = 28;
    private const int SIZE_WITH_BACK = 34;

    private BaseItemCellGUI _item_gui = null!;

    public override void Init()
    {
        _item_gui = Node.GetBelow<BaseItemCellGUI>(true)!;
        base.Init();
    }

    public override Vector2 GetSize()
    {
        if (!initialized) Init();
        // An empty line takes no room, and Draw switches its node off.
        if (data is null || data.IsEmpty()) return default;
        var side = data.show_back ? SIZE_WITH_BACK : SIZE;
        ui_widget.Resize(side, side);
        return base.GetSize();
    }

    protected override void Draw(BubbleWidgetItemData line)
    {
        Node.SetActive(!line.IsEmpty());
        if (line.IsEmpty()) return;
        _item_gui.DrawItem(line.item_id, line.counter, init_tooltip: false, try_optimize_redraw: true, infinity_counter: line.infinity_counter);
        // The line's own icon goes over the item's, but not over that of a big item. The counter
        // is then written again: 1 is left blank, 5 shows as "5".
        if (!string.IsNullOrEmpty(line.icon_id) && _item_gui.item?.definition is not { is_big: true })
        {
            _item_gui.DrawIcon(line.icon_id, hide_quality_icon: false);
            if (_item_gui.container.counter is { } counter) counter.Text = line.infinity_counter ? "∞" : line.counter == 1 ? "" : $"{line.counter}";
        }
        // After DrawIcon, which is told not to hide the quality icon.
        if (!line.show_quality) _item_gui.DrawQualityIcon(force_disable: true);
        if (_item_gui.container.back is { } back) back.Node.SetActive(line.show_back);
        _item_gui.DrawCapIcon(line.cap_limit);
        _item_gui.DrawGratitudeIcon(line.is_gratitude, line.is_enough_gratitude);
    }
}
