using System.Security.Cryptography;
using System.Text;
using Xunit.Sdk;
using Xunit.v3;

// The engine has one world and one clock in a process, so tests take turns.
[assembly: Parallelization(Mode = ParallelMode.None)]
[assembly: TestCollectionOrderer(typeof(Tests.ShuffledOrder))]
[assembly: TestMethodOrderer(typeof(Tests.ShuffledOrder))]
[assembly: TestCaseOrderer(typeof(Tests.ShuffledOrder))]

namespace Tests;

/// <summary>
/// Orders classes, the tests in each and the cases of each by the seed in the variable TEST_ORDER. A seed always gives the same
/// order, also among the few tests that a filter leaves. With TEST_SHARD=2/4, only the second of four shares of the classes runs.
/// </summary>
internal sealed class ShuffledOrder : ITestCollectionOrderer, ITestMethodOrderer, ITestCaseOrderer
{
    private static readonly string s_seed = Environment.GetEnvironmentVariable("TEST_ORDER") ?? "";

    private static readonly int[] s_shard =
        [.. (Environment.GetEnvironmentVariable("TEST_SHARD") ?? "1/1").Split('/').Select(int.Parse)];

    public IReadOnlyCollection<TTestCollection> OrderTestCollections<TTestCollection>(
        IReadOnlyCollection<TTestCollection> testCollections) where TTestCollection : ITestCollection =>
        [
            .. testCollections
                .OrderBy(collection => Rank(collection.TestCollectionDisplayName))
                .Where((_, index) => index % s_shard[1] == s_shard[0] - 1),
        ];

    public IReadOnlyCollection<TTestMethod?> OrderTestMethods<TTestMethod>(IReadOnlyCollection<TTestMethod?> testMethods)
        where TTestMethod : ITestMethod =>
        [.. testMethods.OrderBy(method => Rank(method?.MethodName ?? ""))];

    public IReadOnlyCollection<TTestCase> OrderTestCases<TTestCase>(IReadOnlyCollection<TTestCase> testCases)
        where TTestCase : ITestCase =>
        [.. testCases.OrderBy(test => Rank(test.TestCaseDisplayName))];

    private static long Rank(string name) => BitConverter.ToInt64(SHA256.HashData(Encoding.UTF8.GetBytes($"{s_seed} {name}")));
}
