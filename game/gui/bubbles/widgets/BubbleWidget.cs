using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Draws one line of a bubble. The templates lie in windows/bubbles/widgets.</summary>
public abstract class BubbleWidgetBase : Behaviour
{
    public abstract void Init();
    public abstract Vector2 GetSize();

    /// <summary>The class of the lines that it draws.</summary>
    public abstract Type GetWidgetType();

    public abstract void BaseDraw(BubbleWidgetData? line);

    /// <summary>Each frame while the bubble is shown.</summary>
    public virtual void UpdateWidget()
    {
    }
}

public abstract class BubbleWidget<T> : BubbleWidgetBase where T : BubbleWidgetData
{
    [Runtime] public T? data;
    [Runtime] public Widget ui_widget = null!;
    [Runtime] public bool initialized;

    public override void Init()
    {
        ui_widget = Get<Widget>()!;
        initialized = true;
    }

    public override Vector2 GetSize()
    {
        if (!initialized) Init();
        return new(ui_widget.Width, ui_widget.Height);
    }

    public override Type GetWidgetType() => typeof(T);

    public sealed override void BaseDraw(BubbleWidgetData? line)
    {
        if (!initialized) Init();
        data = line as T;
        if (data is not null) Draw(data);
    }

    protected abstract void Draw(T line);
}
