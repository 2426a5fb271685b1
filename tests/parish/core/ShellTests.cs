/*
 * Checks which frames reach the registered updates and how resource names are kept. The
 * constructor registers Thorn, which throws, ahead of Grass, which counts, so the count also shows
 * that one failing update does not stop those behind it. The list and the two game flags are
 * static, so Dispose has to put them back for the next test.
 */
using Hollowmere.Engine;

namespace Hollowmere.Tests;

public sealed class ShellTests : IDisposable
{
    private sealed class Grass : ICustomUpdateBehaviour
    {
        public int Updates;

        public void CustomUpdate() => Updates++;
    }

    private sealed class Thorn : ICustomUpdateBehaviour
    {
        public void CustomUpdate() => throw new InvalidOperationException("its own fault");
    }

    private readonly Thorn thorn = new();
    private readonly Grass grass = new();

    public ShellTests()
    {
        FreshGame.Begin();
        CustomUpdateManager.Init();
        CustomUpdateManager.updates.AddRange([thorn, grass]);
        // These two frames must add nothing to the count, as the case that expects 3 has only
        // three frames of its own.
        Headless.Frames(2);
    }

    public void Dispose()
    {
        CustomUpdateManager.updates.Remove(thorn);
        CustomUpdateManager.updates.Remove(grass);
        (MainGame.game_started, MainGame.paused) = (false, false);
    }

    [Theory]
    [InlineData(false, false, 0)]
    [InlineData(true, true, 0)]
    [InlineData(true, false, 3)]
    public void The_world_moves_only_in_a_running_game(bool started, bool paused, int updates)
    {
        (MainGame.game_started, MainGame.paused) = (started, paused);
        Headless.Frames(3);
        Assert.Equal(updates, grass.Updates);
    }

    [Fact]
    public void Resources_load_ahead_once_however_their_names_are_written()
    {
        var helper = SmartResourceHelper.me;
        helper.LoadListAsync<Behaviour>(["scenery/church", @"scenery\church", "scenery/none"]);
        // Three names make two entries: both spellings of the church share one, and the name
        // without a resource is remembered with null.
        Assert.True(Headless.Until(() => helper.GetOrCreatePool<Behaviour>().loaded.Count == 2, 1));
        Assert.Null(helper.GetOrCreatePool<Behaviour>().GetObject("scenery/none"));
        Assert.Same(Resources.Load("scenery/church"), SmartResourceHelper.GetResource<SpriteView>(@"scenery\church")!.Node);
    }
}
