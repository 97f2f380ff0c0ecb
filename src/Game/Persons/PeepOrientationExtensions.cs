public static class PeepOrientationExtensions
{
    public static string LocalizedName(this PeepOrientation orientation) =>
        Utils.FirstLetterToUpper(Utils.Localize(orientation.ToString())) ?? "";
}
