/// <summary>A scene that plays a life event.</summary>
public interface ILifeEventScene
{
    /// <summary>Unique id of the person or pet that it is about; -1 for the whole family. Set before it opens.</summary>
    int SubjectId { get; set; }
}
