using Engine;

/// <summary>A bathroom's toilet. Its first prop is the closed door.</summary>
public partial class ToiletInterObject : BathroomFixture
{
    private const string ClosedDoor = "ToiletDoorClosed";

    public SceneObject? toiletDoor;
    public StationaryInteractiveObject? toiletDoorInteractiveObject;

    public ToiletInterObject() => hotSpotPlanID = Decide;

    public StationaryInteractiveObject? ToiletDoorInteractiveObject => toiletDoorInteractiveObject;

    /// <param name="door">The door, which is shown open unless the closed-door prop is on.</param>
    public void Hang(StationaryInteractiveObject door)
    {
        toiletDoorInteractiveObject = door;
        toiletDoor = door.Owner;
        door.StandsFor = this;
        if (props is [{ } closed, ..])
            closed.oppositeDecal = door.props.Find(prop => prop.Ref()?.id == "open").Ref()?.Owner;
    }

    public override string DecidePlan(AbstractVillager source, string decision, out string failreason, out string failicon)
    {
        failreason = failicon = "";
        if (source is not Villager person)
            return "";
        if (AnswerTrouble(person) is { } answer)
            return answer;
        person.PoopAnyBathroom();
        return failreason = ArrangedAlready;
    }

    public override void Touched(GameInputControl handler)
    {
        Say(Utils.Localize(Breakdowns.Toilet.IsShownBy(this) ? "ToiletBroken" : "ThisIsToilet"));
        PlaySound("Toilet", ignoreLoc: false);
        if (PropIsActive(ClosedDoor))
        {
            DeactivateProp(ClosedDoor);
            SendOccupantAway();
        }
        else
        {
            ActivateProp(ClosedDoor);
        }
    }
}
