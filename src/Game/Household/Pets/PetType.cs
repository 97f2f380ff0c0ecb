public enum PetType
{
    Cat = 0,
    Dog = 1,
    Turtle = 2,
    Horse = 3,
    Rodent = 4,
    Arachnid = 5,
    Bird = 6,
    Axolotl = 7,
}
