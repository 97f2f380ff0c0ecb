internal static class CareerIcons
{
    public static string Of(CareerType career) => career switch
    {
        CareerType.kitchen => "career-Kitchen",
        CareerType.office => "career-Office",
        CareerType.workshop => "career-WorkShop",
        _ => "career-none",
    };
}
