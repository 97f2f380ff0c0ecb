/// <summary>Replaces removed bodies.</summary>
internal sealed class Version9to10 : LooksUpgrade
{
    private const int GoneBody = 32;

    private static readonly List<int> ValidSkinIds = [1, 3, 9, 13, 16, 20, 21, 27, 28];

    public override int Version => 9;

    public override bool DoUpgrade(Dictionary<string, SaveValue> data)
    {
        Rewrite<AdoptionQueue>(data, ["adoptionQueue"], queue =>
        {
            if (queue.Save is { } child)
                Fix(child);
        });
        return base.DoUpgrade(data);
    }

    protected override void Fix(VillagerSave person) => person.bodySkinId = BodyFor(person.gender, person.bodySkinId);

    protected override void Fix(VillagerRecord record) => record.torsoSkin = BodyFor(record.gender, record.torsoSkin);

    private static int BodyFor(VillagerGender gender, int body) =>
        gender == VillagerGender.male && body == GoneBody ? ValidSkinIds.GetRandom() : body;
}
