/*
 * Checks pools that keep ready copies of a template, one pool for each component class. The
 * constructor begins a fresh game and creates a pool of Coin; frames then fill it, and copies are
 * taken and returned through the static SmartPooler. Stone sits on the same template but has no
 * pool of its own.
 */
using Hollowmere.Engine;
using SmartPools;

namespace Hollowmere.Tests;

public class PoolTests
{
    private sealed class Coin : Behaviour;
    private sealed class Stone : Behaviour;

    private readonly Pool pool;

    public PoolTests()
    {
        FreshGame.Begin();
        var template = Node.Create("coin");
        template.LocalScale = new(2, 2);
        template.Add<Stone>();
        pool = SmartPooler.CreatePool(template.Add<Coin>(), 12)!;
    }

    [Fact]
    public void It_fills_by_portions_and_rests_when_paused()
    {
        Headless.Frames(2);
        Assert.Equal(10, pool.members.Count);
        SmartPooler.PausePool<Coin>();
        Headless.Frames(2);
        Assert.Equal(10, pool.members.Count);
        SmartPooler.ResumePool<Coin>();
        Headless.Frames(5);
        // Twelve were asked for, but the pool grows by fives, so the last portion takes it to 15.
        Assert.Equal(15, pool.members.Count);
        Assert.All(pool.members, m => Assert.False(m.Node.Active));
    }

    [Fact]
    public void Copies_come_and_go_and_a_destroyed_one_is_never_handed_out()
    {
        var first = SmartPooler.CreateObject<Coin>()!;
        Assert.True(first.Node.Active);
        // The scale is spoilt on purpose: the copy must come back with the template's 2, not 7.
        first.Node.LocalScale = new(7, 7);
        SmartPooler.DestroyObject(first);
        Assert.False(first.Node.Active);
        var again = SmartPooler.CreateObject<Coin>()!;
        Assert.Same(first, again);
        Assert.Equal(new(2, 2), again.Node.LocalScale);
        SmartPooler.DestroyObject(again);
        // The copy is destroyed while it waits in the pool, so the next request has to pass over
        // it.
        again.Node.DestroyNow();
        Assert.True(SmartPooler.CreateObject<Coin>() != null);
        pool.ConfigurePool(1, activate_on_creation: false);
        Assert.False(SmartPooler.CreateObject<Coin>()!.Node.Active);
    }

    [Fact]
    public void One_pool_a_class_and_none_is_an_error()
    {
        // A second pool for the same class is refused with null, and the first stays in place.
        Assert.Null(SmartPooler.CreatePool((Coin)pool.prefab, 3));
        Assert.Same(pool, SmartPooler.GetPoolByType<Coin>());
        Assert.Null(SmartPooler.CreateObject<Stone>());
    }
}
