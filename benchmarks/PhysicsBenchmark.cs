/*
 * Measures physics among 500, 5,000 and 20,000 standing colliders, each time in a scene built
 * afresh. For each count Run places trees and walkers, then times moving bodies, switched
 * colliders, the grid for path searches, and queries. All these work on the same scene, in which
 * the walkers stay where the first measurement left them.
 */
using System.Numerics;
using Hollowmere.Engine;

/// <summary>A frame with 50 walking bodies must cost the same among 500 and 5,000 colliders that stand still.</summary>
internal static class PhysicsBenchmark
{
    public static void Run()
    {
        foreach (int count in new[] { 500, 5_000, 20_000 })
        {
            FrameLoop.Reset();
            var trees = PlaceTrees(count);
            var walkers = PlaceWalkers(50);
            float time = 0;
            Measure.Print($"frame, 50 bodies among {count} standing colliders", () =>
            {
                time += 0.02f;
                for (int i = 0; i < walkers.Length; i++)
                    walkers[i].MovePosition(walkers[i].Position + 5 * new Vector2(MathF.Sin(time + i), MathF.Cos(time * 0.7f + i)));
                FrameLoop.Step(Time.DefaultFixedStep);
            });
            Measure.Print("the same, 200 of them switched off and on", () =>
            {
                // Each run flips the same 200 trees, so they are off after one run and on again
                // after the next. The smallest count, 500, has enough of them.
                for (int i = 0; i < 200; i++) trees[i].SetActive(!trees[i].ActiveSelf);
                FrameLoop.Step(Time.DefaultFixedStep);
            });
            // Six cells of 16 make a tile of 96, so the map has 708 x 420 cells.
            var map = new ObstacleGrid(Vector2.Zero, 16, 118 * 6, 70 * 6) { Radius = 18 };
            Measure.Print("ground for path searches, the whole map of 118 x 70 tiles", map.Refresh);
            // A square of 288 units is three tiles a side.
            Measure.Print("the same, three tiles after a change", () => map.Refresh(new(900, 900, 288, 288)));
            // Both lists serve all queries, so no new list counts as garbage.
            var hits = new List<Collider>();
            var casts = new List<CastHit>();
            Measure.Print("100 circle queries of a tile", () => { for (int i = 0; i < 100; i++) Physics.OverlapCircle(new(i * 30, 900), 96, hits); });
            Measure.Print("100 line casts over ten tiles", () => { for (int i = 0; i < 100; i++) Physics.LineCast(new(i * 30, 0), new(i * 30 + 700, 700), casts); });
        }
    }

    private static Node[] PlaceTrees(int count)
    {
        var trees = new Node[count];
        // A nearly square wood: 500 trees stand in rows of 22, 20,000 in rows of 141, and the last
        // row may be short.
        int width = (int)MathF.Sqrt(count);
        for (int i = 0; i < count; i++)
        {
            trees[i] = Node.Create("tree");
            trees[i].Position = new(i % width * 120, i / width * 120);
            trees[i].Add<BoxCollider>().Size = new(50, 30);
        }
        return trees;
    }

    private static RigidBody[] PlaceWalkers(int count)
    {
        var walkers = new RigidBody[count];
        for (int i = 0; i < count; i++)
        {
            var node = Node.Create("walker");
            // Trees stand at multiples of 120, so an offset of 60 and steps of 240 start each
            // walker midway between them. The five rows of ten fit inside even the smallest wood.
            node.Position = new(60 + i % 10 * 240, 60 + i / 10 * 240);
            walkers[i] = node.Add<RigidBody>();
            node.Add<CircleCollider>().Radius = 18;
            var reach = node.Add<BoxCollider>();
            (reach.Size, reach.IsTrigger) = (new(90, 90), true);
        }
        return walkers;
    }
}
