// The engine's clock, scenes and input are one process-wide world, so tests take turns.
[assembly: CollectionBehavior(DisableTestParallelization = true)]
