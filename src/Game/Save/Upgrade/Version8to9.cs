/// <summary>Replaces removed heads.</summary>
internal sealed class Version8to9 : LooksUpgrade
{
    public override int Version => 8;

    protected override void Fix(VillagerSave person) => person.headSkinId = HeadFor(person.gender, person.headSkinId, person.bodySkinId);

    protected override void Fix(VillagerRecord record) => record.headSkin = HeadFor(record.gender, record.headSkin, record.torsoSkin);

    // The same rule for saves and family tree records, so that they still match.
    private static int HeadFor(VillagerGender gender, int head, int body) => (gender, head) switch
    {
        (VillagerGender.male, 29) => 25,
        (VillagerGender.male, 30 or 31) => 24,
        (VillagerGender.female, 30) => 11,
        (VillagerGender.female, 31) => body,
        _ => head,
    };
}
