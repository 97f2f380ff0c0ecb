public enum PeepOrientation
{
    Bisexual = 0,
    Straight = 1,
    Gay = 2,
}
