namespace Backend;

public enum StorageTrouble
{
    DiskFull,
    ReadOnly,

    /// <summary>Another program holds the database.</summary>
    Locked,

    /// <summary>The game is running twice.</summary>
    OpenElsewhere,

    /// <summary>The disk reports errors.</summary>
    DiskError,

    /// <summary>The database has a layout that this version doesn't know. It is left untouched.</summary>
    FromNewerGame,

    /// <summary>The database can't be read. It has been set aside, and the player has to choose how to go on.</summary>
    Damaged,

    /// <summary>The device's clock was far ahead and has been corrected. The player has to choose whether that time has passed.</summary>
    ClockWasAhead,
}
