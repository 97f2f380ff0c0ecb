public enum ObjectCollisionType
{
    normal,
    water,
    solid,
}
