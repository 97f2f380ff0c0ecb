using Engine;
using Engine.Interface;

namespace Game.Tests.Persons;

public sealed class NamingTests
{
    [Fact]
    public void What_is_typed_goes_only_to_the_one_whose_page_was_opened()
    {
        using var player = new Player();
        (Villager ann, Villager otto) = OpenAnnsPage(player);
        InputField field = World.Find<ProfileMenu>()!.Owner.GetInChildren<InputField>()!;
        player.Click(field);
        player.Type("bel");
        // As a worker or the ghost girl who comes for a visit.
        VillagerSelectionAndReportController.SelectedVillager = otto;
        player.Wait(0.2);
        player.Type("la");
        player.Press(Key.Enter);

        Assert.Contains("bella", ann.Name);
        Assert.Equal(("Otto Park", "Otto Park"), (otto.Name, field.Text));
    }

    [Fact]
    public void No_name_pushes_an_events_answers_out_of_reach()
    {
        string pasted = new('A', 1100);
        using var player = new Player();
        (Villager ann, Villager otto) = OpenAnnsPage(player, ottosAge: 7);
        player.Fill("Name", pasted);
        player.Press(Key.Enter);
        player.PressEscape();
        Assert.Equal(pasted[..40], ann.Name);

        // Names from before there was a longest length.
        ann.status!.name = otto.status!.name = pasted;
        IslandEventsManager.TriggerIslandEvent("TheNettles");
        player.AnswerEvent(1);
        AlertPop.ShowAlert("any", "", pasted, null, priority: false, 600);
        player.Click("eOK");
    }

    [Fact]
    public void Whoever_closes_the_game_while_typing_finds_the_name()
    {
        using var player = new Player();
        (Villager ann, _) = OpenAnnsPage(player);
        player.Click(World.Find<ProfileMenu>()!.Owner.GetInChildren<InputField>()!);
        player.Type("Bella");
        string typed = World.Find<ProfileMenu>()!.Owner.GetInChildren<InputField>()!.Text;
        Assert.NotEqual(typed, ann.Name);
        player.Quit();
        player.Launch();
        Assert.Equal(typed, GameSave.Villagers[0]!.name);
    }

    [Fact]
    public void A_name_that_death_interrupts_goes_to_nobody_else()
    {
        using var player = new Player();
        (Villager ann, Villager otto) = OpenAnnsPage(player);
        player.Click(World.Find<ProfileMenu>()!.Owner.GetInChildren<InputField>()!);
        player.Type("Be");
        ann.Evict();
        player.Wait(0.5);

        VillagerSelectionAndReportController.SelectedVillager = otto;
        player.Click("PortraitButton");
        player.PressEscape();
        Assert.Equal(("Ann Park", "Otto Park"), (ann.Name, otto.Name));
    }

    private static (Villager Ann, Villager Otto) OpenAnnsPage(Player player, int ottosAge = 32)
    {
        player.Launch();
        Residents.Add("Ann Park", VillagerGender.female, 30);
        Residents.Add("Otto Park", VillagerGender.male, ottosAge);
        Residents.SkipOpening();
        player.EnterHouse();
        player.WaitUntil(() => World.Find<NewMenuController>() is not null);
        (Villager ann, Villager otto) = (VillagerManager.Instance.villagers[0], VillagerManager.Instance.villagers[1]);
        VillagerSelectionAndReportController.SelectedVillager = ann;
        player.Click("PortraitButton");
        return (ann, otto);
    }
}
