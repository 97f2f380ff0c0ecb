/// <summary>All island events. Each theme is a class with a table of rows.</summary>
internal static class EventCatalogue
{
    /// <summary>The order of the draw. Events that aren't named here follow in the order of their tables.</summary>
    private const string Order =
        """
        TheNeighborWelcome GgGhostGirlCall GgTheGrandmotherCall GgOldFriendLetter GgRealtorCall TheCrankyNeighbors GgHistoryArchiverCall
        GgResearchingGhosts GgCommunitySafetyCampaign GgHandymanEmail GgSnoopCall GgFamilyDiscussion GgThePriestlyVisit
        GgTheParanormalInvestigators GgTheFootprints GgTheDiscovery TheStorm TheComputerVirus TheSecretAdmirerPhone TheNeighborsChickens
        TheTaxAgencyCall TheCharityCall TheSecretAdmirer OhNo MooseHuntHelp TheNewPuppy SorryAboutPost FreeCoffee FakebookFriends
        SoLuxurious Likes TheElectricBillError TheBiologyHomework TheChemistrySet FunnyStory TheProfessionalFee SpamShoppersReward
        SpamImmediateOpenings TheSpamCarInsurance SpamTheGrapefruitDiet TheOldFriendGood TheOldFriendBad TheOldFriendAngry
        TheNeighborCollectible TheNeighborWeather TheLastMinuteGift TheRaisins TheRidingStable TheWrongAddress TheMineralRoyalties
        TheArtShow ThePromotionalDVD TheFitnessChallenge CleanUpDay TheFlatTire TheRadioStation TheFishingContest TheElectricBillGift
        TheProfessionalBonus TheProfessionalNetwork TheProfessionalAward TheInfringementComplaint TheTaxAuditFee TheTaxAuditGift
        TheReadingClubRenewal TheISS TheFloralArrangement ThePettingZoo AdoptionDay TVNight BBQParty TheUPickFarm TheBumperCrop
        PreservingTheHarvest TheScienceFair TheAuction TheDeer RanOutOfDiapers TheBugWhisperer DiaperRash GuitarLessons ASmallPackage
        AMediumBrownBox ACealedGreenBag ATinyWhiteBox ASratchOffLotteryTicket TheDeliveryTruck TheRaffle CharityLogrollingChallenge
        TheInfomercial HouseKeepingServices TotalHouseCarePackageServices TheSchoolBandFundraiser ProfessionalCareerTraining TheTrainer
        TheCookingClass ThePowerFailure CareerChangeCouncelor TheCowPie TheSchoolFundraiser RockThrowing TheCropDuster TheSkydiver
        Invitation InterestingArticleAboutMinerals TheQuiltingBee TheRansomware TheYardSale TheStudyBuddy ArtGallerySale TheLANParty
        TheHelpfulChildWeeds TheBabyBird TheFirewood LoanReturned TheGameShow CollectingContest TheCastingAgent ThePiratedMusic
        TheHelpfulChildMowing Binky TheNettles TheCryptocurrency TheApprenticeship ThePeanut TheTutor TheLittleVisitor1 TheLittleVisitor2
        WhatARareBreed TurtleRescue TheBitten1 TheBitten2 TheCatLitter ANewBestFriend FoodSharing
        """;

    /// <summary>
    /// Built once, when the class is first used, so the rows are shared by all readers and must not
    /// hold the state of a single event. To add a theme, add its table here; the place of the table
    /// matters only for events that Order doesn't name.
    /// </summary>
    public static IReadOnlyList<EventRow> Rows { get; } = InOrder(
    [
        .. GhostStory.Table(),
        .. ChildEvents.Table(),
        .. PetEvents.Table(),
        .. HomeEvents.Table(),
        .. LuckEvents.Table(),
        .. CareerEvents.Table(),
        .. SocialMailEvents.Table(),
        .. MoneyMailEvents.Table(),
        .. PhoneEvents.Table(),
    ]);

    /// <summary>
    /// Sorts by the position of each row's Id in Order. Names there that match no row have no
    /// effect, and a misspelt one sends its event to the end without an error.
    /// </summary>
    private static EventRow[] InOrder(EventRow[] rows)
    {
        // A null separator splits at any white space, so line breaks in Order count like spaces
        // and the text can be wrapped freely.
        string[] order = Order.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);
        // A listed event sorts by its index: TheNeighborWelcome gets 0 and GgGhostGirlCall 1. An
        // unlisted one gets order.Length, one past the last index. OrderBy is stable, so the
        // unlisted rows, which share that key, keep the order of their tables.
        return [.. rows.OrderBy(row => Array.IndexOf(order, row.Id) is >= 0 and var place ? place : order.Length)];
    }
}
