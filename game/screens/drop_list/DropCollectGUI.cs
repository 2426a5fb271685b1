/*
 * Keeps the notices of what was picked up. OnDropCollected adds to the line with the same id or
 * copies a new one from the prefab, and a line calls Despawn when its time is up. The static
 * methods work through me, which Init sets, and do nothing without it. A fading line has already
 * left _items, so the same item picked up then starts a new line.
 */
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>The short list, at the screen's edge, of what was just picked up.</summary>
public sealed class DropCollectGUI : Behaviour, IGUIElement
{
    private const int MAX_NOTICES = 5;
    private const float FADE_TIME = 0.2f;

    public DropCollectItem? item_prefab;
    public Node root_for_items = null!;
    public Grid grid = null!;

    private readonly List<DropCollectItem> _items = [];

    public static DropCollectGUI? me { get; private set; }

    public IReadOnlyList<DropCollectItem> items => _items;

    public void Init()
    {
        me = this;
        if (item_prefab == null) Log.Error("Drop item_prefab is null");
        else item_prefab.Node.SetActive(false);
    }

    /// <summary>
    /// Turns money into whole hundredths: 1.25 becomes 125. The small addition keeps a product such
    /// as 28.9999 from being floored to 28.
    /// </summary>
    public static void OnMoneyCollected(float money) => OnDropCollected(new Item("money", (int)MathF.Floor((money * 100) + 0.001f)));

    /// <summary>More of the same adds to its line.</summary>
    public static void OnDropCollected(Item item)
    {
        if (me.Alive() is not { item_prefab: not null } list || item.IsEmpty() || item.definition is { is_big: true }) return;
        if (list._items.Find(line => line.item_id == item.id) is { } known) known.AddMoreItems(item.value);
        else list.Add(item);
    }

    /// <summary>The line fades, and only then the others close up.</summary>
    public static void Despawn(DropCollectItem line)
    {
        // Remove fails for a line that has already left, so no second fade starts.
        if (me.Alive() is not { } list || !list._items.Remove(line)) return;
        // Stops its OnUpdate, which would otherwise ask again in each frame of the fade.
        line.Enabled = false;
        WidgetExtensions.ChangeAlpha(line.Get<Widget>()!, 1, 0, FADE_TIME, () =>
        {
            line.Node.Remove();
            list.grid.Reposition();
        });
    }

    /// <summary>The oldest lines go.</summary>
    public void KeepRoomFor(int lines)
    {
        if (_items.Count <= lines) return;
        // Add appends, so index 0 is the oldest. These lines vanish at once, without a fade.
        for (; _items.Count > lines; _items.RemoveAt(0)) _items[0].Node.Remove();
        grid.Reposition();
    }

    public static void Clear()
    {
        if (me.Alive() is not { } list) return;
        foreach (var line in list._items) line.Node.Remove();
        list._items.Clear();
    }

    protected override void OnDestroy()
    {
        // Leaves me alone if another instance has taken its place.
        if (ReferenceEquals(me, this)) me = null;
    }

    private void Add(Item item)
    {
        var line = item_prefab!.Node.Copy(root_for_items, active: true).Get<DropCollectItem>()!;
        line.Draw(item);
        _items.Add(line);
        KeepRoomFor(MAX_NOTICES);
        grid.Reposition();
    }
}
