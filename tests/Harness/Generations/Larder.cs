/*
 * Compares the stocks of food and pet food with limits that grow with the household or rise for a
 * to-do task, and has a bag used at the kitchen table when a stock is too low. Do picks the item
 * and hands Serve a way to read its stock.
 */
using Engine;

namespace Harness.Generations;

/// <summary>Keeps food in the house, for persons and pets.</summary>
internal sealed class Larder(FamilyPlay play) : Chore(play)
{
    private const int PriceOfBag = 40, FullBag = 80;

    private static readonly string[] s_groceries = ["Groceries1", "Groceries2", "Groceries3", "Groceries4"];

    private int _served;

    public override double Every => 1;

    private static int PetFood => GameSave.GetCurrency(Currency.PetFood);

    public override void Do()
    {
        bool isRich = Money.Balance > 10 * PriceOfBag;
        // Without the task, a family of four is served below 100 + 60 * 4 = 340.
        if (IsToDo("GroceriesIncrease") || Food < (isRich && IsToDo("GroceriesTotal") ? 520 : 100 + 60 * Family.Count))
            Serve(s_groceries[_served++ % s_groceries.Length], static () => Food);
        if (Household.Pets.Count > 0 && PetFood < (IsToDo("PetFoodTotal") ? 160 : 50 * Household.Pets.Count))
            Serve("PetFoodBag", static () => PetFood);
    }

    private void Serve(string item, Func<int> stock)
    {
        if (!Owns(item))
        {
            if (Money.Balance < PriceOfBag)
                return;
            Buy("uiStoreFood", item);
        }

        // Has to be read before the bag is used: only a rise of more than 40 over it counts.
        int before = stock();
        Use(item, World.Find<KitchenTableIntObject>()!, () => stock() > before + FullBag / 2);
    }
}
