public static partial class Decisions
{
    /// <summary>Labels that plans may use already, while what they do is still to be written.</summary>
    private const string s_unwritten =
        """
        AdmiringPet AdultsFillInHole AerobicsByPlan AllPeepsCelebratingBirthday AngryPeep ApplianceRepairDispatch BBQing BBQingByPlan BeingDead
        BeingDeadOrient BuyingDiapers CallingChildrenToBed CallingChildrenToRead CelebratePet CelebratingBaby CelebratingBirthday
        CelebratingMarriage ChaiseLongDirection ChangingDiapers ChaseFootprints ChasingAfterPet ChattingOnline CheckAdults CheckDeskFurnStudying
        CheckGarbageFull CheckPet CheckResortGarbageFull ChildrenPlayAtKidsTable ChildrenPlayOffice ChildrenPlayWorkman
        ChildrenPlayWorkmanRedToolbox ChildrenPlayWorkmanToolWall2 ChildrenPlayWorkmanToolWallS1 ChildrenPlayWorkmanToolWallS2 CleaningBBQByPlan
        CleanTerrarium Collectable-plan ComputerRepair ConnectWithPet CookieCrumbsSofa CuriousAbout Dance DanceGiggles DancingRadioByPlan
        DaydreamingByPlan DeluxePetSoap DeluxePetTreat DeployWeedBomb DeployWeedBomb-0 DoBabyExchange DrawingOnWall DrinkAtPatioByPlan
        DrinkAtPatioChair DryingFeetByPlan DryingHairByPlan EatAtPicnicByPlan EatAtPicnicTable EatingABurger ElectronicScreenTable Evict
        ExaminesCandlesByPlan ExitPool FamilyDiscussion FamilyFitTV FeedingTheFishByPlan FeelingVerySickBedOrient FixAntsAdvanceState
        FixBrokenDryer FixBrokenWasher FixCableAdvanceState FixingBRoomSinkAdvanceState FixingBRoomSinkMalfunctionCheck
        FixingBRoomSinkMalfunctionDirection FixingBRoomSinkMalfunctionFind FixingBRoomSinkPlanToFix FixingCloggedBathroomsAdvanceState
        FixingComputerAdvanceState FixingComputerSetWaypoint FixingFindExtinguisher FixingFridgeAdvanceState FixingInternetAdvanceState
        FixingKitchenSinkAdvanceState FixingKitchenSinkPlanToFix FixingLaundryFireStateCheck FixingShowerAdvanceState
        FixingShowerMalfunctionCheck FixingShowerMalfunctionFind FixingShowerPlanToFix FixingStoveAdvanceState FixingStoveStateCheck
        FixingToiletAdvanceState FixingToiletMalfunctionCheck FixingToiletMalfunctionFind FixingToiletPlanToFix FogInABottle
        FreakOutBathroomSinkLeak FreakOutCableDown FreakOutCloggedBathroom FreakOutLaundryFire FreakOutShowerLeak FreakOutToiletLeak
        FreakOutWasherFire FT-Generic-SitPicnicTable GardenerMow GardeningService GettingMassage GettingOutOfRain GGCollectionCabinet
        GGDigInGround GGFlickerLights GGFlickerLightsA GGFlickerLightsB GGKitchenCab GGOfficeBook GGPlacedBar GGPlacedBed GGPlacedBookshelf
        GGPlacedCouch GGPlacedDresser GGPlacedNightstand GGPlacedPool GGPlacedToy GGPlayInBRRoom GGPlayInDining GGPlayInLiving GGPlayInOffice
        GGPlayInPaired GGPlayInSplit GGPlayInTLRoom GGSleepingChild GGSleepingChildOrient GhostGirlPlaying GiggleIfChild GiggleParty GoInHouse1
        GoInHouse2 GotoAnimObject GoToWorkshopSeat HammockDirection HasFirePit HauntingHouse HavingAMealByPlan HavingTantrum HidingUnderBed
        HuntMosquito IroningShirtByPlan IsDreidelFree JumpingStairs JumpOnBed JumpOnBedByPlan KidBreakingTreeDecor KidBreakingTreeDecorOrient
        KidExaminesCandles KidExaminesCandlesAdultCheck KidExaminesCandlesOrient KidsCheckXmasStockings KidsCheckXmasStockingsOrient
        KidsCheckXmasStockingsOrient2 KidsDigAHoleWeather KidSpaz KidsPlayWithToyPlane KidsPlayWithToys KidStealsSantasCookies
        KidStealsSantasCookiesAdultCheck KidStealsSantasCookiesAdultOrient KidStealsSantasCookiesOrient LeavingHouseForSchool LeftHouse
        LieInHammockNoLeadIn LieOnChaise LieOnChaiseByPlan LieOnChaiseDirection LieOnChaiseWeatherCheck ListenStory ListenToRadioByPlan
        LookingForAdult LookingForAttention LookingForBugs LookingForSnacks1 LookingForSnacks2 LookingForSnacks3 LookingForSnacks4 MakeCoffee
        MakingChildrenBed MakingChildrenBedByPlan MakingChildrenBrushTeeth MoveToTheLeft MoveToTheRight MowingLawn MowTile NappingCouchByPlan
        NappingCouchOrient NPCBuildBasicCabin-Done NPCBuildCactus_NE-Done NPCBuildCactus_SEDone NPCBuildCactus_W-Done NPCBuildCafeteria-Done
        NPCBuildCommunityRoom-Done NPCBuildCozyBedroom-Done NPCBuildDeluxeBedroom-Done NPCBuildFCactus_NW-Done NPCBuildFlowerBed_NE-Done
        NPCBuildFlowerBed_NW-Done NPCBuildFlowerBed_SE-Done NPCBuildFlowerBed_W-Done NPCBuildFlowerGarden1-Done NPCBuildFlowerGarden2-Done
        NPCBuildGym-Done NPCBuildHauntedCabin-Done NPCBuildJacuzzi-Done NPCBuildLuxuryBedroom-Done NPCBuildModernCabin-Done NPCBuildPath-Done
        NPCBuildPath-Stone-Done NPCBuildPathGolden-Done NPCBuildPatio-Done NPCBuildRm10-Bath-Done NPCBuildRm10-Done NPCBuildRm10-Spa-Done
        NPCBuildRm10-Split-Done NPCBuildRm10-Work-Done NPCBuildRm11-Done NPCBuildRm11Deluxe-Done NPCBuildRm11Sm-Done NPCBuildRm12-Done
        NPCBuildRm12Med-Done NPCBuildRm12Sm-Done NPCBuildRm4-Done NPCBuildRm5-Done NPCBuildRm5BR-Done NPCBuildRm5WS-Done NPCBuildRm6-Done
        NPCBuildRm7-Done NPCBuildRm7BR-Done NPCBuildRm7MS-Done NPCBuildRm8-Bath-Done NPCBuildRm8-Done NPCBuildRm9-Done NPCBuildRm9-Round-Done
        NPCBuildRm9-Work-Done NPCBuildRockGarden1-Done NPCBuildRockGarden2-Done NPCBuildRusticCabin-Done NPCBuildStorageShed-Done
        NPCBuildSuite-Done NPCBuildWelcomingBedroom-Done OhOrChildrensGiggle OrganizingClosetByPlan PachinkoByPlan
        PeepChooseWorkStationTeenHomework PeepChooseWorkStationTeenOnlineExam PeepChooseWorkStationTeenStudy PetBrush PetMedicine PetSoap
        PetTreat PickupAnimObject PinballByPlan PingpongDispatch PlanToBuildLoop PlayingBoardGame PlayingBoardGameDispatch
        PlayingBoardGameFindSeat PlayingBoardGameLoop PlayingDrums PlayingFoosball PlayingGuitar PlayingMommy PlayingPachinkoDirection
        PlayingPiano PlayingPinballGames PlayingPingpong PlayingPooltable PlayingPooltableOrient PlayInGrassGo PlayingVideoGame PlayInPool
        PlayOnPlayStructure PlayOnPlayStructureSlide PlayOnPlayStructureTeleportTop PlayOnPlayStructureUpper PlayPingpong PlayWithPetOnGround
        PlumbingRepairDispatch PokingPlants PreparingDrinksByPlan PreparingPicnicByPlan RainInABottle ReadingMagazineByPlan
        ReadingNewspaperByPlan RemoveTrashMaid RemoveWeedGardener RoomDonePopup RunningOnTreadmill RunningTreadmillByPlan
        SearchForMysteryObjectAdultBed SearchForMysteryObjectBookCase SearchForMysteryObjectCouch SearchForMysteryObjectKidsBed
        SearchForMysteryObjectOrient SellOnEbay SellOnEbay-2 SetAquariumFurn SetBarFurn SetBirthdayBalloons SetBirthdayCake SetBirthdayPresents
        SetBookCaseFurn SetCarousel SetClock SetDreidel SetDryerBroken SetDryingRack SetGlassOfEggnog SetIroningBoardFurn SetKidsToysFurn
        SetLaundryDryerFurn SetLaundryWasherFurn SetMenorah SetObjectToAdultBedFurn SetObjectToBarFurn SetObjectToBathroomTowelsFurn
        SetObjectToBookCaseFurn SetObjectToCoffeeTable SetObjectToCouchFurn SetObjectToCredenza SetObjectToCurtain SetObjectToDeskFurn
        SetObjectToDresserFurn SetObjectToKidsBedFurn SetObjectToNightStand SetObjectToTrainTableFurn SetPachinko SetPaintingFurn SetPatioChairs
        SetPatioUmbrella SetPinballFurn SetPlasticCastle SetPool SetSantasCookies SetSlotMachine SetTelescope SetTent SetWallClock
        SetWasherBroken SetXmasFigurineKnickKnacks SetXmasHouseDecorations SetXmasTree SetYogaStuff ShouldSellCollectible ShowingBabyGarden
        ShowingBabyTowsByPlan ShreddingDocs SickChildMopingBathroom SickChildMopingRoom5 SickChildMopingRoom7 SleepByPlan SlotsByPlan
        SnowInABottle SplashingPool Studying StudyingInBedDispatch StudyingInBedDispatchByPlan StudyingInHammock StudyingInHammockByPlan
        StudyingInKitchen StudyingInKitchenByPlan StudyingOnPatio StudyingOnPatioByPlan SunbathingLink SunInABottle SweepingFloorByPlan
        SwimmingPoolByPlan SwitchBaby SwitchingLightsOnOff TakingOutKitchenTrash TakingOutResortTrash TeachingFirstWords TearingBook
        TechFixBRSink TechFixCableFindTV TechFixingBugs TechFixingCable TechFixingCloggedBathroom TechFixingInternet TechFixShower TechFixToilet
        TellStory ThinkingAboutWorkWorkroomFind ThrowingClothes ThrowingClothesOrient ToyDrumForKids ToyDrumForKidsByPlan ToyHugePlushBear
        ToyHugePlushBearOrient ToyLargePlasticPlayCar ToySmallKitchenForKidsBear ToyTrainByPlan ToyTrampoline ToyTrampolineFall TrampolineByPlan
        TutoringKid UseIroningBoard UseTelescope UseTelescopeForISS UsingWarmTowelByPlan VideoGamesBed VIPInsideTent VIPLawnChairs VIPLounge
        VIPPushUps VIPYogaMats WaitDirection WarmingHandsByPlan WasherCheck WashingHairByPlan WatchFireworks WatchingFirePlaceOrient
        WatchingNightSky WatchingRain WaterBed WateringFlowerBedNE WateringFlowerBedNW WateringFlowerBedSE WateringFlowerBedW
        WishingForBathroomStuff WishingForBedroomStuff WishingForChildrenStuff WishingForFixedRoom WorkAnyWorkshop WorkAnyWorkshop2
        WorkAnyWorkshop8 WorkingOnHobby WorkingOnHobby2 WorkingOnHobbyByPlan WorkoutTreadmill WorkshopSit WriteResortEventEmail
        """;
}
