using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Holds one template of every line that a bubble can have.</summary>
public sealed class BubbleWidgetsContainer : Behaviour, IGUIElement
{
    private static readonly Dictionary<Type, BubbleWidgetBase> _widget_prefabs = [];

    /// <summary>None for lines that nothing draws.</summary>
    public static BubbleWidgetBase? FindPrefab(Type line) => _widget_prefabs.GetValueOrDefault(line).Alive();

    public void Init()
    {
        _widget_prefabs.Clear();
        foreach (var widget in Node.GetAllBelow<BubbleWidgetBase>()) _widget_prefabs.Add(widget.GetWidgetType(), widget);
        Node.SetActive(false);
    }
}
