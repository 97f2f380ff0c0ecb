using Engine;

/// <summary>How to make an object of one kind, as often as one likes.</summary>
public sealed class ObjectTemplate(string name, Func<SceneObject> build)
{
    public string Name { get; } = name;

    /// <summary>A new object. Its components wake when all of them are there.</summary>
    public SceneObject Create(Transform? parent = null) => World.Compose(() =>
    {
        var made = build();
        if (parent is not null)
            made.Transform.SetParent(parent, keepWorldPlace: false);
        return made;
    });

    public override string ToString() => Name;
}
