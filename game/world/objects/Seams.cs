using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

// Seam: what the object shows of itself.
public partial class WorldGameObject
{
    /// <summary>Without a value, the hints for the keys stay as they are.</summary>
    public void RedrawBubble(bool? show_interaction_buttons = null)
    {
        components.RefreshBubblesData(show_interaction_buttons);
        bubble.Redraw();
    }

    public BubbleWidgetDataContainer bubble => _bubble ??= new(this);

    private BubbleWidgetDataContainer? _bubble;

    public void SetBubbleWidgetData(string text, BubbleWidgetData.WidgetID widget_id) =>
        SetBubbleWidgetData(text == "" ? null : new BubbleWidgetTextData(text), widget_id);

    public void SetBubbleWidgetData(BubbleWidgetData? wdata, BubbleWidgetData.WidgetID widget_id) => bubble.SetWidgetDataWithID(wdata, widget_id);

    public BubbleWidgetData? GetQualityWidgetData() => null;

    public bool CanSeeDarkness() => true;
}

/// <summary>Seam: special looks of graves, gardens and stores, which show what is in them.</summary>
public partial class CustomDrawers(WorldGameObject wgo)
{
    private readonly WorldGameObject _wgo = wgo;

    public void OnObjectRedraw(bool force_redraw)
    {
    }
}
