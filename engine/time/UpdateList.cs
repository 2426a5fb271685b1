namespace Hollowmere.Engine;

/// <summary>A behaviour's places in the three update lists, so that leaving costs nothing. One-based; 0 is no place.</summary>
internal struct UpdateSlots
{
    public int Fixed, Update, Late;
}

/// <summary>
/// The behaviours that want one kind of update, in their order and then in the order of their coming.
/// They may leave while the list is walked; their places stay empty until a quarter of the list is.
/// </summary>
internal sealed class UpdateList(Hook hook, Action<Behaviour> callback)
{
    private Behaviour?[] items = new Behaviour?[256];
    private int count;
    private int holes;
    private int sorted;                 // so many stand in their order already
    private readonly List<Behaviour> newcomers = [];
    private Comparison<Behaviour>? byOrder;

    public void Add(Behaviour behaviour)
    {
        if (!behaviour.Kind.Watches(hook) || Slot(behaviour) != 0) return;
        if (count == items.Length) Array.Resize(ref items, count * 2);
        items[count++] = behaviour;
        Slot(behaviour) = count;
    }

    public void Remove(Behaviour behaviour)
    {
        ref int slot = ref Slot(behaviour);
        if (slot == 0) return;
        items[slot - 1] = null;
        slot = 0;
        holes++;
    }

    public void Walk()
    {
        if (holes > count / 4) Close();
        if (sorted < count) Sort();
        for (int i = 0; i < count;) i = WalkFrom(i);
    }

    /// <summary>Runs on until somebody fails; the next call goes on behind them.</summary>
    private int WalkFrom(int i)
    {
        Behaviour? current = null;
        try
        {
            for (; i < count; i++) if ((current = items[i]) is not null) callback(current);
        }
        catch (Exception error)
        {
            Log.Exception(error, current);
            i++;
        }
        return i;
    }

    private void Close()
    {
        int to = 0, inOrder = 0;
        for (int i = 0; i < count; i++)
        {
            if (items[i] is not { } behaviour) continue;
            Put(behaviour, to++);
            if (i < sorted) inOrder = to;
        }
        Array.Clear(items, to, count - to);
        (count, sorted, holes) = (to, inOrder, 0);
    }

    /// <summary>Merges the newcomers into the others from the end on; only who comes later than one of them moves.</summary>
    private void Sort()
    {
        for (int i = sorted; i < count; i++) if (items[i] is { } behaviour) newcomers.Add(behaviour);
        newcomers.Sort(byOrder ??= (a, b) => a.Kind.Order != b.Kind.Order ? a.Kind.Order.CompareTo(b.Kind.Order) : Slot(a).CompareTo(Slot(b)));
        int from = sorted - 1, to = count - 1;
        for (int i = newcomers.Count - 1; i >= 0; i--)
        {
            for (; from >= 0 && (items[from] is not { } before || before.Kind.Order > newcomers[i].Kind.Order); from--) Put(items[from], to--);
            Put(newcomers[i], to--);
        }
        if (newcomers.Count > 0) Array.Clear(items, from + 1, to - from);
        newcomers.Clear();
        sorted = count;
    }

    private void Put(Behaviour? behaviour, int place)
    {
        items[place] = behaviour;
        if (behaviour is not null) Slot(behaviour) = place + 1;
    }

    private ref int Slot(Behaviour behaviour)
    {
        if (hook == Hook.Update) return ref behaviour.Slots.Update;
        if (hook == Hook.LateUpdate) return ref behaviour.Slots.Late;
        return ref behaviour.Slots.Fixed;
    }
}
