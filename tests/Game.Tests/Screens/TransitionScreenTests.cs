
namespace Game.Tests.Screens;

public sealed class TransitionScreenTests : ScreenTest
{
    private string _told = "";

    public TransitionScreenTests() => ShellScenes.Register();

    private void Go(string name, bool unload = false) =>
        TransitionScreen.DoTransition(() => _told += $"{name} covered, ", () => _told += $"{name} shown, ", unload);

    [Theory]
    [InlineData(0)]
    [InlineData(0.1f)]
    [InlineData(0.2f)]
    public void A_second_transition_finishes_the_first_one(float after)
    {
        Go("A");
        Assert.True(TransitionScreen.IsActive());
        if (after > 0)
            Tick(after);
        Go("B");
        Tick(2);
        Assert.Equal("A covered, A shown, B covered, B shown, ", _told);
        Assert.False(TransitionScreen.IsActive());
        Go("C");
        Tick(2);
        Assert.EndsWith("C covered, C shown, ", _told);
    }
}
