using Hollowmere.Engine;

namespace Hollowmere.Tests.Exploration;

/// <summary>
/// What comes to his mind next. He likes best what he has never done yet after what he did just now, at things of this kind:
/// so all pairs of deeds get their turn, sooner than by chance.
/// </summary>
internal sealed class Whims(Random random)
{
    private static readonly int[] amounts = [1, 2, 5, 15];

    private readonly Dictionary<string, int> _done = [];
    private readonly Queue<string> _plan = [];
    private string _last = "";

    /// <summary>Another thing to be busy with.</summary>
    public string Begin()
    {
        _plan.Clear();
        _last = "";
        return Choose(WorldMap.objs.Where(IsOfUse).GroupBy(static wgo => wgo.obj_id).Select(static kind => kind.Key), "at") is var kind
            ? "at " + Thing.NameOf(Any(WorldMap.objs.FindAll(wgo => IsOfUse(wgo) && wgo.obj_id == kind))) : "";
    }

    public string Next()
    {
        if (_plan.TryDequeue(out var planned)) return planned;
        var it = Thing.It;
        var idea = Senses.IsFree ? Choose(AtThing(it), it.obj_id, _last) : Choose(InWindow(), BaseGUI.active_gui?.window_type_name ?? "", _last);
        _last = idea;
        var steps = idea.Split("; ");
        foreach (var step in steps[1..]) _plan.Enqueue(step);
        return steps[0];
    }

    private static bool IsOfUse(WorldGameObject wgo) =>
        wgo != null && !wgo.is_removed && !wgo.is_player && wgo.obj_def is { } kind && !kind.IsNPC() && (kind.has_craft || kind.inventory_size > 0 || wgo.has_removal_craft);

    private IEnumerable<string> AtThing(WorldGameObject it)
    {
        string[] always = ["use", "work", "wait 3", "mark", "mark; wait 1; mark", "carry body", "carry wood", "pockets empty", "pockets nearly", "pockets full", "stores empty", "stores nearly", "stores full", "meanwhile thanks 0", "meanwhile thanks 5"];
        foreach (var deed in always.Concat(Around)) yield return deed;
        foreach (var craft in it.components.craft.crafts.Where(MainGame.me.save.IsCraftVisible))
        {
            var amount = Any(amounts);
            yield return $"needs {craft.id} {amount}; order {craft.id} {amount}";
            yield return $"needs {craft.id} {amount}; order_afar {craft.id} {amount}";
        }
        if (it.GetMyWorldZone()?.id is { } zone)
            foreach (var goods in GameBalance.me.transport_paths.Where(path => path.destination_zone_id == zone).SelectMany(static path => path.transport_items)) yield return "meanwhile porters " + goods;
        // One of them is enough: it is the same at every thing.
        yield return Choose(from state in States.All from moment in Around select $"be {state}; {moment}; free", "");
    }

    private static IEnumerable<string> InWindow() =>
        [.. Controls.Names.Select(static name => "press " + name), .. ((Key[])[Key.Return, Key.X, Key.C, Key.E, Key.RightArrow]).Select(static key => $"key {key}"), .. Around, "free"];

    private static IEnumerable<string> Around => Moments.All.Select(static moment => "meanwhile " + moment);

    private string Choose(IEnumerable<string> ideas, string place, string after = "")
    {
        var all = ideas.ToList();
        Shuffle(all);
        var chosen = all.MinBy(idea => (_done.GetValueOrDefault(place + idea), _done.GetValueOrDefault(place + after + idea)))!;
        foreach (var known in new HashSet<string> { place + chosen, place + after + chosen }) _done[known] = _done.GetValueOrDefault(known) + 1;
        return chosen;
    }

    private void Shuffle(List<string> ideas) => random.Shuffle(System.Runtime.InteropServices.CollectionsMarshal.AsSpan(ideas));

    private T Any<T>(IReadOnlyList<T> from) => from[random.Next(from.Count)];
}
