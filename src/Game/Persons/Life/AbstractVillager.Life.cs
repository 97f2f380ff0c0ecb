using Engine;
using Hearthvale.Character;

// From the first frame to the last.
public abstract partial class AbstractVillager
{
    public abstract AbstractAnimationController AnimationController { get; }

    public override bool SubUpdateLoop => true;

    public override void SubUpdate() => SetScale();

    /// <summary>Its state stands in its own record, not among those of objects.</summary>
    public override void LoadInteractiveObjectSave(string id)
    {
    }

    public override void Save() => SaveRequested |= !IsDummy;

    /// <summary>Sizes the figure by age.</summary>
    public abstract void SetScale();

    /// <summary>One frame of life.</summary>
    public virtual void TimedUpdate()
    {
    }

    /// <summary>Starts somebody who lives.</summary>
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

    /// <summary>Starts somebody who is only shown.</summary>
    public abstract void DummyInit();

    protected override void OnStart() => AnimationController.Init(this);
}
