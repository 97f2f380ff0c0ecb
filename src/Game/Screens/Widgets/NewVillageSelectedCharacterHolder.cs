using System.Numerics;
using Engine;
using Engine.Interface;

/// <summary>A place where a candidate for a new household stands, with their name and a button to reject them.</summary>
public sealed class NewVillageSelectedCharacterHolder(Label nameLabel, Transform characterHolder, Button rejectButton) : Component
{
    private Villager? villager;

    public Transform GetHolder() => characterHolder;

    public Villager? GetVillager() => villager.Ref();

    /// <param name="person">Null empties the place.</param>
    public void Setup(Villager? person)
    {
        villager = person;
        rejectButton.Interactable = person is not null;
        nameLabel.Text = person?.Name ?? "";
        if (person is null)
            return;
        person.Transform.SetParent(characterHolder, keepWorldPlace: true);
        person.Transform.LocalPosition = new Vector3(0, 0, -10);
        person.Transform.LocalScale = new Vector3(2, 2, 1);
        person.SetScale();
    }
}
