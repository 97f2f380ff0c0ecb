using System.Numerics;
using Engine;
using Hearthvale.Character;

public partial class Pet
{
    /// <summary>Set by the object's template.</summary>
    public PetsAnimationController? _petsAnimationController;

    /// <summary>Set by the object's template.</summary>
    public PetGradientMapAssign? _appearanceController;

    /// <summary>Set by the object's template.</summary>
    public PetBreedDataObject? _petBreedDataObject;

    public override AbstractAnimationController AnimationController => _petsAnimationController!;

    public PetGradientMapAssign? AppearancesController => _appearanceController.Ref();

    protected override void OnWake()
    {
        base.OnWake();
        SetUpDecisionDictionary();
        SetupPlanSteps();
    }

    public override void Init()
    {
        base.Init();
        SetScale();
        UpdateAppearance();
        if (!_status.LeavingHome)
            return;
        Log.Info($"{Name} was leaving home when the game ended and is gone now");
        LeftHouse();
    }

    public override void DummyInit()
    {
        UpdateAppearance();
        SetScale();
    }

    public void UpdateAppearance()
    {
        if (AppearancesController is not { } look)
            return;
        look.CoatIndex = _status.CoatPatternId;
        look.BodyColorIndex = _status.BodyGradientId;
        look.CoatColorIndex = _status.CoatGradientId;
    }

    /// <summary>The per-frame update.</summary>
    public override void TimedUpdate()
    {
        if (!Exists(checkLeftHome: true) || Dragging)
            return;
        bool isAlive = IsAlive();
        if (!isAlive && GetCurrentPlanId() != "Pet-BeingDead")
            GiveUp();
        DoPlanLoop();
        if (isAlive)
            AnimationController.SetMoveAndDirection((Position - OldPosition).AsVector2());
        OldPosition = Position;
    }

    public override void SetScale()
    {
        if (_petsAnimationController.Ref() is { } rig)
            rig.Scale = Age < AgeData.AgeAdult * AgeData.AgeSlices ? AgeData.SizeKid
                : Age < AgeData.AgeSenior * AgeData.AgeSlices ? AgeData.SizeAdult
                : AgeData.SizeSenior;
    }

    public override int GetSpeed(string? speed)
    {
        int pace = speed switch
        {
            "crawl" => AgeData.BaseCrawlSpeed,
            "run" => AgeData.BaseRunSpeed,
            "sprint" => AgeData.BaseSprintSpeed,
            _ => AgeData.BaseWalkSpeed,
        };
        float vigour = IsSenior ? AgeData.SpeedSenior : IsAdult ? AgeData.SpeedAdult : 1;
        return (int)MathF.Round(vigour * pace);
    }

    protected override void OnRemoved()
    {
        StopWalking();
        StopSound();
        AssetLoader.ReturnAsset(this);
        EventManager.Game.OnPetUnregistered(this);
        base.OnRemoved();
    }
}
