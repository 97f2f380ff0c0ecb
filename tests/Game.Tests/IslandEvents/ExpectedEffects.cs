namespace Game.Tests.IslandEvents;

/// <summary>What the events do in the <see cref="EventHouse"/> that have code of their own.</summary>
internal static class ExpectedEffects
{
    /// <summary>
    /// The id; then the changes of both answers, of the first and of the second. Changes are patterns for <see cref="HouseholdChanges"/>:
    /// "$" is the amount, "~" marks one that depends on chance, "it" and "2nd" are the event's persons. Ann reads the mail and
    /// takes the calls.
    /// </summary>
    private const string Table =
        """
        TheNeighborWelcome | flag=GGNeighborWelcome
        GgGhostGirlCall | flag=GgGhostGirlCallEvent flag=GgGhostGirlCallEvent4 Ann:plan=(Scared|HeebeeGeebies)
        GgTheGrandmotherCall | flag=GgTheGrandmotherCallEvent Ann:plan=SearchForMysteryObject
        GgOldFriendLetter | flag=GgOldFriendLetterEvent it:plan=FeelingDepressed
        GgRealtorCall | flag=GgRealtorCallEvent | adult:plan=HeebeeGeebies pupil:plan=HeebeeGeebies
        TheCrankyNeighbors | flag=GgCrankyNeighborsEvent
        GgHistoryArchiverCall | flag=GgHistoryArchiverCallEvent Ann:plan=BrowsingWeb
        GgResearchingGhosts | flag=GgResearchingGhostsEvent flag=GgResearchingGhostsEvent4 it:plan=BrowsingWeb
        GgCommunitySafetyCampaign | flag=GgCommunitySafetyCampaignEvent | CN-50
        GgHandymanEmail | flag=GgHandymanEmailEvent | CN-100
        GgSnoopCall | flag=GgSnoopCallEvent
        GgFamilyDiscussion | flag=GgFamilyDiscussionEvent all:plan=FamilyDiscussion
        GgThePriestlyVisit | flag=GgThePriestlyVisitEvent | FD-15 (Ann|Tom):happy+5 | (Ann|Tom):happy-5 all:plan=HeebeeGeebies
        GgTheParanormalInvestigators | flag=GgTheParanormalInvestigatorsEvent | CN+250 all:plan=HeebeeGeebies
        GgTheFootprints | flag=GgTheFootprintsEvent4 flag=GgTheFootprintsEvent1 it:plan=ChaseFootprints
        GgTheDiscovery | flag=GgTheDiscoveryEvent it:plan=DiscoverGhostGirlToy
        TheTaxAgencyCall | | CN-1..
        SorryAboutPost | gift=HugePlushBear ~Ann:ill=stomach Ann:plan=PoopAnyBathroom
        TheProfessionalFee | CN-(15|18|21) Ann:plan=EmailEventSigh
        TheNeighborCollectible | ~finds+1
        TheNeighborWeather | weather=(Raining|Snowing|Foggy)
        TheProfessionalBonus | CN+[1-4][0-9] Ann:plan=EmailEventCheer
        TheProfessionalNetwork | it:level+1 ~it:progress=.* ~all:(happy|trend)+.* ~all:plan=(Celebrate|EmailEventCheer)
        TheProfessionalAward | it:level+1 ~it:progress=.* ~all:(happy|trend)+.* ~all:plan=(Celebrate|EmailEventCheer)
        TheInfringementComplaint | it:progress=0 Ann:plan=EmailEventSigh
        TheTaxAuditGift | CN+2.. Ann:plan=EmailEventCheer
        TheUPickFarm | CN-35 FD+500 older:ill=skin
        TheBugWhisperer | | CN-75 finds+1
        DiaperRash | | CN-OINTMENT | older:energy-10 Tom:plan=NappingCouch Zoltan:plan=NappingCouch
        ASratchOffLotteryTicket | | WINNINGS
        TheDeliveryTruck | | gift=WallPainting[1-3]Std | CN+$
        TheRaffle | | CN-$ PRIZE
        HouseKeepingServices | | CN-20 smudges-1
        TotalHouseCarePackageServices | | CN-50 smudges-1 weeds-6
        ProfessionalCareerTraining | | CN-255 it:level+1 ~it:progress=.* ~all:(happy|trend)+.* ~all:plan=Celebrate
        TheTrainer | | FD-300 CN-5 it:energy+15 it:health+15
        ThePowerFailure | prop=MalfunctionInternet | ~all:ill=stomach | FD-400
        CareerChangeCouncelor | | it:career=.* it:level-2 ~it:progress=.*
        InterestingArticleAboutMinerals | ~finds+1 it:happy+10
        TheLANParty | | prop=Dishes prop=KitchenNECounter prop=KitchenNWCounter prop=Meal0 | all:plan=WatchTV.* CN-$
        TheHelpfulChildWeeds | | CN-15 weeds-6
        TheGameShow | | CN+(250|3[5-9].|4..)
        CollectingContest | | CN+50
        TheCastingAgent | | ~CN+(75|500)
        ThePiratedMusic | | CN-$ it:trend-10 | it:trend+10
        TheHelpfulChildMowing | | CN-20 mown=True ~weeds-.*
        TheNettles | it:plan=SickChildMoping 2nd:ill=skin CN+$
        TheApprenticeship | | it:plan=LeavingHouseForApprenticeship it:career=blacksmith ~it:(progress|level).* CN+500
        TheTutor | it:plan=GettingTutored CN-$ tutors+1
        TheLittleVisitor1 | | boys+1 offspring+1 ~gift=Outfit.*
        TheLittleVisitor2 | | girls+1 offspring+1 ~gift=Outfit.*
        WhatARareBreed | | Dog-1 CN+8000 all:happy-40 | dog=100
        TurtleRescue | | Turtle+1
        TheBitten2 | | CN-1000 dog=60 | Dog-1 all:happy-10
        TheCatLitter | | Cat+4 | it:happy+10
        ANewBestFriend | Rodent+1
        """;

    private static readonly Dictionary<string, Answers> s_answers =
        Table.Split('\n').Select(Parse).ToDictionary(row => row.Id, row => row.Answers);

    /// <summary>The flags that the chapters of the ghost story set.</summary>
    public static IEnumerable<string> Flags(string id) =>
        Of(id) is { } answers ? answers.A.Where(change => change.StartsWith("flag=", StringComparison.Ordinal)) : [];

    /// <summary>Null for an event that is made of the usual effects.</summary>
    public static Answers? Of(string id) => s_answers.GetValueOrDefault(id);

    private static (string Id, Answers Answers) Parse(string line)
    {
        string[][] cells = [.. $"{line} | | |".Split(" |").Select(cell => cell.Split(' ', StringSplitOptions.RemoveEmptyEntries))];
        return (cells[0][0], new Answers([.. cells[1], .. cells[2]], [.. cells[1], .. cells[3]]));
    }

    internal sealed record Answers(string[] A, string[] B);
}
