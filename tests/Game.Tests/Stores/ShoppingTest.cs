using Newtonsoft.Json.Linq;
using UI.Store;

namespace Game.Tests.Stores;

/// <summary>A mother and her child at home, with a scripted player.</summary>
public abstract class ShoppingTest : IDisposable
{
    protected ShoppingTest(GameSetup? setup = null)
    {
        Player = new Player(setup);
        Player.Launch();
        Residents.Add("Rosa", VillagerGender.female, 30);
        Residents.Add("Lina", VillagerGender.female, 7);
        Residents.SkipOpening();
        Player.EnterHouse();
        Coins = 5000;
    }

    protected Player Player { get; }

    protected static Villager Mother => VillagerManager.Instance.villagers.Single(person => person.FirstName == "Rosa");

    protected static Villager Child => VillagerManager.Instance.villagers.Single(person => person.FirstName == "Lina");

    protected static int Coins
    {
        get => Money.Balance;
        set => GameSave.SetCurrency(Currency.Coins, value);
    }

    public void Dispose()
    {
        Player.Dispose();
        GC.SuppressFinalize(this);
    }

    protected static int Owned(string itemId) => GameSave.GetServerInventoryItemCount(itemId);

    /// <returns>What the backend charged, whatever the household earned meanwhile.</returns>
    protected int Buy(string itemId) => PriceCharged(() => Player.Buy(itemId));

    protected static int PriceCharged(Action purchase)
    {
        int charged = 0;
        EventManager.Cloud.CloudScriptResponse += ReadPrice;
        purchase();
        EventManager.Cloud.CloudScriptResponse -= ReadPrice;
        return charged;

        void ReadPrice(string script, object? answer) => charged += (int?)(answer as JObject)?["appliedcost"] ?? 0;
    }

    protected void AskFor(string itemId) => Player.Click(Player.FindInStore(itemId).BuyButton);

    protected void AssertNothingPending()
    {
        Assert.False(Purchase.IsPending);
        Assert.False(AlertPop.IsShowing(Purchase.BlockerId));
    }
}
