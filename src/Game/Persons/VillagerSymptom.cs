/// <summary>
/// Numbers the symptoms in an order that Villager.IsSick depends on for its loop.
/// </summary>
public enum VillagerSymptom
{
    none = -1,
    hiccup = 0,
    throat = 1,
    stomach = 2,
    head = 3,
    lung = 4,
    skin = 5,
    nose = 6,
    maxSymptoms = 7,
}
