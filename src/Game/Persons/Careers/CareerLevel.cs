public enum CareerLevel
{
    level1 = 0,
    level2 = 1,
    level3 = 2,
    level4 = 3,
    level5 = 4,
    level6 = 5,
    level7 = 6,
    level8 = 7,
    maxLevels = 8,
    none = 255,
}
