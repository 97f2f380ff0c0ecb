using Engine;

public partial class Villager
{
    /// <summary>Makes the nearest furniture of a type the plan object, or gives up.</summary>
    internal void SetPlanObject(string type) => this.UseOrGiveUp(this.FindPiece(type));

    /// <summary>Makes the furniture that the person was dropped on, or else any of a type, the plan object, or gives up.</summary>
    internal void SetObjectToString(string type)
    {
        PlaceableInteractiveObject? piece = this.FindAnyPiece(type);
        if (piece == null)
            // The player may have put away the last one since the plan began.
            Log.Warning("I don't think planobject should be null, but it is");
        this.UseOrGiveUp(piece);
    }

    /// <summary>Takes a seat and inserts the first plan, or the second one if all seats are taken.</summary>
    internal void SetWithBackUpPlan(string furnType, string successPlan, string failurePlan)
    {
        if (this.TakeSeat(furnType, out PlaceableInteractiveObject? piece))
        {
            this.Insert(successPlan);
        }
        else if (piece != null)
        {
            planObject = piece;
            this.Insert(failurePlan);
        }
        else
        {
            GiveUp();
        }
    }
}
