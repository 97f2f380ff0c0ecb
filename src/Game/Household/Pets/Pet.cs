using System.Numerics;
using Engine;

/// <summary>One pet of the household.</summary>
public partial class Pet : AbstractVillager
{
    private PetSave _status = new();

    /// <summary>How its breed grows.</summary>
    public SimLoopInfo.PetAgeData AgeData { get; private set; } = new();

    public override ISaveData? SaveData => _status;

    public PetSave GetStatus() => _status;

    public override string Identifier => $"Pet_{ID:D3}";

    public override string ObjectType => "Pet";

    public PetType Type => _status.Type;

    public PetGender Gender => _status.Gender;

    public string Breed => _status.Breed ?? "";

    public bool IsAdult => DisplayAge() >= AgeData.AgeAdult;

    public bool IsSenior => DisplayAge() >= AgeData.AgeSenior;

    public override int DisplayAge() => Math.Max(1, Age / Math.Max(1, AgeData.AgeSlices));

    public override int YearsAwayFromHome() =>
        _status.LeftHome ? (Age - _status.LeftHomeAge) / Math.Max(1, AgeData.AgeSlices) : 0;

    public override bool IsSick() => _status.IsSick;

    public void SetIsSick(bool isSick) => _status.IsSick = isSick;

    /// <summary>On the side from which somebody comes, since nobody steps over a pet.</summary>
    public override Vector2 GetStandPoint(AbstractVillager? source)
    {
        Vector2 point = base.GetStandPoint(source);
        return source is null ? point : point with { X = MathF.CopySign(point.X, source.Position.X - Position.X) };
    }

    /// <summary>Gives the pet its record and starts it.</summary>
    /// <param name="dummy">Whether it is a display-only copy.</param>
    public void SetupLoad(PetSave status, bool dummy)
    {
        IsDummy = dummy;
        _status = status;
        if (SimLoopInfo.GetPetAgeData().TryGetValue(Breed, out SimLoopInfo.PetAgeData? ages))
            AgeData = ages;
        else
            Log.Warning($"Pet breed \"{Breed}\" has no age table, using the built-in one");
        if (dummy)
            DummyInit();
        else
            Init();
    }

    public override void ForceSave()
    {
        if (!IsDummy)
            GameSave.Pets.SetObject(_status);
    }
}
