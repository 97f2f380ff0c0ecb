namespace Game.Tests.House.Resort;

public sealed class ApprovalTests : ResortKeeper
{
    private static ApprovalController Approval => ApprovalController.Instance!;

    [Fact]
    public void Approval_follows_the_popularity_and_rubbish_slows_its_rise()
    {
        int trash = GameSave.GetSecondHouseTrashCount();
        (int Approval, int Popularity, int Bags, float Step, string Arrow)[] cases =
        [
            (40, 240, 0, 20 - trash, "trend-up2"),
            (40, 240, 20, 19 - trash, "trend-up2"),
            (40, 48, 20, 0, "trend-up"), // rubbish can stop it, but no more
            (40, 40, 20, 0, "trend-steady"),
            (50, 45, 0, -2, "trend-down"),
            (50, 40, 0, -4, "trend-down2"),
        ];
        foreach ((int approval, int popularity, int bags, float step, string arrow) in cases)
        {
            GameSave.ResortApproval = approval;
            GameSave.ResortGarbageCount = bags;
            ApprovalController.SetPopularity(popularity);
            Approval.UpdateDisplays(1);
            Assert.Equal(step, Approval.ApprovalCalculation(), 0.001f);
            Assert.Equal(arrow, Approval.Arrow);
        }
    }

    [Fact]
    public void A_second_piece_of_a_kind_promises_no_popularity()
    {
        Assert.Contains("ResortBedBasic", Furniture);
        Assert.Equal(0, Gained("ResortBedBasic"));
        Assert.Equal(3, Gained("ResortGuestBooks"));
        EventManager.Cloud.OnCloudScriptRequest("Deeplinking", "gift^ResortGuestBooks");
        Player.WaitUntil(() => Gained("ResortGuestBooks") == 0);

        static int Gained(string item) => ApprovalController.PopularityGained(DataStorage.GetStoreItem(item)!);
    }

    [Fact]
    public void Rubbish_counts_at_home_as_it_was_left()
    {
        int trash = GameSave.GetSecondHouseTrashCount();
        Assert.NotEqual(0, trash);
        GoHome();
        Assert.Equal(trash, GameSave.GetSecondHouseTrashCount());
    }

    [Fact]
    public void An_absence_is_caught_up_in_steps_of_which_the_last_saves()
    {
        List<bool> steps = [];
        EventManager.Game.ApprovalUpdate += steps.Add;
        GameSave.ResortLastApprovalUpdate = GameSystem.GetGameDateTime().AddSeconds(-625);

        Approval.ApprovalTimeflowUpkeep(timeWarpOverride: false);
        Approval.ApprovalTimeflowUpkeep(timeWarpOverride: false);

        Assert.Equal([false, true], steps);
    }
}
