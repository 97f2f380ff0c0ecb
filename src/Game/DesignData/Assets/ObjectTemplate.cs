using Engine;

/// <summary>A factory for objects of one kind.</summary>
public sealed class ObjectTemplate(string name, Func<SceneObject> build)
{
    public string Name { get; } = name;

    /// <summary>Creates an object. Its components wake once all of them have been added.</summary>
    public SceneObject Create(Transform? parent = null) => World.Compose(() =>
    {
        SceneObject made = build();
        if (parent is not null)
            made.Transform.SetParent(parent, keepWorldPlace: false);
        return made;
    });

    public override string ToString() => Name;
}
