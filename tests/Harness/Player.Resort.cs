using Screens;

namespace Harness;

public sealed partial class Player
{
    /// <summary>Makes the living household the second generation, which has the key to the resort.</summary>
    public void InheritResort()
    {
        Ancestors.Add(generations: 1, children: 2);
        GameSave.FamilyTree.StartFamilyTree(VillagerManager.Instance.villagers[0]);
        WaitUntil(() => GameSave.ResortUnlocked);
    }

    public void TravelToResort()
    {
        Click("uiHudTrip");
        Click("uiTravelResort");
        WaitUntil(() => GameController.IsSecondHouse() && !HeadlessGame.IsBetweenScenes, 60);
        Wait(1.5);
        if (TopWindow is not ResortFirstAccessScreen)
            return;
        CloseWindow();
    }

    public void TravelHome()
    {
        Click("uiHudHome");
        Click("GoHome");
        WaitUntil(() => GameController.Ready && !HeadlessGame.IsBetweenScenes, 60);
        Wait(1.5);
    }
}
