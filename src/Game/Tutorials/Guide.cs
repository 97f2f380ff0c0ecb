namespace Screens;

/// <summary>The old gardener who explains the game.</summary>
internal static class Guide
{
    private const int Overalls = 3, GreyBeard = 9, Years = 70;
    private const float SkinTone = 0.2f;

    /// <param name="height">His height; the picture may show less of him.</param>
    public static StagePicture Show(int pictureWidth, int pictureHeight, float height, string clip)
    {
        var picture = StagePicture.Create(pictureWidth, pictureHeight);
        int age = Years * VillagerInfo.GetAgeData().ageSlices;
        picture.ShowAlone(new PersonLook(VillagerGender.male, Overalls, GreyBeard, SkinTone, age), headroom: 14, height, clip);
        return picture;
    }
}
