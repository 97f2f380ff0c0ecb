using System.Text.RegularExpressions;
using Screens;

namespace Game.Tests.IslandEvents;

public sealed class EveryEventTests(EventHouse house) : IClassFixture<EventHouse>
{
    private static readonly Dictionary<string, string[]> s_groups = new()
    {
        ["all"] = ["Ann", "Tom", "Zoltan", "Lina", "Pim"],
        ["adult"] = ["Ann", "Tom"],
        ["older"] = ["Ann", "Tom", "Zoltan"],
        ["pupil"] = ["Zoltan", "Lina"],
    };

    public static TheoryData<string> Ids => [.. EventCatalogue.Rows.Select(row => row.Id)];

    private static string Page => ScreenManager.Instance.TopScreen switch
    {
        EventPopup popup => popup.Message,
        var letter => ((LetterScreen)letter!).Content,
    };

    [Theory]
    [MemberData(nameof(Ids))]
    public void Each_event_happens_and_tells_what_each_answer_does(string id)
    {
        foreach (int choice in new[] { 1, 0 })
        {
            Qualify(id);
            IslandEventDefinition ev = EventHouse.Show(id);
            string name = ev.villager!.FirstName;
            AssertPageShows("Desc", ev, name);

            List<string> changes = HouseholdChanges.Of(() => Answer(choice));

            if (ExpectedEffects.Of(id) is { } expected)
                AssertChanges([.. (choice == 0 ? expected.A : expected.B).SelectMany(pattern => Expand(pattern, ev))], changes);
            AssertPageShows(choice == 1 ? "ResultB" : ev.resultOption > 0 ? $"ResultA{ev.resultOption}" : "ResultA", ev, name);
            Assert.Empty(GameSave.IslandEventPending);
            Assert.Empty(house.House.Complaints);
        }
    }

    private static void Answer(int choice)
    {
        if (ScreenManager.Instance.TopScreen is EventPopup popup)
            popup.OptionSelected(choice);
        else if (choice == 0)
            ((LetterScreen)ScreenManager.Instance.TopScreen!).ChoiceA();
        else
            ((LetterScreen)ScreenManager.Instance.TopScreen!).ChoiceB();
    }

    private static void AssertPageShows(string suffix, IslandEventDefinition ev, string name)
    {
        string text = Utils.LocalizeGenderReplace(Utils.Localize($"eEvent{ev.id}{suffix}"), ev.villager!.Gender);
        text = text.Replace("[name]", name).Replace("[name2]", ev.villager2?.FirstName).Replace("[award]", $"{ev.reward}");
        Assert.EndsWith(text.Replace("[pet]", ev.pet?.Name), Page);
        Assert.DoesNotMatch(@"eEvent|[\[{]", Page);
    }

    private static IEnumerable<string> Expand(string pattern, IslandEventDefinition ev)
    {
        pattern = pattern
            .Replace("$", $"{ev.reward}")
            .Replace("OINTMENT", $"{DataStorage.GetStoreItem("Meds5")!.GetStoreItem().cost}")
            .Replace("WINNINGS", $"CN{ev.reward - 20:+0;-0}")
            .Replace("PRIZE", ev.resultOption == 0 ? "gift=GoodGroceries[1-4]" : "")
            .Replace("it:", ev.villager!.FirstName + ":")
            .Replace("2nd:", ev.villager2?.FirstName + ":");
        if (pattern is "" or "CN+0")
            return [];
        string group = pattern.TrimStart('~').Split(':')[0];
        return s_groups.GetValueOrDefault(group, [group]).Select(name => pattern.Replace(group + ":", name + ":").Replace("+", @"\+"));
    }

    private static void AssertChanges(string[] patterns, List<string> changes)
    {
        string[] missing = [.. patterns.Where(pattern => pattern[0] != '~' && !changes.Exists(change => Fits(change, pattern)))];
        string[] surplus = [.. changes.Where(change => !patterns.Any(pattern => Fits(change, pattern)))];
        Assert.True(missing.Length + surplus.Length == 0, $"Missing: {string.Join(' ', missing)}. Surplus: {string.Join(' ', surplus)}.");

        static bool Fits(string change, string pattern) => Regex.IsMatch(change, $"^{pattern.TrimStart('~')}$");
    }

    private void Qualify(string id)
    {
        house.Reset();
        house.House.Complaints.Clear();
        // The whole story has happened, except this chapter and the end.
        IEnumerable<string> flags = EventCatalogue.Rows.Where(other => other.Id != "GgTheDiscovery")
            .SelectMany(other => ExpectedEffects.Flags(other.Id)).Append("flag=GgTheFootprintsEvent2").Except(ExpectedEffects.Flags(id));
        foreach (string flag in flags)
            GameSave.TriggerOnces.Add(flag["flag=".Length..]);
        if (id.StartsWith("TheSecretAdmirer", StringComparison.Ordinal))
            EventHouse.People.Skip(1).ToList().ForEach(person => EventHouse.SetAge(person, 10));
        if (!id.Contains("Diaper", StringComparison.Ordinal))
            return;
        GameSave.AddPendingKid(new VillagerSave("Baby", VillagerGender.female, 0) { skinTone = 0.5f });
        VillagerManager.Instance.FindCareGiver()!.SetCarryingBaby(1, destroy: false);
    }
}
