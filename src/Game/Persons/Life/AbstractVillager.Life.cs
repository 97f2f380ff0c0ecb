using Engine;
using Hearthvale.Character;

// Life cycle: initialization, update and removal.
public abstract partial class AbstractVillager
{
    public abstract AbstractAnimationController AnimationController { get; }

    public override bool SubUpdateLoop => true;

    public override void SubUpdate() => SetScale();

    /// <summary>Its state is in its own record, not in the object saves.</summary>
    public override void LoadInteractiveObjectSave(string id)
    {
    }

    public override void Save() => ForceSave();

    /// <summary>Sizes the figure by age.</summary>
    public abstract void SetScale();

    /// <summary>The per-frame update.</summary>
    public virtual void TimedUpdate()
    {
    }

    /// <summary>Initializes a simulated person or pet.</summary>
    public virtual void Init()
    {
        Collider = Owner.Get<Collider>();
        InitPosition();
        AnimationController.SetSortingLayer("Default");
        InitAI();
        LoadLikelihood();
        _randomOffset = RandomController.GetFloat(1, 0) / 1000;
        if (!Exists(checkLeftHome: true))
            Owner.SetActive(false);
    }

    /// <summary>Initializes a display-only copy.</summary>
    public abstract void DummyInit();

    protected override void OnStart() => AnimationController.Init(this);
}
