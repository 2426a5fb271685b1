using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// A bubble of small widgets below each other, one for each line of its <see cref="BubbleWidgetDataContainer"/>. While the
/// lines keep their shape only their contents are drawn anew. Without an object to follow it stays with the pointer, or
/// with the part of a window that has the focus.
/// </summary>
public abstract partial class WidgetsBubbleGUI : BaseBubbleGUI
{
    public enum Alignment { Center, Left, Right }

    private const int MIN_WIDTH = 16;
    private const int MIN_HEIGHT = 6;

    private readonly List<Drawn> _drawn = [];
    private Alignment _drawn_alignment;
    private bool _laid_out_late;

    public SimpleUITable simple_table = null!;

    public BubbleWidgetDataContainer? data { get; private set; }

    public void Show(BubbleWidgetDataContainer data_container, bool force_redraw = false)
    {
        data = data_container;
        if (force_redraw) Clear();
        Redraw();
    }

    public void Redraw()
    {
        if (data is null) return;
        SortWidgets();
        if (!HasSameShape(data)) Rebuild(data);
        for (var i = 0; i < _drawn.Count; i++) _drawn[i].Widget?.BaseDraw(data.data_list[i]);
        LayOut();
    }

    public T? GetWidget<T>() where T : BubbleWidgetBase => _drawn.Find(static line => line.Widget is T).Widget as T;

    public void LinkTransform(Node target)
    {
        linked_tf = target;
        OnLateUpdate();
    }

    public void Clear()
    {
        foreach (var line in _drawn) line.Widget.Alive()?.Node.Remove();
        _drawn.Clear();
    }

    /// <summary>The stack stands on the bubble's point instead of hanging from it.</summary>
    public void MakeBottomAligned() => Align(20);

    /// <summary>Brings the lines into their order.</summary>
    protected virtual void SortWidgets()
    {
    }

    protected virtual void AlignTable() => Align(10);

    protected override void OnUpdate()
    {
        UpdateWidgets();
        if (linked_tf == null) FollowPointer();
    }

    protected void UpdateWidgets()
    {
        foreach (var line in _drawn) line.Widget?.UpdateWidget();
    }

    /// <summary>Labels know their size only after their fonts have settled.</summary>
    protected override void OnLateUpdate()
    {
        if (_laid_out_late)
        {
            _laid_out_late = false;
            LayOut();
            _laid_out_late = false;
        }
        base.OnLateUpdate();
    }

    private bool HasSameShape(BubbleWidgetDataContainer lines)
    {
        if (_drawn.Count != lines.data_list.Count || _drawn_alignment != lines.alignment) return false;
        for (var i = 0; i < _drawn.Count; i++)
        {
            var line = lines.data_list[i];
            if (_drawn[i].Kind != line.GetType() || _drawn[i].Role != line.widget_id || _drawn[i].IsEmpty != line.IsEmpty()) return false;
        }
        return true;
    }

    private void Rebuild(BubbleWidgetDataContainer lines)
    {
        Clear();
        _drawn_alignment = lines.alignment;
        foreach (var line in lines.data_list) _drawn.Add(new(line.GetType(), line.widget_id, line.IsEmpty(), line.IsEmpty() ? null : MakeWidget(line)));
        AlignTable();
        _laid_out_late = true;
    }

    private BubbleWidgetBase? MakeWidget(BubbleWidgetData line)
    {
        if (BubbleWidgetsContainer.FindPrefab(line.GetType()) is not { } prefab) return null;
        var node = prefab.Node.Copy(simple_table.Node, active: true);
        NQL.EnsureChildLabelsHasCorrectFont(node, true);
        return node.Get<BubbleWidgetBase>();
    }

    private void Align(int row)
    {
        var column = _drawn_alignment switch { Alignment.Left => 1, Alignment.Right => 2, _ => 0 };
        simple_table.alignment = (SimpleUITable.Alignment)(row + column);
    }

    private void LayOut()
    {
        float width = MIN_WIDTH, height = 0;
        foreach (var line in _drawn)
        {
            if (line.Widget is not { Node.ActiveSelf: true } shown) continue;
            var size = shown.GetSize();
            (width, height) = (MathF.Max(width, size.X), height + size.Y);
        }
        height += simple_table.offset * Math.Max(0, _drawn.Count(static line => line.Widget is { Node.ActiveSelf: true }) - 1);
        widget.Resize((int)MathF.Ceiling(width), 2 * (int)MathF.Ceiling(MathF.Max(height, MIN_HEIGHT) / 2));
        simple_table.Reposition();
        OnContentChanged();
    }

    /// <summary>What stands in the place of a line, and what that line was.</summary>
    private readonly record struct Drawn(Type Kind, BubbleWidgetData.WidgetID Role, bool IsEmpty, BubbleWidgetBase? Widget);
}
