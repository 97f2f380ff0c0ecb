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
    Profile,
    RemoveUserData,
    WriteUserData,
    Script,
    Checkpoint,
    KeepUnreadable,
    OfferCopy,
}
