namespace Backend;

public enum RequestKind
{
    LoginDevice,
    LoginSocial,
    LinkSocial,
    UnlinkSocial,
    UnlinkDevice,
    Time,
    TitleData,
    Catalog,
    Store,
    PlayerData,
    RemoveUserData,
    WriteUserData,
    Script,
    Checkpoint,
    KeepUnreadable,
    OfferCopy,
}
