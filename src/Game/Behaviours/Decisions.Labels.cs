public static partial class Decisions
{
    /// <summary>Every label that plans may use, including those that aren't implemented yet.</summary>
    private const string Labels =
        """
        AdjustingClockByDirection AdmireSelfAnyBathroom AdmireSelfDirection AdmiringPet AdmiringSelf AdmiringStuff AdmiringTools
        AdoresNewFurniture AdultsFillInHole AerobicsByPlan AerobicsTVFind AllPeepsCelebratingBirthday AngryPeep ApplianceRepairDispatch
        ApplyDeoAnyBathroom ApplyDeoDirection BathroomCheckOccupied BathroomDrinkWater BathroomDrinkWaterDirection BathroomGroomingDirection
        BathroomGroomingShaveMakeup BathroomGroomShaveMakeupDirection BathroomGroomShaveMakeupFinal BathroomGroomShaveMakeupSetLabel BBQing
        BBQingByPlan BeingDead BeingDeadOrient BeingTickeled Bored BrushHairAnyBathroom BrushHairDirection BrushTeeth BrushTeethDirection
        BubbleMaker BuyingDiapers CallingChildrenToBed CallingChildrenToEatOvalTable CallingChildrenToEatRectTable CallingChildrenToRead
        CelebratePet CelebratingBaby CelebratingBirthday CelebratingMarriage CelebratingWorkshop ChaiseLongDirection
        ChanceOfCareerSuccessKitchen ChanceOfCareerSuccessOffice ChangingDiapers ChaseFootprints ChasingAfterPet ChattingOnline CheckAdults
        CheckBookShelfFurnStudying CheckDeskFurnStudying CheckGarbageFull CheckingFurnitureMagazineCouch CheckingFurnitureMagazineFurnCheck
        CheckingOutfit CheckingWeather CheckKitchenBooksFurnStudying CheckPaintingType CheckPet CheckResortGarbageFull
        ChildrenPlayAtKidsTable ChildrenPlayOffice ChildrenPlayWorkman ChildrenPlayWorkmanRedToolbox ChildrenPlayWorkmanToolWall2
        ChildrenPlayWorkmanToolWallS1 ChildrenPlayWorkmanToolWallS2 CleaningBBQByPlan CleanTerrarium CleanUpMeal CleanUpMealWithSupplies
        ClosePlanRoomBathroomDoor Collectable-plan ComputerRepair ConnectWithPet CookieCrumbsSofa CuriousAbout Dance DanceGiggles
        DancingRadioByPlan DaydreamingByPlan DaydreamingCouch DaydreamingCouchOrient DeluxePetSoap DeluxePetTreat DeployWeedBomb
        DeployWeedBomb-0 DoBabyExchange DrawingOnEasel DrawingOnWall DreamingOfWendmoor DrinkAtPatioByPlan DrinkAtPatioChair
        DryingFeetByPlan DryingHairByPlan Dusting DustingFurniture EatAtPicnicByPlan EatAtPicnicTable EatingABurger EatTheCrumbs
        ElectronicScreenTable Evict ExaminesCandlesByPlan ExitPool FamilyDiscussion FamilyFitTV FamilyFitTVExercise FeedingTheFishByPlan
        FeelingDepressed FeelingVerySick FeelingVerySickBedOrient FindBathroomTowel FindBookShelf FinishedBehaviour FixAntsAdvanceState
        FixBrokenDryer FixBrokenWasher FixCableAdvanceState FixingBRoomSinkAdvanceState FixingBRoomSinkMalfunctionCheck
        FixingBRoomSinkMalfunctionDirection FixingBRoomSinkMalfunctionFind FixingBRoomSinkPlanToFix FixingCloggedBathroomsAdvanceState
        FixingComputerAdvanceState FixingComputerSetWaypoint FixingFindExtinguisher FixingFridgeAdvanceState FixingInternetAdvanceState
        FixingKitchenSinkAdvanceState FixingKitchenSinkPlanToFix FixingLaundryFireStateCheck FixingShowerAdvanceState
        FixingShowerMalfunctionCheck FixingShowerMalfunctionFind FixingShowerPlanToFix FixingStoveAdvanceState FixingStoveStateCheck
        FixingToiletAdvanceState FixingToiletMalfunctionCheck FixingToiletMalfunctionFind FixingToiletPlanToFix FlossingAnyBathroom
        FlossingDirection FogInABottle FreakOutBathroomSinkLeak FreakOutCableDown FreakOutCloggedBathroom FreakOutLaundryFire
        FreakOutShowerLeak FreakOutToiletLeak FreakOutWasherFire FT-Generic-SitPicnicTable GardenerMow GardeningService Gargle
        GargleDirection GeneralBathroom GettingMassage GettingOutOfRain GettingSomeAir GGCollectionCabinet GGDigInGround GGFlickerLights
        GGFlickerLightsA GGFlickerLightsB GGKitchenCab GGOfficeBook GGPlacedBar GGPlacedBed GGPlacedBookshelf GGPlacedCouch GGPlacedDresser
        GGPlacedNightstand GGPlacedPool GGPlacedToy GGPlayInBRRoom GGPlayInDining GGPlayInLiving GGPlayInOffice GGPlayInPaired GGPlayInSplit
        GGPlayInTLRoom GGSleepingChild GGSleepingChildOrient GhostGirlPlaying GiggleIfChild GiggleParty GoInHouse1 GoInHouse2 GotoAnimObject
        GoToFavoriteWorkstation GoToWorkshopSeat HammockDirection HasFirePit HauntingHouse HaveBreakfast HavingAMeal HavingAMealByPlan
        HavingAMealDispatch HavingAMealKitchen HavingAMealMarbleTable HavingAMealOval HavingAMealRect HavingTantrum HeatUpFood
        HidingUnderBed HuntMosquito Idle IroningShirt IroningShirt1 IroningShirtByPlan IsDreidelFree JumpingStairs JumpOnBed JumpOnBedByPlan
        KidBreakingTreeDecor KidBreakingTreeDecorOrient KidExaminesCandles KidExaminesCandlesAdultCheck KidExaminesCandlesOrient
        KidsCheckXmasStockings KidsCheckXmasStockingsOrient KidsCheckXmasStockingsOrient2 KidsDigAHoleWeather KidSpaz KidsPlayWithToyPlane
        KidsPlayWithToys KidStealsSantasCookies KidStealsSantasCookiesAdultCheck KidStealsSantasCookiesAdultOrient
        KidStealsSantasCookiesOrient LampDispatch LeavingHouseForSchool LeftHouse LieInHammockNoLeadIn LieOnChaise LieOnChaiseByPlan
        LieOnChaiseDirection LieOnChaiseWeatherCheck ListenStory ListenToRadioByPlan LookingAtHouse LookingForAdult LookingForAttention
        LookingForBugs LookingForLaundry LookingForSnacks1 LookingForSnacks2 LookingForSnacks3 LookingForSnacks4 LookingForSnacksDispatch
        LookingPicturesCouch LookingPicturesFurnCheck MakeCoffee MakingAdultBed MakingChildrenBed MakingChildrenBedByPlan
        MakingChildrenBrushTeeth MaybeDoLaundry MoveToTheLeft MoveToTheRight MowingLawn MowTile NappingCouch NappingCouchByPlan
        NappingCouchOrient NoLongerDoingLaundry NotFeelingWell NPCBuildBasicCabin-Done NPCBuildCactus_NE-Done NPCBuildCactus_SEDone
        NPCBuildCactus_W-Done NPCBuildCafeteria-Done NPCBuildCommunityRoom-Done NPCBuildCozyBedroom-Done NPCBuildDeluxeBedroom-Done
        NPCBuildFCactus_NW-Done NPCBuildFlowerBed_NE-Done NPCBuildFlowerBed_NW-Done NPCBuildFlowerBed_SE-Done NPCBuildFlowerBed_W-Done
        NPCBuildFlowerGarden1-Done NPCBuildFlowerGarden2-Done NPCBuildGym-Done NPCBuildHauntedCabin-Done NPCBuildJacuzzi-Done
        NPCBuildLuxuryBedroom-Done NPCBuildModernCabin-Done NPCBuildPath-Done NPCBuildPath-Stone-Done NPCBuildPathGolden-Done
        NPCBuildPatio-Done NPCBuildRm10-Bath-Done NPCBuildRm10-Done NPCBuildRm10-Spa-Done NPCBuildRm10-Split-Done NPCBuildRm10-Work-Done
        NPCBuildRm11-Done NPCBuildRm11Deluxe-Done NPCBuildRm11Sm-Done NPCBuildRm12-Done NPCBuildRm12Med-Done NPCBuildRm12Sm-Done
        NPCBuildRm4-Done NPCBuildRm5-Done NPCBuildRm5BR-Done NPCBuildRm5WS-Done NPCBuildRm6-Done NPCBuildRm7-Done NPCBuildRm7BR-Done
        NPCBuildRm7MS-Done NPCBuildRm8-Bath-Done NPCBuildRm8-Done NPCBuildRm9-Done NPCBuildRm9-Round-Done NPCBuildRm9-Work-Done
        NPCBuildRockGarden1-Done NPCBuildRockGarden2-Done NPCBuildRusticCabin-Done NPCBuildStorageShed-Done NPCBuildSuite-Done
        NPCBuildWelcomingBedroom-Done OhOrChildrensGiggle OrganizingBedroomCloset OrganizingClosetByPlan OrganizingTools PachinkoByPlan
        PeepChooseWorkStation PeepChooseWorkStationBrowsing PeepChooseWorkStationCheckingFurniture PeepChooseWorkStationReading
        PeepChooseWorkStationTeenHomework PeepChooseWorkStationTeenOnlineExam PeepChooseWorkStationTeenStudy PeepChooseWorkStationWriting
        PeepKitchenUpgradeCheck PeepOfficeUpgradeCheck PeepPoop PeepSnackFoodCheck PetBrush PetMedicine PetSoap PetTreat PickupAnimObject
        PinballByPlan PingpongDispatch PlanToBuildLoop PlayingBoardGame PlayingBoardGameDispatch PlayingBoardGameFindSeat
        PlayingBoardGameLoop PlayingDrums PlayingFoosball PlayingGuitar PlayingInToilet PlayingMommy PlayingPachinkoDirection PlayingPiano
        PlayingPinballGames PlayingPingpong PlayingPooltable PlayingPooltableOrient PlayInGrassGo PlayingVideoGame PlayInPool
        PlayOnPlayStructure PlayOnPlayStructureSlide PlayOnPlayStructureTeleportTop PlayOnPlayStructureUpper PlayPingpong
        PlayWithPetOnGround PlumbingRepairDispatch PokingPlants Polishing PoppingPimple PoppingPimpleDirection Pre-PlayingInToilet
        PreparingAMeal3 PreparingAMeal4 PreparingAMealMarbleTable PreparingAMealOvalTable PreparingAMealPicnicTable PreparingAMealRectTable
        PreparingDrinksByPlan PreparingMeal PreparingMealActivateProp PreparingMealEnd PreparingPicnicByPlan PreparingPicnicEnd
        PutAwaySockPile PutAwaySocksDryer PutAwaySocksWashingOneAtATime
        PutDownSideDish PuttingAwayGroceries PuttingAwayPetFood PuttingAwayShirts
        PuttingAwayShirts2 PuttingAwaySocks PuttingEyedrops PuttingEyedropsDirection RadioCheck RainInABottle ReadingBook
        ReadingMagazineByPlan ReadingNewspaper ReadingNewspaperByPlan ReadingNewspaperGo ReadMagazine RemoveTrashMaid RemoveWeedGardener
        RemovingInsectBathroom RestingBody RockHoundCheck RoomDonePopup RunningOnTreadmill RunningTreadmillByPlan Sandbox
        SearchForMysteryObjectAdultBed SearchForMysteryObjectBookCase SearchForMysteryObjectCouch SearchForMysteryObjectKidsBed
        SearchForMysteryObjectOrient SellOnEbay SellOnEbay-2 SetAquariumFurn SetBarFurn SetBBQ SetBirthdayBalloons SetBirthdayCake
        SetBirthdayPresents SetBookCaseFurn SetCarousel SetCleaningSuppliesFurn SetClock SetDreidel SetDryerBroken SetDryingRack
        SetGlassOfEggnog SetHotTub SetIroningBoardFurn SetKidsToysFurn SetLaundryDryerFurn SetLaundryWasherFurn SetMenorah
        SetObjectToAdultBedFurn SetObjectToBarFurn SetObjectToBathroomTowelsFurn SetObjectToBookCaseFurn SetObjectToCoffeeTable
        SetObjectToCouchFurn SetObjectToCredenza SetObjectToCurtain SetObjectToDeskFurn SetObjectToDresserFurn SetObjectToKidsBedFurn
        SetObjectToLaundryDetergent SetObjectToNightStand SetObjectToTrainTableFurn SetPachinko SetPaintingFurn SetPatioChairs
        SetPatioUmbrella SetPicnicTable SetPinballFurn SetPlasticCastle SetPool SetRoomMiniSpa SetRoomSpa SetSantasCookies SetSlotMachine
        SetTelescope SetTent SetToClosestDryingRack SetToClosestWasher SetTreadmillFurn SetWallClock SetWasherBroken
        SetXmasFigurineKnickKnacks SetXmasHouseDecorations SetXmasTree SetYogaStuff ShakeHead ShouldSellCollectible Shower ShowingBabyGarden
        ShowingBabyTowsByPlan ShreddingDocs SickChildMopingBathroom SickChildMopingRoom5 SickChildMopingRoom7 SleepAdult SleepByPlan
        SleepKids SlotsByPlan SnowInABottle Sock-plan SockRemove SortingMail SplashingPool Studying StudyingInBedDispatch
        StudyingInBedDispatchByPlan StudyingInHammock StudyingInHammockByPlan StudyingInKitchen StudyingInKitchenByPlan StudyingOnPatio
        StudyingOnPatioByPlan Sub-DepressedBehaviors-2 Sub-Dusting-6 Sub-FeelingVerySick-CantFindFurn Sub-LookingAtHouse-1
        Sub-LookingAtHouse-3 Sub-PuttingAwaySocks Sub-UseIroningBoard-0 SubDustingBook SubDustingFindBothFurn SubReadMagazine1
        SubReadMagazine2 SunbathingLink SunInABottle SweepingFloor SweepingFloor2 SweepingFloorByPlan SwimmingPoolByPlan SwitchBaby
        SwitchingLightsOnOff SymptomLung TakingOutKitchenTrash TakeParkBench TakeSunbed TakingOutResortTrash TeachingFirstWords TearingBook
        TechFixBRSink
        TechFixCableFindTV TechFixingBugs TechFixingCable TechFixingCloggedBathroom TechFixingInternet TechFixShower TechFixToilet TellStory
        ThinkingAboutWorkWorkroomFind ThrowingClothes ThrowingClothesOrient Tickeling ToothbrushCheck ToyDrumForKids ToyDrumForKidsByPlan
        ToyHugePlushBear ToyHugePlushBearOrient ToyLargePlasticPlayCar ToySmallKitchenForKidsBear ToyTrainByPlan ToyTrampoline
        ToyTrampolineFall TrampolineByPlan TryingToRemember TurnOffShower TurnOffTV TutoringKid UseChair UseCouch UseDryingRack
        UseIroningBoard UseTelescope UseTelescopeForISS UsingWarmTowel UsingWarmTowelByPlan Vacuuming VideoGamesBed VideoGamesBedExperience
        VIPInsideTent VIPLawnChairs VIPLounge VIPPushUps VIPYogaMats WaitDirection WarmingHands WarmingHandsByPlan WashClothes
        WashClothes-Dryer WasherCheck WashHairAnyBathroom WashHairDirection WashHandsDirection WashingFeet WashingHairByPlan
        WashingInBathroomDirection WashingInBathroomSink WatchFireworks WatchingFirePlace WatchingFirePlaceOrient WatchingNightSky
        WatchingRain WatchMovie WatchTVCouchCheck WatchTVDispatchFindTV WaterBed WaterBedExperience WateringFlowerBedNE WateringFlowerBedNW
        WateringFlowerBedSE WateringFlowerBedW WeighingSelf WeighingSelfOrient WishingForBathroomStuff WishingForBedroomStuff
        WishingForChildrenStuff WishingForFixedRoom WishingForPorch WishingForSecondBathroom WorkAnyWorkshop WorkAnyWorkshop2
        WorkAnyWorkshop8 WorkingOnHobby WorkingOnHobby2 WorkingOnHobbyByPlan WorkingOut WorkKitchenDispatch WorkoutTreadmill WorkshopSit
        WriteResortEventEmail WritingMemoirs PlayingInToiletEnd ToiletCheckPoop
        """;
}
