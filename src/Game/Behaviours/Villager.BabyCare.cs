using System.Numerics;
using Engine;
using Tessel.Extensions;

public partial class Villager
{
    /// <summary>From here on two persons first walk to a meeting place.</summary>
    private const float HandOverDistance = 70;

    internal void ChangeDiapers()
    {
        string plan = "Sub-ChangingDiapers-2";
        if ((FindPiece("AdultBedFurn") ?? FindPiece("CouchFurn")) is { } piece)
        {
            planObject = piece;
            bool isLeft = piece.facingDirection == "SW" || piece.ObjectType == "CouchFurn" && piece.facingDirection == "NE";
            plan = isLeft ? "Sub-ChangingDiapers-0" : "Sub-ChangingDiapers-1";
        }
        else
        {
            planRoom = RoomManager.instance.Ref()?.FindBathroom("BathroomSink", Position, null);
        }

        Append(plan);
        Append("Sub-ChangingDiapers-3");
        Append("ChangingDiapersPlanA");
    }

    internal void SwitchBaby()
    {
        bool canRest = IsCaringForBaby() && VillagerManager.Instance.villagers.Exists(other => other.CareGiver && !other.IsCaringForBaby() && !other.IsSick());
        if (canRest)
            StartPlan("DoBabyExchange");
        else
            GiveUp();
    }

    internal void HandOverBaby()
    {
        if (VillagerManager.Instance.GetOtherAvailableVillagers(this, true, true, false).Random() is not { } partner)
        {
            GiveUp();
            return;
        }

        currentObject = partner;
        partner.StartPlan("DoBabyExchange-1");
        partner.currentObject = this;
        if (Vector3.Distance(Position, partner.Position) > HandOverDistance)
        {
            string place = GameController.IsSecondHouse()
                ? "GoToResortBabyMeet"
                : AnyOf("GoToOfficeEntrance", "GoToKitchenEntrance", "GoToHallwayEntrance", "GoToKitchenCenter", "GoToOfficeRug");
            partner.Append(place);
            Append(place);
        }

        Append("MoveToTheLeft");
        partner.Append("MoveToTheRight");
        Append("DoBabyExchange-0");
        partner.Append("DoBabyExchange-2");
    }

    internal void SetMeetingPoint(string id, float beside) => Island.instance.Ref()?.AddOrUpdateWaypoint(id, new Vector2(Position.X + beside, Position.Y));
}
