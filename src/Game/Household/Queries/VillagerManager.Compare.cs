using Engine;

public partial class VillagerManager
{
    /// <summary>Logs a comparison of two records.</summary>
    public static void CompareStatus(VillagerSave a, VillagerSave b)
    {
        Compare("name", status => status.FirstName);
        Compare("age", status => status.age);
        Compare("unique id", status => status.uniqueId);
        Compare("id", status => status.id);
        Compare("texture id", status => status.textureGuid);
        Compare("left home", status => status.leftHome);
        Compare("left home reason", status => status.leftHomeReason);
        Compare("career", status => status.career.careerObject.id);

        void Compare(string what, Func<VillagerSave, object?> read) => Log.Error($"{what} {read(a)} {read(b)}");
    }
}
