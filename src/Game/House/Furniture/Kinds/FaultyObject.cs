/// <summary>Furniture that a house malfunction disables. Its prop of the same name shows it.</summary>
public abstract class FaultyObject : PlaceableInteractiveObject
{
    /// <summary>Whether the fault is shown.</summary>
    protected bool IsDown { get; private set; }

    /// <summary>The house prop that represents the malfunction.</summary>
    protected abstract string Fault { get; }

    /// <summary>The plan for using it while it works.</summary>
    protected abstract string Use { get; }

    public override string ObserveMessage => House.PropIsActive(Fault) ? "ObserveBroken" : base.ObserveMessage;

    public override string GetObjectPlan(AbstractVillager villager, out Room? pRoom, out InteractiveObject? pObject)
    {
        pRoom = null;
        pObject = null;
        if (villager is not Villager)
            return "";
        if (House.PropIsActive(Fault))
        {
            SayWhatIsWrong();
            return "ShakeHead";
        }

        pObject = this;
        return Use;
    }

    protected virtual void SayWhatIsWrong()
    {
    }

    protected override void OnFrame()
    {
        bool isDown = House.PropIsActive(Fault);
        if (isDown == IsDown || props.Find(prop => prop?.id == Fault) is not { } sign)
            return;
        IsDown = isDown;
        if (isDown)
            sign.Activate(playSound: true);
        else
            sign.Deactivate(playSound: true);
    }
}

public sealed class LampInteractiveObject : FaultyObject
{
    /// <summary>The house prop that puts out all lamps.</summary>
    public const string PowerCut = "MalfunctionLighting";

    private const string Light = "LampLight";

    public bool electricalDown => IsDown;

    protected override string Fault => PowerCut;

    protected override string Use => "LampDispatch";

    protected override void OnFrame()
    {
        base.OnFrame();
        if (dragging && PropIsActive(Light))
            DeactivateProp(Light);
    }
}

public sealed class TVInteractiveObject : FaultyObject
{
    private bool _showsFilm;

    public bool cableDown => IsDown;

    protected override string Fault => Breakdowns.Cable.Sign;

    protected override string Use => "WatchTVDispatch";

    protected override void OnFrame()
    {
        base.OnFrame();
        if (IsDown)
        {
            ShowFilm(VillagerManager.Instance.villagers.Exists(IsViewer));
            return;
        }

        if (_showsFilm)
            TurnOn();
        _showsFilm = false;
    }

    /// <summary>A film needs no cable: it takes the place of the sign of the outage.</summary>
    private void ShowFilm(bool isOn)
    {
        if (isOn == _showsFilm)
            return;
        _showsFilm = isOn;
        props.Find(prop => prop?.id == Fault)?.Owner.SetActive(!isOn);
        props.OfType<PropTV>().FirstOrDefault()?.ShowSignal(isDown: !isOn);
    }

    protected override void SayWhatIsWrong() =>
        EventManager.Game.OnDealerSay(new StatusReport(Identifier, Utils.Localize(Breakdowns.Cable.Remark), important: true, null));
}
