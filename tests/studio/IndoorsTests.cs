/*
 * Loads the room prefabs and the two maps as node trees and inspects them, with no play. The first
 * test lays a WalkableGround over one room, starting at its first door, and asks it for the rest.
 * The other two only read Doorway and GDPoint components: how tags pair doors, and how hatches are
 * set up. The game balance is loaded before any place.
 */
using Hollowmere.Engine;
using Hollowmere.Studio.Map;

namespace Hollowmere.Tests;

/// <summary>The real rooms: one can get to everything in them, out again, and nowhere else.</summary>
public sealed class IndoorsTests
{
    /// <summary>
    /// After the prefab's name come the x, y, width and height of the rectangle that is searched; a
    /// room that is moved or enlarged needs new numbers here.
    /// </summary>
    [Theory]
    [InlineData("church", -10, -94, 25, 13)]
    [InlineData("cottage", 22, -72, 15, 11)]
    [InlineData("cold_room", 73, -92, 20, 13)]
    [InlineData("church_cellar", 107, -106, 20, 13)]
    [InlineData("patient_horse", 196, -98, 20, 12)]
    [InlineData("boat_house", -34, -73, 16, 11)]
    [InlineData("inn_cellar", 163, -101, 20, 12)]
    public void Everything_in_a_room_can_be_reached_from_its_door(string name, float x, float y, float width, float height)
    {
        GameBalance.LoadGameBalance();
        var room = (Node)Resources.Load("places/" + name)!;
        // The list is complete before the first node is destroyed, so the search never runs over a
        // tree that is changing.
        foreach (var rubble in room.GetAllBelow<WorldGameObject>(inactiveToo: true).Where(static wgo => wgo.obj_id == "blockage_H_high").ToList()) rubble.Node.DestroyNow();     // a pickaxe opens the way
        var doors = room.GetAllBelow<Doorway>(inactiveToo: true).ToList();
        // The walk starts one step off the door, not on the door itself; a room without a doorway
        // fails at this index.
        var ground = new WalkableGround(room, new(x, y, width, height), doors[0].Node.Position + doors[0].step);
        Assert.Null(ground.Leak);
        var points = room.GetAllBelow<GDPoint>(inactiveToo: true).Select(p => (p.gd_tag, p.Node.Position, Near: 0.3f));
        // A door's step has no tolerance, while points may be missed by 0.3 and things by 0.7.
        var steps = doors.Select(d => (d.Node.Name, Position: d.Node.Position + d.step, Near: 0f));
        var things = room.GetAllBelow<WorldGameObject>(inactiveToo: true).Select(t => (t.obj_id, t.Node.Position, Near: 0.7f));
        Assert.Empty(points.Concat(steps).Concat(things).Where(t => !ground.Reaches(t.Position, t.Near)).Select(t => $"{t.Item1} {t.Position}"));
    }

    [Fact]
    public void Every_door_leads_to_one_that_leads_back()
    {
        GameBalance.LoadGameBalance();
        // ToDictionary throws when two doors share a tag, so tags are also proved unique across
        // both maps.
        var doors = new[] { "places/outdoors", "places/indoors" }
            .SelectMany(place => ((Node)Resources.Load(place)!).GetAllBelow<Doorway>(inactiveToo: true)).Select(door => door.Get<GDPoint>()).OfType<GDPoint>().ToDictionary(point => point.gd_tag);
        // Guards the checks below, which would pass on an empty dictionary.
        Assert.True(doors.Count >= 18);
        // If a names only b, then b must name only a. A tag that no door bears throws in the
        // lookup.
        Assert.All(doors.Values, door => Assert.Equal([door.gd_tag], doors[Assert.Single(door.next_tags)].next_tags));
        // The tag of a door indoors names the light of its room.
        Assert.All(doors.Keys.Where(static tag => tag.EndsWith("_b", StringComparison.Ordinal)), static tag => Assert.NotNull(EnvironmentPreset.Load(tag.Split('_')[1])));
    }

    [Fact]
    public void A_hatch_in_the_floor_takes_in_whoever_treads_on_it()
    {
        GameBalance.LoadGameBalance();
        // A hatch is told by its step, which goes further sideways than up or down: (1, 0.2)
        // counts, (0, 1) does not.
        var hatches = ((Node)Resources.Load("places/indoors")!).GetAllBelow<Doorway>(inactiveToo: true).FindAll(static door => MathF.Abs(door.step.X) > MathF.Abs(door.step.Y));
        Assert.NotEmpty(hatches);
        Assert.All(hatches, static hatch => Assert.True(hatch.has_mat, hatch.Node.Path));
    }
}
