using System.Numerics;
using Engine;
using Screens;

namespace Game.Tests.Playing;

/// <summary>
/// A newcomer does what the tutorials and to-do lists say, by clicks alone. The test only moves the clock on, and keeps the founder fit for
/// office work.
/// </summary>
public sealed class FirstHourTests : IDisposable
{
    private const string Lamp = "LampClamp";

    private readonly Player _player = new(new GameSetup { ShowsTutorials = true });
    private readonly HashSet<string> _tutorials = [], _goals = [];

    private static Villager Founder => VillagerManager.Instance.villagers[0];

    public void Dispose() => _player.Dispose();

    [Fact]
    public void Tutorials_and_lists_lead_through_feeding_tidying_earning_buying_and_a_first_find()
    {
        _player.StartNewGame();
        // Beginners in a kitchen don't reach the first goal so soon.
        Founder.status!.career.SetSpecificCareer("GameDesigner");
        _player.WaitFor("tutorial_first_load");
        _player.Wait(2);
        Read();

        OpenList("TodoFirst_DayTitle");
        Until("GroceriesIncrease", Feed);
        Until("GarbageIncrease", () => Fetch(CollectiblesManager.Pickups.First(pickup => pickup.Trash is not null)));
        Until("PraiseActionPraise", Praise);
        Assert.Equal(["First_Day"], GameSave.TodoListCompleted);
        Assert.False(_player.Sees("uiHudTodo"));

        Pass(minutes: 5);
        OpenList("TodoA_New_HomeTitle");
        Assert.False(TodoManager.IsTodoItemComplete("PlaceFurniture"));
        Until("PlaceFurniture", BuyAndPlaceLamp);
        Until("CareerIncrease", Work);
        Until("PraiseActionPraise", Praise);
        Assert.True(RoomManager.IsRoomPurchased("Room2_BasicUpgrade_Entrance"));

        Pass(minutes: 30);
        OpenList("TodoFlickering_LightsTitle");
        Assert.True(TodoManager.IsTodoItemComplete("PlaceDeskLamp"));
        Until("CollectibleIncrease", Search);

        _player.Click("uiHudMenu");
        _player.Click("uiMenuGoals");
        _player.Click("workGoalCategory");
        _player.WaitFor("uiGoalsReached");
        Read();
        Assert.Contains("GettinPaid", _goals);
        Assert.Superset(
            new HashSet<string> { "tutorial_first_load", "tutorial_store", "tutorial_furniture", "tutorial_goals" },
            _tutorials);
    }

    private void OpenList(string title)
    {
        _player.Click("TodoHeader");
        _player.Click("TodoTasks");
        _player.WaitFor(title);
        _player.Click("uiTodoBack");
        Read();
    }

    private void Until(string task, Action attempt)
    {
        for (int i = 0; i < 20 && !TodoManager.IsTodoItemComplete(task); i++)
        {
            attempt();
            Read();
        }

        Assert.True(TodoManager.IsTodoItemComplete(task), task);
    }

    private void Feed()
    {
        _player.Use("Groceries1", World.Find<KitchenTableIntObject>()!);
        _player.WaitUntil(() => TodoManager.GetTodoProgress("GroceriesIncrease") > 0);
        Read();
        _player.Click("uiSettingsDone");
    }

    private void Praise()
    {
        _player.LookAt(Founder);
        _player.Click("uiHudPraise");
        _player.Click(Founder);
        _player.Wait(3);
    }

    private void Work()
    {
        int before = TodoManager.GetTodoProgress("CareerIncrease");
        Founder.ClearAllSymptoms();
        _player.Drag(Founder, World.Find<HotspotComputers>()!);
        // Now and then a piece is spoilt, or they fall ill.
        _player.Game.HappensWithin(150, () => TodoManager.GetTodoProgress("CareerIncrease") > before || _player.TopWindow is not null);
    }

    private void BuyAndPlaceLamp()
    {
        _player.OpenStore("uiStoreFurniture");
        _player.Click("Decoration");
        _player.Buy(Lamp);
        Read();
        _player.Drag(_player.FindInBar(Lamp), new Vector2(1700 + 60 * FurnitureOnMapManager.Instance.AmountFurniture(Lamp), 1300));
        _player.Click("uiSettingsDone");
    }

    private void Search()
    {
        if (CollectiblesManager.Pickups.FirstOrDefault(pickup => pickup.Trash is null) is { } find)
            Fetch(find);
        else
            Pass(minutes: 5);
    }

    private void Fetch(PickupObject pickup)
    {
        _player.Drag(Founder, pickup);
        _player.Game.PlayUntil(() => pickup == null, seconds: 90);
    }

    private void Pass(int minutes)
    {
        _player.Game.Time.Advance(minutes * 60);
        _player.Wait(1);
        Read();
    }

    // Confirms whatever is on screen.
    private void Read()
    {
        for (int i = 0; i < 20; i++)
        {
            _player.Wait(0.7);
            if (_player.CanClick("uiTutorialDone"))
                Confirm(_tutorials, TutorialWindowController.ActiveId!, "uiTutorialDone");
            else if (_player.TopWindow is ChooseRewardPopup)
                _player.Click(Target.Near("uiRewardThisOne", "Room2_BasicUpgrade_EntranceShortDesc"));
            else if (_player.TopWindow is RoulettePopup)
                Spin();
            else if (_player.TopWindow is MarriageProfileScreen)
                LookForPartner();
            else if (_player.TopWindow is MarriageScreen)
                _player.Click(_player.Sees("LastCandidate") ? "uiMarryAccept" : "uiMarryReject");
            else if (_player.TopWindow is not null)
                _player.CloseWindow();
            else if (AchievementPop.CurrentId is { } goal)
                Confirm(_goals, goal, "GoalReached");
            else
                return;
        }
    }

    private void LookForPartner()
    {
        _player.Click("uiDatingMan");
        _player.Click("uiDatingSearch");
    }

    private void Spin()
    {
        _player.Click("uiWheelSpin");
        _player.WaitUntil(() => _player.TopWindow is not RoulettePopup);
    }

    private void Confirm(HashSet<string> seen, string id, string button)
    {
        seen.Add(id);
        _player.Click(button);
    }
}
