using System.Numerics;
using Engine;
using Engine.Interface;

/// <content>Cycling through the household, with the camera following.</content>
public sealed partial class VillagerSelectionAndReportController : IDrop
{
    /// <summary>Handles a click on the portrait: shows the profile, or reselects the last character.</summary>
    public static void FindFirstVillager() => Instance?.HandlePortrait();

    /// <summary>Selects the next one (1) or the one before (-1).</summary>
    public static void Step(int direction)
    {
        if (direction > 0)
            Instance?.HandleNextVillager();
        else
            Instance?.HandlePreviousVillager();
    }

    public void HandleNextVillager()
    {
        if (FindNeighbour(VillagerManager.Instance.GetNextVillager) is { } next)
            Choose(next);
    }

    public void HandlePreviousVillager() => Choose(FindNeighbour(VillagerManager.Instance.GetPreviousVillager));

    private AbstractVillager? FindNeighbour(Func<AbstractVillager?, bool, AbstractVillager?> step)
    {
        if (lastSelected == -1)
            lastSelected = VillagerManager.Instance.VillagersAndPets.FirstOrDefault(static one => one.Exists(checkLeftHome: true))?.ID
                ?? -1;
        // Stop after one full cycle: nobody may be at home.
        AbstractVillager? one = _selectedVillager;
        for (int left = VillagerManager.Instance.VillagersAndPets.Count(); left >= 0; left--)
        {
            one = step(one, true);
            if (one is null || IsAtHome(one))
                return one;
        }

        return null;
    }

    private static bool IsAtHome(AbstractVillager one) => !one.LeftHome() && !one.LeavingHome();

    /// <summary>Praise and scolding can be dragged here.</summary>
    public void Dropped(PointerEvent pointer)
    {
        if (pointer.Dragged?.Get<ToolDrag>() is { } drag && drag.Tool == InventoryBar.SelectedClickable)
            HandlePortrait();
    }

    private void HandlePortrait()
    {
        // The portrait takes what the person themselves would take.
        if (InventoryBar.SelectedClickable != null && _selectedVillager is { } selected
            && GameController.GetInputController() is { } hand)
        {
            selected.Touched(hand);
            return;
        }

        switch (_selectedVillager)
        {
            case null:
                if (lastSelected >= 0
                    && VillagerManager.Instance.villagers.Count > 0
                    && VillagerManager.Instance.GetValidVillager(lastSelected) is { } last)
                    UpdateSelected(last);
                else
                    HandleNextVillager();
                break;
            case Villager person when !person.IsTempWorker && !person.LeavingHome():
                NewMenuController.instance?.openProfileMenu();
                break;
            case Villager { IsTempWorker: true } worker:
                AskToFire(worker);
                break;
            case Pet pet when !pet.LeavingHome():
                NewMenuController.instance?.openPetProfileMenu();
                break;
        }
    }

    // Pans slowly when near, fast when the selected character is at or beyond the screen edge. Over the open inventory bar the player
    // aims at other things, which must hold still.
    private void FollowSelected()
    {
        if (!_isFollowing || _selectedVillager is not { } selected || Input.IsButtonHeld(0) || Input.Touches.Count > 0 ||
            InventoryBar.CoveredHeight > 0 ||
            CameraController.instance is not { } controller || CameraController.GetMainCamera() is not { } camera)
            return;
        Vector3 away = camera.Transform.Position - selected.Transform.Position;
        float height = camera.OrthographicSize, time = Clock.UnscaledDelta * 300;
        controller.WorldMove(new Vector2(Step(away.X / (height * camera.Aspect)), Step(away.Y / height)) * time, resetZoomTarget: false);

        static float Step(float share)
        {
            share = Math.Clamp(share, -2, 2);
            return share * MathF.Pow(2, 2 * MathF.Abs(share));
        }
    }
}
