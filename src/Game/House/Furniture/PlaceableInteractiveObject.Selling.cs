using System.Numerics;
using Engine;
using Engine.Drawing;

// Returning a piece to the inventory, or selling it for a fraction of its price.
public partial class PlaceableInteractiveObject
{
    private const float DefaultShare = 0.25f;

    /// <summary>Height of the view, in world units, in which the price has its own size.</summary>
    private const float SellTextView = 600;

    /// <summary>How much of the top of such a view the bar's hint covers.</summary>
    private const float CoveredByHint = 145;

    private TextRenderer? _sellText;

    private int SellPrice => (int)(Cost() * GameSave.TitleFlagFloat("SellPercentage", DefaultShare));

    public bool IsOverInventoryBar() => InventoryBar.IsMouseOver;

    /// <summary>Removes the piece from the scene. The caller must already have removed it from the save.</summary>
    /// <param name="doAdd">Whether to increment the bar's count immediately.</param>
    public void AddBackToInventory(bool doAdd = true)
    {
        dragging = false;
        if (doAdd)
            InventoryBar.Present?.AddById(identifier);
        if (_contentAdder is { } footprint)
            footprint.RemoveFromMap();
        else
            Log.Error($"object missing contentAdder {identifier}");
        Destroy(Owner);
        ApprovalController.Instance?.UpdateDisplays(1);
    }

    /// <summary>As <see cref="AddBackToInventory"/>, when the player does it.</summary>
    private void PutInBox()
    {
        AddBackToInventory();
        Kit.Sound("ItemDrop");
    }

    /// <summary>Asks whether to sell it. Until the answer it stays where it is.</summary>
    public void SellItem()
    {
        int price = SellPrice;
        string question = Utils.Localize("SellItem").Replace("[cost]", Utils.NumberFormat(price), StringComparison.Ordinal);
        AlertPop.AskToDestroy("SellItem", question, "",
            "uiDeedSell", "uiPutInBox", Answer, 1200);

        void Answer(string id, int button)
        {
            if (this == null)
                return;
            if (button == 0 && !PlayFabClientPlugin.TellIfNothingCanBeStored())
                Sell(price);
            else
                PutInBox();
        }
    }

    /// <summary>
    /// Shows the sale price above or below the piece, where the pointer doesn't cover it. It is as large from afar as from close by.
    /// </summary>
    public void SetSellText()
    {
        if (mySprite is not { } renderer || CameraController.GetMainCamera() is not { } camera)
            return;
        if (_sellText == null)
        {
            _sellText = AssetLoader.GetGameObject("SellText", this)?.Create(Transform).Get<TextRenderer>();
            _sellText?.Text = Utils.Localize("FurnitureHoverSell")
                .Replace("[cost]", Utils.NumberFormat(SellPrice), StringComparison.Ordinal);
        }

        if (_sellText.Ref() is not { } label)
            return;
        float size = camera.Visible.Height / SellTextView, line = label.Size * size;
        Rect piece = renderer.DrawnArea;
        bool hasRoomAbove = piece.MaxY + 1.5f * line < camera.Visible.MaxY - CoveredByHint * size;
        label.Transform.Position = new Vector3(piece.Centre.X, hasRoomAbove ? piece.MaxY + line : piece.Y - line, 0);
        label.Transform.LocalScale = new Vector3(Transform.LocalScale.X * size, size, 1);
    }

    private void Sell(int price)
    {
        if (GameSave.GetServerInventoryItemExcludeConsuming(identifier) is { } item)
            FurnitureSales.Begin(item, price);

        Vector3 at = Transform.Position;
        GameSave.RemoveFurnitureFromMap(identifier, at.X, at.Y, at.Z);
        dragging = false;
        _contentAdder?.RemoveFromMap();
        Destroy(Owner);
    }

    private int Cost()
    {
        if (DataStorage.StoreItemsDictionary.TryGetValue(identifier, out StoreItemDefinition? item))
            return item.Cost;
        return DataStorage.GetStoreItem(identifier) is { Currency: Currency.Coins } other ? other.Cost : 0;
    }
}
