/*
 * Checks the objects of which there may be only one, and the counter behind unique ids. Each test
 * begins from FreshGame.Begin.
 */
using Hollowmere.Engine;

namespace Hollowmere.Tests;

public class SingletonTests
{
    public sealed class OneOfAKind : Behaviour;

    public SingletonTests() => FreshGame.Begin();

    [Fact]
    public void A_singleton_is_made_once_and_outlives_its_scene()
    {
        var first = SingletonGameObjects.FindOrCreate<OneOfAKind>();
        Headless.Frames(1);
        Assert.Same(first, SingletonGameObjects.FindOrCreate<OneOfAKind>());
        Assert.Equal("~ Singletons", first.Node.Parent!.Name);
        Assert.Same(Scenes.Lasting, first.Node.Scene);
    }

    [Fact]
    public void The_second_global_object_goes_at_once()
    {
        var first = Node.Create("a").Add<GlobalSingletonObject>();
        var second = Node.Create("b").Add<GlobalSingletonObject>();
        // Compared with the operator, since Assert.Null would look at the bare reference only.
        Assert.True(second == null);
        Assert.Same(first, GlobalSingletonObject.me);
    }

    /// <summary>
    /// Counting on plainly would give -1 after -2 and 0 after -1, yet both must lead to 1. From 41
    /// it goes on to 42 and then 43.
    /// </summary>
    [Theory]
    [InlineData(-2, 1)]
    [InlineData(-1, 1)]
    [InlineData(41, 42)]
    public void Ids_go_on_from_the_saved_one_and_leave_out_the_marks_for_none(long saved, long next)
    {
        UniqueID.SetIterator(saved);
        Assert.Equal(next, UniqueID.GetUniqueID());
        Assert.Equal(next + 1, UniqueID.GetUniqueID());
    }
}
