using Engine.Drawing;

/// <summary>Food or medicine by its item's id.</summary>
/// <param name="Prefab">Its template for the inventory bar.</param>
public sealed record FoodAndMedicineData(string ID, ObjectTemplate Prefab, Sprite? StoreSprite) : IGenericDataObject;
