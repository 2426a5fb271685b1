namespace Hollowmere.Engine;

/// <summary>A behaviour's places in the three update lists, so that leaving costs nothing. One-based; 0 is no place.</summary>
internal struct UpdateSlots
{
    public int Fixed, Update, Late;
}

/// <summary>
/// The behaviours that want one kind of update, in their order and then in the order of their coming.
/// They may leave while the list is walked; their places are closed up before the next walk.
/// </summary>
internal sealed class UpdateList(Hook hook, Action<Behaviour> callback)
{
    private Behaviour?[] items = new Behaviour?[256];
    private int count;
    private int holes;
    private bool unsorted;

    public void Add(Behaviour behaviour)
    {
        if (!behaviour.Kind.Watches(hook) || Slot(behaviour) != 0) return;
        if (count == items.Length) Array.Resize(ref items, count * 2);
        if (count > 0 && (items[count - 1]?.Kind.Order ?? int.MaxValue) > behaviour.Kind.Order) unsorted = true;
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
        if (holes > 0) Close();
        if (unsorted) Sort();
        for (int i = 0; i < count;) i = WalkFrom(i);
    }

    /// <summary>Runs on until somebody fails; the next call goes on behind them.</summary>
    private int WalkFrom(int i)
    {
        try
        {
            for (; i < count; i++) if (items[i] is { } behaviour) callback(behaviour);
        }
        catch (Exception error)
        {
            Log.Exception(error, items[i]);
            i++;
        }
        return i;
    }

    private void Close()
    {
        int to = 0;
        for (int i = 0; i < count; i++)
        {
            if (items[i] is not { } behaviour) continue;
            items[to++] = behaviour;
            Slot(behaviour) = to;
        }
        Array.Clear(items, to, count - to);
        (count, holes) = (to, 0);
    }

    private void Sort()
    {
        var sorted = items.Take(count).OrderBy(b => b!.Kind.Order).ToArray();
        for (int i = 0; i < count; i++) Slot((items[i] = sorted[i])!) = i + 1;
        unsorted = false;
    }

    private ref int Slot(Behaviour behaviour)
    {
        if (hook == Hook.Update) return ref behaviour.Slots.Update;
        if (hook == Hook.LateUpdate) return ref behaviour.Slots.Late;
        return ref behaviour.Slots.Fixed;
    }
}
