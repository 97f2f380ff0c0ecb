/// <summary>The scenes that a screen of the game can own.</summary>
public enum GameScenes
{
    NONE = -1,
    LOADING = 0,
    MENU = 1,
    MAP = 2,
    GAME = 3,
    FAMILYTRIP = 4,
    HOUSE2 = 5,
}
