using System.Security.Cryptography;
using System.Text;
using Xunit.Abstractions;
using Xunit.Sdk;

namespace Tests;

/// <summary>
/// Orders classes, and the tests in each, by the seed in the variable TEST_ORDER. A seed always gives the same order, also
/// among the few tests that a filter leaves. With TEST_SHARD=2/4, only the second of four shares of the classes runs.
/// </summary>
internal sealed class ShuffledOrder : ITestCaseOrderer, ITestCollectionOrderer
{
    private static readonly string s_seed = Environment.GetEnvironmentVariable("TEST_ORDER") ?? "";

    private static readonly int[] s_shard =
        [.. (Environment.GetEnvironmentVariable("TEST_SHARD") ?? "1/1").Split('/').Select(int.Parse)];

    public IEnumerable<TTestCase> OrderTestCases<TTestCase>(IEnumerable<TTestCase> testCases) where TTestCase : ITestCase =>
        testCases.OrderBy(test => Rank(test.DisplayName));

    public IEnumerable<ITestCollection> OrderTestCollections(IEnumerable<ITestCollection> testCollections) =>
        testCollections
            .OrderBy(collection => Rank(collection.DisplayName))
            .Where((_, index) => index % s_shard[1] == s_shard[0] - 1);

    private static long Rank(string name) => BitConverter.ToInt64(SHA256.HashData(Encoding.UTF8.GetBytes($"{s_seed} {name}")));
}
