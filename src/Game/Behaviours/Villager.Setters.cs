/*
 * Chooses the object a plan will work with and stores it in planObject. TakePiece does the
 * claiming for equipment that one villager uses at a time; the book methods claim nothing and keep
 * the earlier planObject when they find no shelf.
 */
using Engine;

public partial class Villager
{
    internal void SetPicnicTable()
    {
        // One villager preparing a picnic is allowed, which may be the one asking; a second makes
        // this one give up.
        if (VillagerManager.Instance.GetAmountOfVillagerDoingContains("PreparingPicnic") > 1)
            GiveUp();
        else
            SetPlanObject("PicnicTable");
    }

    /// <summary>Works with the nearest piece, if nobody else does.</summary>
    internal void TakePiece(string type)
    {
        PlaceableInteractiveObject? piece = FindPiece(type);
        // A piece that cannot be claimed is treated like a missing one.
        UseOrGiveUp(Takes(piece) ? piece : null);
    }

    internal void SetTreadmillFurn()
    {
        TakePiece("TreadmillFurn");
        // Reached both when no treadmill exists and when somebody else has it.
        if (planObject is null)
            Log.Warning("no treadmill found for SetTreadmillFurn");
    }

    internal void SetCleaningSupplies()
    {
        // Supplies this villager already uses are kept, without a new claim.
        if (FurnitureOnMapManager.Instance.FindFurnPeepIsUsing("CleaningSuppliesFurn", this).Ref() is { } own)
            planObject = own;
        else
            TakePiece("CleaningSuppliesFurn");
    }

    /// <summary>Takes a book where the household keeps them, or from the shelf that every house has.</summary>
    internal void UseBooks(string shelf) => planObject = FindPiece("BookCaseFurn") ?? Island.instance?.GetInteractiveObjectFromId(shelf).Ref() ?? planObject;

    internal void FindBookShelf()
    {
        PlaceableInteractiveObject? shelf = FindPiece("BookCaseFurn");
        planObject = shelf ?? planObject;
        Insert(shelf is null ? "GoToOfficeBookShelf" : "GoToPlanObject");
    }
}
