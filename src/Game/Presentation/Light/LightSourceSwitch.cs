namespace Hearthvale.House;

/// <summary>Wall switches of the house.</summary>
public enum LightSourceSwitch
{
    None = 0,
    Kitchen = 1,
    Office = 2,
    Workroom5 = 3,
    Workroom8 = 4,
    Workroom9 = 5,
    Workroom10 = 6,
    All = 7,
}
