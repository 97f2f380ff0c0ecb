namespace Hearthvale.Character;

/// <content>Dressing stand-in figures, such as those for portraits.</content>
public sealed partial class PeepAnimationController
{
    /// <summary>Gives the figure a person's appearance at the given age.</summary>
    /// <param name="age">In age slices.</param>
    public void Dress(int bodySkinId, int headSkinId, float skinTone, int age, VillagerGender gender)
    {
        PeepAppearanceController look = Owner.Get<PeepAppearanceController>()!;
        look.SetSkin(bodySkinId, headSkinId, skinTone, gender);
        VillagerInfo.AgeData data = VillagerInfo.GetAgeData();
        int years = data.YearsOf(age);
        look.HairGreyness = years >= data.ageElderly - data.greyHairOnsetOffset ? data.amountOfHairGreynessForElderly : 0;
        GrowTo(years);
    }
}
