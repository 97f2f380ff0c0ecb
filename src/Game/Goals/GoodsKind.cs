/// <summary>What goals and tasks tell apart when something is bought.</summary>
internal enum GoodsKind
{
    Other,
    Groceries,
    Clothing,
    GardenPlant,
    OfficeEquipment,
    WorkshopEquipment,
    KitchenEquipment,
    Pool,
    Painting,
    Aquarium,
    Grill,
    SlotMachine,
    DanceRadio,
}
