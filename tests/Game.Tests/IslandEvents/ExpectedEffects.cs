namespace Game.Tests.IslandEvents;

/// <summary>What each event does in the <see cref="EventHouse"/>.</summary>
internal static class ExpectedEffects
{
    /// <summary>
    /// The id, how it comes, whom it is about and the range of its amount; then the changes of both answers, of the first and of the
    /// second. Changes are patterns for <see cref="HouseholdChanges"/>: "$" is the amount, "~" marks one that depends on chance, "it" and
    /// "2nd" are the event's persons. Ann reads the mail and takes the calls.
    /// </summary>
    private const string Table =
        """
        TheNeighborWelcome mail adult | flag=GGNeighborWelcome
        GgGhostGirlCall call Ann | flag=GgGhostGirlCallEvent flag=GgGhostGirlCallEvent4 Ann:plan=(Scared|HeebeeGeebies)
        GgTheGrandmotherCall call Ann | flag=GgTheGrandmotherCallEvent Ann:plan=SearchForMysteryObject
        GgOldFriendLetter popup adult | flag=GgOldFriendLetterEvent it:plan=FeelingDepressed
        GgRealtorCall call Ann | flag=GgRealtorCallEvent | adult:plan=HeebeeGeebies pupil:plan=HeebeeGeebies
        TheCrankyNeighbors mail adult | flag=GgCrankyNeighborsEvent
        GgHistoryArchiverCall call Ann | flag=GgHistoryArchiverCallEvent Ann:plan=BrowsingWeb
        GgResearchingGhosts popup adult | flag=GgResearchingGhostsEvent flag=GgResearchingGhostsEvent4 it:plan=BrowsingWeb
        GgCommunitySafetyCampaign popup adult | flag=GgCommunitySafetyCampaignEvent | CN-50
        GgHandymanEmail mail Ann | flag=GgHandymanEmailEvent | CN-100
        GgSnoopCall call Ann | flag=GgSnoopCallEvent
        GgFamilyDiscussion popup adult | flag=GgFamilyDiscussionEvent all:plan=FamilyDiscussion
        GgThePriestlyVisit popup adult | flag=GgThePriestlyVisitEvent | FD-15 (Ann|Tom):happy+5 | (Ann|Tom):happy-5 all:plan=HeebeeGeebies
        GgTheParanormalInvestigators mail Ann | flag=GgTheParanormalInvestigatorsEvent | CN+250 all:plan=HeebeeGeebies
        GgTheFootprints popup child | flag=GgTheFootprintsEvent4 flag=GgTheFootprintsEvent1 it:plan=ChaseFootprints
        GgTheDiscovery popup child | flag=GgTheDiscoveryEvent it:plan=DiscoverGhostGirlToy
        TheStorm popup adult 100 174 | CN-$
        TheComputerVirus popup adult | | CN-100 it:plan=FeelingDepressed
        TheSecretAdmirerPhone call Ann
        TheNeighborsChickens call Ann | | FD+25
        TheTaxAgencyCall call Ann | | CN-100
        TheCharityCall call Ann | | CN-50
        TheSecretAdmirer mail adult
        OhNo mail adult
        MooseHuntHelp mail adult | Ann:happy-10
        TheNewPuppy mail adult | Ann:happy+15
        SorryAboutPost mail adult | gift=HugePlushBear ~Ann:ill=stomach Ann:plan=PoopAnyBathroom
        FreeCoffee mail adult | Ann:plan=EmailEventTwirl
        FakebookFriends mail adult | Ann:happy+10
        SoLuxurious mail adult | Ann:energy-20 Ann:plan=NappingCouch
        Likes mail adult
        TheElectricBillError mail adult 5 24 | CN-$ Ann:plan=ElectricBillErrorBev
        TheBiologyHomework popup Zoltan 35 119 | FD+$
        TheChemistrySet popup pupil
        FunnyStory mail adult
        TheProfessionalFee mail adult 15 21 | CN-$ Ann:plan=EmailEventSigh
        SpamShoppersReward mail adult
        SpamImmediateOpenings mail adult
        TheSpamCarInsurance mail adult
        SpamTheGrapefruitDiet mail adult
        TheOldFriendGood mail adult
        TheOldFriendBad mail adult
        TheOldFriendAngry mail adult
        TheNeighborCollectible mail all | ~finds+1
        TheNeighborWeather mail all | weather=(Raining|Snowing|Foggy)
        TheLastMinuteGift mail adult 10 59 | CN+$
        TheRaisins popup child
        TheRidingStable popup pupil 25 25 | CN-$
        TheWrongAddress popup older | | it:plan=Jump CN-100 gift=(BookCaseBirchSmStd|WideCabinetStd)
        TheMineralRoyalties mail adult 5 79 | CN+$
        TheArtShow mail adult 35 45 | CN+$
        ThePromotionalDVD mail adult | gift=Movie[1-3]
        TheFitnessChallenge mail older 18 29 | CN+$
        CleanUpDay mail older 15 29 | CN+$
        TheFlatTire mail adult 16 35 | CN-$
        TheRadioStation mail adult 77 125 | CN+$
        TheFishingContest mail older 8 80 | CN+$ Ann:plan=EmailEventCheer
        TheElectricBillGift mail adult 5 24 | CN+$ Ann:plan=EmailEventCheer
        TheProfessionalBonus mail adult 15 42 | CN+$ Ann:plan=EmailEventCheer
        TheProfessionalNetwork mail adult | it:level+1 ~it:progress=.* ~all:(happy|trend)+.* ~all:plan=(Celebrate|EmailEventCheer)
        TheProfessionalAward mail adult | it:level+1 ~it:progress=.* ~all:(happy|trend)+.* ~all:plan=(Celebrate|EmailEventCheer)
        TheInfringementComplaint mail adult | it:progress=0 Ann:plan=EmailEventSigh
        TheTaxAuditFee mail adult 40 114 | CN-$ Ann:plan=EmailEventSigh
        TheTaxAuditGift mail adult 200 200 | CN+$ Ann:plan=EmailEventCheer
        TheReadingClubRenewal mail adult | CN-15
        TheISS popup all | all:plan=UseTelescopeForISS all:trend+4
        TheFloralArrangement popup adult 50 74 | CN+$
        ThePettingZoo popup Lina | all:trend+10 CN-50
        AdoptionDay popup all | all:plan=Celebrate
        TVNight popup all | all:plan=WatchTVDispatch
        BBQParty popup adult | all:plan=BBQing
        TheUPickFarm popup pupil | CN-35 FD+500 older:ill=skin
        TheBumperCrop popup pupil | FD+150
        PreservingTheHarvest popup older 100 349 | FD+$
        TheScienceFair popup Zoltan | | it:plan=FeelingDepressed | it:trend+15 it:energy+15
        TheAuction popup adult | | CN-750 gift=LawnMower
        TheDeer popup adult | | CN-25
        RanOutOfDiapers popup Ann | | CN-60 | smudges+8
        TheBugWhisperer popup all | | CN-75 finds+1
        DiaperRash popup Ann | | CN-OINTMENT | older:energy-10 Tom:plan=NappingCouch Zoltan:plan=NappingCouch
        GuitarLessons popup adult | | CN-25
        ASmallPackage popup all | | gift=Meds[1-6]
        AMediumBrownBox popup all | | gift=Groceries[1-4]
        ACealedGreenBag popup all | | gift=GoodGroceries[1-4]
        ATinyWhiteBox popup all 10 100 | | CN+$
        ASratchOffLotteryTicket popup adult 0 100 | | WINNINGS
        TheDeliveryTruck popup older 20 160 | | gift=WallPainting[1-3]Std | CN+$
        TheRaffle popup adult 5 5 | | CN-$ PRIZE
        CharityLogrollingChallenge popup adult | CN-100
        TheInfomercial popup adult | | CN-100 gift=IpodSpeakersStd
        HouseKeepingServices popup adult | | CN-20 smudges-1
        TotalHouseCarePackageServices popup adult | | CN-50 smudges-1 weeds-6
        TheSchoolBandFundraiser popup adult | | CN-15
        ProfessionalCareerTraining popup adult | | CN-255 it:level+1 ~it:progress=.* ~all:(happy|trend)+.* ~all:plan=Celebrate
        TheTrainer popup adult | | FD-300 CN-5 it:energy+15 it:health+15
        TheCookingClass popup pupil | | prop=Dishes prop=KitchenNECounter prop=KitchenNWCounter prop=Meal0
        ThePowerFailure popup adult | prop=MalfunctionInternet | ~all:ill=stomach | FD-400
        CareerChangeCouncelor popup adult | | it:career=.* it:level-2 ~it:progress=.*
        TheCowPie popup pupil | | smudges+4 | CN-75
        TheSchoolFundraiser popup adult | | CN-25 FD+100
        RockThrowing popup pupil 50 79 | | CN-$
        TheCropDuster popup all | it:happy+25
        TheSkydiver popup adult 100 140 | | CN+$ it:happy+25
        Invitation popup child | | it:happy+20 it:plan=Celebrate | it:happy-20 it:plan=FeelingABitLonely
        InterestingArticleAboutMinerals mail adult | ~finds+1 it:happy+10
        TheQuiltingBee popup all | all:trend+10
        TheRansomware popup adult | | CN-150
        TheYardSale popup adult 150 249 | CN+$
        TheStudyBuddy popup pupil | it:trend+10
        ArtGallerySale mail adult 100 170 | CN+$
        TheLANParty popup Zoltan 35 35 | | prop=Dishes prop=KitchenNECounter prop=KitchenNWCounter prop=Meal0 | all:plan=WatchTV.* CN-$
        TheHelpfulChildWeeds popup adult | | CN-15 weeds-6
        TheBabyBird popup all | | it:energy-5 | it:trend-10
        TheFirewood popup adult 150 199 | FD+$
        LoanReturned popup adult 75 75 | CN+$
        TheGameShow popup adult 250 499 | | CN+$
        CollectingContest popup adult 50 50 | | CN+$
        TheCastingAgent popup adult 0 500 | | CN+$
        ThePiratedMusic popup Zoltan 0 74 | | CN-$ it:trend-10 | it:trend+10
        TheHelpfulChildMowing popup adult | | CN-20 mown=True ~weeds-.*
        Binky popup adult | | Pim:plan=HavingTantrum | all:trend+15
        TheNettles popup adult 75 174 | it:plan=SickChildMoping 2nd:ill=skin CN+$
        TheCryptocurrency popup adult 150 199 | it:happy-15 all:plan=FeelingDepressed CN-$
        TheApprenticeship popup Zoltan | | it:plan=LeavingHouseForApprenticeship it:career=blacksmith ~it:(progress|level).* CN+500
        ThePeanut popup Pim | CN-50
        TheTutor popup pupil 50 64 | it:plan=GettingTutored CN-$ tutors+1
        TheLittleVisitor1 popup adult | | boys+1 offspring+1 ~gift=Outfit.*
        TheLittleVisitor2 popup adult | | girls+1 offspring+1 ~gift=Outfit.*
        WhatARareBreed popup adult | | Dog-1 CN+8000 all:happy-40 | dog=100
        TurtleRescue popup adult | | Turtle+1
        TheBitten1 popup adult | | CN-1000
        TheBitten2 popup adult | | CN-1000 dog=60 | Dog-1 all:happy-10
        TheCatLitter popup all | | Cat+4 | it:happy+10
        ANewBestFriend popup adult | Rodent+1
        FoodSharing popup adult | PF+50
        """;

    /// <summary>In the order of the draw.</summary>
    public static List<Row> Rows { get; } = [.. Table.Split('\n').Select(Parse)];

    private static Row Parse(string line)
    {
        string[][] cells = [.. $"{line} | | |".Split(" |").Select(cell => cell.Split(' ', StringSplitOptions.RemoveEmptyEntries))];
        string[] head = [.. cells[0], "0", "0"];
        return new Row(
            head[0], head[1], head[2], int.Parse(head[3]), int.Parse(head[4]), [.. cells[1], .. cells[2]], [.. cells[1], .. cells[3]]);
    }

    internal sealed record Row(string Id, string Kind, string About, int Least, int Most, string[] A, string[] B);
}
