/// <summary>Save formats this old can no longer be read.</summary>
internal sealed class Version5to6 : BaseUpgrade
{
    public override int Version => 5;

    public override bool ForceWipe => true;

    public override bool DoUpgrade(Dictionary<string, SaveValue> data) => false;
}

internal sealed class Version7to8 : BaseUpgrade
{
    public override int Version => 7;

    public override bool DoUpgrade(Dictionary<string, SaveValue> data) => true;
}

internal sealed class Version10to11 : BaseUpgrade
{
    public override int Version => 10;

    public override bool DoUpgrade(Dictionary<string, SaveValue> data) => true;
}
