/// <summary>Something that the back key can close.</summary>
public interface IBackButtonHandler
{
    /// <summary>The highest one gets the key, whatever opened last.</summary>
    BackLayer BackLayer => BackLayer.House;

    void DoBackAction();
}
