using Hollowmere.Engine;
using Hollowmere.Studio.Map;

namespace Hollowmere.Tests;

/// <summary>The real map: nobody leaves the world, and everything in it can be walked to.</summary>
public sealed class OutdoorsTests
{
    /// <summary>The parish, and the Halt an hour down the road.</summary>
    private const float BETWEEN = 150, INDOORS = -40;

    [Theory]
    [InlineData(-44.5f, -24, 122, 71, 19.1f, 11.6f)]
    [InlineData(188, -32, 56, 44, 198.4f, -14.5f)]
    public void All_places_can_be_reached_and_none_leads_out_of_the_world(float x, float y, float width, float height, float from_x, float from_y)
    {
        GameBalance.LoadGameBalance();
        var outdoors = (Node)Resources.Load("places/outdoors")!;
        var ground = new WalkableGround(outdoors, new(x, y, width, height), new(from_x, from_y));
        Assert.Null(ground.Leak);
        Assert.False(ground.Reaches(new(14, -12), 2), "nobody walks on the water");
        Assert.True(x > BETWEEN || ground.Reaches(new(58.3f, 1.05f)), "the stile in the miller's hedge is there to be climbed");

        var points = outdoors.GetAllBelow<GDPoint>(inactiveToo: true).Where(p => !Unwalked.Contains(p.gd_tag)).Select(p => (p.gd_tag, p.Node.Position, Near: 0.4f));
        var things = outdoors.GetAllBelow<WorldGameObject>(inactiveToo: true).Select(t => (t.obj_id, t.Node.Position, Near: Waters.Contains(t.obj_id) ? 2.4f : 1));
        Assert.Empty(points.Concat(things).Where(t => t.Position.Y > INDOORS && t.Position.X < BETWEEN == x < BETWEEN && !ground.Reaches(t.Position, t.Near)).Select(t => $"{t.Item1} {t.Position}"));
    }

    [Fact]
    public void Walks_never_end_at_the_corner_of_the_map()
    {
        var outdoors = (Node)Resources.Load("places/outdoors")!;
        Assert.DoesNotContain(outdoors.GetAllBelow<GDPoint>(inactiveToo: true), p => p.Node.Position.Length() < 1);
    }

    /// <summary>Whoever builds on a meadow lets the studio "strew" afterwards: nothing may be left for it to do.</summary>
    [Fact]
    public void No_plant_grows_out_of_a_house_or_a_road()
    {
        var content = Directory.CreateTempSubdirectory();
        var copy = content.CreateSubdirectory("templates/places/grown");
        var grown = Directory.GetFiles(Path.Combine(Studio.Workspace.Content, "templates", "places", "grown"));
        foreach (string file in grown) File.Copy(file, Path.Combine(copy.FullName, Path.GetFileName(file)));
        Strewing.Run(content.FullName);
        Assert.All(grown, file => Assert.Equal(File.ReadAllText(file), File.ReadAllText(Path.Combine(copy.FullName, Path.GetFileName(file)))));
        content.Delete(recursive: true);
    }

    /// <summary>People and things are put there: on a grave, into a boat.</summary>
    private static readonly string[] Unwalked = ["grave_robert", "grave_mabel", "gd_first_river", "in_the_boat_1", "in_the_boat_2"];

    private static readonly string[] Waters = ["pond_mill", "mere_shore", "old_pier", "weir"];
}
