// Work and hobbies in the workshop and at the office computers.
public static partial class Decisions
{
    private static IEnumerable<(string Label, Action<Villager> Decide)> Workshop() =>
    [
        ("WorkAnyWorkshop", person => person.WorkInWorkshop()),
        ("WorkingOnHobby", person => person.FindWorkbench()),
        ("WorkAnyWorkshop2", person =>
        {
            if (!person.ChanceOfCareerSuccess())
                person.Insert("Sub-WorkAnyWorkshop-2");
        }),
        ("GoToWorkshopSeat", person => person.GoToWorkshopSeat()),
        ("WorkshopSit", person => person.SitAtWorkbench()),
        ("WorkAnyWorkshop8", person => person.UseWorkshopTools()),
        ("WorkingOnHobby2", person => person.ChooseHobbyTools()),
        ("ThinkingAboutWorkWorkroomFind", person => person.FindWorkRoom("workStation1Object")),
        ("ChattingOnline", person => person.UseDeskThen(person.Append, "Sub-ChattingOnline-1", "Sub-ChattingOnline-2", "Sub-ChattingOnline-0")),
        ("PlayingVideoGame", person => person.UseDeskFor(
            "Sub-PlayingVideoGame-0", "Sub-PlayingVideoGame-1", "Sub-CheckingFurnitureOnline-NoFree", "PlayingVideoGamePlanA")),
        ("BuyingDiapers", person => person.UseDeskFor("Sub-BuyingDiapers-0", "Sub-BuyingDiapers-1", "Sub-BuyingDiapers-2", "BuyingDiapersPlanA")),
        ("ChildrenPlayOffice", person => person.UseDeskFor(
            "Sub-ChildrenPlayOfficeWS1", "Sub-ChildrenPlayOfficeWS2", "Sub-ChildrenPlayOfficeFail", "ChildrenPlayOfficePlanA")),
        ("PeepChooseWorkStationTeenStudy", person => person.UseDesk("Sub-TeenStudy1", "Sub-TeenStudy2", "Sub-TeenStudy-NoFree")),
        ("PeepChooseWorkStationTeenHomework", person => person.UseDesk("Sub-TeenHomework1", "Sub-TeenHomework2", "Sub-TeenStudy-NoFree")),
        ("PeepChooseWorkStationTeenOnlineExam", person => person.UseDeskThen(
            plan =>
            {
                if (plan == "Sub-TeenStudy-NoFree")
                    person.StartPlan(plan);
                else
                    person.Insert(plan);
            },
            "Sub-TeenOnlineExam1", "Sub-TeenOnlineExam2", "Sub-TeenStudy-NoFree")),
    ];
}
