/*
 * Plays a new game with a crowd on the square and times its frames one by one, in Run alone. The
 * game starts first, flow scripts are switched off, and player and camera move to the square
 * before the people are spawned there. Thirty seconds then pass untimed, so that the start of the
 * crowd does not count.
 */
using System.Numerics;
using Hollowmere;
using Hollowmere.Engine;
using Hollowmere.Tests.Common;

/// <summary>Two hundred people stroll about the square, with the player in their midst: also the slowest frames must stay under a millisecond.</summary>
internal static class CrowdBenchmark
{
    private const int People = 200, Frames = 3600;
    private static readonly Vector2 Square = new(50, -8);

    public static void Run()
    {
        Log.ConsoleLevel = LogLevel.Error;
        FrameLoop.Reset();
        NewGame.Begin();
        FlowScriptEngine.SetEnabled(false);
        var player = MainGame.me.player!.Node;
        player.Position = Square * SnorvConsts.GRID_SIZE;
        CameraTools.MoveToPos(player.Position);
        // Rows of twenty, 0.6 tiles apart: person 0 stands at (-6, -3) tiles from the middle of
        // the square, person 199 at (5.4, 2.4).
        for (int i = 0; i < People; i++)
            WorldMap.SpawnWGO(MainGame.me.world_root, $"parishioner_{i % 3 + 1}", new Vector3((Square + new Vector2(i % 20 - 10, i / 20 - 5) * 0.6f) * SnorvConsts.GRID_SIZE, 0));
        Headless.Seconds(30);
        var times = new double[Frames];
        for (int i = 0; i < Frames; i++) times[i] = OwnTime.Of(static () => FrameLoop.Step(Headless.FrameTime)) * 1000;
        // Sorted, an index is a rank: 1800 is the median, and 3564 has one frame in a hundred at
        // or above it.
        Array.Sort(times);
        Console.WriteLine($"{Scenes.FindAll<BaseCharacterIdle>().Count} with an idle mind; a frame takes {times[Frames / 2]:0} us, one of a hundred more than {times[Frames * 99 / 100]:0} us, the slowest {times[^1]:0} us");
        FrameLoop.Reset();
    }
}
