/*
 * Checks that the phone in the HUD blinks while it rings and disappears when that ends. The house
 * is shared by the tests of the class, so each test makes a HUD of its own and destroys it
 * afterwards.
 */
using Engine;
using Engine.Interface;
using Game.Tests.Household;

namespace Game.Tests.Screens;

public sealed class GameHudTests(TestHouse house) : IClassFixture<TestHouse>, IDisposable
{
    private readonly GameHUD _hud = GameHUD.Create();

    public void Dispose() => EngineObject.DestroyNow(_hud.Owner);

    [Fact]
    public void The_phone_blinks_until_somebody_answers()
    {
        EventManager.Game.OnPhoneStatusChanged(true);
        Tooltip phone = _hud.Owner.GetAllInChildren<Tooltip>().Single(static notice => notice.Text == "uiHudPhone");
        var looks = new List<bool>();
        for (int frames = 0; frames < 600; frames++)
        {
            house.Live(0.1);
            looks.Add(phone.Owner.GetInChildren<Panel>() is { Owner.ActiveInHierarchy: true });
        }

        // Pairs each look with the next and counts the changes: 60 to 120 in 600 steps is one
        // every five to ten.
        Assert.InRange(looks.Zip(looks.Skip(1)).Count(static pair => pair.First != pair.Second), 60, 120);
        EventManager.Game.OnPhoneStatusChanged(false);
        Assert.False(phone.Owner.ActiveSelf);
    }
}
