using Engine;
using Engine.Interface;
using Game.Tests.Household;
using Hearthvale.Character;

namespace Game.Tests.Screens;

/// <summary>The panel of the selected person and the page that opens from it, over a living household.</summary>
public sealed class SelectionTests : IClassFixture<TestHouse>, IDisposable
{
    private readonly TestHouse _house;
    private readonly SceneObject _screen = new("Screen");
    private readonly Villager _ann, _tom;
    private int _changes;

    public SelectionTests(TestHouse house)
    {
        _house = house;
        house.MoveIn(11, Someone.Aged(30), Someone.Aged(32, VillagerGender.male));
        _ann = house.Manager.villagers[0];
        _tom = house.Manager.villagers[1];
        GameHUD.Create(_screen.Transform);
        // Their own thoughts would come between.
        house.Manager.Enabled = false;
        EventManager.Game.PeepChanged += HandlePeepChanged;
    }

    private SceneObject Panel => _screen.GetInChildren<VillagerSelectionAndReportController>()!.Owner;

    private IEnumerable<string> Texts => Panel.GetAllInChildren<Label>().Select(label => label.Text);

    public void Dispose()
    {
        EventManager.Game.PeepChanged -= HandlePeepChanged;
        EngineObject.DestroyNow(_screen);
        Screen.Size = new(1280, 720);
    }

    private bool IsBubbleOpen() => Panel.Transform.Find("SayBubble")!.Owner.Get<StateAnimator>()!.GetBool("Open");

    private void HandlePeepChanged() => _changes++;

    [Theory]
    [InlineData(10, 80, 60, 60, "Starving")]
    [InlineData(15, 79, 60, 60, "CloseToDeath")]
    [InlineData(45, 60, 20, 60, "Depressed")]
    [InlineData(90, 55, 60, 10, "Hungry")]
    [InlineData(90, 10, 90, 90, "Hyper")]
    [InlineData(90, 10, 60, 60, "Happy")]
    public void The_most_pressing_condition_shows(int health, int hunger, int happiness, int energy, string key)
    {
        VillagerSelectionAndReportController.SelectedVillager = _ann;
        _ann.Health = health;
        _ann.Hunger = hunger;
        _ann.Happiness = happiness;
        _ann.Energy = energy;
        World.Tick(0.1f);
        Assert.Contains(Utils.Localize(key), Texts);
    }

    [Fact]
    public void Only_changes_to_the_selected_person_update_the_panel()
    {
        EventManager.Game.OnVillagerSelected(_ann);
        EventManager.Game.OnVillagerSelected(_ann);
        Assert.Equal(1, _changes);
        VillagerSelectionAndReportController.Step(1);
        Assert.Equal((_tom, 2), (VillagerSelectionAndReportController.SelectedVillager, _changes));
        VillagerSelectionAndReportController.Step(1);
        Assert.Same(_ann, VillagerSelectionAndReportController.SelectedVillager);
        EventManager.Game.OnMapTapped(default, default);
        Assert.Null(VillagerSelectionAndReportController.SelectedVillager);
        Assert.Contains(Utils.Localize("uiHudNobody"), Texts);
        VillagerSelectionAndReportController.FindFirstVillager();
        Assert.Same(_ann, VillagerSelectionAndReportController.SelectedVillager);
    }

    [Fact]
    public void Each_face_of_a_portrait_is_drawn_once_for_each_look()
    {
        SceneObject portraits = new("Portraits", _screen.Transform);
        portraits.Add<StaticAvatarManager>();
        _ann.RefreshCharacterTexture();
        VillagerSelectionAndReportController.SelectedVillager = _ann;
        string usual = Portrait(70), sad = Portrait(10);
        Assert.EndsWith("_sad", sad, StringComparison.Ordinal);
        Assert.Equal((usual, sad), (Portrait(70, frames: 1), Portrait(10, frames: 1)));
        _ann.status!.textureGuid = "next";
        _ann.RefreshCharacterTexture();
        Assert.Equal((sad, "avatar_next_sad"), (Portrait(10, frames: 1), Portrait(10)));

        Portrait(70);
        _ann.status.textureGuid = "last";
        _ann.RefreshCharacterTexture();
        Assert.DoesNotContain("next", Portrait(10, frames: 1), StringComparison.Ordinal);

        string Portrait(int happiness, int frames = 10)
        {
            _ann.Happiness = happiness;
            for (int i = 0; i < frames; i++)
                World.Tick(0.1f);
            return _ann.SelectionSprite!.Name;
        }
    }

    [Fact]
    public void Whoever_dies_stays_selected_until_the_burial()
    {
        VillagerSelectionAndReportController.SelectedVillager = _ann;
        VillagerSelectionAndReportController.KillVillagerCheat();
        Assert.Same(_ann, VillagerSelectionAndReportController.SelectedVillager);
        _ann.UpdateRecordDeath();
        Assert.Null(VillagerSelectionAndReportController.SelectedVillager);
    }

    [Fact]
    public void The_panel_invites_to_no_click_when_all_have_died()
    {
        EventManager.Game.OnMapTapped(default, default);
        _ann.Health = _tom.Health = 0;
        World.Tick(0.1f);
        Assert.Contains(Utils.Localize("uiHudNobodyLives"), Texts);
    }

    [Fact]
    public void Selection_skips_persons_who_leave_home()
    {
        EventManager.Game.OnVillagerSelected(_ann);
        _tom.status!.leftHomeReason = "College";
        _tom.LeftHouse();
        VillagerSelectionAndReportController.Step(1);
        Assert.Same(_ann, VillagerSelectionAndReportController.SelectedVillager);
        _ann.status!.leftHomeReason = "College";
        _ann.LeftHouse();
        VillagerSelectionAndReportController.Step(1);
        VillagerSelectionAndReportController.Step(-1);
        Assert.Null(VillagerSelectionAndReportController.SelectedVillager);
    }

    [Fact]
    public void The_arrows_begin_with_anybody()
    {
        _tom.SetSymptom(VillagerSymptom.throat);
        foreach (int direction in (int[])[1, -1])
            Assert.Equal([_ann, _tom], Enumerable.Range(0, 30).Select(_ => Begin(direction)).Distinct().OrderBy(static one => one!.ID));

        static AbstractVillager? Begin(int direction)
        {
            VillagerSelectionAndReportController.SelectedVillager = null;
            VillagerSelectionAndReportController.Step(direction);
            return VillagerSelectionAndReportController.SelectedVillager;
        }
    }

    [Fact]
    public void The_thought_of_the_selected_person_shows_until_it_expires()
    {
        _tom.SetCurrentThought("Where is [target]?", "one", null);
        Assert.DoesNotContain(Texts, text => text.StartsWith("Where"));
        VillagerSelectionAndReportController.SelectedVillager = _ann;
        _ann.SetCurrentThought("A fine day.", "two", null);
        Assert.Contains("A fine day.", Texts);
        _ann.SetCurrentThought("[name] is a fine name.", _ann.Identifier, null);
        Assert.Contains("Ann is a fine name.", Texts);
        _ann.SetCurrentThought("", _ann.Identifier, null);
        Assert.DoesNotContain(Texts, text => text.EndsWith("fine name."));
    }

    [Fact]
    public void Every_occupation_and_every_thought_fits_into_the_panel_of_the_smallest_window()
    {
        Screen.Size = new(1024, 600);
        World.Tick(0.1f);
        VillagerSelectionAndReportController.SelectedVillager = _ann;
        _ann.SetCurrentThought("A fine day.", "one", null);
        Label occupation = Find(Utils.Localize($"eString_{_ann.CareerObject.name}".ToUpperInvariant())), thought = Find("A fine day.");

        IEnumerable<string> careers = VillagerCareerObject.ActiveCareers.Select(
            static career => Utils.Localize($"eString_{career.name}".ToUpperInvariant()));
        IEnumerable<string> thoughts = global::Engine.Texts.Keys.Where(static key => key.StartsWith("Behavior"))
            .Select(static key => global::Engine.Texts.Find(key)!);
        Assert.Empty(careers.Where(IsCareerCut).Concat(thoughts.Where(IsThoughtCut)));

        Label Find(string text) => Panel.GetAllInChildren<Label>().First(label => label.Text == text);

        bool IsCareerCut(string text)
        {
            occupation.Text = text;
            return occupation.Layout.IsCut;
        }

        bool IsThoughtCut(string text)
        {
            _ann.SetCurrentThought(text, "one", null);
            return thought.Layout.IsCut;
        }
    }

    [Fact]
    public void A_tool_that_is_put_away_takes_its_hint_along()
    {
        _house.Live(0.1);
        PraiseButton praise = _screen.GetInChildren<PraiseButton>()!;
        praise.OnPointerClick();
        _house.Live(0.2);
        Assert.True(IsBubbleOpen());
        praise.DoBackAction();
        _house.Live(0.2);
        Assert.False(IsBubbleOpen());
    }

    [Theory]
    [InlineData("Come again!", 3)]
    [InlineData("No baby this time. Ask us again in 20 minutes.", 5)]
    [InlineData("No baby this time. Ask us again in 20 minutes.", 3, true)]
    public void A_remark_stays_until_it_can_be_read_but_not_beside_another_picture(string remark, int seconds, bool isOtherChosen = false)
    {
        VillagerSelectionAndReportController.SelectedVillager = _ann;
        _house.Live(0.1);
        EventManager.Game.OnDealerSay(new StatusReport("shop", remark, null));
        if (isOtherChosen)
            VillagerSelectionAndReportController.SelectedVillager = _tom;
        _house.Live(seconds - 0.5);
        Assert.Contains(remark, Texts);
        EventManager.Game.OnDealerSay(new StatusReport("shop", "", null));
        Assert.True(IsBubbleOpen());
        _house.Live(1);
        Assert.False(IsBubbleOpen());
    }

    [Theory]
    [InlineData("Arsehole Park")]
    [InlineData("")]
    [InlineData("  ")]
    public void The_profile_page_accepts_a_valid_name_and_reverts_a_bad_one(string bad)
    {
        GameSave.FamilyTree.StartFamilyTree(_ann);
        VillagerSelectionAndReportController.SelectedVillager = _ann;
        ProfileMenu page = _screen.GetInChildren<ProfileMenu>(includeInactive: true)!;
        page.Owner.SetActive(true);
        InputField name = page.Owner.GetInChildren<InputField>()!;
        name.SetSilently(bad);
        name.EndEdit!(name.Text);
        Assert.Equal("Ann Park", name.Text);
        name.SetSilently("Bea Park");
        VillagerSelectionAndReportController.SelectedVillager = _tom;
        Assert.Equal(("Bea Park", "Tom Park"), (_ann.Name, name.Text));
        name.SetSilently(bad);
        page.Owner.SetActive(false);
        Assert.Equal(("Tom Park", _tom), (_tom.Name, VillagerSelectionAndReportController.SelectedVillager));
    }
}
