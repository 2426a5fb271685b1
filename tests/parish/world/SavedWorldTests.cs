/*
 * Saves the objects of the world, loads them back and compares the two. SaveAndLoad sends the
 * present world through bytes into a fresh map; RestoreScene then replaces the world's objects
 * with those of the map. Describe turns each object except the player into a line of text, sorted
 * by id, so that whole worlds can be compared as lists. The tests also cover broken records,
 * objects that fail to save, animator state and the growth of loading time.
 */
using Hollowmere.Engine;

namespace Hollowmere.Tests;

public sealed class SavedWorldTests : ObjectsFixture
{
    private static SerializableGameMap SaveAndLoad()
    {
        // A second map is filled from the bytes alone, so nothing can slip through by a shared
        // reference.
        var map = new SerializableGameMap();
        var bytes = map.ToBinary(at_game_start: false);
        var loaded = new SerializableGameMap();
        loaded.FromBinary(bytes);
        return loaded;
    }

    /// <summary>All that must be the same again, a line for each object.</summary>
    private static List<string> Describe() => [.. WorldMap.objs.Where(wgo => !wgo.is_player).OrderBy(wgo => wgo.unique_id).Select(wgo =>
        $"{wgo.unique_id} {wgo.obj_id} {wgo.custom_tag} {wgo.pos3} {wgo.Node.LocalRotation:0} {wgo.variation} {wgo.GetWOP()?.variations.FindIndex(node => node.ActiveSelf)} "
        + $"{wgo.data.ToJSON()} {wgo.ContainsSerializedEvent("grow")} {string.Join(',', wgo.custom_interaction_events)}")];

    [Fact]
    public void Every_object_comes_back_as_it_was()
    {
        var oak = Spawn("tree", 96, 192);
        (oak.custom_tag, oak.Node.LocalRotation) = ("old_oak", 30);
        oak.SetVariationByIndex(1);
        oak.FireEvent("grow", 20);
        var chest = Spawn("chest", -400, 12.5f);
        chest.AddToInventory("wood", 7);
        chest.SetParam("opened", 3);
        Spawn("villager", 500).custom_interaction_events.AddRange(["greet", "ask"]);
        var before = Describe();

        var map = SaveAndLoad();
        Spawn("stump", 999);                        // what came later goes
        map.RestoreScene();
        // Without this, two empty lists would count as equal.
        Assert.Equal(3, before.Count);
        Assert.Equal(before, Describe());
        // New ids must continue above the loaded ones, or two objects could end up with the same
        // id.
        Assert.True(Spawn("tree").unique_id > WorldMap.GetWorldGameObjectByCustomTag("old_oak")!.unique_id);
        Assert.Empty(Messages);
    }

    [Fact]
    public void A_broken_record_costs_its_object_alone()
    {
        Spawn("tree");
        Spawn("chest", 96);
        Spawn("stump", 192);
        var map = SaveAndLoad();
        // The expression makes a changed copy, which has to be put back into the list to take
        // effect.
        map.wgos[0] = map.wgos[0] with { obj_id = "no_such_thing" };
        map.wgos[1] = map.wgos[1] with { obj_id = null };
        map.RestoreScene();
        Assert.Equal(["stump"], Describe().Select(line => line.Split(' ')[1]));
        // One message for each broken record, and the intact stump causes none.
        Assert.Equal(2, Messages.Count);
    }

    [Fact]
    public void An_object_that_cannot_be_saved_stays_as_it_was_and_costs_no_other()
    {
        var chest = Spawn("chest", 96);
        var map = new SerializableGameMap();
        map.SaveSceneToMe();
        var before = Describe();
        // Without its list of events the chest cannot be saved the second time. The record from
        // the first save must then survive, while the new tree is still added.
        chest.custom_interaction_events = null!;
        Spawn("tree");
        map.SaveSceneToMe();
        Assert.Single(Messages);
        map.RestoreScene();
        // The chest was spawned first and has the lower id, so it is the first line both times.
        Assert.Equal(before[0], Describe()[0]);
        Assert.Equal(["chest", "tree"], Describe().Select(line => line.Split(' ')[1]));
    }

    [Fact]
    public void A_villager_looks_where_he_looked()
    {
        var told = Spawn("villager").components.animator;
        told.SetFloat("direction_angle", 180);
        told.SetBool("sits", true);
        SaveAndLoad().RestoreScene();
        var villager = WorldMap.GetNPCByObjID("villager")!;
        // An angle of 180 degrees points along negative x, so the character's direction is
        // restored together with the animator's parameter.
        Assert.Equal(new(-1, 0), villager.components.character.direction);
        var told_again = villager.components.animator.stored_state.pars;
        // Restoring the direction must not add a second entry for the angle beside the loaded one.
        Assert.Single(told_again, par => par.param_name == "direction_angle");
        Assert.Contains(told_again, par => par is { param_name: "sits", bool_v: true });
    }

    /// <summary>For each object in it as quickly as a small one, however slow the machine is.</summary>
    [Fact]
    public void A_big_world_loads_quickly()
    {
        // The order matters: the big world is made by adding to the 500 objects that are already
        // there.
        var (small, big) = (SaveWorldOf(500), SaveWorldOf(6000));
        var (best_small, best_big) = (double.MaxValue, double.MaxValue);
        // Compiling, fresh memory and a busy machine only ever add time: the best round counts, and in doubt there are more.
        for (var round = 0; round < 10 || (round < 50 && !KeepsUp()); round++)
            (best_small, best_big) = (Math.Min(best_small, TimeForEach(small)), Math.Min(best_big, TimeForEach(big)));
        Assert.True(KeepsUp(), $"an object takes {best_big:0.0000} ms in the big world and {best_small:0.0000} ms in the small one");

        // The big world has twelve times the objects. Time that grows evenly gives a ratio near 1,
        // quadratic growth one near 12, and 3 lies between them with room for noise.
        bool KeepsUp() => best_big < best_small * 3;

        static SerializableGameMap SaveWorldOf(int count)
        {
            // Rows of 100, 96 apart: number 250 is a tree at x = 4,800 and y = 192.
            for (var i = Describe().Count; i < count; i++) Spawn(i % 3 == 0 ? "chest" : "tree", i % 100 * 96, i / 100 * 96);
            return SaveAndLoad();
        }

        static double TimeForEach(SerializableGameMap map)
        {
            map.RestoreScene();                     // the world that has to go is as large as the one that comes
            var time = OwnTime.WithoutCollecting(map.RestoreScene);
            // A load that lost objects would look fast, so the number is checked before the time
            // counts.
            Assert.Equal(map.wgos.Count, WorldMap.objs.Count(static wgo => !wgo.is_player));
            return time / map.wgos.Count;
        }
    }
}
