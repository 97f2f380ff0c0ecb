/// <summary>Tuning values that are compiled in and never change while the game runs.</summary>
public static partial class GameSettings
{
    public const int chanceOfBirds = 8;
    public const int dailyCheckInterval = 360;

    /// <summary>Percent.</summary>
    public const int chanceOfListeningStory = 25;
    public const int chanceOfMatingWhileHungry = 33;

    public const int gameSpeedPaused = 999;
    public const int gameSpeedSlow = 20;

    /// <summary>Divides elapsed minutes where an age or a life event is judged.</summary>
    public const int gameSpeedNorm = 10;
    public const int gameSpeedFast = 5;

    public const int SecondsPerHour = 1800;
    public const int HoursPerDay = 16;
    public const int HoursUntilAdult = 144;
    public const int HoursUntilElderly = 816;
    public const int HoursUntilMortal = 1152;
    public const int MaxHoursOldAge = 336;

    /// <summary>Per thousand.</summary>
    public const int chanceOfElderlyDisease = 14;
    public const int corpseDecayTime = 240;

    /// <summary>Hours between island events.</summary>
    public const int normalCrisisHours = 8;

    /// <summary>Below this fertility the doctor gives a warning.</summary>
    public const int doctorsFertilityWarning = 35;
    public const int foodClubDelivery = 500;

    public const int crawlSpeed = 20;
    public const int walkSpeed = 50;
    public const int runSpeed = 75;
    public const int sprintSpeed = 150;
    public const int villagerGravity = 3;

    /// <summary>A game year is two real hours.</summary>
    public const float gameYearToRealSeconds = 7200;
    public const float realSecondsToGameYear = 1f / 7200;
    public const float gameMonthToRealSeconds = 600;
    public const float realSecondsToGameMonth = 1f / 600;

    /// <summary>Records per save batch.</summary>
    public const int PetSaveBatchCount = 5;

    /// <summary>Records per save batch, for persons, objects, reports and inventory.</summary>
    public const int villagerSaveBatchCount = 5;

    /// <summary>The largest household.</summary>
    public const int villagerSize = 20;

    /// <summary>Loading tips, numbered from 1.</summary>
    public const int tipsCount = 60;

    public const float moneyStartingBalance = 100;
    public const int moneyMaxBalance = 2000000000;
    public const int coinsPerBuck = 500;
    public const float moneyInterestRate = 0.01f;

    /// <summary>What one broker upgrade adds to the interest rate.</summary>
    public const float moneyInterestRateBump = 0.02f;
    public const float maxInterestRate = 0.11f;

    public const int villagerMaxTempWorkers = 80;
    public const int reaquisitionFrequency = 10;

    /// <summary>Workers who come for one building plan.</summary>
    public const int constructionWorkerCount = 5;

    public const int maxPeepsOnFurniture = 8;
    public const int furnitureCapacity = 512;

    public const int maxLikes = 3;
    public const int maxInititalLikes = 2;
    public const int chanceOfLikingSomething = 25;
    public const int maxDislikes = 3;
    public const int maxInitialDislikes = 2;
    public const int chanceOfDislikingSomething = 25;

    public const int maxChildren = 12;
    public const int maxPets = 5;

    /// <summary>Length of the family tree.</summary>
    public const int maxGenerations = 30;
}
