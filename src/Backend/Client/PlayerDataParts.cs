namespace Backend;

[Flags]
public enum PlayerDataParts
{
    None = 0,
    UserData = 1,
    Inventory = 2,
    Currencies = 4,
}
