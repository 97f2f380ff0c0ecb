using Game.Tests.Stores;
using Heritage;

namespace Game.Tests.Family;

public sealed class FameBonusTests : ShoppingTest
{
    [Theory]
    [InlineData(0, 2)]
    [InlineData(1, 2)]
    [InlineData(2, 4)]
    [InlineData(3, 0)] // no value for this fame
    public void A_bonus_takes_the_value_at_the_fame_rounded_half_to_even(int fame, int value)
    {
        var effect = new FameEffect { EffectTiers = { [0] = 1.5f, [1] = 2.5f, [2] = 3.5f } };
        IAppliedBonus maid = HeritageBonusManager.Instance.IAppliedBonusTypes.Single(bonus => bonus.SubTypeID == "Bonus_MaidSalary");

        maid.Activate(new Career { Fame = fame }, Mother, effect);

        Assert.Equal(value, VillagerManager.Instance.abi.amountOfAdditionalMaidSalary);
    }
}
