using System.Numerics;
using Screens;
using UI;

// Being clicked, given an item, carried and dropped by the player.
public partial class Pet
{
    /// <summary>The hand holds a pet by the scruff, this far above the place where the feet would land.</summary>
    private const float ScruffHeight = 24;

    public override void TouchStart(GameInputControl handler)
    {
        if (isHidden)
            handler.SkipThisObject();
        else
            DragOffset = Vector3.Zero;
    }

    public override void Touched(GameInputControl handler)
    {
        bool getsItem = InventoryBar.SelectedClickable != null && this.LivesHere();
        if (!isHidden && !(getsItem && DispatchRotatingSundry()))
            Select();
    }

    private void Select() => EventManager.Game.OnPetSelected(this);

    /// <summary>Uses the selected item of the inventory bar on this pet.</summary>
    /// <returns>Whether the touch was consumed; otherwise it selects the pet.</returns>
    public bool DispatchRotatingSundry()
    {
        switch (InventoryBar.SelectedClickable!)
        {
            case Groceries { type: FoodGroups.petFood }:
                Refuse("PetFoodToTable");
                return true;
            case Groceries or Meds or Firework or ClothingTabItem:
                Refuse("NotForPets");
                return true;
            case PraiseButton:
                InvokeReward(addBehavior: true);
                return true;
            case ScoldButton:
                InvokeScolding();
                return true;
            case { itemID: PetCareDecisions.Medicine } when !IsSick():
                Refuse("PetIsWell");
                return true;
            case var item:
                return Use(item);
        }
    }

    public void CanDrag(GameInputControl handler)
    {
        if (!IsAlive() || isHidden || LeftHome() || LeavingHome())
            return;
        Select();
        Lift(handler);
        // Else whoever is with it would stroke the air.
        RoomOccupants.StopUsing([this], room: null);
    }

    public bool Drag()
    {
        if (FollowPointer(ScruffHeight))
            ThinkAbout(GameController.WithinPointOfPetInterest(Transform));
        return true;
    }

    public void StopDrag()
    {
        if (!Dragging)
            return;
        List<InteractiveObject> below = LetGo();
        if (IsOverGarbage())
            StartAbandonPet();
        OfferTo(below);
    }

    public override bool CanMeet(AbstractVillager other) =>
        other is Villager { IsTempWorker: false } person && person.IsAlive() && IsAlive() && !LeavingHome();

    /// <summary>A person who is dropped on the pet strokes it.</summary>
    public override bool InteractWithObject(Vector3 source, InteractiveObject? other, bool userInteraction)
    {
        if (other is not Villager person || !CanMeet(person))
            return false;
        VillagerManager.Instance.TriggerPetInteraction(person, this);
        return true;
    }

    public void StartAbandonPet()
    {
        AbandonPetMenu question = ScreenManager.Instance.GetScreenInstance<AbandonPetMenu>();
        question.SetData(this);
        question.OpenAbout(this);
    }

    private void Refuse(string reason) =>
        EventManager.Game.OnDealerSay(new StatusReport(Identifier, Utils.Localize(reason), important: true, this));

    private bool Use(ClickableItem item)
    {
        string planId = DataStorage.GetVillagerItem(item.itemID)?.customData.behavior ?? "";
        if (FindPlan(planId) is not { } plan || !CanDoBehaviour(plan.requirements, plan.id))
        {
            Refuse("NotForPets");
            return false;
        }

        item.ReportUse(this);
        StartPlan(plan);
        Reserve(item.itemID);
        RefreshPanel();
        return true;
    }
}
