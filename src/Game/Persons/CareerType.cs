public enum CareerType
{
    none = 0,
    kitchen = 1,
    office = 2,
    workshop = 3,
}
