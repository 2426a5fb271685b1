// dotnet run -c Release --project benchmarks [name]
(string Name, Action Run)[] all =
[
    ("life", LifeBenchmark.Run), ("physics", PhysicsBenchmark.Run), ("drawing", DrawingBenchmark.Run), ("sky", SkyBenchmark.Run),
    ("data", DataBenchmark.Run), ("save", SaveBenchmark.Run), ("world", WorldBenchmark.Run), ("stories", StoryBenchmark.Run), ("floors", FloorsBenchmark.Run), ("crowd", CrowdBenchmark.Run), ("windows", WindowsBenchmark.Run), ("play", PlayBenchmark.Run),
];

foreach (var (name, run) in all)
{
    // Without arguments everything runs. Names pick from the list but do not reorder it: "save
    // data" still runs data first, and an unknown name matches nothing.
    if (args.Length > 0 && !args.Contains(name)) continue;
    Console.WriteLine($"== {name}");
    run();
}
