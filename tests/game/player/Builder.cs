/*
 * Builds one object with the keys alone, from the desk's catalogue to a spot on the ground. Put
 * checks the plan and gathers its needs before it opens the desk, and FindRoom then steers the
 * floating object until it fits. Success is read from the world: Put counts before and after, and
 * an unchanged count throws Cannot.
 */
using Hollowmere.Engine;

namespace Hollowmere.Tests;

/// <summary>Builds at the desk of a zone what the parish knows how to build; the keys find a free spot.</summary>
internal static class Builder
{
    private const int ROW = 75, ROWS = 12;

    /// <summary>One is enough.</summary>
    public static void Have(string id)
    {
        if (Count(id) == 0) Put(id);
    }

    /// <summary>
    /// A cell that can't be crafted is not chosen, so nothing floats, FindRoom returns false and
    /// the count at the end decides.
    /// </summary>
    public static void Put(string id)
    {
        var plan = GameBalance.me.GetData<ObjectCraftDefinition>("p:" + id) ?? throw new Cannot($"nobody builds {id}");
        if (!Senses.Knows(plan)) throw new Cannot($"he doesn't know yet how to build {id}");
        var desk = Senses.Find(wgo => plan.builder_ids.Contains(wgo.obj_id)).FirstOrDefault() ?? throw new Cannot($"no desk builds {id}");
        foreach (var need in plan.needs) Supplies.HaveAt(desk, need);
        Hands.Use(desk);
        var catalogue = GUIElements.me.builds;
        if (!Headless.Until(() => catalogue.is_shown, 2)) throw new Cannot($"{desk.obj_id} doesn't open");
        var before = Count(id);
        if (catalogue.items.FirstOrDefault(item => item.definition!.id == plan.id) is { can_craft: true } cell) Fingers.Choose(cell.Get<GamepadNavigationItem>()!);
        Headless.Seconds(0.5f);
        if (FindRoom()) Fingers.Tap(Key.Return);
        for (var i = 0; i < 6 && !Senses.IsFree; i++)
        {
            Fingers.Tap(Key.Escape);
            Headless.Seconds(0.3f);
        }
        Attention.GetFree();
        if (Count(id) == before) throw new Cannot($"{id} finds no place, or something is missing for it");
    }

    /// <summary>
    /// A building site counts like the finished thing, so Have doesn't order a second one while the
    /// first is still being built.
    /// </summary>
    private static int Count(string id) => Senses.Find(wgo => wgo.obj_id == id || wgo.obj_id == id + ObjectDefinition.SITE).Count;

    /// <summary>Carries it over the ground, row by row, until its cells are green.</summary>
    private static bool FindRoom()
    {
        // Row 0 taps right 75 times, row 1 left 75 times, and so on; twelve taps down are followed
        // by twelve up.
        for (var row = 0; row < 2 * ROWS; row++)
        {
            for (var i = 0; i < ROW; i++)
            {
                if (FloatingWorldGameObject.cur_floating is not { } floating) return false;
                if (floating.can_be_built) return true;
                Fingers.Tap(row % 2 == 0 ? Key.RightArrow : Key.LeftArrow);
            }
            Fingers.Tap(row < ROWS ? Key.DownArrow : Key.UpArrow);
        }
        return false;
    }
}
