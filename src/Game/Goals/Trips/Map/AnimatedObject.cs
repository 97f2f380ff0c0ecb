using System.Collections;
using Engine;

/// <summary>Something that turns up on a trip for a moment, such as a fox, and goes away when somebody comes near.</summary>
public sealed class AnimatedObject : InteractiveObject
{
    private const float GoneAfter = 10;

    /// <summary>Seconds until it leaves by itself, in case nobody gets there.</summary>
    private const float LongestVisit = 120;

    /// <summary>Makes one available to plans under the name of its look.</summary>
    public static void Register(string look) => BuiltInAssets.Register(look, new ObjectTemplate(look, () =>
    {
        var owner = new SceneObject(look);
        var thing = (AnimatedObject)owner.Add(new AnimatedObject { identifier = look, autoSetZOnAwake = true });
        if (SceneCatalog.FindLook(look) is { } design)
            ObjectParts.AddLook(thing, design);
        return owner;
    }));

    /// <summary>Shows it, at rest.</summary>
    public void Init()
    {
        ShowParts(isShown: true);
        TripMotion.Show(this, isActive: false);
    }

    public void Hide() => ShowParts(isShown: false);

    public override void TurnOn()
    {
        TripMotion.Show(this, isActive: true);
        PlaySound("Rustle", ignoreLoc: false);
        Disappear();
    }

    public override void TurnOff() => Destroy(Owner);

    public void Disappear() => StartRoutine(LeaveAfter(GoneAfter));

    protected override void OnStart()
    {
        base.OnStart();
        StartRoutine(LeaveAfter(LongestVisit));
    }

    private IEnumerator LeaveAfter(float seconds)
    {
        yield return Wait.For(seconds);
        TurnOff();
    }

    private void ShowParts(bool isShown)
    {
        foreach (Transform part in Transform.Children)
            part.Owner.SetActive(isShown);
    }
}
