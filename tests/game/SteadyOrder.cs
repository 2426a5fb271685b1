using Xunit.Abstractions;

[assembly: TestCollectionOrderer("Hollowmere.Tests.SteadyOrder", "Hollowmere.Game.Tests")]

namespace Hollowmere.Tests;

/// <summary>The same order on every machine, so that what fails on one fails on all.</summary>
public sealed class SteadyOrder : ITestCollectionOrderer
{
    public IEnumerable<ITestCollection> OrderTestCollections(IEnumerable<ITestCollection> collections) =>
        collections.OrderBy(collection => collection.DisplayName, StringComparer.Ordinal);
}
