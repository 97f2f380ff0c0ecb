using Screens;

/// <summary>A magazine that opens the list of furniture sets.</summary>
public sealed class MagazineIntObject : StationaryInteractiveObject
{
    internal override bool IsSmall => true;

    public override void Touched(GameInputControl handler) => ScreenManager.Instance.GetScreenInstance<FurnitureSetsMenu>().Open();
}

public sealed class OfficeSuppliesIntObject : StationaryInteractiveObject;
