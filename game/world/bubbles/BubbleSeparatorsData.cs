using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>A thin line between texts.</summary>
public sealed class BubbleWidgetSeparatorData : BubbleWidgetData
{
    public TextAlignment alignment = TextAlignment.Center;

    public override void TrySetAlign(TextAlignment text_alignment) => alignment = text_alignment;
}

/// <summary>A gap, as high as its template.</summary>
public sealed class BubbleWidgetBlankSeparatorData : BubbleWidgetData;

/// <summary>The heading of a part, on a dark ground.</summary>
public sealed class BubbleWidgetDarkHeaderData(string text) : BubbleWidgetData
{
    public readonly string text = text;
}
