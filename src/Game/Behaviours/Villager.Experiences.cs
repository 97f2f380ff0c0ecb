/*
 * Starts a handful of separate activities and answers two small questions of taste for other
 * decisions. Each activity first looks for the piece or person it depends on, and gives up or
 * takes a substitute plan when that is missing. What it finds is left in planObject or
 * currentObject for the plans that follow, and where a second person is involved, that one gets a
 * plan or behaviour too.
 */
using Engine;
using Tessel.Extensions;

public partial class Villager
{
    /// <summary>
    /// At 18 somebody still jumps on the bed; from 19 on the other plan applies.
    /// </summary>
    private const int AgeForOrder = 19;

    /// <summary>The young jump on a bed that others make.</summary>
    internal string OnBed(string otherwise) => DisplayAge() < AgeForOrder ? "JumpOnBed" : otherwise;

    /// <summary>Starts a plan with the nearest piece of one item.</summary>
    /// <param name="choose">The plan, or "" for none.</param>
    internal void UseSpecialPiece(string type, string item, Func<PlaceableInteractiveObject, string> choose)
    {
        // The callback runs only once a piece is found, and an empty plan from it counts as a
        // refusal.
        if (FindPiece(type, id: item) is { } piece && choose(piece) is { Length: > 0 } plan)
            SetIdlePlanWithObject(plan, piece, true, true);
        else
            GiveUp();
    }

    /// <summary>
    /// And binds tighter than or here: those who like television prefer crumbs only if there is no
    /// set or the cable is broken, while for others the dice decide as well.
    /// </summary>
    internal bool PrefersCrumbs() =>
        !Stands("TVFurn") || !Likes(VillagerLikes.tv) && RandomController.Chance(80) || House.PropIsActive("MalfunctionCableTV");

    internal void UseFitnessTelevision()
    {
        UseOrGiveUp(FindPiece("TVFurn", id: "FamilyFitTV"));
        // UseOrGiveUp has already given up when this is null, so nothing more may be added.
        if (planObject.Ref() is not { } television)
            return;
        TVObject = television;
        switch (RandomController.GetInt(3, 0))
        {
            case 0:
                television.ActivateProp("TVOn");
                // The call below carries no piece, unlike the one in CallToTable, so the
                // television is put here first.
                VillagerManager.Instance.planObjectForAll = television;
                VillagerManager.Instance.MakeAllVillagersDoIt("FamilyFitTVExercise", 0, int.MaxValue, VillagerGender.none, 0);
                break;
            case 1:
                Append(television.GetOnState() ? "Sub-WatchTVDispatch-2" : PlanObjectFaces("SW") ? "Sub-WatchTVDispatch-1-SW" : "Sub-WatchTVDispatch-1-SE");
                break;
            default:
                // A set that is already on must not be switched again.
                if (!television.GetOnState())
                    Append("Sub-AerobicsTurnOnTv");
                AppendAll(PlanObjectFaces("NE") ? "Sub-AerobicsGoNE" : "Sub-AerobicsGo", "Sub-AerobicsAnims");
                break;
        }
    }

    internal void GetMassage()
    {
        if (Island.instance.Ref()?.GetInteractiveObjectFromId("MassageTable") == null)
        {
            GiveUp();
            return;
        }

        if (VillagerManager.Instance.GetOtherAvailableVillagers(this, true, false, true).Random() is not { } masseur)
        {
            StartPlan("Sub-GettingMassage-NoPeep");
            return;
        }

        masseur.StartBehaviour("GivingMassage");
        currentObject = masseur;
        // The two are linked both ways: each becomes the other's current object.
        masseur.SetCurrentObject(this, false, true, true, false);
    }

    internal void GetWarnedOfCandles()
    {
        if (VillagerManager.Instance.GetRandomVillager(AgeSelecter.ableAdult, VillagerGender.female) is not { } woman)
        {
            Insert("Sub-KidExaminesCandlesNoAdultFemale");
            return;
        }

        planObject = woman;
        Append("Sub-KidExaminesCandlesAdult");
        woman.StartPlan("Sub-KidExaminesCandlesAdultPlan");
        woman.currentObject = this;
    }
}
