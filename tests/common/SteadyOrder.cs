using Xunit.Abstractions;
using Xunit.Sdk;

namespace Hollowmere.Tests.Common;

/// <summary>
/// The same order on every machine, so that what fails on one fails on all. A number in HOLLOWMERE_TEST_ORDER shuffles
/// the tests, another number otherwise: whoever passes only after certain others shows there.
/// </summary>
public sealed class SteadyOrder : ITestCollectionOrderer, ITestCaseOrderer
{
    private static readonly string? Seed = Environment.GetEnvironmentVariable("HOLLOWMERE_TEST_ORDER");

    public IEnumerable<ITestCollection> OrderTestCollections(IEnumerable<ITestCollection> collections) =>
        Order(collections, collection => collection.DisplayName);

    public IEnumerable<TTestCase> OrderTestCases<TTestCase>(IEnumerable<TTestCase> cases) where TTestCase : ITestCase =>
        Order(cases, test => test.DisplayName);

    private static IEnumerable<T> Order<T>(IEnumerable<T> all, Func<T, string> name)
    {
        T[] ordered = [.. all.OrderBy(name, StringComparer.Ordinal)];
        if (int.TryParse(Seed, out int seed)) new Random(seed).Shuffle(ordered);
        return ordered;
    }
}
