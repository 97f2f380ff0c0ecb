using Engine;

namespace Game.Tests.Foundation;

public sealed class SingletonTests : IDisposable
{
    private readonly List<string> _errors = [];

    public SingletonTests() => Log.Written += Listen;

    public void Dispose()
    {
        Log.Written -= Listen;
        World.Clear();
    }

    private sealed class Keeper : Singleton<Keeper>;

    [Fact]
    public void The_instance_is_looked_up_again_after_its_object_is_destroyed()
    {
        Keeper first = new SceneObject("first").Add<Keeper>();
        Assert.True(Keeper.Instance == first);
        Keeper second = new SceneObject("second").Add<Keeper>();
        Assert.True(Keeper.Instance == first);

        EngineObject.DestroyNow(first.Owner);
        Assert.True(Keeper.Instance == second);
        Assert.Empty(_errors);
    }

    [Fact]
    public void A_missing_instance_is_logged_only_when_it_is_asked_for()
    {
        new SceneObject("off").SetActive(false);
        Assert.True(Keeper.IsNull());
        Assert.Empty(_errors);

        Assert.True(Keeper.Instance == null);
        Assert.Contains(typeof(Keeper).FullName!, Assert.Single(_errors));
    }

    private void Listen(LogLine line)
    {
        if (line.Level == LogLevel.Error)
            _errors.Add(line.Message);
    }
}
