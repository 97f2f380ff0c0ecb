using System.Collections;
using Engine;

/// <summary>Something that turns up on a trip for a moment, such as a fox, and goes away when somebody comes near.</summary>
public sealed class AnimatedObject : InteractiveObject
{
    private const float GoneAfter = 10;

    /// <summary>Seconds until it leaves by itself, in case nobody gets there.</summary>
    private const float LongestVisit = 120;

    /// <summary>What vanishes <see cref="_delay"/> seconds after it was startled.</summary>
    private SceneObject? _dissapearSpriteWhenTriggered;
    private float _delay;
    private string _soundEffect = "";

    /// <summary>Makes one available to plans under the name of its look.</summary>
    public static void Register(string look) => BuiltInAssets.Register(look, new ObjectTemplate(look, () =>
    {
        var owner = new SceneObject(look);
        var thing = new AnimatedObject { identifier = look, autoSetZOnAwake = true, _delay = 2.5f, _soundEffect = "Rustle" };
        owner.Add(thing);
        if (SceneCatalog.FindLook(look) is { } design)
            thing._dissapearSpriteWhenTriggered = ObjectParts.AddLook(thing, design).Holder;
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
        StartRoutine(Vanish());
        Disappear();
    }

    public override void TurnOff() => Destroy(Owner);

    public void Disappear() => StartRoutine(LeaveAfter(GoneAfter));

    protected override void OnStart()
    {
        base.OnStart();
        StartRoutine(LeaveAfter(LongestVisit));
    }

    private IEnumerator Vanish()
    {
        yield return Wait.For(_delay);
        _dissapearSpriteWhenTriggered?.SetActive(false);
        PlaySound(_soundEffect, ignoreLoc: false);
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
