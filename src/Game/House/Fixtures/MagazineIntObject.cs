using Screens;

/// <summary>A magazine that opens the list of furniture sets.</summary>
public sealed class MagazineIntObject : StationaryInteractiveObject
{
    public override void TouchStart(GameInputControl handler)
    {
        if (!handler.IsOnSomebody)
            ScreenManager.Instance.GetScreenInstance<FurnitureSetsMenu>().Open();
        handler.SkipThisObject();
    }
}

public sealed class OfficeSuppliesIntObject : StationaryInteractiveObject;
